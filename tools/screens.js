/**
 * Draws screens at the sizes of phones and of a tablet, for a player with the newest save in src/data/saves.
 * @import { Page } from 'playwright-core'
 * @import { Node } from '../src/engine/node.ts'
 */
import { mkdirSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { installChromium, installPackages } from './setup.js'

const sizes = [
  { width: 320, height: 568 },
  { width: 390, height: 844 },
  { width: 360, height: 880 },
  { width: 768, height: 1024 },
]
const GAP = 10
/** Without a GPU a screen can take long to draw. */
const PATIENCE = 120_000
const FILE = 'out/screens.png'
const help = `npm run screens -- menu/menu_taskView level=36 draws screens as phones and a tablet show them, a row each, into ${FILE}.
  A word is the path of a view, or what stands behind the ? of the page's address. Without words: what a start shows.`

/** What stands behind the ? of the page's address, for each screen that is to be drawn. */
function readWords() {
  const words = process.argv.slice(2)
  if (words.some(word => word.startsWith('-'))) {
    console.log(help)
    process.exit(words.includes('--help') ? 0 : 1)
  }
  const searches = words.map(word => (/^\w+=/.test(word) ? word : `view=${word}`))
  searches.forEach(refuseUnknownView)
  return searches.length > 0 ? searches : ['']
}

/** @param {string} search */
function refuseUnknownView(search) {
  const view = new URLSearchParams(search).get('view')
  const paths = readFileSync(join(import.meta.dirname, '../src/shell/uiPath.ts'), 'utf8')
  if (view === null || paths.includes(`'${view}'`) || paths.includes(`/${view}'`)) return
  console.error(`There is no view ${view}: src/shell/uiPath.ts names them all`)
  process.exit(1)
}

const searches = readWords()
installPackages()
if (!installChromium()) process.exit(1)
const { default: sharp } = await import('sharp')
const { createToolServer } = await import('./server.js')
const { launchChromium } = await import('./chromium.js')

/** The records of the newest save. */
function readSave() {
  const folder = join(import.meta.dirname, '../src/data/saves')
  const files = readdirSync(folder).sort((a, b) => Number.parseInt(b, 10) - Number.parseInt(a, 10))
  return Object.entries(JSON.parse(readFileSync(join(folder, `${files[0]}`), 'utf8')))
}

const save = readSave()
const server = await createToolServer()
await server.listen()
const browser = await launchChromium()

/** Errors and warnings of the game. */
const complaints = new Set()

/**
 * In the page: whether a node of this name is shown.
 * @param {string} name
 */
function shows(name) {
  /** @type {(node: Node) => boolean} */
  const has = node => node.active && (node.name === name || node.children.some(has))
  return has(window.game.stage.top)
}

/** In the page: whether no visible text says 加载中 (loading) any more. */
function isLoaded() {
  /** @type {(node: Node) => boolean} */
  const loads = node => node.active && (node.text.includes('加载中') || node.children.some(loads))
  return !loads(window.game.stage.top)
}

/**
 * Opens the game at a screen.
 * @param {string} search
 */
async function open(search) {
  const page = await browser.newPage({ viewport: sizes[0], hasTouch: true, isMobile: true })
  page.setDefaultTimeout(PATIENCE)
  page.on('pageerror', error => complaints.add(`${search}: ${error}`))
  page.on('console', message => {
    const isChatter = /WebGL|GL Driver/.test(message.text())
    if (/error|warning/.test(message.type()) && !isChatter) complaints.add(`${search}: ${message.text()}`)
  })
  await page.addInitScript(records => {
    for (const [name, record] of records) localStorage.setItem(name, JSON.stringify(record))
  }, save)
  await page.goto(`${server.resolvedUrls?.local[0]}?${search}`)
  await page.waitForFunction(() => window.game)
  // The view's code may still be on its way while the network rests.
  const view = new URLSearchParams(search).get('view')?.split('/').at(-1)
  if (view) await page.waitForFunction(shows, view)
  return page
}

/**
 * Waits several times: what comes into sight loads further pictures, and some screens lead to others.
 * @param {Page} page
 */
async function waitUntilLoaded(page) {
  for (let i = 0; i < 4; i++) {
    await page.waitForLoadState('networkidle')
    await page.waitForFunction(isLoaded)
    await page.evaluate(() => {
      window.game.skip(1.5)
      window.game.play()
    })
    await page.waitForTimeout(300)
  }
}

/**
 * Draws a page at all sizes: resizing it is quick, loading the game is not.
 * @param {Page} page
 */
async function draw(page) {
  const pictures = []
  for (const size of sizes) {
    await page.setViewportSize(size)
    await page.waitForTimeout(300)
    // `skip` also stops the clock, for the screenshot.
    await page.evaluate(() => window.game.skip(0.5))
    pictures.push(await page.screenshot())
    await page.evaluate(() => window.game.play())
  }
  return pictures
}

/**
 * Writes the pictures into one, a row for each screen.
 * @param {Buffer[][]} rows
 */
async function writeSheet(rows) {
  const height = Math.max(...sizes.map(size => size.height)) + GAP
  const lefts = sizes.map((_, i) => sizes.slice(0, i).reduce((sum, { width }) => sum + width + GAP, 0))
  const pictures = rows.flatMap((row, y) => row.map((input, x) => ({ input, left: lefts[x] ?? 0, top: y * height })))
  const width = sizes.reduce((sum, size) => sum + size.width + GAP, -GAP)
  mkdirSync('out', { recursive: true })
  await sharp({ create: { width, height: rows.length * height - GAP, channels: 3, background: '#ffffff' } })
    .composite(pictures)
    .png()
    .toFile(FILE)
}

try {
  const rows = []
  for (const search of searches) {
    const page = await open(search)
    await waitUntilLoaded(page)
    rows.push(await draw(page))
    await page.close()
  }
  await writeSheet(rows)
  for (const complaint of complaints) console.error(complaint)
  console.log(FILE)
} finally {
  await browser.close()
  await server.close()
}
