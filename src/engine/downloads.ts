/** Download queue: what the player waits for loads at once, and prefetching goes on while he waits for nothing. */

/** One priority of the queue: calls `load` as soon as its turn has come. */
export type Schedule = <T>(load: () => Promise<T>) => Promise<T>

/** Files that are prefetched at a time: few, so that what the player asks for meanwhile loads fast. */
const MAX_PREFETCHES = 3
/** Milliseconds until prefetching goes on: a level's code, just loaded, may still ask for its pictures. */
const PAUSE = 100

class Downloads {
  private awaited = 0
  private prefetchCount = 0
  private waiting = { soon: [] as (() => void)[], later: [] as (() => void)[] }

  /** Loads at once what the player is waiting for. */
  now: Schedule = async load => {
    this.awaited++
    try {
      return await load()
    } finally {
      if (--this.awaited === 0 && this.next.length > 0) setTimeout(this.goOn, PAUSE)
    }
  }

  /** Prefetches what the player's next taps will ask for. */
  soon: Schedule = load => this.prefetch('soon', load)
  /** Prefetches, after all else, what may be needed some day, or what the game can do without. */
  later: Schedule = load => this.prefetch('later', load)

  private async prefetch<T>(priority: 'soon' | 'later', load: () => Promise<T>) {
    await new Promise<void>(begin => {
      this.waiting[priority].push(begin)
      this.goOn()
    })
    try {
      return await load()
    } finally {
      this.prefetchCount--
      this.goOn()
    }
  }

  private get next() {
    const { soon, later } = this.waiting
    return soon.length > 0 ? soon : later
  }

  private goOn = () => {
    while (this.awaited === 0 && this.prefetchCount < MAX_PREFETCHES && this.next.length > 0) {
      this.prefetchCount++
      this.next.shift()!()
    }
  }
}

export const downloads = new Downloads()
