import { describe, expect, it } from 'vitest'
import { levelFiles, loadLevel } from './index.ts'
import { layout, monkey, replay } from './kit/check.ts'

const MONKEYS = 40

describe.each([...levelFiles.keys()].sort((a, b) => a - b))('level %i', id => {
  it('is solved by its solution, survives random play, and can be touched', async () => {
    const file = await loadLevel(id)
    expect(file.id).toBe(id)
    const games = Array.from({ length: MONKEYS }, (_, seed) => monkey(file, seed))
    expect([...replay(file), ...layout(file), ...games.flat().slice(0, 3)]).toEqual([])
  })
})
