/** Finding the odd one: a grid of one character, with a look-alike somewhere in it. */
import { drawing } from '../../../art/scene.ts'
import type { Node, Vec } from '../../../engine/index.ts'
import { distance, fadeIn, forever, moveBy } from '../../../engine/index.ts'
import { oddTip } from '../../tips/oddOne.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { guideHand } from '../scene/places.ts'
import { gridPositions, tile } from '../scene/tiles.ts'
import { onAnyGesture } from '../touch/anyGesture.ts'
import { isTap } from '../touch/finger.ts'
import { type PuzzleScene, rejoice } from './onlookers.ts'

export interface OddOne extends LevelTexts {
  scene: PuzzleScene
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
  /** The tile that the test of a wrong answer taps, as an index of `items`: as near to the rim as the odd one. */
  const opposite = positions.length - 1 - at - (positions.length - 1 - at > at ? 1 : 0)

  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title: '找到不同的汉字！',
      tip: () => oddTip(data),
      nodes: {
        ...scene,
        itemRight: item(odd, spot),
        items: positions.filter(position => position !== spot).map(position => item(usual, position)),
        redCircle: drawing([{ circle: [0, 0, gap / 2], stroke: '#f4454f', width: 10 }], spot.x, spot.y, [0, 0], { opacity: 0 }),
        ...(guided ? { guidHand: guideHand(spot.x + 20, spot.y - 60, 110, { hidden: true }) } : {}),
      },
      solve: (f, n) => f.tap(n.itemRight),
      fail: (f, n) => f.tap(n.items[opposite]!),
    },
    (l, n) => {
      const { itemRight, items, redCircle, guidHand } = n
      const all = [itemRight, ...items]
      // A tile is also chosen by circling it, dabbing at it or pulling it out; a wipe from tile to tile chooses none.
      for (const one of all) {
        onAnyGesture(l, one, touch => {
          if (!isTap(touch) && all.some(other => other !== one && other.isUnder(touch))) return
          if (one === itemRight) found()
          else l.playWrongAction(l.root, l.root.fromWorld(touch))
        })
      }
      ringed(l, itemRight, found)
      if (guidHand)
        l.after(3, () => {
          if (l.isEnd) return
          guidHand.active = true
          guidHand.run(forever(moveBy(0, -40, 0.3), moveBy(0, 40, 0.3)))
        })

      function found() {
        if (l.ignoresTouches) return
        l.isEnd = true
        l.clickMusic()
        guidHand?.remove()
        rejoice(l, n, 0)
        redCircle.run(fadeIn(0.3))
        // Below the last row stand people: there the mark goes above the tile.
        const isLast = at >= columns * (rows - 1)
        l.after(0.8, () => l.playRightAction(itemRight, isLast ? { x: spot.x > 0 ? -75 : 75, y: 75 } : { x: 75, y: -75 }))
      }
    },
  )
}

/** A ring that the finger draws around a tile chooses this tile, wherever the ring begins. */
function ringed(l: Level, tile: Node, found: () => void) {
  let path: Vec[] = []
  l.root.on('start', ({ x, y }) => (path = [{ x, y }]), 'capture')
  l.root.on('move', ({ x, y }) => path.push({ x, y }), 'capture')
  l.root.on(
    'up',
    touch => {
      const { x, y, width, height } = tile.box
      const isClosed = distance(touch, { x: touch.startX, y: touch.startY }) < width / 2
      const goesAround = (at: (point: Vec) => number, start: number, size: number) => {
        const [from, to] = [Math.min(...path.map(at)), Math.max(...path.map(at))]
        return from < start - size / 4 && to > start + size / 4 && to - from < size * 2
      }
      if (isClosed && goesAround(p => p.x, x + width / 2, width) && goesAround(p => p.y, y + height / 2, height)) found()
    },
    'capture',
  )
}
