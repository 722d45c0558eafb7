import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1410, {
  usual: '大',
  odd: '太',
  columns: 5,
  rows: 4,
  at: 12,
  middle: [0, -50],
  guided: true,
  scene: {
    back: place('blackboard'),
    friend: person('xiaoming', { pose: 'hold', hold: 'chalk', face: 'dizzy' }, 215, -357, 152, {
      frames: [{ pose: 'point', hold: 'nothing', face: 'laugh', flip: true }],
    }),
    says: bubble('越写越大……', 10, -365, { tail: 'right', wrong: '这个没抄错！' }),
  },
  hint: '有一个字，比别人多了一点点。',
  answer: '第三行第三个是“太”，点它。',
  caption: '罚抄二十遍，小明偏要多点一点。',
})
