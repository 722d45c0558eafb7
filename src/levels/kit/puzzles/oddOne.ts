/** Finding the odd one: a grid of one character, with a look-alike somewhere in it. */
import { drawing } from '../../../art/scene.ts'
import {
  type Box,
  distance,
  fadeIn,
  fadeTo,
  forever,
  moveBy,
  type Node,
  type Scene,
  type Touch,
  type Vec,
} from '../../../engine/index.ts'
import { oddTip } from '../../tips/oddOne.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { guideHand } from '../scene/places.ts'
import { gridPositions, tile } from '../scene/tiles.ts'
import { onAnyGesture } from '../touch/anyGesture.ts'
import { isTap } from '../touch/finger.ts'
import { disagree, type PuzzleScene, rejoice, withDismay } from './onlookers.ts'

export interface OddOne extends LevelTexts {
  scene: PuzzleScene & { back: Scene[string] }
  usual: string
  odd: string
  columns: number
  rows: number
  /** The number of the odd character's tile, from 0 in reading order. */
  at: number
  middle?: readonly [x: number, y: number]
  /** A hand points at the odd character after 3 s. */
  guided?: boolean
}

interface Nodes {
  itemRight: Node
  items: Node[]
  redCircle: Node
  guidHand?: Node
  friend?: Node
  says?: Node
}

const GAP = 118
/** The widest that a grid may be, to stay clear of the card's edges. */
const WIDTH = 650

export function oddOne(id: number, data: OddOne) {
  const { scene, usual, odd, columns, rows, at, middle = [0, -60], guided = false, ...texts } = data
  const gap = Math.min(GAP, WIDTH / columns)
  const size = gap - 14
  const positions = gridPositions(columns * rows, columns, [gap, gap], middle)
  const item = (sign: string, { x, y }: { x: number; y: number }) => tile(sign, x, y, [size, size], { letter: size * 0.67 })
  const spot = positions[at]!
  const opposite = positions.length - 1 - at
  /** The tile that the test of a wrong answer taps: as near to the rim as the odd one, which `items` leaves out. */
  const wrongItem = opposite > at ? opposite - 1 : opposite

  const [width, height] = [columns * gap + 6, rows * gap + 6]
  /** Between the tiles, bits of the place behind them would look like signs. */
  const board = [-width / 2, -height / 2, width, height] as const
  const { back, ...people } = withDismay(scene)

  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title: '找到不同的汉字！',
      tip: () => oddTip(data),
      nodes: {
        back,
        '#board': drawing([{ box: board, round: 24, fill: '#fffdf5', alpha: 0.6 }], ...middle, [0, 0]),
        ...people,
        itemRight: item(odd, spot),
        items: positions.filter(position => position !== spot).map(position => item(usual, position)),
        redCircle: drawing([{ circle: [0, 0, gap / 2], stroke: '#f4454f', width: 10 }], spot.x, spot.y, [0, 0], { opacity: 0 }),
        ...(guided ? { guidHand: guideHand(spot.x + 20, spot.y - 60, 110, { hidden: true }) } : {}),
      },
      solve: (f, n) => f.tap(n.itemRight),
      fail: (f, n) => f.tap(n.items[wrongItem]!),
    },
    (l, n) => {
      // Below the last row stand people: there the mark goes above the tile.
      const isInLastRow = at >= columns * (rows - 1)
      const markAt = isInLastRow ? { x: spot.x > 0 ? -75 : 75, y: 75 } : { x: 75, y: -75 }
      const found = () => l.ignoresTouches || celebrate(l, n, markAt)
      for (const item of [n.itemRight, ...n.items]) hearChoice(l, n, item, found)
      onRing(l, n.itemRight, found)
      disagree(l, n)
      if (n.guidHand) guide(l, n.guidHand)
    },
  )
}

/** A tile is also chosen by dabbing at it or pulling it out; a wipe from tile to tile chooses none. */
function hearChoice(l: Level, { itemRight, items }: Nodes, item: Node, found: () => void) {
  const others = [itemRight, ...items].filter(node => node !== item)
  onAnyGesture(l, item, touch => {
    if (!isTap(touch) && others.some(other => other.isUnder(touch))) return
    if (item === itemRight) found()
    else l.playWrongAction(l.root, l.root.fromWorld(touch))
  })
}

/** A ring that the finger draws around a tile chooses this tile, wherever the ring begins. */
function onRing(l: Level, item: Node, found: () => void) {
  let path: Vec[] = []
  l.root.on('start', ({ x, y }) => (path = [{ x, y }]), 'capture')
  l.root.on('move', ({ x, y }) => path.push({ x, y }), 'capture')
  l.root.on('up', touch => isClosed(touch, item.width) && surrounds(path, item.box) && found(), 'capture')
}

/** Whether a stroke ends where it began. */
const isClosed = (touch: Touch, size: number) => distance(touch, { x: touch.startX, y: touch.startY }) < size / 2

/** Whether a path goes around a box without a large detour. */
function surrounds(path: readonly Vec[], box: Box) {
  const isAround = (values: readonly number[], start: number, size: number) => {
    const [from, to] = [Math.min(...values), Math.max(...values)]
    return from < start + size / 4 && to > start + size * 0.75 && to - from < size * 2
  }
  const [xs, ys] = [path.map(({ x }) => x), path.map(({ y }) => y)]
  return isAround(xs, box.x, box.width) && isAround(ys, box.y, box.height)
}

function guide(l: Level, hand: Node) {
  l.after(3, () => {
    if (l.isEnd) return
    hand.active = true
    hand.run(forever(moveBy(0, -40, 0.3), moveBy(0, 40, 0.3)))
  })
}

function celebrate(l: Level, n: Nodes, markAt: Vec) {
  l.isEnd = true
  l.clickMusic()
  l.sound('movra_dasp_right_ding')
  n.itemRight.run(l.pulse(1.15))
  n.guidHand?.remove()
  rejoice(l, n, 0)
  n.redCircle.run(fadeIn(0.3))
  // The mark covers parts of the tiles beside it, which must not look chosen.
  for (const item of n.items) item.run(fadeTo(80, 0.3))
  l.after(0.8, () => l.playRightAction(n.itemRight, markAt))
}
