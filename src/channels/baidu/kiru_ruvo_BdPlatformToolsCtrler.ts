/** Baidu's platform tools, and its notices for minors who have played for long enough. */
import { common } from '../../framework/index.ts'
import { phoneGestures } from '../core/tools.ts'
import { kiru_ruvo_WxPlatformToolsCtrler } from '../wechat/kiru_ruvo_WxPlatformToolsCtrler.ts'
import { baidu } from './runtime.ts'

const notices: Partial<Record<string, string>> = {
  10001: '健康提示，您今日游戏时长已达到90分钟，为了您的身心健康，请明天再来',
  10002: '健康提示，您今日游戏时长已达到180分钟，为了您的身心健康，请明天再来',
  10003: '健康提示，每日22:00至次日8:00禁止未成年人游戏，为了您的身心健康，请明天再来哈。晚安，好梦！',
}
/** Milliseconds until a minor sees the notice, so that he can finish the level. */
const GRACE = 20000

export class kiru_ruvo_BdPlatformToolsCtrler extends kiru_ruvo_WxPlatformToolsCtrler {
  constructor(host = baidu()) {
    super(host, 'BdPlatformToolsCtrler', phoneGestures(1.3))
    if (host?.getSystemInfoSync().platform !== 'android') return
    const exit = () => host.exit?.()
    host.getAntiAddiction?.()?.onAntiAddiction(({ state }) => {
      const msgText = notices[String(state)]
      if (!msgText) return
      const panel = { titleText: '提示', msgText, yesText: '我知道了', noText: '退出', yesCB: exit, noCB: exit }
      setTimeout(() => common.sceneMgr?.showChoosePanel(panel), GRACE)
    })
  }

  protected override program(appId: string) {
    return { appId, appKey: appId }
  }
}
