/** String storage by key. A full or forbidden storage never throws: what is written stays readable until the page closes. */
export interface StringStorage {
  get(key: string): string | null
  /** False when the text could not be stored for good. */
  set(key: string, text: string): boolean
  remove(key: string): void
  /** Where several windows share it: tells that another one has written. */
  watch?(changed: () => void): void
}

export function memoryStorage(start: Record<string, string> = {}): StringStorage {
  const texts = new Map(Object.entries(start))
  return {
    get: key => texts.get(key) ?? null,
    set: (key, text) => !!texts.set(key, text),
    remove: key => void texts.delete(key),
  }
}

function browserStorage(): StringStorage {
  const unsaved = memoryStorage()
  const attempt = <T>(action: () => T, otherwise: T) => {
    try {
      return action()
    } catch {
      return otherwise
    }
  }
  return {
    get: key => unsaved.get(key) ?? attempt(() => localStorage.getItem(key), null),
    set(key, text) {
      const saved = attempt(() => {
        localStorage.setItem(key, text)
        return true
      }, false)
      if (saved) unsaved.remove(key)
      else unsaved.set(key, text)
      return saved
    },
    remove(key) {
      unsaved.remove(key)
      attempt(() => localStorage.removeItem(key), undefined)
    },
    watch: changed => window.addEventListener('storage', changed),
  }
}

export let storage: StringStorage = typeof window === 'undefined' ? memoryStorage() : browserStorage()

/** Hosts with a storage of their own, and tests, put it in place here. */
export function useStorage(other: StringStorage) {
  storage = other
}
