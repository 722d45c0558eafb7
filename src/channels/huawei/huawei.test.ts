import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage, Node, Stage, storage, useStorage } from '../../engine/index.ts'
import { common, cst } from '../../framework/index.ts'
import { kiru_vemo_HuaWeiAdCtrler } from './kiru_vemo_HuaWeiAdCtrler.ts'
import { kiru_vemo_HuaWeiLoginCtrler } from './kiru_vemo_HuaWeiLoginCtrler.ts'
import type { Huawei, PlayerEvent } from './runtime.ts'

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

/** Sets up the nodes for a banner, and a host whose advertisement loads when the test says so. */
function setUp() {
  const stage = common.stage!
  const place = stage.top.add(Object.assign(new Node('bannerNode'), { width: 600, height: 170, y: -667, anchorY: 0 }))
  const card = place.add(Object.assign(new Node('Node NativeBanner'), { width: 600, height: 158, y: 85, active: false }))
  for (const name of ['Title', 'Button']) card.add(new Node(name, { kind: 'text', text: '', size: 30 }))
  card.add(Object.assign(new Node('Sprite'), { width: 160, height: 120 }))
  const close = card.add(Object.assign(new Node('Close'), { x: 260, y: 40, width: 40, height: 40 }))
  close.button = { call() {} }
  let load = (_: { adList: unknown[] }) => {}
  const ad = {
    load: vi.fn(),
    onLoad: (heard: typeof load) => void (load = heard),
    reportAdShow: vi.fn(),
    reportAdClick: vi.fn(),
  }
  const createNativeAd: Huawei['createNativeAd'] = ({ success }) => {
    success()
    return ad
  }
  const ads = new kiru_vemo_HuaWeiAdCtrler({ [cst.BannerADType.NORMAL]: 'unit' }, { createNativeAd })
  return {
    ad,
    ads,
    card,
    async show() {
      ads.showBannerAd_withNode(cst.BannerADType.NORMAL, place)
      await vi.waitFor(() => expect(ad.load).toHaveBeenCalled())
      ad.load.mockClear()
    },
    load: (...adList: unknown[]) => load({ adList }),
    tap(node: Node) {
      const { x, y } = node.toWorld()
      stage.touch('start', 1, x, y)
      stage.touch('end', 1, x, y)
      stage.step()
    },
    look: () => [card.active, common.stage!.bannerHeight > 100],
  }
}
const item = { adId: 7, title: '好玩的游戏', clickBtnTxt: '<size=90>下载</size>', imgUrlList: ['https://ads.example/a.png'] }

test('a banner is drawn into its card and counted; a tap opens it, its cross does not', async () => {
  const { ad, card, look, ...does } = setUp()
  for (const [target, clicks] of [
    ['Close', 0],
    ['Sprite', 1],
  ] as const) {
    await does.show()
    does.load(item)
    await Promise.resolve()
    expect([look(), card.child('Title')!.text, card.child('Button')!.text]).toEqual([[true, true], '好玩的游戏', '<u>下载</u>'])
    expect(card.child('Sprite')!.look).toMatchObject({ art: item.imgUrlList[0] })
    leaveAndComeBack()
    expect(ad.reportAdShow).toHaveBeenCalledTimes(2)
    does.tap(card.child(target)!)
    leaveAndComeBack()
    expect([look(), ad.reportAdClick.mock.calls.length, ad.reportAdShow.mock.calls.length]).toEqual([[false, false], clicks, 2])
    ad.reportAdShow.mockClear()
  }
})

test('hidden before it has loaded, or sent without content, nothing is drawn', async () => {
  const { ads, look, show, load } = setUp()
  await show()
  load()
  load('nonsense')
  ads.hideBannerAd()
  load(item)
  expect(look()).toEqual([false, false])
  await show()
  load(item)
  expect(look()).toEqual([true, true])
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
  expect(events.map(({ eventId, eventType }) => [eventType, eventId])).toEqual([
    ['GAMEBEGIN', name],
    ['GAMEBEGIN', name],
    ['GAMEEND', 'play'],
    ['GAMEBEGIN', name],
  ])
})
