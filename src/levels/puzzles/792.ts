import { box, bubble, moveBy, pic, place, points, repeat } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(792, {
  title: '一笔画片叶子，\n让青蛙停在水面上！',
  path: points('105,0 171,-96 267,-36 243,72 105,114 105,0 39,-96 -57,-36 -33,72 105,114'),
  // The sheet is as blue as the river, so the leaf lies on water.
  scene: { back: place('river'), sheet: box(105, 0, 440, 400, { fill: '#a8e0f0', line: '#efcfa6', round: 20 }) },
  before: {
    '#frog': pic('frog-sitting', -235, -235, 170, { mask: { shapes: [{ box: [-85, -30, 170, 115] }] } }),
    '#splash': pic('sweat-droplets', -150, -165, 80),
    '#wish': bubble('蹬不动啦！', -235, -95, { by: '#frog', size: 28, wrong: '呱！抽筋了' }),
  },
  after: {
    '#drawn': pic('lily-pad', 105, 0, 300),
    '#frog': pic('frog-sitting', 105, 65, 170),
  },
  sound: 'frog',
  moves: { '#frog': repeat(2, moveBy(0, 50, 0.12), moveBy(0, -50, 0.12)) },
  hint: '从叶子的正中心下笔。',
  answer: '从中心下笔，绕右半边到顶上，沿叶脉回中心，再绕左半边。',
  caption: '青蛙：终于不用踩水了。',
})
