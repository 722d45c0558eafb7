import { afterEach, expect, it, vi } from 'vitest'
import { listenToFingers } from './fingers.ts'

afterEach(() => vi.unstubAllGlobals())

it('a finger that the browser takes for itself was where it was last seen', () => {
  vi.stubGlobal('addEventListener', () => {})
  const canvas = Object.assign(new EventTarget(), { style: {}, setPointerCapture() {} }) as unknown as HTMLCanvasElement
  const told: unknown[] = []
  listenToFingers(canvas, (phase, finger, at) => told.push([phase, finger, at]))
  for (const [type, clientX, clientY] of [
    ['pointerdown', 10, 20],
    ['pointermove', 30, 40],
    ['pointercancel', 0, 0],
  ] as const)
    canvas.dispatchEvent(Object.assign(new Event(type), { pointerId: 7, button: 0, clientX, clientY }))
  expect(told.at(-1)).toEqual(['cancel', 1, { x: 30, y: 40 }])
})
