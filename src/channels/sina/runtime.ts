/** What the game uses of Sina's mini games. */
import { hostObject } from '../core/globals.ts'
import type { LaunchOptions } from '../core/launchRecord.ts'
import type { ShareMenuRuntime } from '../core/shareHandler.ts'

export interface Sina extends ShareMenuRuntime {
  getGameLaunchOptionSync?(): LaunchOptions
}

export const sina = () => hostObject<Sina>('wb')
