import { mayFail, type StandIn } from '../core/doubles.ts'
import { kiru_vemo_KkdAdCtrler } from './kiru_vemo_KkdAdCtrler.ts'

export default (): StandIn => {
  const page = globalThis as unknown as Record<string, (...words: unknown[]) => void>
  let [begun, isThere] = [0, true]
  const app = mayFail({ call: (method: string) => void (method === 'showAd' && begun++) })
  const tell = (name: string, ...words: unknown[]) => void (isThere && page[name]!(...words))
  return {
    ads: new kiru_vemo_KkdAdCtrler(undefined, method => app.call(method)),
    video: {
      open: () => tell('onAdReady', 1, true),
      watch: () => tell('onAdAwardResult', true),
      leave: () => tell('onAdAwardResult', false),
      fail: () => tell('onAdReady', 1, false),
      vanish: () => void (isThere = false),
      begun: () => begun,
    },
  }
}
