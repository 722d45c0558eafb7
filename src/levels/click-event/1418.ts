import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1418, {
  usual: '晴',
  odd: '睛',
  columns: 5,
  rows: 4,
  at: 11,
  middle: [0, -50],
  scene: {
    back: place('meadow'),
    friend: person('yuanyuan', { pose: 'stand', wear: 'sunglasses' }, 215, -365, 136, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    says: bubble('大晴天！', 0, -365, { tail: 'right', wrong: '晒黑了！' }),
  },
  hint: '有一个，不是太阳，是眼睛。',
  answer: '第三行第二个是“睛”，点它。',
  caption: '晴天多长一横，就长成了眼睛。',
})
