import { common } from '../../framework/index.ts'
import { mayFail, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_H5_MoliAdCtrler } from './kiru_vemo_H5_MoliAdCtrler.ts'
import type { ClientNative } from './runtime.ts'

export default (): StandIn => {
  common.lauchConfig = { questionVideo: 1 }
  const page = globalThis as unknown as Record<'callbackAdsWithScene' | 'callbackCanShowAds', (word: unknown) => void>
  let begun = 0
  const host: ClientNative = { showAdsWithScene: () => void begun++ }
  return {
    ads: new kiru_vemo_H5_MoliAdCtrler({}, mayFail(host)),
    video: {
      open() {},
      watch: () => page.callbackAdsWithScene('REWARD'),
      leave: () => page.callbackAdsWithScene('FAIL'),
      fail: () => page.callbackCanShowAds('0'),
      vanish: () => void (host.showAdsWithScene = undefined),
      begun: () => begun,
      opensItself: true,
    },
  }
}
