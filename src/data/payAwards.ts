/** Pays keys, hearts and medals, and tells what was paid. */
import { awardKind } from './awards.ts'
import { change } from './change.ts'
import type { AwardRow } from './tables/tasks.ts'

/** `times` is 2 after a watched video. Returns the words for the toast: " 钥匙+2 奖章+5", or with the hearts first. */
export function payAwards({ awardTypes, awardCounts }: AwardRow, times = 1, { heartsFirst = false } = {}) {
  const paid = (kind: number) => (awardCounts[awardTypes.indexOf(kind)] ?? 0) * times
  const keys = paid(awardKind.keys)
  const hearts = paid(awardKind.hearts)
  const medals = paid(awardKind.medals)
  change({ keys, hearts, medals })
  const words = heartsFirst ? { 爱心: hearts, 钥匙: keys, 奖章: medals } : { 钥匙: keys, 爱心: hearts, 奖章: medals }
  return Object.entries(words)
    .filter(([, n]) => n > 0)
    .map(([name, n]) => ` ${name}+${n}`)
    .join('')
}
