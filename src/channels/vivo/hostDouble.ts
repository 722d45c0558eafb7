import type { AdUnits } from '../../framework/index.ts'
import { type HostDouble, mayFail, miniGameAds } from '../core/doubles.ts'
import { kiru_vemo_VivoAdCtrler } from './kiru_vemo_VivoAdCtrler.ts'

export default (units: AdUnits): HostDouble => {
  const { runtime, controls } = miniGameAds()
  return { ads: new kiru_vemo_VivoAdCtrler(units, mayFail(runtime)), ...controls }
}
