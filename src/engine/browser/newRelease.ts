/** A new release removes the files of the old one: a page that still runs the old one reloads between two screens. */
import { pauseFor } from '../retry.ts'
import { ANSWER_TIMEOUT, latestRelease, latestReleaseInTime, pageAge, releaseOf, slowestAnswer } from './latestRelease.ts'

/** Checks within a minute, at most: where one file fails, many do. */
const MAX_CHECKS = 2
const MAX_RELOAD_TIMEOUT = 16
/** Seconds that a page must have been open to load a release for the second time; they double with each further time. */
const RELOAD_INTERVAL = 20

/** The server has another release than the open page. */
let isOutdated = false
/** Chunks that failed to run from their own address. Browsers remember that failure, so that only a reload helps. */
export const failedChunks = new Set<string>()

/**
 * The page's age, in seconds, from which it may reload to get this release. Kept from page to page, or the tab could reload without
 * end: a network may go on sending the old page.
 */
const reloadAge = (release: string): number => history.state?.pauses?.[release] ?? 0

function postponeNextReload(release: string) {
  const pauses = { ...history.state?.pauses, [release]: 2 * reloadAge(release) || RELOAD_INTERVAL }
  history.replaceState({ ...history.state, pauses }, '')
}

let isChecking = false
/** When the last checks began. */
let checks: number[] = []

/** Call it when a file did not load: compares the open page with the one that the server has now. */
export async function checkForNewRelease() {
  checks = checks.filter(time => pageAge() - time < 60)
  if (isChecking || checks.length >= MAX_CHECKS) return
  checks.push(pageAge())
  isChecking = true
  const latest = await latestRelease()
  isChecking = false
  if (latest) isOutdated = latest !== releaseOf(document) && pageAge() >= reloadAge(latest)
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

/** Seconds after which the game goes on as it is: some apps ignore reloads. */
let reloadTimeout = ANSWER_TIMEOUT

async function reloadPage() {
  location.reload()
  reloadTimeout = Math.max(reloadTimeout, 2 * slowestAnswer)
  await pauseFor(reloadTimeout)
  // Else a page that comes late would end the level that the player has begun meanwhile.
  window.stop()
  if (reloadTimeout < MAX_RELOAD_TIMEOUT) reloadTimeout *= 2
}

async function update() {
  const mustRunAnew = failedChunks.size > 0
  isOutdated = false
  failedChunks.clear()
  // Asks in any case: if the network has gone meanwhile, a reload would show the browser's error page in place of the game.
  const latest = await latestReleaseInTime()
  const running = releaseOf(document)
  if (!latest || !running || (latest === running && !mustRunAnew)) return
  if (pageAge() < reloadAge(latest)) return
  postponeNextReload(latest)
  await reloadPage()
}

let updating: Promise<void> | undefined

export function reloadIfOutdated(hasFailed = false) {
  if (hasFailed || isOutdated || failedChunks.size > 0)
    updating ??= update()
      .catch(error => console.warn('[newRelease]', error))
      .finally(() => {
        updating = undefined
      })
  return updating
}
