import { box, bubble, person, pic, place, points, repeat, turnBy } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(795, {
  title: '一笔画好帆船，\n准备出海！',
  path: points('105,-60 -45,-60 9,-144 201,-144 255,-60 105,-60 105,18 105,162 231,18 105,18'),
  // On white paper the white mast would not be seen.
  scene: { back: place('beach'), sheet: box(105, 0, 440, 400, { fill: '#cdeafb', line: '#efcfa6', round: 20 }) },
  before: {
    '#waiting': person('pirate', { pose: 'hips', face: 'sad' }, -235, -255, 280),
    '#wish': bubble('怎么走？', -225, -22, { tail: 0, wrong: '要游过去？', width: 218 }),
  },
  after: {
    '#drawn': pic('sailboat', 105, 0, 300),
    '#happy': person('pirate', { pose: 'cheer', face: 'laugh' }, -232, -270, 250),
  },
  sound: 'water',
  moves: { '#drawn': repeat(2, turnBy(-7, 0.2), turnBy(14, 0.4), turnBy(-7, 0.2)) },
  hint: '从桅杆脚下的甲板下笔。',
  answer: '从桅杆底部下笔，绕船身一圈，沿桅杆往上，再绕船帆一圈。',
  caption: '乘风破浪，先乘铅笔。',
})
