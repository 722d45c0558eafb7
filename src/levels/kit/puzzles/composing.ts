/** Composing a character: its parts lie about, and belong into a frame as they stand in the finished character. */
import { drawing, group, text } from '../../../art/scene.ts'
import type { Box, Node, Outline, Shape, Spec, Vec } from '../../../engine/index.ts'
import { forever, moveTo, scaleBy, shuffled, spec } from '../../../engine/index.ts'
import { composeTip } from '../../tips/compose.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { guideHand, liftGround } from '../scene/places.ts'
import { gridPositions, pushButton } from '../scene/tiles.ts'
import type { Finger } from '../test/finger.ts'
import { drag } from '../touch/drag.ts'
import { characterCuts, characterInk, repeated, signPieces } from './characterCuts.ts'
import { type Onlookers, type PuzzleScene, rejoice } from './onlookers.ts'

export interface Composing extends LevelTexts {
  title: string
  scene: PuzzleScene
  character: keyof typeof characterCuts
  /** A hand shows the button once all lies right. */
  guided?: boolean
}

interface Nodes extends Onlookers {
  frameRoot: Node
  reminder: Node
  answer: Node
  parts: Node[]
  submmitBtn: Node
  guidHand?: Node
}

const FRAME = { x: 0, y: 60, size: 330 }
const SIGN = 270
/** How many px too near to each other, and how many too far apart, two parts may lie. */
const [NEAR, APART] = [45, 150]
/** Parts may also lie too near by this share of their right distance, as in narrow handwriting. */
const NARROW = 0.6
/** How many px out of line two parts may be: when they stand beside each other, and when one stands within the other. */
const [BESIDE, WITHIN] = [90, 60]
/** Parts beside each other may also be out of line by this share of their distance: far apart, it matters less. */
const ASLANT = 0.75
/** The scale of a part that lies on its tile and waits. */
const waiting = ({ width, height }: { width: number; height: number }) => Math.min(0.8, 158 / Math.max(width, height))

/** Where the ink of a part belongs: its middle and size. `outline` cuts the part out of the character. */
interface Goal extends Box {
  outline: Outline
}

export function composing(id: number, { title, scene, character, guided = false, ...texts }: Composing) {
  const goals = partsOf(character)
  const slots = gridPositions(goals.length, goals.length, [goals.length > 2 ? 210 : 240, 0], [0, -235])
  const part = ({ x, y, width, height, outline }: Goal, i: number): Spec => {
    const sign = text(character, FRAME.x - x, FRAME.y - y, SIGN, { outlineWidth: 0 })
    const touch = [Math.max(150, width), Math.max(150, height)] as const
    return spec(
      null,
      slots[i]!.x,
      slots[i]!.y,
      [width, height],
      { scale: waiting({ width, height }), area: touch },
      {
        '#cut': group(0, 0, { '#sign': sign }, { mask: { shapes: [{ outline }] } }),
      },
    )
  }
  const arrange = (f: Finger, n: Nodes) => {
    goals.forEach((goal, i) => {
      f.drag(n.parts[i]!, [goal.x, goal.y])
    })
  }

  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      tip: () =>
        composeTip({
          character,
          size: SIGN,
          frame: grid,
          parts: goals.map(goal => ({ ...goal, x: goal.x - FRAME.x, y: goal.y - FRAME.y })),
        }),
      nodes: {
        ...liftGround(scene, -125),
        frameRoot: drawing(grid, FRAME.x, FRAME.y, [FRAME.size, FRAME.size]),
        slots: slots.map(({ x, y }) => drawing(slot, x, y, [180, 180])),
        reminder: text('还没写呢！', FRAME.x, FRAME.y - 105, 54, { colour: '#e8685c', outlineWidth: 0, hidden: true }),
        answer: text(character, FRAME.x, FRAME.y, SIGN, { outlineWidth: 0, hidden: true }),
        submmitBtn: pushButton('写好了', 0, -385),
        parts: goals.map(part),
        ...(guided ? { guidHand: guideHand(70, -420, 110, { hidden: true }) } : {}),
      },
      solve(f, n) {
        arrange(f, n)
        f.tap(n.submmitBtn)
      },
      fail(f, n) {
        f.drag(n.parts[0]!, n.frameRoot)
        f.tap(n.submmitBtn)
      },
    },
    (l, n) => compose(l, n, { slots, orders: repeated.includes(character) ? ordersOf(goals) : [goals] }),
  )
}

function partsOf(character: Composing['character']): Goal[] {
  const inks = characterInk[character].split(' ').map(ink => ink.split(',').map(share => (Number(share) / 100 - 0.5) * SIGN))

  return signPieces(characterCuts[character], SIGN).map((outline, i) => {
    const [left, top, right, bottom] = inks[i] as [number, number, number, number]
    const [x, y] = [(left + right) / 2, -(top + bottom) / 2]
    const size = { width: right - left, height: bottom - top }
    return { x: FRAME.x + x, y: FRAME.y + y, ...size, outline: outline.map(([px, py]) => [px - x, py - y] as const) }
  })
}

/** All ways to assign the parts to the places. */
const ordersOf = (goals: readonly Goal[]): Goal[][] =>
  goals.length < 2
    ? [[...goals]]
    : goals.flatMap(goal => ordersOf(goals.filter(other => other !== goal)).map(rest => [goal, ...rest]))

const within = (way: number, most: number) => Math.min(most, Math.max(-most, way))

/** Whether the distance of two parts along one axis is about right. */
function fits(is: number, should: number, aside: number) {
  if (Math.abs(should) < NEAR) return Math.abs(is - should) <= aside
  const apart = (is - should) * Math.sign(should)
  return apart >= -Math.max(NEAR, NARROW * Math.abs(should)) && apart <= APART
}

interface Rules {
  slots: Vec[]
  /** The right place of each part; several orders where parts are alike and can be exchanged. */
  orders: Goal[][]
}

function compose(l: Level, n: Nodes, { slots, orders }: Rules) {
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
        settle(part)
        if (isInside(part)) return showButton()
        part.scale = waiting(part)
        l.goHome(part)
      },
    })
  }
  l.tap(n.submmitBtn, () => {
    if (held.size > 0) return
    const goals = n.parts.every(isInside) && rightOrder()
    if (goals) return win(goals)
    if (!n.parts.some(isInside)) l.say(n.reminder, 1)
    l.wrongOn(n.frameRoot)
  })

  /** Whether a part lies wholly inside the frame, without touching its edge. */
  function isInside({ x, y, width, height }: Node) {
    const reach = FRAME.size / 2
    return Math.abs(x - FRAME.x) + width / 2 < reach && Math.abs(y - FRAME.y) + height / 2 < reach
  }

  /** A part that lies over the frame's edge by less than half slides in. */
  function settle(part: Node) {
    const room = (size: number) => (FRAME.size - size) / 2 - 1
    const [dx, dy] = [part.x - FRAME.x, part.y - FRAME.y]
    if (Math.max(Math.abs(dx), Math.abs(dy)) > FRAME.size / 2) return
    part.at(FRAME.x + within(dx, room(part.width)), FRAME.y + within(dy, room(part.height)))
  }

  /** Finds an order in which the parts lie rightly to each other, wherever in the frame. */
  function rightOrder() {
    return orders.find(goals =>
      goals.every((a, i) =>
        goals.slice(i + 1).every((b, k) => {
          const [one, other] = [n.parts[i]!, n.parts[i + 1 + k]!]
          const [x, y] = [b.x - a.x, b.y - a.y]
          const [dx, dy] = [other.x - one.x, other.y - one.y]
          const beside = Math.max(BESIDE, ASLANT * Math.max(Math.abs(dx), Math.abs(dy)))
          const aside = Math.max(Math.abs(x), Math.abs(y)) < NEAR ? WITHIN : beside
          // Two parts above each other may be shifted sideways, and two beside each other up or down; but of three equal parts the
          // upper one must stand between the others.
          const [isUpright, isLevel] = [orders.length === 1 && Math.abs(y) > Math.abs(x), Math.abs(x) > Math.abs(y)]
          return (
            (fits(dx, x, aside) || (isUpright && Math.abs(dx - x) <= aside)) &&
            (fits(dy, y, aside) || (isLevel && Math.abs(dy - y) <= aside))
          )
        }),
      ),
    )
  }

  function showButton() {
    const ready = n.parts.every(isInside)
    if (ready && !pulsing) n.submmitBtn.run(forever(scaleBy(1.15, 0.5), scaleBy(1 / 1.15, 0.5)))
    if (!ready) {
      n.submmitBtn.stop()
      n.submmitBtn.scale = 1
    }
    pulsing = ready
    if (n.guidHand) n.guidHand.active = ready && !!rightOrder()
  }

  function win(order: Goal[]) {
    l.isEnd = true
    n.guidHand?.remove()
    rejoice(l, n, 0)
    n.submmitBtn.stop()
    n.parts.forEach((part, i) => {
      part.run(moveTo(order[i]!.x, order[i]!.y, 0.3))
    })
    l.after(0.3, () => {
      n.answer.active = true
      for (const part of n.parts) part.active = false
    })
    l.after(0.5, () => l.playRightAction(l.root, { x: 0, y: -235 }))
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
