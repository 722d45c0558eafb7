import { readdirSync } from 'node:fs'
import { basename, join } from 'node:path'
import { beforeAll, expect, it } from 'vitest'
import { Cfg, questionBanks } from '../Cfg.ts'
import { fillQuestionBanks } from './index.ts'

beforeAll(fillQuestionBanks)

/** Rows of each kind, by course, in the order of the banks. */
const counts: Record<number, number>[] = [
  { 1: 30, 4: 56 },
  { 1: 30, 2: 222 },
  { 5: 65, 3: 45 },
  { 5: 65, 3: 45 },
  { 1: 35, 2: 222, 6: 38, 4: 27 },
  { 5: 65, 3: 45 },
  { 1: 38 },
  { 5: 58, 4: 18, 6: 19, 7: 15, 3: 20 },
  { 8: 52 },
  { 1: 76, 2: 52, 4: 50 },
]
const sets = counts.flatMap((courses, i) =>
  Object.entries(courses).map(([course, count]) => ({ kind: i + 1, course: Number(course), count })),
)

const rowsOf = (kind: number) => Object.values(questionBanks[kind - 1]!.getAll())
const rowsIn = (kind: number, course: number) => rowsOf(kind).filter(row => row.courseId === course)

it('every set is complete, and its course can begin', () => {
  for (const { kind, course, count } of sets) {
    const rows = rowsIn(kind, course)
    expect(rows.length, `course ${course}, kind ${kind}`).toBe(count)
    const opening = rows.flatMap(({ fix }) => fix ?? [])
    expect(opening.sort(), `course ${course}, kind ${kind}`).toEqual([1, 2, 3])
  }
})

it('ids are unique, and every row can be asked', () => {
  for (const [i, courses] of counts.entries()) {
    const rows = rowsOf(i + 1)
    expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length)
    expect([...new Set(rows.map(({ courseId }) => courseId))].filter(course => !courses[course])).toEqual([])
  }
  const asked = Cfg.Course.filter({}).flatMap(({ id, round }) => [...new Set(round.flat())].map(kind => `${id}: kind ${kind}`))
  expect(asked.sort()).toEqual(sets.map(({ kind, course }) => `${course}: kind ${kind}`).sort())
})

it('levels that are played as questions exist', () => {
  const files = new Set(
    readdirSync(join(import.meta.dirname, '../../levels'), { recursive: true, encoding: 'utf8' }).map(name => basename(name)),
  )
  const levels = [...rowsOf(7), ...rowsOf(8)].map(({ levelId }) => `${levelId}.ts`)
  expect(levels.filter(name => !files.has(name))).toEqual([])
})

it('wrong answers are wrong, differ, and fit their places', () => {
  const faults = [1, 2, 3, 4, 5, 6, 9].flatMap(kind =>
    rowsOf(kind).filter(({ title, answer = '', otherAnswer = [], endAnswer = '' }) => {
      const all = [answer, ...otherAnswer]
      const fits = title.length <= 24 && all.every(one => one.length > 0 && one.length <= 12) && endAnswer.length <= 18
      return new Set(all).size !== (kind === 9 ? 3 : 4) || !fits
    }),
  )
  expect(faults).toEqual([])
})

it('sums are right, and no course asks the same twice', () => {
  const sums = rowsOf(2).filter(row => row.courseId === 2)
  const value = (words: string) => {
    const [, a = 0, sign, b = 0] = /^(\d+)([-+×])(\d+)=\?$/.exec(words) ?? []
    return sign === '+' ? Number(a) + Number(b) : sign === '-' ? Number(a) - Number(b) : Number(a) * Number(b)
  }
  expect(sums.filter(({ title, answer }) => String(value(title)) !== answer)).toEqual([])
  for (const kind of [1, 2, 5]) {
    const asked = rowsOf(kind).map(({ courseId, title, answer }) => `${courseId} ${title} ${answer}`)
    expect(asked.filter((one, i) => asked.indexOf(one) < i)).toEqual([])
  }
})
