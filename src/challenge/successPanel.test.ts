import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { firstLevelOf, GameData, recordPass, startRun } from '../data/index.ts'
import { common, fw } from '../framework/index.ts'
import { part, testScreen } from '../popups/testing.ts'
import { RootCtl } from '../shell/RootCtl.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import gameFinish from './views/game_finish.ts'
import gameSuccess from './views/game_success.ts'

const { gameSuccessView, gameFinishView } = uiPath.uiName

beforeEach(() => {
  for (const method of ['info', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {})
})
afterEach(() => {
  common.lauchConfig = {}
  vi.restoreAllMocks()
})

test('a video that was ticked beforehand runs once, however quickly the player goes on after it', async () => {
  const screen = testScreen()
  common.lauchConfig = { isVideoSelect: 1 }
  startRun(2, 7)
  const view = await screen.open(gameSuccessView, gameSuccess)
  const videos = vi.spyOn(RootCtl.GetInstance(), 'QQPlayLookVideo')
  const goOn = () => screen.tap(part(view, 'nodeRun'))
  goOn()
  // The button is disabled for a moment after each tap.
  screen.stage.skip(1)
  screen.endVideo()
  goOn()
  expect(videos).toHaveBeenCalledOnce()
  expect(view.active).toBe(false)
  expect(GameData.GetInstance().getKeyCount()).toBe(3)
})

test.each([
  [gameSuccessView, gameSuccess],
  [gameFinishView, gameFinish],
])('the banner shows as long as %s', async (path, file) => {
  const screen = testScreen()
  common.lauchConfig = { isbanner: 1 }
  startRun(0)
  const [show, hide] = [vi.spyOn(fw.sdk, 'showBannerAd'), vi.spyOn(fw.sdk, 'hideBannerAd')]
  const view = await screen.open(path, file)
  expect(show).toHaveBeenCalledTimes(1)
  expect(hide).toHaveBeenCalledTimes(0)
  view.active = false
  expect(hide).toHaveBeenCalledOnce()
})

test('the end of a chapter has one key for a video', async () => {
  const screen = testScreen({ teacher_gameData: { keyCount: 0 } })
  startRun(0)
  const view = await screen.open(gameFinishView, gameFinish)
  screen.tap(part(view, 'nodeAddKey'))
  screen.endVideo()
  expect(GameData.GetInstance().getKeyCount()).toBe(1)
  expect(part(view, 'nodeAddKey').active).toBe(false)
})

test('advertisements between chapters come as often as the backend says', async () => {
  const screen = testScreen()
  common.lauchConfig = { fullScreenAd: 1, startWinFullScreenAd: 2, spaceWinFullScreenAd: 2 }
  const show = vi.spyOn(fw.sdk, 'showInsertAd')
  const counts: number[] = []
  for (let chapter = 1; chapter <= 6; chapter++) {
    startRun(chapter - 1, firstLevelOf(chapter) - 1)
    recordPass()
    await screen.open(gameFinishView, gameFinish)
    counts.push(show.mock.calls.length)
    UIManage.GetInstance().destroyAllUI()
  }
  expect(counts).toEqual([0, 0, 0, 1, 1, 2])
})
