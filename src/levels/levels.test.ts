import { expect, it } from 'vitest'
import { Cfg } from '../data/index.ts'
import { levelFiles } from './files.ts'
import { levelsBeside, levelTests } from './testing.ts'

it('every level of the list has its file', () => {
  expect(Cfg.Level.rows.flatMap(({ BaseID }) => (levelFiles.has(BaseID) ? [] : BaseID))).toEqual([])
})

it('every level is played by a test in its folder', () => {
  const played = new Set(levelTests.flatMap(levelsBeside))
  const left = [...levelFiles.keys()].filter(id => !played.has(id))
  expect(left, 'a new folder needs a copy of option-flag/levels.test.ts').toEqual([])
})
