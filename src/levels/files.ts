/** All level files by their number: a long list, loaded with the first level that is asked for. */
import type { LevelFile } from './kit/file.ts'

type Load = () => Promise<{ default: LevelFile }>

const files = import.meta.glob<{ default: LevelFile }>(['./*/*.ts', '!./kit/*', '!./**/*.test.ts'])

export const levelFiles = new Map<number, Load>()
for (const [path, load] of Object.entries(files)) {
  const number = Number(/([-\d]+)\.ts$/.exec(path)?.[1])
  if (Number.isNaN(number)) continue
  if (levelFiles.has(number)) throw new Error(`There are two files for level ${number}; one is src/levels${path.slice(1)}`)
  levelFiles.set(number, load)
}
