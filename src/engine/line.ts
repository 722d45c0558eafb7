/** The line to the server: what somebody waits for goes first; what may be wanted soon, or some day, goes while nobody waits. */

/** Calls it when its turn has come. */
export type Turn = <T>(bring: () => Promise<T>) => Promise<T>

/** While nobody waits so many come at a time: whoever then asks for something finds the line nearly free. */
const FEW = 3
/** Milliseconds in which who has got one thing asks for the next: a level's code, then its pictures. */
const BREATH = 100

class Line {
  /** Counts what has come, in files or in parts of them: who waits knows by it whether the line is dead or only slow. */
  arrived = 0
  private awaited = 0
  private expected = 0
  private queues: [soon: (() => void)[], later: (() => void)[]] = [[], []]

  /** For what somebody waits for. */
  now: Turn = async bring => {
    this.awaited++
    try {
      return await this.count(bring)
    } finally {
      if (--this.awaited === 0 && this.next) setTimeout(this.goOn, BREATH)
    }
  }

  /** For what the player's next taps will ask for. */
  soon: Turn = bring => this.wait(0, bring)
  /** For what he may ask for some day, or will hardly miss. */
  later: Turn = bring => this.wait(1, bring)

  private async wait<T>(queue: 0 | 1, bring: () => Promise<T>) {
    await new Promise<void>(begin => {
      this.queues[queue].push(begin)
      this.goOn()
    })
    try {
      return await this.count(bring)
    } finally {
      this.expected--
      this.goOn()
    }
  }

  private get next() {
    return this.queues.find(queue => queue.length > 0)
  }

  private goOn = () => {
    while (this.awaited === 0 && this.expected < FEW && this.next) {
      this.expected++
      this.next.shift()!()
    }
  }

  private async count<T>(bring: () => Promise<T>) {
    const thing = await bring()
    this.arrived++
    return thing
  }
}

export const line = new Line()
