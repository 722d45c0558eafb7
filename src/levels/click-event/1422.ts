import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1422, {
  usual: '牛',
  odd: '午',
  columns: 5,
  rows: 4,
  at: 0,
  middle: [0, -50],
  scene: {
    back: place('farm'),
    friend: person('farmer', { pose: 'shrug' }, 215, -368, 130, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('该吃午饭了', 0, -365, { tail: 'right', wrong: '牛先吃了！' }),
  },
  hint: '有一头牛，没有出头。',
  answer: '第一行第一个是“午”，点它。',
  caption: '牛不出头，就到中午了。',
})
