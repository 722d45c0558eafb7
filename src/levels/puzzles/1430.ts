import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1430, {
  title: '左右相连组成汉字！',
  rows: ['一+大=天'],
  pictures: ['sun-behind-cloud'],
  guided: true,
  scene: {
    room: place('blackboard'),
    friend: person('yuanyuan', { pose: 'point' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('跟着手指画', 20, -318, { tail: -1 }),
  },
  hint: '从左边画一条线到右边。',
  answer: '从“一”画到“大”，合起来是“天”。',
  caption: '大字戴顶帽子，就顶天立地了。',
})
