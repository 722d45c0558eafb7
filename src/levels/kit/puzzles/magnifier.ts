/** Looking around with a magnifier: what lies in the hidden layer shows only under its lens. */
import { area, pic, pictureSize, type SceneOptions } from '../../../art/scene.ts'
import { build, distance, moveTo, type Node, par, tween, type Vec } from '../../../engine/index.ts'
import { leadsTo } from '../judge/clues.ts'
import type { Level } from '../level.ts'

/** Rim and handle around a clear lens of this width. */
export function rim(lens: number, options?: SceneOptions) {
  const [width, height] = pictureSize('magnifier', 1)
  const size = lens / (width * 0.61)
  return pic('magnifier', width * size * 0.08, height * size * -0.12, size, options)
}

/** Goes into the scene as `magnifyingGlass`, above the hidden layer. */
export const magnifier = (x: number, y: number, lens = 190) =>
  area(x, y, lens, lens, {
    z: 2,
    children: {
      viewNode: area(0, 0, lens, lens),
      targetNode: area(0, 0, lens / 2, lens / 2),
      // The glass can also be taken by its handle.
      '#rim': rim(lens, { blocks: true }),
    },
  })

interface Search {
  magnifyingGlass: Node
  targetNode: Node
  viewNode: Node
  /** Holds the hidden layer. */
  mask: Node
  redCirle: Node
}

/** Radius of the circle that the lens shows, as a share of the lens's width: its edge lies hidden under the rim. */
export const UNDER_RIM = 0.58

/** The hidden layer shows only under the lens. */
export function lookThrough(lens: Node, mask: Node) {
  const { x, y } = mask.fromWorld(lens.toWorld())
  mask.mask = { shapes: [{ circle: [x, y, lens.width * UNDER_RIM] }] }
}

export interface Magnify {
  markAt: Vec
  /** What else happens when the hidden thing is found. */
  found: () => void
}

/** How near the target, as a share of its size, the lens catches the hidden thing. */
const CAUGHT = 0.7

/** The hidden thing is found as soon as the lens comes near it, or is tapped over it. */
export function magnify(l: Level, n: Search, hidden: Node, { markAt, found }: Magnify) {
  const { magnifyingGlass: glass, targetNode, viewNode, mask } = n
  const apart = (from: Vec) => distance(from, hidden.toWorld())
  const look = () => lookThrough(viewNode, mask)
  const find = () => {
    l.isEnd = true
    l.pop(n.redCirle, 0.2)
    found()
    l.after(0.8, () => l.playRightAction(l.root, markAt))
  }

  l.tapFree(hidden)
  look()
  l.drag(glass, {
    move() {
      look()
      if (apart(targetNode.toWorld()) >= CAUGHT * targetNode.width) return
      l.isEnd = true
      l.clickMusic()
      const { x, y } = l.root.fromWorld(hidden.toWorld())
      glass.run(par(moveTo(x, y, 0.1), tween({ from: 0, to: 1 }, 0.1, look)))
      l.after(0.7, find)
    },
    drop({ tapped, to }) {
      const near = 1.5 * hidden.width
      const seen = apart(targetNode.toWorld())
      // The hidden thing is also found if the glass is let go a little early, with a good part of the thing in the lens.
      if (tapped ? apart(to) < near && seen < near : seen < viewNode.width / 2 + hidden.width / 4) find()
    },
  })
  // A tap on the hidden thing is not wrong, and the thing can also be pulled to the lens.
  const { x, y } = l.root.fromWorld(hidden.toWorld())
  const { spot } = build({ spot: area(x, y, 2 * hidden.width, 2 * hidden.width) }, l.root)
  leadsTo(l, spot, glass)
  l.bothWays(glass, spot, () => {
    look()
    find()
  })
}
