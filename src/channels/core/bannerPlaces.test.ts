import { afterEach, expect, test } from 'vitest'
import { Stage } from '../../engine/index.ts'
import { common } from '../../framework/index.ts'
import { byStyle, makeRoom } from './bannerPlaces.ts'

afterEach(() => void (common.stage = undefined))

test("a banner keeps to the screen's edges, also where the stage begins below a camera", () => {
  const stage = new Stage(1560)
  stage.onScreen = ({ x, y, width, height }) => ({ x: x / 2, y: (1620 - y - height) / 2, width: width / 2, height: height / 2 })
  common.stage = stage
  const low = byStyle({ bottom: 20 })({ width: 300, height: 90 })
  expect([low.top, byStyle({ top: 20 })().top]).toEqual([810 - 90 - 10, 30 + 10])
  makeRoom(low)
  expect(stage.bannerHeight).toBe(200)
})
