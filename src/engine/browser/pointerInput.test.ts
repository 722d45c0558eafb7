import { afterEach, expect, it, vi } from 'vitest'
import { PointerInput } from './pointerInput.ts'

afterEach(() => vi.unstubAllGlobals())

function listen() {
  vi.stubGlobal('addEventListener', () => {})
  const canvas = Object.assign(new EventTarget(), { style: {}, setPointerCapture() {} }) as unknown as HTMLCanvasElement
  const events: unknown[] = []
  new PointerInput(canvas, (phase, finger, point) => events.push([phase, finger, point])).listen()
  const happen = (type: string, clientX: number, clientY: number, options = {}) =>
    canvas.dispatchEvent(Object.assign(new Event(type), { pointerId: 7, button: 0, clientX, clientY, touches: [0], ...options }))
  return { events, happen }
}

it('cancels a finger at its last known position', () => {
  const { events, happen } = listen()
  happen('pointerdown', 10, 20)
  happen('pointermove', 30, 40)
  happen('pointercancel', 0, 0)
  expect(events.at(-1)).toEqual(['cancel', 1, { x: 30, y: 40 }])
})

it.each([
  ['the mouse', 7],
  ['a finger', 8],
])('%s whose release is never reported is cancelled when the next press comes alone', (_, pointerId) => {
  const { events, happen } = listen()
  happen('pointerdown', 10, 20)
  happen('pointerdown', 30, 40, { pointerId })
  happen('touchstart', 30, 40)
  happen('pointerup', 30, 40, { pointerId })
  expect(events).toHaveLength(4)
  expect(events).toContainEqual(['cancel', 1, { x: 10, y: 20 }])
  expect(events.at(-1)).toEqual(['end', 2, { x: 30, y: 40 }])
})

it('a finger that comes down does not release the mouse', () => {
  const { events, happen } = listen()
  happen('pointerdown', 10, 20, { pointerType: 'mouse' })
  happen('pointerdown', 30, 40, { pointerId: 8 })
  happen('touchstart', 30, 40)
  expect(events).toEqual([
    ['start', 1, { x: 10, y: 20 }],
    ['start', 2, { x: 30, y: 40 }],
  ])
})
