/** Tests which strokes draw a figure, and what a stroke costs that was broken off. */
import { expect, it } from 'vitest'
import { GameData } from '../../../data/index.ts'
import { points } from '../scene/points.ts'
import { noTexts, play } from '../test/play.ts'
import { drawTaken } from '../test/taken.ts'
import { oneStroke } from './oneStroke.ts'

const scene = {}

const triangle = '-100,0 100,0 0,-200 -100,0'
const stairs = '-100,0 -30,0 -30,-200 200,-200'
it.each([
  ['beside its dots', triangle, '-130,-20 120,30 20,-235 -90,30', true],
  ['from the middle of a line, round to there', triangle, '0,0 100,0 0,-200 -100,0 0,0', true],
  ['with the pencil fetched from beside the figure', stairs, '-200,160 -100,0 -30,0 -30,-200 200,-200', true],
  ['that passes another dot on its way to the first', stairs, '-200,-330 -30,-200 -100,0 -30,0 -30,-200 200,-200', true],
  ['with a line left out', triangle, '-100,0 100,0 0,-200', false],
  ['with a line drawn twice', triangle, '-100,0 100,0 -100,0 0,-200 100,0', false],
])('one stroke %s', (_, path, drawn, isRight) => {
  const game = play(oneStroke(1, { ...noTexts, scene, after: {}, path: points(path) }))
  game.finger.draw(game.nodes['paper' as never], points(drawn))
  game.stage.skip(3)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual(isRight ? [1, 0] : [0, 1])
  game.close()
})

const half = '-100,150 -100,0 100,0 50,-100'
const whole = '-100,150 -100,0 100,0 0,-200 -100,0'
const [loop, otherLoop] = ['0,0 200,100 200,-100 0,0', '0,0 -200,100 -200,-100 0,0']
const glass = '-3,0 -63,-66 -3,-132 57,-66 -3,0 87,90'
const glasses = '111,144 183,120 213,0 273,-66 213,-132 153,-66 213,0 87,90 -3,0 57,-66 -3,-132 -63,-66 -3,0'
it.each([
  ['and a whole one begun at once', [half, whole], [1, 1]],
  ['for the last heart: the level rests', [half, whole], [0, 1], 0],
  ['and another one: one heart for both', [half, half], [0, 1]],
  ['and whoever goes on hammering pays for every second one', [half, half, half, half], [0, 2]],
  ['and taken up again where it ended', [half, '50,-100 0,-200 -100,0'], [1, 0]],
  ['at a dead end, where a whole one begins', ['100,0 -100,0 -100,150', whole], [1, 1]],
  ['where another way through begins, and that one drawn whole', [glass, glasses], [1, 1], 60, glasses],
  ['for the last heart, but the next one whole by itself', [glass, glasses], [1, 0], 1, glasses],
  ['where it began, and taken up again there', [loop, otherLoop], [1, 0], 60, `${loop} ${otherLoop}`],
  ['by the phone, and a whole one begun at once', [`${half} taken`, whole], [1, 0]],
  ['by the phone, and another one by hand', [`${half} taken`, half], [0, 1]],
] as const)('a stroke broken off %s', (_, strokes, outcome, hearts: number = 60, path: string = whole) => {
  GameData.GetInstance().setLoveCount(hearts)
  const game = play(oneStroke(1, { ...noTexts, scene, after: {}, path: points(path) }))
  for (const stroke of strokes) {
    if (stroke.endsWith(' taken')) drawTaken(game, stroke.replace(' taken', ''))
    else game.finger.draw(game.nodes['paper' as never], points(stroke))
    game.stage.skip(0.3)
  }
  game.stage.skip(3)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual(outcome)
  game.close()
})
