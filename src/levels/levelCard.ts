/** The card on which a level is played: paper and frame, and between them the window through which the level is seen. */
import { DIM, INK, PAPER } from '../art/palette.ts'
import { DRAWN_HEIGHT, grounds, vanishing } from '../art/places/grounds.ts'
import { area, drawing } from '../art/scene.ts'
import type { Box, Look, Node, Shape, Shapes, Vec } from '../engine/index.ts'

/** From the middle of the screen. */
export const CARD = { x: -351, y: -495, width: 702, height: 790, round: 38 } as const
/** So far below it levels have their own middle. */
export const LOWER = 45
/** The card, as levels count. */
export const ROOM: Box = { ...CARD, y: CARD.y + LOWER }

/** `floor`: so much further down the card goes, over nothing but ground. */
const outline = (grow = 0, floor = 0): Shape => ({
  box: [CARD.x - grow, CARD.y - grow - floor, CARD.width + 2 * grow, CARD.height + 2 * grow + floor],
  round: CARD.round + grow,
})
const look = (shape: Shape): Shapes => ({ kind: 'shapes', shapes: [shape] })

/** Tells a node how far down the card's floor goes, and whenever that changes. */
export type FollowFloor = (tell: (node: Node, floor: number) => void) => (node: Node) => void
const noFloor: FollowFloor = tell => node => tell(node, 0)

/** Lies beneath the level; `nodeContainer` takes it. */
export const levelPaper = (follow = noFloor) => ({
  '#shadow': drawing([], 0, -7, [0, 0], {
    setUp: follow((node, floor) => node.show(look({ ...outline(2, floor), fill: INK, opacity: 0.22 }))),
  }),
  '#paper': drawing([], 0, 0, [0, 0], {
    setUp(node) {
      restUnderPopups(node)
      follow((paper, floor) => paper.show(look({ ...outline(0, floor), fill: PAPER })))(node)
    },
  }),
  '#floor': area(
    0,
    0,
    0,
    0,
    { setUp: follow(layFloor) },
    {
      // In a scene that scrolls, two backdrops can stand side by side.
      '#left': area(0, 0, CARD.width, 0, { setUp: continueGround(CARD.x + 1) }),
      '#right': area(0, 0, CARD.width, 0, { setUp: continueGround(-CARD.x - 1) }),
    },
  ),
  nodeContainer: area(0, 0, 0, 0, { setUp: cutLevel(follow) }),
})

export const levelFrame = (follow = noFloor) =>
  drawing([], 0, 0, [0, 0], { setUp: follow((node, floor) => node.show(look({ ...outline(2, floor), stroke: INK, width: 5 }))) })

/** Levels whose own things are seen on the floor, too. */
const deep = new WeakSet<Node>()
export const reachDown = (level: Node) => void deep.add(level)

/** Shows no more of the level than the card does. Where a floor follows, its lower corners are square. */
const cutLevel = (follow: FollowFloor) => (window: Node) => {
  let floor = 0
  let isDeep = false
  const cut = () => {
    const { x, y, width, height } = CARD
    const square = { box: [x, y, width, height / 2] } as const
    window.mask = { shapes: isDeep ? [outline(0, floor)] : floor > 0 ? [outline(), square] : [outline()] }
  }
  follow((_, now) => {
    floor = now
    cut()
  })(window)
  window.attach({
    update() {
      const level = window.children.at(-1)
      if (isDeep === (!!level && deep.has(level))) return
      isDeep = !isDeep
      cut()
    },
  })
}

/** Darkens the whole card. */
export const levelVeil = (follow = noFloor) =>
  drawing([], 0, 0, [0, 0], { setUp: follow((node, floor) => node.show(look({ ...outline(0, floor), fill: `${DIM}a8` }))) })

function layFloor(node: Node, floor: number) {
  node.visible = floor > 0
  node.mask = { shapes: [outline(0, floor)] }
  for (const ground of node.children) Object.assign(ground, { height: floor, y: CARD.y - floor / 2 })
}

const placeOf = ({ look }: Node) => (look?.kind === 'picture' && look.art.startsWith('place/') ? look.art : undefined)
/** In shares of a backdrop's height: what is bare ground, without a second rug, and what surely is in the others. */
function bare(place: string) {
  const [, free = DRAWN_HEIGHT * 0.92, rug = free] = grounds[place.replace('place/', '')] ?? []
  return 1 - rug / DRAWN_HEIGHT
}

/** The topmost backdrop at the card's foot. */
function backdropOf({ drawn }: Node, foot: Vec): Node | undefined {
  for (let i = drawn.length - 1; i >= 0; i--) {
    const node = drawn[i]!
    if (!node.active || node.opacity < 128 || node.mask) continue
    const found = placeOf(node) && node.contains(foot) ? node : backdropOf(node, foot)
    if (found) return found
  }
  return undefined
}

/** The ground of the level's backdrop as in a mirror, so that both meet without a seam. */
function mirrored(art: string, height: number): Look {
  const fill = Math.min(bare(art), height / CARD.height)
  return { kind: 'picture', art, frame: [0, 0, 1, 1 / fill], fill, fillFrom: 'bottom' }
}

/** In a mirror a road would grow narrower towards us: it goes on as it came, seen from nearer. */
function nearer(art: string, height: number, [x, y]: readonly [number, number]): Look {
  const unit = CARD.height / DRAWN_HEIGHT
  const scale = 1 + height / unit / (DRAWN_HEIGHT - y)
  const left = (x * (1 - scale) * unit) / CARD.width
  const fill = ((DRAWN_HEIGHT - y) * (1 - 1 / scale)) / DRAWN_HEIGHT
  return { kind: 'picture', art, frame: [left, 0, scale, (scale * CARD.height) / height], fill, fillFrom: 'bottom' }
}

/** What lies below the level's own backdrop, the one that is seen at `x`. */
const continueGround = (x: number) => (node: Node) => {
  let drawn = ''
  node.attach({
    update() {
      if (node.height === 0) return
      const window = node.parent!.parent!.child('nodeContainer')!
      const at = (place: number) => backdropOf(window, window.toWorld({ x: place, y: CARD.y + 1 }))
      const middle = at(0)
      const backdrop = at(x) ?? middle
      const isTwice = x > 0 && backdrop === (at(-x) ?? middle)
      const art = backdrop && placeOf(backdrop)
      Object.assign(node, { opacity: art && !isTwice ? window.opacity : 0, tint: backdrop?.tint ?? node.tint })
      if (backdrop) {
        node.x = window.fromWorld(backdrop.toWorld()).x
        node.scaleX = Math.sign(window.fromWorld(backdrop.toWorld({ x: 1, y: 0 })).x - node.x)
      }
      const now = `${art} ${node.height}`
      if (!art || now === drawn) return
      drawn = now
      const leadsTo = vanishing[art.replace('place/', '')]
      node.scaleY = leadsTo ? 1 : -1
      node.show(leadsTo ? nearer(art, node.height, leadsTo) : mirrored(art, node.height))
    },
  })
}

/** Time stands still in the level while something lies over the whole card, such as a popup; the screen around it goes on. */
function restUnderPopups(paper: Node) {
  const corners = [
    { x: CARD.x + 60, y: CARD.y + 60 },
    { x: -CARD.x - 60, y: CARD.y + CARD.height - 60 },
  ]
  paper.attach({
    update() {
      const window = paper.parent!.child('nodeContainer')!
      const isCovered = corners.every(corner => {
        const owner = paper.stage!.hit(window.toWorld(corner))
        return !!owner && liesOver(owner, window)
      })
      for (const one of window.children) if (one.script) one.frozen = isCovered
    },
  })
}

/** Whether one is drawn over the other, and not inside it. */
function liesOver(node: Node, other: Node) {
  const [line, others] = [node, other].map(lineOf) as [Node[], Node[]]
  const fork = line.findIndex((one, i) => one !== others[i])
  if (fork < 1 || !others[fork]) return false
  const { drawn } = line[fork - 1]!
  return drawn.indexOf(line[fork]!) > drawn.indexOf(others[fork])
}

/** From the top of the tree down to the node. */
function lineOf(node: Node) {
  const line: Node[] = []
  for (let at: Node | null = node; at; at = at.parent) line.unshift(at)
  return line
}
