import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GameData, startRun } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { common } from '../framework/index.ts'
import { loadLevel } from '../levels/index.ts'
import { part, testScreen, words } from '../popups/testing.ts'
import { uiPath } from '../shell/uiPath.ts'
import popupTips from './views/popup_tips.ts'

const { popupTipsView } = uiPath.uiName
const game = GameData.GetInstance()
let screen: ReturnType<typeof testScreen>

beforeEach(() => {
  for (const way of ['info', 'warn'] as const) vi.spyOn(console, way).mockImplementation(() => {})
  screen = testScreen({ teacher_gameData: { keyCount: 1 } })
  startRun(0)
  game.setTipsStatus(1)
})
afterEach(() => void vi.restoreAllMocks())

const texts = (view: Node) => ['labelOneTips', 'labelTwoTips'].map(name => words(part(view, name)).replace('\n', ''))

test('the hint is there at once; the answer comes for a key, and stays for the level', async () => {
  const { hint, answer } = await loadLevel(1147)
  const view = await screen.open(popupTipsView, popupTips)
  expect([texts(view), part(view, 'nodeTipsKey').active]).toEqual([[hint, ''], true])
  screen.tap(part(view, 'nodeGetTwoTips'))
  expect([game.getKeyCount(), game.getTipsStatus(), texts(view)]).toEqual([0, 2, [hint, answer]])
  screen.tap(part(view, 'nodeClose'))
  await screen.open(popupTipsView, popupTips)
  expect([texts(view), part(view, 'nodeGetTwoTips').active]).toEqual([[hint, answer], false])
})

test('a video that ends when another level is played gives no answer to that one, but a key', async () => {
  game.addKeyCount(-1)
  const view = await screen.open(popupTipsView, popupTips)
  screen.tap(part(view, 'nodeGetTwoTips'))
  game.setChallengePlayLevels(1)
  screen.endVideo()
  expect([game.getTipsStatus(), game.getKeyCount()]).toEqual([1, 1])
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
