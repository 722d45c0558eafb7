/** Preloads and prefetches the pictures that a screen is about to need. */
import { pictures, type Schedule } from '../engine/index.ts'

/** Milliseconds that a screen waits for its pictures. Later ones appear when they are loaded. */
const TIMEOUT = 3000
/** Pictures that a screen has waited for in vain: neither it nor its parts wait for them again. */
const late = new WeakSet<object>()

/** Releases pictures after a delay: views hold theirs only from the first frame on, and the cache might drop them before. */
const releaseSoon = (art: readonly string[]) => void setTimeout(() => pictures.releaseAll(art), TIMEOUT)

/** Resolves when all pictures are loaded, or when waiting longer would be worse than showing the screen without them. */
export async function waitForArt(art: readonly string[], timeout = TIMEOUT) {
  const items = [...new Set(art)].map(one => pictures.use(one))
  const patience = new Promise<void>(resolve => setTimeout(resolve, timeout))
  await Promise.race([Promise.all(items.map(item => item.ready)), patience])
  for (const item of items) if (item.asset === undefined) late.add(item)
  releaseSoon(art)
}

/** Whether a screen need not wait: each picture is loaded, or was waited for in vain before. */
export function isArtLoaded(art: readonly string[]) {
  const items = [...new Set(art)].map(one => pictures.use(one))
  releaseSoon(art)
  return items.every(item => item.asset !== undefined || late.has(item))
}

/** Prefetches pictures that no screen needs yet. The cache keeps some of them. */
export async function prefetchArt(art: readonly string[], schedule: Schedule) {
  const { ready, release } = pictures.prefetch(art, schedule)
  await ready
  release()
}
