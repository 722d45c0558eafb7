/** Tests the puzzle mechanics with options that no or few levels use, and at the limits of their rules. */
import { describe, expect, it, vi } from 'vitest'
import { area } from '../../../art/scene.ts'
import { GameData } from '../../../data/index.ts'
import { msg } from '../../../data/msg.ts'
import { type Node, v } from '../../../engine/index.ts'
import { gameEvents } from '../../../framework/events.ts'
import coats from '../../click-event/1310.ts'
import threeParts from '../../puzzles/1403.ts'
import { type LevelFile, level } from '../file.ts'
import { SlotMark } from '../presets/slotMark.ts'
import { points } from '../scene/points.ts'
import { wordsOf } from '../scene/tiles.ts'
import { examine } from '../test/check.ts'
import { type Game, noTexts, play } from '../test/play.ts'
import { composing } from './composing.ts'
import { areaOf, cutOutline } from './cutOutline.ts'
import { cutPicture } from './jigsawCut.ts'
import { matching } from './matching.ts'
import { oneStroke } from './oneStroke.ts'
import { painting } from './painting.ts'
import { search } from './search.ts'
import { RUDE, speller } from './speller.ts'
import { twoBalls } from './twoBalls.ts'

const scene = {}
const square = points('-100,-100 100,-100 100,100 -100,100')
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

/** Draws a line at whose end the phone cancels the touch. */
function drawTaken({ stage, root }: Game, line: string) {
  const way = points(line).map(([x, y]) => root.toWorld({ x, y }))
  for (const [i, { x, y }] of way.entries()) {
    stage.touch(i === 0 ? 'start' : 'move', 1, x, y)
    stage.step()
  }
  const { x, y } = way.at(-1)!
  stage.touch('cancel', 1, x, y)
  stage.step()
}

it.each(Object.entries(levels))('%s', (_, make) => {
  const file = make()
  expect(examine(file, { hands: 4, random: 10 }).complaints).toEqual([])
})

it('equal parts of a character may change places', () => {
  const game = play(composing(1, { ...noTexts, scene, character: '森' }))
  const { parts } = game.nodes as unknown as { parts: Node[] }
  game.file.solve(game.finger, { ...game.nodes, parts: [parts[0], parts[2], parts[1]] } as never)
  game.stage.skip(3)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual([1, 0])
  game.close()
})

it('a character is written once all its parts lie in the square', () => {
  const told = Array.from({ length: 12 }, (_, seed) => {
    const game = play(composing(1, { ...noTexts, scene, character: '种' }), { seed: seed + 1 })
    const { parts, submmitBtn, frameRoot } = game.nodes as unknown as { parts: Node[]; submmitBtn: Node; frameRoot: Node }
    game.finger.tap(submmitBtn)
    game.stage.skip(2)
    const empty = [game.count('game_success1'), game.count('wrong')]
    game.finger.drag(parts[0]!, frameRoot)
    game.finger.tap(submmitBtn)
    game.stage.skip(2)
    const half = [game.count('game_success1'), game.count('wrong')]
    game.close()
    return [...empty, ...half].join(' ')
  })
  expect(new Set(told)).toEqual(new Set(['0 1 0 2']))
})

it.each([
  ['as one writes them, each in its half', '吃', '-82,60 82,60', true],
  ['each in its third', '哪', '-110,60 0,60 110,60', true],
  ['a little over the edge', '思', '0,175 0,-60', true],
  ['one higher than the other', '吃', '-82,100 82,20', true],
  ['changed over', '吃', '82,60 -82,60', false],
  ['with the upper one somewhat aside', '森', '-30,120 -90,0 70,10', true],
  ['with two of three at one side', '森', '-90,60 60,120 60,0', false],
  ['in a heap', '吃', '0,60 0,60', false],
] as const)('parts of a character %s', (_, character, places, isRight) => {
  const game = play(composing(1, { ...noTexts, scene, character }))
  const { parts, submmitBtn } = game.nodes as unknown as { parts: Node[]; submmitBtn: Node }
  points(places).forEach((place, i) => {
    game.finger.drag(parts[i]!, place)
  })
  game.finger.tap(submmitBtn)
  game.stage.skip(3)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual(isRight ? [1, 0] : [0, 1])
  game.close()
})

it.each(['two taps', 'a line from beside one to beside the other'])('a match by %s', how => {
  const game = play(matching(1, { ...noTexts, scene, rows: ['一+大=天'] }))
  const { left, right } = game.nodes as unknown as Record<'left' | 'right', [Node]>
  if (how === 'two taps') for (const tile of [right[0], left[0]]) game.finger.tap(tile)
  else game.finger.draw(left[0], points(`${left[0].x + 95},${left[0].y} ${right[0].x - 95},${right[0].y}`))
  game.stage.skip(4)
  expect(game.count('game_success1')).toBe(1)
  game.close()
})

it('characters are carried into the row, and go back at a touch', () => {
  const game = play(speller(1, { ...noTexts, scene, picture: {}, word: '雪人', spare: '冰火' }))
  const { items, blanks } = game.nodes as unknown as Record<'items' | 'blanks', Node[]>
  game.finger.drag(items[2]!, blanks[0]!)
  game.finger.tap(blanks[0]!)
  for (const i of [0, 1]) game.finger.drag(items[i]!, blanks[i]!)
  game.stage.skip(5)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual([1, 0])
  game.close()
})

it.each(['duck', 'egg', 'moon'])('random letters fill all tiles, and no swear word can be laid beside %s', word => {
  const file = speller(1, { ...noTexts, scene, picture: {}, word })
  for (let seed = 1; seed <= 100; seed++) {
    const game = play(file, { seed })
    const { items } = game.nodes as unknown as Record<'items', Node[]>
    const letters = items.map(item => wordsOf(item).text)
    expect(letters.join('')).toMatch(/^[a-z]{10}$/)
    const count = (some: readonly string[], letter: string) => some.filter(one => one === letter).length
    const canLay = (rude: string) => [...rude].every(letter => count(letters, letter) >= count([...rude], letter))
    expect(RUDE.filter(canLay)).toEqual([])
    game.close()
  }
})

it('a finger that came down before the tiles were dealt anew types nothing, the next one does', () => {
  const game = play(speller(1, { ...noTexts, scene, picture: {}, word: '雪人', spare: '冰火' }))
  const { items, blanks } = game.nodes as unknown as Record<'items' | 'blanks', Node[]>
  for (const i of [2, 3]) game.finger.tap(items[i]!)
  game.stage.skip(0.3)
  const lift = game.finger.press(items[0]!)
  game.stage.skip(0.5)
  lift()
  const filled = () => blanks.filter(blank => blank.children.length > 1).length
  expect(filled()).toBe(0)
  game.finger.tap(items[0]!)
  expect(filled()).toBe(1)
  game.close()
})

it('a dropper that is carried to the picture drinks where its tip lies', () => {
  const game = play(
    painting(1, { ...noTexts, scene, colours: ['#3BD7B8', '#FFB468', '#3C321E'], order: [1, 2, 0], areas: wide.slice(0, 3) }),
  )
  const { grip } = game.nodes as unknown as Record<'grip', Node>
  game.finger.swipe(grip, 20, 420)
  expect((game.root.script as unknown as { fillTable: number[] }).fillTable).toEqual([-1, 2, 0])
  game.close()
})

it('a dropper goes where one taps, however fast', () => {
  const game = play(
    painting(1, { ...noTexts, scene, colours: ['#3BD7B8', '#FFB468', '#3C321E'], order: [1, 2, 0], areas: wide.slice(0, 3) }),
  )
  game.finger.wait = () => {}
  game.file.solve(game.finger, game.nodes)
  game.stage.skip(6)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual([1, 0])
  game.close()
})

it('the dropper is squeezed at each lift, however fast, and is round again afterwards', () => {
  const game = play(
    painting(1, { ...noTexts, scene, colours: ['#3BD7B8', '#FFB468', '#3C321E'], order: [1, 2, 0], areas: wide.slice(0, 3) }),
  )
  const { board, bulb } = game.nodes as unknown as Record<'board' | 'bulb', Node>
  for (const x of [-232, -116]) game.finger.draw(board, [[x, -25]])
  for (const pause of [0.05, 0.4]) {
    game.stage.skip(pause)
    expect(bulb.scaleX).toBeLessThan(0.8)
  }
  game.stage.skip(0.5)
  expect([bulb.scaleX, bulb.scaleY]).toEqual([1, 1])
  game.close()
})

const triangle = '-100,0 100,0 0,-200 -100,0'
const stairs = '-100,0 -30,0 -30,-200 200,-200'
it.each([
  ['beside its dots', triangle, '-130,-20 120,30 20,-235 -90,30', true],
  ['from the middle of a line, round to there', triangle, '0,0 100,0 0,-200 -100,0 0,0', true],
  ['with the pencil fetched from beside the figure', stairs, '-200,160 -100,0 -30,0 -30,-200 200,-200', true],
  ['that passes another dot on its way to the first', stairs, '-200,-330 -30,-200 -100,0 -30,0 -30,-200 200,-200', true],
  ['with a line left out', triangle, '-100,0 100,0 0,-200', false],
  ['with a line drawn twice', triangle, '-100,0 100,0 -100,0 0,-200 100,0', false],
])('one stroke %s', (_, way, drawn, isRight) => {
  const game = play(oneStroke(1, { ...noTexts, scene, after: {}, path: points(way) }))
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
] as const)('a stroke broken off %s', (_, strokes, told, hearts: number = 60, way: string = whole) => {
  GameData.GetInstance().setLoveCount(hearts)
  const game = play(oneStroke(1, { ...noTexts, scene, after: {}, path: points(way) }))
  for (const stroke of strokes) {
    if (stroke.endsWith(' taken')) drawTaken(game, stroke.replace(' taken', ''))
    else game.finger.draw(game.nodes['paper' as never], points(stroke))
    game.stage.skip(0.3)
  }
  game.stage.skip(3)
  expect([game.count('game_success1'), game.count('wrong')]).toEqual(told)
  game.close()
})

it('a mark let go between two slots goes to the nearer one', () => {
  const file = level(
    1,
    SlotMark,
    {
      ...noTexts,
      nodes: { slots: [area(-60, 0, 110, 110), area(60, 0, 110, 110)], mark: area(0, -300, 100, 100) },
      solve() {},
      fail: 'none',
    },
    (l, n) => l.board({ slots: n.slots, marks: [n.mark], states: [1], answer: [0, 1], point: v(0, 0) }),
  )
  const game = play(file)
  const { mark } = game.nodes as unknown as Record<'mark', Node>
  game.finger.drag(mark, [15, 0])
  expect(mark.x).toBe(60)
  game.close()
})

it('finds only what lies under the lens, not under its handle', () => {
  const game = play(search(1, { ...noTexts, scene, who: 'lin', look: {}, weapons: [['sword', 60, -100, 60]] }))
  const { glass, ticks } = game.nodes as unknown as Record<'glass' | 'ticks', Node[]>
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

it.each([
  ['cloth2', 60, true],
  ['cloth2', 61, false],
  ['cloth3', 60, true],
  ['cloth3', 61, false],
] as const)('%s pulled %i px away: stays %s, and costs nothing', (name, way, stays) => {
  const game = play(coats)
  const coat = game.nodes[name as never] as Node
  game.finger.swipe(coat, 0, way)
  game.stage.skip(1)
  expect([coat.active, game.count('wrong')]).toEqual([stays, 0])
  game.close()
})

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
    expect([game.count('wrong'), (game.level as unknown as { lineNum: number }).lineNum]).toEqual([hearts, 0])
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

describe('the pen', () => {
  const open = () =>
    play(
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
    for (const [phase, at] of [
      ['start', v(-300, -200)],
      ['move', v(-200, -200)],
      ['move', v(-200, y)],
      [end, v(-200, y)],
    ] as const) {
      const { x, y } = game.root.toWorld(at)
      game.stage.touch(phase, 1, x, y)
      game.stage.step()
    }
    game.stage.skip(0.5)
    expect(!!lineOf(game)).toBe(isDrawn)
    game.close()
  })

  it('that rests at the end of a solid line gives way: what falls goes on', () => {
    const game = open()
    const { lineBreakObjs } = game.nodes as unknown as Record<'lineBreakObjs', [Node]>
    game.finger.draw(game.nodes['paper' as never], points('-330,-200 -260,-200'))
    game.stage.skip(0.3)
    for (const [id, x] of [
      [1, -260],
      [2, 300],
    ] as const) {
      const at = game.root.toWorld(v(x, -200))
      game.stage.touch('start', id, at.x, at.y)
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
    const asked = vi.fn()
    gameEvents.on(msg.showNotEnoughLoveView, asked, game)
    game.finger.draw(game.nodes['paper' as never], points('-300,-200 -100,-200'))
    expect(lineOf(game)).toBeUndefined()
    expect(asked).toHaveBeenCalledOnce()
    gameEvents.leave(game)
    game.close()
    GameData.GetInstance().setLoveCount(hearts)
  })
})
