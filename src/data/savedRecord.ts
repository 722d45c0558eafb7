/** A part of the player's state that is saved whole, as one JSON text under its own key. */
import { storage, wallClock } from '../engine/index.ts'
import { parseObject } from '../framework/index.ts'
import { complete, type Fields } from './checks.ts'

/** Every record there is: loaded at the start, saved when the game is put away, and deleted when the player is reset. */
export const allRecords: SavedRecord<object>[] = []

let tell = (_why: string) => {}
/** Resolves when progress cannot be saved or was damaged, with a message for the player. */
export const recordTrouble = new Promise<string>(resolve => {
  tell = resolve
})

export class SavedRecord<Saved extends object, Run extends object = object> {
  /** The saved fields, and others that last only until the program ends. */
  readonly vo = {} as Saved & Run
  /** The fields as this tab last loaded or saved them. */
  private agreed = ''
  /** The text in the storage when this record last looked. */
  private stored: string | null = null
  private cleared = false

  constructor(
    readonly key: string,
    readonly fields: Fields<Saved>,
    private run = {} as Run,
  ) {
    this.reset()
    allRecords.push(this)
  }

  /** Called after each load, with the values from before. Records may replace this method to adjust what was loaded. */
  afterLoad(_before: Saved & Run) {}

  /** Sets every field to its default, as on a program start. */
  reset() {
    this.cleared = false
    Object.assign(this.vo, structuredClone(this.run), complete(this.fields, {}))
    this.agreed = this.toText()
  }

  /** At the start, and when another tab has saved: unsaved changes of this tab are merged into the newer state. */
  load() {
    const text = storage.get(this.key)
    const before = { ...this.vo }
    const changes = this.changes()
    this.stored = text
    const stored = text ? (parseObject(text) ?? this.setAside(text)) : JSON.parse(this.agreed)
    Object.assign(this.vo, complete(this.fields, stored))
    this.afterLoad(before)
    this.agreed = this.toText()
    if (changes.length === 0) return
    for (const repeat of changes) repeat()
    this.afterLoad(before)
  }

  /** Whether another tab has saved this record meanwhile. */
  get isOutdated() {
    const text = storage.get(this.key)
    return !this.cleared && text !== null && text !== this.stored
  }

  /** Saves at once, or, where tabs share a lock, as soon as this tab has it. `saveIfChanged` never waits. */
  save() {
    if (storage.inTurn) storage.inTurn(() => this.write())
    else this.write()
  }

  /** Saves fields that were changed without a call of `save`; at once, since the game may be about to close. */
  saveIfChanged() {
    if (this.toText() !== this.agreed) this.write()
  }

  /** Saves again if the stored record has gone: the player may clear the site's data while the game is open. */
  saveIfForgotten() {
    if (this.stored !== null && storage.get(this.key) === null) this.write()
  }

  /** Nothing is saved any more until the next start, else the values in memory would undo the clearing. */
  clear() {
    storage.remove(this.key)
    this.cleared = true
  }

  private write() {
    if (this.cleared) return
    if (this.isOutdated) this.load()
    const text = this.toText()
    if (import.meta.env?.DEV) this.readAgain(text)
    if (storage.set(this.key, text)) this.agreed = text
    else tell('设备存不下进度，关掉游戏就没了')
    this.stored = storage.get(this.key)
    for (const record of allRecords) record.saveIfForgotten()
  }

  /** In development: throws if the next start would refuse a value, such as half a medal or a number over its bounds. */
  private readAgain(text: string) {
    const saved: object = JSON.parse(text)
    const read = complete(this.fields, { ...saved })
    for (const [name, value] of Object.entries(saved))
      if (!isKept(value, read[name as keyof Saved]))
        throw new Error(`${this.key}.${name} would be lost when the game opens next: records.ts refuses ${JSON.stringify(value)}`)
  }

  private changes() {
    const agreed = JSON.parse(this.agreed) as Saved
    const isChanged = (name: keyof Saved) => JSON.stringify(this.vo[name]) !== JSON.stringify(agreed[name])
    return namesOf(this.fields)
      .filter(isChanged)
      .map(name => {
        const value: Saved[keyof Saved] = this.vo[name]
        const [, , shared] = this.fields[name]
        const gain = shared === 'earned' ? Number(value) - Number(agreed[name]) : undefined
        return () => {
          const now = gain === undefined ? value : Math.max(0, Number(this.vo[name]) + gain)
          Object.assign(this.vo, { [name]: now })
        }
      })
  }

  private setAside(text: string) {
    tell('存档有损坏，一部分进度没能找回来')
    if (storage.set(`${this.key}_unreadable_${wallClock.now()}`, text)) storage.remove(this.key)
    return {}
  }

  private toText = () => JSON.stringify(Object.fromEntries(namesOf(this.fields).map(name => [name, this.vo[name]])))
}

const namesOf = <T extends object>(fields: Fields<T>) => Object.keys(fields) as (keyof T)[]

const isKept = (saved: unknown, read: unknown): boolean =>
  typeof saved === 'object' && saved !== null
    ? Object.entries(saved).every(([name, value]) => isKept(value, (read as Record<string, unknown> | null)?.[name]))
    : saved === read
