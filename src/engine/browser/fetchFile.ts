/** Fetches the game's files. index.html has prefetched those of the first screens, before any code had loaded. */
import { LostCause } from '../retry.ts'
import { withFingerprint } from './fingerprints.ts'

declare global {
  interface Window {
    /** Prefetched files by address. Each is taken once: a retry fetches it again. */
    prefetched?: Record<string, Promise<Response> | undefined>
    /**
     * Called once the code has loaded: starts all remaining prefetches, which until then went one at a time to leave room for the
     * code.
     */
    prefetchAll?(): void
    /** Tells the player on the loading screen that the game does not load, or why it cannot. */
    tellFailure?(why?: string): void
    /** Fades the loading screen out. */
    showGame?(): void
  }
}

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
    const file = await fetchWhole(address, options, prefetch)
    if (await isPage(file)) throw new Error(`${address} came as a page`)
    distrusted.delete(address)
    return file
  } catch (error) {
    distrustCache(name)
    throw error
  }
}

/** Seconds without new data after which a request counts as dead. */
const SILENCE = 7
/** Seconds by which a timer is late if the phone has slept meanwhile, and its files with it. */
const SLEEP = 2

interface Running {
  /** The place in the order of asking; 0 for all that the page has prefetched. */
  turn: number
  restartTimer(): void
}
const running = new Set<Running>()
let latestTurn = 0

/** On a slow line one file comes after the other: so what arrives also speaks for the requests that were made after it. */
function hear(turn: number) {
  for (const request of running) if (request.turn >= turn) request.restartTimer()
}

/** Without a limit for the whole file: the network may be slow, as long as something comes. `prefetch`: the answer, if asked for. */
export async function fetchWhole(address: string, options?: RequestInit, prefetch?: Promise<Response>) {
  const stop = new AbortController()
  const turn = prefetch ? 0 : ++latestTurn
  const read = async () => {
    const cache = distrusted.has(address) ? 'reload' : 'default'
    const answer = await (prefetch ?? fetch(address, { cache, ...options, signal: stop.signal }))
    if (answer.status === 404) throw new LostCause(`There is no ${address}`)
    if (!answer.ok) throw new Error(`${answer.status} ${address}`)
    const parts: BlobPart[] = []
    const reader = answer.body!.getReader()
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      parts.push(part.value)
      hear(turn)
    }
    return new Blob(parts, { type: answer.headers.get('Content-Type') ?? '' })
  }
  let timer = 0
  let giveUp = () => {}
  const silence = new Promise<never>((_, fail) => {
    giveUp = () => {
      fail(new LostCause(`${address} does not come any more`))
      stop.abort()
    }
  })
  const request: Running = {
    turn,
    restartTimer() {
      clearTimeout(timer)
      const end = Date.now() + SILENCE * 1000
      const check = () => (Date.now() - end > SLEEP * 1000 ? request.restartTimer() : giveUp())
      timer = window.setTimeout(check, SILENCE * 1000)
    },
  }
  running.add(request)
  request.restartTimer()
  try {
    return await Promise.race([read(), silence])
  } finally {
    clearTimeout(timer)
    running.delete(request)
  }
}
