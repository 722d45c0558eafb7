import { bubble, person, pic, place, points, repeat, turnBy } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(794, {
  title: '一笔画好挖掘机，\n马上开工！',
  path: points('3,-36 -75,-54 -9,-132 3,-36 51,126 117,12 117,132 213,132 255,12 117,12 105,-108 261,-108 255,12'),
  guided: true,
  scene: { back: place('street') },
  before: {
    '#waiting': person('worker', { pose: 'shrug', face: 'worried' }, -211, -255, 280),
    '#wish': bubble('还差一台车', -225, -35, { tail: 0, size: 32, wrong: '拿勺子挖？' }),
  },
  after: {
    '#drawn': pic('excavator', 105, 0, 300),
    '#happy': person('worker', { pose: 'cheer', face: 'laugh' }, -211, -255, 280),
  },
  sound: 'machine',
  moves: { '#drawn': repeat(4, turnBy(-5, 0.08), turnBy(5, 0.08)) },
  hint: '从铲斗和胳膊相接的地方下笔。',
  answer: '从铲斗右边的角下笔，绕铲斗一圈，沿胳膊到车身，画驾驶室，最后画履带。',
  caption: '第一铲下去，先挖出一支铅笔。',
})
