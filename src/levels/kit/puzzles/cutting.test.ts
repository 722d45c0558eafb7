/** Tests which swipes cut a picture, and what a wrong cut costs. */
import { describe, expect, it } from 'vitest'
import { v } from '../../../engine/index.ts'
import threeParts from '../../puzzles/1403.ts'
import { points } from '../scene/points.ts'
import { play } from '../test/play.ts'
import { drawTaken } from '../test/taken.ts'
import { areaOf, cutOutline } from './cutOutline.ts'

const square = points('-100,-100 100,-100 100,100 -100,100')

describe('cuts', () => {
  it.each([
    ['lifted', 1],
    ['taken away by the phone', 0],
  ])('a wrong one with a finger %s costs %i hearts, and all is whole again', (how, hearts) => {
    const game = play(threeParts)
    const lines = ['-300,-60 300,-60', '-300,-90 200,-90']
    for (const line of lines)
      if (how === 'lifted') game.finger.draw(game.nodes['touchNode' as never], points(line))
      else drawTaken(game, line)
    game.stage.skip(5)
    expect(game.count('wrong')).toBe(hearts)
    expect((game.level as unknown as { lineNum: number }).lineNum).toBe(0)
    game.close()
  })

  it.each([
    ['through the middle', v(0, 200), v(0, -200), [0.5, 0.5]],
    ['through two corners', v(-150, -150), v(150, 150), [0.5, 0.5]],
    ['that ends inside goes on', v(50, 200), v(50, 20), [0.25, 0.75]],
    ['that begins and ends just inside', v(50, 75), v(50, -75), [0.25, 0.75]],
    ['of half the way', v(50, 50), v(50, -50), []],
    ['beside it', v(150, 200), v(150, -200), []],
    ['that grazes it', v(99.5, 200), v(99.5, -200), []],
    ['that is a tap', v(0, 0), v(3, 0), []],
  ])('%s', (_, a, b, shares) => {
    const parts = cutOutline(square, a, b).map(part => areaOf(part) / areaOf(square))
    expect(parts.sort()).toEqual(shares.map(share => expect.closeTo(share)))
  })
})
