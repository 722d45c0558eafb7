/** Tests which strokes become solid lines, and where these end. */
import { describe, expect, it, vi } from 'vitest'
import { GameData } from '../../../data/index.ts'
import { msg } from '../../../data/msg.ts'
import { type Node, v } from '../../../engine/index.ts'
import { gameEvents } from '../../../framework/events.ts'
import { points } from '../scene/points.ts'
import { noTexts, play } from '../test/play.ts'
import { twoBalls } from './twoBalls.ts'

const scene = {}
const square = points('-100,-100 100,-100 100,100 -100,100')

describe('the pen', () => {
  const open = () =>
    play<Record<'lineBreakObjs', [Node]>>(
      twoBalls(9, {
        ...noTexts,
        scene,
        balls: [
          ['soccer-ball', -200, 100, 90],
          ['basketball', 200, 100, 90],
        ],
        banned: [[0, -100, 100, 300]],
        line: square,
      }),
    )
  const lineOf = (game: ReturnType<typeof open>) => game.root.child('line')

  it.each([
    ['too short', '-300,-200 -262,-200', undefined],
    ['long enough', '-330,-200 -260,-200', -260],
    ['taken up again after a slip of the finger', '-330,-200 -260,-200 / -260,-200 -230,-200', -125],
    ['taken up again when it is already solid', '-330,-200 -260,-200 / wait / -260,-200 -230,-200', -125],
    ['ending right under a ball: it goes on to catch it', '-300,-200 -230,-200', -125],
    ['ending on the ball itself: it sinks beneath and catches it', '-330,-100 -230,90', -125],
    ['into a banned area: it ends at its edge', '-300,-200 -30,-200', -51],
    ['through a banned area: not what was meant', '-300,-200 200,-200', undefined],
    ['too long', `-300,-200 ${'-60,-200 -300,-200 '.repeat(6)}-300,-200`, undefined],
  ])('%s', (_, stroke, end) => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const game = open()
    for (const part of stroke.split(' / '))
      if (part === 'wait') game.stage.skip(0.5)
      else game.finger.draw(game.nodes['paper' as never], points(part))
    game.stage.skip(0.5)
    const look = lineOf(game)?.look
    const shape = look?.kind === 'shapes' ? look.shapes[0]! : null
    const last = shape && 'line' in shape ? shape.line.at(-1)![0] : undefined
    if (end === undefined) expect(last).toBeUndefined()
    else expect(Math.abs(last! - end)).toBeLessThan(25)
    game.close()
  })

  it.each([
    ['that the phone takes away in the middle', 'cancel', -100, false],
    ['lifted beyond the card', 'end', -500, true],
  ] as const)('a finger %s', (_, end, y, isDrawn) => {
    const game = open()
    for (const [phase, point] of [
      ['start', v(-300, -200)],
      ['move', v(-200, -200)],
      ['move', v(-200, y)],
      [end, v(-200, y)],
    ] as const) {
      const { x, y } = game.root.toWorld(point)
      game.stage.touch(phase, 1, x, y)
      game.stage.step()
    }
    game.stage.skip(0.5)
    expect(!!lineOf(game)).toBe(isDrawn)
    game.close()
  })

  it('that rests at the end of a solid line gives way: what falls goes on', () => {
    const game = open()
    const { lineBreakObjs } = game.nodes
    game.finger.draw(game.nodes['paper' as never], points('-330,-200 -260,-200'))
    game.stage.skip(0.3)
    for (const [id, x] of [
      [1, -260],
      [2, 300],
    ] as const) {
      const point = game.root.toWorld(v(x, -200))
      game.stage.touch('start', id, point.x, point.y)
      game.stage.skip(0.3)
    }
    const { y } = lineBreakObjs[0]
    game.stage.skip(0.2)
    expect(lineBreakObjs[0].y).toBeLessThan(y)
    game.close()
  })

  it('asks for hearts once a touch when none are left', () => {
    const hearts = GameData.GetInstance().getLoveCount()
    GameData.GetInstance().setLoveCount(0)
    const game = open()
    const callback = vi.fn()
    gameEvents.on(msg.showNotEnoughLoveView, callback, game)
    game.finger.draw(game.nodes['paper' as never], points('-300,-200 -100,-200'))
    expect(lineOf(game)).toBeUndefined()
    expect(callback).toHaveBeenCalledOnce()
    gameEvents.offAll(game)
    game.close()
    GameData.GetInstance().setLoveCount(hearts)
  })
})
