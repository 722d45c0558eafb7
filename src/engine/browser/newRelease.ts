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

/** Call it when a file did not load: compares the open page with the one that the server has now. */
export async function lookForNewRelease() {
  if (isLooking) return
  isLooking = true
  try {
    const page = await fetchWhole(location.href, { cache: 'reload' })
    const latest = releaseOf(new DOMParser().parseFromString(await page.text(), 'text/html'))
    // A login page, as some networks send, names no release.
    isReplaced = !!latest && latest !== releaseOf(document)
  } catch {
    // Offline: nobody knows whether there is a new release.
  } finally {
    isLooking = false
  }
}

/**
 * A browser may have opened the page from its cache, without asking the server: then this release can be out of date. Safari before
 * version 16.4 does not tell whether it did.
 */
export function checkCachedPage() {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  const isReloaded = performance.navigation.type === 1
  if (!isReloaded && !visit?.transferSize) void lookForNewRelease()
}

export function renew() {
  const mustReload = isReplaced || lost.size > 0
  if (mustReload) location.reload()
  return mustReload
}
