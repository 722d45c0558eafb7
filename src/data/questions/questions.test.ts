import { beforeAll, expect, it } from 'vitest'
import { Cfg, questionBanks } from '../Cfg.ts'
import { fillQuestionBanks } from './index.ts'

beforeAll(fillQuestionBanks)

/** Rows of each kind, by course, in the order of the banks. */
const counts = [
  { 1: 30, 4: 56 },
  { 1: 30, 2: 222 },
  { 5: 65, 3: 45 },
  { 5: 65, 3: 45 },
  { 1: 35, 2: 222, 6: 38, 4: 27 },
  { 5: 65, 3: 45 },
  { 1: 38 },
  { 5: 58, 4: 18, 6: 19, 7: 15, 3: 20 },
]
const rowsOf = (kind: number) => Object.values(questionBanks[kind - 1]!.getAll())

it.each(counts.map((courses, i) => [i + 1, courses] as const))(
  'bank %i is complete, and each course can begin',
  (kind, courses) => {
    const rows = rowsOf(kind)
    expect(rows.map(({ id }) => id)).toEqual(rows.map((_, i) => i + 1))
    const found = Object.fromEntries(Object.keys(courses).map(id => [id, rows.filter(row => row.courseId === Number(id)).length]))
    expect([found, rows.length]).toEqual([courses, Object.values(courses).reduce((sum, n) => sum + n, 0)])
    for (const id of Object.keys(courses)) {
      const opening = rows.filter(row => row.fix && row.courseId === Number(id))
      expect(opening.map(({ fix }) => fix).sort()).toEqual([1, 2, 3])
    }
  },
)

it('every course finds questions for each kind that its lessons bring', () => {
  const missing = Cfg.Course.filter({}).flatMap(({ id, round }) =>
    [...new Set(round.flat())]
      .filter(kind => rowsOf(kind).filter(row => row.courseId === id).length < 15)
      .map(kind => [id, kind]),
  )
  // Homework and the figures to name are still being drawn.
  expect(missing).toEqual([
    [1, 10],
    [2, 10],
    [4, 10],
    [8, 9],
  ])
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
