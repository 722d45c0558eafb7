/** All files that a release needs: the pictures which any scene mentions, and the fonts. */
import { usedArt } from '../../src/art/index.ts'
import { type FontFileName, fonts, smallFont } from './font.ts'
import { render } from './render.ts'

const scenes = import.meta.glob([
  '/src/art/ui/**/*.ts',
  '/src/{data,levels,shell,popups,challenge,classroom,campus,channels}/**/*.ts',
  '!**/*.test.ts',
])

/** Every picture that any module names while it loads; null while one of them is broken. */
export async function mentionedArt(): Promise<ReadonlyMap<string, number> | null> {
  const loaded = await Promise.allSettled(Object.values(scenes).map(load => load()))
  return loaded.some(({ status }) => status === 'rejected') ? null : usedArt
}

export async function release(): Promise<Map<string, Buffer | string>> {
  await Promise.all(Object.values(scenes).map(load => load()))
  const files = new Map<string, Buffer | string>()
  await Promise.all([...usedArt].map(async ([art, size]) => files.set(`art/${art}.webp`, await render(art, size))))
  for (const name of Object.keys(fonts) as FontFileName[]) files.set(`art/${name}`, await smallFont(name))
  return files
}
