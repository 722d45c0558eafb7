/** Campus offers: a certain teacher or pupil for medals or rewarded videos. */
import { table } from '../table.ts'

export interface StudentApplyCfg {
  id: number
  /** 1: a teacher's skin, 2: a pupil. */
  kind: 1 | 2
  kindId: number
  /** 1: medals, 2: rewarded videos. */
  unlockKind: 1 | 2
  unlockNum: number
}

export const applications = table<StudentApplyCfg>('StudentApply', [
  { kind: 1, kindId: 2, unlockKind: 2, unlockNum: 2 },
  { kind: 2, kindId: 1, unlockKind: 2, unlockNum: 2 },
  { kind: 2, kindId: 9, unlockKind: 1, unlockNum: 300 },
])
