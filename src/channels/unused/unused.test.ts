import { afterEach, expect, test, vi } from 'vitest'
import { Node, Stage } from '../../engine/index.ts'
import { common, fw, Platform, type ShareAnswer, type ShareInfo } from '../../framework/index.ts'
import { fw_ruvo_SdkMgr } from '../../framework/SdkMgr.ts'
import { AdDouble, miniGameAds, shareDouble } from '../core/doubles.ts'
import type { Kuaishou } from '../kuaishou/runtime.ts'
import { type OffscreenVideo, pindle_videoTs } from './pindle_videoTs.ts'
import { kiru_ruvo_SOVHandler_qqPlay } from './qqPlay.ts'
import { screenState } from './screenState.ts'
import { AldShareHandler } from './shares.ts'
import { VivoRetries } from './vivoRetries.ts'

afterEach(() => {
  common.videoMgr = undefined
  common.shareList = {}
  fw.pf = undefined
})

test('a video over the screen gives the screen back when it ends, fails, or only should have ended', () => {
  const stage = new Stage()
  const [node, sprite, label] = [new Node(), new Node(), new Node()]
  const listeners: Record<string, () => void> = {}
  const subscribe = (name: string) => (listener: () => void) => void (listeners[name] = listener)
  const video = { play() {}, onCanplay: subscribe('can'), onEnded: subscribe('ended'), onError: subscribe('error') }
  const overlay = new pindle_videoTs(sprite, label, { createOffscreenVideo: (): OffscreenVideo => ({ ...video, duration: 2 }) })
  node.add(sprite)
  node.add(label)
  node.attach(overlay)
  stage.top.add(node)
  const events: string[] = []
  const words = (name: string) => () => void events.push(name)
  for (const end of [() => listeners.ended!(), () => listeners.error!(), () => stage.skip(2.2)]) {
    expect(node.active).toBe(false)
    overlay.playVideo({ src: 'a.mp4', start: words('start'), end: words('end'), error: words('error') })
    listeners.can!()
    stage.skip(1)
    expect(node.active).toBe(true)
    expect(Math.abs(node.y)).toBe(0)
    expect(label.active).toBe(false)
    expect(sprite.look?.kind).toBe('snapshot')
    end()
  }
  expect(node.active).toBe(false)
  expect(events).toEqual(['start', 'end', 'start', 'error', 'end', 'start', 'end'])
})

test('on vivo a banner that was made anew goes like any other, and a second failure stops nothing', async () => {
  const { runtime, made } = miniGameAds()
  const ads = new VivoRetries({}, runtime)
  ads.retryBannerShow('banner unit')
  ads.retryBannerShow('banner unit')
  expect(made.banners.map(ad => ad.isSeen)).toEqual([false, true])
  ads.hideBannerAd()
  expect(made.banners[1]!.isGone).toBe(true)
  runtime.createInterstitialAd = () => Object.assign(new AdDouble(), { show: () => Promise.reject(new Error('busy')) })
  ads.retryInsertShow('insert unit')
  await Promise.resolve()
})

test.each([
  [undefined, false, false],
  ['iOS', true, false],
  ['android', true, true],
])('on Kuaishou %s a recorder is there: %s, and may be offered: %s', (platform, isThere, mayBeOffered) => {
  const host: Kuaishou = { createMediaRecorder: vi.fn(), getSystemInfo: ({ success }) => success({ platform }) }
  fw.pf = Platform.KS_GAME
  expect(screenState.initScreenState(platform ? host : undefined)).toBe(isThere)
  expect(screenState._hasScreenRecording).toBe(mayBeOffered)
})

test.each([
  [{ iSuccess: true }, undefined],
  ['取消', '要分享到好友聊天才有效哦'],
])('a share through the host’s controller that answers %j', (result, expected) => {
  const share = vi.fn((_: ShareInfo | undefined, answer?: ShareAnswer) => answer?.(result))
  fw.sdk = new fw_ruvo_SdkMgr({ shareCtrler: { share } })
  common.shareList = { 3: [{ id: 7, title: '开窍吧', image: 'a.png' }] }
  const answer = vi.fn()
  new kiru_ruvo_SOVHandler_qqPlay().cbShare(answer)
  expect(share.mock.calls[0]![0]).toEqual({ title: '开窍吧', imageUrl: 'a.png', query: expect.stringContaining('bms=') })
  expect(answer.mock.calls).toEqual([[expected]])
})

test('a share through the analytics SDK counts once its player is back, and without the SDK it fails', () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { runtime, controls } = shareDouble()
  for (const [aldShareAppMessage, expected] of [
    [runtime.shareAppMessage, []],
    [undefined, ['分享失败']],
  ] as const) {
    const answer = vi.fn()
    new AldShareHandler({ ...runtime, aldShareAppMessage: aldShareAppMessage! }).share({ title: '开窍吧' }, answer)
    vi.advanceTimersByTime(500)
    controls.succeed()
    controls.succeed()
    vi.advanceTimersByTime(2000)
    expect(answer.mock.calls).toEqual([expected])
  }
  vi.useRealTimers()
  vi.restoreAllMocks()
})
