/** A pen whose strokes become solid lines that things fall on and roll along. */
import { GameData } from '../../../data/index.ts'
import { msg } from '../../../data/msg.ts'
import type { Node, Outline, Vec } from '../../../engine/index.ts'
import { distance, Node as SceneNode } from '../../../engine/index.ts'
import type { Body, PhysicsWorld } from '../../../engine/physics/index.ts'
import { gameEvents } from '../../../framework/events.ts'
import { oneFinger } from '../gestures.ts'
import type { Level } from '../level.ts'

export interface PenRules {
  world: PhysicsWorld
  /** Nothing is drawn on these; the line ends at their edge. */
  banned?: readonly Node[]
  /** The finished line falls like everything else, instead of hanging where it was drawn. */
  falls?: boolean
  tag?: number
  colour?: string
  drawn: (line: Body) => void
}

const WIDTH = 13
const GAP = 20
const MOST_POINTS = 120
const SHORTEST = 40

export class Pen {
  canDraw = true
  /** In the level's space. */
  private points: Vec[] = []
  /** The finger went over a banned area and has not come back to where the line ends. */
  private isAway = false

  constructor(
    private l: Level,
    paper: Node,
    private pen: Node,
    private rules: PenRules,
  ) {
    oneFinger(paper, {
      start: touch => {
        if (!this.canDraw || l.closed) return false
        if (GameData.GetInstance().getLoveCount() <= 0) {
          gameEvents.emit(msg.showNotEnoughLoveView)
          return false
        }
        this.points = []
        this.isAway = false
        this.go(l.root.fromWorld(touch))
      },
      move: touch => this.go(l.root.fromWorld(touch)),
      up: () => this.end(),
    })
  }

  private go(p: Vec) {
    const last = this.points.at(-1)
    if (this.rules.banned?.some(node => node.contains(this.l.root.toWorld(p)))) {
      this.isAway = true
      return
    }
    if (last && this.isAway && distance(last, p) > GAP) return
    this.isAway = false
    if (!last || distance(last, p) >= GAP) this.points.push(p)
    this.pen.show(this.look([...this.points, p]))
  }

  private end() {
    this.pen.show(null)
    const { points } = this
    const length = points.reduce((sum, p, i) => sum + (i > 0 ? distance(points[i - 1]!, p) : 0), 0)
    if (!this.canDraw || this.l.closed || length <= SHORTEST) return
    if (points.length > MOST_POINTS) {
      console.error(`[DrawLineBody] --> 绘制线段失败, 绘制线段长度(${points.length}) 超过阈值(${MOST_POINTS})`)
      return
    }
    const { world, falls = false, tag = 2, drawn } = this.rules
    const line = this.l.root.add(new SceneNode('line', this.look(points)))
    const type = falls ? 'dynamic' : 'static'
    drawn(world.body(line, { type, tag, area: { line: outlineOf(points), width: WIDTH - 3 } }))
  }

  private look(points: readonly Vec[]) {
    const { colour = '#4a3426' } = this.rules
    return { kind: 'shapes' as const, shapes: [{ line: outlineOf(points), stroke: colour, width: WIDTH }] }
  }
}

const outlineOf = (points: readonly Vec[]): Outline => points.map(({ x, y }) => [x, y] as const)
