/** Tests the puzzle mechanics with options that no or few levels use, and at the limits of their rules. */
import { expect, it } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import type { LevelFile } from '../file.ts'
import { points } from '../scene/points.ts'
import { examine } from '../test/check.ts'
import { noTexts, play } from '../test/play.ts'
import { composing } from './composing.ts'
import { cutPicture } from './jigsawCut.ts'
import { matching } from './matching.ts'
import { oneStroke } from './oneStroke.ts'
import { painting } from './painting.ts'
import { search } from './search.ts'
import { speller } from './speller.ts'

const scene = {}
const wide = [0, 1, 2, 3, 4].map(i => [{ box: [-290 + i * 116, -180, 116, 360] as const }])

const levels: Record<string, () => LevelFile> = {
  'two glasses over a thing larger than a lens': () =>
    search(1, {
      ...noTexts,
      scene,
      who: 'lin',
      look: {},
      glasses: 2,
      weapons: [
        ['sword', -60, -100, 190],
        ['rock', 60, 40, 60],
      ],
    }),
  'a hurt place': () => search(2, { ...noTexts, scene, who: 'lin', look: {}, wound: ['adhesive-bandage', 20, -100, 70] }),
  'a painting of five colours': () =>
    painting(3, {
      ...noTexts,
      scene,
      colours: ['#3BD7B8', '#FFB468', '#3C321E', '#B45A32', '#8AD7E3'],
      order: [3, 0, 1, 4, 2],
      areas: wide,
    }),
  'one pair with a guiding hand': () => matching(4, { ...noTexts, scene, rows: ['一+大=天'], guided: true }),
  'four pairs, two of them alike': () =>
    matching(5, { ...noTexts, scene, rows: ['木+对=树', '日+月=明', '田+木=果', '木+木=林'] }),
  'a character of three parts': () => composing(6, { ...noTexts, scene, character: '品' }),
  'a word of five letters, some twice': () => speller(7, { ...noTexts, scene, picture: {}, word: 'apple' }),
  'a stroke past a wrong point, shown by a hand': () =>
    oneStroke(8, {
      ...noTexts,
      scene,
      after: {},
      path: points('-100,0 100,0 0,-200 -100,0'),
      wrong: points('0,-80'),
      guided: true,
    }),
}

it.each(Object.entries(levels))('%s', (_, make) => {
  const file = make()
  expect(examine(file, { hands: 4, random: 10 }).complaints).toEqual([])
})

it.each(['two taps', 'a line from beside one to beside the other'])('a match by %s', how => {
  const game = play<Record<'left' | 'right', [Node]>>(matching(1, { ...noTexts, scene, rows: ['一+大=天'] }))
  const { left, right } = game.nodes
  if (how === 'two taps') for (const tile of [right[0], left[0]]) game.finger.tap(tile)
  else game.finger.draw(left[0], points(`${left[0].x + 95},${left[0].y} ${right[0].x - 95},${right[0].y}`))
  game.stage.skip(4)
  expect(game.count('game_success1')).toBe(1)
  game.close()
})

it('finds only what lies under the lens, not under its handle', () => {
  const game = play<Record<'glass' | 'ticks', Node[]>>(
    search(1, { ...noTexts, scene, who: 'lin', look: {}, weapons: [['sword', 60, -100, 60]] }),
  )
  const { glass, ticks } = game.nodes
  for (const [y, found] of [
    [0, false],
    [-100, true],
  ] as const) {
    game.finger.drag(glass[0]!, [20, y])
    game.stage.skip(0.5)
    expect(ticks[0]!.active).toBe(found)
  }
  game.close()
})

it('knows which pieces of a picture touch', () => {
  const pieces = cutPicture({
    width: 380,
    height: 290,
    rows: [
      [0.42, 0.78],
      [0.24, 0.62],
    ],
    edge: 'torn',
  })
  expect(pieces.map(piece => piece.links)).toEqual([
    [1, 3, 4],
    [0, 2, 4, 5],
    [1, 5],
    [0, 4],
    [0, 1, 3, 5],
    [1, 2, 4],
  ])
})
