import { drawing, person, place, points, type Shape } from '../kit/index.ts'
import { cutting } from '../kit/puzzles/cut.ts'

const dots = (places: string, radius: number, fill: string) =>
  points(places).map(([x, y]): Shape => ({ circle: [x, y, radius], fill }))
const cake: Shape[] = [
  { box: [-240, -105, 480, 210], round: 26, fill: '#b5713f' },
  { box: [-240, -85, 480, 190], round: 26, fill: '#ffc9d6' },
  ...dots('-190,62 -114,62 -38,62 38,62 114,62 190,62', 17, '#fffaf0'),
  ...dots('-205,-25 -40,-25 175,-25', 24, '#f4454f'),
]
const guest = { pose: 'hold', hold: 'fork-and-knife' } as const
const full = [{ pose: 'cheer', face: 'laugh' }] as const

export default cutting(1403, {
  title: '切成三等份。',
  picture: { '#cake': drawing(cake, 0, 0, [480, 210]) },
  outline: points('-240,-80 -215,-105 215,-105 240,-80 240,80 215,105 -215,105 -240,80'),
  at: [0, -30],
  winRange: [0.28, 0.39],
  cuts: [points('-80,110 -80,-170'), points('80,110 80,-170')],
  wrongCuts: [points('0,110 0,-170'), points('200,110 200,-170')],
  scene: {
    table: place('table-top'),
    friends: [
      person('pangpang', { ...guest, face: 'tongue' }, -225, -325, 220, { frames: full }),
      person('yuanyuan', guest, 0, -325, 220, { frames: full }),
      person('tiedan', guest, 225, -325, 220, { frames: full }),
    ],
  },
  hint: '草莓放歪了，别上当，看蛋糕有多长。',
  answer: '竖着切两刀，把蛋糕分成一样宽的三块。',
  caption: '草莓归谁？这题老师不管。',
})
