import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1420, {
  usual: '休',
  odd: '体',
  columns: 5,
  rows: 4,
  at: 2,
  middle: [0, -50],
  scene: {
    back: place('playground'),
    friend: person('coach', { pose: 'point' }, 215, -357, 152, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('不准休息！', 0, -365, { tail: 'right', wrong: '加跑一圈！' }),
  },
  hint: '有一个，比“休”多了一横。',
  answer: '第一行第三个是“体”，点它。',
  caption: '体育课就是：想休息，还差一横。',
})
