import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1421, {
  usual: '千',
  odd: '干',
  columns: 5,
  rows: 4,
  at: 9,
  middle: [0, -50],
  scene: {
    back: place('desert'),
    friend: person('pangpang', { pose: 'shrug', face: 'pain' }, 215, -357, 152, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    says: bubble('口干舌燥', 0, -365, { tail: 'right', wrong: '还有千里' }),
  },
  hint: '头上那一笔，有一个是平的。',
  answer: '第二行第五个是“干”，点它。',
  caption: '千杯不够，先干一杯……水。',
})
