import { bubble, person, pic, place, points, repeat, turnBy } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(807, {
  title: '一笔画出降落伞，\n快救救飞行员！',
  path: points('-57,24 -9,120 105,168 219,120 267,24 105,24 -57,24 105,-162 267,24'),
  scene: { back: place('sky') },
  before: {
    '#waiting': person('pilot', { pose: 'hug', face: 'shock' }, -235, -255, 280),
    '#wish': bubble('救命！', -225, -35, { tail: 0 }),
  },
  after: {
    '#drawn': pic('parachute', 105, 0, 300),
    '#happy': person('pilot', { pose: 'wave', face: 'laugh' }, -235, -255, 280),
  },
  sound: 'wind',
  moves: { '#drawn': repeat(2, turnBy(-8, 0.2), turnBy(16, 0.4), turnBy(-8, 0.2)) },
  hint: '从伞的一个角下笔。',
  answer: '从伞的左角下笔，画伞顶到右角，横着回来，再画两根绳子。',
  caption: '降落伞：下次请先画我，再跳。',
})
