import { type HostDouble, mayFail } from '../core/doubles.ts'
import { kiru_tamo_IosAdCtrler } from './kiru_tamo_IosAdCtrler.ts'

interface Page {
  nativeShell?: object
  webkit?: { messageHandlers: { nativeShell: { postMessage(message: { method: string }): void } } }
  iOSSendMsg(word: string): string
}

export default (): HostDouble => {
  const page = globalThis as unknown as Page
  let [starts, isBannerSeen] = [0, false]
  const postMessage = ({ method }: { method: string }) => {
    if (method.includes('Banner')) isBannerSeen = method.startsWith('show')
  }
  page.nativeShell = undefined
  page.webkit = { messageHandlers: { nativeShell: mayFail({ postMessage }) } }
  return {
    ads: new kiru_tamo_IosAdCtrler(),
    video: {
      open() {
        starts++
        page.iOSSendMsg('playAds')
      },
      watch: () => page.iOSSendMsg('unityAds1'),
      leave: () => page.iOSSendMsg('unityAds0'),
      fail: () => page.iOSSendMsg('unityAds0'),
      vanish: () => void (page.webkit = undefined),
      starts: () => starts,
      opensItself: true,
      failsAsLeft: true,
    },
    banner: { load() {}, fail() {}, visible: () => Number(isBannerSeen) },
  }
}
