/** What the game uses of Baidu's mini games. */
import { hostObject } from '../core/globals.ts'
import type { WeChat } from '../wechat/runtime.ts'

export interface Baidu extends WeChat {
  getSystemInfoSync(): ReturnType<WeChat['getSystemInfoSync']> & { platform?: string }
  /** Asks the player to keep the game among his own. */
  showFavoriteGuide?(guide: { type: string; content: string }): void
  /** Tells when a minor has played for long enough. */
  getAntiAddiction?(): { onAntiAddiction(tell: (notice: { state?: unknown }) => void): void } | undefined
  exit?(): void
}

export const baidu = () => hostObject<Baidu>('swan')
