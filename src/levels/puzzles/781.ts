import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(781, {
  title: '老板，来个热狗！\n一笔画好它！',
  path: points('-63,0 3,90 207,90 273,0 189,30 105,-30 21,30 -63,0 3,-90 207,-90 273,0'),
  scene: { back: place('street') },
  before: {
    '#waiting': person('tiedan', { pose: 'shrug', face: 'sad' }, -235, -255, 280),
    '#wish': bubble('面包是空的', -225, -35, { tail: 0, wrong: '光啃面包？' }),
  },
  after: {
    '#drawn': pic('hot-dog', 105, 0, 320, { angle: 42 }),
    '#happy': person('tiedan', { pose: 'eat', face: 'laugh', hold: 'hot-dog' }, -235, -255, 280),
  },
  sound: 'yummy',
  hint: '两个尖尖的头，选一头下笔。',
  answer: '从左端下笔，画上面的弧线，沿酱汁回来，再画下面的弧线。',
  caption: '热狗不是狗，请旺财放心。',
})
