import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GameData, startRun } from '../data/index.ts'
import { common, fw, Platform } from '../framework/index.ts'
import { screenTapCtrler } from '../framework/screenTap.ts'
import { SOVCtrler } from '../framework/sov.ts'
import { testScene } from '../framework/testScene.ts'
import { part, testScreen } from '../popups/testing.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import gameButtons from './views/game_buttons.ts'
import gameFinish from './views/game_finish.ts'
import gameShare from './views/game_share.ts'
import gameSuccess from './views/game_success.ts'
import popupTips from './views/popup_tips.ts'

const { gameSuccessView, gameFinishView, gameShareView, gameButtonsView, popupTipsView } = uiPath.uiName
const game = GameData.GetInstance()
const uiManage = UIManage.GetInstance()
let screen: ReturnType<typeof testScreen>
let isShared = false

beforeEach(() => {
  for (const method of ['info', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {})
  screen = testScreen({ teacher_gameData: { keyCount: 0 } })
  common.gameScene = testScene({ canShare: true })
  const share = (answer: (isShared: boolean) => void) => answer(isShared)
  fw.cls = {
    sov: new SOVCtrler({ cbShare: answer => answer(isShared ? undefined : '分享失败') }),
    screenTap: new screenTapCtrler({ start() {}, stop() {}, hasClip: () => true, share }),
  }
  startRun(0)
})
afterEach(() => {
  fw.pf = undefined
  common.gameScene = undefined
  vi.restoreAllMocks()
})

test.each([
  ['a clip between two levels', Platform.ZJTD, gameSuccessView, gameSuccess],
  ['a clip at the end of a chapter', Platform.ZJTD, gameFinishView, gameFinish],
  ['a clip beside the picture of a chapter', Platform.ZJTD, gameShareView, gameShare],
  ['the picture of a chapter', Platform.QQ_MINI, gameShareView, gameShare],
])('who shares %s gets a key, who does not gets none', async (_, platform, path, file) => {
  fw.pf = platform
  const keys: number[] = []
  for (const succeeds of [false, true]) {
    isShared = succeeds
    screen.tap(part(await screen.open(path, file), 'nodeShare'))
    screen.stage.skip(1)
    keys.push(game.getKeyCount())
    uiManage.destroyAllUI()
  }
  expect(keys).toEqual([0, 1])
})

test.each([
  ['hint', 'share1', -1, 1, gameButtonsView, gameButtons, 'nodeTips'],
  ['answer', 'share', 1, 2, popupTipsView, popupTips, 'nodeGetTwoTips'],
])('a share pays for the %s, a refused one does not', async (_, tag, before, after, path, file, button) => {
  common.lauchConfig = { [tag]: 1 }
  game.setTipsStatus(before)
  const view = await screen.open(path, file)
  const bought: number[] = []
  for (const succeeds of [false, true]) {
    isShared = succeeds
    screen.tap(part(view, button))
    screen.stage.skip(1)
    bought.push(game.getTipsStatus())
  }
  expect(bought).toEqual([before, after])
})
