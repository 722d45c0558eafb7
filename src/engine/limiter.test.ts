import { expect, it } from 'vitest'
import { limited } from './limiter.ts'

it('leaves quiet sound unchanged, and compresses the sum of many clips below 1', () => {
  const gain = { value: 1 }
  const shaper = { curve: new Float32Array(), connect() {} }
  const context = { destination: {}, createGain: () => ({ gain, connect() {} }), createWaveShaper: () => shaper }
  limited(context as unknown as AudioContext)
  const output = (value: number) => shaper.curve[Math.round(((value * gain.value + 1) / 2) * (shaper.curve.length - 1))]!
  const values = [-3, -1, -0.75, -0.25, 0, 0.5, 0.75, 1, 1.25, 3]
  const loud = values.filter(value => Math.abs(value) >= 1).map(value => Math.abs(output(value)))
  expect(values.filter(value => Math.abs(value) < 0.8).map(output)).toEqual([-0.75, -0.25, 0, 0.5, 0.75])
  expect(Math.max(...loud)).toBeLessThanOrEqual(1)
  expect(Math.min(...loud)).toBeGreaterThan(0.9)
})

it.each([
  ['has no limiter', {}],
  [
    'refuses one',
    {
      createWaveShaper() {
        throw new Error('none left')
      },
    },
  ],
])('a host that %s plays without', (_, host) => {
  const destination = {}
  expect(limited({ destination, createGain: () => ({}), ...host } as unknown as AudioContext)).toBe(destination)
})
