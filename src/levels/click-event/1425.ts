import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1425, {
  usual: '今',
  odd: '令',
  columns: 6,
  rows: 4,
  at: 8,
  middle: [0, -50],
  scene: {
    back: place('palace'),
    friend: person('general', { pose: 'point' }, 215, -365, 136, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('听我命令！', 0, -365, { tail: 'right', wrong: '全军跑偏了' }),
  },
  hint: '有一个，比今天多了一点。',
  answer: '第二行第三个是“令”，点它。',
  caption: '今天的命令：找到再吃饭。',
})
