/** Tests levels with pages to turn, lines to draw, rewarded videos, or pieces that can be taken away again. */
import { afterEach, expect, it, vi } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import { common } from '../../../framework/common.ts'
import { testScene } from '../../../framework/testScene.ts'
import couples from '../../click-event/1171.ts'
import heart from '../../finish-flag/842.ts'
import door from '../../finish-flag/849.ts'
import bubble from '../../finish-flag/851.ts'
import sheep from '../../finish-flag/1006.ts'
import clay from '../../finish-flag/1057.ts'
import chests from '../../finish-flag/1066.ts'
import hotPot from '../../finish-flag/1098.ts'
import { play } from '../test/play.ts'

const open = (file: typeof sheep) => {
  const game = play(file)
  return { game, n: game.nodes as unknown as Record<string, Node> }
}

it.each([
  [-10, 0, 1],
  [-50, 0, 0],
  [-51, -750, 0],
  [51, 0, 0],
])('a stroke of %i px on a sheep moves its page to %i and gives %i wrong marks', (way, x, wrong) => {
  const { game, n } = open(sheep)
  game.finger.swipe(n.round!, way, 0)
  game.stage.skip(0.5)
  expect([Math.round(n.page1!.x), game.count('wrong')]).toEqual([x, wrong])
  game.close()
})

it('a line to the wrong pupil takes the finished ones with it', () => {
  const { game, n } = open(couples)
  const lines = game.nodes['lines' as never] as Node[]
  const shown = () => lines.filter(line => line.active).length
  game.finger.drag(n.boy1!, n.girl1!)
  game.finger.drag(n.boy2!, [0, -145])
  expect([shown(), game.count('wrong')]).toEqual([1, 0])
  game.finger.drag(n.boy2!, n.girl1!)
  expect([shown(), game.count('wrong')]).toEqual([0, 1])
  game.close()
})

afterEach(() => {
  vi.restoreAllMocks()
  common.gameScene = undefined
})

it.each([
  ['a bouquet', heart, 'cashBouquet'],
  ['a strong man', door, 'magnet'],
  ['a crab', bubble, 'crab'],
] as const)('%s solves its level once the video was watched', (_, file, thing) => {
  vi.spyOn(common, 'getConditionByTag').mockReturnValue(true)
  let watched = () => {}
  common.gameScene = testScene({
    lookVideo(then) {
      watched = () => then?.(1)
    },
  })
  const { game, n } = open(file)
  game.finger.tap(n[thing]!)
  game.stage.skip(3)
  expect(game.events).toEqual([])
  watched()
  game.stage.skip(5)
  expect([game.count('game_success2'), game.count('wrong')]).toEqual([1, 0])
  game.close()
})

it('a clay part taken off its spot again does not count', () => {
  const { game } = open(clay)
  const { pieces, spots } = game.nodes as unknown as Record<string, Node[]>
  const put = (i: number, ...to: Parameters<typeof game.finger.drag>[1][]) => game.finger.drag(pieces![i]!, ...to)
  put(0, spots![0]!)
  put(0, [-250, -400])
  put(1, spots![1]!)
  put(2, spots![2]!)
  game.stage.skip(3)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual([0, 0])
  put(0, spots![0]!)
  game.stage.skip(3)
  expect(game.count('game_success1')).toBe(1)
  game.close()
})

it('two fingers open the cupboard; one and a thumb that rests at the edge only show who lives there', () => {
  const { game, n } = open(chests)
  const thumb = game.root.toWorld({ x: 346, y: -60 })
  game.stage.touch('start', 9, thumb.x, thumb.y)
  game.finger.swipe(n.cupboard!, 60, 0)
  game.stage.skip(1)
  expect([n.cupboard!.active, n.box!.active]).toEqual([true, false])
  game.finger.pinch(n.cupboard!, 40, 120)
  game.stage.skip(1)
  expect([n.cupboard!.active, n.box!.active, game.count('wrong')]).toEqual([false, true, 0])
  game.close()
})

it('whatever misses the hot pot starts it anew, with an empty pot', () => {
  const { game, n } = open(hotPot)
  const things = game.nodes['things' as never] as Node[]
  const caught = () => things.filter(one => one.parent === n.pot).length
  game.stage.skip(1.1)
  // The first thing is caught, the second falls beside the pot.
  game.stage.skip(5, () => {
    n.pot!.x = things[0]!.x
    return caught() === 1
  })
  game.stage.skip(5, () => {
    n.pot!.x = things[1]!.x > 0 ? -226 : 226
    return game.count('wrong') === 1
  })
  expect([caught(), game.count('wrong')]).toEqual([1, 1])
  game.stage.skip(1)
  expect([caught(), n.pot!.x, things.filter(one => one.active).length]).toEqual([0, 0, 0])
  game.stage.skip(1)
  expect(things[0]!.active).toBe(true)
  game.close()
})
