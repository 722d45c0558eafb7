import { expect, it, vi } from 'vitest'
import { Node, Stage } from '../index.ts'
import { DisplayTree } from './displayTree.ts'

const waters = vi.hoisted(() => [] as number[][])
vi.mock('./water.ts', () => ({
  WaterFilter: class {
    times: number[] = []
    constructor() {
      waters.push(this.times)
    }
    cover(_: unknown, ripple: { time: number }) {
      this.times.push(ripple.time)
    }
  },
}))

it('ripples with the latest time, also while the filter is loading', async () => {
  const { top } = new Stage()
  const pond = top.add(new Node())
  const display = new DisplayTree()
  const draw = (time: number) => {
    pond.mask = { shapes: [{ circle: [0, 0, 50] }], ripple: { size: 100, amp: 1, time } }
    display.update(top, 0)
  }
  for (const time of [0, 1, 2]) draw(time)
  await vi.waitFor(() => expect(waters[0]?.at(-1)).toBe(2))
  draw(3)
  expect(waters).toHaveLength(1)
  expect(waters[0]!.at(-1)).toBe(3)
})
