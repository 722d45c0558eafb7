/** QQ's platform tools: as on WeChat, plus a desktop shortcut. */
import { anyDesktopIcon } from '../core/desktopIcon.ts'
import { kiru_ruvo_WxPlatformToolsCtrler } from '../wechat/kiru_ruvo_WxPlatformToolsCtrler.ts'
import { qq } from './runtime.ts'

export class kiru_ruvo_qqMiniPlatformToolsCtrler extends kiru_ruvo_WxPlatformToolsCtrler {
  readonly moreGames

  constructor(host = qq()) {
    super(host, 'qqMiniPlatformToolsCtrler')
    this.moreGames = host?.saveAppToDesktop && anyDesktopIcon(answers => host.saveAppToDesktop?.(answers))
  }
}
