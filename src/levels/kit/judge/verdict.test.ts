/** Tests that all kinds of gestures are judged alike: as right, even if clumsy, as wrong, or as no answer yet. */
import { expect, it } from 'vitest'
import { area, person, pic } from '../../../art/scene.ts'
import type { Node, Scene, Vec } from '../../../engine/index.ts'
import { level } from '../file.ts'
import { ClickEvent } from '../presets/clickEvent.ts'
import { place } from '../scene/places.ts'
import { points } from '../scene/points.ts'
import { bubble } from '../scene/speech.ts'
import { noTexts, play } from '../test/play.ts'
import { onAnswerGesture, onAnyGesture } from '../touch/anyGesture.ts'
import { isAway } from '../touch/edge.ts'
import { onKnock } from '../touch/knocks.ts'
import { swipe } from '../touch/swipe.ts'
import { wiped } from '../touch/wiped.ts'

type Things = Record<string, Node>

/** Plays a stroke along the points of `path`, and returns what the rules noted in `did`. */
function stroke(nodes: Scene, rules: (l: ClickEvent, n: Things, did: Set<string>) => void, path: string) {
  const did = new Set<string>()
  const file = level(1, ClickEvent, { ...noTexts, nodes, solve() {}, fail: 'none' }, (l, n) => rules(l, n as Things, did))
  const game = play(file)
  const touch = (phase: 'start' | 'move' | 'end', { x, y }: Vec) => {
    game.stage.touch(phase, 1, x, y)
    game.stage.step()
  }
  const [from, ...line] = points(path).map(([x, y]) => game.root.toWorld({ x, y })) as [Vec, ...Vec[]]
  touch('start', from)
  let point = from
  for (const to of line) {
    for (let i = 1; i <= 8; i++)
      touch('move', { x: point.x + ((to.x - point.x) * i) / 8, y: point.y + ((to.y - point.y) * i) / 8 })
    point = to
  }
  touch('end', point)
  game.stage.skip(1)
  if (game.count('wrong') > 0) did.add('wrong')
  game.close()
  return [...did].sort().join(' ')
}

it.each([
  ['bare ground', '40,-200 150,0', 'wiped'],
  ['far across the picture', '-60,-330 150,0', ''],
  ['the door', '150,-80 150,60', 'knocked opened swiped wiped'],
  ['what hangs on the door', '150,0 150,90', 'knocked opened swiped wiped'],
  ['what shows at its empty corner', '285,-135 150,60', ''],
  ['a boy', '-200,0 250,0', ''],
  ['a bubble that hides the door', '150,120 150,-60', ''],
])('a stroke from %s over a door', (_, path, done) => {
  const nodes = {
    meadow: place('meadow'),
    ball: pic('basketball', 285, -135, 60),
    door: pic('door', 150, 0, 300),
    sign: pic('star', 150, 0, 60),
    boy: person('xiaoming', {}, -200, 0, 280),
    says: bubble('门后有人', 150, 120, { by: '' }),
  }
  const rules = (l: ClickEvent, { door }: Things, did: Set<string>) => {
    wiped(l, door!, () => did.add('wiped'))
    swipe(l, door!, 40, () => did.add('swiped'))
    onAnyGesture(l, door!, () => did.add('opened'))
    onKnock(l, door!, () => did.add('knocked'))
  }
  expect(stroke(nodes, rules, path)).toBe(done)
})

it.each([
  ['where it shows', '-90,0 200,0', 'done'],
  ['through the edge of what hides it', '-50,0 200,0', ''],
])('a plug taken %s', (_, path, done) => {
  const nodes = {
    socket: pic('socket', 200, 0, 100),
    plug: pic('plug', -60, 0, 90),
    lamp: pic('lantern-dark', 0, 0, 170, { area: [90, 170] }),
  }
  const rules = (l: ClickEvent, n: Things, did: Set<string>) => {
    l.drag(n.lamp!)
    l.prop(n.plug!, { onto: n.socket, done: () => did.add('done') })
  }
  expect(stroke(nodes, rules, path)).toBe(done)
})

it.each([
  ['the right card', '-200,0 -200,150', 'right'],
  ['a wrong card', '0,0 0,150', 'wrong'],
  ['a wrong button', '200,0 200,150', 'wrong'],
  ['the one who denies it', '0,-250 0,-100', ''],
  ['bare ground', '-200,-250 -200,-100', ''],
])('where the right one of several takes strokes, one on %s is an answer alike', (_, path, done) => {
  const nodes = {
    meadow: place('meadow'),
    right: pic('red-apple', -200, 0, 120),
    card: pic('banana', 0, 0, 120),
    button: pic('carrot', 200, 0, 120, { button: ['onBtn', '1'] }),
    free: pic('doughnut', 0, -250, 120),
  }
  const rules = (l: ClickEvent, n: Things, did: Set<string>) => {
    onAnswerGesture(l, n.right!, () => did.add('right'))
    l.tapWrong(n.meadow!, n.card!, n.free!)
    l.tapFree(n.free!)
    return { onBtn: () => l.wrongOn(n.button!) }
  }
  expect(stroke(nodes, rules, path)).toBe(done)
})

it.each([
  ['at the edge', '0,100 345,100', 'away'],
  ['half out beside it', '0,100 310,100', 'away'],
  ['down where nobody stands', '0,100 0,-200', 'away'],
  ['to a boy down there', '0,100 -200,-250', ''],
  ['to another place in the sky', '0,100 200,100', ''],
  ['a little way', '0,100 0,60', ''],
])('a sun carried %s', (_, path, done) => {
  const nodes = { meadow: place('meadow'), boy: person('xiaoming', {}, -200, -250, 280), sun: pic('sun', 0, 100, 150) }
  const rules = (l: ClickEvent, { sun }: Things, did: Set<string>) =>
    l.drag(sun!, {
      bounds: null,
      drop(drop) {
        if (isAway(l, sun!, drop, { below: 70 })) did.add('away')
      },
    })
  expect(stroke(nodes, rules, path)).toBe(done)
})

/** Each drop is judged twice: by a preset, and by a level's own rule that calls every drop wrong but the right one. */
const judges: Record<string, (l: ClickEvent, n: Things, isDue: boolean, did: Set<string>) => void> = {
  preset: (l, n, isDue, did) => l.prop(n.key!, { onto: n.chest, when: () => isDue, done: () => did.add('done') }),
  level(l, n, isDue, did) {
    l.bothWays(n.key!, n.chest!, undefined, () => isDue)
    l.drag(n.key!, { drop: () => (isDue && n.key!.meets(n.chest!) ? did.add('done') : l.miss(n.key!)) })
  },
}
for (const [who, judge] of Object.entries(judges)) {
  it.each([
    ['to its chest', true, '-200,-250 200,-250', 'done'],
    ['to its chest before its time', false, '-200,-250 200,-250', ''],
    ['over bare ground', true, '-200,-250 -200,100', ''],
    ['on its way', true, '-200,-250 0,-250', ''],
    ['a little aside', true, '-200,-250 -150,-250', ''],
    ['to somebody else', true, '-200,-250 200,100', 'wrong'],
  ])(`a key brought %s, judged by a ${who}`, (_, isDue, path, done) => {
    const nodes = {
      meadow: place('meadow'),
      girl: person('xiaohong', {}, 200, 100, 250),
      chest: pic('backpack', 200, -250, 150),
      ground: area(0, 0, 0, 0),
      key: pic('old-key', -200, -250, 100),
    }
    expect(stroke(nodes, (l, n, did) => judge(l, n, isDue, did), path)).toBe(done)
  })
}

it.each([
  ['the fish to its pot', '-200,-200 200,-200', 'cooked'],
  ['the pot to the fish', '200,-200 -200,-200', 'cooked'],
  ['the pot to the edge of the fish', '200,-200 -75,-200', ''],
  ['the pot anywhere else', '200,-200 200,100', 'wrong'],
  ['his plate to her dumpling', '200,150 -200,150', 'wrong'],
  ['the ground to the rug', '0,-350 -200,0', ''],
])('what is no answer by itself, but somewhere to put things: %s', (_, path, done) => {
  const nodes = {
    ground: place('meadow'),
    pot: pic('pot-open', 200, -200, 160),
    fish: pic('fish', -200, -200, 120),
    plate: pic('plate', 200, 150, 120),
    dumpling: pic('jiaozi', -200, 150, 100),
    rug: pic('rug', -200, 0, 100),
  }
  const rules = (l: ClickEvent, n: Things, did: Set<string>) => {
    l.prop(n.pot!)
    l.prop(n.plate!)
    l.prop(n.fish!, { onto: n.pot, done: () => did.add('cooked') })
    l.prop(n.dumpling!, { onto: n.plate, oneWay: true, done: () => did.add('given') })
    l.prop(n.rug!, { onto: n.ground, done: () => did.add('spread') })
  }
  expect(stroke(nodes, rules, path)).toBe(done)
})
