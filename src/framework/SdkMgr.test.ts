import { afterEach, expect, test, vi } from 'vitest'
import { Node } from '../engine/index.ts'
import { fw } from './fw.ts'
import type { ShareAnswer, VideoAnswer } from './hostServices.ts'
import { fw_ruvo_SdkMgr } from './SdkMgr.ts'
import { SOVCtrler } from './sov.ts'
import { FurtherServices } from './unused/furtherServices.ts'

afterEach(() => {
  vi.useRealTimers()
})

const ads = () => ({
  showVideoAD: vi.fn(),
  showBannerAd_withNode: vi.fn(),
  showBannerAd_withStyle: vi.fn(),
  createBannerAd: vi.fn(),
  destoryBannerAd: vi.fn(),
})

test('a banner lives 50 s; the target decides how it is placed', () => {
  const adCtrler = ads()
  const sdk = new fw_ruvo_SdkMgr({ adCtrler })
  vi.useFakeTimers()
  const renewed = [0, 30, 80, 100, 131].filter((second, i, seconds) => {
    vi.advanceTimersByTime(1000 * (second - (seconds[i - 1] ?? 0)))
    adCtrler.destoryBannerAd.mockClear()
    sdk.showBannerAd('banner')
    return adCtrler.destoryBannerAd.mock.calls.length > 0
  })
  expect(renewed).toEqual([80, 131])

  const [node, shown] = [new Node(), () => {}]
  adCtrler.showBannerAd_withStyle.mockClear()
  sdk.showBannerAd('banner', node, shown)
  sdk.showBannerAd('banner', shown)
  sdk.showBannerAd('banner', { top: 1 }, shown)
  expect(adCtrler.showBannerAd_withNode.mock.calls).toEqual([['banner', node, shown]])
  expect(adCtrler.showBannerAd_withStyle.mock.calls).toEqual([
    ['banner', undefined, shown],
    ['banner', { top: 1 }, shown],
  ])
})

test('what a host lacks does nothing, and what it throws no view meets', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const prototypes = [fw_ruvo_SdkMgr.prototype, FurtherServices.prototype]
  const waitedFor = ['constructor', 'share', 'showVideoAD']
  const operations = prototypes.flatMap(Object.getOwnPropertyNames).filter(name => !waitedFor.includes(name))
  const roles = ['loginCtrler', 'adCtrler', 'channelCtrler', 'platformToolsCtrler']
  const broken = () => {
    throw new Error('The host has changed')
  }
  for (const controller of [undefined, {}, new Proxy({}, { get: () => broken })]) {
    const sdk = new FurtherServices(Object.fromEntries(roles.map(role => [role, controller])))
    for (const name of operations) {
      const operation = sdk[name as 'hideBannerAd'] as unknown
      if (typeof operation === 'function' && operation !== broken) operation.call(sdk, 'word')
    }
  }
  expect(errors.mock.calls.length).toBeGreaterThan(15)
  errors.mockRestore()
})

test('a share query is made from its record, unless there is one', () => {
  const share = vi.fn()
  const sdk = new fw_ruvo_SdkMgr({ shareCtrler: { share } })
  sdk.share({ queryObj: { from: 'a&b', bms: { id: 1 } } })
  sdk.share({ query: 'x=1', queryObj: { from: 1 } })
  expect(share.mock.calls.map(([info]) => info.query)).toEqual(['from=a%26b&bms=%7B%22id%22%3A1%7D', 'x=1'])
})

test('each video request is answered once, to the one who asked', () => {
  const callbacks: VideoAnswer[] = []
  fw.sdk = new fw_ruvo_SdkMgr({ adCtrler: { ...ads(), showVideoAD: callback => void callbacks.push(callback) } })
  const [first, second] = [vi.fn(), vi.fn()]
  const sov = new SOVCtrler()
  sov.videoOrShare('video', first)
  sov.videoOrShare('video', second)
  callbacks[1]!('未完整观看视频广告', 3)
  callbacks[0]!('', 3)
  callbacks[0]!('noAds', 4)
  expect([first.mock.calls, second.mock.calls]).toEqual([[['', 3]], [['未完整观看视频广告', 3]]])

  fw.sdk = new fw_ruvo_SdkMgr({})
  const nobody = vi.fn()
  sov.videoOrShare('video', nobody)
  expect(nobody.mock.calls).toEqual([['noAds']])

  const broken = new SOVCtrler({
    videoOrShare() {
      throw new Error('The host has changed')
    },
  })
  const onResult = vi.fn()
  broken.videoOrShare('video', onResult)
  expect(onResult.mock.calls).toEqual([['内容正在加载中，请稍后再试！', 4]])
})

test.each<[result: Parameters<ShareAnswer>[0], expected: unknown]>([
  [{ iSuccess: true }, undefined],
  [{ iSuccess: false }, { iSuccess: false }],
  ['取消', '取消'],
  [undefined, '没有分享成功'],
])('a share that the host answers with %j is answered once, and only one that was sent counts', (result, expected) => {
  const share = (_: unknown, answer?: ShareAnswer) => [answer?.(result), answer?.(result)]
  const answer = vi.fn()
  fw.sdk = new fw_ruvo_SdkMgr({ shareCtrler: { share } })
  new SOVCtrler().share(answer)
  fw.sdk = new fw_ruvo_SdkMgr({})
  new SOVCtrler().share(answer)
  expect(answer.mock.calls).toEqual([[expected], ['没有分享成功']])
})
