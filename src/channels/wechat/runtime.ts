/** What the game uses of WeChat. What an older version lacks is left out, and then asked for with a question mark. */
import { hostObject } from '../core/globals.ts'
import type { MiniGameAdRuntime } from '../core/miniGameAds.ts'

export interface WeChat extends MiniGameAdRuntime {}

export const weChat = () => hostObject<WeChat>('wx')
