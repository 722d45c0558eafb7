/** String storage by key. A full or forbidden storage never throws: what is written stays readable until the page closes. */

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
  ...options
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
    ...options,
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
