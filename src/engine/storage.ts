/** The game's storage: the browser's own, until a host or a test puts another in its place. */
import { TabLocks } from './browser/tabLocks.ts'
import { carefulStorage, memoryStorage, type StringStorage } from './stringStorage.ts'

function browserStorage() {
  // Only pages with HTTPS have locks.
  const locks = globalThis.navigator?.locks as LockManager | undefined
  const tabs = locks && new TabLocks(locks)
  return carefulStorage({
    get: key => localStorage.getItem(key),
    set: (key, text) => localStorage.setItem(key, text),
    remove: key => localStorage.removeItem(key),
    watch: changed => window.addEventListener('storage', changed),
    inTurn: tabs?.inTurn,
    claim: tabs?.claim,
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
