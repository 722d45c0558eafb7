/** The game controllers that the framework object keeps in `cls`. One that cannot be built is missing there. */
import type { ShareInfo, VideoAnswer } from './hostServices.ts'
import type { screenTapCtrler } from './screenTap.ts'

/** Rewarded videos, and sharing. */
export interface ShareOrVideo {
  videoOrShare(slot: string, callback: VideoAnswer): void
  share(callback?: (result?: unknown) => void, info?: ShareInfo): void
}

/** A copy of the framework's stored values at the backend. */
export interface DataSync {
  isDeleted: boolean
  dataSyncLocal2Server(): void
  dataSyncServer2Local(then?: () => void): void
}

/** Counts the levels through all chapters. Nothing builds one yet: see `unused/lvIndex.ts`. */
export interface LevelCursor {
  readonly currentLevel: number
}

export interface GameControllers {
  screenTap?: screenTapCtrler
  sov?: ShareOrVideo
  dataSync?: DataSync
  lvIndex?: LevelCursor
}
