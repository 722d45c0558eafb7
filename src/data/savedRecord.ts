/** A part of the player's state that is saved whole, as one JSON text under its own key. */
import { storage, wallClock } from '../engine/index.ts'
import { type Check, isObject } from './checks.ts'

/** Every record there is: what is loaded at the start, saved when the game is put away, and cleared with the player. */
export const allRecords: Pick<SavedRecord<object>, 'key' | 'reset' | 'load' | 'isOutdated' | 'saveIfChanged' | 'clear'>[] = []

type Fields<Saved> = { [K in keyof Saved]-?: [check: Check<Saved[K]>, standard: Saved[K]] }

export class SavedRecord<Saved extends object, Run extends object = object> {
  /** The saved fields, and beside them what lasts until the program ends. */
  readonly vo = {} as Saved & Run
  private written = ''
  /** The text in the storage when this record last looked. */
  private stored: string | null = null
  private cleared = false

  constructor(
    readonly key: string,
    private fields: Fields<Saved>,
    private run = {} as Run,
  ) {
    this.reset()
    allRecords.push(this)
  }

  /** What must hold whatever was stored: called after each loading, with the values from before. */
  settle(_before: Saved & Run) {}

  /** As on a program start before anything is loaded. */
  reset() {
    this.cleared = false
    Object.assign(this.vo, structuredClone(this.run))
    this.take({})
    this.written = this.toText()
  }

  load() {
    const text = storage.get(this.key)
    const before = { ...this.vo }
    this.stored = text
    if (text) this.take(parse(text) ?? this.setAside(text))
    this.settle(before)
    this.written = this.toText()
  }

  /** Whether another window of the game has saved it meanwhile. */
  get isOutdated() {
    const text = storage.get(this.key)
    return !this.cleared && text !== null && text !== this.stored
  }

  save() {
    if (this.cleared) return
    const text = this.toText()
    if (storage.set(this.key, text)) this.written = text
    this.stored = storage.get(this.key)
  }

  /** For changes that were made in place and wait for the next save. */
  saveIfChanged() {
    if (this.toText() !== this.written) this.save()
  }

  /** Nothing is saved any more until the next start, else the values in memory would undo the clearing. */
  clear() {
    storage.remove(this.key)
    this.cleared = true
  }

  private take(stored: Record<string, unknown>) {
    for (const name of this.names()) {
      const [check, standard] = this.fields[name]
      const own = Object.hasOwn(stored, name) ? check(stored[name as string]) : undefined
      ;(this.vo as Saved)[name] = own ?? structuredClone(standard)
    }
  }

  private setAside(text: string) {
    if (storage.set(`${this.key}_unreadable_${wallClock.now()}`, text)) storage.remove(this.key)
    return {}
  }

  private names = () => Object.keys(this.fields) as (keyof Saved)[]
  private toText = () => JSON.stringify(Object.fromEntries(this.names().map(name => [name, this.vo[name]])))
}

function parse(text: string) {
  try {
    const stored: unknown = JSON.parse(text)
    return isObject(stored) ? stored : undefined
  } catch {
    return undefined
  }
}
