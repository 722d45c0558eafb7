import { describe, expect, it } from 'vitest'
import { usedArt } from '../art/index.ts'
import { Cfg } from '../data/index.ts'
import { levelFiles } from './files.ts'
import { loadLevel } from './index.ts'
import { examine } from './kit/test/check.ts'
import { texts } from './texts.ts'

it('every level of the list has its file', () => {
  expect(Cfg.Level.filter({}).flatMap(({ BaseID }) => (levelFiles.has(BaseID) ? [] : BaseID))).toEqual([])
})

describe.each([...levelFiles.keys()].sort((a, b) => a - b))('level %i', id => {
  it('is solved by its solution and by a hand that knows only the picture, but by no careless one; survives random play, and can be touched', async () => {
    const file = await loadLevel(id)
    expect(texts(file)).toEqual([])
    const mentioned = new Set(usedArt.keys())
    expect(examine(file, { hands: 4, random: 20, thoughtless: 5 }).complaints).toEqual([])
    // A release bundles the pictures that are registered while modules load; one first requested in play would be missing.
    expect([...usedArt.keys()].filter(art => !mentioned.has(art))).toEqual([])
  })
})
