import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { pic } from '../art/scene.ts'
import { GameData, MyConstans } from '../data/index.ts'
import { LostCause, pictures, Stage } from '../engine/index.ts'
import { gameEvents } from '../framework/index.ts'
import { myPersistRootNode } from './persistRootNode.ts'
import { orvex_start } from './router.ts'
import { UIManage } from './UIManage.ts'
import { uiPath, type ViewPath } from './uiPath.ts'
import { view } from './view.ts'
import loading from './views/loading.ts'

const { uiName } = uiPath
const { msg } = MyConstans
const rootViews: ViewPath[] = [uiName.levelView, uiName.gameView, uiName.classroomInitView]
const uiManage = UIManage.GetInstance()
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))
/** Loads a view's code. Tests replace it, to let the code come late or not at all. */
let come: () => Promise<unknown>
let stage: Stage
let router: orvex_start

afterEach(() => {
  gameEvents.offAll(router)
  vi.useRealTimers()
})
beforeAll(() => {
  const loaders = rootViews.map(path => [path, async () => come().then(() => ({ default: view(path, {}) }))])
  uiManage.addLoaders({ ...Object.fromEntries(loaders), [uiName.loading]: async () => ({ default: loading }) })
})

beforeEach(async () => {
  vi.useFakeTimers()
  uiManage.destroyAllUI()
  come = async () => {}
  stage = new Stage()
  new myPersistRootNode(stage.top)
  await uiManage.prestrainLoadUI([uiName.loading])
  router = new orvex_start(stage.top, { preloadLevel: () => come() })
})

const shown = () => rootViews.filter(path => stage.top.children.some(node => node.name === path && node.active))
const veiled = () => stage.top.children.some(node => node.name === 'splash_loading' && node.active)
const live = async (seconds = 0.1) => {
  await vi.advanceTimersByTimeAsync(seconds * 1000)
  stage.skip(seconds)
}

test('after 200 random routes with slow and failing rooms there is one root view, no overlay and no error', async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await router.start()
  let seed = 7
  const random = () => (seed = (seed * 16807) % 2147483647) / 2147483647
  come = async () => {
    await pause(random() * 800)
    if (random() < 0.3) throw new Error('offline')
  }
  GameData.GetInstance().setChallengeLevels([1147])
  const wishes = [msg.showLevelView, msg.showGameView, msg.showClassroomView, msg.showMainView]
  for (let i = 0; i < 200; i++) {
    gameEvents.emit(wishes[Math.floor(random() * wishes.length)]!)
    if (random() < 0.6) await live(random())
    if (random() < 0.1) uiManage.showUI(uiName.loading, stage.top)
    if (random() < 0.5) uiManage.forgetCode()
    expect(shown().length).toBe(1)
  }
  gameEvents.emit(msg.showClassroomView)
  come = async () => {}
  await live(10)
  expect(shown()).toEqual([uiName.classroomInitView])
  expect(veiled()).toBe(false)
  expect(errors.mock.calls.filter(([where]) => !String(where).startsWith('[orvex_start]'))).toEqual([])
  vi.restoreAllMocks()
})

test('a player who will wait no longer stays where he was, whatever comes later', async () => {
  await router.start()
  uiManage.forgetCode()
  come = () => pause(60_000)
  gameEvents.emit(msg.showClassroomView)
  await live(1)
  const back = stage.top.part('splash_loading/btnBack')
  expect(back.active).toBe(false)
  await live(5)
  const { x, y } = back.toWorld()
  for (const phase of ['start', 'end'] as const) stage.touch(phase, 1, x, y)
  await live(1)
  expect(shown()).toEqual([uiName.levelView])
  expect(veiled()).toBe(false)
  await live(60)
  expect(shown()).toEqual([uiName.levelView])
})

test('a dead line brings the player back to where he was, a slow one brings the screen', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  await router.start()
  const visit = async (answer: () => Promise<unknown>) => {
    uiManage.forgetCode()
    come = answer
    gameEvents.emit(msg.showClassroomView)
    for (let second = 0; second < 18; second++) await live(1)
    return [shown(), veiled()]
  }
  const hang = () => pause(7000).then(() => Promise.reject(new LostCause()))
  expect(await visit(hang)).toEqual([[uiName.levelView], false])
  expect(await visit(() => pause(15_000))).toEqual([[uiName.classroomInitView], false])
  vi.restoreAllMocks()
})

test('a page left open is the new release after one tap for what only that can bring', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  let reload: Promise<void> | undefined
  const reloadIfOutdated = vi.fn(() => reload)
  gameEvents.offAll(router)
  router = new orvex_start(stage.top, { preloadLevel: () => come(), reloadIfOutdated })
  const complain = vi.spyOn(uiManage, 'apologise')
  await router.start()
  uiManage.forgetCode()
  come = async () => {
    reload = new Promise(() => {})
    throw new Error('404')
  }
  gameEvents.emit(msg.showClassroomView)
  await live(10)
  expect(reloadIfOutdated.mock.results.at(-1)?.value).toEqual(reload)
  expect(complain.mock.calls).toEqual([])
  vi.restoreAllMocks()
})

test('a new view comes at once, and is not seen before the overlay', async () => {
  await router.start()
  await live(1)
  const overlay = () => stage.top.part('splash_loading')
  /** Notes, frame by frame, which views are open and which of them can be seen. */
  const watch = async (pictures: number) => {
    const [there, seen] = [new Set<string>(), new Set<string>()]
    for (let i = 0; i < pictures; i++) {
      await vi.advanceTimersByTimeAsync(1000 / 60)
      stage.step()
      there.add(shown().join())
      if (!overlay().active || overlay().opacity < 255) seen.add(shown().join())
    }
    return [[...there], [...seen]]
  }
  gameEvents.emit(msg.showGameView)
  expect(await watch(5)).toEqual([[uiName.gameView], []])
  expect(await watch(30)).toEqual([[uiName.gameView], [uiName.gameView]])
  expect(veiled()).toBe(false)
})

test('a special mode ends when the classroom opens, and not before', async () => {
  const game = GameData.GetInstance()
  await router.start()
  game.setModelInfo({ playing: 'newYear' })
  uiManage.forgetCode()
  come = () => pause(500)
  gameEvents.emit(msg.showClassroomView)
  await live(0.3)
  expect(game.getModelInfo().playing).toBe('newYear')
  await live(0.3)
  expect(shown()).toEqual([uiName.classroomInitView])
  expect(game.getModelInfo().playing).toBeUndefined()
})

test('a mode begins with its match; when that does not come, the chapter list goes on as before', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const game = GameData.GetInstance()
  const playing = () => [shown(), game.getModelInfo().playing, game.getChallengeStartLevels(), game.getChallengePlayLevels()]
  await router.start()
  game.setModelInfo({ newYear: 5 })
  uiManage.forgetCode()
  come = async () => {
    throw new Error('offline')
  }
  gameEvents.emit(msg.showGameView, 'newYear')
  await live(10)
  expect(playing()).toEqual([[uiName.levelView], undefined, 0, 0])
  come = async () => {}
  gameEvents.emit(msg.showGameView, 'newYear')
  await live()
  expect(playing()).toEqual([[uiName.gameView], 'newYear', 4, 5])
  vi.restoreAllMocks()
})

test('the first screen stands when the boot screen goes, however late its pictures are', async () => {
  const file = view(uiName.levelView, { sign: pic('scroll', 0, 0, 50) })
  uiManage.forgetCode()
  uiManage.addLoaders({ [uiName.levelView]: async () => ({ default: file }) })
  pictures.plug({ load: () => new Promise(() => {}), unload() {} })
  let stood: unknown
  void router.start().then(() => {
    stood = shown()
  })
  await live(4)
  expect(stood).toEqual([uiName.levelView])
})

test('a heart cap of an earlier launch configuration ends where there is none', async () => {
  const game = GameData.GetInstance()
  game.setDefaultLoveCount(30)
  void router.start()
  expect(game.getDefaultLoveCount()).toBe(30)
  for (const _ of 'ab') await live(0.5)
  expect(game.getDefaultLoveCount()).toBe(60)
})
