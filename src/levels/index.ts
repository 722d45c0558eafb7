/** Loads a level when it is asked for. */
import { levelTexts } from '../data/levelTexts.ts'
import type { LevelFile } from './kit/file.ts'

export async function loadLevel(number: number): Promise<LevelFile> {
  const { levelFiles } = await import('./files.ts')
  const load = levelFiles.get(number)
  if (!load) throw new Error(`There is no level ${number}: no folder of src/levels has a ${number}.ts`)
  const { default: file } = await load()
  if (file.number !== number) throw new Error(`The file of level ${number} says that it is level ${file.number}`)
  levelTexts[number] = file
  return file
}
