/**
 * Simulates a player's hand, for tests and tools. It has the right idea, but knows only the picture, not the numbers of a rule:
 * it takes a thing anywhere, aims at a target and not at its middle, slips, and strokes faster, slower or more aslant than meant.
 */
import { distance, type Node, type Stage, type Vec } from '../../../engine/index.ts'
import { coverAt } from '../judge/sight.ts'
import type { Level } from '../level.ts'
import { pictureName } from '../scene/looks.ts'
import { drawnFor } from './drawnFor.ts'
import { centre, Finger, type Spot } from './finger.ts'

/** How far a tapping finger slips, and how far a drag to a mere point may miss it. */
const SLIP = 8
const SPOT = 20
/** A goal farther aside than this means out of the picture: the thing is pulled as far as it goes. */
const EDGE = 310

export class Hand extends Finger {
  private carried = this.root

  constructor(
    stage: Stage,
    root: Node,
    private random: () => number,
    id = 1,
  ) {
    super(stage, root, id)
    this.pace = [9, 24, 60][Math.floor(random() * 3)]!
  }

  override other(id = this.id + 1) {
    return new Hand(this.stage, this.root, this.random, id)
  }

  /** Things that also open by a pull, such as doors, are tapped or pulled, in any direction. */
  override tap(node: Node, times = 1) {
    if (!isPulled(node) || this.random() < 0.5) return super.tap(node, times)
    for (let i = 0; i < times; i++) {
      const turn = this.random() * 2 * Math.PI
      this.swipe(node, 90 * Math.cos(turn), 90 * Math.sin(turn))
      this.wait(0.05)
    }
  }

  /**
   * Drags a node to the target; if the node does not follow, only the finger goes there. Of two things that can be dragged,
   * either may be brought to the other.
   */
  override drag(node: Node, ...spots: Spot[]) {
    const [goal, ...others] = spots
    const level = this.root.script as Level
    const moves = (node: Node) => level.draggables.get(node)?.canMove && !level.isHeld(node)
    if (
      goal &&
      'x' in goal &&
      others.length === 0 &&
      moves(node) &&
      moves(goal) &&
      !level.oneWay.has(goal) &&
      this.random() < 0.5
    ) {
      this.bring(goal, node)
      this.wait(0.2)
    } else this.bring(node, ...spots)
  }

  private bring(node: Node, ...spots: Spot[]) {
    const from = this.grip(node)
    const middle = centre(node)
    const rubs = spots.length > 6
    if (rubs) this.pace = Math.min(24, this.pace)
    this.carried = node
    const goals = (rubs ? [...spots, ...spots] : spots).map(spot => this.aim(spot))
    const last = goals.at(-1)!
    const liesThere = spots.length === 1 && distance(middle, super.aim(spots[0]!)) < 10
    if (liesThere) return
    const shifted = (p: Vec) => ({ x: p.x + from.x - middle.x, y: p.y + from.y - middle.y })
    const follows = () => !node.activeInTree || distance(centre(node), middle) > 5
    this.stroke(node, [...goals.map(shifted), () => (follows() ? shifted(last) : last)], from)
  }

  /** Begins the stroke where the screen has room for it. */
  override swipe(node: Node, dx: number, dy: number) {
    const offset = this.bend({ x: dx, y: dy })
    let from = this.grip(node)
    let to = from
    for (let i = 0; i < 10; i++) {
      to = { x: from.x + offset.x, y: from.y + offset.y }
      if (this.onScreen(to)) break
      from = this.grip(node)
    }
    this.stroke(node, [to], from)
  }

  /** Rubs twice as often: a player goes on until he sees that it is done. */
  override rub(node: Node, times = 10, distance = 60) {
    this.pace = Math.min(24, this.pace)
    super.rub(node, times * 2, distance)
  }

  protected override grip(node: Node): Vec {
    return this.anywhere(node, 1)
  }
  /** Nobody presses a button at its rim. */
  protected override point(node: Node): Vec {
    return this.anywhere(node, 0.8)
  }

  /** Any place on what is drawn, as long as a touch there reaches the node. */
  private anywhere(node: Node, fraction: number): Vec {
    const { x, y, width, height } = node.ownBox
    for (let i = 0; i < 40 && node.activeInTree; i++) {
      const [sx, sy] = [this.random() - 0.5, this.random() - 0.5].map(side => side * fraction) as [number, number]
      const point = node.toWorld({ x: x + width * (0.5 + sx), y: y + height * (0.5 + sy) })
      if (node.draws(point) && this.onScreen(point) && this.owns(node, point) && !coverAt(this.root, node, point)) return point
    }
    return this.reach(node)
  }

  /** A random point of the target: anywhere on a picture, but only in the inner half of an invisible hit area. */
  protected override aim(spot: Spot): Vec {
    const p = super.aim(spot)
    if (!('x' in spot)) return this.near(Math.abs(spot[0]) > EDGE ? { x: p.x + Math.sign(spot[0]) * 200, y: p.y } : p, SPOT)
    const thing = drawnFor(this.root, spot)
    if (thing) return this.onto(thing)
    const { width, height } = spot.box
    return { x: p.x + ((this.random() - 0.5) * width) / 2, y: p.y + ((this.random() - 0.5) * height) / 2 }
  }

  /** A point on the target; if the carried thing is larger, a point where it covers the whole target. */
  private onto(thing: Node): Vec {
    const room = { x: this.carried.width - thing.width * thing.scaleX, y: this.carried.height - thing.height * thing.scaleY }
    if (room.x > 0 && room.y > 0) {
      const { x, y } = centre(thing)
      return { x: x + (this.random() - 0.5) * room.x, y: y + (this.random() - 0.5) * room.y }
    }
    const { x, y, width, height } = thing.ownBox
    for (let i = 0; i < 40; i++) {
      const point = thing.toWorld({ x: x + width * this.random(), y: y + height * this.random() })
      if (thing.draws(point)) return point
    }
    return centre(thing)
  }

  protected override trace(point: readonly [number, number]) {
    return this.near(super.trace(point), SLIP)
  }

  /** Makes a stroke up to a third longer, and up to 15 degrees aslant. */
  protected override bend({ x, y }: Vec): Vec {
    const turn = ((this.random() - 0.5) * Math.PI) / 6
    const long = 0.95 + this.random() * 0.4
    return { x: (x * Math.cos(turn) - y * Math.sin(turn)) * long, y: (x * Math.sin(turn) + y * Math.cos(turn)) * long }
  }

  protected override lift(point: Vec) {
    const p = this.near(point, SLIP)
    this.go(p)
    this.up(p)
  }

  /** A finger stays on the screen. */
  protected override go(p: Vec) {
    super.go(this.onGlass(p))
  }
  protected override up(p: Vec) {
    super.up(this.onGlass(p))
  }
  private onGlass = ({ x, y }: Vec): Vec => ({
    x: Math.min(this.stage.width, Math.max(0, x)),
    y: Math.min(this.stage.height, Math.max(0, y)),
  })

  private near({ x, y }: Vec, far: number): Vec {
    const turn = this.random() * 2 * Math.PI
    const distance = this.random() * far
    return { x: x + Math.cos(turn) * distance, y: y + Math.sin(turn) * distance }
  }
}

/** Pictures of what is opened by pulling as well as by a tap. */
const pulled =
  /\b(door|plug|wig|curtain|light-switch|lever|envelope|love-note|wardrobe|newspaper|quilt|blanket|face-veil|package)\b/
const isPulled = (node: Node) => pulled.test(pictureName(node))
