import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1423, {
  usual: '渴',
  odd: '喝',
  columns: 5,
  rows: 4,
  at: 17,
  middle: [0, -50],
  scene: {
    back: place('playground'),
    friend: person('lele', { pose: 'hips', face: 'pain' }, 215, -365, 136, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('给我水……', 0, -365, { tail: 'right', wrong: '更渴了……' }),
  },
  hint: '渴了要用水，喝水要用什么？',
  answer: '第四行第三个是“喝”，点它。',
  caption: '渴的时候找喝，找到更渴了。',
})
