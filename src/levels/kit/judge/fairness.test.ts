/** Tests what holds in all levels: how taps, strokes and drags are judged, and that one try costs one heart. */
import { expect, it } from 'vitest'
import { area } from '../../../art/scene.ts'
import type { Node } from '../../../engine/index.ts'
import goddess from '../../click-event/1013.ts'
import netCafe from '../../click-event/1158.ts'
import writingCase from '../../click-event/1169.ts'
import pointer from '../../click-event/1289.ts'
import dumplings from '../../click-event/1323.ts'
import sixFingers from '../../finish-flag/523.ts'
import egg from '../../finish-flag/552.ts'
import stove from '../../finish-flag/650.ts'
import pin from '../../prop-array/1145.ts'
import teacher from '../../prop-array/1231.ts'
import monster from '../../scene-state/871.ts'
import strength from '../../scene-state/876.ts'
import chase from '../../scene-state/885.ts'
import door from '../../scene-state/915.ts'
import wind from '../../scene-state/917.ts'
import wigs from '../../scene-state/1152.ts'
import reader from '../../scene-state/1153.ts'
import homework from '../../scene-state/1167.ts'
import parent from '../../scene-state/1228.ts'
import soda from '../../scene-state/1297.ts'
import { type LevelFile, level } from '../file.ts'
import { ClickEvent } from '../presets/clickEvent.ts'
import { points } from '../scene/points.ts'
import { pushButton } from '../scene/tiles.ts'
import type { Finger } from '../test/finger.ts'
import { noTexts, play } from '../test/play.ts'
import { onAnyGesture } from '../touch/anyGesture.ts'
import { swipe } from '../touch/swipe.ts'
import { denies } from './denies.ts'

type Things = Record<'figure' | 'pressed' | 'worded' | 'swiped' | 'prop' | 'target', Node>

/** Opens a level where all taps are wrong; only the prop, dropped on the target while `allowed.prop` is true, is right. */
function open() {
  const did: string[] = []
  const allowed = { prop: true }
  const file = level(
    1,
    ClickEvent,
    {
      ...noTexts,
      nodes: {
        figure: area(-200, 100, 200, 200),
        pressed: area(200, 100, 200, 200, { button: ['onWrong'] }),
        worded: pushButton('好', 0, -300, 150, { button: ['onWrong'] }),
        swiped: area(0, -150, 100, 100),
        target: area(200, -300, 150, 150),
        prop: area(-200, -300, 100, 100, { button: ['onWrong'] }),
      },
      solve() {},
      fail: 'none',
    },
    (l, n) => {
      l.tapWrong(n.figure)
      swipe(l, n.swiped, 2, direction => did.push(direction))
      l.prop(n.prop, { onto: n.target, missFree: true, gate: () => allowed.prop, done: () => did.push('done') })
      return { onWrong: () => l.wrongOn(n.pressed) }
    },
  )
  const game = play<Things>(file)
  const n = game.nodes
  return { game, n, f: game.finger, did, allowed }
}

/** Strokes sideways from a node and, if asked, back again. */
const stroke = (f: Finger, node: Node, distance: number, back = false) => {
  const { x, y } = node
  const there = [x + distance, y] as const
  f.draw(node, back ? [[x, y], there, [x, y]] : [[x, y], there])
}

type Case = [name: string, hearts: number, run: (f: Finger, n: Things) => void]
it.each<Case>([
  ['a tap that slips', 1, (f, n) => stroke(f, n.figure, 14)],
  ['a stroke', 0, (f, n) => stroke(f, n.figure, 40)],
  ['a stroke that comes back', 0, (f, n) => stroke(f, n.figure, 40, true)],
  ['a press that slips', 1, (f, n) => stroke(f, n.pressed, 14)],
  ['a stroke over a button', 0, (f, n) => stroke(f, n.pressed, 40, true)],
  ['a thumb that rolls on a button with words', 1, (f, n) => stroke(f, n.worded, 30)],
  ['a stroke over that', 0, (f, n) => stroke(f, n.worded, 60)],
  ['a tap on a thing that can be dragged', 1, (f, n) => f.tap(n.prop)],
  ['a drag of the same thing', 0, (f, n) => stroke(f, n.prop, 60)],
  ['hasty taps', 1, (f, n) => f.tap(n.figure, 4)],
  [
    'two tries',
    2,
    (f, n) => {
      f.tap(n.figure)
      f.wait(0.6)
      f.tap(n.pressed)
    },
  ],
  [
    'two fingers, one lifted long after the other',
    1,
    (f, n) => {
      const lift = f.other().press(n.pressed)
      f.tap(n.figure)
      f.wait(1)
      lift()
    },
  ],
])('%s: %i wrong', (_, hearts, run) => {
  const { game, n, f } = open()
  run(f, n)
  f.wait(1)
  expect(game.count('wrong')).toBe(hearts)
  game.close()
})

it('a tap on who denies it is free, whatever else calls him wrong', () => {
  const { game, n, f } = open()
  const l = game.level as ClickEvent
  for (const node of [n.figure, n.pressed, n.prop]) denies(l, node, '不是我！')
  l.prop(n.figure)
  for (const node of [n.figure, n.pressed, n.prop]) {
    f.tap(node)
    f.wait(1)
  }
  expect(game.count('wrong')).toBe(0)
  f.drag(n.figure, [0, 0])
  f.wait(1)
  expect(game.count('wrong')).toBe(1)
  game.close()
})

it('a tap on a thing and then on its place means "bring it there", and is no guess', () => {
  const { game, n, f } = open()
  const l = game.level as ClickEvent
  l.tapWrong(n.target)
  l.tapCounts(n.target)
  const thing = l.pairs.find(({ goal }) => goal === n.target)!.thing
  l.tapFree(thing)
  const hearts = (...nodes: Node[]) => {
    const before = game.count('wrong')
    for (const node of nodes) {
      f.tap(node)
      f.wait(1)
    }
    return game.count('wrong') - before
  }
  expect(hearts(n.target)).toBe(1)
  expect(hearts(thing, n.target, n.target)).toBe(0)
  expect(hearts(thing, n.swiped, n.target)).toBe(1)
  f.swipe(thing, 30, 0)
  expect(hearts(n.target), 'after a clumsy tap').toBe(0)
  expect(hearts(thing)).toBe(0)
  const lift = f.other().press(n.swiped)
  expect(hearts(n.target), 'while a thumb rests elsewhere').toBe(0)
  lift()
  n.swiped.on('start', () => l.wrongOn(n.swiped))
  expect(hearts(thing, n.target, n.swiped), 'judged before the finger is lifted').toBe(1)
  l.tapAlwaysCounts(n.target)
  expect(hearts(thing, n.target), 'nothing belongs there').toBe(1)
  game.close()
})

it('a double tap opens a case, and chooses nothing of what flies out of it', () => {
  const game = play<Record<'writingCase' | 'pen2', Node>>(writingCase)
  const nodes = game.nodes
  const { x, y } = nodes.writingCase.toWorld()
  const tap = (rest: number) => {
    for (const phase of ['start', 'end'] as const) game.stage.touch(phase, 1, x, y)
    game.stage.skip(rest)
  }
  tap(0.15)
  tap(1)
  expect(nodes.pen2.active).toBe(true)
  expect(game.count('wrong')).toBe(0)
  tap(1)
  expect(game.count('wrong')).toBe(1)
  game.close()
})

// biome-ignore lint/suspicious/noExplicitAny: each level has nodes of its own
it.each<[string, LevelFile, (n: any, f: Finger) => [cover: Node, answer: Node]]>([
  ['a pile of books', homework, n => [n.man0, n.man4]],
  ['a pencil case', writingCase, n => [n.writingCase, n.pen2]],
  [
    'the last wig',
    wigs,
    (n, f) => {
      for (const other of [n.hairs[0], n.hairs[2]]) f.tap(other)
      return [n.hairs[1], n.men[1]]
    },
  ],
  ['a folded note', netCafe, n => [n.paper1, n.btn4]],
])('a double tap on %s does not choose the answer beneath, and the next tap does', (_, file, find) => {
  const { stage, nodes, finger, level, close } = play(file)
  const [cover, answer] = find(nodes, finger)
  const { x, y } = cover.toWorld()
  for (const rest of [0.05, 0.4]) {
    for (const phase of ['start', 'end'] as const) stage.touch(phase, 1, x, y)
    stage.skip(rest)
  }
  expect(level.isEnd).toBe(false)
  finger.tap(answer)
  expect(level.isEnd).toBe(true)
  close()
})

type Sets = Record<'bagArray' | 'choices' | 'fire' | 'folded', Node[]>
it.each<[string, LevelFile, (n: Sets) => [tapped: Node, turned: Node]]>([
  ['lights a stove', stove, n => [n.bagArray[4]!, n.fire[0]!]],
  ['bends a finger', sixFingers, n => [n.bagArray[0]!, n.folded[0]!]],
  ['chooses an ingredient', dumplings, n => [n.choices[0]!, n.choices[0]!.part('#count')]],
])('a double tap %s, and only a later one undoes it', (_, file, find) => {
  const game = play<Sets>(file)
  const [tapped, turned] = find(game.nodes)
  const seen = [0.1, 1, 1].map(rest => {
    game.finger.tap(tapped)
    game.stage.skip(rest)
    return turned.active
  })
  expect(seen).toEqual([true, true, false])
  game.close()
})

it('a game that runs by itself is lost once, and again only after a touch', () => {
  const game = play(egg)
  game.stage.skip(40)
  expect(game.count('wrong')).toBe(1)
  game.finger.tap((game.nodes as { egg: Node }).egg)
  game.stage.skip(40)
  expect(game.count('wrong')).toBe(2)
  game.close()
})

it('what one opens by pulling answers taps and strokes, once each', () => {
  const { game, n, f, did } = open()
  const l = game.level as ClickEvent
  onAnyGesture(l, n.figure, () => did.push('figure'))
  n.pressed.button = { call: () => did.push('pressed') }
  onAnyGesture(l, n.pressed)
  for (const node of [n.figure, n.pressed]) {
    f.tap(node)
    f.swipe(node, 0, -90)
  }
  expect(did).toEqual(['figure', 'figure', 'pressed', 'pressed'])
  game.close()
})

it.each([
  ['a tap on the child begins a fight and loses it', 'end', 1],
  ['a touch that the phone takes away begins none', 'cancel', 0],
] as const)('%s', (_, phase, hearts) => {
  const game = play(monster)
  const { x, y } = (game.nodes['childrenNode' as never] as Node).toWorld()
  for (const step of ['start', phase] as const) {
    game.stage.touch(step, 1, x, y)
    game.stage.step()
  }
  game.stage.skip(3)
  expect(game.count('wrong')).toBe(hearts)
  game.close()
})

it('what may be a tap is no swipe', () => {
  const { game, n, f, did } = open()
  for (const distance of [14, -30]) stroke(f, n.swiped, distance)
  expect(did).toEqual(['left'])
  game.close()
})

it.each([
  ['lies where it was dropped', true, 200, ['done']],
  ['goes home if it may not be dropped any more', false, -200, []],
] as const)('a thing that is held follows to the end, and %s', (_, stays, x, done) => {
  const { game, n, f, did, allowed } = open()
  const { go } = f as unknown as { go(point: { x: number; y: number }): void }
  const at = (to: number) => game.root.toWorld({ x: to, y: -300 })
  const lift = f.press(n.prop)
  allowed.prop = false
  go.call(f, at(200))
  game.stage.step()
  expect(Math.round(n.prop.x)).toBe(200)
  allowed.prop = stays
  lift()
  f.wait(0.5)
  expect(Math.round(n.prop.x)).toEqual(x)
  expect(did).toEqual(done)
  game.close()
})

it('a thing can be taken while the hand that holds the phone rests on it', () => {
  const { game, n, f, did } = open()
  const lift = f.other().press(n.prop)
  f.wait(0.3)
  f.drag(n.prop, n.target)
  lift()
  expect(did).toEqual(['done'])
  expect(game.count('wrong')).toBe(0)
  game.close()
})

it.each([
  ['a pointer', pointer, 'pointer1', '-100,-385 130,-245 200,-150'],
  ['a pin', pin, 'propArray', '-55,-340 150,100 300,250'],
] as const)('%s has pierced what it went through', (_, file, name, path) => {
  const game = play(file)
  const [tool] = [game.nodes[name as never]].flat()
  game.finger.draw(tool!, points(path))
  game.finger.wait(5)
  expect(game.count('game_success2')).toBe(1)
  expect(game.count('wrong')).toBe(0)
  game.close()
})

it.each([
  ['the hero', strength, 'rival', -60],
  ['the prince', chase, 'boyNode', 60],
  ['the door', door, 'doorNode1', 60],
  ['the girl', wind, 'girlNode1', 60],
] as const)('a stroke over %s moves the scene, and is no answer', (_, file, figure, distance) => {
  const game = play(file)
  const node = game.nodes[figure as never] as Node
  game.finger.swipe(node, distance, 0)
  game.finger.wait(1)
  expect(Math.sign(node.parent!.x)).toBe(Math.sign(distance))
  expect(game.count('wrong')).toBe(0)
  game.close()
})

it.each([
  ['false goddess', goddess, 'fake'],
  ['reader', reader, 'man2'],
  ['reader behind her book', reader, 'enBook2'],
  ['impostor', parent, 'man1'],
  ['teacher who did it', teacher, 'c'],
  ['one who drank', soda, 'man1'],
] as const)('the %s may be tapped, and talks back', (_, file, who) => {
  const game = play(file)
  game.finger.tap(game.nodes[who as never])
  game.finger.wait(0.5)
  expect(game.root.part('says').active).toBe(true)
  game.finger.wait(3)
  expect(game.root.part('says').active).toBe(false)
  expect(game.count('wrong')).toBe(0)
  game.close()
})
