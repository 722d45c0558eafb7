import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GameData, levelInPlay, startRun } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { common } from '../framework/index.ts'
import { testScene } from '../framework/testScene.ts'
import { loadLevel } from '../levels/index.ts'
import { part, testScreen, words } from '../popups/testing.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import gameButtons from './views/game_buttons.ts'
import flyLove from './views/game_flylove.ts'
import popupTips from './views/popup_tips.ts'

const { popupTipsView, gameButtonsView, gameFlyLove } = uiPath.uiName
const game = GameData.GetInstance()
let screen: ReturnType<typeof testScreen>

beforeEach(() => {
  for (const method of ['info', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {})
  screen = testScreen({ teacher_gameData: { keyCount: 1 } })
  startRun(0)
  game.setTipsStatus(1)
  common.gameScene = testScene()
})
afterEach(() => void vi.restoreAllMocks())

const texts = (view: Node) => ['labelOneTips', 'labelTwoTips'].map(name => words(part(view, name)).replace('\n', ''))

/** Taps the lower left corner, which no panel covers. */
function tapBeside() {
  for (const phase of ['start', 'end'] as const) {
    screen.stage.touch(phase, 1, 20, 20)
    screen.stage.step()
  }
}

test('the hint is there at once; the answer comes for a key, stays for the level, and lets a tap beside it close', async () => {
  const { hint, answer } = await loadLevel(1147)
  const view = await screen.open(popupTipsView, popupTips)
  expect(texts(view)).toEqual([hint, ''])
  expect(part(view, 'nodeTipsKey').active).toBe(true)
  tapBeside()
  expect(screen.isOpen(popupTipsView)).toBe(true)
  screen.tap(part(view, 'nodeGetTwoTips'))
  expect(game.getKeyCount()).toBe(0)
  expect(game.getTipsStatus()).toBe(2)
  expect(texts(view)).toEqual([hint, answer])
  tapBeside()
  expect(screen.isOpen(popupTipsView)).toBe(false)
  await screen.open(popupTipsView, popupTips)
  expect(texts(view)).toEqual([hint, answer])
  expect(part(view, 'nodeGetTwoTips').active).toBe(false)
})

test('no answer is sold for a level that was solved under the popup', async () => {
  const view = await screen.open(popupTipsView, popupTips)
  common.gameScene = testScene({ needsHelp: false })
  screen.tap(part(view, 'nodeGetTwoTips'))
  expect([game.getKeyCount(), game.getTipsStatus(), screen.isOpen(popupTipsView)]).toEqual([1, 1, false])
})

test.each([
  ['is seen, not at the tap', true],
  ['comes before the level is solved, not in its closing scene', false],
])('the hint takes its key when it %s', async (_, needsHelp) => {
  let come = () => {}
  const late = new Promise<void>(done => (come = done))
  const buttons = await screen.open(gameButtonsView, gameButtons)
  UIManage.GetInstance().forgetCode()
  UIManage.GetInstance().addLoaders({ [popupTipsView]: () => late.then(() => ({ default: popupTips })) })
  const bought = () => [game.getKeyCount(), game.getTipsStatus()]
  game.setTipsStatus(-1)
  screen.tap(part(buttons, 'nodeTips'))
  expect(bought()).toEqual([1, -1])
  common.gameScene = testScene({ needsHelp })
  come()
  await vi.waitFor(() => expect(UIManage.GetInstance().nodeOf(popupTipsView)).toBeTruthy())
  expect(screen.isOpen(popupTipsView)).toBe(needsHelp)
  expect(bought()).toEqual(needsHelp ? [0, 1] : [1, -1])
})

test('a video that ends when another level is played gives no answer to that one, but a key', async () => {
  game.addKeyCount(-1)
  const view = await screen.open(popupTipsView, popupTips)
  screen.tap(part(view, 'nodeGetTwoTips'))
  game.setChallengePlayLevels(1)
  screen.endVideo()
  expect(game.getTipsStatus()).toBe(1)
  expect(game.getKeyCount()).toBe(1)
})

test.each([
  [59, true],
  [60, false],
])('without keys, level index %i is paid for with a share: %s', async (index, isShared) => {
  common.lauchConfig = { share: 1 }
  game.addKeyCount(-1)
  game.setChallengePlayLevels(index)
  game.setChallengeStartLevels(index)
  const view = await screen.open(popupTipsView, popupTips)
  expect(part(view, 'nodeTipsShare').active).toBe(isShared)
})

test('the balloon over a level brings hearts for a video, and leaves a player without any to the note', async () => {
  const hearts = game.getLoveCount()
  const view = await screen.open(gameFlyLove, flyLove)
  const isSeen = () => part(view, 'nodeBalloon').visible
  expect(isSeen()).toBe(true)
  screen.tap(part(view, 'nodeBox'))
  screen.endVideo()
  expect(game.getLoveCount()).toBe(hearts + 20)
  game.setLoveCount(0)
  screen.stage.step()
  expect(isSeen()).toBe(false)
})

test('a hint that is drawn is seen, too', async () => {
  startRun(6, 28)
  await loadLevel(levelInPlay()!)
  const view = await screen.open(popupTipsView, popupTips)
  await vi.waitFor(() => expect(part(view, 'nodePicture').children.length).toBeGreaterThan(0))
})
