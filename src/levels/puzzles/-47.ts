import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-47, {
  title: '找出她藏的东西！',
  who: 'witch',
  look: { pose: 'hips', face: 'evil' },
  weapons: [
    ['magic-wand', -96, -130, 92],
    ['frog', 30, -230, 78],
    ['crystal-ball', 4, 40, 84],
  ],
  scene: {
    back: place('palace'),
    watcher: person('knight', { pose: 'point' }, -255, -125, 250, { frames: [{ pose: 'salute', face: 'happy' }] }),
    says: bubble('我是好巫婆！', 215, 190, { tail: -1 }),
  },
  hint: '有一件会呱呱叫。',
  answer: '拖动透视镜，分别对准左边的袖子、裙摆和帽檐底下的额头，再松手。',
  caption: '青蛙：我本来是安检员。',
})
