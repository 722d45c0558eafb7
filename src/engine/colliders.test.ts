import { expect, it } from 'vitest'
import { type Area, areasMeet, placeArea } from './areas.ts'
import { collide } from './colliders.ts'
import { Node, Stage } from './index.ts'

function stage() {
  const stage = new Stage()
  stage.onError = error => {
    throw error
  }
  return stage
}

function box(name: string, x = 0, size = 100) {
  const node = new Node(name).at(x, 0)
  node.width = node.height = size
  return node
}

it('areas of every kind meet where they are drawn: moved, scaled, turned and mirrored', () => {
  const square: Area = { box: [-50, -50, 100, 100] }
  const ball: Area = { circle: [0, 0, 50] }
  const hook: Area = {
    outline: [
      [-100, -100],
      [100, -100],
      [100, 100],
      [80, 100],
      [80, -80],
      [-100, -80],
    ],
  }
  const far = { x: 0, scaleX: 1, scaleY: 1, angle: 0 }
  const cases: [string, Area, Area, Partial<typeof far>, boolean][] = [
    ['boxes that touch', square, square, { x: 100 }, true],
    ['boxes apart', square, square, { x: 100.1 }, false],
    ['a turned box reaches further', square, square, { x: 118, angle: 45 }, true],
    ['one inside the other', square, square, { scaleX: 0.1, scaleY: 0.1 }, true],
    ['balls', ball, ball, { x: 100.1 }, false],
    ['a bigger ball', ball, ball, { x: 140, scaleX: 2, scaleY: 2 }, true],
    ['a ball past a corner', ball, square, { x: 90, angle: 0 }, true],
    ['a box in the bend of a hook', hook, square, {}, false],
    ['a ball in the bend of a hook', hook, ball, { x: 20 }, false],
    ['the hook mirrored', hook, ball, { x: 20, scaleX: 2.2, scaleY: 2.2 }, true],
  ]
  for (const [name, a, b, place, meet] of cases) {
    const [one, two] = [new Node(), Object.assign(new Node(), place)]
    expect([name, areasMeet(placeArea(a, one), placeArea(b, two)), areasMeet(placeArea(b, two), placeArea(a, one))]).toEqual([
      name,
      meet,
      meet,
    ])
  }
})

it('tells enter once, stay each further step, and exit, to both sides', () => {
  const s = stage()
  const log: string[] = []
  const [ghost, seat] = [s.top.add(box('ghost', 300)), s.top.add(box('seat'))]
  collide(ghost, {
    enter: (other, own) => log.push(`${own.node.name} enters ${other.node.name} ${other.group} ${other.tag}`),
    stay: () => log.push('stay'),
    exit: other => log.push(`leaves ${other.node.name}`),
  })
  collide(seat, { group: 'seats', tag: 3, exit: () => log.push('seat too') })
  s.step()
  // Both are seen where the updates of this very step have put them.
  ghost.attach({ update: () => void (ghost.x = ghost.x > 90 ? ghost.x - 110 : ghost.x) })
  s.skip(4 / 60)
  expect(log).toEqual(['ghost enters seat seats 3', 'stay', 'stay'])
  ghost.active = false
  expect(log.slice(3)).toEqual(['leaves seat', 'seat too'])
  s.step()
  expect(log).toHaveLength(5)
})

it('lets a listener hide, move or switch off anything', () => {
  const s = stage()
  const log: string[] = []
  const [item, pot, floor] = [s.top.add(box('item')), s.top.add(box('pot', 10)), s.top.add(box('floor', 20))]
  const own = collide(item, {
    enter: (other, own) => {
      log.push(other.node.name)
      own.enabled = false
    },
    exit: other => log.push(`exit ${other.node.name}`),
  })
  collide(pot)
  collide(floor)
  s.skip(0.1)
  expect(log).toEqual(['pot', 'exit pot'])
  own.offset = { x: 500, y: 0 }
  own.enabled = true
  s.skip(0.1)
  expect(log).toHaveLength(2)
  const copy = s.top.add(item.copy())
  copy.x = -480
  s.step()
  expect(log.slice(2)).toEqual(['pot', 'exit pot'])
})
