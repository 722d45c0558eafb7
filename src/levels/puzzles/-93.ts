import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-93, {
  title: '找出她藏的东西！',
  who: 'moli',
  look: { pose: 'hold', hold: 'nothing', face: 'smile' },
  weapons: [
    ['paper-plane', -62, -160, 88],
    ['yo-yo', 60, -178, 74],
    ['paper-ball', 0, 56, 76],
  ],
  scene: {
    back: place('classroom'),
    watcher: person('qiang', { pose: 'hips', face: 'angry' }, -255, -125, 250, { frames: [{ face: 'smirk' }] }),
    says: bubble('我在听课！', 215, 190, { tail: -1 }),
  },
  hint: '三样东西都会飞，有一样还会飞回来。',
  answer: '拖动透视镜，分别对准两只口袋和头顶，再松手。',
  caption: '上课时，教室上空有固定航线。',
})
