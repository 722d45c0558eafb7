import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1413, {
  usual: '土',
  odd: '士',
  columns: 5,
  rows: 4,
  at: 3,
  middle: [0, -50],
  scene: {
    back: place('field'),
    friend: person('soldier', { pose: 'salute' }, 215, -357, 152, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('尘土飞扬！', 0, -365, { tail: 'right', wrong: '一嘴的土！' }),
  },
  hint: '下面那一横短的，才是当兵的。',
  answer: '第一行第四个是“士”，点它。',
  caption: '战士站在土里，军装洗不干净了。',
})
