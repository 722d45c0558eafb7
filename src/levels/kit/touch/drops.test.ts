/** A drop counts on all that is drawn of its target, and a tap or a nudge does not solve a drag. */
import { expect, it } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import bridge from '../../click-event/947.ts'
import fireworks from '../../click-event/1319.ts'
import satchel from '../../click-event/1349.ts'
import exam from '../../click-event/1409.ts'
import carton from '../../control-node/1222.ts'
import sweat from '../../control-node/1223.ts'
import race from '../../control-node/1245.ts'
import cold from '../../finish-flag/309.ts'
import deep from '../../finish-flag/474.ts'
import heatwave from '../../finish-flag/522.ts'
import glove from '../../finish-flag/652.ts'
import clouds from '../../finish-flag/730.ts'
import mosquito from '../../finish-flag/731.ts'
import medicine from '../../finish-flag/743.ts'
import lamb from '../../finish-flag/1009.ts'
import chests from '../../finish-flag/1066.ts'
import redLight from '../../prop-array/1148.ts'
import syringe from '../../scene-state/929.ts'
import general from '../../scene-state/1017.ts'
import smash from '../../scene-state/1105.ts'
import sunburn from '../../scene-state/1124.ts'
import homework from '../../scene-state/1177.ts'
import heat from '../../scene-state/1282.ts'
import shoes from '../../scene-state/1285.ts'
import keeper from '../../scene-state/1299.ts'
import tongue from '../../scene-state/1360.ts'
import type { LevelFile } from '../file.ts'
import { points } from '../scene/points.ts'
import type { Finger } from '../test/finger.ts'
import { play, solved } from '../test/play.ts'

// biome-ignore lint/suspicious/noExplicitAny: each level has nodes of its own
type Play = (f: Finger, n: any) => void
const outcomeOf = (file: LevelFile, run: Play) => {
  const game = play(file)
  run(game.finger, game.nodes)
  game.stage.skip(8, () => solved(game))
  const outcome = { isSolved: solved(game), hearts: game.count('wrong') }
  game.close()
  return outcome
}

it.each<[string, LevelFile, Play]>([
  ['a title high on the water', bridge, (f, n) => f.drag(n.man.parent.child('title'), [0, -40])],
  ['a word pulled on beyond its button and the card', smash, (f, n) => [f.drag(n.textNode, [0, -480]), f.tap(n.attackBtnNode)]],
  ['a bottle over his head', sweat, (f, n) => f.drag(n.water, [88, 45])],
  ['the rim of the deepest water', deep, (f, n) => f.draw(n.spot, points('320,-305 320,-305'))],
  ['a glove given to her, not to her hand', glove, (f, n) => [f.drag(n.bagArray[1], [-190, -180]), f.tap(n.jumpBtn)]],
  ['clouds high over the field', clouds, (f, n) => [f.drag(n.bagArray[0], [-40, 60]), f.drag(n.bagArray[1], [60, 60])]],
  ['a light before his face', redLight, (f, n) => f.drag(n.light, [-80, -200])],
  ['the sun in the corner', heat, (f, n) => f.drag(n.m1, [300, 250])],
  ['shoes beside his feet', shoes, (f, n) => f.drag(n.m2, [115, -330])],
  ['a bear beside the post', keeper, (f, n) => [f.drag(n.m4, [265, 5]), f.wait(0.5), f.tap(n.kickBtn)]],
  ['a flame at the railing', tongue, (f, n) => f.drag(n.m2, [40, -300])],
  [
    'a sword with its hilt at his side',
    general,
    (f, n) => {
      f.tap(n.grassNode)
      f.draw(n.swordNode1, points('-285,-397 60,-160'))
      f.drag(n.sadddleNode, n.horseNode1)
      f.drag(n.horseNode2, n.hero)
    },
  ],
  ['pupils who let him pass', exam, (f, n) => [f.drag(n.human2, [-210, -190]), f.drag(n.human3, [210, -200])]],
])('%s will do', (_, file, run) => {
  expect(outcomeOf(file, run)).toEqual({ isSolved: true, hearts: 0 })
})

/** Each row: a level, what is done in it first, and the thing that is then tapped and nudged. */
it.each<[string, LevelFile, Play, (n: Record<string, Node>) => Node]>([
  ['the teacher', carton, () => {}, n => n.laoshi!],
  ['the runner', race, () => {}, n => n.runner!],
  ['the scrap of paper', homework, () => {}, n => n.nevusNode!],
  ['the sun', sunburn, () => {}, n => n.sunNode!],
  ['the full syringe', syringe, (f, n) => f.drag(n.syringeNode1, n.bottleNode1), n => n.syringeNode1!],
  ['the burning match', fireworks, (f, n) => f.drag(n.match1, n.matchBox), n => n.match2!],
  ['the packed satchel', satchel, (f, n) => f.drag(n.homework, n.bag), n => n.bag!],
])('%s is not brought anywhere by a tap or a nudge', (_, file, first, thing) => {
  for (const [x, y] of [
    [0, 0],
    [42, 42],
    [42, -42],
    [-42, 42],
    [-42, -42],
    [0, 59],
    [59, 0],
    [-59, 0],
  ] as const) {
    const { isSolved } = outcomeOf(file, (f, n) => {
      first(f, n)
      f.wait(0.7)
      if (x || y) f.swipe(thing(n), x, y)
      else f.tap(thing(n))
    })
    expect(isSolved, `moved by ${x},${y}`).toBe(false)
  }
})

it('what is taken again after a wrong drop stays in the hand', () => {
  const game = play<{ bagArray: [Node, Node]; baby: Node }>(mosquito)
  const { bagArray, baby } = game.nodes
  const lollipop = bagArray[1]
  game.finger.drag(lollipop, baby)
  const place = lollipop.pos
  const lift = game.finger.press(lollipop)
  game.finger.wait(0.6)
  expect(lollipop.pos).toEqual(place)
  lift()
  game.finger.wait(0.6)
  expect(lollipop.pos).toEqual(game.level.home(lollipop))
  game.close()
})

it('what is taken again is at home once the level has been put back after the wrong answer', () => {
  const game = play<{ keys: [Node]; chests: [Node, Node] }>(chests)
  const [key] = game.nodes.keys
  game.finger.drag(key, game.nodes.chests[1])
  const lift = game.finger.press(key)
  game.finger.wait(0.6)
  expect(key.pos).toEqual(game.level.home(key))
  lift()
  game.close()
})

it.each<[string, LevelFile, (n: Record<string, Node> & { bagArray: Node[] }) => [thing: Node, taker: Node]]>([
  ['judged by the level', heatwave, n => [n.bagArray[0]!, n.bagArray[3]!]],
  ['judged while it is held', cold, n => [n.cloudNode!, n.mountainNode!]],
  ['judged at a touch', medicine, n => [n.bagArray[1]!, n.baby!]],
  ['marked elsewhere', lamb, n => [n.rope!, n.wolf!]],
])('what is taken again after a wrong drop, and hardly moved, costs no second heart: %s', (_, file, pick) => {
  const game = play<Record<string, Node> & { bagArray: Node[] }>(file)
  const [thing, taker] = pick(game.nodes)
  game.finger.drag(thing, taker)
  game.finger.wait(0.4)
  const { x, y } = thing.toWorld()
  game.stage.touch('start', 1, x, y)
  game.finger.wait(0.6)
  game.stage.touch('move', 1, x + 40, y)
  game.stage.touch('end', 1, x + 40, y)
  game.finger.wait(2)
  expect(game.count('wrong')).toBe(1)
  game.close()
})
