/** Counts rewarded videos or exchanges towards a course, a pupil or a teacher. */
import type { Progress } from './records.ts'

/** The first call for an id always counts one, whatever `n` is. */
export function addProgress(list: Record<string, Progress>, id: number, n: number) {
  const entry = list[id]
  list[id] = { unlockNum: entry ? Math.max(0, entry.unlockNum + n) : 1 }
  return list[id].unlockNum
}
