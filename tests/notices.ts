import { readFileSync } from 'node:fs'
import { join } from 'node:path'

/** Whom CREDITS.md names, but not the notices in a release's folder. */
export function missingNotices(release: string) {
  const credits = readFileSync(join(import.meta.dirname, '../CREDITS.md'), 'utf8')
  const notices = readFileSync(join(release, 'licences.md'), 'utf8')
  const holders = [...credits.matchAll(/© (?:\d[\d, -]+ )?([^,|]+\w)/g)].map(([, holder]) => holder!)
  return holders.filter(holder => !new RegExp(`copyright .*${holder}`, 'i').test(notices))
}
