import { drawing, person, pic, place, points, type Shape } from '../kit/index.ts'
import { cutting } from '../kit/puzzles/cutting.ts'

/** x of the drips of cream that run over the edge of the sponge cake. */
const drips = [-215, -165, -112, -60, -5, 48, 100, 152, 205]
const cake: Shape[] = [
  { box: [-240, -105, 480, 210], round: 30, fill: '#d98f4e' },
  { box: [-240, -76, 480, 14], fill: '#f58fa6' },
  { box: [-240, -55, 480, 160], round: 30, fill: '#fff6e6' },
  ...drips.map((x, i): Shape => ({ box: [x - 25, i % 2 ? -84 : -70, 50, 70], round: 25, fill: '#fff6e6' })),
  { line: points('-206,80 206,80'), stroke: '#ffd3de', width: 12 },
]
const berries = [-190, -45, 170].map(x => pic('strawberry', x, 60, 64))
const guest = { pose: 'hold', hold: 'fork-and-knife' } as const
const full = [{ face: 'laugh' }] as const

export default cutting(1403, {
  title: '切成三等份。',
  picture: { '#cake': drawing(cake, 0, 0, [480, 210]), '#berries': berries },
  outline: points('-240,-75 -232,-96 -210,-105 210,-105 232,-96 240,-75 240,75 232,96 210,105 -210,105 -232,96 -240,75'),
  at: [0, -30],
  winRange: [0.28, 0.39],
  cuts: [points('-80,110 -80,-170'), points('80,110 80,-170')],
  wrongCuts: [points('0,110 0,-170'), points('200,110 200,-170')],
  scene: {
    ground: place('plain-blue'),
    friends: [
      person('pangpang', { ...guest, face: 'tongue' }, -225, -325, 220, { frames: full }),
      person('yuanyuan', guest, 0, -325, 220, { frames: full }),
      person('tiedan', guest, 225, -325, 220, { frames: full }),
    ],
  },
  wrong: '多的归我！',
  hint: '草莓放歪了，别上当，看蛋糕有多长。',
  answer: '竖着切两刀，把蛋糕分成一样宽的三块。',
  caption: '草莓归谁？这题老师不管。',
})
