/** All level files by their number: a long list, loaded with the first level that is asked for. */
import type { LevelFile } from './kit/file.ts'

type Load = () => Promise<{ default: LevelFile }>

const files = import.meta.glob<{ default: LevelFile }>(['./*/*.ts', '!./kit/*', '!./**/*.test.ts'])

export const levelFiles = new Map<number, Load>(
  Object.entries(files).flatMap(([path, load]) => {
    const id = Number(/([-\d]+)\.ts$/.exec(path)?.[1])
    return Number.isNaN(id) ? [] : [[id, load] as const]
  }),
)
