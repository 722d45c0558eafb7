/** The card on which a level is played: paper and frame, and between them the window through which the level is seen. */
import { PLACE_SIZE } from '../art/index.ts'
import { DIM, INK, PAPER } from '../art/palette.ts'
import { groundBelow } from '../art/places/groundBelow.ts'
import { area, drawing } from '../art/scene.ts'
import { type Box, call, fadeOut, Node, type Shape, type Shapes, type Vec } from '../engine/index.ts'
import { isBackdrop, pictureName } from './kit/scene/looks.ts'

const [WIDTH, HEIGHT] = PLACE_SIZE
/** The card's box, counted from the middle of the screen: a backdrop fills it. */
export const CARD = { x: -WIDTH / 2, y: -495, width: WIDTH, height: HEIGHT, round: 38 } as const
/** How far below the middle of the screen the origin of a level lies. */
export const LEVEL_OFFSET = 45
/** The card's box in the coordinates of a level. */
export const LEVEL_CARD: Box = { ...CARD, y: CARD.y + LEVEL_OFFSET }

/** `floor`: how much further down the card goes on tall screens; nothing but ground is seen there. */
const outline = (grow = 0, floor = 0): Shape => ({
  box: [CARD.x - grow, CARD.y - grow - floor, CARD.width + 2 * grow, CARD.height + 2 * grow + floor],
  round: CARD.round + grow,
})
const look = (shape: Shape): Shapes => ({ kind: 'shapes', shapes: [shape] })

/** Calls `tell` with a node and the height of the card's floor, now and whenever that changes. */
export type FollowFloor = (tell: (node: Node, floor: number) => void) => (node: Node) => void
const noFloor: FollowFloor = tell => node => tell(node, 0)

/** What lies beneath a level; the level itself goes into `nodeContainer`. */
export const levelPaper = (follow = noFloor) => ({
  '#shadow': drawing([], 0, -7, [0, 0], {
    setUp: follow((node, floor) => node.show(look({ ...outline(2, floor), fill: INK, alpha: 0.22 }))),
  }),
  '#paper': drawing([], 0, 0, [0, 0], {
    setUp(node) {
      restUnderPopups(node)
      follow((paper, floor) => paper.show(look({ ...outline(0, floor), fill: PAPER })))(node)
    },
  }),
  '#floor': area(0, 0, 0, 0, {
    setUp(node) {
      follow(layFloor)(node)
      const goOn = () => continueGrounds(node)
      node.attach({ onResize: goOn, update: goOn })
    },
    // Room for several backdrops: side by side in a scene that scrolls, one over the other while night falls.
    children: { '#grounds': [1, 2, 3, 4].map(() => area(0, 0, CARD.width, 0)) },
  }),
  // Takes the taps on the bare floor: else they would hit things that stand close above it.
  '#bare': area(0, 0, CARD.width, 0, {
    blocks: true,
    exactTouch: true,
    setUp: follow((node, floor) => node.set({ height: floor, y: CARD.y - floor / 2 })),
  }),
  nodeContainer: area(0, 0, 0, 0, { setUp: cutLevel(follow) }),
  '#cover': area(0, 0, 0, 0, { setUp: follow((node, floor) => node.set({ mask: { shapes: [outline(0, floor)] } })) }),
})

export const levelFrame = (follow = noFloor) =>
  drawing([], 0, 0, [0, 0], { setUp: follow((node, floor) => node.show(look({ ...outline(2, floor), stroke: INK, width: 5 }))) })

/** Levels that hide something below their scene: their floor shows only bare ground. */
const cropped = new WeakSet<Node>()
export const crop = (level: Node) => void cropped.add(level)

/** Clips a level to the card. A cropped one ends with its scene, in square corners where the card's floor goes on below. */
const cutLevel = (follow: FollowFloor) => (window: Node) => {
  let floor = 0
  let isCropped = false
  const cut = () => {
    const { x, y, width, height } = CARD
    const square = { box: [x, y, width, height / 2] } as const
    window.mask = { shapes: isCropped && floor > 0 ? [outline(), square] : [outline(0, floor)] }
  }
  follow((_, now) => {
    floor = now
    cut()
  })(window)
  window.attach({
    update() {
      const level = window.children.at(-1)
      if (isCropped === (!!level && cropped.has(level))) return
      isCropped = !isCropped
      cut()
    },
  })
}

/** More than the card's floor can measure. */
const FLOOR_DEPTH = 1000

/**
 * Builds a level on the card, under a cover that fades away: paper for the first level, then each level's own backdrop. A level
 * that faded in itself would be translucent, and show what it hides behind books and bags.
 */
export function enterCard(window: Node, open: () => void) {
  const cover = window.parent!.part('#cover')
  const isFirst = window.children.length === 0
  for (const node of [cover, window]) node.removeChildren()
  cover.stop()
  open()
  const backdrop = soleBackdrop(window)
  if (isFirst) cover.add(new Node('', look({ ...outline(0, FLOOR_DEPTH), fill: PAPER })))
  else if (backdrop) cover.add(likeness(backdrop, cover))
  cover.opacity = 255
  cover.run(
    fadeOut(0.25),
    call(() => cover.removeChildren()),
  )
}

/**
 * The backdrop that a level shows all over the card. None if anything changes how it looks, such as the shade that makes it night,
 * foil to be scratched off or another backdrop on a part of the card: the bare one would flash up, and is perhaps the solution.
 */
function soleBackdrop(window: Node) {
  const low = window.toWorld(CARD)
  const high = window.toWorld({ x: CARD.x + CARD.width, y: CARD.y + CARD.height })
  const corners = [
    { x: low.x + 10, y: low.y + 10 },
    { x: high.x - 10, y: high.y - 10 },
  ]
  const isSeen = ({ box: { x, y, width, height } }: Node) => x < high.x && low.x < x + width && y < high.y && low.y < y + height
  let sole: Node | undefined
  for (const { node, isWhole } of drawnIn(window)) {
    const fills = !!node.look && corners.every(corner => node.contains(corner))
    const isGround = isBackdrop(node)
    if (fills || (isGround && isSeen(node))) sole = fills && isGround && isWhole ? node : undefined
  }
  return sole
}

/** What is drawn inside a node, the lowest first. `isWhole`: it is opaque and nothing cuts it. */
const drawnIn = (parent: Node, isParentWhole = true): { node: Node; isWhole: boolean }[] =>
  parent.drawOrder
    .filter(({ active, visible, opacity }) => active && visible && opacity > 0)
    .flatMap(node => {
      const isWhole = isParentWhole && node.opacity === 255 && !node.mask
      return [{ node, isWhole }, ...drawnIn(node, isWhole)]
    })

/** A copy of what a node draws, at the same place on the screen. */
function likeness(node: Node, parent: Node) {
  const [origin, right, up] = [
    { x: 0, y: 0 },
    { x: 1, y: 0 },
    { x: 0, y: 1 },
  ].map(point => parent.fromWorld(node.toWorld(point))) as [Vec, Vec, Vec]
  const { look, width, height, anchorX, anchorY, tint, opacity } = node
  const scale = { scaleX: right.x - origin.x, scaleY: up.y - origin.y }
  return new Node('', look).set({ width, height, anchorX, anchorY, tint, opacity, ...origin, ...scale })
}

/** Darkens the whole card. */
export const levelVeil = (follow = noFloor) =>
  drawing([], 0, 0, [0, 0], { setUp: follow((node, floor) => node.show(look({ ...outline(0, floor), fill: `${DIM}a8` }))) })

function layFloor(node: Node, floor: number) {
  node.visible = floor > 0
  node.mask = { shapes: [outline(0, floor)] }
  for (const ground of node.children) {
    ground.set({ height: floor, y: CARD.y - floor / 2 })
    ground.show(null)
  }
}

interface Backdrop {
  node: Node
  art: string
  /** The backdrop's opacity, multiplied by that of all its parents. */
  opacity: number
  left: number
  right: number
}

/** The backdrops that are seen at the card's lower edge, the lowest layer first. */
function backdropsIn(window: Node): Backdrop[] {
  const foot = window.toWorld({ x: 0, y: CARD.y + 1 })
  let found: Backdrop[] = []
  const visit = (node: Node, around: number) => {
    const opacity = (around * node.opacity) / 255
    if (!node.active || opacity === 0 || node.mask) return
    const span = isBackdrop(node) && spanAt(foot, node.box)
    if (!span) {
      for (const child of node.drawOrder) visit(child, opacity)
      return
    }
    // An opaque backdrop hides those beneath it.
    if (opacity === 255) found = found.filter(({ left, right }) => left < span.left || right > span.right)
    found.push({ node, art: pictureName(node), opacity, ...span })
  }
  for (const level of window.drawOrder) visit(level, window.opacity)
  return found
}

/** How much of the card's lower edge a box covers; `foot`: the middle of that edge. */
function spanAt(foot: Vec, { x, y, width, height }: Box) {
  const [left, right] = [Math.max(x, foot.x + CARD.x), Math.min(x + width, foot.x - CARD.x)]
  return left < right && y <= foot.y && foot.y <= y + height ? { left, right } : undefined
}

/** An empty mask clips a ground to its own box: a road that widens downwards does not cover the ground beside it. */
const OWN_BOX = {}

/** Fills the floor with the ground of the level's backdrops. */
function continueGrounds(floor: Node) {
  if (!floor.visible) return
  const window = floor.parent!.part('nodeContainer')
  const backdrops = backdropsIn(window)
  for (const [i, node] of floor.children.entries()) {
    const backdrop = backdrops[i]
    node.visible = !!backdrop
    node.mask = backdrops.length > 1 ? OWN_BOX : null
    if (backdrop) continueGround(node, backdrop, window)
  }
}

function continueGround(node: Node, { node: backdrop, art, opacity }: Backdrop, window: Node) {
  const { x } = window.fromWorld(backdrop.toWorld())
  const side = Math.sign(window.fromWorld(backdrop.toWorld({ x: 1, y: 0 })).x - x)
  node.set({ x, scaleX: side, opacity, tint: backdrop.tint })
  if (pictureName(node) === art) return
  const { look, scaleY } = groundBelow(art, CARD, node.height)
  node.scaleY = scaleY
  node.show(look)
}

/**
 * Time stands still in the level while something lies over the whole card, such as a popup, even one that still loads; the screen
 * around it goes on. The screen's own veil counts only once it is seen.
 */
function restUnderPopups(paper: Node) {
  const corners = [
    { x: CARD.x + 60, y: CARD.y + 60 },
    { x: -CARD.x - 60, y: CARD.y + CARD.height - 60 },
  ]
  paper.attach({
    update() {
      const window = paper.parent!.part('nodeContainer')
      const isCovered = corners.every(corner => {
        const owner = paper.stage!.hit(window.toWorld(corner))
        return !!owner && liesOver(owner, window) && (!owner.isIn(paper.parent!) || hasNotFaded(owner))
      })
      for (const node of window.children) if (node.script) node.frozen = isCovered
    },
  })
}

/** Whether neither a node nor one around it has faded away. */
const hasNotFaded = (node: Node) => lineOf(node).every(({ opacity }) => opacity > 0)

/** Whether a node is drawn over another one, and not inside it. */
function liesOver(node: Node, other: Node) {
  const [line, others] = [node, other].map(lineOf) as [Node[], Node[]]
  const fork = line.findIndex((node, i) => node !== others[i])
  if (fork < 1 || !others[fork]) return false
  const { drawOrder } = line[fork - 1]!
  return drawOrder.indexOf(line[fork]!) > drawOrder.indexOf(others[fork])
}

/** The node and all that it lies in, from the root of the tree down. */
function lineOf(node: Node) {
  const line: Node[] = []
  for (let ancestor: Node | null = node; ancestor; ancestor = ancestor.parent) line.unshift(ancestor)
  return line
}
