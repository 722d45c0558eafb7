/** Pictures that a screen is about to need. */
import type { Turn } from '../engine/line.ts'
import { pictures } from '../engine/resources.ts'

/** Later ones appear when they come. */
const PATIENCE = 3000
/** These are late already: a screen that has waited for them, and its parts, do not wait again. */
const late = new WeakSet<object>()

/** What is shown holds them itself, but only from its first drawing on: the screen before may let go of more than stays at hand. */
const letGoSoon = (art: readonly string[]) => void setTimeout(() => pictures.releaseAll(art), PATIENCE)

/** Comes back when all are there, or when waiting longer would be worse. */
export async function waitForArt(art: readonly string[]) {
  const items = [...new Set(art)].map(one => pictures.use(one))
  const patience = new Promise<void>(resolve => setTimeout(resolve, PATIENCE))
  await Promise.race([Promise.all(items.map(item => item.ready)), patience])
  for (const item of items) if (item.thing === undefined) late.add(item)
  letGoSoon(art)
}

/** Whether there is nothing to wait for. */
export function isArtAtHand(art: readonly string[]) {
  const items = [...new Set(art)].map(one => pictures.use(one))
  letGoSoon(art)
  return items.every(item => item.thing !== undefined || late.has(item))
}

/** Fetches what nobody waits for yet. A few unused ones stay at hand. */
export async function expectArt(art: readonly string[], turn: Turn) {
  const { ready, letGo } = pictures.expect(art, turn)
  await ready
  letGo()
}
