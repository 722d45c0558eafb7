/** A node's body in a physics world. */
import { Box, Circle, type Body as PlanckBody, Polygon, type Shape } from 'planck'
import type { Component } from '../components.ts'
import type { Outline, Vec } from '../geometry.ts'
import type { Node } from '../node.ts'
import { type Area, corners, ownArea } from './areas.ts'
import { convexParts } from './convex.ts'
import { type Placement, placementOf, toParentOf, UNIT } from './placement.ts'
import type { PhysicsWorld } from './world.ts'

/** `line`: a bent bar with round ends, as a pen of that width draws it. */
export type Solid = Area | { line: Outline; width: number }

export interface BodyOptions {
  /** `kinematic`: moved by code or by its velocity only, and carries what lies on it. */
  type?: 'dynamic' | 'static' | 'kinematic'
  /** The node's own box if left out, whatever its size becomes. */
  area?: Solid
  tag?: number
  density?: number
  friction?: number
  /** 1 bounces back as high as it fell. */
  restitution?: number
  /** With 4, a fall over the height of a level's card takes about a second. */
  gravityScale?: number
  allowSleep?: boolean
  fixedRotation?: boolean
  /** Called when two bodies begin to touch, with the points of the world where they do. Any body may be changed here. */
  touched?: (other: Body, own: Body, points: Vec[]) => void
}

export class Body implements Component {
  readonly inner: PlanckBody
  tag: number
  touched?: BodyOptions['touched']
  /** The scale and size for which the body was last shaped, as text. */
  private shaped = ''
  private solid: Solid | null
  /** Where the last step left the node: if it stands elsewhere now, code has moved it. */
  private last: Placement | null = null

  constructor(
    readonly node: Node,
    readonly world: PhysicsWorld,
    private options: BodyOptions = {},
  ) {
    const {
      type = 'dynamic',
      area = null,
      tag = 0,
      gravityScale = 4,
      allowSleep = true,
      fixedRotation = false,
      touched,
    } = options
    this.inner = world.inner.createBody({ type, gravityScale, allowSleep, fixedRotation, active: false, userData: this })
    this.solid = area
    this.tag = tag
    this.touched = touched
  }

  get type() {
    return this.inner.getType()
  }
  set type(type) {
    this.inner.setType(type)
    this.inner.setAwake(true)
  }

  /** Units a second. */
  get velocity(): Vec {
    const { x, y } = this.inner.getLinearVelocity()
    return { x: x * UNIT, y: y * UNIT }
  }
  set velocity({ x, y }: Vec) {
    this.inner.setLinearVelocity({ x: x / UNIT, y: y / UNIT })
  }

  get gravityScale() {
    return this.inner.getGravityScale()
  }
  set gravityScale(scale: number) {
    this.inner.setGravityScale(scale)
    this.inner.setAwake(true)
  }

  get allowSleep() {
    return this.inner.isSleepingAllowed()
  }
  set allowSleep(allow: boolean) {
    this.inner.setSleepingAllowed(allow)
  }

  get area() {
    return this.solid
  }
  set area(area: Solid | null) {
    this.solid = area
    this.shaped = ''
  }

  onEnable() {
    this.last = null
    this.follow(0)
    this.inner.setActive(true)
  }

  onDisable() {
    this.inner.setActive(false)
  }

  onDestroy() {
    this.world.inner.destroyBody(this.inner)
  }

  copy(node: Node) {
    const { type, tag, gravityScale, allowSleep, touched, world } = this
    return new Body(node, world, { ...this.options, type, tag, gravityScale, allowSleep, touched, area: this.solid ?? undefined })
  }

  /** Before a step: the body goes where code has put the node. `seconds` is 0 outside of steps. */
  follow(seconds: number) {
    const { inner, last, type } = this
    const now = placementOf(this.node, this.world.node)
    this.updateShape(now)
    if (last && !this.hasMoved(now, last)) return
    const point = { x: now.rootX / UNIT, y: now.rootY / UNIT }
    const turn = (-now.rootAngle * Math.PI) / 180
    if (type === 'kinematic' && last && seconds > 0 && inner.isActive()) {
      if (this.world.push(inner, { point, turn, seconds })) return
    }
    if (type === 'dynamic' && last) this.stopAlong(now, last)
    inner.setTransform(point, turn)
    this.wakeNeighbours()
    this.last = now
  }

  /** Whether code has moved the node. A dynamic body does not follow when its node's parents move: it flies on by itself. */
  private hasMoved(now: Placement, last: Placement) {
    if (this.type === 'dynamic') return now.x !== last.x || now.y !== last.y || now.angle !== last.angle
    return now.rootX !== last.rootX || now.rootY !== last.rootY || now.rootAngle !== last.rootAngle
  }

  /** After a step: the node goes where the body is. */
  lead() {
    if (this.type === 'static') return
    const { inner, node } = this
    const { x, y } = inner.getPosition()
    const { parent, turn, side } = toParentOf(node, this.world.node, { x: x * UNIT, y: y * UNIT })
    const angle = side * ((-inner.getAngle() * 180) / Math.PI - turn)
    // Ignores differences that come from rounding only: else things at rest would creep.
    if (Math.abs(parent.x - node.x) > 1e-4) node.x = parent.x
    if (Math.abs(parent.y - node.y) > 1e-4) node.y = parent.y
    if (Math.abs(angle - node.angle) > 1e-4) node.angle = angle
    this.last = placementOf(node, this.world.node)
  }

  /** A body that code moves must not gather speed from falling meanwhile. */
  private stopAlong(now: Placement, before: Placement) {
    const { x, y } = this.velocity
    this.velocity = { x: now.x === before.x ? x : 0, y: now.y === before.y ? y : 0 }
    if (now.angle !== before.angle) this.inner.setAngularVelocity(0)
  }

  private wakeNeighbours() {
    this.inner.setAwake(true)
    for (let edge = this.inner.getContactList(); edge; edge = edge.next) edge.other?.setAwake(true)
  }

  private updateShape({ scaleX, scaleY }: Placement) {
    const { node, inner, solid, options } = this
    const size = solid ? '' : `${node.width} ${node.height} ${node.anchorX} ${node.anchorY}`
    const shaped = `${scaleX.toFixed(4)} ${scaleY.toFixed(4)} ${size}`
    if (shaped === this.shaped) return
    this.shaped = shaped
    for (let fixture = inner.getFixtureList(); fixture; ) {
      const next = fixture.getNext()
      inner.destroyFixture(fixture)
      fixture = next
    }
    const { density = 1, friction = 0.2, restitution = 0 } = options
    for (const shape of shapesOf(solid ?? ownArea(node), scaleX, scaleY))
      inner.createFixture({ shape, density, friction, restitution })
  }
}

function shapesOf(solid: Solid, scaleX: number, scaleY: number): Shape[] {
  const scaled = (x: number, y: number) => ({ x: (x * scaleX) / UNIT, y: (y * scaleY) / UNIT })
  const wide = Math.max(Math.abs(scaleX), Math.abs(scaleY)) / UNIT
  if ('circle' in solid) {
    const [x, y, radius] = solid.circle
    return radius * wide > 0 ? [new Circle(scaled(x, y), radius * wide)] : []
  }
  if ('line' in solid) {
    return bars(
      solid.line.map(([x, y]) => scaled(x, y)),
      (solid.width / 2) * wide,
    )
  }
  const outline = corners(solid).map(({ x, y }) => [x * scaleX, y * scaleY] as const)
  return convexParts(outline).map(part => new Polygon(part.map(({ x, y }) => ({ x: x / UNIT, y: y / UNIT }))))
}

/** A bar along each piece of the line, and a ball on each of its points. */
function bars(points: Vec[], radius: number): Shape[] {
  return points.flatMap((to, i) => {
    const ball = new Circle(to, radius)
    const from = points[i - 1]
    const half = from ? Math.hypot(to.x - from.x, to.y - from.y) / 2 : 0
    if (!from || half < 0.01) return [ball]
    const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 }
    return [ball, new Box(half, radius, middle, Math.atan2(to.y - from.y, to.x - from.x))]
  })
}
