import { INK, PAPER } from '../../art/palette.ts'
import { card } from '../../art/ui/panels.ts'
import {
  call,
  drawing,
  FinishFlag,
  jumpBy,
  level,
  liesOn,
  minds,
  moveTo,
  type Node,
  person,
  pic,
  place,
  text,
  v,
} from '../kit/index.ts'
import { cutPicture } from '../kit/puzzles/jigsawCut.ts'

/** Cut like jigsaw pieces, which shows that the three cards belong together. */
const pieces = cutPicture({ width: 560, height: 135, rows: [[1 / 3, 2 / 3]], edge: 'tabs' })
const choice = (x: number, words: string, i: number) =>
  drawing(
    [
      { outline: pieces[i]!.outline.map(([x, y]) => [x, y - 7] as const), fill: INK, alpha: 0.22 },
      { outline: pieces[i]!.outline, fill: PAPER, stroke: INK, width: 4 },
    ],
    x,
    -300,
    [186, 135],
    { children: { '#words': text(words, 0, 0, 46) } },
  )

export default level(
  900,
  FinishFlag,
  {
    title: '选哪一个\n才能成为人生赢家？',
    nodes: {
      ground: place('sky'),
      '#cloud': pic('white-cloud', 0, -215, 260),
      man: person('youngman', { pose: 'think', face: 'think' }, 0, -55, 290, { frames: [{ pose: 'cheer', face: 'stars' }] }),
      bagArray: [choice(-225, '健康', 0), choice(0, '朋友', 1), choice(225, '快乐', 2)],
      winner: card({ y: -300, width: 290, height: 130, hidden: true, children: { '#words': text('我全都要！', 0, 0, 48) } }),
    },
    hint: '三张卡片又不重，干嘛只拿一张？',
    answer: '把三张卡片拖到一起合成一张，再点它。',
    caption: '人生不是单选题，是拼图题。',
    solve(f, n) {
      const open = () => !n.winner.active
      const [top, middle, lowest] = [...n.bagArray].sort((a, b) => b.order - a.order) as [Node, Node, Node]
      // Dropped off-centre, since a card that is fully covered cannot be dragged.
      if (open()) f.drag(top, [middle.x + 30, middle.y - 20])
      if (open()) f.drag(lowest, [middle.x - 30, middle.y - 20])
      f.wait(0.4)
      f.tap(n.winner)
    },
    fail: (f, n) => f.tap(n.bagArray[0]),
  },
  (l, n) => {
    minds(l, n.man, '赢家好难当……')
    const cards = n.bagArray
    const [first, second, last] = cards
    for (const node of cards) {
      l.drag(node, {
        top: true,
        // Holding all three cards at once merges them, too.
        grab: () => cards.every(other => other === node || l.isHeld(other)) && merge(),
        drop({ tapped }) {
          l.clickMusic()
          // The card that was dropped last lies on top.
          node.order = 999
          if (isHeap() || isRow()) merge()
          else if (tapped) l.wrongOn(node)
        },
      })
    }
    /** Whether every card overlaps another one, so that all three are connected. */
    const isHeap = () => cards.every(node => cards.some(other => other !== node && liesOn(node, other)))
    /** Whether the cards lie side by side, like pieces of a jigsaw. */
    function isRow() {
      const row = [...cards].sort((node, other) => node.x - other.x)
      const steps = row.slice(1).map((node, i) => v(node.x - row[i]!.x, node.y - row[i]!.y))
      return steps.every(step => step.x < 205 && Math.abs(step.y) < 60)
    }
    function merge() {
      first.active = false
      second.active = false
      last.active = false
      n.winner.active = true
      n.winner.pos = last.pos
      const { x, y } = l.home(second)
      n.winner.run(
        moveTo(x, y, 0.2),
        call(() => {
          l.isFinsh = true
        }),
      )
    }
    n.winner.on('up', () => l.isFinsh && l.solve())
    l.onRight = () => {
      n.man.frame(1)
      l.sound('yeah')
      n.man.run(
        jumpBy(0, 0, 1, { height: 50, count: 3 }),
        call(() => l.playRightAction(l.root, v(n.winner.x + 215, n.winner.y + 60))),
      )
      for (const moment of [0.15, 0.3, 0.45]) l.after(moment, () => l.clickMusic())
    }
  },
)
