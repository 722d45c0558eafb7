/** Composing a character: its parts lie about, and belong into a frame as they stand in the finished character. */
import { drawing, text } from '../../art/scene.ts'
import type { Box, Mask, Node, Scene, Shape, Spec, Vec } from '../../engine/index.ts'
import { forever, moveTo, scaleBy, spec } from '../../engine/index.ts'
import { drag } from './drag.ts'
import { type LevelTexts, madeLevel } from './file.ts'
import type { Finger } from './finger.ts'
import { Level } from './level.ts'
import { guideHand } from './places.ts'
import { shuffled } from './random.ts'
import { gridPlaces, pushButton } from './tiles.ts'

export interface Composing extends LevelTexts {
  title: string
  scene: Scene
  character: string
  /** What each part is of the finished character, in shares of its square from the upper left corner. */
  parts: readonly (readonly [x: number, y: number, width: number, height: number])[]
  /** A hand shows the button once all lies right. */
  guided?: boolean
}

interface Nodes {
  frameRoot: Node
  answer: Node
  parts: Node[]
  submmitBtn: Node
  guidHand?: Node
}

const FRAME = { x: 0, y: 60, size: 330 }
const SIGN = 270
/** How far parts may lie from their right distance, each way. */
const NEAR = 30
const SMALL = 0.8

export function composing(id: number, { title, scene, character, parts, guided = false, ...texts }: Composing) {
  const slots = gridPlaces(parts.length, parts.length, [parts.length > 2 ? 210 : 240, 0], [0, -235])
  const goals = parts.map(([x, y, width, height]) => ({
    x: FRAME.x + (x + width / 2 - 0.5) * SIGN,
    y: FRAME.y + (0.5 - y - height / 2) * SIGN,
    width: width * SIGN,
    height: height * SIGN,
  }))
  const part = ({ width, height, ...goal }: Box, i: number): Spec => {
    const cut: Mask = { shapes: [{ box: [-width / 2, -height / 2, width, height] }] }
    const sign = text(character, FRAME.x - goal.x, FRAME.y - goal.y, SIGN, { outlineWidth: 0 })
    const touch = [Math.max(130, width), Math.max(130, height)] as const
    return spec(
      null,
      slots[i]!.x,
      slots[i]!.y,
      [width, height],
      { scale: SMALL, area: touch },
      {
        '#cut': spec(null, 0, 0, [0, 0], { mask: cut }, { '#sign': sign }),
      },
    )
  }
  const arrange = (f: Finger, n: Nodes) => {
    goals.forEach((goal, i) => {
      f.drag(n.parts[i]!, [goal.x, goal.y])
    })
  }

  return madeLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      nodes: {
        ...scene,
        frameRoot: drawing(grid, FRAME.x, FRAME.y, [FRAME.size, FRAME.size]),
        slots: slots.map(({ x, y }) => drawing(slot, x, y, [180, 180])),
        answer: text(character, FRAME.x, FRAME.y, SIGN, { outlineWidth: 0, hidden: true }),
        submmitBtn: pushButton('写好了', 0, -385),
        parts: goals.map(part),
        ...(guided ? { guidHand: guideHand(70, -420, 110, { hidden: true }) } : {}),
      },
      solve(f, n) {
        arrange(f, n)
        f.tap(n.submmitBtn)
      },
      fail: (f, n) => f.tap(n.submmitBtn),
    },
    (l, n) => compose(l, n, { slots, goals }),
  )
}

function compose(l: Level, n: Nodes, { slots, goals }: { slots: Vec[]; goals: Vec[] }) {
  const held = new Set<Node>()
  let pulsing = false

  shuffled(slots).forEach((slot, i) => {
    n.parts[i]!.pos = slot
    l.setHome(n.parts[i]!)
  })
  for (const part of n.parts) {
    drag(l, part, {
      top: true,
      grab() {
        held.add(part)
        part.scale = 1
        l.clickMusic()
      },
      drop() {
        held.delete(part)
        if (isInside(part)) return showButton()
        part.scale = SMALL
        l.goHome(part)
      },
    })
  }
  l.tap(n.submmitBtn, () => {
    if (held.size > 0) return
    if (isRight()) win()
    else l.wrongOn(n.frameRoot)
  })

  /** Strictly: a part on the frame's edge lies outside. */
  function isInside({ x, y, width, height }: Node) {
    const reach = FRAME.size / 2
    return Math.abs(x - FRAME.x) + width / 2 < reach && Math.abs(y - FRAME.y) + height / 2 < reach
  }

  /** Where the whole lies does not matter, only how the parts lie to each other. */
  function isRight() {
    const off = n.parts.map((part, i) => ({ x: part.x - goals[i]!.x, y: part.y - goals[i]!.y }))
    return off.every((a, i) => off.slice(i + 1).every(b => Math.abs(a.x - b.x) <= NEAR && Math.abs(a.y - b.y) <= NEAR))
  }

  function showButton() {
    const ready = n.parts.every(isInside)
    if (ready && !pulsing) n.submmitBtn.run(forever(scaleBy(1.15, 0.5), scaleBy(1 / 1.15, 0.5)))
    if (!ready) {
      n.submmitBtn.stop()
      n.submmitBtn.scale = 1
    }
    pulsing = ready
    if (n.guidHand) n.guidHand.active = isRight()
  }

  function win() {
    l.isEnd = true
    n.guidHand?.remove()
    n.submmitBtn.stop()
    n.parts.forEach((part, i) => {
      part.run(moveTo(goals[i]!.x, goals[i]!.y, 0.3))
    })
    l.after(0.3, () => {
      n.answer.active = true
      for (const part of n.parts) part.active = false
    })
    l.after(0.5, () => l.playRightAction(l.root, { x: 100, y: -57 }))
  }
}

const half = FRAME.size / 2
const guide = { stroke: '#f3a8a0', width: 3 }
/** The square in which characters are practised. */
const grid: Shape[] = [
  { box: [-half, -half, FRAME.size, FRAME.size], round: 10, fill: '#fffdf4', stroke: '#e8685c', width: 6 },
  {
    line: [
      [-half, -half],
      [half, half],
    ],
    ...guide,
  },
  {
    line: [
      [-half, half],
      [half, -half],
    ],
    ...guide,
  },
  {
    line: [
      [-half, 0],
      [half, 0],
    ],
    ...guide,
  },
  {
    line: [
      [0, -half],
      [0, half],
    ],
    ...guide,
  },
]
const slot: Shape[] = [{ box: [-90, -90, 180, 180], round: 24, fill: '#ffffff', opacity: 0.55 }]
