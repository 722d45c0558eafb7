import { describe, expect, it } from 'vitest'
import { call, easeOut, forever, jumpBy, moveBy, moveTo, Node, removeSelf, Stage, scaleTo, seq } from './index.ts'

const box = (name: string, x = 0, y = 0, size = 100) => new Node(name).at(x, y).set({ width: size, height: size })

describe('actions', () => {
  it('add up on one node and end exactly where they should', () => {
    const s = new Stage()
    const node = s.top.add(box('a'))
    node.run(moveTo(100, 0, 1))
    node.run(jumpBy(0, 0, 1, { height: 50, count: 3 }))
    node.run(moveBy(0, 7, 0.4))
    node.run(scaleTo(2, 1))
    s.skip(1 / 6)
    expect(node.y).toBeGreaterThan(40)
    s.skip(1)
    expect([node.x, node.y, node.scaleX]).toEqual([100, 7, 2])
  })

  it('never begin before the timer that starts them, whatever the rounding', () => {
    const s = new Stage()
    const node = s.top.add(box('a'))
    node.every(0.05, () => node.run(scaleTo(2, 0.02, easeOut(2))), 100)
    s.skip(6)
    expect([node.scaleX, node.scaleY]).toEqual([2, 2])
  })

  it('give way, if a moveTo, to a position set by code and to a later moveTo', () => {
    const s = new Stage()
    const node = s.top.add(box('a'))
    node.run(moveTo(100, 0, 1))
    s.skip(0.5)
    node.at(20, 30)
    s.skip(1)
    expect(node.pos).toEqual({ x: 20, y: 30 })
    node.run(moveTo(100, 0, 1))
    s.skip(0.5)
    node.run(moveTo(-50, 0, 1))
    s.skip(2)
    expect(node.pos).toEqual({ x: -50, y: 0 })
  })

  it('do not drift', () => {
    const s = new Stage()
    const node = s.top.add(box('a', 0, 33.3))
    node.run(forever(jumpBy(0, 0, 0.1, { height: 50 })))
    s.skip(1000)
    expect(node.y).toBeCloseTo(33.3, 5)
  })

  it('stop when their node is removed, and throw if an endless one takes no time', () => {
    const s = new Stage()
    let late = false
    const node = s.top.add(box('a'))
    node.run(
      seq(
        removeSelf,
        call(() => (late = true)),
      ),
    )
    s.skip(0.1)
    expect(late || s.top.children.length > 0).toBe(false)
    s.top.run(forever(call(() => {})))
    expect(() => s.step()).toThrow('takes no time')
  })
})
