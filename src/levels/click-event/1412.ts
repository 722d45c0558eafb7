import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1412, {
  usual: '人',
  odd: '入',
  columns: 5,
  rows: 4,
  at: 16,
  middle: [0, -50],
  scene: {
    back: place('school-gate'),
    friend: person('anan', { pose: 'walk' }, 215, -357, 152, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('人太多了！', 0, -365, { tail: 'right', wrong: '踩到人了！' }),
  },
  hint: '有一个“人”，捺伸到了撇的头上。',
  answer: '第四行第二个是“入”，点它。',
  caption: '出入平安，就是入口难找。',
})
