import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1415, {
  usual: '己',
  odd: '已',
  columns: 5,
  rows: 4,
  at: 18,
  middle: [0, -50],
  scene: {
    back: place('corridor'),
    friend: person('tiedan', { pose: 'run' }, -250, -366, 138, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('已经迟到了', -30, -365, { tail: 'left', wrong: '又晚一分钟' }),
  },
  hint: '有一个，口子快要封上了。',
  answer: '第四行第四个是“已”，点它。',
  caption: '自己的闹钟，已经尽力了。',
})
