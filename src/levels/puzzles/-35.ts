import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-35, {
  title: '找出她藏的东西！',
  who: 'xiaomei',
  look: { pose: 'cold', clothes: 'downJacket', wear: 'woolHat' },
  weapons: [
    ['snowball', -62, -165, 80],
    ['ice', 60, -180, 76],
    ['snowball', 0, 90, 84],
  ],
  scene: {
    back: place('winter'),
    watcher: person('doudou', { pose: 'hips', clothes: 'downJacket', face: 'worried' }, -255, -130, 235, {
      frames: [{ face: 'shock' }],
    }),
    says: bubble('手好冷呀', 215, 190, { tail: -1 }),
  },
  hint: '帽子怎么鼓鼓的？',
  answer: '拖动透视镜，分别对准两只口袋和帽子，再松手。',
  caption: '打雪仗不是靠力气，是靠库存。',
})
