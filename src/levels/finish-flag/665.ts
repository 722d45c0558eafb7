import { box, bubble, debounced, FinishFlag, group, level, person, pic, place, v, wiped, wordsOf } from '../kit/index.ts'
import { altered, glimpse } from '../tips/field.ts'

const CELL = 92
const goal = [6, 9, 10, 12, 13, 14, 15]
const cube = (column: number, row: number) => pic('cube', column * 62, row * 58, 70)

export default level(
  665,
  FinishFlag,
  {
    title: '他看见的是什么形状？',
    nodes: {
      room: place('toy-room', { ground: -180 }),
      boy: person('kid', { pose: 'back' }, 236, -323, 220, { button: ['clickMusic'], frames: [{ pose: 'hug', face: 'laugh' }] }),
      '#blocks': group(-270, -345, {
        children: { '#cubes': [cube(0, 0), cube(1, 0), cube(2, 0), cube(3, 0), cube(1, 1), cube(2, 1), cube(2, 2)] },
      }),
      itemLayout: box(0, 0, CELL * 4 + 20, CELL * 4 + 20, { fill: '#6c86b8', round: 18 }),
      cells: Array.from({ length: 16 }, (_, i) =>
        box((i % 4) * CELL - CELL * 1.5, CELL * 1.5 - Math.floor(i / 4) * CELL, CELL - 8, CELL - 8, {
          fill: '#e9effa',
          round: 10,
          exactTouch: true,
        }),
      ),
      says: bubble('正面看过去……', 28, -258, { tail: 'right', size: 30 }),
    },
    tip: nodes =>
      glimpse(
        altered(nodes, 'cells', (_, i) => (goal.includes(i) ? { tint: '#ffb52e' } : {})),
        [0, -90, 700, 620],
        [],
      ),
    hint: '左下角的积木，从正面看，每一列有几块？',
    answer: '照着积木点亮格子：最下一行全亮，第三行亮第2、3格，第二行亮第3格。',
    caption: '积木：请不要从背面看我。',
    solve(f, n) {
      n.cells.forEach((cell, i) => {
        if ((cell.tint === '#ffb52e') !== goal.includes(i)) f.tap(cell)
      })
    },
    fail: 'none',
  },
  (l, n) => {
    const lit = new Set<number>()
    /** Whether the current stroke lights the cells on its way or puts them out. */
    let isLighting = true
    const paint = (i: number) => {
      if (lit.has(i) === isLighting) return
      if (isLighting) lit.add(i)
      else lit.delete(i)
      n.cells[i]!.tint = isLighting ? '#ffb52e' : '#ffffff'
      l.clickMusic()
    }
    n.cells.forEach((cell, i) => {
      const choose = debounced(l, () => {
        isLighting = !lit.has(i)
      })
      cell.on('start', choose)
      l.tap(cell, () => paint(i))
      cell.on('up', () => {
        if (lit.size === goal.length && goal.every(one => lit.has(one))) l.solve()
      })
    })
    wiped(l, n.cells, (_, to) => paint(n.cells.findIndex(cell => cell.contains(to))))
    l.onRight = () => {
      n.boy.frame(1)
      l.sound('lampOn')
      wordsOf(n.says).text = '一模一样！'
      l.playRightAction(l.root, v(-265, 60))
    }
  },
)
