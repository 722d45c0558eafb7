import { bubble, drawing, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(809, {
  title: '我的大钳子呢？\n一笔画出来！',
  path: points('3,-174 63,-66 -27,18 9,144 87,54 165,150 237,42 165,-54 63,-66'),
  guided: true,
  scene: { back: place('beach') },
  before: {
    '#crab': pic('crab-one-claw', -235, -310, 170),
    '#misses': bubble('我剪不了……', -225, -190, { by: '#crab', size: 28, wrong: '只能出石头！' }),
  },
  after: {
    '#drawn': drawing(
      [
        { line: points('3,-174 63,-66'), stroke: '#c2185b', width: 44 },
        { outline: points('63,-66 -27,18 9,144 87,54 165,150 237,42 165,-54'), fill: '#f9312f', stroke: '#c2185b', width: 16 },
      ],
      0,
      0,
      [0, 0],
    ),
    '#whole': pic('crab', -235, -310, 170),
    '#says': bubble('剪刀！', -225, -190, { by: '#whole', size: 30 }),
  },
  sound: 'cut',
  hint: '从手臂那一头下笔。',
  answer: '从左下角的手臂下笔，绕大钳子一圈。',
  caption: '螃蟹：剪刀我出定了。',
})
