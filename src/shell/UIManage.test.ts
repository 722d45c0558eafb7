import { beforeEach, expect, test, vi } from 'vitest'
import { area } from '../art/scene.ts'
import { environment } from '../engine/environment.ts'
import { LostCause, Node, Stage } from '../engine/index.ts'
import { common } from '../framework/index.ts'
import { UIManage } from './UIManage.ts'
import { uiPath, type ViewPath } from './uiPath.ts'
import { view } from './view.ts'

const { popupAddKeyView: keys, popupAddLoveView: hearts, popupRankView: unbuilt, levelView: list, gameView: next } = uiPath.uiName
const uiManage = UIManage.GetInstance()
const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))
const lives: string[] = []
let parent: Node

type Name = 'keys' | 'hearts' | 'list' | 'next'
const file = (name: Name) =>
  view(name, {}, v => {
    v.onShow(() => lives.push(`${name} shown`))
    v.onHide(() => lives.push(`${name} hidden`))
  })

beforeEach(() => {
  uiManage.destroyAllUI()
  const load = (name: Name, ms: number) => async () => {
    await pause(ms)
    return { default: file(name) }
  }
  // Fresh code for every test, so that loading takes time again.
  uiManage.forgetCode()
  uiManage.addLoaders({
    [keys]: load('keys', 10),
    [hearts]: load('hearts', 20),
    [list]: load('list', 10),
    [next]: load('next', 10),
  })
  parent = new Stage().top
  lives.length = 0
})

test('loads of different views do not disturb each other; the second request for one of them counts', async () => {
  uiManage.showUI(keys, parent, () => lives.push('keys first'))
  uiManage.showUI(hearts, parent)
  uiManage.showUI(keys, parent, () => lives.push('keys second'))
  await pause(40)
  expect(lives).toEqual(['keys shown', 'keys second', 'hearts shown'])
  expect(parent.children.map(node => [node.name, node.z])).toEqual([
    ['keys', uiPath.layerIndex[keys]],
    ['hearts', uiPath.layerIndex[hearts]],
  ])
  uiManage.hideUI(keys)
  uiManage.showUI(keys, parent, () => lives.push('keys again'))
  uiManage.gotoDestroyUI(keys)
  expect(lives.slice(3)).toEqual(['keys hidden', 'keys shown', 'keys again', 'keys hidden'])
})

test('hiding withdraws a view that is still on its way, and it can be asked for again', async () => {
  uiManage.showUI(keys, parent, () => lives.push('keys first'))
  uiManage.hideUI(keys)
  uiManage.showUI(hearts, parent)
  uiManage.gotoDestroyUI(hearts)
  uiManage.showUI(keys, parent, () => lives.push('keys second'))
  await pause(40)
  expect(lives).toEqual(['keys shown', 'keys second'])
})

test('a view without its parent is not shown; one that went with its parent is made anew', async () => {
  const room = parent.add(new Node('room'))
  uiManage.showUI(keys, room)
  room.remove()
  await pause(20)
  expect(lives).toEqual([])
  const next = parent.add(new Node('room'))
  uiManage.showUI(keys, next)
  next.remove()
  uiManage.showUI(keys, parent)
  expect(lives).toEqual(['keys shown', 'keys hidden', 'keys shown'])
})

test('what was opened or asked for on a screen does not lie over the next one', async () => {
  uiManage.showScreen(list, parent)
  await pause(20)
  uiManage.showUI(keys, parent)
  await pause(20)
  uiManage.showUI(hearts, parent)
  const room = parent.children[0]!
  uiManage.showScreen(next, room)
  await pause(40)
  expect(lives).toEqual(['list shown', 'keys shown', 'keys hidden', 'next shown'])
})

test('of two popups that the player taps for only the last one comes; what comes by itself comes, too', async () => {
  const tap = (path: ViewPath) => uiManage.answerTap(() => uiManage.showUI(path, parent))
  tap(hearts)
  uiManage.showUI(list, parent)
  tap(keys)
  await pause(40)
  expect(lives).toEqual(['list shown', 'keys shown'])
})

test('who taps again and again for what a replaced release cannot bring gets the new one', async () => {
  vi.useFakeTimers()
  const reloadIfOutdated = vi.spyOn(environment, 'reloadIfOutdated').mockReturnValue(new Promise(() => {}))
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  uiManage.addLoaders({ [keys]: () => Promise.reject(new Error('gone')) })
  for (let i = 0; i < 6; i++) {
    uiManage.answerTap(() => uiManage.showUI(keys, parent))
    await vi.advanceTimersByTimeAsync(1500)
  }
  expect(reloadIfOutdated).toHaveBeenCalled()
  for (const spy of [reloadIfOutdated, errors]) spy.mockRestore()
  vi.useRealTimers()
})

test('a button says that what it opens is on its way', async () => {
  const button = parent.add(new Node('button'))
  uiManage.answerTap(() => uiManage.showUI(keys, parent), button)
  parent.stage!.skip(1)
  expect(button.children.map(({ opacity }) => opacity)).toEqual([255])
  await pause(20)
  parent.stage!.step()
  expect(button.children).toEqual([])
})

test('in a race, nothing covers a popup that comes after a moment', async () => {
  uiManage.addLoaders({ [next]: async () => ({ default: view('race', {}) }) })
  await uiManage.prepare(next)
  uiManage.showUI(next, parent)
  uiManage.answerTap(() => uiManage.showUI(keys, parent))
  parent.stage!.skip(0.2)
  await pause(20)
  const card = parent.part('waitCover/waitCard')
  for (let frame = 0; frame < 60; frame++) {
    parent.stage!.step()
    expect(card.active).toBe(false)
  }
  expect(lives).toEqual(['keys shown'])
})

test('in a race, taps for a popup that does not come answer nothing; the player can call it off, and learns that it failed', async () => {
  const stage = parent.stage!
  let fail = (_: Error) => {}
  const tips = vi.fn()
  const hideTipsUI = vi.fn()
  common.sceneMgr = { showTipsUI: tips, hideTipsUI, showChoosePanel() {} }
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const race = view('race', { level: area(0, 0, 750, 1334) }, (v, n) => v.click(n.level, () => lives.push('answered'), 0))
  uiManage.addLoaders({ [next]: async () => ({ default: race }), [keys]: () => new Promise((_, reject) => (fail = reject)) })
  await uiManage.prepare(next)
  uiManage.showUI(next, parent)
  stage.skip(1)
  const ask = () => uiManage.answerTap(() => uiManage.showUI(keys, parent))
  const tap = (node: Node) => {
    const { x, y } = node.toWorld()
    for (const phase of ['start', 'end'] as const) stage.touch(phase, 1, x, y)
    stage.step()
    return lives.splice(0)
  }
  ask()
  expect(tap(parent)).toEqual([])
  stage.skip(1)
  expect(tap(parent)).toEqual([])
  tap(parent.part('waitCover/waitCard/nodeClose'))
  stage.step()
  expect(tap(parent)).toEqual(['answered'])
  expect(tips).not.toHaveBeenCalled()

  const reload = vi.spyOn(environment, 'reloadIfOutdated')
  ask()
  stage.skip(1.5)
  const close = parent.part('waitCover/waitCard/nodeClose')
  fail(new LostCause())
  await pause(0)
  stage.step()
  expect(tap(close), 'the button went as the finger came').toEqual([])
  expect(tips.mock.calls).toEqual([['加载失败，请重试']])
  expect(reload, 'a new release can wait for the end of the race').not.toHaveBeenCalled()
  expect(tap(parent)).toEqual(['answered'])
  expect(hideTipsUI, 'after another tap the words would be untrue').toHaveBeenLastCalledWith('加载失败，请重试')
  vi.restoreAllMocks()
})

test('what nobody has asked for fails without a word; parts of the screen come as soon as they can', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const tips = vi.fn()
  common.sceneMgr = { showTipsUI: tips, showChoosePanel() {} }
  let isOffline = true
  const load = (name: Name) => async () => {
    if (isOffline) throw new LostCause()
    return { default: file(name) }
  }
  uiManage.addLoaders({ [keys]: load('keys'), [hearts]: load('hearts') })
  uiManage.showUI(keys, parent)
  uiManage.showUI(hearts, parent.add(new Node('room')))
  await vi.advanceTimersByTimeAsync(10_000)
  isOffline = false
  await vi.advanceTimersByTimeAsync(10_000)
  expect(lives).toEqual(['hearts shown'])
  expect(tips).not.toHaveBeenCalled()
  vi.restoreAllMocks()
  vi.useRealTimers()
})

test('a popup that the player opens lies over the one from which he does, wherever they stand in the table', async () => {
  uiManage.addLoaders({
    [hearts]: async () => ({ default: view('hearts', {}) }),
    [keys]: async () => ({ default: view('keys', {}) }),
  })
  for (const path of [hearts, keys, hearts]) {
    await uiManage.prepare(path)
    uiManage.answerTap(() => uiManage.showUI(path, parent))
    expect(Math.max(...parent.children.map(({ z }) => z))).toBe(uiManage.nodeOf(path)!.z)
  }
  // A popup's layer is reset, or it would rise with each opening until the popup covers the overlays that must stay on top.
  uiManage.hideUI(keys)
  uiManage.answerTap(() => uiManage.showUI(hearts, parent))
  expect(uiManage.nodeOf(hearts)!.z).toBe(uiPath.layerIndex[hearts])
})

test('a tap meant for what stood there before does not hit what has just appeared', async () => {
  const stage = parent.stage!
  const offer = view('offer', { buy: area(0, 0, 200, 200) }, (v, n) => v.click(n.buy, () => lives.push('bought')))
  const tap = () => {
    for (const phase of ['start', 'end'] as const) stage.touch(phase, 1, 375, 667)
    stage.step()
  }
  uiManage.addLoaders({ [keys]: async () => ({ default: offer }) })
  await uiManage.prepare(keys)
  const button = parent.add(new Node('button'))
  Object.assign(button, { width: 200, height: 200, button: { call: () => uiManage.showUI(keys, parent) } })
  const hammer = (taps: number) => {
    for (let i = 0; i < taps; i++) {
      tap()
      stage.skip(0.2)
    }
  }
  hammer(6)
  expect(lives).toEqual([])
  stage.skip(0.5)
  tap()
  expect(lives).toEqual(['bought'])

  uiManage.gotoDestroyUI(keys)
  stage.skip(1)
  hammer(8)
  expect(lives).toEqual(['bought'])
  hammer(3)
  expect(lives, 'nobody taps for seconds without an answer').toEqual(['bought', 'bought'])
})

test('who aims at a button that goes by itself does not hit what lay beneath it', async () => {
  const stage = parent.stage!
  const offer = view('offer', { buy: area(0, 0, 200, 200, { setUp: node => void (node.button = { call() {} }) }) })
  uiManage.addLoaders({ [keys]: async () => ({ default: offer }) })
  await uiManage.prepare(keys)
  const beneath = parent.add(new Node('beneath'))
  Object.assign(beneath, { width: 750, height: 1334, button: { call: () => lives.push('hit') } })
  const tapAfter = (seconds: number, x = 375) => {
    stage.skip(seconds)
    for (const phase of ['start', 'end'] as const) stage.touch(phase, 1, x, 667)
    stage.step()
    return lives.splice(0)
  }
  const go = () => {
    uiManage.showUI(keys, parent)
    stage.skip(1)
    uiManage.hideUI(keys)
  }
  go()
  expect(tapAfter(0.1)).toEqual([])
  go()
  expect(tapAfter(0.1, 100), 'beside it').toEqual(['hit'])
  expect(tapAfter(0.5)).toEqual(['hit'])
  uiManage.answerTap(go)
  expect(tapAfter(0.1), 'tapped away').toEqual(['hit'])
})

test('of two fingers that come down together one opens a popup, and the other presses nothing beneath it', async () => {
  const popup = view('keys', { dim: area(0, 0, 750, 1334, { blocks: true }) })
  const screen = view('list', { first: area(-100, 0, 80, 80), second: area(100, 0, 80, 80) }, (v, n) => {
    for (const node of [n.first, n.second])
      v.click(node, () => {
        lives.push(node.name)
        uiManage.showUI(keys, parent)
      })
  })
  uiManage.addLoaders({ [keys]: async () => ({ default: popup }), [list]: async () => ({ default: screen }) })
  for (const path of [keys, list]) await uiManage.prepare(path)
  uiManage.showUI(list, parent)
  const { stage } = parent
  stage!.skip(1)
  for (const phase of ['start', 'end'] as const) for (const [id, x] of [275, 475].entries()) stage!.touch(phase, id, x, 667)
  stage!.step()
  expect(lives).toEqual(['first'])
})

test('a view that is still to come says so', () => {
  const showTipsUI = vi.fn()
  common.sceneMgr = { showTipsUI, showChoosePanel() {} }
  uiManage.showUI(unbuilt, parent)
  expect(showTipsUI.mock.calls).toEqual([['敬请期待!']])
  expect(uiPath.layerIndex[uiPath.uiName.loading]).toBe(Object.keys(uiPath.layerIndex).length)
  expect(uiPath.layerIndex[uiPath.uiName.classroom_checkPictureQuestionView]).toBeUndefined()
})
