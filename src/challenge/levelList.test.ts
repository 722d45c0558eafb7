import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GameData, getNowModel, MyConstans, recordPass, startRun } from '../data/index.ts'
import { setTime } from '../data/testing.ts'
import { type Node, wallClock } from '../engine/index.ts'
import { common, directorEvents, gameEvents } from '../framework/index.ts'
import { part, testScreen, words } from '../popups/testing.ts'
import reward from '../popups/views/popup_reward.ts'
import unlockMode from '../popups/views/popup_unlockModeView.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { view } from '../shell/view.ts'
import gameFinish from './views/game_finish.ts'
import levelAssets from './views/level_assets.ts'
import levelList from './views/level_list.ts'

const { levelListView, levelAssetsView, popupRewardView, popupUnLockModeView, guideLevelClassView, loading } = uiPath.uiName
const { msg } = MyConstans
const game = GameData.GetInstance()
let screen: ReturnType<typeof testScreen>

beforeEach(() => void vi.spyOn(console, 'info').mockImplementation(() => {}))
afterEach(() => void vi.restoreAllMocks())

async function open(passed: number) {
  screen = testScreen({ teacher_gameData: { modelInfo: { default: passed } } })
  const view = await screen.open(levelListView, levelList)
  screen.log.length = 0
  return view
}
const page = (view: Node) => words(part(view, 'labelNumberPage'))
const cards = (view: Node) =>
  part(view, 'Node Container')
    .children.at(-1)!
    .children.filter(({ name }) => name === 'Node Level')

test('a card starts its chapter: the current one goes on, a finished one begins anew, a locked one waits', async () => {
  const view = await open(4)
  const [finished, current, locked] = cards(view) as [Node, Node, Node]
  screen.tap(locked)
  expect(screen.log.splice(0)).toEqual(['请先通关上一章'])
  screen.tap(current)
  expect(game.getChallengePlayLevels()).toBe(4)
  expect(screen.log.splice(0)).toEqual([msg.showGameView, msg.nextGuide])
  screen.tap(finished)
  expect(game.getChallengePlayLevels()).toBe(0)
  expect(game.getChallengeLevels()).toEqual([1147, 1144, 1177])
})

test('the launch configuration takes no tap: cards are built anew only for the chapters of audit mode', async () => {
  const view = await open(4)
  const [card] = cards(view)
  const { x, y } = card!.toWorld()
  screen.stage.touch('start', 1, x, y)
  screen.stage.step()
  directorEvents.emit('orvex_httpRequestConfigSuccess')
  screen.stage.touch('end', 1, x, y)
  screen.stage.step()
  expect(screen.log).toContain(msg.showGameView)
  common.lauchConfig = { isAuditing: 1 }
  directorEvents.emit('orvex_httpRequestConfigSuccess')
  expect(cards(view)[0]).not.toBe(card)
})

test('a swipe turns the page and opens no card; a finger that goes on turns the next page after the slide', async () => {
  const view = await open(0)
  const { stage } = screen
  stage.touch('start', 1, 500, 900)
  stage.touch('move', 1, 400, 900)
  stage.skip(0.1)
  expect(page(view)).toBe('1/17')
  stage.touch('move', 1, 399, 900)
  stage.step()
  stage.touch('move', 1, 380, 900)
  stage.step()
  expect(page(view)).toBe('2/17')
  stage.skip(0.5)
  stage.touch('move', 1, 370, 900)
  stage.step()
  expect(page(view)).toBe('3/17')
  stage.touch('end', 1, 370, 900)
  stage.skip(1)
  expect(screen.log.filter(event => event === msg.showGameView)).toEqual([])
  expect(part(view, 'Node Container').children).toHaveLength(1)
})

test('arrows stop at the ends; a rebuild in the middle of a slide lands on the current chapter and paging goes on', async () => {
  const view = await open(0)
  screen.tap(part(view, 'spritePrevBtn'))
  expect(page(view)).toBe('1/17')
  screen.tap(part(view, 'spriteNextBtn'))
  expect(page(view)).toBe('2/17')
  gameEvents.emit(msg.updateLevelList)
  expect(page(view)).toBe('1/17')
  expect(part(view, 'Node Container').children.length).toBe(1)
  gameEvents.emit(msg.nextLevelList)
  expect(page(view)).toBe('2/17')
})

test('hearts come back while the bar is watched', async () => {
  setTime('2024-05-01T12:00')
  screen = testScreen({ teacher_gameData: { loveCount: 50, loveRestoreTime: wallClock.now() / 1000 - 1000 } })
  const bar = await screen.open(levelAssetsView, levelAssets)
  expect(words(part(bar, 'labelLove'))).toBe('54')
  expect(game.getLoveCount()).toBe(54)
  expect(words(part(bar, 'labelRestoreTime'))).toBe('03:20')
  game.addLoveCount(1)
  screen.stage.skip(1.1)
  expect(words(part(bar, 'labelLove')), 'restored by the clock of another bar').toBe('55')
  game.addLoveCount(1000)
  gameEvents.emit(msg.updateAssets)
  expect(words(part(bar, 'labelLove'))).toBe('999')
  expect(part(bar, 'nodeRestoreTime').active).toBe(false)
})

test('a gift waits for the player: who reloads or is carried off before he has answered is offered it again', async () => {
  const saved = { teacher_gameData: { modelInfo: { default: 10 }, rewardInfo: { default: [-1, -1] } } }
  const uiManage = UIManage.GetInstance()
  uiManage.addLoaders({ [popupRewardView]: async () => ({ default: reward }) })
  screen = testScreen(saved)
  await uiManage.prepare(popupRewardView)
  const view = await screen.open(levelListView, levelList)
  expect(screen.isOpen(popupRewardView)).toBe(true)
  expect(game.getRewardInfo().default).toEqual([-1, -1])
  // The next screen removes the list and the popup like this.
  view.remove()
  uiManage.gotoDestroyUI(popupRewardView)
  expect(game.getRewardInfo().default).toEqual([-1, -1])
  await screen.open(levelListView, levelList)
  uiManage.hideUI(popupRewardView)
  expect(game.getRewardInfo().default).toEqual([-1, -1, 5])
})

test('a chapter just won opens the next one before the eyes of the player, once; a finger has it all at once', async () => {
  const uiManage = UIManage.GetInstance()
  uiManage.addLoaders({
    [popupRewardView]: async () => ({ default: reward }),
    [loading]: async () => ({ default: view('loading', {}) }),
  })
  for (const path of [popupRewardView, loading]) await uiManage.prepare(path)
  await open(6)
  const comeBack = () => {
    uiManage.gotoDestroyUI(levelListView)
    uiManage.showUI(levelListView, screen.stage.top)
    screen.stage.skip(0.5)
    return uiManage.nodeOf(levelListView)!
  }
  const isLocked = (view: Node, chapter: number) => part(cards(view)[chapter - 1]!, 'nodeLock').active
  expect(isLocked(comeBack(), 3)).toBe(false)

  const touch = () => {
    screen.stage.touch('start', 1, 375, 20)
    screen.stage.step()
    screen.stage.touch('end', 1, 375, 20)
  }

  game.setPassLevel(10)
  uiManage.showUI(loading, screen.stage.top)
  const list = comeBack()
  // The list is still covered, so this touch does not skip the celebration.
  touch()
  uiManage.hideUI(loading)
  screen.stage.skip(0.3)
  expect(isLocked(list, 4)).toBe(true)
  expect(screen.isOpen(popupRewardView)).toBe(false)
  touch()
  expect(isLocked(list, 4)).toBe(false)
  screen.stage.skip(0.3)
  expect(screen.isOpen(popupRewardView)).toBe(true)

  game.setPassLevel(15)
  const next = comeBack()
  expect(isLocked(next, 5)).toBe(true)
  screen.stage.skip(1.2)
  expect(isLocked(next, 5)).toBe(false)
})

test('the guide into the classroom does not wait for whoever has given a lesson without it', async () => {
  screen = testScreen({
    teacher_gameData: { modelInfo: { default: 24 }, rewardInfo: { default: [-1, -1, 5, -1, -1, 1] } },
    teacher_classroomData: { coursePlayTime: { 1: 1 } },
  })
  await screen.open(guideLevelClassView, view('guide', {}))
  await screen.open(levelListView, levelList)
  expect(screen.isOpen(guideLevelClassView)).toBe(false)
})

test('the guide into a classroom that opened behind a waiting gift follows when that is answered', async () => {
  const uiManage = UIManage.GetInstance()
  uiManage.addLoaders({
    [popupRewardView]: async () => ({ default: reward }),
    [guideLevelClassView]: async () => ({ default: view('guide', {}) }),
  })
  screen = testScreen({ teacher_gameData: { modelInfo: { default: 30 }, rewardInfo: { default: [-1, -1] } } })
  for (const path of [popupRewardView, guideLevelClassView]) await uiManage.prepare(path)
  await screen.open(levelListView, levelList)
  const isOpen = () => [popupRewardView, guideLevelClassView].map(screen.isOpen)
  expect(isOpen()).toEqual([true, false])
  uiManage.hideUI(popupRewardView)
  screen.stage.skip(0.1)
  expect(isOpen()).toEqual([false, true])
})

test('the guide into a classroom that a video has opened waits until the gift is answered, and comes once', async () => {
  await open(5)
  const uiManage = UIManage.GetInstance()
  uiManage.addLoaders({ [guideLevelClassView]: async () => ({ default: view('guide', {}) }) })
  await uiManage.prepare(guideLevelClassView)
  await screen.open(popupRewardView, reward)
  const offer = await screen.open(popupUnLockModeView, unlockMode, ({ init }) => init('class'))
  offer.z = 999
  screen.tap(part(offer, 'btnVideo'))
  screen.endVideo()
  const isOpen = () => [popupUnLockModeView, guideLevelClassView].map(screen.isOpen)
  expect(isOpen()).toEqual([false, false])
  uiManage.hideUI(popupRewardView)
  screen.stage.skip(0.1)
  expect(isOpen()).toEqual([false, true])

  uiManage.gotoDestroyUI(guideLevelClassView)
  await screen.open(popupRewardView, reward)
  uiManage.hideUI(popupRewardView)
  screen.stage.skip(0.1)
  expect(isOpen()).toEqual([false, false])
})

test('the room that a chapter will open is announced once', async () => {
  await open(0)
  await screen.open(popupUnLockModeView, unlockMode)
  const view = await open(20)
  screen.tap(part(screen.stage.top, 'nodeCancel'))
  view.remove()
  await screen.open(levelListView, levelList)
  expect(screen.isOpen(popupUnLockModeView)).toBe(false)
})

test('a gift waits for the next visit when a room is announced, where a hasty tap could dismiss both', async () => {
  const uiManage = UIManage.GetInstance()
  uiManage.addLoaders({
    [popupRewardView]: async () => ({ default: reward }),
    [popupUnLockModeView]: async () => ({ default: unlockMode }),
  })
  for (const path of [popupRewardView, popupUnLockModeView]) await uiManage.prepare(path)
  screen = testScreen({ teacher_gameData: { modelInfo: { default: 20 }, rewardInfo: { default: [-1, -1] } } })
  const isOpen = []
  for (const _ of 'ab') {
    const view = await screen.open(levelListView, levelList)
    isOpen.push([popupUnLockModeView, popupRewardView].map(screen.isOpen))
    view.remove()
    uiManage.gotoDestroyUI(popupUnLockModeView)
  }
  expect(isOpen).toEqual([
    [true, false],
    [false, true],
  ])
})

test('the chapters of a special mode have a way back to the normal ones', async () => {
  await open(0)
  game.setModelInfo({ playing: 'gaoKao' })
  screen.tap(part(await screen.open(levelAssetsView, levelAssets), 'nodeBack'))
  expect(screen.log).toContain(`${msg.showLevelView} false default`)
})

test('the last level of a special mode leads back to the normal chapters', async () => {
  await open(0)
  game.setModelInfo({ playing: 'gaoKao' })
  startRun(3, 17)
  recordPass()
  screen.tap(part(await screen.open(uiPath.uiName.gameFinishView, gameFinish), 'nodeBack'))
  expect(getNowModel()).toBe('default')
})
