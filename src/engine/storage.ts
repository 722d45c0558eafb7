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

const browserStorage = () =>
  carefulStorage({
    get: key => localStorage.getItem(key),
    set: (key, text) => localStorage.setItem(key, text),
    remove: key => localStorage.removeItem(key),
    watch: changed => window.addEventListener('storage', changed),
  })

export let storage: StringStorage = typeof window === 'undefined' ? memoryStorage() : browserStorage()

/** Hosts with a storage of their own, and tests, put it in place here. */
export function useStorage(other: StringStorage) {
  storage = other
}
