import { type HostDouble, mayFail } from '../core/doubles.ts'
import { kiru_vemo_KkdAdCtrler } from './kiru_vemo_KkdAdCtrler.ts'

export default (): HostDouble => {
  const page = globalThis as unknown as Record<string, (...args: unknown[]) => void>
  let [starts, isThere] = [0, true]
  const app = mayFail({
    call(method: string) {
      if (method === 'showAd') starts++
    },
  })
  const call = (name: string, ...args: unknown[]) => {
    if (isThere) page[name]!(...args)
  }
  return {
    ads: new kiru_vemo_KkdAdCtrler(undefined, method => app.call(method)),
    video: {
      open: () => call('onAdReady', 1, true),
      watch: () => call('onAdAwardResult', true),
      leave: () => call('onAdAwardResult', false),
      fail: () => call('onAdReady', 1, false),
      vanish: () => void (isThere = false),
      starts: () => starts,
    },
  }
}
