import { cutting } from '../kit/cut.ts'
import { bubble, person, pic, place } from '../kit/index.ts'

const round = (side: 1 | -1) =>
  Array.from({ length: 9 }, (_, i) => {
    const turn = ((i / 8) * 180 - 90) * (Math.PI / 180)
    return [side * (160 + 85 * Math.cos(turn)), side * 85 * Math.sin(turn)] as const
  })

export default cutting(1404, {
  title: '将热狗切成四等份。',
  picture: {
    '#dog': {
      look: {
        kind: 'shapes',
        shapes: [
          { box: [-245, -85, 490, 170], round: 85, fill: '#e8a95c' },
          { box: [-245, -72, 490, 157], round: 78, fill: '#f6c57e' },
          { box: [-225, -36, 450, 72], round: 36, fill: '#d8553c' },
          {
            line: [
              [-180, -10],
              [-140, 14],
              [-100, -10],
              [-60, 14],
              [-20, -10],
              [20, 14],
              [60, -10],
              [100, 14],
              [140, -10],
              [180, 14],
            ],
            stroke: '#ffd75e',
            width: 13,
          },
        ],
      },
      x: 0,
      y: 0,
      width: 490,
      height: 170,
    },
  },
  outline: [...round(1), ...round(-1)],
  at: [0, 0],
  winRange: [0.2, 0.3],
  cuts: [
    [
      [0, 130],
      [0, -130],
    ],
    [
      [-300, 0],
      [300, 0],
    ],
  ],
  wrongCuts: [
    [
      [-60, 130],
      [-60, -130],
    ],
    [
      [60, 130],
      [60, -130],
    ],
  ],
  scene: {
    table: place('table-top'),
    dog: pic('dog', -190, -335, 170),
    says: bubble('别切我！', 0, -290, { tail: -1 }),
    boy: person('pangpang', { pose: 'shrug' }, 230, -330, 210),
  },
  hint: '两刀都竖着切，只能分三份。换个方向呢？',
  answer: '竖着从正中切一刀，再横着从正中切一刀，像画十字。',
  caption: '放心，热狗里没有狗。',
})
