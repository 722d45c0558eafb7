/** String storage by key. A full or forbidden storage never throws: what is written stays readable until the page closes. */
import { faults } from './faults.ts'
import { once } from './once.ts'

export interface StringStorage {
  get(key: string): string | null
  /** False when the text could not be stored for good. */
  set(key: string, text: string): boolean
  remove(key: string): void
  /** Where several windows share it: tells that another one has written. */
  watch?(changed: () => void): void
  /** Where they take turns: saves when it is this one's. */
  inTurn?(save: () => void): void
  /** Where they may do the same within a moment: only the first does it, the others hear of it at once. */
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

/** Over a device's own storage, which may be full or forbidden. */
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

/** An error that a lock hears of is lost, and with it whatever else was to be done in that turn. */
function guard(action: () => void) {
  try {
    action()
  } catch (error) {
    faults.tell(error, 'storage')
  }
}

/** Milliseconds until every window reads what one of them has written. */
const SPREAD = 20

/** Whatever is to be saved until this window's turn comes is saved in it. */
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

/** Nobody waits for it: a hidden window may keep it long. A page that is closed hears no answer any more, and acts at once. */
function claims(locks: LockManager, inTurn: (save: () => void) => void) {
  const asked = new Set<(isFirst: boolean) => void>()
  let isClosed = false
  window.addEventListener('pagehide', () => {
    isClosed = true
    for (const answer of asked) answer(true)
  })
  // Some browsers keep what was closed, and bring it back.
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
      // Until what it has changed is saved, and every window reads that.
      return lock && new Promise<void>(release => inTurn(() => setTimeout(release, 1000)))
    }
    void locks.request(what, { ifAvailable: true }, hold).catch(() => answer(true))
  }
}

function browserStorage() {
  // Only in a page that came over a safe line.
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

/** What is paid once, however many windows ask for it in the same moment: those that come too late hear of it. */
export function claimOnce(what: string, act: () => void, tooLate: () => void) {
  if (storage.claim) storage.claim(what, act, tooLate)
  else act()
}
