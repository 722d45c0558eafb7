import type { AdUnits } from '../../framework/index.ts'
import { mayFail, miniGameAds, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_VivoAdCtrler } from './kiru_vemo_VivoAdCtrler.ts'

export default (units: AdUnits): StandIn => {
  const { runtime, levers } = miniGameAds()
  return { ads: new kiru_vemo_VivoAdCtrler(units, mayFail(runtime)), ...levers }
}
