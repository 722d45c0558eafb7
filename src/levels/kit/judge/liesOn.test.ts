import { expect, it } from 'vitest'
import { Node } from '../../../engine/index.ts'
import boy from '../../click-event/1349.ts'
import { play } from '../test/play.ts'
import { isPutOn, liesOn, thingsUnder } from './liesOn.ts'

const thing = (x: number, y: number, width: number, height = width) => Object.assign(new Node(), { width, height }).at(x, y)

it.each([
  ['beside the edge', thing(85, 0, 100), thing(0, 0, 100), false],
  ['a little over the edge', thing(75, 0, 100), thing(0, 0, 100), true],
  ['corner on corner', thing(70, 70, 100), thing(0, 0, 100), false],
  ['small on large, near the rim', thing(320, 0, 100), thing(0, 0, 600), true],
  ['large over small', thing(0, 190, 400), thing(0, 0, 40), true],
  ['a bar across another', thing(0, 0, 400, 20), thing(0, 0, 20, 400), true],
  ['a mere point', thing(40, 0, 0), thing(0, 0, 100), true],
  ['a point beside it', thing(60, 0, 0), thing(0, 0, 100), false],
])('%s', (_, node, other, on) => {
  expect([liesOn(node, other), liesOn(other, node)]).toEqual([on, on])
})

it('names what lies most beneath first, and nothing hidden', () => {
  const [near, nearer, hidden] = [thing(-60, 0, 100), thing(40, 0, 100), thing(0, 0, 100)]
  hidden.active = false
  expect(thingsUnder(thing(0, 0, 100), [near, nearer, hidden])).toEqual([nearer, near])
})

it('is taken by a raised hand, though it lies beside the figure', () => {
  const game = play<Record<'human1' | 'bag', Node>>(boy)
  const { human1, bag } = game.nodes
  const taken = [110, 250].map(x => {
    bag.at(x, -55)
    return [liesOn(bag, human1), isPutOn(bag, human1, bag.toWorld())]
  })
  expect(taken).toEqual([
    [false, true],
    [false, false],
  ])
  game.close()
})
