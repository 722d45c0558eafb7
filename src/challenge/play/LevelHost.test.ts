import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GameData, MyConstans, startRun, TaskData } from '../../data/index.ts'
import { listen, startAnew } from '../../data/testing.ts'
import { LostCause, Node, random, Stage, wallClock } from '../../engine/index.ts'
import { common, fw, gameEvents, Platform } from '../../framework/index.ts'
import { screenTapCtrler } from '../../framework/screenTap.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import { CARD } from '../../levels/levelCard.ts'
import { myPersistRootNode } from '../../shell/persistRootNode.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { type ViewFile, view } from '../../shell/view.ts'
import { WRONG_ANSWER } from '../../sound/index.ts'
import host from '../views/game_container.ts'

/** Timeout in milliseconds: views and levels load slowly on a busy machine. */
const TIMEOUT = 30_000

const { uiName } = uiPath
const { msg } = MyConstans
const uiManage = UIManage.GetInstance()
const game = GameData.GetInstance()

const stubView = (path: ViewPath): [ViewPath, () => Promise<{ default: ViewFile }>] => [
  path,
  async () => ({ default: view(path, {}) }),
]
uiManage.addLoaders({
  ...Object.fromEntries(
    [uiName.gameSuccessView, uiName.gameFinishView, uiName.gameShareView, uiName.gameFlyLove, uiName.popupTipsView].map(stubView),
  ),
  [uiName.gameContainerView]: async () => ({ default: host }),
})

let stage: Stage
let events: string[]

beforeEach(async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  startAnew()
  stage = new Stage()
  new myPersistRootNode(stage.top)
  events = listen()
  await open(0)
})
afterEach(() => {
  uiManage.destroyAllUI()
  chapterLevels.close()
  common.lauchConfig = {}
  fw.pf = undefined
  fw.cls = {}
  vi.restoreAllMocks()
})

/** Opens the level host with the next level of a chapter. */
async function open(chapter: number) {
  uiManage.destroyAllUI()
  startRun(chapter)
  await uiManage.prestrainLoadUI([uiName.gameContainerView, uiName.gameSuccessView, uiName.gameFinishView, uiName.gameFlyLove])
  uiManage.showUI(uiName.gameContainerView, stage.top.add(new Node('gameView')))
  stage.step()
  await vi.waitFor(() => expect(level()).toBeTruthy(), TIMEOUT)
}

const allAtHand = () => vi.waitFor(() => expect(game.getChallengeLevels().every(chapterLevels.atHand)).toBe(true), TIMEOUT)
const level = () => uiManage.nodeOf(uiName.gameContainerView)?.child('nodeContainer')?.children[0]
const isShown = (path: ViewPath) => !!uiManage.nodeOf(path)?.active
const wrong = () => void common.playEffect(WRONG_ANSWER)
const solved = () => gameEvents.emit('game_success1')
const skip = () => gameEvents.emit(msg.skipLevel)
const again = () => gameEvents.emit(msg.againLevel)
const leave = () => uiManage.gotoDestroyUI(uiName.gameContainerView)
const next = () => {
  uiManage.hideUI(uiName.gameSuccessView)
  gameEvents.emit(msg.nextLevel)
}

test('a solved level is saved at once, and shown 1.3 s later', () => {
  solved()
  expect(game.getPassLevel()).toBe(1)
  expect(game.getGameSuccess()).toBe(true)
  solved()
  stage.skip(1.25)
  expect(isShown(uiName.gameSuccessView)).toBe(false)
  stage.skip(0.1)
  expect(isShown(uiName.gameSuccessView)).toBe(true)
  expect(game.getGameSuccess()).toBe(false)
  expect(game.getPassLevel()).toBe(1)
})

test.each<[string, (() => void)[]]>([
  ['skipped while its end plays', [solved, skip]],
  ['solved while it is skipped', [skip, solved]],
  ['left at once', [solved, leave]],
  ['answered wrong afterwards', [solved, wrong, again, wrong]],
  ['skipped twice', [skip, skip, wrong]],
])('a level that is %s counts once and costs no heart', (_, deeds) => {
  for (const deed of deeds) deed()
  stage.skip(3)
  expect(game.getPassLevel()).toBe(1)
  expect(game.getLoveCount()).toBe(60)
  expect(game.getGameSuccess()).toBe(false)
})

test("photos of the opponents' levels are taken anew for cards of another height, and when the phone has lost all photos", () => {
  const photo = vi.spyOn(stage, 'snapshotOf')
  for (const takeAnew of stage.onSnapshotsLost) takeAnew()
  expect(photo).toHaveBeenCalledTimes(3)
  stage.resize(1700)
  const heights = photo.mock.calls.map(([, , height]) => height)
  expect(heights.slice(3)).toEqual(Array(3).fill(heights[0]! + 56))
  leave()
  expect(stage.onSnapshotsLost.size).toBe(0)
})

test('whatever happens in whatever order, each level counts once and no button stays dead', async () => {
  let seed = 11
  const random = () => (seed = (seed * 16807) % 2147483647) / 2147483647
  const deeds = [solved, solved, skip, wrong, again, next, next]
  let ends = 0
  for (let round = 0; round < 40; round++) {
    game.setPassLevel(0)
    game.setLoveCount(60)
    await open(0)
    await allAtHand()
    for (let i = 0; i < 25; i++) {
      const before = [game.getLoveCount(), game.getGameSuccess()] as const
      const deed = deeds[Math.floor(random() * deeds.length)]!
      deed()
      if (before[1]) expect(game.getLoveCount()).toBe(before[0])
      expect(game.getPassLevel() - game.getChallengePlayLevels()).toBeOneOf([0, 1])
      stage.skip(random() * 2)
    }
    if (isShown(uiName.gameFinishView)) ends++
    leave()
    expect(game.getGameSuccess()).toBe(false)
    expect(common.gameScene).toBeUndefined()
  }
  expect(ends).toBeGreaterThan(5)
})

test('a closing scene is seen to its end before the panel comes', () => {
  const file = chapterLevels.atHand(game.getChallengeLevels()[0])!
  file.finale = true
  again()
  solved()
  stage.skip(5)
  expect(isShown(uiName.gameSuccessView)).toBe(false)
  gameEvents.emit('game_success2')
  expect(isShown(uiName.gameSuccessView)).toBe(true)
  file.finale = false
})

test('under a popup, even one that still loads unseen, time stands still in the level, and goes on around it', () => {
  let steps = { level: 0, race: 0 }
  level()!.attach({ update: () => void steps.level++ })
  uiManage.nodeOf(uiName.gameContainerView)!.attach({ update: () => void steps.race++ })
  const popup = stage.top.add(new Node('popup'))
  Object.assign(popup, { width: 750, height: 1334, blocks: true, opacity: 0 })
  stage.skip(0.1)
  steps = { level: 0, race: 0 }
  stage.skip(1)
  expect(steps).toEqual({ level: 0, race: 60 })
  popup.remove()
  stage.skip(1)
  expect(steps.level).toBeGreaterThan(57)
})

test('the last level of a chapter ends it, and counts for the tasks once; a replay is a task, but no achievement', async () => {
  const tasks = TaskData.GetInstance()
  for (const count of [1, 2]) {
    await open(0)
    await allAtHand()
    for (let i = 0; i < 3; i++) {
      skip()
      stage.skip(2)
      next()
      stage.skip(0.1)
    }
    expect(isShown(uiName.gameFinishView)).toBe(true)
    expect(game.getPassLevel()).toBe(3)
    expect(game.getChallengePlayLevels()).toBe(2)
    expect(tasks.getDailyTaskDoneInfo()).toMatchObject({ 3: { count } })
    expect(tasks.getAchievementTaskDoneInfo()).toMatchObject({ 10: { count: 1 } })
    expect(game.getPlayerGameRecord()[0]!.level).toBe(3)
  }
})

test.each([
  [1, uiName.gameShareView],
  [0, uiName.gameFinishView],
])('in chats the backend says (%i) whether a chapter ends with a picture to share', async (share2, panel) => {
  fw.pf = Platform.WECHAT_GAME
  common.lauchConfig = { share2 }
  game.setPassLevel(2)
  await open(0)
  skip()
  stage.skip(1)
  await vi.waitFor(() => expect([uiName.gameShareView, uiName.gameFinishView].filter(isShown)).toEqual([panel]))
})

test('until the next level can be seen whole nobody races and nothing is charged, however slow the line is', async () => {
  let come = () => {}
  const file = await chapterLevels.take(game.getChallengeLevels()[1]!)
  vi.spyOn(chapterLevels, 'atHand').mockReturnValue(undefined)
  const take = vi.spyOn(chapterLevels, 'take').mockReturnValue(new Promise(resolve => (come = () => resolve(file))))
  for (const _ of 'abc') take.mockRejectedValueOnce(new LostCause('in a tunnel'))
  const race = () => JSON.stringify(game.getPlayerGameRecord().slice(1))
  solved()
  stage.skip(2)
  const before = race()
  next()
  const page = uiManage.nodeOf(uiName.gameContainerView)!.part('nodeLoading')
  stage.skip(0.3)
  expect([!!level(), page.opacity], 'a moment is no reason for a flash').toEqual([true, 0])
  stage.skip(1)
  expect(page.opacity).toBe(255)
  for (let second = 0; second < 60; second += 5) {
    await new Promise(done => setTimeout(done))
    wrong()
    stage.skip(5)
  }
  expect(level()).toBeUndefined()
  expect(race()).toBe(before)
  expect(game.getLoveCount()).toBe(60)
  expect(events.includes(msg.showLevelView)).toBe(false)
  come()
  await vi.waitFor(() => expect(level()).toBeTruthy(), TIMEOUT)
  stage.skip(300)
  expect(page.active).toBe(false)
  expect(race()).not.toBe(before)
})

test('while the game is put away the opponents get luckier, so nobody gains time by leaving', () => {
  vi.spyOn(random, 'next').mockReturnValue(0.5)
  const passed = () => game.getPlayerGameRecord().map(({ level }) => level)
  stage.skip(4)
  expect(passed()).toEqual([0, 0, 0, 0])
  const now = wallClock.now()
  vi.spyOn(wallClock, 'now').mockReturnValue(now + 90_000)
  stage.skip(4)
  expect(passed()).toEqual([0, 1, 1, 0])
})

test('a level that does not load costs nothing and leads back to the chapters', async () => {
  vi.spyOn(chapterLevels, 'take').mockRejectedValue(new Error('offline'))
  chapterLevels.close()
  solved()
  stage.skip(2)
  next()
  await vi.waitFor(() => expect(events).toContain(msg.showLevelView), TIMEOUT)
  expect(events).toContain('关卡加载失败,请检查网络状态')
  expect(game.getPassLevel()).toBe(1)
  expect(game.getLoveCount()).toBe(60)
})

test('a panel that does not come holds nobody; meanwhile nobody races, and nothing is sold', async () => {
  let fail = (_: Error) => {}
  uiManage.forgetCode()
  uiManage.addLoaders({ [uiName.gameSuccessView]: () => new Promise<never>((_, reject) => (fail = reject)) })
  solved()
  stage.skip(3)
  const race = JSON.stringify(game.getPlayerGameRecord())
  stage.skip(300)
  expect(JSON.stringify(game.getPlayerGameRecord())).toBe(race)
  expect(game.getGameSuccess()).toBe(true)
  expect(common.gameScene!.isPlaying).toBe(false)
  const card = stage.top.part('waitCover/waitCard')
  expect(card.active, 'the player learns what he waits for').toBe(true)
  fail(new LostCause())
  await vi.waitFor(() => expect(game.getChallengePlayLevels()).toBe(1))
  stage.step()
  expect(card.active).toBe(false)
  expect(game.getGameSuccess()).toBe(false)
  expect(game.getPassLevel()).toBe(1)
  uiManage.addLoaders(Object.fromEntries([stubView(uiName.gameSuccessView)]))
})

test('where players publish clips, each one ends with the level after which it is offered', async () => {
  const log: string[] = []
  const clips = { start: () => log.push('start'), stop: () => log.push('stop'), hasClip: () => true, share() {} }
  fw.pf = Platform.ZJTD
  fw.cls = { screenTap: new screenTapCtrler(clips) }
  await open(0)
  await allAtHand()
  for (const level of '123') {
    stage.skip(1)
    log.push(level)
    skip()
    stage.skip(1)
    next()
  }
  expect(log).toEqual(['start', '1', 'stop', 'start', '2', '3', 'stop'])
})

// Wrong answers

test('a level takes ten hearts at most, whatever is begun anew', async () => {
  for (let i = 0; i < 8; i++) wrong()
  again()
  for (let i = 0; i < 8; i++) wrong()
  expect(game.getLoveCount()).toBe(50)
  solved()
  stage.skip(2)
  next()
  await vi.waitFor(() => expect(common.gameScene!.isPlaying).toBe(true), TIMEOUT)
  wrong()
  expect(game.getLoveCount()).toBe(49)
})

test('few hearts are seen to go, the last one brings the balloon, and without any the level rests', () => {
  const mask = () => uiManage.nodeOf(uiName.gameContainerView)!.part('nodeTouchMask').active
  const floats = () => level()!.parent!.children.filter(node => node.name === 'game_subLove').length
  game.setLoveCount(9)
  const seen = Array.from({ length: 9 }, () => {
    wrong()
    gameEvents.emit(msg.updateTouchMask)
    return [game.getLoveCount(), floats(), isShown(uiName.gameFlyLove), mask()]
  })
  expect([seen[0], seen[1], seen[7], seen[8]]).toEqual([
    [8, 0, false, false],
    [7, 1, false, false],
    [1, 7, true, false],
    [0, 8, true, true],
  ])
  const orders = [uiManage.nodeOf(uiName.gameFlyLove)!, uiManage.nodeOf(uiName.gameContainerView)!.part('nodeGetAnswer')]
  expect(orders[0]!.z, 'the balloon drifts below the button for the answer').toBe(orders[1]!.z)
  expect(orders[0]!.order).toBeLessThan(orders[1]!.order)
  stage.resize(1700)
  stage.step()
  const foot = { x: 375, y: 1700 / 2 + CARD.y - 100 }
  expect(stage.hit(foot)?.name, 'the card of a taller phone goes on downwards').toBe('nodeAround')
})

test('the last mistake is seen before the level rests, and so is the end of a level that is solved all the same', async () => {
  await allAtHand()
  game.setLoveCount(1)
  for (const _ of 'ab') wrong()
  gameEvents.emit(msg.updateTouchMask)
  expect(events.filter(event => event === msg.loveBroken).length, 'there was only one heart').toBe(1)
  const restsAfter = (seconds: number) => {
    stage.skip(seconds)
    return level()!.frozen
  }
  expect([restsAfter(0.7), restsAfter(0.3)]).toEqual([false, true])
  const showUI = vi.spyOn(uiManage, 'showUI')
  for (const phase of ['start', 'end'] as const) stage.touch(phase, 1, 375, 667)
  stage.step()
  expect(showUI, 'a hasty tap was still meant for the level').not.toHaveBeenCalled()
  Object.assign(level()!.script!, { isEnd: true })
  expect(restsAfter(0.1)).toBe(false)
  solved()
  stage.skip(2)
  next()
  expect(restsAfter(0.1), 'the next one needs a heart').toBe(true)
})

test('the fifth wrong answer offers the answer, where a switch allows it', () => {
  const button = () => uiManage.nodeOf(uiName.gameContainerView)!.part('nodeGetAnswer').active
  const until = () => {
    let count = 0
    while (!button() && count < 20) {
      wrong()
      count++
    }
    return count
  }
  expect(until()).toBe(20)
  common.lauchConfig = { isAnswer: 1 }
  expect(until()).toBe(5)
  common.gameScene!.switchGetAnswerStatus(false)
  expect(until()).toBe(5)
  common.gameScene!.switchGetAnswerStatus(false)
  game.setTipsStatus(2)
  expect(until()).toBe(20)
})

test('who watches a video for the offered answer has it before him', () => {
  common.lauchConfig = { isAnswer: 1 }
  RootCtl.GetInstance().lookVidepDebugFlag = true
  game.setTipsStatus(1)
  for (const _ of '12345') wrong()
  const button = uiManage.nodeOf(uiName.gameContainerView)!.part('nodeGetAnswer')
  stage.skip(1)
  const { x, y } = button.toWorld()
  for (const phase of ['start', 'end'] as const) stage.touch(phase, 1, x, y)
  stage.skip(0.3)
  expect(game.getTipsStatus()).toBe(2)
  expect(button.active).toBe(false)
  RootCtl.GetInstance().lookVidepDebugFlag = false
})

test('a video that the level asked for pays the level; any other pays for its hint, then for its answer', async () => {
  const paid = vi.fn()
  RootCtl.GetInstance().lookVidepDebugFlag = true
  common.gameScene!.lookVideo(paid)
  stage.skip(0.3)
  expect(paid).toHaveBeenCalledExactlyOnceWith(1)
  expect(game.getTipsStatus()).toBe(-1)
  const keys = game.getKeyCount()
  common.gameScene!.lookVideo(paid)
  gameEvents.emit(msg.againLevel)
  stage.skip(0.3)
  expect(paid, 'it is gone with the level that asked').toHaveBeenCalledOnce()
  expect(game.getKeyCount()).toBe(keys + 1)
  const bought = [1, 2, 3].map(() => {
    common.gameScene!.lookVideo()
    stage.skip(0.3)
    return game.getTipsStatus()
  })
  expect(bought).toEqual([1, 2, 2])
  expect(events.filter(event => event === msg.showTips).length).toBe(3)
  await allAtHand()
  for (const ask of [() => common.gameScene!.lookVideo(paid), () => common.gameScene!.lookVideo()]) {
    ask()
    Object.assign(level()!.script!, { isEnd: true })
    stage.skip(0.3)
  }
  expect(game.getKeyCount(), 'a closing scene needs no help').toBe(keys + 3)
  solved()
  stage.skip(2)
  next()
  expect(game.getTipsStatus(), 'the next level has its own').toBe(-1)
  RootCtl.GetInstance().lookVidepDebugFlag = false
})
