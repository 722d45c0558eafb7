import { type HostDouble, mayFail, shareDouble } from '../core/doubles.ts'
import { NoAds } from '../core/fallback.ts'
import { kiru_ruvo_SOVHandler_sina } from './kiru_ruvo_SOVHandler_sina.ts'

export default (): HostDouble => ({
  ads: new NoAds(),
  share() {
    const { runtime, controls } = shareDouble()
    const handler = new kiru_ruvo_SOVHandler_sina(mayFail(runtime))
    return { ...controls, share: answer => handler.cbShare(answer) }
  },
})
