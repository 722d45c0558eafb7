import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GameData, isUnlocked, StudentData, TeacherData, unlock } from '../data/index.ts'
import { restart } from '../data/testing.ts'
import { storage } from '../engine/index.ts'
import { common, fw, Platform } from '../framework/index.ts'
import { testScene } from '../framework/testScene.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { type OpenView, view } from '../shell/view.ts'
import { openArchives } from './openers.ts'
import { part, testScreen, words } from './testing.ts'
import addKey from './views/popup_addKey.ts'
import addLove from './views/popup_addLove.ts'
import addLove2 from './views/popup_addLove2.ts'
import archivesList from './views/popup_archivesList.ts'
import editName from './views/popup_editName.ts'
import modes from './views/popup_otherModeButtonByLevel.ts'
import reward from './views/popup_reward.ts'
import skip from './views/popup_skip.ts'
import unlockArchives from './views/popup_unlockArchives.ts'
import unlockMode from './views/popup_unlockModeView.ts'

const { uiName } = uiPath
const game = GameData.GetInstance()
let screen: ReturnType<typeof testScreen>

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  screen = testScreen({ teacher_gameData: { keyCount: 1 } })
})
afterEach(() => {
  fw.pf = undefined
  vi.restoreAllMocks()
})

/** Pretends that a level is being played, or not, for the skip popup. */
const play = (needsHelp: boolean) => void (common.gameScene = testScene({ needsHelp }))

test('skipping costs two keys, which a video can complete', async () => {
  play(true)
  const view = await screen.open(uiName.popupSkipView, skip)
  screen.tap(part(view, 'nodeSkip'))
  expect(game.getKeyCount()).toBe(1)
  expect(screen.log.splice(0)).toEqual(['钥匙不足!'])
  screen.tap(part(view, 'nodeGetKey'))
  screen.endVideo()
  screen.stage.skip(1)
  screen.tap(part(view, 'nodeSkip'))
  expect(game.getKeyCount()).toBe(0)
  expect(screen.isOpen(uiName.popupSkipView)).toBe(false)
  expect(screen.log).toContain('orvex_skipLevel')
})

test('a level that was solved meanwhile is not skipped, and costs nothing', async () => {
  game.addKeyCount(1)
  const view = await screen.open(uiName.popupSkipView, skip)
  play(false)
  screen.tap(part(view, 'nodeSkip'))
  expect(game.getKeyCount()).toBe(2)
  expect(screen.log).toEqual([])
  expect(screen.isOpen(uiName.popupSkipView)).toBe(false)
})

test.each([
  ['', 21, '恭喜获得20点爱心'],
  ['noAds', 1, '暂无广告，敬请期待'],
  ['还没准备好', 1, '还没准备好'],
] as const)('hearts for a video that ends with "%s"', async (result, hearts, toast) => {
  game.setLoveCount(1)
  const view = await screen.open(uiName.popupAddLoveView, addLove, ({ initData }) => initData(true))
  expect(words(part(view, 'ribbon'))).toBe('爱心不足')
  screen.tap(part(view, 'nodeGet'))
  screen.endVideo(result)
  expect(game.getLoveCount()).toEqual(hearts)
  expect(screen.isOpen(uiName.popupAddLoveView)).toBe(true)
  expect(screen.log).toContain(toast)
  screen.tap(part(view, 'nodeClose'))
  await screen.open(uiName.popupAddLoveView, addLove)
  expect(words(part(view, 'ribbon'))).toBe('增加爱心')
})

test('while the backend wants it, one close tap in five plays a video; it does not close a later opening', async () => {
  common.lauchConfig = { isShowVideoClose: 1 }
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.1)
  const path = uiName.popupAddKeyView
  const view = await screen.open(path, addKey)
  const close = part(view, 'nodeClose')
  screen.tap(close)
  screen.stage.skip(1.1)
  screen.tap(close)
  expect(screen.log).toEqual(['正在加载广告中...'])
  expect(screen.videos).toHaveLength(1)
  screen.endVideo('noAds')
  expect(screen.isOpen(path)).toBe(false)
  expect(game.getKeyCount()).toBe(1)

  await screen.open(path, addKey)
  screen.tap(close)
  random.mockReturnValue(0.3)
  screen.stage.skip(1.1)
  screen.tap(close)
  expect(screen.isOpen(path)).toBe(false)
  await screen.open(path, addKey)
  screen.endVideo()
  expect(screen.isOpen(path)).toBe(true)
  expect(game.getKeyCount()).toBe(2)
})

test('without hearts a video is a way out, and the classroom, once it is open', async () => {
  game.setLoveCount(1200)
  const view = await screen.open(uiName.popupAddLove2View, addLove2)
  expect(part(view, 'nodeClass').active).toBe(false)
  expect(words(part(view, 'labelLove'))).toBe('999')
  screen.tap(part(view, 'nodeGet'))
  screen.endVideo()
  expect(game.getLoveCount()).toBe(1220)
  screen.tap(part(view, 'nodeClose'))
  unlock('class')
  await screen.open(uiName.popupAddLove2View, addLove2)
  screen.tap(part(view, 'nodeClass'))
  expect(screen.isOpen(uiName.popupAddLove2View)).toBe(false)
  expect(screen.log.at(-1)).toBe('orvex_showClassroomView')
})

test('a gift opens by itself, and is paid and celebrated after the video', async () => {
  const view = await screen.open(uiName.popupRewardView, reward, ({ init }) => init('[1,2],[3,5]'))
  expect([part(view, 'nodeKey').active, part(view, 'nodeLove').active, part(view, 'nodeStar').active]).toEqual([
    true,
    false,
    true,
  ])
  const state = () => [game.getKeyCount(), game.getMedalCount(), words(part(view, 'ribbon'))]
  expect(state()).toEqual([1, 0, '获得礼包'])
  screen.tap(part(view, 'nodeVideo'))
  screen.endVideo()
  expect(state()).toEqual([3, 5, '恭喜获得'])
  expect(screen.log).toContain('恭喜获得钥匙x2 奖章x5 ')
  screen.stage.skip(2)
  expect(screen.isOpen(uiName.popupRewardView)).toBe(false)
})

test('a gift that stands open in two tabs is paid in one', async () => {
  let isWaiting = true
  const record = { name: '', isWaiting: () => isWaiting, markClaimed: () => void (isWaiting = false) }
  const path = uiName.popupRewardView
  const open = () => screen.open(path, reward, ({ init }) => init('[1,2]', record))
  const first = await open()
  screen.tap(part(first, 'nodeVideo'))
  screen.tap(part(first, 'nodeCancel'))
  expect(screen.isOpen(path)).toBe(true)
  expect(isWaiting).toBe(true)
  screen.endVideo()
  screen.stage.skip(2)
  expect(game.getKeyCount()).toBe(3)
  expect(screen.isOpen(path)).toBe(false)
  expect(isWaiting).toBe(false)

  const late = await open()
  screen.tap(part(late, 'nodeVideo'))
  expect(screen.videos).toHaveLength(0)
  expect(screen.isOpen(path)).toBe(false)
  isWaiting = true
  screen.tap(part(await open(), 'nodeVideo'))
  isWaiting = false
  screen.endVideo()
  expect(game.getKeyCount()).toBe(3)
  expect(screen.isOpen(path)).toBe(false)

  // Another browser tab claims the gift at this very moment.
  isWaiting = true
  Object.assign(record, { name: 'gift' })
  Object.assign(storage, { claim: (_: string, _act: () => void, tooLate: () => void) => tooLate() })
  screen.tap(part(await open(), 'nodeVideo'))
  screen.endVideo()
  delete storage.claim
  expect(game.getKeyCount()).toBe(3)
  expect(screen.isOpen(path)).toBe(false)
  expect(isWaiting).toBe(true)
})

test('who taps a gift has it open at once, and his next tap was still meant for the box', async () => {
  const view = await screen.open(uiName.popupRewardView, reward, ({ init }) => init('[1,2]'))
  ;(view.script as OpenView<typeof uiName.popupRewardView>).init('[1,2]')
  const isOpen = () => part(view, 'nodeRewardPanel').active
  expect(isOpen()).toBe(false)
  for (let i = 0; i < 2; i++) screen.tap(part(view, 'labelBtnGet'))
  screen.stage.skip(0.3)
  expect(isOpen()).toBe(true)
  expect(screen.videos).toHaveLength(0)
})

test('a gift that wants taps opens when the bar is full, or when the time is up', async () => {
  common.lauchConfig = { winbox: 1 }
  const view = await screen.open(uiName.popupRewardView, reward, ({ init }) => init('[1,2]'))
  const isOpen = () => part(view, 'nodeRewardPanel').active
  screen.stage.skip(5.3)
  expect(isOpen()).toBe(false)
  screen.stage.skip(0.4)
  expect(isOpen()).toBe(true)

  await screen.open(uiName.popupRewardView, reward, ({ init }) => init('[1,2]'))
  for (let i = 0; i < 8; i++) screen.tap(part(view, 'nodeGiftGet'))
  expect(isOpen()).toBe(false)
  screen.stage.skip(1.1)
  expect(isOpen()).toBe(true)
})

test.each([
  ['gaoKao', { gaoKao: 0 }, 'orvex_showLevelView false gaoKao'],
  ['class', {}, 'orvex_updateLevelList'],
] as const)('a video opens %s before its chapter; the popup waits for it', async (room, modelInfo, event) => {
  const view = await screen.open(uiName.popupUnLockModeView, unlockMode, ({ init }) => init(room))
  screen.tap(part(view, 'btnVideo'))
  screen.tap(part(view, 'nodeCancel'))
  expect(screen.isOpen(uiName.popupUnLockModeView)).toBe(true)
  screen.endVideo()
  expect(isUnlocked(room)).toBe(true)
  expect(game.getModelInfo()).toEqual(modelInfo)
  expect(screen.isOpen(uiName.popupUnLockModeView)).toBe(false)
  expect(screen.log).toContain(event)
})

test('where the host keeps the modes for those who reach them, no video is offered', async () => {
  fw.pf = Platform.OPPO_GAME
  const view = await screen.open(uiName.popupUnLockModeView, unlockMode, ({ init }) => init('gaoKao'))
  expect([part(view, 'btnVideo').active, part(view, 'btnGo').active]).toEqual([false, false])
  screen.tap(part(view, 'nodeKeepGo'))
  expect(isUnlocked('gaoKao')).toBe(false)
  expect(screen.isOpen(uiName.popupUnLockModeView)).toBe(false)
})

test('on a slow line the choice of modes stays until the next popup comes; who closes it is not asked any more', async () => {
  const [choice, locked] = [uiName.popupOtherModelButtonViewByLevel, uiName.popupUnLockModeView]
  let arrive = () => {}
  const line = new Promise<void>(resolve => (arrive = resolve))
  UIManage.GetInstance().forgetCode()
  UIManage.GetInstance().addLoaders({ [locked]: () => line.then(() => ({ default: unlockMode })) })
  const choose = async () => {
    const view = await screen.open(choice, modes, ({ init, node }) => init(node))
    screen.tap(part(view, 'nodeYear'))
    return view
  }
  const view = await choose()
  expect(screen.isOpen(choice)).toBe(true)
  screen.tap(part(view, 'nodeBeside'))
  screen.stage.skip(1)
  arrive()
  await UIManage.GetInstance().prepare(locked)
  expect([screen.isOpen(choice), screen.isOpen(locked)]).toEqual([false, false])
  await choose()
  expect([screen.isOpen(choice), screen.isOpen(locked)]).toEqual([false, true])
})

test('the New Year mode is told of with fireworks first; once open, one goes there, and its match changes the mode', async () => {
  unlock('newYear')
  game.setModelInfo({ ...game.getModelInfo(), newYear: 5 })
  const view = await screen.open(uiName.popupUnLockModeView, unlockMode, ({ init }) => init('newYear'))
  expect(part(view, 'imgBg').active).toBe(false)
  screen.stage.skip(2)
  screen.tap(part(view, 'btnGo'))
  expect(game.getModelInfo().playing).toBeUndefined()
  expect(screen.log).toContain('orvex_showGameView newYear')
})

test.each([
  ['pupils', [{}, null]],
  ['teachers', [null, {}]],
] as const)('a video opens the archives of the %s, for good', async (whose, archives) => {
  const home = view('home', {}).open(screen.stage.top).script as baseComponent
  const uiManage = UIManage.GetInstance()
  uiManage.addLoaders({ [uiName.popupArchivesList]: async () => ({ default: archivesList }) })
  await uiManage.prepare(uiName.popupArchivesList)
  screen.tap(
    part(await screen.open(uiName.popupUnLockArchives, unlockArchives, ({ init }) => init(whose === 'pupils')), 'nodeGet'),
  )
  screen.endVideo()
  uiManage.destroyAllUI()
  restart()
  openArchives(home, whose)
  expect(screen.isOpen(uiName.popupArchivesList)).toBe(true)
  expect([StudentData.GetInstance().getStudentArchives(), TeacherData.GetInstance().getTeacherArchives()]).toEqual(archives)
})

test('a name needs at least one character', async () => {
  const view = await screen.open(uiName.popupEditNameView, editName)
  screen.tap(part(view, 'nodeEdit'))
  expect(screen.log.splice(0)).toEqual(['昵称不能为空'])
  screen.tap(part(view, 'nodeRandom'))
  screen.stage.skip(1)
  const name = part(part(view, 'editBox'), 'text').text
  screen.tap(part(view, 'nodeEdit'))
  expect(game.getNickName()).toBe(name)
  expect(screen.log).toEqual(['orvex_updateUserInfo'])
  expect(screen.isOpen(uiName.popupEditNameView)).toBe(false)
})
