import { cutting } from '../kit/cut.ts'
import { person, place, type Shape } from '../kit/index.ts'

const cream: Shape[] = [-190, -114, -38, 38, 114, 190].map(x => ({ circle: [x, 62, 17], fill: '#fffaf0' }))
const berries: Shape[] = [-205, -40, 175].map(x => ({ circle: [x, -25, 24], fill: '#f4454f' }))

export default cutting(1403, {
  title: '切成三等份。',
  picture: {
    '#cake': {
      look: {
        kind: 'shapes',
        shapes: [
          { box: [-240, -105, 480, 210], round: 26, fill: '#b5713f' },
          { box: [-240, -85, 480, 190], round: 26, fill: '#ffc9d6' },
          ...cream,
          ...berries,
        ],
      },
      x: 0,
      y: 0,
      width: 480,
      height: 210,
    },
  },
  outline: [
    [-240, -80],
    [-215, -105],
    [215, -105],
    [240, -80],
    [240, 80],
    [215, 105],
    [-215, 105],
    [-240, 80],
  ],
  at: [0, -30],
  winRange: [0.28, 0.39],
  cuts: [
    [
      [-80, 110],
      [-80, -170],
    ],
    [
      [80, 110],
      [80, -170],
    ],
  ],
  wrongCuts: [
    [
      [0, 110],
      [0, -170],
    ],
    [
      [200, 110],
      [200, -170],
    ],
  ],
  scene: {
    table: place('table-top'),
    a: person('pangpang', { pose: 'hold', hold: 'fork-and-knife', face: 'tongue' }, -225, -330, 210),
    b: person('yuanyuan', { pose: 'hold', hold: 'fork-and-knife' }, 0, -330, 210),
    c: person('tiedan', { pose: 'hold', hold: 'fork-and-knife' }, 225, -330, 210),
  },
  hint: '草莓放歪了，别上当，看蛋糕有多长。',
  answer: '竖着切两刀，把蛋糕分成一样宽的三块。',
  caption: '草莓归谁？这题老师不管。',
})
