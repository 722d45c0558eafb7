import { describe, expect, it, vi } from 'vitest'
import { faults } from './faults.ts'
import { call, Events, moveBy, Node, Stage, wait } from './index.ts'

const box = (name: string, x = 0, y = 0, size = 100) => new Node(name).at(x, y).set({ width: size, height: size })

describe('clock', () => {
  it('shows callbacks the exact time, not the end of the step', () => {
    const s = new Stage()
    const seen: number[] = []
    const node = s.top.add(box('a'))
    node.after(0.105, () => {
      seen.push(s.now)
      node.after(0.1, () => seen.push(s.now))
      node.run(
        wait(0.333),
        call(() => seen.push(s.now)),
        wait(0.001),
        call(() => seen.push(s.now)),
      )
    })
    s.skip(1)
    expect(seen.map(t => +t.toFixed(6))).toEqual([0.105, 0.205, 0.438, 0.439])
  })

  it('runs timers in the order in which they are due, repeating ones once a step, and a delay of 0 in the next step', () => {
    const s = new Stage()
    const log: string[] = []
    s.top.after(0.016, () => log.push('b'))
    s.top.add(box('x')).after(0.01, () => log.push('a'))
    const stop = s.top.every(0.001, () => log.push('tick'))
    s.top.after(0, () => s.top.after(0, () => log.push('late')))
    s.step()
    expect(log).toEqual(['tick', 'a', 'b'])
    s.step()
    expect(log.slice(3).sort()).toEqual(['late', 'tick'])
    stop()
    s.step()
    expect(log).toHaveLength(5)
  })

  it('pauses for hidden nodes, whose timers and actions then go on where they stopped', () => {
    const s = new Stage()
    const node = s.top.add(box('a'))
    let rang = 0
    node.after(0.5, () => (rang = s.now))
    node.run(moveBy(60, 0, 1))
    s.skip(0.25)
    node.active = false
    s.skip(2)
    expect(node.x).toBeCloseTo(15)
    node.active = true
    s.skip(0.75)
    expect(rang).toBeCloseTo(2.5)
    expect(node.x).toBeCloseTo(60)
    node.after(0.5, () => (rang = s.now))
    s.skip(0.25)
    node.detach()
    s.skip(2)
    s.top.add(node)
    s.skip(0.3)
    expect(rang).toBeCloseTo(5.5)
  })

  it('pauses below a frozen node, also for nodes that are hidden, shown or started meanwhile', () => {
    const s = new Stage()
    const scene = s.top.add(box('scene'))
    const [a, b] = [scene.add(box('a')), scene.add(box('b'))]
    const rang: number[] = []
    const ring = () => rang.push(+s.now.toFixed(3))
    for (const node of [a, b]) node.after(1, ring)
    a.run(moveBy(60, 0, 1))
    s.skip(0.5)
    scene.frozen = true
    s.skip(1)
    b.active = false
    a.after(0.25, ring)
    s.skip(1)
    b.active = true
    s.skip(1)
    expect(a.x).toBeCloseTo(30)
    expect(a.activeInTree).toBe(true)
    expect(rang).toEqual([])
    scene.frozen = false
    s.skip(1)
    expect(a.x).toBe(60)
    expect(rang).toEqual([3.75, 4, 4])
  })
})

it('calls onDisable before onDestroy, also on a node that the onDisable of its parent removes', () => {
  const s = new Stage()
  const log: string[] = []
  const [screen, panel] = [new Node('screen'), new Node('panel')]
  screen.attach({ onDisable: () => panel.remove() })
  panel.attach({ onDisable: () => log.push('hidden'), onDestroy: () => log.push('gone') })
  s.top.add(screen).add(panel)
  screen.active = false
  expect(log).toEqual(['hidden', 'gone'])
})

it('reports an error in a callback, and runs all others', () => {
  const log: string[] = []
  const tell = vi.spyOn(faults, 'report').mockImplementation((error, where) => void log.push(`${where}: ${error}`))
  const events = new Events()
  const s = new Stage()
  const fail = () => {
    throw 'broken'
  }
  for (const call of [fail, () => log.push('the next one')]) {
    events.on('updated', call)
    s.top.add(box('cup')).after(0, call)
  }
  events.emit('updated')
  s.step()
  expect(log).toEqual(['updated: broken', 'the next one', 'Canvas: cup: broken', 'the next one'])
  tell.mockRestore()
})

it('ends a listener that hears one event, and leaves a lasting one of the same function', () => {
  const heard: number[] = []
  const events = new Events<{ passed: [number] }>()
  const hear = (number: number) => heard.push(number)
  events.on('passed', hear)
  events.once('passed', hear)
  for (const number of [1, 2]) events.emit('passed', number)
  expect(heard).toEqual([1, 1, 2])
})

it('copies a node without its listeners, timers and actions', () => {
  const cup = Object.assign(box('cup', 5), { exactTouch: true, angle: 30, active: false })
  cup.add(box('lid'))
  cup.on('start', () => {}).after(1, () => {})
  const copy = cup.copy()
  expect(copy).toMatchObject({ name: 'cup', x: 5, exactTouch: true, angle: 30, active: false, width: 100 })
  expect(copy.children).toHaveLength(1)
  expect(copy.listens).toBe(false)
  expect(copy.timers).toEqual([])
  expect(cup.children[0]!.parent).toEqual(cup)
})

it('says which part a node lacks, and which it has', () => {
  const pill = box('hearts')
  const plus = pill.add(box('#plus')).add(box('#sign'))
  expect(pill.part('#plus/#sign')).toBe(plus)
  expect(() => pill.part('#label')).toThrow('"hearts" has no part "#label", only "#plus"')
})
