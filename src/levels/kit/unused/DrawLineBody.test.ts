/*
 * Draws strokes with a `DrawLineBody` in a bare level and compares the callbacks, debug shapes and
 * log messages that result. `open` builds the level and returns a `draw` that plays one stroke and
 * lists its events. Frame requests and `console.error` are replaced before each test, so a test
 * can run frames at times of its choice and read what was logged.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { area } from '../../../art/scene.ts'
import { environment } from '../../../engine/environment.ts'
import type { Node, Touch } from '../../../engine/index.ts'
import { physics } from '../../../engine/physics/index.ts'
import { level } from '../file.ts'
import { Level } from '../level.ts'
import { anywhere } from '../scene/places.ts'
import { points } from '../scene/points.ts'
import { noTexts, play } from '../test/play.ts'
import { DrawLineBody, SHAPES } from './DrawLineBody.ts'

let frame = (_now: number) => {}
let logged: string[]
beforeEach(() => {
  logged = []
  // Nothing runs by itself: the latest request is kept until a test calls `frame`.
  vi.spyOn(environment, 'nextFrame').mockImplementation(call => {
    frame = call
  })
  vi.spyOn(console, 'error').mockImplementation(words => logged.push(words))
})
afterEach(() => void vi.restoreAllMocks())

function open() {
  const events: string[] = []
  let pen!: DrawLineBody
  const nodes = { drawPen: area(0, 0, 0, 0), banned: area(0, 0, 100, 100), paper: anywhere() }
  const game = play<Record<'paper', Node>>(
    level(1, Level, { ...noTexts, nodes, solve() {}, fail: 'none' }, (l, n) => {
      // Must have run by the time `play` returns, because the callbacks are attached to `pen`
      // right after.
      pen = new DrawLineBody(l, n.paper, n.drawPen, {
        world: physics(l.root),
        banned: [n.banned],
        drawn: () => events.push('drawn'),
      })
    }),
  )
  const tell = (what: string) => (touch: Touch) => events.push(`${what} ${touch.phase}`)
  pen.onDrawStartCallBack = tell('first')
  pen.onDrawMoveCallBack = tell('next')
  pen.onDrawFailCallBack = tell('refused')
  const { paper } = game.nodes
  const draw = (line: string) => {
    // Emptied in place, since the callbacks hold on to this same array.
    events.length = 0
    game.finger.draw(paper, points(line))
    game.stage.skip(0.5)
    // Drops repeats that follow each other, so the result does not depend on how many moves a
    // stroke is cut into: start, move, move, drawn becomes start, move, drawn.
    return events.filter((what, i) => what !== events[i - 1])
  }
  return { game, pen, draw }
}

it('tells of each point of a stroke, and of strokes that are too long', () => {
  const { game, pen, draw } = open()
  expect(draw('-300,-200 -100,-200')).toEqual(['first start', 'next move', 'drawn'])
  // This stroke begins on the banned area: its start is not told, but its moves are.
  expect(draw('0,0 0,-300')).toEqual(['next move', 'drawn'])
  pen.setMaxLen(5)
  // At 400 units the stroke is far over the limit, yet its moves are still told; the refusal comes
  // only when the finger lifts.
  expect(draw('-300,200 100,200')).toEqual(['first start', 'next move', 'refused end'])
  expect(logged).toEqual([expect.stringMatching(/超过阈值\(5\)$/)])
  game.close()
})

it('shows the bodies where the physics sees them', () => {
  const { game, pen, draw } = open()
  pen.setDebug(SHAPES)
  draw('-300,-200 -100,-200')
  const look = game.root.part('debug').look
  const circles = look?.kind === 'shapes' ? look.shapes.flatMap(shape => ('circle' in shape ? [shape.circle] : [])) : []
  // The last circle lies where the stroke began, with radius 5; `closeTo` allows for rounding in
  // the physics.
  expect(circles.at(-1)).toEqual([-300, -200, 5].map(value => expect.closeTo(value)))
  pen.setDebug(0)
  expect(game.root.child('debug')).toBeUndefined()
  game.close()
})

it('logs a slow frame, until the level is closed', () => {
  const { game } = open()
  // The gaps are 100 and 101, and only the second is logged.
  for (const now of [1000, 1100, 1201]) frame(now)
  expect(logged).toEqual([expect.stringContaining('101')])
  game.close()
  // A gap of 799 would be logged if the level were still open.
  frame(2000)
  expect(logged).toHaveLength(1)
})
