/** Draws screens at the sizes of phones and of a tablet, for a player with the newest save in src/data/saves. */
import { mkdirSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { installChromium, installPackages } from './setup.js'

const sizes = [
  [320, 568],
  [390, 844],
  [360, 880],
  [768, 1024],
]
const GAP = 10
/** Without a GPU a screen can take long to draw. */
const PATIENCE = 120_000
const help = `npm run screens -- menu/menu_taskView level=36 draws screens as phones and a tablet show them, a row each, into out/screens.png.
  A word is the path of a view, or what stands behind the ? of the page's address. Without words: what a start shows.`
const words = process.argv.slice(2)
if (words.some(word => word.startsWith('-'))) {
  console.log(help)
  process.exit(words.includes('--help') ? 0 : 1)
}
const wanted = words.length > 0 ? words.map(word => (/^\w+=/.test(word) ? word : `view=${word}`)) : ['']
const paths = readFileSync(join(import.meta.dirname, '../src/shell/uiPath.ts'), 'utf8')
for (const search of wanted) {
  const view = new URLSearchParams(search).get('view')
  if (view === null || paths.includes(`'${view}'`) || paths.includes(`/${view}'`)) continue
  console.error(`There is no view ${view}: src/shell/uiPath.ts names them all`)
  process.exit(1)
}

installPackages()
if (!installChromium()) process.exit(1)
const { default: sharp } = await import('sharp')
const { createServer } = await import('vite')
const { launchChromium } = await import('./chromium.js')

const folder = join(import.meta.dirname, '../src/data/saves')
const newest = readdirSync(folder)
  .sort((a, b) => Number.parseInt(a, 10) - Number.parseInt(b, 10))
  .at(-1)
const saved = Object.entries(JSON.parse(readFileSync(join(folder, newest), 'utf8')))

const server = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false, watch: null }, logLevel: 'error' })
await server.listen()
const browser = await launchChromium()

/** Whether any visible text still says 加载中 (loading). */
const isLoading = "(function loads(node) { return node.active && (node.text.includes('加载中') || node.children.some(loads)) })"

const complaints = new Set()
/** Draws one page at all sizes: resizing it is quick, loading the game is not. */
async function draw(search) {
  const [width, height] = sizes[0]
  const page = await browser.newPage({ viewport: { width, height }, hasTouch: true, isMobile: true })
  page.setDefaultTimeout(PATIENCE)
  page.on('pageerror', error => complaints.add(`${search}: ${error}`))
  page.on('console', message => {
    const isChatter = /WebGL|GL Driver/.test(message.text())
    if (/error|warning/.test(message.type()) && !isChatter) complaints.add(`${search}: ${message.text()}`)
  })
  await page.addInitScript(records => {
    for (const [name, record] of records) localStorage.setItem(name, JSON.stringify(record))
  }, saved)
  await page.goto(`${server.resolvedUrls.local[0]}?${search}`)
  await page.waitForFunction('globalThis.game')
  // Waits several times: what comes into sight loads further pictures, and some screens lead to others.
  for (let i = 0; i < 4; i++) {
    await page.waitForLoadState('networkidle')
    await page.waitForFunction(`!${isLoading}(game.stage.top)`)
    await page.evaluate('game.skip(1.5), game.play()')
    await page.waitForTimeout(300)
  }
  const pictures = []
  for (const [width, height] of sizes) {
    await page.setViewportSize({ width, height })
    await page.waitForTimeout(300)
    // `skip` also stops the clock, for the screenshot.
    await page.evaluate('game.skip(0.5)')
    pictures.push(await page.screenshot())
    await page.evaluate('game.play()')
  }
  await page.close()
  return pictures
}

try {
  const pictures = []
  let top = 0
  for (const search of wanted) {
    let left = 0
    for (const [i, input] of (await draw(search)).entries()) {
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
  for (const complaint of complaints) console.error(complaint)
  console.log('out/screens.png')
} finally {
  await browser.close()
  await server.close()
}
