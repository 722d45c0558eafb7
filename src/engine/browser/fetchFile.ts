/** Fetches the game's files. index.html has prefetched those of the first screens, before any code had loaded. */
import { LostCause } from '../retry.ts'
import { withFingerprint } from './fingerprints.ts'

/** A request that has been made. */
interface Asked {
  answer: Promise<Response>
  stop: AbortController
}

declare global {
  interface Window {
    /** Prefetched files by address. Each is taken once: a retry fetches it again. */
    prefetched?: Record<string, Asked | undefined>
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

/** Seconds without new data after which a file is requested once more: often only its connection is dead, and not the network. */
const PATIENCE = 6
/** Seconds without new data after which the file is given up. */
const SILENCE = 8.5
/**
 * Files that keep their silent request beside the new one, since it may only be slow. If more did, hanging requests could take up all
 * connections that browsers open to a server, often six, and no new one would be sent.
 */
const MAX_SILENT = 4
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
  for (const file of running) if (file.turn >= turn) file.restartTimer()
}

async function read(answer: Response, address: string, hearPart: () => void) {
  if (answer.status === 404) throw new LostCause(`There is no ${address}`)
  if (!answer.ok) throw new Error(`${answer.status} ${address}`)
  const parts: BlobPart[] = []
  const reader = answer.body!.getReader()
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    parts.push(part.value)
    hearPart()
  }
  return new Blob(parts, { type: answer.headers.get('Content-Type') ?? '' })
}

/** Without a limit for the whole file: the network may be slow, as long as something comes. `prefetch`: the request, if made. */
export async function fetchWhole(address: string, options?: RequestInit, prefetch?: Asked) {
  const requests = new Set<AbortController>()
  const stopAllBut = (winner?: AbortController) => {
    for (const request of requests) {
      if (request === winner) continue
      requests.delete(request)
      request.abort()
    }
  }
  const ask = (cache: RequestCache): Asked => {
    const stop = new AbortController()
    return { answer: fetch(address, { cache, ...options, signal: stop.signal }), stop }
  }
  let timer = 0
  const file = { turn: prefetch ? 0 : ++latestTurn, restartTimer() {} }
  try {
    return await new Promise<Blob>((done, fail) => {
      const follow = async ({ answer, stop }: Asked) => {
        requests.add(stop)
        const hearPart = () => {
          stopAllBut(stop)
          hear(file.turn)
        }
        try {
          done(await read(await answer, address, hearPart))
          requests.delete(stop)
        } catch (error) {
          // The other request may still bring the file.
          if (requests.delete(stop) && requests.size === 0) fail(error)
        }
      }
      const after = (seconds: number, act: () => void) => {
        clearTimeout(timer)
        const end = Date.now() + seconds * 1000
        const check = () => (Date.now() - end > SLEEP * 1000 ? file.restartTimer() : act())
        timer = window.setTimeout(check, seconds * 1000)
      }
      file.restartTimer = () =>
        after(PATIENCE, () => {
          if (requests.size === 1) {
            file.turn = ++latestTurn
            if ([...running].indexOf(file) >= MAX_SILENT) stopAllBut()
            // Past the browser's cache, which would make it wait for the first one.
            void follow(ask('reload'))
          }
          after(SILENCE - PATIENCE, () => fail(new LostCause(`${address} does not come any more`)))
        })
      running.add(file)
      file.restartTimer()
      void follow(prefetch ?? ask(distrusted.has(address) ? 'reload' : 'default'))
    })
  } finally {
    clearTimeout(timer)
    running.delete(file)
    stopAllBut()
  }
}
