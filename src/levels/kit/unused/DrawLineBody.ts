/** A pen that tells of every point it draws, and helps its maker to find faults. Our levels need only what `puzzles/pen.ts` does. */
import { Circle, type Polygon } from 'planck'
import { environment } from '../../../engine/environment.ts'
import { Node, type Shape, type Touch } from '../../../engine/index.ts'
import type { PhysicsWorld } from '../../../engine/physics/index.ts'
import { UNIT } from '../../../engine/physics/placement.ts'
import type { Level } from '../level.ts'
import { Pen, type PenRules } from '../puzzles/pen.ts'

/** Milliseconds. */
const SLOW_FRAME = 100
/** A flag of `setDebug`: the outlines of all bodies are drawn. */
export const SHAPES = 1

export class DrawLineBody extends Pen {
  /** A stroke has begun, unless it did so on a banned area. */
  onDrawStartCallBack = (_touch: Touch) => {}
  /** The stroke has got another point. */
  onDrawMoveCallBack = (_touch: Touch) => {}
  /** The stroke had too many points. */
  onDrawFailCallBack = (_touch: Touch) => {}
  private latest!: Touch
  private world: PhysicsWorld
  private outlines?: Node

  constructor(l: Level, paper: Node, pen: Node, rules: PenRules) {
    super(l, paper, pen, rules)
    this.world = rules.world
    watchFrames(paper)
  }

  setMaxLen(points: number) {
    this.maxLength = points
  }

  setDebug(flags: number) {
    const { world } = this
    this.outlines?.remove()
    if (!(flags & SHAPES)) return
    this.outlines = world.node.add(new Node('debug'))
    this.outlines.z = 100
    this.outlines.attach({ update: (_, node) => node.show({ kind: 'shapes', shapes: outlinesOf(world) }) })
  }

  protected override go(touch: Touch) {
    const before = this.points.length
    super.go(touch)
    this.latest = touch
    if (this.points.length === before) return
    if (before > 0) this.onDrawMoveCallBack(touch)
    else if (touch.phase === 'start') this.onDrawStartCallBack(touch)
  }

  protected override refuse() {
    this.onDrawFailCallBack(this.latest)
    super.refuse()
  }
}

/** Where the physics sees its bodies, in the space of its root. */
function outlinesOf({ bodies }: PhysicsWorld) {
  const shapes: Shape[] = []
  const style = { stroke: '#ff00ff', width: 3 }
  for (const { inner } of bodies) {
    const toRoot = (p: { x: number; y: number }) => {
      const { x, y } = inner.getWorldPoint(p)
      return [x * UNIT, y * UNIT] as const
    }
    for (let fixture = inner.getFixtureList(); fixture; fixture = fixture.getNext()) {
      const shape = fixture.getShape()
      if (shape instanceof Circle) shapes.push({ circle: [...toRoot(shape.getCenter()), shape.getRadius() * UNIT], ...style })
      else shapes.push({ outline: (shape as Polygon).m_vertices.map(toRoot), ...style })
    }
  }
  return shapes
}

/** Logs slow frames, but not the time in which the game was hidden. */
function watchFrames(node: Node) {
  let end = () => {}
  node.attach({
    onEnable() {
      let last = 0
      let isOver = false
      const leave = environment.watchPresence(() => {
        last = 0
      })
      const frame = (now: number) => {
        if (isOver) return
        if (last > 0 && now - last > SLOW_FRAME)
          console.error(`[DrawLineBody] --> 帧率过低, 一帧用了 ${Math.round(now - last)} 毫秒`)
        last = now
        environment.nextFrame(frame)
      }
      environment.nextFrame(frame)
      end = () => {
        isOver = true
        leave()
      }
    },
    onDisable: () => end(),
  })
}
