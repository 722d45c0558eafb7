/** Loads what comes over the network, by name: with retries, reference counts and a cache of what is no longer used. */
import { downloads, type Schedule } from './downloads.ts'
import { type RetryOptions, retry } from './retry.ts'

/** Files of one kind that load at the same time. With more, a slow network would bring none of them soon. */
const MAX_DOWNLOADS = 12

class Semaphore {
  private running = 0
  private waiting: (() => void)[] = []

  get isFull() {
    return this.running >= MAX_DOWNLOADS
  }

  /** Runs the action at once while there is room, else in the order of asking. */
  take: Schedule = async action => {
    if (this.isFull) await new Promise<void>(resolve => this.waiting.push(resolve))
    else this.running++
    try {
      return await action()
    } finally {
      const next = this.waiting.shift()
      if (next) next()
      else this.running--
    }
  }
}
const freely: Schedule = load => load()

/** Seconds until what did not load is asked for once more, as long as it is in sight. */
export const RETRY_PAUSE = 5

/** An asset of a library, loaded or not. */
export interface Item<T> {
  /** Undefined until it is loaded. */
  asset?: T
  failed: boolean
  ready: Promise<void>
  users: number
}

/** Assets that are being prefetched. */
export interface Prefetch {
  /** All have come, or failed. */
  ready: Promise<void>
  release(): void
}

export interface Source<T> {
  load(name: string): T | Promise<T>
  unload(asset: T, name: string): void
  /** How much of the cache the asset takes; 1 if left out. */
  weight?(asset: T): number
}

/** Assets of one kind, by name. Unused ones stay cached as long as they weigh no more than `cacheSize` together. */
export class Library<T> {
  private items = new Map<string, Item<T>>()
  private unused = new Set<string>()
  private semaphore = new Semaphore()
  /** Its own queue for what the player waits for: in the other one, pictures that only decorate might hang before it. */
  private awaited = new Semaphore()

  constructor(
    private source: Source<T>,
    private cacheSize = 0,
    private retryOptions: RetryOptions = {},
  ) {}

  /** Everything that is loaded from now on comes from this source. */
  plug(source: Source<T>) {
    this.source = source
  }

  /** Whether all of these assets are loaded. */
  has(names: readonly string[]) {
    return names.every(name => this.items.get(name)?.asset !== undefined)
  }

  /** Loads what is missing. Every use needs its `release`. `schedule`: for what may come late, `downloads.later`. */
  use(name: string, schedule: Schedule = downloads.now) {
    return this.take(name, schedule, this.semaphore)
  }

  private take(name: string, schedule: Schedule, semaphore: Semaphore): Item<T> {
    let item = this.items.get(name)
    if (!item) {
      item = { failed: true, ready: Promise.resolve(), users: 0 }
      this.items.set(name, item)
    }
    // A retry also serves callers that still wait for the first attempt.
    if (item.failed) this.load(name, item, schedule, semaphore)
    item.users++
    this.unused.delete(name)
    return item
  }

  /** Asks once more for an asset in use that did not load. */
  tryAgain(name: string) {
    const item = this.items.get(name)
    if (item?.failed) this.load(name, item, downloads.now, this.semaphore)
  }

  release(name: string) {
    const item = this.items.get(name)
    if (!item || item.users === 0 || --item.users > 0) return
    this.unused.add(name)
    let weight = 0
    for (const latest of [...this.unused].reverse()) {
      weight += this.weigh(latest)
      if (weight > this.cacheSize) this.drop(latest)
    }
  }

  /** Unloads everything that is not in use. */
  dropUnused() {
    for (const name of [...this.unused]) this.drop(name)
  }

  private weigh(name: string) {
    const asset = this.items.get(name)?.asset
    return asset === undefined ? 1 : (this.source.weight?.(asset) ?? 1)
  }

  /** Loads all of these assets, and keeps them in use. Throws as soon as one fails; the others go on loading. */
  async preload(names: Iterable<string>) {
    const bring = async (name: string) => {
      const isPrefetched = this.items.get(name)?.failed === false
      const item = this.take(name, downloads.now, this.awaited)
      await item.ready
      // The prefetch may have hung long before the player began to wait: so he gets a request of his own.
      if (isPrefetched && item.asset === undefined) {
        if (item.failed) this.load(name, item, downloads.now, this.awaited)
        await item.ready
      }
      if (item.failed) throw new Error(`${name} did not load`)
    }
    await Promise.all([...new Set(names)].map(bring))
  }

  /** Prefetches at the priority `downloads.soon` or `downloads.later`. `release` lets go of what has loaded and cancels the rest. */
  prefetch(names: Iterable<string>, schedule: Schedule): Prefetch {
    const used: string[] = []
    let isOver = false
    const load = (name: string) =>
      schedule(async () => {
        if (isOver) return
        used.push(name)
        await this.use(name, freely).ready
      })
    const ready = Promise.all([...new Set(names)].map(load)).then(() => {})
    const release = () => {
      isOver = true
      this.releaseAll(used.splice(0))
    }
    return { ready, release }
  }

  /** Releases what `preload` has loaded. */
  releaseAll(names: Iterable<string>) {
    for (const name of new Set(names)) this.release(name)
  }

  private load(name: string, item: Item<T>, schedule: Schedule, semaphore: Semaphore) {
    item.failed = false
    // The first try begins here, not in the queue: what is at hand must be there at once.
    let firstTry: Promise<T> | undefined
    if (schedule !== downloads.later && !semaphore.isFull) {
      const loaded = this.source.load(name)
      if (!(loaded instanceof Promise)) {
        item.asset = loaded
        return
      }
      firstTry = loaded
    }
    const load = () => {
      const loading = firstTry ?? this.source.load(name)
      firstTry = undefined
      return loading
    }
    item.ready = retry(load, this.retryOptions, attempt => schedule(() => semaphore.take(attempt))).then(
      asset => {
        item.asset = asset
        // It was released while it was loading: so it is unloaded at once.
        if (this.items.get(name) !== item) this.source.unload(asset, name)
      },
      error => {
        item.failed = true
        console.warn(`${name} did not load:`, error)
      },
    )
  }

  private drop(name: string) {
    const item = this.items.get(name)
    this.items.delete(name)
    this.unused.delete(name)
    if (item?.asset !== undefined) this.source.unload(item.asset, name)
  }
}

/** Where the pictures are; the game fills this in before its view starts. */
export const addresses = {
  /** Turns the name that looks use into an address. */
  picture: (name: string) => name,
}

/** Without a screen, as in tests, every picture counts as loaded at once. Weights are in megabytes. */
export const pictures = new Library<unknown>({ load: () => true, unload() {} }, 50)
