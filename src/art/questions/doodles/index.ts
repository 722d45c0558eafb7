/** Pictures for guessing games: what a classmate drew. */
import { ballsAndMore } from './ballsAndMore.ts'
import { fourLegs } from './fourLegs.ts'
import { idioms } from './idioms.ts'
import { machines } from './machines.ts'
import { type Doodle, paper } from './pencil.ts'
import { wingsAndShells } from './wingsAndShells.ts'

const doodles: Record<string, Doodle> = { ...fourLegs, ...wingsAndShells, ...machines, ...ballsAndMore, ...idioms }

/** The doodle of that name; `id` chooses the colours of wall and tape. */
export function doodle(name: string, id: number): string | null {
  const parts = doodles[name]?.()
  return parts ? paper(id) + parts.join('') : null
}
