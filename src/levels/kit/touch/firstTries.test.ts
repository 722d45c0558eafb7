/** What new players do first, whether they know the answer or not: it counts, or it gets feedback. */
import { expect, it } from 'vitest'
import { type Node, STEP, type Vec } from '../../../engine/index.ts'
import wings from '../../click-event/937.ts'
import duck from '../../click-event/1047.ts'
import swiped from '../../click-event/1239.ts'
import dream from '../../click-event/1288.ts'
import studying from '../../click-event/1390.ts'
import throwIn from '../../control-node/1227.ts'
import blackboard from '../../control-node/1241.ts'
import curtain from '../../control-node/1242.ts'
import tugOfWar from '../../control-node/1246.ts'
import chalkThief from '../../control-node/1247.ts'
import sand from '../../finish-flag/313.ts'
import owl from '../../finish-flag/326.ts'
import sixFingers from '../../finish-flag/523.ts'
import album from '../../prop-array/1144.ts'
import glasses from '../../prop-array/1161.ts'
import teacher from '../../prop-array/1162.ts'
import boots from '../../scene-state/955.ts'
import bamboo from '../../scene-state/968.ts'
import bat from '../../scene-state/1025.ts'
import squadron from '../../scene-state/1103.ts'
import scanner from '../../scene-state/1104.ts'
import submarine from '../../scene-state/1106.ts'
import magazine from '../../scene-state/1122.ts'
import patch from '../../scene-state/1177.ts'
import wool from '../../scene-state/1283.ts'
import wall from '../../scene-state/1301.ts'
import bags from '../../scene-state/1338.ts'
import type { LevelFile } from '../file.ts'
import { points } from '../scene/points.ts'
import { play, solved } from '../test/play.ts'

type Line = ReturnType<typeof points>

/** Moves in each piece of a stroke, however long it is. */
const MOVES = 4

/** Plays strokes that are given as points, without knowing any nodes. */
function hand(file: LevelFile) {
  const game = play(file)
  const { stage, root } = game
  const touch = (phase: 'start' | 'move' | 'end', { x, y }: Vec) => {
    stage.touch(phase, 1, x, y)
    stage.step()
  }
  const draw = (line: Line) => {
    const [first, ...rest] = line.map(([x, y]) => root.toWorld({ x, y })) as [Vec, ...Vec[]]
    let point = first
    touch('start', point)
    for (const to of rest) {
      for (let i = 1; i <= MOVES; i++)
        touch('move', { x: point.x + ((to.x - point.x) * i) / MOVES, y: point.y + ((to.y - point.y) * i) / MOVES })
      point = to
    }
    touch('end', point)
    stage.skip(0.7)
  }
  return { game, draw }
}
/** Carries the eraser to its target and rubs to and fro; between two such strokes the eraser goes home. */
const rubbing = points(`235,-375 ${'70,-155 230,-155 '.repeat(9).trim()}`)
const rows = (x: number, ...heights: number[]) => heights.map(y => points(`${-x},${y} ${x},${y}`))

it.each<[string, LevelFile, Line[], hearts: number, isSolved: boolean]>([
  ['fog wiped with quick strokes from beside it', dream, rows(330, 130, 60, 0), 0, true],
  [
    'fog wiped from where it hid somebody, and again from there',
    dream,
    [points('30,60 270,60 270,140 -270,140'), points('30,60 -270,60 -270,-10 270,-10')],
    0,
    true,
  ],
  ['a cover wiped off stroke by stroke', magazine, rows(200, 0, -80, -160, -240, -320), 0, true],
  ['a cover over which a thing is carried', magazine, [points('270,-370 -200,-100 200,0 -200,-300 200,-200 -200,0')], 1, false],
  ['sand dug from beside it, then a tap on the owner', sand, [points('40,-320 290,-340'), points('160,0')], 0, true],
  ['bare sand tapped', sand, [points('150,-330')], 0, false],
  ['a sun pushed out and brought back', owl, [points('-225,125 -330,125 -215,125')], 0, false],
  ['the sun pulled down', owl, [points('-225,125 -225,0')], 0, true],
  ['the sun pulled down behind the boy', owl, [points('-225,125 -225,-250')], 0, true],
  ['the sun pulled onto the tree by its rim', owl, [points('-225,180 20,75')], 0, false],
  ['a body pulled to its beak', duck, [points('70,-85 225,-365')], 0, false],
  ['a stroke up from the words of who waits below', squadron, [points('-25,-330 -25,-200')], 0, true],
  ['a teacher sent out over the lower edge', teacher, [points('-205,-100 -205,-500')], 0, true],
  [
    'arrows on a blackboard tapped, then the sleeper',
    blackboard,
    [points('185,55'), points('185,55'), points('0,-285')],
    0,
    true,
  ],
  ['a rope pulled tug by tug', tugOfWar, [points('90,-262 170,-262'), points('90,-262 170,-262')], 0, true],
  ['a pocket shaken', chalkThief, [points('220,-240 220,-180 220,-240 220,-180 220,-240')], 0, true],
  ['wings pulled off a chick, then given back', wings, [points('100,-60 -190,-100'), points('180,110 -190,-100')], 0, true],
  [
    'a boot pulled off, the mask once on',
    boots,
    [points('235,-360'), points('140,100 320,100'), points('240,100 30,-70'), points('77,-322 -240,-200')],
    0,
    true,
  ],
  [
    'a branch broken off by its middle',
    bamboo,
    [points('-160,-20 0,-250'), points('-330,300'), points('-130,-350 0,-280'), points('-20,-50 235,-130')],
    0,
    true,
  ],
  ['a card drawn through its reader', swiped, [points('-195,-355 330,-260')], 0, true],
  ['a ball thrown by hand at a basket too high', throwIn, [points('222,-278 -150,80')], 0, false],
  ['sunglasses pushed up onto his forehead', glasses, [points('0,-166 0,-116')], 0, true],
  ['a page turned by its corner', album, [points('90,-270 -110,-70')], 0, true],
  ['a curtain drawn the other way', curtain, [points('-200,40 -60,40')], 0, true],
  ['an eraser rubbed over a wolf, time and again', wool, [rubbing, rubbing], 0, true],
  ['a bat that is only tapped', bat, [points('85,-385')], 0, false],
  [
    'a button pulled down over the card’s edge, then the one beneath',
    submarine,
    [points('40,-385 40,-520'), points('52,-390')],
    0,
    true,
  ],
  ['a pupil pulled to his books', studying, ['-225,-360', '0,-380', '225,-360'].map(to => points(`0,-60 ${to}`)), 0, true],
  ['a pupil tapped who is to learn', studying, [points('0,-60')], 1, false],
  ['a wall stroked upwards', wall, [points('90,-250 90,0')], 0, false],
  ['a wall stroked upwards, then down', wall, [points('90,-250 90,0'), points('90,-50 90,-250')], 0, true],
  ['a wall pressed down in short strokes', wall, ['90,-100 90,-135', '90,-100 90,-135'].map(points), 0, true],
  [
    'a thumb folded and raised again, then three fingers folded',
    sixFingers,
    ['-135,-160', '-40,-205', '-92,-11', '-30,5', '33,-6'].map(points),
    0,
    true,
  ],
  ['a scan frame pulled to a face by its glass', scanner, [points('-20,95'), points('-20,-125 -222,-150')], 0, true],
  ['a guess at bags that lack a word', bags, [points('85,-320')], 1, false],
  ['a pen that is to write on torn homework', patch, [points('-265,-380 -60,-165')], 1, false],
])('%s', (_, file, lines, hearts, isSolved) => {
  const { game, draw } = hand(file)
  for (const line of lines) draw(line)
  game.stage.skip(8, () => solved(game))
  expect(game.count('wrong')).toBe(hearts)
  expect(solved(game)).toBe(isSolved)
  game.close()
})

it('gives a little where nobody listens, and only there', () => {
  const { game } = hand(glasses)
  const { mother, propArray } = game.nodes as unknown as { mother: Node; propArray: Node[] }
  const giving = (node: Node) => {
    const { x, y } = node.toWorld()
    game.stage.touch('start', 1, x, y)
    game.stage.skip(3 * STEP)
    const gives = node.isPressed
    game.stage.touch('end', 1, x, y)
    game.stage.skip(0.5)
    return [gives, node.isPressed]
  }
  expect([giving(mother), giving(propArray[1]!)]).toEqual([
    [true, false],
    [false, false],
  ])
  game.close()
})
