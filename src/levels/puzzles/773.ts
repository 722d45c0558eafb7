import { bubble, forever, person, pic, place, points, turnBy } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(773, {
  title: '一笔画完风车塔！',
  path: points(
    '105,54 -39,102 15,168 105,54 195,168 249,102 105,54 249,0 207,-60 105,54 51,-168 159,-168 105,54 3,-60 -39,0 105,54',
  ),
  scene: { back: place('farm') },
  before: {
    '#waiting': person('farmer', { pose: 'think', face: 'worried' }, -211, -255, 280),
    '#wish': bubble('风白吹了', -225, -35, { tail: 0, wrong: '风都吹累了', width: 218 }),
  },
  after: {
    '#drawn': pic('windmill-tower', 105, 0, 300),
    '#sails': pic('windmill-sails', 105, 36, 271),
    '#happy': person('farmer', { pose: 'cheer', face: 'laugh' }, -211, -255, 280),
  },
  sound: 'wind',
  moves: { '#sails': forever(turnBy(360, 1.6)) },
  hint: '从正中间下笔，一片一片画。',
  answer: '从中心下笔，把四片风叶和塔身一个一个地绕回中心。',
  caption: '风车转起来了，风终于有活干了。',
})
