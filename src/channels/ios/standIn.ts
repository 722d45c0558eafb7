import { mayFail, type StandIn } from '../core/doubles.ts'
import { kiru_tamo_IosAdCtrler } from './kiru_tamo_IosAdCtrler.ts'

interface Page {
  nativeShell?: object
  webkit?: { messageHandlers: { nativeShell: { postMessage(message: { method: string }): void } } }
  iOSSendMsg(word: string): string
}

export default (): StandIn => {
  const page = globalThis as unknown as Page
  let [begun, isBannerSeen] = [0, false]
  const postMessage = ({ method }: { method: string }) => {
    if (method.includes('Banner')) isBannerSeen = method.startsWith('show')
  }
  page.nativeShell = undefined
  page.webkit = { messageHandlers: { nativeShell: mayFail({ postMessage }) } }
  return {
    ads: new kiru_tamo_IosAdCtrler(),
    video: {
      open() {
        begun++
        page.iOSSendMsg('playAds')
      },
      watch: () => page.iOSSendMsg('unityAds1'),
      leave: () => page.iOSSendMsg('unityAds0'),
      fail: () => page.iOSSendMsg('unityAds0'),
      vanish: () => void (page.webkit = undefined),
      begun: () => begun,
      opensItself: true,
      failsAsLeft: true,
    },
    banner: { load() {}, fail() {}, seen: () => Number(isBannerSeen) },
  }
}
