import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-33, {
  title: '找出她藏的东西！',
  who: 'nurse',
  look: { pose: 'hips', face: 'wink' },
  weapons: [
    ['syringe', -66, -170, 92],
    ['thermometer', 62, -165, 86],
    ['adhesive-bandage', 0, 138, 74],
  ],
  scene: {
    back: place('hospital'),
    watcher: person('kid', { pose: 'hide' }, -255, -135, 220, { frames: [{ pose: 'hips', face: 'laugh' }] }),
    says: bubble('不疼的！', 215, 190, { tail: -1 }),
  },
  hint: '护士帽里也能藏东西。',
  answer: '拖动透视镜，分别对准两边口袋和帽子，再松手。',
  caption: '全校跑得最快的时候，就是她来的时候。',
})
