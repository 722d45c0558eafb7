import { afterEach, expect, test, vi } from 'vitest'
import { Stage } from '../../engine/index.ts'
import { common, gameEvents } from '../../framework/index.ts'
import { kiru_tamo_IosAdCtrler } from './kiru_tamo_IosAdCtrler.ts'

afterEach(() => {
  vi.unstubAllGlobals()
  common.stage = undefined
})

test('before its advertisements stand, the app’s words are events of the game', async () => {
  const listener = vi.fn()
  gameEvents.on('game_quake', listener)
  await import('./kiru_tamo_IosGlobals.ts')
  expect((globalThis as unknown as { iOSSendMsg(word: string): string }).iOSSendMsg('game_quake')).toBe('abcd')
  expect(listener).toHaveBeenCalledOnce()
  gameEvents.off('game_quake', listener)
})

test('the game stands still beneath whatever the app plays, and every word is answered', () => {
  const postMessage = vi.fn()
  vi.stubGlobal('webkit', { messageHandlers: { nativeShell: { postMessage } } })
  const stage = (common.stage = new Stage())
  const ads = new kiru_tamo_IosAdCtrler()
  const { iOSSendMsg } = globalThis as unknown as { iOSSendMsg(word: string): string }
  const expectAfter = (event: string, { isFrozen }: { isFrozen: boolean }) => {
    expect(iOSSendMsg(event)).toBe('abcd')
    expect(stage.isFrozen).toBe(isFrozen)
  }
  ads.showInsertAd()
  expectAfter('playAds', { isFrozen: true })
  expectAfter('playAdsEnd', { isFrozen: false })
  expectAfter('hello', { isFrozen: false })
  const answer = vi.fn()
  ads.showVideoAD(answer)
  ads.showInsertAd()
  expectAfter('playAds', { isFrozen: true })
  expectAfter('playAdsEnd', { isFrozen: false })
  expect(answer).not.toHaveBeenCalled()
  expectAfter('unityAds1', { isFrozen: false })
  expectAfter('unityAds0', { isFrozen: false })
  expect(answer.mock.calls).toEqual([['', expect.anything()]])
  expect(postMessage.mock.calls.map(([{ method }]) => method)).toEqual(['fullscreenAds', 'showAds', 'fullscreenAds'])
})
