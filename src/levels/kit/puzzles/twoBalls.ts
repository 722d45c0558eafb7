/** Two balls hang in the air; the drawn line must bring them together before the time is up. A level is one data record. */
import type { Art } from '../../../art/index.ts'
import { pic } from '../../../art/scene.ts'
import { type Node, scaleTo, type Vec } from '../../../engine/index.ts'
import type { Body } from '../../../engine/physics/index.ts'
import { lineTip } from '../../tips/drawLine.ts'
import { generatedLevel } from '../file.ts'
import { type Drawing, DrawLine, drawingScene, gestures, type Nodes, type Thing } from './drawLine.ts'
import { disagree, type Onlookers, type PuzzleScene, rejoice, withDismay } from './onlookers.ts'

export interface TwoBalls extends Drawing {
  scene: PuzzleScene
  balls: readonly [Thing, Thing]
  /** How many lines may be drawn; the balls fall after the first. */
  strokes?: number
  /** What the balls turn into as they meet. */
  becomes?: Art
}

interface BallNodes extends Nodes, Onlookers {
  lineBreakObjs: Node[]
  /** What the balls turn into. */
  result?: Node
}

/** The tag of both balls. */
const BALL = 1

export function twoBalls(id: number, data: TwoBalls) {
  const { balls, platforms = [], becomes, title, hint, answer, caption, line } = data
  return generatedLevel<BallNodes, DrawLine>(
    id,
    DrawLine,
    {
      title,
      hint,
      answer,
      caption,
      ...gestures(data),
      tip: nodes => lineTip(nodes, { line, falling: balls, platforms }),
      nodes: drawingScene(
        { ...data, scene: withDismay(data.scene) },
        {
          lineBreakObjs: balls.map(([art, x, y, size]) => pic(art, x, y, size)),
          ...(becomes ? { result: pic(becomes, 0, 0, 170, { hidden: true }) } : {}),
        },
      ),
    },
    (l, n) => new Meeting(l, n, data).start(),
  )
}

class Meeting {
  private bodies: readonly Body[] = []
  private drawn = 0
  /** The ball that lies on a shelf and waits for the other one. */
  private lying?: Node

  constructor(
    private l: DrawLine,
    private n: BallNodes,
    private data: TwoBalls,
  ) {}

  start() {
    const { l, n } = this
    const balls = n.lineBreakObjs
    const shelves = n.platforms.filter(platform => balls.some(ball => liesOver(ball, platform)))
    this.lying = balls.find(ball => shelves.some(shelf => liesOver(ball, shelf)))
    l.prepare(n, this.data, { catches: balls, shelves, drawn: () => this.letFall() })
    this.bodies = balls.map(ball => this.bodyOf(ball))
    disagree(l, n)
    l.each(() => {
      const lost = balls.find(ball => l.hasLeft(ball))
      // Above who stands at the card's foot.
      if (lost) l.lose({ x: lost.x, y: -150 })
    })
  }

  private bodyOf(ball: Node) {
    const { l } = this
    return l.world.body(ball, {
      type: 'static',
      tag: BALL,
      area: { circle: [0, 0, ball.width * 0.47] },
      restitution: 0.2,
      touched: (other, own) => {
        l.sound('ball')
        if (other.tag === own.tag) this.meet()
      },
    })
  }

  /** The balls fall after the first line; more may be drawn while they do. */
  private letFall() {
    const { l } = this
    const { strokes = 1 } = this.data
    l.pen.canDraw = ++this.drawn < strokes
    if (this.drawn > 1) return
    for (const body of this.bodies) body.type = 'dynamic'
    l.countDown(() => l.lose())
  }

  private meet() {
    const { l, n } = this
    if (l.ignoresTouches) return
    const [a, b] = n.lineBreakObjs as [Node, Node]
    const between = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 }
    rejoice(l, n)
    if (n.result) this.become(n.result, this.lying ?? between)
    else l.win({ x: between.x, y: between.y + (between.y > -270 ? -150 : 150) }, 0.01)
  }

  private become(result: Node, { x, y }: Vec) {
    const { l, n } = this
    result.at(x, y + 20)
    l.win({ x: result.x + (result.x > 20 ? -150 : 150), y: result.y }, 0.5)
    l.sound('sparkle')
    l.pop(result)
    for (const ball of n.lineBreakObjs) ball.run(scaleTo(0, 0.2))
  }
}

/** Whether a ball hangs so low over a level platform that it will lie there. */
const liesOver = (ball: Node, { x, y, width, angle }: Node) =>
  angle === 0 && Math.abs(ball.x - x) < width / 2 && ball.y > y && ball.y - y < ball.height
