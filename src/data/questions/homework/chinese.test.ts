import { expect, test } from 'vitest'
import { chineseHomework } from './chinese.ts'

const of = (exercise: string) => chineseHomework.filter(piece => piece.exercise === exercise)

test('every exercise comes at least as often as planned, right and wrong', () => {
  const planned = {
    sentence: 32,
    dictation: 11,
    idiomPicture: 10,
    character: 5,
    wordOrder: 5,
    knowledge: 4,
    idiom: 3,
    poem: 3,
    story: 2,
    synonym: 1,
  }
  expect(Object.entries(planned).filter(([exercise, count]) => of(exercise).length < count)).toEqual([])
  expect(chineseHomework.filter(({ correction }) => correction === undefined).length).toBeGreaterThanOrEqual(22)
})

test('sentences underline the word they are about, and corrections use it, too', () => {
  const faults = of('sentence').filter(({ sheet: { task = '', lines = '' }, correction }) => {
    const parts = /“(.+)”/.exec(task)![1]!.split('…').filter(Boolean)
    const underlined = [...lines.matchAll(/_([^_]+)_/g)].map(([, word]) => word!)
    const isMarked = parts.every((part, i) => underlined[i]?.startsWith(part)) && parts.length === underlined.length
    return !isMarked || (correction && !parts.every(part => correction.includes(part)))
  })
  expect(faults).toEqual([])
})
