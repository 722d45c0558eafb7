/** A new release removes the files of the old one: a page that still runs the old one reloads between two screens. */
import { inTime, pauseFor } from '../resources.ts'
import { fetchWhole } from './fetchFile.ts'
import { fingerprintsOf } from './fingerprints.ts'

let isOutdated = false
let isChecking = false
let checks: number[] = []
/** Questions to the server in a minute, at most: where one file fails, many do. */
const MAX_CHECKS = 2
/** Seconds in which the server must answer before the page reloads. */
const PATIENCE = 4
/** Seconds for which an answer still counts that came too late. */
const RECENT = 20
/** Seconds in which the new page must come, since some apps ignore reloads: more where the server is slow or a page came too late. */
let patience = PATIENCE
const LONGEST = 16
/** Seconds that a page must have been open to load a release for the second time; they double with each further time. */
const PAUSE = 20
/** Chunks that failed to run from their own address. Browsers remember that failure, so that only a reload helps. */
export const failedChunks = new Set<string>()

/** Seconds since the page was opened. */
const now = () => performance.now() / 1000

/** Named by the game's own script, whose address is relative: apps and networks put scripts of theirs into the page. */
function releaseOf(page: Document) {
  const script = page.querySelector('script[src^="./assets/"]')?.getAttribute('src')
  return script ? script + fingerprintsOf(page) : undefined
}

/** The server's last answer, and when it came. */
let answer: { release?: string; at: number } = { at: -RECENT }

/** The release that the server has now; undefined if nothing answers, or something else, such as a network's login page. */
async function latestRelease() {
  const asked = now()
  try {
    // Not stored: the answer must not replace the cached page, from which the game also starts offline.
    const page = await fetchWhole(location.href, { cache: 'no-store' })
    const release = releaseOf(new DOMParser().parseFromString(await page.text(), 'text/html'))
    answer = { release, at: now() }
    patience = Math.max(patience, 2 * (answer.at - asked))
    return release
  } catch {
    return undefined
  }
}

/** Kept from page to page, or the tab could reload without end: a network may go on sending the old page. */
const pauseBefore = (release: string): number => history.state?.pauses?.[release] ?? 0

/** Call it when a file did not load: compares the open page with the one that the server has now. */
export async function checkForNewRelease() {
  checks = checks.filter(time => now() - time < 60)
  if (isChecking || checks.length >= MAX_CHECKS) return
  checks.push(now())
  isChecking = true
  const latest = await latestRelease()
  isChecking = false
  if (latest) isOutdated = latest !== releaseOf(document) && now() >= pauseBefore(latest)
}

/**
 * A browser may have opened the page from its cache, without asking the server: then this release can be out of date. Safari before
 * version 16.4 does not tell whether it did.
 */
export function checkCachedPage() {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  const isReloaded = visit ? visit.type === 'reload' : performance.navigation?.type === 1
  if (!isReloaded && !visit?.transferSize) void checkForNewRelease()
}

async function reload() {
  const mustRunAnew = failedChunks.size > 0
  isOutdated = false
  failedChunks.clear()
  // Asks in any case: if the network has gone meanwhile, a reload would show the browser's error page in place of the game.
  // From a slow server the late answer to an earlier question counts.
  const latest = await inTime(latestRelease, PATIENCE).catch(() => (now() - answer.at < RECENT ? answer.release : undefined))
  const own = releaseOf(document)
  if (!latest || !own || (latest === own && !mustRunAnew)) return
  const pause = pauseBefore(latest)
  if (now() < pause) return
  const pauses = { ...history.state?.pauses, [latest]: 2 * pause || PAUSE }
  history.replaceState({ ...history.state, pauses }, '')
  location.reload()
  await pauseFor(patience)
  // Else a page that comes late would end the level that the player has begun meanwhile.
  window.stop()
  if (patience < LONGEST) patience *= 2
}

let updating: Promise<void> | undefined

export function reloadIfOutdated(hasFailed = false) {
  if (hasFailed || isOutdated || failedChunks.size > 0)
    updating ??= reload()
      .catch(error => console.warn('[newRelease]', error))
      .finally(() => {
        updating = undefined
      })
  return updating
}
