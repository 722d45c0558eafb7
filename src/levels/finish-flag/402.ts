import {
  box,
  bubble,
  debounced,
  drawing,
  FinishFlag,
  level,
  onAnyGesture,
  person,
  pic,
  picture,
  place,
  points,
  type Shape,
  turnTo,
  v,
  wordsOf,
} from '../kit/index.ts'
import { altered, glimpse, without } from '../tips/field.ts'

const CELL = 138
const HALF = CELL / 2
/** The two shapes of pipe, not turned: the bend is open to the left and downwards. */
const middles = {
  straight: [
    [-HALF, 0],
    [HALF, 0],
  ],
  bend: [
    [-HALF, 0],
    [0, 0],
    [0, -HALF],
  ],
} as const
const pipe = (kind: keyof typeof middles, fill: string, shade: string): Shape[] => [
  { line: middles[kind], stroke: shade, width: 52 },
  { line: middles[kind], stroke: fill, width: 36 },
]
/** The nine pipes: shape, angle at which the water can run through, and angle at the start. */
const cells = [
  ['straight', 0, 90],
  ['straight', 0, 90],
  ['bend', 0, 180],
  ['bend', 270, 90],
  ['straight', 0, 90],
  ['bend', 90, 0],
  ['bend', 180, 270],
  ['straight', 0, 90],
  ['straight', 0, 90],
] as const

/** Where each shape is open while it is not turned: 0 left, 1 above, 2 right, 3 below. */
const openings = { straight: [0, 2], bend: [0, 3] } as const
/** Columns and rows to the neighbour on each side. */
const neighbours = [v(-1, 0), v(0, -1), v(1, 0), v(0, 1)]

/** The pipes that fill when water comes into this place from this side. */
function filled(angles: readonly number[], column = 0, row = 0, from = 0): number[] {
  const i = row * 3 + column
  if (column < 0 || column > 2 || !cells[i]) return []
  const sides = openings[cells[i][0]].map(side => (side + angles[i]! / 90) % 4)
  if (!sides.includes(from)) return []
  const to = sides.find(side => side !== from)!
  const { x, y } = neighbours[to]!
  return [i, ...filled(angles, column + x, row + y, (to + 2) % 4)]
}

/** Stands under the last pipe. */
const pot: Shape[] = [
  { outline: points('-46,14 46,14 34,-38 -34,-38'), fill: '#d9824a' },
  { box: [-56, 8, 112, 22], round: 8, fill: '#c06c38' },
]

export default level(
  402,
  FinishFlag,
  {
    title: '把水管接通。',
    nodes: {
      wall: place('plain-white'),
      '#ground': box(-25, -20, CELL * 3 + 24, CELL * 3 + 24, { fill: '#dfe7f2', line: '#b9c5dc', lineWidth: 6, round: 18 }),
      tap: pic('faucet', -292, 140, 110),
      layouNode: cells.map(([kind, , start], i) =>
        drawing(
          pipe(kind, '#c3cee2', '#8e9dbf'),
          (i % 3) * CELL - CELL - 25,
          CELL - Math.floor(i / 3) * CELL - 20,
          [CELL - 6, CELL - 6],
          {
            angle: start,
            frames: [{ kind: 'shapes', shapes: pipe(kind, '#5fc4f5', '#2c8bc4') }],
          },
        ),
      ),
      '#pot': drawing(pot, 262, -247, [0, 0]),
      flower: pic('wilted-flower', 275, -150, 150, { frames: [picture('rose', 150)] }),
      boy: person('farmer', { pose: 'shrug', face: 'worried' }, -215, -350, 170, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('花快渴死了！', 20, -360, { tail: 'left' }),
    },
    tip: nodes =>
      glimpse(
        altered(without(nodes, 'boy', 'says'), 'layouNode', ({ options }, i) => ({
          look: options!.frames![0],
          angle: cells[i]![1],
        })),
        [-10, -10, 690, 460],
        [],
      ),
    hint: '水从左上角进来，要从右下角流出去，九块都用上。',
    answer: '点水管让它转：第一行往右走，到头往下，第二行往左走，再往下，第三行往右流到花那里。',
    caption: '水管工的口诀：转啊转，总会通。',
    solve(f, n) {
      cells.forEach(([, goal], i) => {
        for (let turns = 0; turns < 4 && n.layouNode[i]!.angle !== goal; turns++) {
          f.tap(n.layouNode[i]!)
          f.wait(0.2)
        }
      })
    },
    fail: 'none',
  },
  (l, n) => {
    const now: number[] = cells.map(([, , start]) => start)
    /** Shows how far the water gets by now, and tells whether it runs through all pipes. */
    const runsThrough = () => {
      const wet = filled(now)
      for (const [i, cell] of n.layouNode.entries()) cell.frame(wet.includes(i) ? 1 : 0)
      return wet.length === cells.length
    }
    n.layouNode.forEach((cell, i) => {
      const [kind] = cells[i]!
      const turn = () => {
        l.clickMusic()
        now[i] = (now[i]! + 90) % (kind === 'straight' ? 180 : 360)
        cell.stop()
        cell.angle = now[i]! === 0 ? -90 : now[i]! - 90
        cell.run(turnTo(now[i]!, 0.1))
        if (!runsThrough()) return
        l.isEnd = true
        l.after(0.15, () => l.sound('water'))
        l.after(1, () => {
          n.flower.frame(1)
          n.boy.frame(1)
          wordsOf(n.says).text = '活过来了！'
          l.playRightAction(l.root, v(265, -350))
        })
      }
      // Bends may be turned by quick taps; at a straight pipe the second tap of a double tap would only turn it back.
      onAnyGesture(l, cell, kind === 'straight' ? debounced(l, turn) : turn)
    })
  },
)
