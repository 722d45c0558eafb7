/** The rules of a painting: a dropper lifts colours out of areas and drops them into empty ones. */
import {
  easeIn,
  easeOut,
  fadeOut,
  moveBy,
  moveTo,
  Node,
  par,
  removeSelf,
  type Shape,
  scaleTo,
  smooth,
  type Touch,
  type Vec,
  v,
} from '../../../engine/index.ts'
import { wiggle } from '../judge/clues.ts'
import { Level } from '../level.ts'
import { TAP_SLOP } from '../touch/finger.ts'
import { type Onlookers, rejoice } from './onlookers.ts'
import { type PaintAreas, SHEET } from './paintAreas.ts'
import { type Paint, tapped } from './paintMoves.ts'

export interface PaintNodes extends Onlookers {
  board: Node
  areas: Node[]
  needle: Node
  /** The dropper's body, by which it can be carried. */
  grip: Node
  bulb: Node
  blocks: Node
  star: Node
  hand?: Node
}

export class DropPaint extends Level implements Paint {
  fillTable: readonly number[] = []
  fillStack: readonly number[] = []
}

interface Rules {
  areas: PaintAreas
  /** The right colour of each area, and which colour it begins with. */
  colours: readonly string[]
  order: readonly number[]
  /** Two areas whose colours may be exchanged. */
  alike?: readonly number[]
}

interface Dip {
  area: number
  /** From the middle of the sheet. */
  point: Vec
}

/** How long paint takes to fill or leave an area; taps elsewhere wait meanwhile. */
export const FLOW = 0.4
/** A dropper that is dragged comes closer to the finger: after so many px its tip is at the finger. */
const REACHED = 80
/** Half the dropper's width for touches. */
const GLASS = 35
/** Idle seconds after which the hand shows the next move. */
const IDLE = 2
/** Radius of a drop that fills any area, wherever it falls. */
const FILL_RADIUS = Math.hypot(SHEET.width, SHEET.height)

export class Dropper {
  /** Dips that follow when the paint has flowed. */
  private waiting: Dip[] = []
  private latestArea = -1
  /** From the finger to the dropper's tip, if the stroke began on the dropper. */
  private hold?: Vec
  private isCarried = false
  private idle = 0

  constructor(
    private l: DropPaint,
    private n: PaintNodes,
    private rules: Rules,
  ) {}

  start() {
    const { l, n, rules } = this
    l.fillTable = rules.order
    for (const [area, colour] of rules.order.entries()) this.waterOf(area).show(dropOf(rules.colours[colour]!))
    n.board.on('end', touch => this.tap(touch))
    // A stroke that begins on the dropper carries it; a tap on it is meant for what lies beneath.
    n.grip.on('start', touch => this.grab(touch), 'through')
    n.grip.on('move', touch => this.carry(touch), 'through')
    n.grip.on('up', () => this.drop(), 'through')
    if (n.hand) this.guide()
  }

  // Moving the dropper

  private tap(touch: Touch) {
    const { l, n } = this
    if (this.isCarried) return
    if (l.isEnd) return l.clickMusic()
    n.needle.stop()
    n.needle.pos = l.root.fromWorld(touch)
    n.needle.angle = n.board.fromWorld(touch).x > 0 ? -40 : 40
    const [from, to] = [this.dipAt(v(touch.startX, touch.startY)), this.dipAt(touch)]
    if (touch.maxDistance > TAP_SLOP && this.canMoveColour(from.area, to.area)) this.dip(from)
    this.dip(to)
  }

  /** A stroke from a colour to an empty area carries the colour there, once the waiting dips are done. */
  private canMoveColour(from: number, to: number) {
    const paint = this.waiting.reduce<Paint>((before, { area }) => tapped(before, area) ?? before, this.l)
    return from !== to && paint.fillTable[from]! >= 0 && paint.fillTable[to] === -1
  }

  private grab(touch: Touch) {
    const { l, n, rules } = this
    const { x, y } = l.root.fromWorld(touch)
    // A stroke that begins right beside the dropper, on paint, is meant for the paint.
    const isMeant = Math.abs(n.needle.fromWorld(touch).x) < GLASS || rules.areas.at(n.board.fromWorld(touch)) < 0
    this.hold = isMeant ? v(n.needle.x - x, n.needle.y - y) : undefined
  }

  private carry(touch: Touch) {
    const { l, n, hold } = this
    if (l.isEnd || !hold || touch.maxDistance <= TAP_SLOP) return
    this.isCarried = true
    const { x, y } = l.root.fromWorld(touch)
    // The hand would hide the dropper's tip, so the tip moves to the finger.
    const rest = Math.max(0, 1 - touch.maxDistance / REACHED)
    n.needle.pos = v(x + hold.x * rest, y + hold.y * rest)
  }

  private drop() {
    if (!this.isCarried) return
    this.isCarried = false
    if (!this.l.isEnd) this.dip(this.dipAt(this.n.needle.toWorld()))
  }

  // Lifting and dropping colours

  private dipAt(worldPoint: Vec): Dip {
    const point = this.n.board.fromWorld(worldPoint)
    return { area: this.rules.areas.at(point), point }
  }

  private dip(dip: Dip) {
    this.l.clickMusic()
    if (dip.area < 0) return
    if (!this.l.isPlaying) this.use(dip)
    // A repeated tap on the same area is ignored.
    else if (dip.area !== this.latestArea) this.waiting.push(dip)
    this.latestArea = dip.area
  }

  private use({ area, point }: Dip) {
    const { l, n } = this
    const paint = tapped(l, area)
    if (!paint) {
      // The dropper is full, or empty: that is no mistake, so it only wiggles.
      this.waiting = []
      return wiggle(n.needle)
    }
    l.fillTable = paint.fillTable
    l.fillStack = paint.fillStack
    this.waitForFlow()
    this.showNeedleAnim()
    this.flow(area, point)
    this.showBlocks()
    this.idle = 0
    if (n.hand) n.hand.active = false
    if (l.fillTable[area] === area) this.shine(area, point)
    if (this.isRight) this.win()
  }

  private waitForFlow() {
    const { l } = this
    l.isPlaying = true
    l.after(FLOW, () => {
      l.isPlaying = false
      const next = this.waiting.shift()
      if (next && !l.isEnd) this.use(next)
    })
  }

  private get isRight() {
    const { alike = [] } = this.rules
    return this.l.fillTable.every((colour, area) => colour === area || (alike.includes(area) && alike.includes(colour)))
  }

  private win() {
    const { l, n } = this
    l.isEnd = true
    n.needle.run(fadeOut(0.3))
    rejoice(l, n)
    l.after(0.6, () => l.playRightAction(l.root, { x: -190, y: -320 }))
  }

  // What is seen of it

  private waterOf(area: number) {
    return this.n.areas[area]!.part('#cut/#water')
  }

  /** The colour spreads from the dropper's tip, or runs back into it. */
  private flow(area: number, point: Vec) {
    const water = this.waterOf(area)
    const colour = this.l.fillTable[area]!
    water.stop()
    water.pos = point
    if (colour < 0) {
      water.run(scaleTo(0, FLOW, easeOut(2)))
      return
    }
    water.scale = 0
    water.show(dropOf(this.rules.colours[colour]!))
    water.run(scaleTo(1, FLOW, easeIn(2)))
  }

  /** The rubber bulb is squeezed, and is round again when the paint has flowed. */
  private showNeedleAnim() {
    const { bulb } = this.n
    bulb.stop()
    bulb.run(scaleTo({ x: 0.55, y: 1.12 }, 0.08, easeOut(2)), scaleTo({ x: 1.16, y: 0.94 }, 0.16, smooth), scaleTo(1, 0.14))
  }

  /** The colours in the dropper's glass: the newest one pops up and pushes the others down. */
  private showBlocks() {
    const { l, n, rules } = this
    n.blocks.removeChildren()
    for (const [i, colour] of l.fillStack.entries()) {
      const depth = l.fillStack.length - 1 - i
      const y = 58 + 34 * depth
      const shape: Shape = { box: [-15, -16, 30, 32], round: 4, fill: rules.colours[colour] }
      const block = n.blocks.add(new Node('block', { kind: 'shapes', shapes: [shape] }))
      if (depth === 0) {
        block.at(0, y).scale = 0
        block.run(scaleTo(1, 0.3))
      } else {
        block.at(0, y - 34).run(moveTo(0, y, 0.3))
      }
    }
  }

  /** An area that has got its right colour. */
  private shine(area: number, point: Vec) {
    const { l, n } = this
    const layer = n.areas[area]!
    const ghost = layer.add(layer.part('#frame').copy())
    ghost.run(par(moveBy(0, 50, 0.5), fadeOut(0.5)), removeSelf)
    n.star.pos = l.root.fromWorld(n.board.toWorld(point))
    n.star.active = false
    n.star.active = true
    l.after(0.1, () => l.sound('movra_dasp_star'))
  }

  // The hand that shows the next move

  private guide() {
    this.checkGuide()
    this.l.each(seconds => {
      this.idle += seconds
      if (this.idle > IDLE) this.checkGuide()
    })
  }

  /** Points the hand at the first area with a foreign colour, else where the dropper's top colour belongs. */
  private checkGuide() {
    const { l, n, rules } = this
    this.idle = 0
    const foreign = l.fillTable.findIndex((colour, area) => colour >= 0 && colour !== area)
    const area = foreign >= 0 ? foreign : l.fillStack.at(-1)
    if (area === undefined || !n.hand || l.isEnd) return
    const { x, y } = rules.areas.spotOf(area)
    n.hand.active = true
    n.hand.at(SHEET.x + x + 25, SHEET.y + y - 45)
  }
}

const dropOf = (fill: string) => ({ kind: 'shapes' as const, shapes: [{ circle: [0, 0, FILL_RADIUS] as const, fill }] })
