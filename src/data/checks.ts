/** What a stored value may be: each check gives the value back when it is right, else nothing. */
export interface Check<T> {
  (stored: unknown): T | undefined
  /** What it accepts within the value: by name, or for each entry. */
  fields?: Record<string, Check<unknown>>
  each?: Check<unknown>
}

export const isObject = (stored: unknown): stored is Record<string, unknown> =>
  typeof stored === 'object' && stored !== null && !Array.isArray(stored)

const accept =
  <T>(right: (stored: unknown) => boolean): Check<T> =>
  stored =>
    right(stored) ? (stored as T) : undefined

export const text = accept<string>(stored => typeof stored === 'string')
export const flag = accept<boolean>(stored => typeof stored === 'boolean')
export const count = accept<number>(stored => Number.isSafeInteger(stored) && (stored as number) >= 0)
/** With half a medal a player would lose all of his at the next start. Makers are told of it instead, when it is saved. */
export const whole = (n: number) => (import.meta.env?.DEV ? n : Math.round(n))
export const between = (low: number, high: number) =>
  accept<number>(stored => Number.isInteger(stored) && (stored as number) >= low && (stored as number) <= high)
/** The id of a row. */
export const idIn = (table: { get(id: number): object | undefined }) =>
  accept<number>(stored => typeof stored === 'number' && table.get(stored) !== undefined)
/** But null, as which also a number comes back that no text can hold. */
export const anything = accept<unknown>(stored => JSON.stringify(stored) !== 'null')
export const anyObject = accept<Record<string, unknown>>(isObject)
export const oneOf = <T>(...values: readonly T[]) => accept<T>(stored => values.includes(stored as T))

/** Wrong entries are left out, the others stay. */
export function list<T>(each: Check<T>): Check<T[]> {
  const check = (stored: unknown) => (Array.isArray(stored) ? stored.map(each).filter(value => value !== undefined) : undefined)
  return Object.assign(check, { each })
}

/** An object from ids to entries. */
export function byId<T>(each: Check<T>): Check<Record<string, T>> {
  const check = (stored: unknown) => sift(stored, key => (/^\d+$/.test(key) ? each : undefined))
  return Object.assign(check, { each })
}

/** An object that may have each of the given fields. */
export function some<T extends object>(fields: { [K in keyof T]-?: Check<T[K]> }): Check<T> {
  const check = (stored: unknown) =>
    sift(stored, key => (Object.hasOwn(fields, key) ? fields[key as keyof T] : undefined)) as T | undefined
  return Object.assign(check, { fields })
}

/** Where two windows of the game have changed a count: what both have added holds ('earned'), or what was saved last. */
type Shared = 'earned' | 'latest'
export type Fields<T> = { [K in keyof T]-?: [check: Check<T[K]>, standard: T[K], shared?: Shared] }
/** Entries are shared whole, so their counts have no third word. */
type EntryFields<T> = { [K in keyof T]-?: [check: Check<T[K]>, standard: T[K]] }

/** Each field as it was stored; what is missing or wrong is as for new players. */
export function complete<T extends object>(fields: Fields<T>, stored: Record<string, unknown>) {
  const names = Object.keys(fields) as (keyof T & string)[]
  const value = (name: keyof T & string) => (Object.hasOwn(stored, name) ? fields[name][0](stored[name]) : undefined)
  return Object.fromEntries(names.map(name => [name, value(name) ?? structuredClone(fields[name][1])])) as T
}

/** The same within a record: so entries that were saved before there was a field keep the others. */
export function entry<T extends object>(fields: EntryFields<T>): Check<T> {
  const check = (stored: unknown) => (isObject(stored) ? complete(fields, stored) : undefined)
  const checks = Object.entries<EntryFields<T>[keyof T]>(fields).map(([name, [check]]) => [name, check])
  return Object.assign(check, { fields: Object.fromEntries(checks) })
}

function sift<T>(stored: unknown, checkOf: (key: string) => Check<T> | undefined) {
  if (!isObject(stored)) return undefined
  const entries = Object.entries(stored).map(([key, value]) => [key, checkOf(key)?.(value)] as const)
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined)) as Record<string, T>
}
