import { expect, test } from 'vitest'
import type { Homework } from '../homework.ts'
import { englishHomework } from './english.ts'
import { mathsHomework } from './maths.ts'
import { fillings, holds, resultOf } from './reckoning.ts'

function missing(pieces: readonly Homework[], planned: Record<string, number>) {
  const found: Record<string, number> = { right: pieces.filter(({ correction }) => correction === undefined).length }
  for (const { exercise } of pieces) found[exercise] = (found[exercise] ?? 0) + 1
  return Object.keys(planned).filter(exercise => (found[exercise] ?? 0) < planned[exercise]!)
}

test('every exercise comes at least as often as planned, right and wrong', () => {
  const maths = { answer: 14, wordProblem: 13, gap: 12, pictureSeries: 8, balance: 2, series: 1, order: 1, result: 1, right: 24 }
  expect([missing(mathsHomework, maths), missing(englishHomework, { translation: 50, right: 14 })]).toEqual([[], []])
})

test('sums are worked out as in school', () => {
  expect(['1+2×3', '10-1-4', '12÷3+1', '5×2-2'].map(resultOf)).toEqual([7, 5, 5, 8])
  expect(['12<21', '30<13', '5+3=6+2'].map(holds)).toEqual([true, false, true])
  expect(fillings('5+3=[8]+2')).toEqual(['5+3=6+2'])
})

test('a gap has one answer, and right work holds no wrong sum', () => {
  const gaps = mathsHomework.filter(({ exercise }) => exercise === 'gap')
  expect(gaps.flatMap(({ sheet }) => sheet.squares!.split('/')).filter(row => fillings(row).length !== 1)).toEqual([])
  const right = mathsHomework.filter(({ correction }) => correction === undefined)
  const sums = right.flatMap(({ sheet: { lines = '' } }) => lines.match(/[\d+×÷-]+=\d+/g) ?? [])
  expect(sums.length).toBeGreaterThan(3)
  expect(sums.filter(sum => !holds(sum))).toEqual([])
})
