/** Luck, in one place, so that tests can play the same game again. */
export const luck = { next: () => Math.random() }

export function shuffled<T>(list: readonly T[]): T[] {
  const rest = [...list]
  return list.map(() => rest.splice(Math.floor(luck.next() * rest.length), 1)[0]!)
}

/** A whole number from `min` to `max`, both included. */
export const randomNum = (min: number, max: number) => min + Math.floor(luck.next() * (max - min + 1))

/** The same numbers for the same seed. */
export function dice(seed: number) {
  return () => {
    seed = (seed + 0x6d2b79f5) | 0
    let t = Math.imul(seed ^ (seed >>> 15), 1 | seed)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}
