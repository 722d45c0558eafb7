import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1419, {
  usual: '刀',
  odd: '力',
  columns: 5,
  rows: 4,
  at: 14,
  middle: [0, -50],
  scene: {
    back: place('plain-orange'),
    friend: person('chef', { pose: 'hips' }, 215, -368, 130, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('刀都出头了', 0, -365, { tail: 'right', wrong: '小心手指！' }),
  },
  hint: '有一把刀，使劲过头，冒出来了。',
  answer: '第三行第五个是“力”，点它。',
  caption: '菜刀健身以后，就成了力。',
})
