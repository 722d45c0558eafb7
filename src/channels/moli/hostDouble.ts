import { common } from '../../framework/index.ts'
import { type HostDouble, mayFail } from '../core/doubles.ts'
import { kiru_vemo_H5_MoliAdCtrler } from './kiru_vemo_H5_MoliAdCtrler.ts'
import type { ClientNative } from './runtime.ts'

export default (): HostDouble => {
  common.lauchConfig = { questionVideo: 1 }
  const page = globalThis as unknown as Record<'callbackAdsWithScene' | 'callbackCanShowAds', (word: unknown) => void>
  let starts = 0
  const host: ClientNative = { showAdsWithScene: () => void starts++ }
  return {
    ads: new kiru_vemo_H5_MoliAdCtrler({}, mayFail(host)),
    video: {
      open() {},
      watch: () => page.callbackAdsWithScene('REWARD'),
      leave: () => page.callbackAdsWithScene('FAIL'),
      fail: () => page.callbackCanShowAds('0'),
      vanish: () => void (host.showAdsWithScene = undefined),
      starts: () => starts,
      opensItself: true,
    },
  }
}
