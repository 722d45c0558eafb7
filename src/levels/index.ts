/** All level files by their number, each loaded when it is asked for. */
import { levelTexts } from '../data/levelTexts.ts'
import type { LevelFile } from './kit/file.ts'

type Load = () => Promise<{ default: LevelFile }>

const files = import.meta.glob<{ default: LevelFile }>(['./*/*.ts', '!./kit/*', '!./**/*.test.ts'])

export const levelFiles = new Map<number, Load>(
  Object.entries(files).flatMap(([path, load]) => {
    const id = Number(/([-\d]+)\.ts$/.exec(path)?.[1])
    return Number.isNaN(id) ? [] : [[id, load] as const]
  }),
)

export async function loadLevel(id: number): Promise<LevelFile> {
  const load = levelFiles.get(id)
  if (!load) throw new Error(`There is no level ${id}`)
  const { default: file } = await load()
  levelTexts[id] = file
  return file
}
