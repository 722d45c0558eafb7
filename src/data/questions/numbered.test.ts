import { expect, test } from 'vitest'
import { numbered } from './numbered.ts'

test('a set that grows leaves the ids of its neighbours alone', () => {
  const ids = (first: string[]) =>
    Object.fromEntries(numbered({ 1: first.map(is => ({ is })), 3: [{ is: 'c' }] }).map(row => [row.is, row.id]))
  expect(ids(['a', 'b'])).toEqual({ a: 1, b: 2, c: 3 })
  expect(ids(['a', 'b', 'new'])).toEqual({ a: 1, b: 2, c: 3, new: 1002 })
})
