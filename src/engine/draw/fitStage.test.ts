import { expect, test } from 'vitest'
import { fitStage } from './fitStage.ts'

test.each([
  ['a phone of 16:9', [375, 667, 0], [375, 1334, 0]],
  ['a taller one', [390, 844, 0], [390, 1623, 0]],
  ['a clock that needs no more than what is free', [390, 844, 26], [390, 1623, 0]],
  ['a camera in the screen', [390, 844, 59], [390, 1560, 63]],
  ['a page wider than the stage', [1000, 667, 0], [375, 1334, 0]],
  ['a camera on such a page', [1000, 692, 50], [375, 1334, 50]],
] as const)('%s', (_, [width, height, covered], expected) => {
  const stage = fitStage({ width, height, covered })
  expect([stage.width, stage.height, stage.above]).toEqual([expect.closeTo(expected[0]), ...expected.slice(1)])
})
