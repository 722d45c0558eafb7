import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1424, {
  usual: '治',
  odd: '冶',
  columns: 6,
  rows: 4,
  at: 20,
  middle: [0, -50],
  scene: {
    back: place('hospital'),
    friend: person('doctor', { pose: 'hold', hold: 'clipboard' }, 215, -357, 152, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('少了一点', 0, -365, { tail: 'right', wrong: '开错药了！' }),
  },
  hint: '水少了一点，就成了冰。',
  answer: '第四行第三个是“冶”，点它。',
  caption: '医生能治感冒，不能冶感冒。',
})
