/** String storage by key. A full or forbidden storage never throws: what is written stays readable until the page closes. */
import { faults } from './faults.ts'
import { once } from './once.ts'

export interface StringStorage {
  get(key: string): string | null
  /** False when the text could not be stored for good. */
  set(key: string, text: string): boolean
  remove(key: string): void
  /** Where several tabs share the storage: calls `changed` when another tab has written. */
  watch?(changed: () => void): void
  /** Where several tabs share the storage: saves under a lock, so that no two tabs save at once. */
  inTurn?(save: () => void): void
  /** Where several tabs may do the same within a moment: only the first one runs `act`, in all others `tooLate` runs. */
  claim?(what: string, act: () => void, tooLate: () => void): void
}

export function memoryStorage(start: Record<string, string> = {}): StringStorage {
  const texts = new Map(Object.entries(start))
  return {
    get: key => texts.get(key) ?? null,
    set: (key, text) => !!texts.set(key, text),
    remove: key => void texts.delete(key),
  }
}

/** Wraps a device's own storage, which may be full or forbidden. */
export function carefulStorage({
  get,
  set,
  remove,
  ...more
}: Omit<StringStorage, 'set'> & { set(key: string, text: string): void }): StringStorage {
  const unsaved = memoryStorage()
  const attempt = <T>(action: () => T, otherwise: T) => {
    try {
      return action()
    } catch {
      return otherwise
    }
  }
  return {
    ...more,
    get: key => unsaved.get(key) ?? attempt(() => get(key), null),
    set(key, text) {
      const saved = attempt(() => {
        set(key, text)
        return true
      }, false)
      if (saved) unsaved.remove(key)
      else unsaved.set(key, text)
      return saved
    },
    remove(key) {
      unsaved.remove(key)
      attempt(() => remove(key), undefined)
    },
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

/** Milliseconds until every tab reads what one of them has written. */
const SPREAD = 20

/** All saves that come up while this tab waits for the lock run together once it has it. */
function turns(locks: LockManager) {
  let waiting: (() => void)[] = []
  const saveAll = () => {
    const saves = waiting
    waiting = []
    for (const save of saves) guard(save)
  }
  const turn = () => {
    saveAll()
    return new Promise(resolve => setTimeout(resolve, SPREAD))
  }
  return (save: () => void) => {
    if (waiting.push(save) === 1) void locks.request('storage', turn).catch(saveAll)
  }
}

/**
 * Asks for the lock without waiting, since a tab in the background may hold it long. When the page closes, claims without an
 * answer run at once.
 */
function claims(locks: LockManager, inTurn: (save: () => void) => void) {
  const asked = new Set<(isFirst: boolean) => void>()
  let isClosed = false
  window.addEventListener('pagehide', () => {
    isClosed = true
    for (const answer of asked) answer(true)
  })
  // A closed page may come back from the browser's back/forward cache.
  window.addEventListener('pageshow', () => {
    isClosed = false
  })
  return (what: string, act: () => void, tooLate: () => void) => {
    const answer = once((isFirst: boolean) => {
      asked.delete(answer)
      guard(isFirst ? act : tooLate)
    })
    if (isClosed) return answer(true)
    asked.add(answer)
    const hold = (lock: Lock | null) => {
      answer(!!lock)
      // Holds the lock until the change is saved and every tab can read it.
      return lock && new Promise<void>(release => inTurn(() => setTimeout(release, 1000)))
    }
    void locks.request(what, { ifAvailable: true }, hold).catch(() => answer(true))
  }
}

function browserStorage() {
  // Only pages with HTTPS have locks.
  const locks = globalThis.navigator?.locks as LockManager | undefined
  const inTurn = locks && turns(locks)
  return carefulStorage({
    get: key => localStorage.getItem(key),
    set: (key, text) => localStorage.setItem(key, text),
    remove: key => localStorage.removeItem(key),
    watch: changed => window.addEventListener('storage', changed),
    inTurn,
    claim: inTurn && claims(locks, inTurn),
  })
}

export let storage: StringStorage = typeof window === 'undefined' ? memoryStorage() : browserStorage()

/** Hosts with a storage of their own, and tests, put it in place here. */
export function useStorage(other: StringStorage) {
  storage = other
}

/** For rewards: pays once, even if several tabs ask for it in the same moment. In the later ones `tooLate` runs. */
export function claimOnce(what: string, act: () => void, tooLate: () => void) {
  if (storage.claim) storage.claim(what, act, tooLate)
  else act()
}
