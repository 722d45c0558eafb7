/** Whatever a hand does to things, they can be taken again: nothing is lost beyond the card or held by a finger that has gone. */
import { expect, it } from 'vitest'
import { area, pic } from '../../../art/scene.ts'
import type { Node } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import { level } from '../file.ts'
import { Level } from '../level.ts'
import { ClickEvent } from '../presets/clickEvent.ts'
import { joinPieces } from '../puzzles/jigsaw.ts'
import { cutPicture } from '../puzzles/jigsawCut.ts'
import { bubble } from '../scene/speech.ts'
import { noTexts, play } from '../test/play.ts'

type Things = Record<'coin' | 'other', Node>

function open() {
  const file = level(
    1,
    ClickEvent,
    {
      ...noTexts,
      nodes: { floor: area(0, -55, 702, 790), coin: area(-200, -100, 100, 100), other: area(200, -100, 100, 100) },
      solve() {},
      fail: 'none',
    },
    (l, n) => {
      for (const node of [n.coin, n.other]) l.prop(node, { onto: n.floor, done() {}, top: true, bounds: LEVEL_CARD })
    },
  )
  const game = play<Things>(file)
  const n = game.nodes
  const touch = (phase: 'start' | 'move' | 'end', x: number, y: number) => {
    const point = game.root.toWorld({ x, y })
    game.stage.touch(phase, 1, point.x, point.y)
    game.stage.step()
  }
  return { game, n, touch }
}

it('a thing that is hidden in the hand is out of it, also when it shows again', () => {
  const { game, n, touch } = open()
  touch('start', -200, -100)
  touch('move', -100, -100)
  n.coin.active = false
  n.coin.at(-200, -100)
  n.coin.active = true
  touch('move', 100, -100)
  expect(n.coin.x).toBe(-200)
  expect(game.level.isHeld(n.coin)).toBe(false)
  touch('end', 100, -100)
  // Only one thing can be held at a time: that another one moves shows that the coin was let go.
  game.finger.drag(n.other, [0, 100])
  expect(n.other.pos).toEqual({ x: 0, y: 100 })
  game.close()
})

it('what begins anew after a wrong answer is in nobody’s hand', () => {
  const { game, n, touch } = open()
  touch('start', -200, -100)
  touch('move', -100, -100)
  game.level.wrongOn(n.coin, () => n.coin.at(-200, -100))
  game.stage.skip(1)
  touch('move', 100, 100)
  expect(n.coin.pos).toEqual({ x: -200, y: -100 })
  game.close()
})

it('what an animation has put beyond the card can only be pulled back in', () => {
  const { game, n, touch } = open()
  n.coin.at(360, -100)
  touch('start', 345, -100)
  touch('move', 365, -100)
  expect(n.coin.x).toBe(360)
  touch('move', 165, -100)
  expect(n.coin.x).toBe(160)
  game.close()
})

it('a quick pull over the edge of a thing’s own bounds ends at it; from there a thing slides along, and comes back at once', () => {
  const { game, n, touch } = open()
  touch('start', -200, -100)
  const places = [
    [-500, -50],
    [-520, 50],
    [-420, 50],
  ] as const
  const positions = places.map(([x, y]) => {
    touch('move', x, y)
    return [Math.round(n.coin.x), Math.round(n.coin.y)]
  })
  expect(positions).toEqual([
    [-351, -50],
    [-351, 50],
    [-251, 50],
  ])
  game.close()
})

it('who is caught on his way home and let go again is home', () => {
  const { game, n } = open()
  n.coin.at(0, 100)
  game.level.goHome(n.coin, 0.5)
  game.stage.skip(0.2)
  game.finger.tap(n.coin)
  expect(n.coin.pos).toEqual({ x: -200, y: -100 })
  game.close()
})

it.each([
  ['words', true, { other: bubble('在哪里？', 0, 100, { by: '' }) }],
  ['a thing', true, { other: pic('coin', 0, 100, 200) }],
  ['a button', false, { other: pic('coin', 0, 100, 200, { button: ['press'] }) }],
] as const)('what is put down on %s lies on top of it: %s', (_, isOnTop, { other }) => {
  const nodes = { coin: pic('coin', -200, -100, 100), other }
  const rules = (l: Level, n: Things) => {
    l.drag(n.coin, { top: true })
    return { press() {} }
  }
  const game = play<Things>(level(1, Level, { ...noTexts, nodes, solve() {}, fail: 'none' }, rules as never))
  const n = game.nodes
  game.finger.drag(n.coin, n.other)
  expect(n.coin.order > n.other.order).toBe(isOnTop)
  game.close()
})

it('pieces joined at the card’s edge stay on it and can be moved together', () => {
  const pieces = cutPicture({ width: 300, height: 100, rows: [[1 / 3, 2 / 3]], edge: 'torn' })
  const file = level(
    1,
    Level,
    { ...noTexts, nodes: { parts: pieces.map((_, i) => area(300 * i - 300, -200, 100, 100)) }, solve() {}, fail: 'none' },
    (l, { parts }) => joinPieces(l, parts, pieces, { point: { x: 0, y: 0 }, near: off => off < 70, glide: 0, done() {} }),
  )
  const game = play(file)
  const [left, middle] = Object.values(game.nodes).flat() as [Node, Node]
  game.finger.drag(left, [310, 100])
  game.finger.drag(middle, [350, 100])
  expect([left.x, middle.x]).toEqual([251, 351])
  game.finger.drag(middle, [100, 100])
  expect([left.x, middle.x]).toEqual([0, 100])
  game.close()
})
