import { bubble, moveTo, par, person, pic, place, points, scaleTo } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(798, {
  title: '她想要水晶球，\n一笔画给她！',
  path: points('45,-72 -27,12 27,126 183,126 237,12 165,-72 45,-72 3,-162 207,-162 165,-72'),
  scene: { back: place('night') },
  before: {
    '#waiting': person('witch', { pose: 'think', face: 'sad' }, -235, -255, 280),
    '#wish': bubble('我看不见', -225, -35, { tail: 0, wrong: '信号不好！', width: 218 }),
  },
  after: {
    '#happy': person('witch', { pose: 'hug', face: 'laugh' }, -220, -255, 280),
    '#drawn': pic('crystal-ball', 105, 0, 300),
  },
  sound: 'magic',
  // Onto her open hand.
  moves: { '#drawn': par(moveTo(-114, -188, 0.25), scaleTo(0.36, 0.25)) },
  hint: '从球和底座相接的地方下笔。',
  answer: '从球的左下角下笔，绕球一圈回来，再画底座。',
  caption: '水晶球显示：你明天有考试。',
})
