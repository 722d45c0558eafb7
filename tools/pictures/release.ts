/** All files that a release needs: the pictures which any scene mentions, the sheet of the controls, the font. */
import { usedArt } from '../../src/art/index.ts'
import { atlas } from './atlas.ts'
import { smallFont } from './font.ts'
import { render } from './render.ts'

/** Bigger ones would fill the sheet that every player loads first. */
const LARGEST_ON_SHEET = 160

const controls = import.meta.glob(['/src/art/ui/**/*.ts', '/src/shell/**/*.ts', '!**/*.test.ts'])
const scenes = import.meta.glob(['/src/{data,levels,popups,challenge,classroom,campus,channels}/**/*.ts', '!**/*.test.ts'])
const load = (modules: Record<string, () => Promise<unknown>>) => Promise.all(Object.values(modules).map(module => module()))

/** Every picture that any module names while it loads; null while one of them is broken. */
export async function mentionedArt(): Promise<ReadonlyMap<string, number> | null> {
  const modules = Object.values({ ...controls, ...scenes })
  const loaded = await Promise.allSettled(modules.map(module => module()))
  return loaded.some(({ status }) => status === 'rejected') ? null : usedArt
}

export async function release(): Promise<Map<string, Buffer | string>> {
  const files = new Map<string, Buffer | string>()
  await load(controls)
  const shown = [...usedArt.keys()]
  await load(scenes)
  const onSheet = new Map(shown.map(art => [art, usedArt.get(art)!] as const).filter(([, size]) => size <= LARGEST_ON_SHEET))
  // Those on the sheet are there alone as well, should the sheet not come.
  await Promise.all([...usedArt].map(async ([art, size]) => files.set(`art/${art}.webp`, await render(art, size))))
  const sheet = await atlas(onSheet, 'controls.webp')
  files.set('art/controls.json', sheet.json).set('art/controls.webp', sheet.picture)
  return files.set('art/kuaile.woff2', await smallFont())
}
