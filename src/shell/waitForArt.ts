/** Pictures that a screen is about to need. */
import { pictures } from '../engine/resources.ts'

/** Later ones appear when they come. */
const PATIENCE = 3000

/** Comes back when all are there, or when waiting longer would be worse. */
export async function waitForArt(art: readonly string[]) {
  const items = [...new Set(art)].map(one => pictures.use(one))
  const late = new Promise<void>(resolve => setTimeout(resolve, PATIENCE))
  await Promise.race([Promise.all(items.map(item => item.ready)), late])
  // What is shown holds them itself; a few unused ones stay at hand.
  setTimeout(() => pictures.releaseAll(art), PATIENCE)
}
