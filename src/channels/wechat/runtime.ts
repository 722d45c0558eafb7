/** What the game uses of WeChat. What older versions lack stands with a question mark. */
import { hostObject } from '../core/globals.ts'
import type { LaunchOptions } from '../core/launchRecord.ts'
import type { MiniGameAdRuntime } from '../core/miniGameAds.ts'
import type { ShareMenuRuntime } from '../core/shareHandler.ts'
import type { Accelerometer } from '../core/tools.ts'

interface Jump {
  appId: string
  path?: string
  extraData?: unknown
  envVersion: 'release'
  success(): void
  fail(): void
}

export interface WeChat extends MiniGameAdRuntime, ShareMenuRuntime, Accelerometer {
  getLaunchOptionsSync?(): LaunchOptions
  previewImage?(pictures: { urls: string[] }): void
  navigateToMiniProgram?(jump: Jump): void
  setClipboardData?(text: { data: string; success(): void }): void
  showToast?(toast: { title: string; duration: number }): void
}

/** Its kin, QQ and Toutiao, answer to the same calls, mostly under its name too. */
export const weChat = () => hostObject<WeChat>('wx', 'qq', 'tt')
