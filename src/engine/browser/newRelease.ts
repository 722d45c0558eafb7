/** A new release removes the files of the old one: a page that still runs the old one reloads between two screens. */
import { inTime, pauseFor } from '../resources.ts'
import { fetchWhole } from './ahead.ts'
import { fingerprintsOf } from './fingerprints.ts'

let isReplaced = false
let isLooking = false
let looks: number[] = []
/** Questions to the server in a minute, at most: where one file fails, many do. */
const LOOKS = 2
/** Seconds in which the server must answer before the page reloads, and then the new page must come: some apps ignore reloads. */
const PATIENCE = 4
/** Chunks that failed to run from their own address. Browsers remember that failure, so that only a reload helps. */
export const lost = new Set<string>()

/** Named by the game's own script, whose address is relative: apps and networks put scripts of theirs into the page. */
function releaseOf(page: Document) {
  const script = page.querySelector('script[src^="./assets/"]')?.getAttribute('src')
  return script ? script + fingerprintsOf(page) : undefined
}

/** The release that the server has now; undefined if nothing answers, or something else, such as a network's login page. */
async function latestRelease() {
  try {
    // Not stored: the answer must not replace the cached page, from which the game also starts offline.
    const page = await fetchWhole(location.href, { cache: 'no-store' })
    return releaseOf(new DOMParser().parseFromString(await page.text(), 'text/html'))
  } catch {
    return undefined
  }
}

/** Releases for which this tab has reloaded, and those that it left. */
const seen = (): string[] => history.state?.releases ?? []

/** Call it when a file did not load: compares the open page with the one that the server has now. */
export async function lookForNewRelease() {
  const now = performance.now()
  looks = looks.filter(time => now - time < 60_000)
  if (isLooking || looks.length >= LOOKS) return
  looks.push(now)
  isLooking = true
  const latest = await latestRelease()
  isLooking = false
  if (latest) isReplaced = latest !== releaseOf(document) && !seen().includes(latest)
}

/**
 * A browser may have opened the page from its cache, without asking the server: then this release can be out of date. Safari before
 * version 16.4 does not tell whether it did.
 */
export function checkCachedPage() {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  const isReloaded = visit ? visit.type === 'reload' : performance.navigation?.type === 1
  if (!isReloaded && !visit?.transferSize) void lookForNewRelease()
}

/** The page is still the same one after a reload that was given up: another try cannot lead to endless reloads. */
let hasStayed = false

async function reload() {
  const mustRunAnew = lost.size > 0
  isReplaced = false
  lost.clear()
  // Asks in any case: if the network has gone meanwhile, a reload would show the browser's error page in place of the game.
  const latest = await inTime(latestRelease, PATIENCE)
  const own = releaseOf(document)
  if (!latest || !own || (latest === own && !mustRunAnew)) return
  // Each release is loaded once, or the page could reload without end: a network may go on sending the old one.
  const aim = latest === own ? `${own} anew` : latest
  if (seen().includes(aim) && !hasStayed) return
  history.replaceState({ ...history.state, releases: [...new Set([...seen(), own, aim])] }, '')
  location.reload()
  await pauseFor(PATIENCE)
  // Else a page that comes late would end the level that the player has begun meanwhile.
  window.stop()
  hasStayed = true
}

let reloading: Promise<void> | undefined

export function renew(hasFailed = false) {
  if (hasFailed || isReplaced || lost.size > 0)
    reloading ??= reload()
      .catch(error => console.warn('[newRelease]', error))
      .finally(() => {
        reloading = undefined
      })
  return reloading
}
