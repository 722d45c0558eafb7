import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/oddOne.ts'

export default oddOne(1410, {
  usual: '大',
  odd: '太',
  columns: 5,
  rows: 4,
  at: 12,
  guided: true,
  scene: {
    paper: place('paper'),
    boy: person('xiaoming', { pose: 'write', face: 'dizzy' }, 200, -360, 170),
    says: bubble('越写越大…', -40, -370, { tail: 1 }),
  },
  hint: '有一个字，比别人多了一点点。',
  answer: '第三行第三个是“太”，点它。',
  caption: '罚抄二十遍，小明偏要多点一点。',
})
