/** A simple pen: it follows the finger, and what it drew falls when the finger lifts. Our levels draw with `puzzles/pen.ts`. */
import type { Component, Node, Shape, Touch, Vec } from '../../../engine/index.ts'
import type { Body, PhysicsWorld } from '../../../engine/physics/index.ts'

export class drawLineBase implements Component {
  /** Wherever the finger was, in all strokes. */
  readonly points: Vec[] = []
  private strokes: Shape[] = []
  private body?: Body

  constructor(
    readonly drawPen: Node,
    private world: PhysicsWorld,
    private style = { stroke: '#4a3426', width: 10 },
  ) {}

  /** The pen's own point 0, 0 is the screen's lower left corner. */
  onLoad({ parent, stage }: Node) {
    this.drawPen.at(-stage!.width / 2 - parent!.x, -stage!.height / 2 - parent!.y)
  }

  start(node: Node) {
    node.on('start', touch => this.draw(touch, []))
    node.on('move', touch => {
      const last = this.strokes.pop()!
      this.draw(touch, 'line' in last ? last.line : [])
    })
    node.on('up', () => {
      this.touchEndCallBack()
      // The body falls, but collides with nothing.
      this.body ??= this.world.body(this.drawPen, { area: { line: [], width: 0 } })
    })
  }

  /** A hook for subclasses. */
  touchEndCallBack() {}

  private draw({ x, y }: Touch, before: readonly (readonly [number, number])[]) {
    this.points.push({ x, y })
    // The drawing may have fallen: the new point counts from where it lies now.
    const point = this.drawPen.fromWorld({ x, y })
    this.strokes.push({ line: [...before, [point.x, point.y]], ...this.style })
    this.drawPen.show({ kind: 'shapes', shapes: [...this.strokes] })
  }
}
