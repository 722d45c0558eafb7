/** For tests: plays all levels that lie beside a test. */
import { describe, expect, it } from 'vitest'
import { usedArt } from '../art/index.ts'
import { loadLevel } from './index.ts'
import { examine } from './kit/test/check.ts'
import { texts } from './texts.ts'

const files = Object.keys(import.meta.glob(['./*/*.ts', '!./kit/*']))
const isTest = (file: string) => /\/levels\d*\.test\.ts$/.test(file)
export const levelTests = files.filter(isTest)

/** Where several tests lie in a folder, each plays its share of the levels: so more cores have work. */
export function levelsBeside(test: string): number[] {
  const beside = files.filter(file => file.startsWith(test.slice(0, test.lastIndexOf('/') + 1)))
  const tests = beside.filter(isTest)
  return beside
    .flatMap(file => /-?\d+(?=\.ts$)/.exec(file) ?? [])
    .map(Number)
    .filter((_, i) => i % tests.length === tests.indexOf(test))
}

/** `url`: `import.meta.url` of the test. */
export function playLevels(url: string) {
  const test = levelTests.find(file => url.endsWith(file.slice(1)))!
  describe.each(levelsBeside(test))('level %i', id => {
    it('is solved by its solution and by a hand that knows only the picture, but by no careless one; survives random play, and can be touched', async () => {
      const file = await loadLevel(id)
      expect(texts(file)).toEqual([])
      const mentioned = new Set(usedArt.keys())
      expect(examine(file, { hands: 4, random: 20, thoughtless: 5 }).complaints).toEqual([])
      // A release bundles the pictures that are registered while modules load; one first requested in play would be missing.
      expect([...usedArt.keys()].filter(art => !mentioned.has(art))).toEqual([])
    })
  })
}
