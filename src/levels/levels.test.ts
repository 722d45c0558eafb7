import { describe, expect, it } from 'vitest'
import { usedArt } from '../art/index.ts'
import { levelFiles } from './files.ts'
import { loadLevel } from './index.ts'
import { examine } from './kit/test/check.ts'

describe.each([...levelFiles.keys()].sort((a, b) => a - b))('level %i', id => {
  it('is solved by its solution and by a hand that knows only the picture, survives random play, and can be touched', async () => {
    const file = await loadLevel(id)
    expect(file.id).toBe(id)
    const mentioned = new Set(usedArt.keys())
    expect(examine(file, { hands: 4, random: 20 }).complaints).toEqual([])
    // A release has only the pictures that are mentioned while modules load.
    expect([...usedArt.keys()].filter(art => !mentioned.has(art))).toEqual([])
  })
})
