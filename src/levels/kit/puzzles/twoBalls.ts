/** Two balls hang in the air; the drawn line must bring them together before the time is up. A level is one data record. */
import type { Art } from '../../../art/index.ts'
import { pic } from '../../../art/scene.ts'
import { type Node, scaleTo } from '../../../engine/index.ts'
import { lineTip } from '../../tips/drawLine.ts'
import { generatedLevel } from '../file.ts'
import { type Drawing, DrawLine, drawingScene, gestures, type Nodes, type Thing } from './drawLine.ts'

export interface TwoBalls extends Drawing {
  balls: readonly [Thing, Thing]
  /** How many lines may be drawn; the balls fall after the first. */
  strokes?: number
  /** What the balls turn into as they meet. */
  becomes?: Art
}

const BALL = 1

export function twoBalls(id: number, data: TwoBalls) {
  const { balls, platforms = [], strokes = 1, becomes, title, hint, answer, caption, line } = data
  return generatedLevel<Nodes & { lineBreakObjs: Node[]; result?: Node }, DrawLine>(
    id,
    DrawLine,
    {
      title,
      hint,
      answer,
      caption,
      ...gestures(data),
      tip: nodes => lineTip(nodes, { line, falling: balls, platforms }),
      nodes: drawingScene(data, {
        lineBreakObjs: balls.map(([art, x, y, size]) => pic(art, x, y, size)),
        ...(becomes ? { result: pic(becomes, 0, 0, 170, { hidden: true }) } : {}),
      }),
    },
    (l, n) => {
      let drawn = 0
      l.prepare(n, data, {
        catches: n.lineBreakObjs,
        shelves: n.platforms.filter(({ x, y, width, angle }) =>
          n.lineBreakObjs.some(ball => angle === 0 && Math.abs(ball.x - x) < width / 2 && ball.y > y && ball.y - y < ball.height),
        ),
        drawn() {
          l.pen.canDraw = ++drawn < strokes
          if (drawn > 1) return
          for (const body of bodies) body.type = 'dynamic'
          l.countDown(() => l.lose())
        },
      })
      const bodies = n.lineBreakObjs.map(ball =>
        l.world.body(ball, {
          type: 'static',
          tag: BALL,
          area: { circle: [0, 0, ball.width * 0.47] },
          restitution: 0.2,
          begin(other, own) {
            l.sound('ball')
            if (other.tag === own.tag) meet()
          },
        }),
      )

      function meet() {
        const { result } = n
        if (l.ignoresTouches) return
        if (!result) return l.win({ x: 0, y: -200 }, 0.01)
        const [a, b] = n.lineBreakObjs as [Node, Node]
        result.at((a.x + b.x) / 2, (a.y + b.y) / 2 + 20)
        l.win({ x: result.x + (result.x > 100 ? -150 : 150), y: result.y }, 0.5)
        l.sound('sparkle')
        result.active = true
        result.scale = 0
        result.run(scaleTo(1, 0.3))
        for (const ball of n.lineBreakObjs) ball.run(scaleTo(0, 0.2))
      }
      l.each(() => {
        if (n.lineBreakObjs.some(ball => l.hasLeft(ball))) l.lose()
      })
    },
  )
}
