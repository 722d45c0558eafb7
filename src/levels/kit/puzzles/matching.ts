/** Matching: lines join what stands left with what stands right; once all are joined, the whole is judged. */
import type { Art } from '../../../art/index.ts'
import { area, pic } from '../../../art/scene.ts'
import { v } from '../../../engine/index.ts'
import { matchTip } from '../../tips/match.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { guideHand } from '../scene/places.ts'
import { tile } from '../scene/tiles.ts'
import type { Finger } from '../test/finger.ts'
import { Connecting, type ConnectingNodes, SIDE } from './connecting.ts'
import { type PuzzleScene, withDismay } from './onlookers.ts'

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

/** Height of the middle of the rows, chosen so that the last row does not hide the hats of people below it. */
const MIDDLE = -10
/** A line may begin and end so far beside a tile. */
const TOUCH_MARGIN = 65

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
  const join = (f: Finger, n: ConnectingNodes, shift: number) => {
    for (const node of n.left) f.tap(node)
    rows.forEach((_, i) => {
      f.drag(n.left[i]!, n.right[(i + shift) % rows.length]!)
    })
  }

  return generatedLevel<ConnectingNodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      tip: () => matchTip(parts, pictures),
      nodes: {
        ...withDismay(scene),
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
    (l, n) => new Connecting(l, n, v(...markAt)).start(),
  )
}
