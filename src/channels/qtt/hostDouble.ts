import { common } from '../../framework/index.ts'
import { type HostDouble, mayFail } from '../core/doubles.ts'
import { kiru_vemo_H5_QTTAdCtrler } from './kiru_vemo_H5_QTTAdCtrler.ts'
import type { Qtt } from './runtime.ts'

export default (): HostDouble => {
  common.lauchConfig = { isAuditing: 0 }
  let [starts, isBannerSeen] = [0, false]
  let report = (_result: unknown) => {}
  const host: Qtt = {
    showVideo(listener) {
      starts++
      report = listener
    },
    showBanner: () => void (isBannerSeen = true),
    hideBanner: () => void (isBannerSeen = false),
  }
  return {
    ads: new kiru_vemo_H5_QTTAdCtrler({}, mayFail(host)),
    video: {
      open() {},
      watch: () => report(1),
      leave: () => report(2),
      fail: () => report(0),
      vanish: () => void (host.showVideo = undefined),
      starts: () => starts,
      opensItself: true,
    },
    banner: { load() {}, fail() {}, visible: () => Number(isBannerSeen) },
  }
}
