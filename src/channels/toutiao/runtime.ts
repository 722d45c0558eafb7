/** What the game uses of Toutiao's mini games, some of it under WeChat's global name. */
import { hostObject } from '../core/globals.ts'
import type { WeChat } from '../wechat/runtime.ts'

interface HostRequest {
  url: string
  method: 'GET' | 'POST'
  data?: Record<string, unknown>
  header?: Record<string, string>
  success(reply: { data?: unknown }): void
  fail(error: unknown): void
}

export interface GameRecorder {
  /** `duration`: the most seconds to record. */
  start(options: { duration: number }): void
  stop(): void
  onStop(listener: (clip?: { videoPath?: string }) => void): void
  onError(listener: (error: unknown) => void): void
}

export interface MoreGamesButton {
  show(): void
  hide(): void
}

export interface Toutiao extends WeChat {
  getSystemInfoSync(): ReturnType<WeChat['getSystemInfoSync']> & { platform?: string }
  downloadFile?(file: { url: string; success(file: { tempFilePath?: string }): void }): void
  createMoreGamesButton?(button: object): MoreGamesButton
  login?(options: { force?: boolean; success(result: { code?: string; anonymousCode?: string }): void }): void
  getUserInfo?(options: { withCredentials: true; success(result: { rawData?: string }): void }): void
  request?(request: HostRequest): void
  getGameRecorderManager?(): GameRecorder | undefined
}

export const toutiao = () => hostObject<Toutiao>('tt', 'wx')
