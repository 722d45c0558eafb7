/** Validates stored values: each check returns the value if it is valid, else undefined. */
import { isObject } from '../framework/index.ts'

export interface Check<T> {
  (stored: unknown): T | undefined
  /** The checks of an object's fields, by name, or of each entry. */
  fields?: Record<string, Check<unknown>>
  each?: Check<unknown>
}

const accept =
  <T>(right: (stored: unknown) => boolean): Check<T> =>
  stored =>
    right(stored) ? (stored as T) : undefined

export const text = accept<string>(stored => typeof stored === 'string')
export const flag = accept<boolean>(stored => typeof stored === 'boolean')
export const count = accept<number>(stored => Number.isSafeInteger(stored) && (stored as number) >= 0)
/** A saved fraction would reset the whole count on load: releases round it, in development saving it throws an error. */
export const whole = (n: number) => (import.meta.env?.DEV ? n : Math.round(n))
export const between = (low: number, high: number) =>
  accept<number>(stored => Number.isInteger(stored) && (stored as number) >= low && (stored as number) <= high)
/** The id of a row in this table. */
export const idIn = (table: { get(id: number): object | undefined }) =>
  accept<number>(stored => typeof stored === 'number' && table.get(stored) !== undefined)
/** Any value except null, NaN and Infinity: JSON writes the last two as null. */
export const anything = accept<unknown>(stored => JSON.stringify(stored) !== 'null')
export const anyObject = accept<Record<string, unknown>>(isObject)
export const oneOf = <T>(...values: readonly T[]) => accept<T>(stored => values.includes(stored as T))

/** A list: invalid entries are dropped, the others stay. */
export function list<T>(each: Check<T>): Check<T[]> {
  const check = (stored: unknown) => (Array.isArray(stored) ? stored.map(each).filter(value => value !== undefined) : undefined)
  return Object.assign(check, { each })
}

/** An object from ids to entries. */
export function byId<T>(each: Check<T>): Check<Record<string, T>> {
  const check = (stored: unknown) => sift(stored, key => (/^\d+$/.test(key) ? each : undefined))
  return Object.assign(check, { each })
}

/** An object in which each of the given fields may be missing. */
export function some<T extends object>(fields: { [K in keyof T]-?: Check<T[K]> }): Check<T> {
  const check = (stored: unknown) =>
    sift(stored, key => (Object.hasOwn(fields, key) ? fields[key as keyof T] : undefined)) as T | undefined
  return Object.assign(check, { fields })
}

/** How to merge a count that two tabs have changed: add up what both have gained ('earned'), or keep the last one saved. */
type Shared = 'earned' | 'latest'
export type Fields<T> = { [K in keyof T]-?: [check: Check<T[K]>, standard: T[K], shared?: Shared] }
/** The fields of a nested entry. They name no way to merge, since entries are merged as a whole. */
type EntryFields<T> = { [K in keyof T]-?: [check: Check<T[K]>, standard: T[K]] }

/** Each field as it was stored, or its default where it is missing or invalid. */
export function complete<T extends object>(fields: Fields<T>, stored: Record<string, unknown>) {
  const values = Object.entries<Fields<T>[keyof T]>(fields).map(([name, [check, standard]]) => {
    const value = Object.hasOwn(stored, name) ? check(stored[name]) : undefined
    return [name, value ?? structuredClone(standard)]
  })
  return Object.fromEntries(values) as T
}

/** A nested object. Fields that are newer than the save get their defaults, the others stay. */
export function entry<T extends object>(fields: EntryFields<T>): Check<T> {
  const check = (stored: unknown) => (isObject(stored) ? complete(fields, stored) : undefined)
  const checks = Object.entries<EntryFields<T>[keyof T]>(fields).map(([name, [ofField]]) => [name, ofField])
  return Object.assign(check, { fields: Object.fromEntries(checks) })
}

function sift<T>(stored: unknown, checkOf: (key: string) => Check<T> | undefined) {
  if (!isObject(stored)) return undefined
  const entries = Object.entries(stored).map(([key, value]) => [key, checkOf(key)?.(value)] as const)
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined)) as Record<string, T>
}
