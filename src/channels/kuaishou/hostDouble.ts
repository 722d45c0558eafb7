import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail } from '../core/doubles.ts'
import { kiru_vemo_KsAdCtrler } from './kiru_vemo_KsAdCtrler.ts'
import type { Kuaishou } from './runtime.ts'

export default (units: AdUnits): HostDouble => {
  let reward = () => {}
  let close = () => {}
  let refuse = () => {}
  let starts = 0
  const host: Kuaishou = {
    createRewardedVideoAd: () => ({
      onReward: listener => void (reward = listener),
      onClose: listener => void (close = listener),
      show({ fail }) {
        starts++
        refuse = fail
      },
    }),
  }
  const video = {
    open() {},
    watch() {
      reward()
      close()
    },
    leave: () => close(),
    fail: () => refuse(),
    vanish: () => void (host.createRewardedVideoAd = undefined),
    starts: () => starts,
    opensItself: true,
  }
  return { ads: new kiru_vemo_KsAdCtrler(units, mayFail(host)), video }
}
