import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1429, {
  usual: '侍',
  odd: '待',
  columns: 6,
  rows: 4,
  at: 13,
  middle: [0, -50],
  scene: {
    back: place('restaurant'),
    friend: person('waiter', { pose: 'hold', hold: 'hot-beverage' }, 215, -357, 152, {
      frames: [{ face: 'laugh' }],
    }),
    says: bubble('请您稍等', 0, -365, { tail: 'right', wrong: '菜都凉了' }),
  },
  hint: '有一个，左边是两个人。',
  answer: '第三行第二个是“待”，点它。',
  caption: '一个人侍候，两个人等待。',
})
