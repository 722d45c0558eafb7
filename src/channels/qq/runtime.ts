/** What the game uses of QQ's mini games, whose functions also exist under WeChat's global name. */
import type { AdObject } from '../core/adObjects.ts'
import type { Ask } from '../core/desktopIcon.ts'
import { hostObject } from '../core/globals.ts'
import type { WeChat } from '../wechat/runtime.ts'

export interface QQ extends WeChat {
  saveAppToDesktop?: Ask
  /** A box full of other games. */
  createAppBox?(unit: { adUnitId: string }): AdObject
}

export const qq = () => hostObject<QQ>('wx', 'qq')
