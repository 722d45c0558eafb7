/** Shared by all levels in which a drawn line becomes solid: scene, pen, countdown, winning and losing. */
import type { Art } from '../../../art/index.ts'
import { area, box, drawing, pic, text } from '../../../art/scene.ts'
import {
  boxContains,
  fadeOut,
  forever,
  moveBy,
  type Node,
  type Outline,
  putAt,
  type Scene,
  type Shape,
  type Vec,
  v,
  wait,
} from '../../../engine/index.ts'
import { type PhysicsWorld, physics } from '../../../engine/physics/index.ts'
import { gameEvents } from '../../../framework/events.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import type { LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { anywhere, guideHand } from '../scene/places.ts'
import { points } from '../scene/points.ts'
import type { Finger } from '../test/finger.ts'
import { Pen, type PenRules } from './pen.ts'

export type Thing = readonly [art: Art, x: number, y: number, size: number]
export type Plate = readonly [x: number, y: number, width: number, height: number, angle?: number]

export interface Drawing extends LevelTexts {
  title: string
  scene: Scene
  /** Solid plates that never move. */
  platforms?: readonly Plate[]
  /** Areas in which nothing can be drawn. */
  banned?: readonly Plate[]
  /** The colour of the drawn line, for a dark scene. */
  ink?: string
  /** Seconds of the countdown that begins with the first line. */
  time?: number
  /** The stroke that solves the level. */
  line: Outline
  /** The moves of a hand that shows a stroke, one after the other, from the start of `line`. */
  guide?: Outline
}

export interface Nodes {
  paper: Node
  timeLbl: Node
  drawPen: Node
  polyNodes: Node[]
  platforms: Node[]
  guidHand?: Node
  pencil?: Node
}

export class DrawLine extends Level {
  world!: PhysicsWorld
  pen!: Pen
  private seconds = 0
  private label!: Node
  private hand?: Node
  private banned: readonly Node[] = []

  /** Sets up physics, pen and countdown before the first stroke. */
  prepare(n: Nodes, { time = 5, guide, ink }: Drawing, pen: Omit<PenRules, 'world' | 'banned'>) {
    this.world = physics(this.root)
    for (const plate of n.platforms) this.world.body(plate, { type: 'static' })
    this.pen = new Pen(this, n.paper, n.drawPen, { colour: ink, ...pen, world: this.world, banned: n.polyNodes })
    this.label = n.timeLbl
    this.seconds = time
    this.banned = n.polyNodes
    this.hand = n.guidHand ?? n.pencil
    if (n.guidHand && guide) this.showHand(n.guidHand, guide)
    n.pencil?.children[0]?.run(forever(...scribble.map(([x, y]) => moveBy(x, y, 0.25)), wait(1)))
  }

  /** Counts down once a second from the time that the label shows. */
  countDown(timeUp: () => void) {
    this.hand?.remove()
    const tick = () => {
      if (this.ignoresTouches) return
      // The physics is paused while the player still draws.
      if (!this.world.enabled) return this.after(0.2, tick)
      this.label.text = String(--this.seconds)
      if (this.seconds > 0) this.after(1, tick)
      else timeUp()
    }
    this.after(1, tick)
  }

  win(mark: Vec, pause: number) {
    if (this.ignoresTouches) return
    this.isEnd = true
    for (const area of this.banned) area.run(fadeOut(0.2))
    this.after(pause, () => {
      this.world.enabled = false
      this.playRightAction(this.root, mark)
    })
  }

  /** Loses the level, with the mark where it went wrong; the host restarts it. */
  lose(where?: Vec) {
    if (this.ignoresTouches) return
    this.pen.canDraw = false
    this.playWrongAction(this.root, where)
    this.isPlaying = true
    this.after(1.5, () => gameEvents.emit('game_initLevel'))
  }

  /** Whether a node has left the card, on whichever side. */
  hasLeft({ x, y, width, height }: Node) {
    const { x: left, y: low, ...card } = LEVEL_CARD
    const reach = { x: left - width / 2, y: low - height / 2, width: card.width + width, height: card.height + height }
    return !boxContains(reach, { x, y })
  }

  private showHand(hand: Node, moves: Outline) {
    const { x, y } = hand
    const steps = moves.map(([dx, dy]) => moveBy(dx, dy, Math.hypot(dx, dy) / 500))
    this.after(0.3, () => {
      hand.active = true
      hand.run(forever(...steps, wait(0.8), putAt(x, y)))
    })
  }
}

/** A line that changes nothing: with it the level must be lost. */
const USELESS = points('-60,-430 60,-430')

/** How these levels are solved and lost in tests. A stroke may begin on anything that is drawn under the paper. */
export const gestures = ({ line }: Drawing) => ({
  checks: { strokesAnywhere: true, playsOn: true },
  solve: (f: Finger, n: Nodes) => f.draw(n.paper, line),
  fail: (f: Finger, n: Nodes) => f.draw(n.paper, USELESS),
})

/** The scene that these levels share: plates, banned areas, the time. */
export function drawingScene({ scene, platforms = [], banned = [], time = 5, line, guide }: Drawing, things: Scene) {
  const [startX, startY] = line[0]!
  return {
    ...scene,
    '#plate': box(272, 158, 146, 92, { fill: '#ffffff', round: 30, opacity: 190 }),
    clock: pic('stopwatch', 245, 160, 80),
    timeLbl: text(String(time), 305, 160, 56),
    polyNodes: banned.map(area => plate(area, { fill: '#ff8f8f80', line: '#e2452f' }, { '#no': pic('prohibited', 0, 0, 50) })),
    platforms: platforms.map(platform => plate(platform, { fill: '#c98a4b', line: '#8f5a2c', lineWidth: 5 })),
    ...things,
    drawPen: area(0, 0, 0, 0, { z: 1 }),
    paper: anywhere(),
    ...(guide
      ? { guidHand: guideHand(startX + 20, startY - 45, 110, { hidden: true }) }
      : { pencil: scribblingPencil(freeCorner(things)) }),
  }
}

const plate = ([x, y, width, height, angle = 0]: Plate, colours: object, children: Scene = {}) =>
  box(x, y, width, height, { round: 14, angle, ...colours, children })

/** The pencil scribbles in a corner: it says what to do, but not where. */
const scribblingPencil = ({ x, y }: Vec) =>
  drawing(dashes, x, y, [0, 0], { opacity: 190, children: { '#pencil': pic('pencil', -8, 38, 62) } })

const corners = [v(-290, 150), v(-40, 150), v(-290, -410)]
/** The first corner where the pencil covers nothing that falls. */
function freeCorner(things: Scene) {
  const taken = Object.values(things).flat()
  return corners.find(({ x, y }) => taken.every(thing => Math.hypot(thing.x - x, thing.y - y - 20) > 105)) ?? corners[0]!
}

/** The pencil's movements, which show that one can draw here; the last one leads back to the start. */
const scribble = points('22,-10 22,10 22,-10 -66,10')
const dashes: Shape[] = [0, 1, 2, 3].map(i => ({
  line: [
    [i * 20 - 34, i % 2 ? 0 : 8],
    [i * 20 - 24, i % 2 ? 8 : 0],
  ],
  stroke: '#4a3426',
  width: 7,
}))
