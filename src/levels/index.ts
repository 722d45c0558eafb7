/** Loads a level when it is asked for. */
import { levelTexts } from '../data/levelTexts.ts'
import type { LevelFile } from './kit/file.ts'

export async function loadLevel(id: number): Promise<LevelFile> {
  const { levelFiles } = await import('./files.ts')
  const load = levelFiles.get(id)
  if (!load) throw new Error(`There is no level ${id}: no folder of src/levels has a ${id}.ts`)
  const { default: file } = await load()
  if (file.id !== id) throw new Error(`The file of level ${id} says that it is level ${file.id}`)
  levelTexts[id] = file
  return file
}
