import type { AdUnits } from '../../framework/index.ts'
import { mayFail, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_KsAdCtrler } from './kiru_vemo_KsAdCtrler.ts'
import type { Kuaishou } from './runtime.ts'

export default (units: AdUnits): StandIn => {
  let [reward, close, refuse] = [() => {}, () => {}, () => {}]
  let begun = 0
  const host: Kuaishou = {
    createRewardedVideoAd: () => ({
      onReward: heard => void (reward = heard),
      onClose: heard => void (close = heard),
      show({ fail }) {
        begun++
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
    begun: () => begun,
    opensItself: true,
  }
  return { ads: new kiru_vemo_KsAdCtrler(units, mayFail(host)), video }
}
