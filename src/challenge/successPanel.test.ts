import { afterEach, expect, test, vi } from 'vitest'
import { startRun } from '../data/index.ts'
import { common } from '../framework/index.ts'
import { part, testScreen } from '../popups/testing.ts'
import { RootCtl } from '../shell/RootCtl.ts'
import { uiPath } from '../shell/uiPath.ts'
import gameSuccess from './views/game_success.ts'

afterEach(() => {
  common.lauchConfig = {}
  vi.restoreAllMocks()
})

test('a video that was ticked beforehand runs once, however quickly the player goes on after it', async () => {
  for (const method of ['info', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {})
  const screen = testScreen()
  common.lauchConfig = { isVideoSelect: 1 }
  startRun(2, 7)
  const view = await screen.open(uiPath.uiName.gameSuccessView, gameSuccess)
  const videos = vi.spyOn(RootCtl.GetInstance(), 'QQPlayLookVideo')
  const goOn = () => screen.tap(part(view, 'nodeRun'))
  goOn()
  // The button is disabled for a moment after each tap.
  screen.stage.skip(1)
  screen.endVideo()
  goOn()
  expect([videos.mock.calls.length, view.active]).toEqual([1, false])
})
