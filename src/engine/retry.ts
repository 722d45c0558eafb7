/** Retries for what comes over the network. */
import { downloads, type Schedule } from './downloads.ts'

export interface RetryOptions {
  tries?: number
  /** Seconds before the second try; further pauses grow. */
  pause?: number
  /** How often all tries are made, for what no player can ask for again. On a dead line each round takes some eight seconds. */
  rounds?: number
}

const MAX_PAUSE = 2

/** Nothing comes any more, or the server does not have it: to ask again at once would not help. */
export class LostCause extends Error {}

export const pauseFor = (seconds: number) => new Promise<void>(resolve => setTimeout(resolve, seconds * 1000))

/**
 * Tries again for some seven seconds, nearly as long as a source waits for a connection that is silent; the last error goes to the caller.
 * Good for pictures, sounds and `() => import(...)` alike: each gives up by itself on what does not come. `schedule`: for
 * prefetching, `downloads.soon` or `downloads.later`.
 */
export async function retry<T>(
  load: () => T | Promise<T>,
  { tries = 6, pause = 0.5, rounds = 1 }: RetryOptions = {},
  schedule: Schedule = downloads.now,
): Promise<T> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await schedule(async () => load())
    } catch (error) {
      if (attempt < tries && !(error instanceof LostCause)) await pauseFor(Math.min(MAX_PAUSE, pause * 2 ** (attempt - 1)))
      else if (--rounds > 0) attempt = 0
      else throw error
    }
  }
}

export async function inTime<T>(load: () => T | Promise<T>, timeout: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new LostCause(`Nothing came within ${timeout} s`)), timeout * 1000)
  })
  try {
    return await Promise.race([load(), late])
  } finally {
    clearTimeout(timer)
  }
}
