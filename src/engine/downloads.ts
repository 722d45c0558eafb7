/**
 * Download queue: what the player waits for goes first. What is prefetched for his next taps, or for some day, loads while he
 * waits for nothing.
 */

/** One priority of the queue: calls `bring` as soon as it may load. */
export type Schedule = <T>(load: () => Promise<T>) => Promise<T>

/** Files that are prefetched at a time: few, so that what the player asks for meanwhile loads fast. */
const FEW = 3
/** Milliseconds until prefetching goes on: a level's code, just loaded, may still ask for its pictures. */
const BREATH = 100

class Downloads {
  /** Counts the files, or parts of them, that have arrived: it tells a dead connection from a slow one. */
  arrived = 0
  private awaited = 0
  private prefetchCount = 0
  private queues: [soon: (() => void)[], later: (() => void)[]] = [[], []]

  /** Loads at once what the player is waiting for. */
  now: Schedule = async load => {
    this.awaited++
    try {
      return await this.count(load)
    } finally {
      if (--this.awaited === 0 && this.next) setTimeout(this.goOn, BREATH)
    }
  }

  /** Prefetches what the player's next taps will ask for. */
  soon: Schedule = load => this.wait(0, load)
  /** Prefetches, after all else, what the player may ask for some day, or will hardly miss. */
  later: Schedule = load => this.wait(1, load)

  private async wait<T>(queue: 0 | 1, load: () => Promise<T>) {
    await new Promise<void>(begin => {
      this.queues[queue].push(begin)
      this.goOn()
    })
    try {
      return await this.count(load)
    } finally {
      this.prefetchCount--
      this.goOn()
    }
  }

  private get next() {
    return this.queues.find(queue => queue.length > 0)
  }

  private goOn = () => {
    while (this.awaited === 0 && this.prefetchCount < FEW && this.next) {
      this.prefetchCount++
      this.next.shift()!()
    }
  }

  private async count<T>(load: () => Promise<T>) {
    const thing = await load()
    this.arrived++
    return thing
  }
}

export const downloads = new Downloads()
