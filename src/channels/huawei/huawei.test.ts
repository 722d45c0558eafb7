import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage, Node, Stage, storage, useStorage } from '../../engine/index.ts'
import { common, cst } from '../../framework/index.ts'
import { kiru_vemo_HuaWeiAdCtrler } from './kiru_vemo_HuaWeiAdCtrler.ts'
import { kiru_vemo_HuaWeiLoginCtrler } from './kiru_vemo_HuaWeiLoginCtrler.ts'
import type { Huawei, NativeAd, PlayerEvent } from './runtime.ts'

let page: EventTarget & { hidden: boolean }
beforeEach(() => {
  page = Object.assign(new EventTarget(), { hidden: false })
  vi.stubGlobal('document', page)
  vi.stubGlobal('window', page)
  vi.spyOn(console, 'info').mockImplementation(() => {})
  useStorage(memoryStorage())
  common.stage = new Stage()
})
afterEach(() => {
  common.stage = undefined
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

function leaveAndComeBack() {
  for (const isHidden of [true, false]) {
    page.hidden = isHidden
    page.dispatchEvent(new Event('visibilitychange'))
  }
}

/** The node over which a banner shows, with the card that the game draws it into. */
function addBannerNode() {
  const bannerNode = common.stage!.top.add(
    Object.assign(new Node('bannerNode'), { width: 600, height: 170, y: -667, anchorY: 0 }),
  )
  const card = bannerNode.add(Object.assign(new Node('Node NativeBanner'), { width: 600, height: 158, y: 85, active: false }))
  for (const name of ['Title', 'Button']) card.add(new Node(name, { kind: 'text', text: '', size: 30 }))
  card.add(Object.assign(new Node('Sprite'), { width: 160, height: 120 }))
  const close = card.add(Object.assign(new Node('Close'), { x: 260, y: 40, width: 40, height: 40 }))
  close.button = { call() {} }
  return bannerNode
}

/** Test double of a native advertisement: its content arrives when the test calls `deliver`. */
class NativeAdDouble implements NativeAd {
  load = vi.fn()
  reportAdShow = vi.fn()
  reportAdClick = vi.fn()
  private listener: Parameters<NonNullable<NativeAd['onLoad']>>[0] = () => {}

  onLoad(listener: typeof this.listener) {
    this.listener = listener
  }
  deliver(...adList: unknown[]) {
    this.listener({ adList })
  }
}

const item = { adId: 7, title: '好玩的游戏', clickBtnTxt: '<size=90>下载</size>', imgUrlList: ['https://ads.example/a.png'] }

let ad: NativeAdDouble
let ads: kiru_vemo_HuaWeiAdCtrler
let card: Node
beforeEach(() => {
  ad = new NativeAdDouble()
  const createNativeAd: Huawei['createNativeAd'] = ({ success }) => {
    success()
    return ad
  }
  ads = new kiru_vemo_HuaWeiAdCtrler({ [cst.BannerADType.NORMAL]: 'unit' }, { createNativeAd })
  card = addBannerNode().part('Node NativeBanner')
})

async function requestBanner() {
  ad.load.mockClear()
  ads.showBannerAd_withNode(cst.BannerADType.NORMAL, card.parent!)
  await vi.waitFor(() => expect(ad.load).toHaveBeenCalled())
}

function expectBanner(isShown: boolean) {
  expect(card.active).toBe(isShown)
  expect(common.stage!.bannerHeight > 100).toBe(isShown)
}

function tap(node: Node) {
  const stage = common.stage!
  const { x, y } = node.toWorld()
  stage.touch('start', 1, x, y)
  stage.touch('end', 1, x, y)
  stage.step()
}

test('a banner is drawn into its card', async () => {
  await requestBanner()
  ad.deliver(item)
  await Promise.resolve()
  expectBanner(true)
  expect(card.part('Title').text).toBe('好玩的游戏')
  expect(card.part('Button').text).toBe('<u>下载</u>')
  expect(card.part('Sprite').look).toMatchObject({ art: item.imgUrlList[0] })
})

test.each([
  { target: 'Close', clicks: 0 },
  { target: 'Sprite', clicks: 1 },
])('a tap on $target hides the banner and reports $clicks clicks', async ({ target, clicks }) => {
  await requestBanner()
  ad.deliver(item)
  leaveAndComeBack()
  expect(ad.reportAdShow).toHaveBeenCalledTimes(2)
  tap(card.part(target))
  leaveAndComeBack()
  expectBanner(false)
  expect(ad.reportAdClick).toHaveBeenCalledTimes(clicks)
  expect(ad.reportAdShow).toHaveBeenCalledTimes(2)
  await requestBanner()
  ad.deliver(item)
  expectBanner(true)
})

test('a banner without content, or hidden before its content arrives, is not drawn', async () => {
  await requestBanner()
  ad.deliver()
  ad.deliver('nonsense')
  expectBanner(false)
  ads.hideBannerAd()
  ad.deliver(item)
  expectBanner(false)
})

test('Huawei hears how long a player plays, under a name that stays', () => {
  const events: PlayerEvent[] = []
  const host = {
    gameLoginWithReal: vi.fn<NonNullable<Huawei['gameLoginWithReal']>>(),
    submitPlayerEvent: (event: PlayerEvent) => void events.push(event),
  }
  const answer = vi.fn()
  new kiru_vemo_HuaWeiLoginCtrler(host).login(answer)
  const [login] = host.gameLoginWithReal.mock.calls[0]!
  leaveAndComeBack()
  expect(events).toEqual([])
  login.success({ token: 'a' })
  expect(answer.mock.calls).toEqual([[{ token: 'a' }]])
  leaveAndComeBack()
  events[0]!.success({ transactionId: 'play' })
  leaveAndComeBack()
  const name = storage.get('orvex_eventId')
  expect(name).toMatch(/^[A-Za-z2-9]{10,63}$/)
  expect(events).toMatchObject([
    { eventType: 'GAMEBEGIN', eventId: name },
    { eventType: 'GAMEBEGIN', eventId: name },
    { eventType: 'GAMEEND', eventId: 'play' },
    { eventType: 'GAMEBEGIN', eventId: name },
  ])
})
