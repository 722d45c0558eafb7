import { type AdUnits, cst } from '../../framework/index.ts'
import { type HostDouble, mayFail, type VideoControls } from '../core/doubles.ts'
import { kiru_vemo_AndroidAdCtrler } from './kiru_vemo_AndroidAdCtrler.ts'

type Shell = Record<string, (() => void) | undefined>
const page = globalThis as unknown as { nativeShell?: Shell } & Record<string, () => void>

/** A test double of the app's native shell, which shows the banner and the videos itself. */
export function androidShell(
  ads: typeof kiru_vemo_AndroidAdCtrler,
  units: AdUnits,
  ends: Pick<VideoControls, 'watch' | 'leave' | 'fail'>,
): HostDouble {
  let [starts, isBannerSeen] = [0, false]
  const nativeShell: Shell = {
    showVideo: () => void starts++,
    addBanner() {},
    showInsertBanner() {},
    sendMsg() {},
    hideBanner: () => void (isBannerSeen = false),
  }
  page.nativeShell = mayFail(nativeShell)
  cst.AppConst.BMS_VERSION = '1.0.3.2taptapjuhe'
  return {
    ads: new ads(units),
    video: {
      ...ends,
      open() {},
      vanish: () => void (nativeShell.showVideo = undefined),
      starts: () => starts,
      opensItself: true,
    },
    banner: {
      load() {
        isBannerSeen = true
        page.bannerShow!()
      },
      fail: () => page.bannerShow_err!(),
      visible: () => Number(isBannerSeen),
    },
  }
}

export default (units: AdUnits) =>
  androidShell(kiru_vemo_AndroidAdCtrler, units, {
    watch: () => page.videoFinish!(),
    leave: () => page.videoUnfinish!(),
    fail: () => page.videoError!(),
  })
