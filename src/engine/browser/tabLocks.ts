/** Locks that all tabs of the game share, since they write to the same storage. */
import { faults } from '../faults.ts'
import { once } from '../once.ts'

/** Milliseconds until every tab reads what one of them has written. */
const SPREAD = 20

export class TabLocks {
  private saves: (() => void)[] = []
  /** Claims that wait for their answer. */
  private claims = new Set<(isFirst: boolean) => void>()
  private isClosed = false

  constructor(private locks: LockManager) {
    // When the page closes, claims without an answer run at once.
    window.addEventListener('pagehide', () => {
      this.isClosed = true
      for (const answer of this.claims) answer(true)
    })
    // A closed page may come back from the browser's back/forward cache.
    window.addEventListener('pageshow', () => {
      this.isClosed = false
    })
  }

  /** All saves that come up while this tab waits for the lock run together once it has it. */
  inTurn = (save: () => void) => {
    const turn = () => {
      this.saveAll()
      return new Promise(resolve => setTimeout(resolve, SPREAD))
    }
    if (this.saves.push(save) === 1) void this.locks.request('storage', turn).catch(() => this.saveAll())
  }

  private saveAll() {
    for (const save of this.saves.splice(0)) guard(save)
  }

  /** Asks for the lock without waiting, since a tab in the background may hold it long. */
  claim = (what: string, act: () => void, tooLate: () => void) => {
    const answer = once((isFirst: boolean) => {
      this.claims.delete(answer)
      guard(isFirst ? act : tooLate)
    })
    if (this.isClosed) return answer(true)
    this.claims.add(answer)
    const hold = (lock: Lock | null) => {
      answer(!!lock)
      // Holds the lock until the change is saved and every tab can read it.
      return lock && new Promise<void>(release => this.inTurn(() => setTimeout(release, 1000)))
    }
    void this.locks.request(what, { ifAvailable: true }, hold).catch(() => answer(true))
  }
}

/** Browsers swallow errors inside a lock, and the remaining saves would be skipped: so each error is caught and reported. */
function guard(action: () => void) {
  try {
    action()
  } catch (error) {
    faults.report(error, 'storage')
  }
}
