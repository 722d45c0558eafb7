import { mayFail, type StandIn, shareDouble } from '../core/doubles.ts'
import { NoAds } from '../core/quiet.ts'
import { kiru_ruvo_SOVHandler_sina } from './kiru_ruvo_SOVHandler_sina.ts'

export default (): StandIn => ({
  ads: new NoAds(),
  share() {
    const { runtime, levers } = shareDouble()
    const handler = new kiru_ruvo_SOVHandler_sina(mayFail(runtime))
    return { ...levers, share: answer => handler.cbShare(answer) }
  },
})
