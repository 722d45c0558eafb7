import { common } from '../../framework/index.ts'
import { type HostDouble, mayFail } from '../core/doubles.ts'
import { kiru_vemo_H5_4399AdCtrler } from './kiru_vemo_H5_4399AdCtrler.ts'
import type { H5Api } from './runtime.ts'

export default (): HostDouble => {
  common.lauchConfig = { questionVideo: 1 }
  let starts = 0
  let allow: Parameters<NonNullable<H5Api['canPlayAd']>>[0] = () => {}
  let report: Parameters<NonNullable<H5Api['playAd']>>[0] = () => {}
  const host: H5Api = {
    canPlayAd: listener => void (allow = listener),
    playAd(listener) {
      starts++
      report = listener
      report({ code: 10000 })
    },
  }
  return {
    ads: new kiru_vemo_H5_4399AdCtrler({}, mayFail(host)),
    video: {
      open: () => allow({ remain: 3 }),
      watch: () => report({ code: 10001 }),
      leave: () => report({ code: 10002 }),
      fail: () => allow({ remain: 0 }),
      vanish: () => void (host.canPlayAd = undefined),
      starts: () => starts,
    },
  }
}
