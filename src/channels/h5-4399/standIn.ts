import { common } from '../../framework/index.ts'
import { mayFail, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_H5_4399AdCtrler } from './kiru_vemo_H5_4399AdCtrler.ts'
import type { H5Api } from './runtime.ts'

export default (): StandIn => {
  common.lauchConfig = { questionVideo: 1 }
  let begun = 0
  let allow: Parameters<NonNullable<H5Api['canPlayAd']>>[0] = () => {}
  let tell: Parameters<NonNullable<H5Api['playAd']>>[0] = () => {}
  const host: H5Api = {
    canPlayAd: heard => void (allow = heard),
    playAd(heard) {
      begun++
      tell = heard
      tell({ code: 10000 })
    },
  }
  return {
    ads: new kiru_vemo_H5_4399AdCtrler({}, mayFail(host)),
    video: {
      open: () => allow({ remain: 3 }),
      watch: () => tell({ code: 10001 }),
      leave: () => tell({ code: 10002 }),
      fail: () => allow({ remain: 0 }),
      vanish: () => void (host.canPlayAd = undefined),
      begun: () => begun,
    },
  }
}
