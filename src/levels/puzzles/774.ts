import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(774, {
  title: '老板，来块牛排！\n一笔画给客人！',
  path: points('45,-54 33,72 129,144 249,90 243,-36 135,-102 45,-54 3,-156 -63,-90 45,-54'),
  scene: { back: place('restaurant') },
  before: {
    '#waiting': person('boss', { pose: 'hips', face: 'neutral' }, -235, -255, 280),
    '#wish': bubble('我要五分熟', -225, -35, { tail: 0, wrong: '它还哞哞叫' }),
  },
  after: {
    '#drawn': pic('cut-of-meat', 105, 0, 300, { angle: 180 }),
    '#happy': person('boss', { pose: 'eat', face: 'laugh', hold: 'cut-of-meat' }, -235, -255, 280),
  },
  sound: 'sizzle',
  hint: '大圈和小圈碰头的地方，就是下笔的地方。',
  answer: '从骨头和肉相接的那一点下笔，先绕大圈，再绕小圈。',
  caption: '五分熟、五分画、五分饿，加起来十五分。',
})
