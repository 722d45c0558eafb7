import { afterEach, expect, it, vi } from 'vitest'
import { device } from './device.ts'

afterEach(() => void vi.unstubAllGlobals())

it.each([
  ['a computer', 0, { motion: true, fingers: true }],
  ['a screen that feels one finger', 1, { motion: false, fingers: true }],
  ['a phone', 5, { motion: false, fingers: false }],
])('%s lacks only the gestures that it cannot sense', (_, maxTouchPoints, lacks) => {
  vi.stubGlobal('window', {})
  vi.stubGlobal('navigator', { maxTouchPoints })
  vi.stubGlobal('DeviceMotionEvent', class {})
  expect({ motion: device.lacks('motion'), fingers: device.lacks('fingers') }).toEqual(lacks)
})
