/** Who stands where at the end of a chapter, and how the player climbs there. */
import type { Racer } from '../../data/index.ts'

export interface Ranked extends Racer {
  /** The number of the racer's card in the race. */
  card: number
  /** The racer's final rank, and the rank on the podium from which he begins to climb. */
  realOrder: number
  order: number
}

/**
 * Ranks the racers by levels, then by time; at a tie the player comes first. His figure starts on the last place and climbs,
 * so those whom it will pass start one place higher.
 */
export function rank(racers: readonly Racer[]): Ranked[] {
  const sorted = racers.map((racer, card) => ({ ...racer, card })).sort((a, b) => b.level - a.level || a.time - b.time)
  const player = sorted.findIndex(racer => racer.isPlayer)
  const startOf = (i: number) => (i > player ? i : i + 1)
  return sorted.map((racer, i) => ({
    ...racer,
    realOrder: i + 1,
    order: i === player ? sorted.length : startOf(i),
  }))
}

/** The places that the player passes on his way up. */
export const climb = ({ order, realOrder }: Ranked) => Array.from({ length: order - realOrder }, (_, i) => order - 1 - i)
