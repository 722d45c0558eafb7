/*
 * Strokes over a sheep and checks the page's place and the wrong marks.
 */
import { expect, it } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import sheep from '../../finish-flag/1006.ts'
import { play } from '../test/play.ts'

// The limit is sharp: 50 px turns nothing, 51 does. To the right the first page stays, being
// already there.
it.each([
  [-10, 0, 1],
  [-50, 0, 0],
  [-51, -750, 0],
  [51, 0, 0],
])('a stroke of %i px on a sheep moves its page to %i and gives %i wrong marks', (distance, x, wrong) => {
  const game = play<Record<'round' | 'page1', Node>>(sheep)
  const { round, page1 } = game.nodes
  game.finger.swipe(round, distance, 0)
  game.stage.skip(0.5)
  expect(Math.round(page1.x)).toBe(x)
  expect(game.count('wrong')).toBe(wrong)
  game.close()
})
