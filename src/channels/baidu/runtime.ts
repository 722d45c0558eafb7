/** What the game uses of Baidu's mini games. */
import { hostObject } from '../core/globals.ts'
import type { WeChat } from '../wechat/runtime.ts'

export interface Baidu extends WeChat {
  getSystemInfoSync(): ReturnType<WeChat['getSystemInfoSync']> & { platform?: string }
  /** Asks the player to add the game to his favourites. */
  showFavoriteGuide?(guide: { type: string; content: string }): void
  /** Reports when a minor has played for long enough. */
  getAntiAddiction?(): { onAntiAddiction(listener: (notice: { state?: unknown }) => void): void } | undefined
  exit?(): void
}

export const baidu = () => hostObject<Baidu>('swan')
