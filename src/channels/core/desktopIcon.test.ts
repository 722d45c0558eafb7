import { afterEach, expect, test, vi } from 'vitest'
import { fw, Platform } from '../../framework/index.ts'
import { fw_ruvo_SdkMgr } from '../../framework/SdkMgr.ts'
import { kiru_vemo_AndroidPlatformToolsCtrler } from '../android/kiru_vemo_AndroidPlatformToolsCtrler.ts'
import { kiru_vemo_HuaWeiPlatformToolsCtrler } from '../huawei/kiru_vemo_HuaWeiPlatformToolsCtrler.ts'
import { kiru_vemo_OppoPlatformToolsCtrler } from '../oppo/kiru_vemo_OppoPlatformToolsCtrler.ts'
import { kiru_ruvo_qqMiniPlatformToolsCtrler } from '../qq/kiru_ruvo_qqMiniPlatformToolsCtrler.ts'
import type { Callbacks } from './desktopIcon.ts'

afterEach(() => {
  fw.pf = undefined
  vi.unstubAllGlobals()
})

function phone() {
  const host = {
    isThere: false,
    isInstalled: ({ success }: Callbacks) => success?.(host.isThere),
    install({ success }: Callbacks) {
      host.isThere = true
      success?.()
    },
  }
  return host
}

test.each([
  [
    'OPPO',
    ({ isInstalled: hasShortcutInstalled, install: installShortcut }: ReturnType<typeof phone>) =>
      new kiru_vemo_OppoPlatformToolsCtrler({ hasShortcutInstalled, installShortcut }),
  ],
  [
    'Huawei',
    ({ isInstalled: hasInstalled, install }: ReturnType<typeof phone>) =>
      new kiru_vemo_HuaWeiPlatformToolsCtrler({ hasInstalled, install }),
  ],
] as const)('on %s the game is put on the desktop once', (_, make) => {
  const host = phone()
  const { moreGames } = make(host)
  const [seen, done] = [vi.fn(), vi.fn()]
  moreGames.offer(seen)
  moreGames.use(done)
  moreGames.use(done)
  moreGames.offer(seen)
  expect(host.isThere).toBe(true)
  expect(seen).toHaveBeenCalledOnce()
  expect(done).toHaveBeenCalledOnce()
})

test('what an older version lacks is not offered', () => {
  const seen = vi.fn()
  new kiru_vemo_OppoPlatformToolsCtrler({}).moreGames.offer(seen)
  const host = { getSystemInfoSync: () => ({ screenWidth: 1, screenHeight: 1 }) } as never
  expect(seen.mock.calls).toEqual([])
  expect(new kiru_ruvo_qqMiniPlatformToolsCtrler(host).moreGames).toBeUndefined()
})

test('on OPPO’s Android channel the button opens further games, where the shell knows them', () => {
  const tools = new kiru_vemo_AndroidPlatformToolsCtrler()
  fw.sdk = new fw_ruvo_SdkMgr({ platformToolsCtrler: tools })
  fw.pf = Platform.NV_ANDROID_OPPO
  expect(fw.sdk.moreGames).toBeUndefined()
  const jumpApp = vi.fn()
  vi.stubGlobal('nativeShell', { jumpApp })
  fw.sdk.moreGames?.use(() => {})
  expect(jumpApp.mock.calls).toEqual([['']])
  fw.pf = Platform.NV_ANDROID_VIVO
  expect(fw.sdk.moreGames).toBeUndefined()
})
