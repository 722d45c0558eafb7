/** Campus offers: a certain teacher or pupil for medals or rewarded videos. */
import { table } from '../table.ts'

/** What an offer asks for. */
export const offerUnlock = { medals: 1, videos: 2 } as const

export interface StudentApplyCfg {
  id: number
  /** 1: a teacher's skin, 2: a pupil. */
  kind: 1 | 2
  kindId: number
  unlockKind: (typeof offerUnlock)[keyof typeof offerUnlock]
  unlockNum: number
}

export const applications = table<StudentApplyCfg>('StudentApply', [
  { kind: 1, kindId: 2, unlockKind: offerUnlock.videos, unlockNum: 2 },
  { kind: 2, kindId: 1, unlockKind: offerUnlock.videos, unlockNum: 2 },
  { kind: 2, kindId: 9, unlockKind: offerUnlock.medals, unlockNum: 300 },
])
