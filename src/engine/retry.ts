/** Retries and time limits for what comes over the network. */
import { downloads, type Schedule } from './downloads.ts'

export interface RetryOptions {
  tries?: number
  /** Seconds that one try may take. */
  timeout?: number
  /** Seconds before the second try; each further pause is twice as long. */
  pause?: number
}

export const pauseFor = (seconds: number) => new Promise<void>(resolve => setTimeout(resolve, seconds * 1000))

/**
 * Retries with exponential backoff and a time limit; the last error goes to the caller. Good for pictures, sounds and
 * `() => import(...)` alike. `schedule`: for prefetching, `downloads.soon` or `downloads.later`.
 */
export async function retry<T>(
  load: () => T | Promise<T>,
  { tries = 4, timeout = 20, pause = 0.5 }: RetryOptions = {},
  schedule: Schedule = downloads.now,
): Promise<T> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await schedule(() => inTime(load, timeout))
    } catch (error) {
      if (attempt >= tries) throw error
      await pauseFor(pause * 2 ** (attempt - 1))
    }
  }
}

export async function inTime<T>(load: () => T | Promise<T>, timeout: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`Nothing came within ${timeout} s`)), timeout * 1000)
  })
  try {
    return await Promise.race([load(), late])
  } finally {
    clearTimeout(timer)
  }
}
