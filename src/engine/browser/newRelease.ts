/** A new release removes the files of the old one: a page that still runs the old one reloads between two screens. */
import { fetchWhole } from './ahead.ts'
import { fingerprintsOf } from './fingerprints.ts'

let isReplaced = false
let isLooking = false
/** Chunks that failed to run from their own address. Browsers remember that failure, so that only a reload helps. */
export const lost = new Set<string>()

const releaseOf = (page: Document) => {
  const script = page.querySelector('script[type=module][src]')?.getAttribute('src')
  return script && script + fingerprintsOf(page)
}

/** After a file did not load: is this still the release that the server has? */
export async function lookForNewRelease() {
  if (isLooking) return
  isLooking = true
  try {
    const page = await fetchWhole(location.href, { cache: 'no-store' })
    const latest = releaseOf(new DOMParser().parseFromString(await page.text(), 'text/html'))
    // Some networks answer with a login page of their own.
    isReplaced = !!latest && latest !== releaseOf(document)
  } catch {
    // Without a connection nobody knows.
  } finally {
    isLooking = false
  }
}

/** Browsers may open the page from their cache without asking the server, and with it the release of some days ago. */
export function checkCachedPage() {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  if (visit?.transferSize === 0) void lookForNewRelease()
}

export function renew() {
  const mustReload = isReplaced || lost.size > 0
  if (mustReload) location.reload()
  return mustReload
}
