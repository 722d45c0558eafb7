import { type HostDouble, mayFail } from '../core/doubles.ts'
import { kiru_vemo_H5_ZYAdCtrler } from './kiru_vemo_H5_ZYAdCtrler.ts'
import type { Message } from './runtime.ts'

export default (): HostDouble => {
  const page = globalThis as unknown as Record<string, (word?: string) => void>
  let [starts, isThere] = [0, true]
  const port = mayFail({
    postMessage({ method, callback }: Message) {
      if (!isThere) throw new Error(`nobody hears ${method}`)
      if (method !== 'showRewardVideoAd') return
      starts++
      answer = page[callback]!
    },
  })
  let answer = (_text?: string) => {}
  return {
    ads: new kiru_vemo_H5_ZYAdCtrler({}, message => port.postMessage(message)),
    video: {
      open() {},
      watch() {
        answer('{"code":0}')
        page.videoFinish!()
      },
      leave: () => page.videoUnfinish!(),
      fail: () => answer('{"code":2}'),
      vanish: () => void (isThere = false),
      starts: () => starts,
      opensItself: true,
    },
  }
}
