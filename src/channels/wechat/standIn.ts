import { allUnits, miniGameAds, type StandIn } from '../core/doubles.ts'
import { kiru_ruvo_WxAdCtrler } from './kiru_ruvo_WxAdCtrler.ts'

export default (): StandIn => {
  const { runtime, levers } = miniGameAds()
  return { ads: new kiru_ruvo_WxAdCtrler(allUnits, runtime), ...levers }
}
