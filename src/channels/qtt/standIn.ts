import { common } from '../../framework/index.ts'
import { mayFail, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_H5_QTTAdCtrler } from './kiru_vemo_H5_QTTAdCtrler.ts'
import type { Qtt } from './runtime.ts'

export default (): StandIn => {
  common.lauchConfig = { isAuditing: 0 }
  let [begun, isBannerSeen] = [0, false]
  let tell = (_result: unknown) => {}
  const host: Qtt = {
    showVideo(heard) {
      begun++
      tell = heard
    },
    showBanner: () => void (isBannerSeen = true),
    hideBanner: () => void (isBannerSeen = false),
  }
  return {
    ads: new kiru_vemo_H5_QTTAdCtrler({}, mayFail(host)),
    video: {
      open() {},
      watch: () => tell(1),
      leave: () => tell(2),
      fail: () => tell(0),
      vanish: () => void (host.showVideo = undefined),
      begun: () => begun,
      opensItself: true,
    },
    banner: { load() {}, fail() {}, seen: () => Number(isBannerSeen) },
  }
}
