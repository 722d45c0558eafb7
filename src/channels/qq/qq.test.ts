import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Node, Stage } from '../../engine/index.ts'
import { common, cst } from '../../framework/index.ts'
import { AdDouble, allUnits, miniGameAds } from '../core/doubles.ts'
import { kiru_ruvo_qqMiniAdCtrler } from './kiru_ruvo_qqMiniAdCtrler.ts'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'info').mockImplementation(() => {})
  common.stage = new Stage()
})
afterEach(() => {
  common.stage = undefined
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds)

test('a banner comes after a moment in which it can be called off, and later after one was thrown away', async () => {
  const { runtime, made } = miniGameAds()
  const ads = new kiru_ruvo_qqMiniAdCtrler(allUnits, runtime)
  const node = common.stage!.top.add(Object.assign(new Node(), { y: -667, anchorY: 0 }))
  const show = () => ads.showBannerAd_withNode(cst.BannerADType.NORMAL, node)
  show()
  show()
  ads.hideBannerAd()
  await pass(600)
  expect(made.banners).toEqual([])
  show()
  await pass(1)
  expect(made.banners).toHaveLength(1)
  expect(node.width).toBe(720)
  ads.destoryBannerAd()
  show()
  await pass(499)
  expect(made.banners).toHaveLength(1)
  await pass(1)
  expect(made.banners).toHaveLength(2)
})

test('an interstitial that fails is asked for again, but not for ever', async () => {
  const { runtime, made } = miniGameAds()
  const ads = new kiru_ruvo_qqMiniAdCtrler(allUnits, runtime)
  const load = vi.spyOn(AdDouble.prototype, 'load').mockRejectedValue(new Error('no fill'))
  ads.showInsertAd(cst.InsertADType.NORMAL)
  await pass(60_000)
  expect(made.interstitials).toHaveLength(1)
  expect(load).toHaveBeenCalledTimes(3)
})

test('an interstitial that was loaded once comes again, though the host tells of no second loading', async () => {
  const { runtime, made, controls } = miniGameAds()
  const ads = new kiru_ruvo_qqMiniAdCtrler(allUnits, runtime)
  for (const shows of [1, 2]) {
    ads.showInsertAd(cst.InsertADType.NORMAL)
    if (shows === 1) controls.interstitial.load()
    await pass(1)
    expect(made.interstitials.map(ad => ad.shows)).toEqual([shows])
  }
})

test('the box of other games opens once it is there', async () => {
  const box = new AdDouble()
  const units = { ...allUnits, [cst.GameboxADType.NORMAL]: 'box unit' }
  const ads = new kiru_ruvo_qqMiniAdCtrler(units, { ...miniGameAds().runtime, createAppBox: () => box })
  ads.showGameBox()
  expect(box.isSeen).toBe(false)
  box.emitLoad()
  await pass(1)
  ads.showGameBox()
  expect(box.isSeen).toBe(true)
})
