/**
 * All random numbers that decide something: opponents, lessons and levels play the same again from the same seed. What is only
 * drawn, such as sparks, uses `Math.random`.
 */
export const random = { next: () => Math.random() }

/** A whole number from `low` to `high`, both included. */
export const randomInt = (low: number, high: number) => low + Math.floor(random.next() * (high - low + 1))

export const anyOf = <T>(list: readonly T[]) => list[randomInt(0, list.length - 1)]!

export function shuffled<T>(list: readonly T[]): T[] {
  const rest = [...list]
  return list.map(() => rest.splice(randomInt(0, rest.length - 1), 1)[0]!)
}

/** Seeded random numbers, to be put in place of `random.next`. */
export function seededRandom(seed: number) {
  return () => {
    seed = (seed + 0x6d2b79f5) | 0
    let t = Math.imul(seed ^ (seed >>> 15), 1 | seed)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}
