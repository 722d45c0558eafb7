/** Which release the open page has, and which one the server has now. */
import { inTime } from '../retry.ts'
import { fetchWhole } from './fetchFile.ts'
import { fingerprintsOf } from './fingerprints.ts'

/** Seconds in which the server must answer before the page reloads. */
export const ANSWER_TIMEOUT = 4
/** Seconds for which an answer still counts that came too late. */
const ANSWER_LIFETIME = 20

const lastAnswer: { release?: string; time: number } = { time: Number.NEGATIVE_INFINITY }
/** The longest time, in seconds, that an answer has taken. */
export let slowestAnswer = 0

/** Seconds since the page was opened. */
export const pageAge = () => performance.now() / 1000

/** Named by the game's own script, whose address is relative: apps and networks put scripts of theirs into the page. */
export function releaseOf(page: Document) {
  const script = page.querySelector('script[src^="./assets/"]')?.getAttribute('src')
  return script ? script + fingerprintsOf(page) : undefined
}

/** Undefined if nothing answers, or something else than the game, such as a network's login page. */
export async function latestRelease() {
  const askedAt = pageAge()
  try {
    // Not stored: the answer must not replace the cached page, from which the game also starts offline.
    const page = await fetchWhole(location.href, { cache: 'no-store' })
    const release = releaseOf(new DOMParser().parseFromString(await page.text(), 'text/html'))
    lastAnswer.release = release
    lastAnswer.time = pageAge()
    slowestAnswer = Math.max(slowestAnswer, lastAnswer.time - askedAt)
    return release
  } catch {
    return undefined
  }
}

/** Does not wait long: from a slow server, the late answer to an earlier question counts. */
export const latestReleaseInTime = () =>
  inTime(latestRelease, ANSWER_TIMEOUT).catch(() =>
    pageAge() - lastAnswer.time < ANSWER_LIFETIME ? lastAnswer.release : undefined,
  )
