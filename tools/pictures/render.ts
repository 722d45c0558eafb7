/** Drawings become WebP files; what was rendered once is kept in .cache/. */
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import { draw, drawnSize } from './draw.ts'

const PIXELS_PER_UNIT = 1.5
const cache = join(import.meta.dirname, '../../.cache/pictures')

/** The drawing fills the whole picture, whatever measures its file gives. */
export function fitted(svg: string, width: number, height: number): string {
  const [head] = /<svg\b[^>]*>/.exec(svg) ?? ['']
  const plain = head.replace(/\s(width|height|preserveAspectRatio)="[^"]*"/g, '').slice(0, -1)
  return svg.replace(head, `${plain} width="${width}" height="${height}" preserveAspectRatio="none">`)
}

/** Flat drawings need few colours; with those, lossless files are smaller than lossy ones, and crisp. */
const LOSSLESS = { lossless: true, effort: 6 }
const flatten = (svg: string, quality = 100): Promise<Buffer> =>
  sharp(Buffer.from(svg), { unlimited: true }).png({ palette: true, dither: 0, quality, compressionLevel: 1 }).toBuffer()

/** With fewer colours files are much smaller, and look the same. Question pictures get the fewest: they are large and many. */
const qualityOf = (art: string) => (art.startsWith('question/') ? 70 : 90)

/** Draws a picture as PNG, so that it can be put together with others. */
export const paint = (art: string, width: number, height: number): Promise<Buffer> => flatten(fitted(draw(art), width, height))

export async function render(art: string, size: number): Promise<Buffer> {
  const [width = 1, height = 1] = drawnSize(art, size).map(side => Math.max(1, Math.ceil(side * PIXELS_PER_UNIT)))
  const svg = fitted(draw(art), width, height)
  const key = createHash('sha256')
    .update(`${qualityOf(art)} ${svg}`)
    .digest('hex')
    .slice(0, 32)
  const file = join(cache, `${key}.webp`)
  if (existsSync(file)) return readFileSync(file)
  const picture = await sharp(await flatten(svg, qualityOf(art)))
    .webp(LOSSLESS)
    .toBuffer()
  mkdirSync(cache, { recursive: true })
  const draft = `${file}.${process.pid}`
  writeFileSync(draft, picture)
  renameSync(draft, file)
  return picture
}
