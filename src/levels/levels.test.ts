import { describe, expect, it } from 'vitest'
import { usedArt } from '../art/index.ts'
import { levelFiles, loadLevel } from './index.ts'
import { layout, monkey, replay } from './kit/check.ts'

const MONKEYS = 40

describe.each([...levelFiles.keys()].sort((a, b) => a - b))('level %i', id => {
  it('is solved by its solution, survives random play, and can be touched', async () => {
    const file = await loadLevel(id)
    expect(file.id).toBe(id)
    const mentioned = new Set(usedArt.keys())
    const games = Array.from({ length: MONKEYS }, (_, seed) => monkey(file, seed))
    expect([...replay(file), ...layout(file), ...games.flat().slice(0, 3)]).toEqual([])
    // A release has only the pictures that are mentioned while modules load.
    expect([...usedArt.keys()].filter(art => !mentioned.has(art))).toEqual([])
  })
})
