/** Composing a character: its parts lie about, and belong into a frame as they stand in the finished character. */
import { drawing, group, text } from '../../../art/scene.ts'
import {
  type Box,
  forever,
  moveTo,
  type Node,
  type Outline,
  type Shape,
  type Spec,
  scaleBy,
  shuffled,
  spec,
  type Vec,
} from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import { composeTip } from '../../tips/compose.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { guideHand, liftGround } from '../scene/places.ts'
import { points } from '../scene/points.ts'
import { gridPositions, pushButton } from '../scene/tiles.ts'
import { characterCuts, characterInk, repeated, signPieces } from './characterCuts.ts'
import { isWellWritten } from './handwriting.ts'
import { disagree, type Onlookers, type PuzzleScene, raisesArms, rejoice, withDismay } from './onlookers.ts'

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
/** The scale of a part that lies on its tile and waits. */
const waiting = ({ width, height }: { width: number; height: number }) => Math.min(0.8, 158 / Math.max(width, height))

/** Where the ink of a part belongs: its middle and size. `outline` cuts the part out of the character. */
interface Goal extends Box {
  outline: Outline
}
/** The goals of all parts, in the parts' order. */
type Order = readonly Goal[]

export function composing(id: number, { title, scene, character, guided = false, ...texts }: Composing) {
  const goals = partsOf(character)
  const slots = gridPositions(goals.length, goals.length, [goals.length > 2 ? 210 : 240, 0], [0, -235])
  const part = ({ x, y, width, height, outline }: Goal, i: number): Spec => {
    const sign = text(character, FRAME.x - x, FRAME.y - y, SIGN, { outlineWidth: 0 })
    const touch = [Math.max(150, width), Math.max(150, height)] as const
    return spec(null, slots[i]!.x, slots[i]!.y, [width, height], {
      scale: waiting({ width, height }),
      area: touch,
      children: { '#cut': group(0, 0, { mask: { shapes: [{ outline }] }, children: { '#sign': sign } }) },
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
        ...liftGround(withDismay(scene), -125),
        frameRoot: drawing(grid, FRAME.x, FRAME.y, [FRAME.size, FRAME.size]),
        slots: slots.map(({ x, y }) => drawing(slot, x, y, [180, 180])),
        reminder: text('还没写呢！', FRAME.x, FRAME.y - 105, 54, { colour: '#e8685c', outlineWidth: 0, hidden: true }),
        answer: text(character, FRAME.x, FRAME.y, SIGN, { outlineWidth: 0, hidden: true }),
        submmitBtn: pushButton('写好了', 0, -385),
        parts: goals.map(part),
        ...(guided ? { guidHand: guideHand(70, -420, 110, { hidden: true }) } : {}),
      },
      solve(f, n) {
        for (const [i, { x, y }] of goals.entries()) f.drag(n.parts[i]!, [x, y])
        f.tap(n.submmitBtn)
      },
      fail(f, n) {
        f.drag(n.parts[0]!, n.frameRoot)
        f.tap(n.submmitBtn)
      },
    },
    (l, n) => new Composer(l, n, slots, repeated.includes(character) ? ordersOf(goals) : [goals]).start(),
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
const ordersOf = (goals: Order): Order[] =>
  goals.length < 2 ? [goals] : goals.flatMap(goal => ordersOf(goals.filter(other => other !== goal)).map(rest => [goal, ...rest]))

class Composer {
  private isPulsing = false

  constructor(
    private l: Level,
    private n: Nodes,
    /** Where the parts wait. */
    private slots: readonly Vec[],
    /** The right places; several orders where parts are alike and can be exchanged. */
    private orders: readonly Order[],
  ) {}

  start() {
    const { l, n } = this
    shuffled(this.slots).forEach((slot, i) => {
      n.parts[i]!.pos = slot
      l.setHome(n.parts[i]!)
    })
    for (const part of n.parts) {
      l.drag(part, {
        top: true,
        grab() {
          part.scale = 1
          l.clickMusic()
        },
        drop: () => this.drop(part),
      })
    }
    l.tap(n.submmitBtn, () => this.submit())
    disagree(l, n)
  }

  private drop(part: Node) {
    slideIn(part)
    if (isInside(part)) return this.showButton()
    part.scale = waiting(part)
    this.l.goHome(part)
  }

  private showButton() {
    const { submmitBtn, guidHand } = this.n
    const isReady = this.isFull
    if (isReady && !this.isPulsing) submmitBtn.run(forever(scaleBy(1.15, 0.5), scaleBy(1 / 1.15, 0.5)))
    if (!isReady) {
      submmitBtn.stop()
      submmitBtn.scale = 1
    }
    this.isPulsing = isReady
    if (guidHand) guidHand.active = isReady && !!this.rightOrder
  }

  private get isFull() {
    return this.n.parts.every(isInside)
  }

  /** The order in which the parts lie rightly to each other, wherever in the frame. */
  private get rightOrder() {
    const { n, orders } = this
    return orders.find(order => isWellWritten(n.parts, order, orders.length > 1))
  }

  private submit() {
    const { l, n } = this
    if (n.parts.some(part => l.isHeld(part))) return
    const order = this.isFull && this.rightOrder
    if (order) return this.win(order)
    if (!n.parts.some(isInside)) l.say(n.reminder, 1)
    l.wrongOn(n.frameRoot)
  }

  private win(order: Order) {
    const { l, n } = this
    l.isEnd = true
    l.sound('lineUp')
    n.guidHand?.remove()
    rejoice(l, n, 0)
    if (n.friend) {
      // One raised hand would be hidden behind the frame.
      n.friend.z = 1
      // Raised arms just fit between the frame and the card's edge.
      if (raisesArms(n.friend)) n.friend.x = (Math.sign(n.friend.x) * (FRAME.size + LEVEL_CARD.width)) / 4
    }
    n.submmitBtn.stop()
    n.parts.forEach((part, i) => {
      part.run(moveTo(order[i]!.x, order[i]!.y, 0.3))
    })
    l.after(0.3, () => {
      n.answer.active = true
      n.answer.run(l.pulse(1.1, { seconds: 0.2 }))
      for (const part of n.parts) part.active = false
    })
    l.after(0.5, () => l.playRightAction(l.root, { x: 0, y: -235 }))
  }
}

/** Whether a part lies wholly inside the frame, without touching its edge. */
function isInside({ x, y, width, height }: Node) {
  const reach = FRAME.size / 2
  return Math.abs(x - FRAME.x) + width / 2 < reach && Math.abs(y - FRAME.y) + height / 2 < reach
}

/** A part that lies over the frame's edge by less than half slides in. */
function slideIn(part: Node) {
  const [x, y] = [part.x - FRAME.x, part.y - FRAME.y]
  if (Math.max(Math.abs(x), Math.abs(y)) > FRAME.size / 2) return
  const within = (offset: number, size: number) => {
    const room = (FRAME.size - size) / 2 - 1
    return Math.min(room, Math.max(-room, offset))
  }
  part.at(FRAME.x + within(x, part.width), FRAME.y + within(y, part.height))
}

const half = FRAME.size / 2
const across = [points(`-${half},-${half} ${half},${half}`), points(`-${half},${half} ${half},-${half}`)]
const through = [points(`-${half},0 ${half},0`), points(`0,-${half} 0,${half}`)]
/** The square in which characters are practised. */
const grid: Shape[] = [
  { box: [-half, -half, FRAME.size, FRAME.size], round: 10, fill: '#fffdf4', stroke: '#e8685c', width: 6 },
  ...[...across, ...through].map(line => ({ line, stroke: '#f3a8a0', width: 3 })),
]
const slot: Shape[] = [{ box: [-90, -90, 180, 180], round: 24, fill: '#ffffff', alpha: 0.55 }]
