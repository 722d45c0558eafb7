/** Which clumsy drags still mean the right thing and cost nothing, and which are wrong answers. */
import { expect, it } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import picnic from '../../click-event/1292.ts'
import gift from '../../click-event/1305.ts'
import temper from '../../click-event/1308.ts'
import sunset from '../../click-event/1315.ts'
import singer from '../../click-event/1318.ts'
import fireworks from '../../click-event/1319.ts'
import hideout from '../../control-node/1222.ts'
import buyer from '../../finish-flag/606.ts'
import melon from '../../finish-flag/725.ts'
import spicy from '../../finish-flag/1010.ts'
import heroes from '../../scene-state/876.ts'
import key from '../../scene-state/914.ts'
import bees from '../../scene-state/1025.ts'
import letter from '../../scene-state/1164.ts'
import faces from '../../slot-mark/1044.ts'
import type { LevelFile } from '../file.ts'
import { points } from '../scene/points.ts'
import type { Finger } from '../test/finger.ts'
import { play } from '../test/play.ts'

// biome-ignore lint/suspicious/noExplicitAny: each level has nodes of its own
type Play = (f: Finger, n: any) => void

/** Brings a thing beside another until their boxes overlap by 10 units. */
const touch = (f: Finger, thing: Node, other: Node) => f.drag(thing, [other.x - (other.width + thing.width) / 2 + 10, other.y])

/** Plays gestures that do not solve the level, and returns how many hearts they cost. */
function heartsLost(file: LevelFile, run: Play) {
  const game = play(file)
  run(game.finger, game.nodes)
  game.stage.skip(1)
  // A drag that solves the level would cost no heart either, so this keeps a zero from passing for
  // the wrong reason.
  expect(game.count('game_success1')).toBe(0)
  game.close()
  // The tally can still be read after the level is closed.
  return game.count('wrong')
}

// With boxes 100 and 60 wide, `touch` lets go 70 units to the left of the other's middle: (100 +
// 60) / 2 - 10. That is contact, but hardly an answer.
it.each<[string, LevelFile, Play]>([
  ['sunglasses that only touch the singer', singer, (f, n) => touch(f, n.sunglasses1, n.human1)],
  ['a magnet that only touches the pocket', key, (f, n) => touch(f, n.magnetNode, n.pocketNode)],
  ['a pull at a melon that lies before her', melon, (f, n) => f.swipe(n.bagArray[1], 0, 120)],
  ['a sun let go over the banner before which it hung', sunset, (f, n) => f.drag(n.sun, [40, 100])],
  ['a pepper that is still on its painting', spicy, (f, n) => f.swipe(n.pepper, 70, -20)],
  ['a fire that was only lifted', temper, (f, n) => f.swipe(n.fire1, 40, 0)],
])('costs nothing: %s', (_, file, run) => {
  expect(heartsLost(file, run)).toBe(0)
})

// The water overlaps the singer by the same 10 units as the sunglasses in the table above, yet it
// costs a heart: the verdict depends on the thing, not on the overlap alone.
it.each<[string, LevelFile, Play]>([
  ['water that touches her', singer, (f, n) => touch(f, n.water, n.human1)],
  ['a bat given to a boy who stands on its way', bees, (f, n) => f.drag(n.bat, n.qiang)],
  ['a bag given to a boy who could be carried himself', letter, (f, n) => f.drag(n.bag3, n.man1)],
  ['a sun given to the host', sunset, (f, n) => f.drag(n.sun, n.human1)],
  [
    'two faces that change places, one of them right now',
    faces,
    (f, n) => {
      // Puts each face on the root with its own index. The row expects one heart in all, so these
      // drags must cost nothing.
      for (const [i, mark] of n.marks.entries()) f.drag(mark, n.markRoots[i])
      f.wait(1)
      // Face 0 leaves root 0 for root 3. However many faces this moves, it must count as one wrong
      // answer.
      f.drag(n.marks[0], n.markRoots[3])
    },
  ],
])('costs a heart: %s', (_, file, run) => {
  expect(heartsLost(file, run)).toBe(1)
})

// Each row drags the pair in one direction; the level's own `solve` may then do the rest.
it.each<[string, LevelFile, Play]>([
  ['the blank paper to its mark', gift, (f, n) => f.drag(n.paper1, n.hundred)],
  ['the carton to the teacher who hides in it', hideout, (f, n) => f.drag(n.carton, n.laoshi)],
  ['the matchbox to the match', fireworks, (f, n) => f.drag(n.matchBox, n.match1)],
  ['the bag to what is to be packed', picnic, (f, n) => f.drag(n.bag1, n.food)],
])('both ways: %s', (_, file, run) => {
  const game = play(file)
  run(game.finger, game.nodes)
  game.stage.skip(1)
  // The drag may have finished the level already, and then the solution must not be played on top
  // of it.
  if (!game.level.isEnd) file.solve(game.finger, game.nodes)
  // Leaves time for the ending, so that `game_success2` is counted, and exactly once.
  game.stage.skip(8)
  expect(game.count('wrong')).toBe(0)
  expect(game.count('game_success2')).toBe(1)
  game.close()
})

it.each<[string, LevelFile, Play]>([
  ['the boy is gripped by his raised hand', buyer, (f, { bagArray: [boy] }) => f.draw(boy, points('-113,-134 280,0'))],
  [
    'the baby is tapped on his fist, in a scene that takes strokes itself',
    heroes,
    (f, n) => {
      // The scene gets a stroke of its own first, so the tap that follows is tested in a scene
      // that has already taken one.
      f.swipe(n.content, -220, 0)
      // A single point makes this a tap without any way.
      f.draw(n.championNode, [[205, -205]])
    },
  ],
])('what reaches beyond a box belongs to its person: %s', (_, file, run) => {
  const game = play(file)
  run(game.finger, game.nodes)
  game.stage.skip(1)
  expect(game.count('wrong')).toBe(0)
  // Without this, a touch that reached nobody would pass too, as it costs no heart either.
  expect(game.level.isEnd).toBe(true)
  game.close()
})
