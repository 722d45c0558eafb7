import { bubble, moveBy, moveTo, par, person, pic, place, points, repeat, scaleTo, seq, wait } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

const sway = repeat(2, moveBy(0, 14, 0.3), moveBy(0, -14, 0.3))

export default oneStroke(807, {
  title: '一笔画出降落伞，\n快救救飞行员！',
  path: points('-57,24 -9,120 105,168 219,120 267,24 105,24 -57,24 105,-162 267,24'),
  scene: { back: place('sky') },
  before: {
    '#waiting': person('pilot', { pose: 'hug', face: 'shock', floats: true }, -235, -255, 280),
    '#wish': bubble('救命！', -225, -35, { tail: 0, wrong: '地面来啦！', width: 218 }),
  },
  after: {
    '#drawn': pic('parachute-open', 105, 0, 300),
    '#happy': person('pilot', { pose: 'lift', face: 'laugh', floats: true }, -229, -255, 250),
  },
  sound: 'wind',
  moves: {
    '#drawn': seq(par(moveTo(-229, -50, 0.25), scaleTo(0.77, 0.25)), sway),
    '#happy': seq(wait(0.25), sway),
  },
  hint: '从伞的一个角下笔。',
  answer: '从伞的左角下笔，画伞顶到右角，横着回来，再画两根绳子。',
  caption: '降落伞：下次请先画我，再跳。',
})
