/** The framework's own stored values, apart from the player's records. */
import { storage } from '../engine/index.ts'
import { isObject, parseJson, parseObject } from './parse.ts'

export class LocalValue<Value> {
  private current: Value

  constructor(
    readonly key: string,
    private standard: Value,
    private isValid: (stored: unknown) => boolean,
  ) {
    this.current = this.load() ?? structuredClone(standard)
  }

  get value() {
    return this.current
  }
  set value(value) {
    this.current = value
    this.update()
  }

  /** Stores the value again after a change in place. */
  update() {
    storage.set(this.key, JSON.stringify(this.current))
  }

  reset() {
    this.value = structuredClone(this.standard)
  }

  /** Sets a value that comes from outside, unless it is of the wrong type. */
  take(value: unknown) {
    if (this.isValid(value)) this.value = value as Value
  }

  private load(): Value | undefined {
    const stored = parseJson(storage.get(this.key))
    return this.isValid(stored) ? (stored as Value) : undefined
  }
}

const number = (stored: unknown) => typeof stored === 'number'
const text = (stored: unknown) => typeof stored === 'string'
const textOrNumber = (stored: unknown) => number(stored) || text(stored)
const numbers = (stored: unknown) => isObject(stored) && Object.values(stored).every(number)

export function initLocalStorageData() {
  const stored = <Value>(name: string, standard: Value, isValid: (stored: unknown) => boolean) =>
    new LocalValue(`orvex_fw_${name}`, standard, isValid)
  const values = {
    /** The day on which the daily values were last reset. */
    lastPlayDate: stored<string | number>('lastPlayDate', 0, textOrNumber),
    /** How often the player has shared with a group today. */
    shareCount: stored('shareCount', 0, number),
    /** How the player first came into the game, and through which promotion. */
    firstSource: stored('firstSource', '', text),
    promoLv: stored<string | number>('promoLv', '', textOrNumber),
    // The game itself reads none of these; the archives that portals keep on their servers hold them.
    lastLoginDate: stored('lastLoginDate', '', text),
    clearLv: stored<Record<string, number>>('clearLv', {}, numbers),
    signInState: stored<Record<string, number>>('signInState', {}, numbers),
    keyCount: stored('keyCount', 1, number),
  }
  return {
    ...values,
    resetAll() {
      for (const value of Object.values(values)) value.reset()
    },
    /** All values in one text, and back. */
    toText: () => JSON.stringify(Object.fromEntries(Object.entries(values).map(([name, { value }]) => [name, value]))),
    takeText(text: string) {
      const archive = parseObject(text) ?? {}
      for (const [name, value] of Object.entries(values)) if (Object.hasOwn(archive, name)) value.take(archive[name])
    },
  }
}

export type LocalValues = ReturnType<typeof initLocalStorageData>
