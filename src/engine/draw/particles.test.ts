import { type Container, Texture } from 'pixi.js'
import { expect, it, vi } from 'vitest'
import { Node, type Particles, pictures, Stage } from '../index.ts'
import { DisplayTree } from './displayTree.ts'

const burst: Particles = {
  kind: 'particles',
  art: [],
  rate: 100,
  duration: 0.1,
  life: [0.25, 0.25],
  speed: [0, 0],
  direction: 0,
  spread: 0,
  size: [1, 1],
}

function show(look: Particles) {
  const { top } = new Stage()
  const panel = top.add(new Node('panel'))
  const node = panel.add(new Node('', look))
  const display = new DisplayTree()
  /** How many particles are seen after each tenth of a second. */
  const watch = (times: number) =>
    Array.from({ length: times }, () => {
      display.update(top, 0.1)
      return (node.view as { container: Container }).container.children.length
    })
  return { panel, watch }
}

it('shoots a burst once its pictures have come, without those that never do', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockReturnValue()
  const load = vi.fn(async (art: string) => (art === 'lost' ? Promise.reject(new Error('no net')) : Texture.WHITE))
  pictures.plug({ load, unload() {} })
  const { panel, watch } = show({ ...burst, art: ['late', 'lost'] })
  expect(watch(3)).toEqual([0, 0, 0])
  await vi.runAllTimersAsync()
  const calls = load.mock.calls.length
  expect(watch(1)[0]).toBeGreaterThan(0)
  expect(load, 'the lost one is not asked for again').toHaveBeenCalledTimes(calls)
  panel.active = false
  watch(1)
  panel.active = true
  watch(1)
  expect(load, 'but for the next burst').toHaveBeenCalledTimes(calls + 1)
  vi.restoreAllMocks()
  vi.useRealTimers()
})

it('shoots again when a node around it comes back into sight', () => {
  pictures.plug({ load: () => Texture.WHITE, unload() {} })
  const { panel, watch } = show({ ...burst, art: ['there'] })
  expect(watch(3)).toEqual([10, 10, 0])
  panel.active = false
  watch(1)
  panel.active = true
  expect(Math.max(...watch(2))).toBe(10)
})
