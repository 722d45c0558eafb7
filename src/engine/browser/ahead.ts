/** Fetches the game's files. index.html has prefetched those of the first screens, before any code had loaded. */
import { downloads } from '../downloads.ts'
import { inTime } from '../resources.ts'
import { withFingerprint } from './fingerprints.ts'

declare global {
  interface Window {
    /** Prefetched files by address. Each is taken once: a retry fetches anew. */
    ahead?: Record<string, Promise<Blob> | undefined>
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
const doubted = new Set<string>()
export const doubt = (name: string) => void doubted.add(withFingerprint(name))

/** Whether a network sent its login page in place of the file. The type is no proof: some servers label pictures as pages. */
const isPage = async (file: Blob) => /html/.test(file.type) && /^\s*</.test(await file.slice(0, 99).text())

export async function fetchFile(name: string, order?: RequestInit): Promise<Blob> {
  const address = withFingerprint(name)
  const { ahead = {} } = window
  const coming = ahead[address]
  delete ahead[address]
  try {
    const file = await (coming ? inTime(() => coming, STALLED) : fetchWhole(address, order))
    if (await isPage(file)) throw new Error(`${address} came as a page`)
    doubted.delete(address)
    return file
  } catch (error) {
    doubt(name)
    throw error
  }
}

export async function fetchWhole(address: string, order?: RequestInit) {
  const stop = new AbortController()
  let timer = 0
  const wait = () => {
    clearTimeout(timer)
    timer = window.setTimeout(() => stop.abort(new Error(`${address} does not come any more`)), STALLED * 1000)
  }
  wait()
  try {
    const answer = await fetch(address, { cache: doubted.has(address) ? 'reload' : 'default', ...order, signal: stop.signal })
    if (!answer.ok) throw new Error(`${answer.status} ${address}`)
    const parts: BlobPart[] = []
    const reader = answer.body!.getReader()
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      parts.push(part.value)
      downloads.arrived++
      wait()
    }
    return new Blob(parts, { type: answer.headers.get('Content-Type') ?? '' })
  } finally {
    clearTimeout(timer)
  }
}
