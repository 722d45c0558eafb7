/** Fetches the game's files. index.html has prefetched those of the first screens, before any code had loaded. */
import { downloads } from '../downloads.ts'
import { inTime } from '../retry.ts'
import { withFingerprint } from './fingerprints.ts'

declare global {
  interface Window {
    /** Prefetched files by address. Each is taken once: a retry fetches it again. */
    prefetched?: Record<string, Promise<Blob> | undefined>
    /**
     * Called once the code has loaded: starts all remaining prefetches, which until then went one at a time to leave room for the
     * code.
     */
    prefetchAll?(): void
    /** Tells the player on the loading screen that the game does not load. */
    tellFailure?(): void
  }
}

/** Seconds without new data after which a download counts as stalled: it may never end by itself. */
const STALLED = 20
/** Addresses whose cached copy may be corrupt, or whose request hangs: the next fetch bypasses the browser's cache. */
const distrusted = new Set<string>()
export const distrustCache = (name: string) => void distrusted.add(withFingerprint(name))

/** Whether a network sent its login page in place of the file. The type is no proof: some servers label pictures as pages. */
const isPage = async (file: Blob) => /html/.test(file.type) && /^\s*</.test(await file.slice(0, 99).text())

export async function fetchFile(name: string, options?: RequestInit): Promise<Blob> {
  const address = withFingerprint(name)
  const { prefetched = {} } = window
  const prefetch = prefetched[address]
  delete prefetched[address]
  try {
    const file = await (prefetch ? inTime(() => prefetch, STALLED) : fetchWhole(address, options))
    if (await isPage(file)) throw new Error(`${address} came as a page`)
    distrusted.delete(address)
    return file
  } catch (error) {
    distrustCache(name)
    throw error
  }
}

/** Without a limit for the whole file: the network may be slow, as long as something comes. */
export async function fetchWhole(address: string, options?: RequestInit) {
  const stop = new AbortController()
  let timer = 0
  const restartTimer = () => {
    clearTimeout(timer)
    timer = window.setTimeout(() => stop.abort(new Error(`${address} does not come any more`)), STALLED * 1000)
  }
  restartTimer()
  try {
    const answer = await fetch(address, {
      cache: distrusted.has(address) ? 'reload' : 'default',
      ...options,
      signal: stop.signal,
    })
    if (!answer.ok) throw new Error(`${answer.status} ${address}`)
    const parts: BlobPart[] = []
    const reader = answer.body!.getReader()
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      parts.push(part.value)
      downloads.arrived++
      restartTimer()
    }
    return new Blob(parts, { type: answer.headers.get('Content-Type') ?? '' })
  } finally {
    clearTimeout(timer)
  }
}
