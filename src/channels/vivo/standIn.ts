import { allUnits, mayFail, miniGameAds, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_VivoAdCtrler } from './kiru_vemo_VivoAdCtrler.ts'

export default (): StandIn => {
  const { runtime, levers } = miniGameAds()
  return { ads: new kiru_vemo_VivoAdCtrler(allUnits, mayFail(runtime)), ...levers }
}
