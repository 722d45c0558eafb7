/** Loads a level when it is asked for. */
import { levelTexts } from '../data/levelTexts.ts'
import type { LevelFile } from './kit/file.ts'

export async function loadLevel(id: number): Promise<LevelFile> {
  const { levelFiles } = await import('./files.ts')
  const load = levelFiles.get(id)
  if (!load) throw new Error(`There is no level ${id}`)
  const { default: file } = await load()
  levelTexts[id] = file
  return file
}
