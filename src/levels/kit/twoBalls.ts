/** Two balls hang in the air; the drawn line must bring them together before the time is up. One record makes a level. */
import { pic } from '../../art/scene.ts'
import type { Node } from '../../engine/index.ts'
import { type Drawing, DrawLine, drawingScene, type Nodes, type Thing } from './drawLine.ts'
import { madeLevel } from './file.ts'

export interface TwoBalls extends Drawing {
  balls: readonly [Thing, Thing]
  /** How many lines may be drawn; the balls fall after the first. */
  strokes?: number
}

const BALL = 1

export function twoBalls(id: number, data: TwoBalls) {
  const { balls, strokes = 1, title, hint, answer, caption, line, wrongLine } = data
  return madeLevel<Nodes & { lineBreakObjs: Node[] }, DrawLine>(
    id,
    DrawLine,
    {
      ...{ title, hint, answer, caption },
      nodes: drawingScene(data, { lineBreakObjs: balls.map(([art, x, y, size]) => pic(art, x, y, size)) }),
      solve: (f, n) => f.draw(n.paper, line),
      fail: (f, n) => f.draw(n.paper, wrongLine),
    },
    (l, n) => {
      let drawn = 0
      l.prepare(n, data, {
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
            if (other.tag === own.tag) l.win({ x: 0, y: -200 }, 0.01)
          },
        }),
      )
      l.each(() => {
        if (n.lineBreakObjs.some(ball => l.hasLeft(ball))) l.lose()
      })
    },
  )
}
