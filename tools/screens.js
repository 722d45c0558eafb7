/**
 * npm run screens -- menu/menu_taskView level=36: draws screens at the sizes of phones and of a tablet, a row each, into out/screens.png.
 * A word is the path of a view, or what stands behind the ? of the page's address. The player is that of the newest save.
 */
import { mkdirSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import { createServer } from 'vite'
import { launchChromium } from './chromium.js'

const sizes = [
  [320, 568],
  [390, 844],
  [360, 880],
  [768, 1024],
]
const GAP = 10
const wanted = process.argv.slice(2).map(word => (/^\w+=/.test(word) ? word : `view=${word}`))

const saves = join(import.meta.dirname, '../src/data/saves')
const newest = readdirSync(saves)
  .sort((a, b) => Number.parseInt(a, 10) - Number.parseInt(b, 10))
  .at(-1)
const saved = Object.entries(JSON.parse(readFileSync(join(saves, newest), 'utf8')))

const server = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false, watch: null }, logLevel: 'error' })
await server.listen()
const browser = await launchChromium()

async function draw(search, [width, height]) {
  const page = await browser.newPage({ viewport: { width, height }, hasTouch: true, isMobile: true })
  page.on('pageerror', error => console.error(`${search}: ${error}`))
  await page.addInitScript(records => {
    for (const [name, record] of records) localStorage.setItem(name, JSON.stringify(record))
  }, saved)
  await page.goto(`${server.resolvedUrls.local[0]}?${search}`)
  await page.waitForFunction('globalThis.game')
  await page.waitForLoadState('networkidle')
  // What comes into sight brings further pictures.
  for (let i = 0; i < 3; i++) {
    await page.evaluate('game.skip(1.5), game.play()')
    await page.waitForTimeout(300)
    await page.waitForLoadState('networkidle')
  }
  // It stands still for its picture.
  await page.evaluate('game.skip(1)')
  await page.waitForTimeout(300)
  const picture = await page.screenshot()
  await page.close()
  return picture
}

try {
  const pictures = []
  let top = 0
  for (const search of wanted) {
    const drawn = await Promise.all(sizes.map(size => draw(search, size)))
    let left = 0
    for (const [i, input] of drawn.entries()) {
      pictures.push({ input, left, top })
      left += sizes[i][0] + GAP
    }
    top += Math.max(...sizes.map(([, height]) => height)) + GAP
  }
  const width = sizes.reduce((sum, [wide]) => sum + wide + GAP, -GAP)
  mkdirSync('out', { recursive: true })
  await sharp({ create: { width, height: top - GAP, channels: 3, background: '#ffffff' } })
    .composite(pictures)
    .png()
    .toFile('out/screens.png')
  console.log('out/screens.png')
} finally {
  await browser.close()
  await server.close()
}
