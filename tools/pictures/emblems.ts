/** What stands for the game outside of it: its icon, and the picture of a shared link. */
import sharp from 'sharp'
import type { Part } from '../../src/art/scenes/compose.ts'
import { setting } from '../../src/framework/buildSettings.ts'
import { draw } from './draw.ts'
import { drawPart } from './scenes.ts'

const place = (part: Part) => drawPart(part, draw)
const svg = (width: number, height: number, ...parts: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${parts.join('')}</svg>`

/** Phones cut icons to shapes of their own: the head keeps to the circle that all of them leave. */
const icon = () =>
  svg(100, 100, '<rect width="100" height="100" fill="#ffd23f"/>', place({ art: 'head/lin/smile', x: 50, y: 56, size: 72 }))

const meadow =
  '<rect width="1200" height="630" fill="#92d4f3"/><ellipse cx="600" cy="620" rx="900" ry="190" fill="#b5e39a"/><ellipse cx="600" cy="720" rx="900" ry="190" fill="#9cd77f"/>'
const link = () =>
  svg(
    1200,
    630,
    meadow,
    place({ art: 'logo', x: 600, y: 262, size: 760 }),
    place({ art: 'person/lin/cheer/laugh', x: 150, y: 612, size: 360 }),
    place({ art: 'person/xiaohong/wave/happy', x: 1030, y: 612, size: 340 }),
  )

const paint = (drawing: string, width: number, colours = 64) =>
  sharp(Buffer.from(drawing)).resize(width).png({ colours, dither: 0, effort: 10 }).toBuffer()

const iconSizes = [192, 512]
/** For home screens. Its addresses are relative, as the game runs from any path. */
const manifest = {
  name: '开窍吧三班',
  short_name: '开窍吧',
  lang: 'zh-CN',
  start_url: './',
  scope: './',
  display: 'standalone',
  theme_color: '#92d4f3',
  background_color: '#92d4f3',
  icons: iconSizes.map(size => ({
    src: `art/icon-${size}.png`,
    sizes: `${size}x${size}`,
    type: 'image/png',
    purpose: 'any maskable',
  })),
}

/** The files that index.html names for it. */
export const emblems: Readonly<Record<string, () => Promise<Buffer>>> = {
  // Browsers load this one beside the game: so it is tiny.
  'art/icon-32.png': () => paint(icon(), 32, 16),
  ...Object.fromEntries(iconSizes.map(size => [`art/icon-${size}.png`, () => paint(icon(), size)])),
  'art/link.png': () => paint(link(), 1200),
  'manifest.json': async () => Buffer.from(JSON.stringify(manifest)),
}

/** Many apps show the picture of a link only if it has a whole address, which a release that runs from any path does not know. */
export function nameLinkPicture(page: string) {
  const address = setting('PAGE_ADDRESS')
  return address ? page.replace(/(?<=property="og:image" content=")/, () => new URL('.', address).href) : page
}
