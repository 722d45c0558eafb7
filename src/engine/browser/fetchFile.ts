/** Fetches the game's files. The page has prefetched those of the first screens, before any code had loaded: page/prefetch.ts. */
import { LostCause } from '../retry.ts'
import { withFingerprint } from './fingerprints.ts'
import type { Asked } from './page/contract.ts'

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
/** The same while earlier files still come, for which it may only have to wait. */
const LONG_PATIENCE = 12
/** Seconds without new data after which the file is given up. */
const SILENCE = 8.5
/**
 * Files that keep their silent request beside the new one, since it may only be slow. If more did, hanging requests could take up all
 * connections that browsers open to a server, often six, and no new one would be sent.
 */
const MAX_SILENT = 4
/** Seconds by which a timer is late if the phone has slept meanwhile, and its files with it. */
const SLEEP = 2

const running = new Set<Download>()
let latestTurn = 0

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

/** A file on its way, without a limit for the whole: the network may be slow, as long as something comes. */
class Download {
  private done!: (file: Blob) => void
  private fail!: (reason: unknown) => void
  readonly file = new Promise<Blob>((done, fail) => Object.assign(this, { done, fail }))
  /** The place in the order of asking; 0 for all that the page has prefetched. */
  private turn: number
  private requests = new Set<AbortController>()
  /** When something of the file last came, or it was given new time: after another request, or after the phone has slept. */
  private silentSince = Date.now()
  private timer = 0

  constructor(
    private address: string,
    private options?: RequestInit,
    prefetch?: Asked,
  ) {
    this.turn = prefetch ? 0 : ++latestTurn
    running.add(this)
    void this.follow(prefetch ?? this.ask(distrusted.has(address) ? 'reload' : 'default'))
    this.wait()
  }

  end() {
    clearTimeout(this.timer)
    running.delete(this)
    this.stopAllBut()
  }

  private ask(cache: RequestCache): Asked {
    const stop = new AbortController()
    return { answer: fetch(this.address, { cache, ...this.options, signal: stop.signal }), stop }
  }

  private async follow({ answer, stop }: Asked) {
    this.requests.add(stop)
    try {
      this.done(await read(await answer, this.address, () => this.hear(stop)))
      this.requests.delete(stop)
    } catch (error) {
      // The other request may still bring the file.
      if (this.requests.delete(stop) && this.requests.size === 0) this.fail(error)
    }
  }

  /** On a slow line one file comes after the other: so what arrives also speaks for the files that were asked for later. */
  private hear(request: AbortController) {
    this.silentSince = Date.now()
    this.stopAllBut(request)
    for (const file of running) if (file.turn >= this.turn) file.wait()
  }

  private stopAllBut(winner?: AbortController) {
    for (const request of this.requests) {
      if (request === winner) continue
      this.requests.delete(request)
      request.abort()
    }
  }

  /** Waits for the next part, from now on. */
  private wait() {
    const silent = (Date.now() - this.silentSince) / 1000
    const patience = this.requests.size > 1 ? PATIENCE : Math.max(0, Math.min(PATIENCE, LONG_PATIENCE - silent))
    this.after(patience, () => {
      if (this.requests.size === 1) this.askAgain()
      this.after(SILENCE - patience, () => this.fail(new LostCause(`${this.address} does not come any more`)))
    })
  }

  private askAgain() {
    this.turn = ++latestTurn
    this.silentSince = Date.now()
    if ([...running].indexOf(this) >= MAX_SILENT) this.stopAllBut()
    // Past the browser's cache, which would make it wait for the first one.
    void this.follow(this.ask('reload'))
  }

  private after(seconds: number, act: () => void) {
    clearTimeout(this.timer)
    const end = Date.now() + seconds * 1000
    const check = () => {
      if (Date.now() - end <= SLEEP * 1000) return act()
      this.silentSince = Date.now()
      this.wait()
    }
    this.timer = window.setTimeout(check, seconds * 1000)
  }
}

/** `prefetch`: the request, if it was made already. */
export async function fetchWhole(address: string, options?: RequestInit, prefetch?: Asked) {
  const download = new Download(address, options, prefetch)
  try {
    return await download.file
  } finally {
    download.end()
  }
}
