/** Physics for the nodes below a root: bodies fall, roll and push. Loaded only with the levels that need it. */
import { type Contact, type Body as PlanckBody, RevoluteJoint, World } from 'planck'
import type { Component } from '../components.ts'
import type { Vec } from '../geometry.ts'
import type { Node } from '../node.ts'
import type { Stage } from '../stage.ts'
import { Body, type BodyOptions } from './body.ts'
import { UNIT } from './placement.ts'

/** Metres. A kinematic body that code moves further than this in one step is placed there, and pushes nothing on its way. */
const LEAP = 2

export interface Hit {
  body: Body
  point: Vec
}

interface Pair {
  a: Body
  b: Body
  /** How many shapes of one body touch shapes of the other, counted in pairs. */
  count: number
  isReported: boolean
  /** If the bodies began to touch in this step: the points where they do, in the root's space. */
  began: Vec[] | null
}

/** Attached to the root node, and ends with it. */
export class PhysicsWorld implements Component {
  readonly inner: World
  /** Switched off, everything stands still. */
  enabled = true
  private stage: Stage | null = null
  private pairs = new Map<Body, Map<Body, Pair>>()
  private pushed: (() => void)[] = []

  constructor(
    readonly node: Node,
    gravity: Vec = { x: 0, y: -320 },
  ) {
    this.inner = new World({ gravity: { x: gravity.x / UNIT, y: gravity.y / UNIT } })
    this.inner.on('begin-contact', contact => this.beginTouch(contact))
    this.inner.on('end-contact', contact => this.pairOf(contact).count--)
  }

  /** In units per second squared; y runs up. */
  get gravity(): Vec {
    const { x, y } = this.inner.getGravity()
    return { x: x * UNIT, y: y * UNIT }
  }
  set gravity({ x, y }: Vec) {
    this.inner.setGravity({ x: x / UNIT, y: y / UNIT })
    for (const body of this.bodies) body.inner.setAwake(true)
  }

  /** Gives the node a body. */
  body(node: Node, options?: BodyOptions) {
    return node.attach(new Body(node, this, options))
  }

  get bodies() {
    const bodies: Body[] = []
    for (let inner = this.inner.getBodyList(); inner; inner = inner.getNext()) {
      const body = inner.getUserData()
      if (body instanceof Body) bodies.unshift(body)
    }
    return bodies
  }

  /** Joins two bodies at a point of the world, around which they turn; without `other`, pins the body to the scene. */
  pin(body: Body, point: Vec, other?: Body) {
    body.follow(0)
    other?.follow(0)
    const { x, y } = this.node.fromWorld(point)
    const ground = other?.inner ?? this.inner.createBody()
    this.inner.createJoint(new RevoluteJoint({}, ground, body.inner, { x: x / UNIT, y: y / UNIT }))
  }

  /** Every body on the way between two points of the world, the nearest first. */
  ray(from: Vec, to: Vec): Hit[] {
    for (const body of this.bodies) if (body.inner.isActive()) body.follow(0)
    const inside = (p: Vec) => {
      const { x, y } = this.node.fromWorld(p)
      return { x: x / UNIT, y: y / UNIT }
    }
    const nearest = new Map<Body, { fraction: number; point: Vec }>()
    this.inner.rayCast(inside(from), inside(to), (fixture, { x, y }, _, fraction) => {
      const body = fixture.getBody().getUserData() as Body
      if (fraction < (nearest.get(body)?.fraction ?? Infinity)) nearest.set(body, { fraction, point: this.outside({ x, y }) })
      return 1
    })
    return [...nearest].sort(([, a], [, b]) => a.fraction - b.fraction).map(([body, { point }]) => ({ body, point }))
  }

  onEnable() {
    this.stage = this.node.stage
    this.stage!.systems.push(this)
  }

  onDisable() {
    const { systems } = this.stage!
    systems.splice(systems.indexOf(this), 1)
  }

  step(seconds: number) {
    if (!this.enabled || this.node.frozenInTree) return
    const bodies = this.bodies.filter(body => body.inner.isActive())
    for (const body of bodies) body.follow(seconds)
    this.inner.step(seconds, 10, 8)
    for (const end of this.pushed.splice(0)) end()
    for (const body of bodies) body.lead()
    this.tell()
  }

  /** Moves a kinematic body by speed, so that it takes along what lies on it. False if the way is too long for that. */
  push(inner: PlanckBody, { point, turn, seconds }: { point: Vec; turn: number; seconds: number }) {
    const from = inner.getPosition()
    const offset = { x: point.x - from.x, y: point.y - from.y }
    if (Math.hypot(offset.x, offset.y) > LEAP) return false
    const { x, y } = inner.getLinearVelocity()
    const spin = inner.getAngularVelocity()
    inner.setLinearVelocity({ x: offset.x / seconds, y: offset.y / seconds })
    inner.setAngularVelocity((turn - inner.getAngle()) / seconds)
    this.pushed.push(() => {
      inner.setTransform(point, turn)
      inner.setLinearVelocity({ x, y })
      inner.setAngularVelocity(spin)
    })
    return true
  }

  private outside({ x, y }: Vec) {
    return this.node.toWorld({ x: x * UNIT, y: y * UNIT })
  }

  private pairOf(contact: Contact): Pair {
    const a = contact.getFixtureA().getBody().getUserData() as Body
    const b = contact.getFixtureB().getBody().getUserData() as Body
    const known = this.pairs.get(a)?.get(b) ?? this.pairs.get(b)?.get(a)
    if (known) return known
    const pair = { a, b, count: 0, isReported: false, began: null }
    if (!this.pairs.has(a)) this.pairs.set(a, new Map())
    this.pairs.get(a)!.set(b, pair)
    return pair
  }

  private beginTouch(contact: Contact) {
    const pair = this.pairOf(contact)
    pair.count++
    pair.began ??= contact.getWorldManifold(null)?.points.map(({ x, y }) => ({ x, y })) ?? []
  }

  /** The touches that have begun since it was last asked; forgets those that have ended. */
  private takeBegun() {
    const begun: (Pair & { began: Vec[] })[] = []
    for (const [a, others] of this.pairs) {
      for (const [b, pair] of others) {
        if (pair.began && !pair.isReported) begun.push({ ...pair, began: pair.began })
        pair.isReported = pair.count > 0
        pair.began = null
        if (!pair.isReported) others.delete(b)
      }
      if (others.size === 0) this.pairs.delete(a)
    }
    return begun
  }

  /** Reports touches that have begun: only after the step, when bodies may be changed again. */
  private tell() {
    for (const { a, b, began } of this.takeBegun()) {
      const points = began.map(point => this.outside(point))
      const tell = (body: Body, other: Body) => {
        if (a.inner.isActive() && b.inner.isActive()) this.stage!.guard(body.node, () => body.touched?.(other, body, points))
      }
      tell(a, b)
      tell(b, a)
    }
  }
}

export const physics = (root: Node, gravity?: Vec) => root.attach(new PhysicsWorld(root, gravity))
