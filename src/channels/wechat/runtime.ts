/** What the game uses of WeChat. Optional members are missing in older versions. */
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

/** QQ and Toutiao have the same functions, mostly under WeChat's global name as well. */
export const weChat = () => hostObject<WeChat>('wx', 'qq', 'tt')
