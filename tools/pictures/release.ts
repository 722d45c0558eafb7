/** All files that a release needs: the pictures which any scene mentions, the clips which any module names, and the fonts. */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import { bundledIn, usedArt } from '../../src/art/index.ts'
import { bundle } from '../../src/engine/bundle.ts'
import { emblems } from './emblems.ts'
import { type FontFileName, fonts, hostFonts, smallFont } from './font.ts'
import { render } from './render.ts'
import { sourceTexts } from './sources.ts'

const scenes = import.meta.glob([
  '/src/art/ui/**/*.ts',
  '/src/{data,levels,shell,popups,challenge,classroom,campus,channels}/**/*.ts',
  '!**/*.test.ts',
  '!**/testing.ts',
])

/** Every picture that any module names while it loads; null while one of them is broken. */
export async function mentionedArt(): Promise<ReadonlyMap<string, number> | null> {
  const loaded = await Promise.allSettled(Object.values(scenes).map(load => load()))
  return loaded.some(({ status }) => status === 'rejected') ? null : usedArt
}

const clips = join(import.meta.dirname, '../../src/sound/clips')

/** The clips that the game uses: code that plays one has its name in quotes. */
function namedClips(): string[] {
  const texts = sourceTexts(file => file !== 'sound/names.ts').join('\n')
  return readdirSync(clips).filter(file => texts.includes(`'${file.slice(0, -'.mp3'.length)}'`))
}

export async function release(): Promise<Map<string, Uint8Array | string>> {
  await Promise.all(Object.values(scenes).map(load => load()))
  const files = new Map<string, Uint8Array | string>()
  const drawn = await Promise.all([...usedArt].sort().map(async ([art, size]) => [art, await render(art, size)] as const))
  const bundles = new Map<string, [name: string, picture: Buffer][]>()
  for (const [art, picture] of drawn) {
    // Hosts without a page take each picture from a file of its own.
    files.set(`art/${art}.webp`, picture)
    const [file, name] = bundledIn(art) ?? []
    if (file && name) bundles.set(file, [...(bundles.get(file) ?? []), [name, picture]])
  }
  // For older phones, on which the page itself cannot show WebP.
  files.set(
    'art/logo.png',
    await sharp(files.get('art/logo.webp') as Buffer)
      .png({ palette: true })
      .toBuffer(),
  )
  for (const [file, make] of Object.entries(emblems)) files.set(file, await make())
  for (const [file, parts] of bundles) files.set(`art/${file}.bin`, bundle(parts))
  for (const name of Object.keys(fonts) as FontFileName[]) files.set(`art/${name}`, await smallFont(name))
  for (const clip of namedClips()) files.set(`sound/${clip}`, readFileSync(join(clips, clip)))
  return files
}

/** The files beside the game's code on hosts without a page. Pictures and clips are loaded from a release on a web server. */
export async function miniRelease(): Promise<Map<string, Buffer | string>> {
  const files = new Map<string, Buffer | string>([['game.json', JSON.stringify({ deviceOrientation: 'portrait' })]])
  for (const [name, font] of await hostFonts()) files.set(`art/${name}`, font)
  return files
}
