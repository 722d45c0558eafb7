import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Motion } from '../../engine/environment.ts'
import { Node, random, Stage } from '../../engine/index.ts'
import { common, cst } from '../../framework/index.ts'
import { allUnits, miniGameAds } from '../core/doubles.ts'
import { kiru_ruvo_WxAdCtrler } from './kiru_ruvo_WxAdCtrler.ts'
import { kiru_ruvo_WxPlatformToolsCtrler } from './kiru_ruvo_WxPlatformToolsCtrler.ts'

const { NORMAL } = cst.BannerADType
beforeEach(() => {
  common.stage = new Stage()
  common.stage.onScreen = ({ x, y, width, height }) => ({
    x: x / 2,
    y: 667 - (y + height) / 2,
    width: width / 2,
    height: height / 2,
  })
  vi.spyOn(random, 'next').mockReturnValue(0.5)
  vi.spyOn(console, 'info').mockImplementation(() => {})
})
afterEach(() => {
  common.stage = undefined
  vi.restoreAllMocks()
})

function setUp() {
  const { runtime, made } = miniGameAds()
  return { ads: new kiru_ruvo_WxAdCtrler(allUnits, runtime), banners: made.banners }
}

test('a close that is told again while the next video loads does not pay for that one', async () => {
  vi.useFakeTimers()
  const { runtime, controls } = miniGameAds()
  const ads = new kiru_ruvo_WxAdCtrler(allUnits, runtime)
  const answers: unknown[] = []
  const ask = () => ads.showVideoAD(message => answers.push(message), cst.VideoADType.SHOP)
  ask()
  controls.video.open()
  await vi.advanceTimersByTimeAsync(5000)
  controls.video.watch()
  ask()
  controls.video.watch()
  controls.video.open()
  await vi.advanceTimersByTimeAsync(5000)
  expect(answers).toEqual([''])
  controls.video.leave()
  expect(answers).toEqual(['', '未完整观看视频广告'])
  vi.useRealTimers()
})

test('a close without a result, as older versions send it, pays', async () => {
  const { runtime, made, controls } = miniGameAds()
  const answer = vi.fn()
  new kiru_ruvo_WxAdCtrler(allUnits, runtime).showVideoAD(answer, cst.VideoADType.SHOP)
  controls.video.open()
  await vi.waitFor(() => expect(controls.video.starts()).toBe(1))
  made.videos[0]!.emit('Close')
  expect(answer.mock.calls).toEqual([['', expect.anything()]])
})

test('a banner lies over its node, which takes its real height; shown again it is placed anew', () => {
  const { ads, banners } = setUp()
  const node = common.stage!.top.add(Object.assign(new Node(), { width: 400, y: -667, anchorY: 0 }))
  const shown = vi.fn()
  ads.showBannerAd_withNode(NORMAL, node, shown)
  expect(node.width).toBe(600)
  expect(shown).toHaveBeenCalledTimes(0)
  banners[0]!.emitLoad()
  banners[0]!.emit('Resize', { width: 300, height: 90 })
  expect(node.height).toBe(180)
  expect(shown).toHaveBeenCalledTimes(1)
  expect(banners[0]!.style).toMatchObject({ left: 37.5, top: 577 })
  node.y = -567
  ads.showBannerAd_withNode(NORMAL, node, shown)
  expect(banners).toHaveLength(1)
  expect(shown).toHaveBeenCalledTimes(2)
  expect(banners[0]!.style).toMatchObject({ width: 300.5, top: 527 })
})

test.each([
  { style: {}, place: { left: 37.5, width: 300, top: 577 } },
  { style: { widthScale: 0.5 }, place: { left: 18.75, width: 337.5, top: 577 } },
  { style: { width: 500, top: 100 }, place: { left: 0, width: 375, top: 50 } },
  { style: { width: 200, bottom: 20 }, place: { left: 37.5, width: 300, top: 567 } },
])('a banner by style $style', ({ style, place }) => {
  const { ads, banners } = setUp()
  ads.showBannerAd_withStyle(NORMAL, style)
  banners[0]!.emitLoad()
  banners[0]!.emit('Resize', { width: place.width, height: 90 })
  expect(banners[0]!.style).toMatchObject(place)
})

test('a banner that stands alone', () => {
  const { runtime, made } = miniGameAds()
  expect(new kiru_ruvo_WxAdCtrler({}, runtime).createBannerAd(NORMAL)).toBeUndefined()
  new kiru_ruvo_WxAdCtrler({ [NORMAL]: 'unit' }, runtime).createBannerAd(NORMAL)
  expect(made.banners[0]!.style).toEqual({ left: 37.5, top: 581.5, width: 300, height: expect.closeTo(85.5) })
})

test('renewed, the old banner stays at hand until the new one has loaded, and comes back if it fails', () => {
  const { ads, banners } = setUp()
  const show = (top?: number) => ads.showBannerAd_withStyle(NORMAL, { top })
  const stateOf = ({ isSeen, isGone }: (typeof banners)[number]) => {
    if (isGone) return 'destroyed'
    return isSeen ? 'visible' : 'hidden'
  }
  const states = () => banners.map(stateOf)
  show()
  banners[0]!.emitLoad()
  ads.destoryBannerAd()
  show(100)
  banners[1]!.emitError()
  banners[0]!.emit('Resize', { width: 300, height: 90 })
  expect(states()).toEqual(['visible', 'destroyed'])
  expect(banners[0]!.style).toEqual(expect.objectContaining({ top: 50 }))
  ads.destoryBannerAd()
  show()
  banners[2]!.emitLoad()
  expect(states()).toEqual(['destroyed', 'destroyed', 'visible'])
  ads.destoryBannerAd()
  show()
  ads.hideBannerAd()
  banners[3]!.emitError()
  expect(states().slice(2)).toEqual(['hidden', 'destroyed'])
})

test('the phone reports the gesture that was asked for last, until nobody asks', () => {
  let feel = (_: Motion) => {}
  const host = {
    onAccelerometerChange: vi.fn((listener: typeof feel) => void (feel = listener)),
    startAccelerometer() {},
    stopAccelerometer: vi.fn(),
  }
  const tools = new kiru_ruvo_WxPlatformToolsCtrler(host as never)
  const shaken = { x: 1.9, y: 0, z: 0 }
  const upsideDown = { x: 0, y: 0.5, z: -0.5 }
  const onShake = vi.fn()
  tools.addAccelerometerEvent(cst.AcceleType.SHAKE, onShake)
  feel(shaken)
  feel(upsideDown)
  const onHandstand = vi.fn()
  tools.addAccelerometerEvent(cst.AcceleType.HANDSTAND, onHandstand)
  feel(shaken)
  feel(upsideDown)
  feel({ ...upsideDown, z: 0.5 })
  tools.stopAccelerometerEvent()
  feel(upsideDown)
  expect(onShake.mock.calls).toEqual([[true], [false]])
  expect(onHandstand.mock.calls).toEqual([[false], [true], [false]])
  expect(host.onAccelerometerChange).toHaveBeenCalledOnce()
})
