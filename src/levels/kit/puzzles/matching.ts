/** Matching: lines join what stands left with what stands right; once all are joined, the whole is judged. */
import type { Art } from '../../../art/index.ts'
import { area, pic } from '../../../art/scene.ts'
import type { Node, Vec } from '../../../engine/index.ts'
import { fadeIn, fadeOut, forever, moveBy, seq, shuffled, wait } from '../../../engine/index.ts'
import { matchTip } from '../../tips/match.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { guideHand } from '../scene/places.ts'
import { tile } from '../scene/tiles.ts'
import type { Finger } from '../test/finger.ts'
import { isTap } from '../touch/finger.ts'
import { type Onlookers, type PuzzleScene, rejoice } from './onlookers.ts'

export interface Matching extends LevelTexts {
  title: string
  scene: PuzzleScene
  /** Sums such as '木+对=树', from top to bottom in the order of the right column. */
  rows: readonly string[]
  /** Pictures beside the finished characters. */
  pictures?: readonly Art[]
  markAt?: readonly [x: number, y: number]
  /** A hand shows the first line until the level is solved. */
  guided?: boolean
}

interface Nodes extends Onlookers {
  left: Node[]
  right: Node[]
  lines: Node[]
  pen: Node
  answers: Node[]
  guidHand?: Node
}

const SIDE = 200
/** Height of the middle of the rows, chosen so that the last row does not hide the hats of people below it. */
const MIDDLE = -10
/** A line may begin and end so far beside a tile. */
const TOUCH_MARGIN = 65
const PICKED = '#9fe8ae'
const COLOURS = ['#f2697c', '#4b9fe8', '#35b27a', '#f39a2d']

export function matching(id: number, data: Matching) {
  const { title, scene, rows, pictures = [], markAt = [0, -350], guided = false, ...texts } = data
  const parts = rows.map(row => row.split(/[+=]/) as [string, string, string])
  const gap = Math.min(148, 475 / rows.length)
  const size = Math.min(130, gap - 24)
  const ys = rows.map((_, i) => MIDDLE + ((rows.length - 1) / 2 - i) * gap)
  const column = (part: 0 | 1, x: number) =>
    parts.map((row, i) => tile(row[part], x, ys[i]!, [size, size], { area: [size + 2 * TOUCH_MARGIN, gap] }))
  const answer = ([a, b, whole]: [string, string, string], i: number) => {
    const row = tile(`${a} + ${b} = ${whole}`, pictures[i] ? -50 : 0, ys[i]!, [430, size], { letter: size * 0.48, opacity: 0 })
    return pictures[i] ? { ...row, children: { ...row.children, '#picture': pic(pictures[i], 280, 0, size * 0.85) } } : row
  }
  const join = (f: Finger, n: Nodes, shift: number) => {
    for (const node of n.left) f.tap(node)
    rows.forEach((_, i) => {
      f.drag(n.left[i]!, n.right[(i + shift) % rows.length]!)
    })
  }

  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      tip: () => matchTip(parts, pictures),
      nodes: {
        ...scene,
        lines: rows.map(() => area(0, 0, 0, 0)),
        pen: area(0, 0, 0, 0),
        left: column(0, -SIDE),
        right: column(1, SIDE),
        answers: parts.map(answer),
        ...(guided ? { guidHand: guideHand(-SIDE, ys[0]! - 40, 110, { hidden: true }) } : {}),
      },
      solve: (f, n) => join(f, n, 0),
      fail: rows.length > 1 ? (f, n) => join(f, n, 1) : 'none',
    },
    (l, n) => match(l, n, { parts, ys, markAt: { x: markAt[0], y: markAt[1] } }),
  )
}

function match(l: Level, n: Nodes, { parts, ys, markAt }: { parts: string[][]; ys: number[]; markAt: Vec }) {
  const { left, right } = n
  /** For each item on the left the one on the right that it is joined with, by their numbers. */
  const joined = new Map<number, number>()
  /** The tile that was tapped and waits for its match. */
  let picked: Node | undefined

  const order = mixed([...left.keys()])
  left.forEach((item, i) => {
    item.y = ys[order[i]!]!
  })
  for (const item of [...left, ...right]) listen(item)
  if (n.guidHand) guide(n.guidHand)

  function listen(item: Node) {
    const [own, others] = left.includes(item) ? [left, right] : [right, left]
    const colour = () => COLOURS[(own === left ? left.indexOf(item) : 0) % COLOURS.length]!
    const open = () => !l.ignoresTouches
    item.on('start', () => {
      if (!open()) return
      l.clickMusic()
      part(item)
    })
    item.on('move', touch => {
      if (open()) n.pen.show(line(item.pos, l.root.fromWorld(touch), colour()))
    })
    item.on('up', touch => {
      n.pen.show(null)
      if (!open()) return
      if (isTap(touch)) return tapped(item, others)
      pick(undefined)
      const other = others.find(one => one.isUnder(touch))
      if (other) join(item, other)
    })
  }

  /** Tapping a tile and then one on the other side draws a line, too. */
  function tapped(item: Node, others: readonly Node[]) {
    const first = picked
    pick(item === first ? undefined : item)
    if (first && others.includes(first)) join(first, item)
  }

  function pick(item: Node | undefined) {
    if (picked) picked.tint = '#ffffff'
    picked = item
    if (picked) picked.tint = PICKED
  }

  function join(one: Node, other: Node) {
    pick(undefined)
    part(one)
    part(other)
    const [a, b] = left.includes(one) ? [one, other] : [other, one]
    joined.set(left.indexOf(a), right.indexOf(b))
    l.sound('lineUp')
    draw()
    if (joined.size === left.length) judge()
  }

  /** Takes away the line that ends on the item. */
  function part(item: Node) {
    for (const [a, b] of joined) if (left[a] === item || right[b] === item) joined.delete(a)
    draw()
  }

  function draw() {
    n.lines.forEach((one, a) => {
      const b = joined.get(a)
      one.show(b === undefined ? null : line(left[a]!.pos, right[b]!.pos, COLOURS[a % COLOURS.length]!))
    })
  }

  function judge() {
    if ([...joined].every(([a, b]) => parts[a]![1] === parts[b]![1])) return win()
    l.isPlaying = true
    l.playWrongAction()
    l.after(0.3, () => {
      joined.clear()
      draw()
      l.isPlaying = false
    })
  }

  function win() {
    l.isEnd = true
    l.sound('movra_dasp_star')
    n.guidHand?.remove()
    rejoice(l, n)
    for (const one of n.lines) one.remove()
    for (const item of [...left, ...right]) item.run(fadeOut(0.3))
    n.answers.forEach((row, i) => {
      row.y = left[i]!.y
      row.run(wait(0.3), fadeIn(0.3))
    })
    l.after(0.3, () => {
      for (const item of [...left, ...right]) item.active = false
    })
    l.after(2, () => l.playRightAction(l.root, markAt))
  }

  function guide(hand: Node) {
    l.after(3, () => {
      if (l.isEnd) return
      hand.active = true
      hand.run(forever(seq(moveBy(2 * SIDE, 0, 0.6), wait(0.8), moveBy(-2 * SIDE, 0, 0))))
    })
  }
}

/** An order in which not everything already stands opposite its match. */
function mixed(places: number[]): number[] {
  const order = shuffled(places)
  return places.length > 1 && order.every((place, i) => place === i) ? mixed(places) : order
}

const line = (a: Vec, b: Vec, stroke: string) => ({
  kind: 'shapes' as const,
  shapes: [
    {
      line: [
        [a.x, a.y],
        [b.x, b.y],
      ] as const,
      stroke,
      width: 12,
    },
  ],
})
