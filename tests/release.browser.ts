/** What `npm run build` leaves in dist/, from a plain web server and in a folder of its own. */
import { existsSync, readFileSync, statSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'
import type { Browser } from 'playwright-core'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { launchChromium } from '../tools/chromium.js'

const dist = join(import.meta.dirname, '../dist')
const FOLDER = '/games/class/'
const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
}

/** The plus sign beside the keys, and two buttons of what it opens. */
const PLUS = [47, 575] as const
const [GET, CLOSE] = [
  [0, -160],
  [300, 193],
] as const
const CHAPTER = [-180, 300] as const

let server: Server
let browser: Browser
const missing: string[] = []

beforeAll(async () => {
  if (!existsSync(dist)) throw new Error('There is no release: npm run build')
  server = createServer(({ url = '' }, response) => {
    const [path = ''] = decodeURIComponent(url).split('?')
    const file = join(dist, path.endsWith('/') ? `${path.slice(FOLDER.length)}index.html` : path.slice(FOLDER.length))
    const isThere = path.startsWith(FOLDER) && file.startsWith(dist) && existsSync(file) && statSync(file).isFile()
    if (!isThere) missing.push(url)
    response.writeHead(isThere ? 200 : 404, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' })
    response.end(isThere ? readFileSync(file) : undefined)
  })
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done))
  browser = await launchChromium()
})
afterAll(async () => {
  await browser.close()
  server.close()
})

it('says so in words where nothing can be drawn', async () => {
  const page = await browser.newPage()
  await page.addInitScript(() => Object.assign(HTMLCanvasElement.prototype, { getContext: () => null }))
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}${FOLDER}`)
  await page.getByText('换一个浏览器试试').waitFor()
  await page.close()
})

it('boots, sells a key and plays the first level; nothing is missing, nothing complains', async () => {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } })
  const complaints: string[] = []
  page.on('pageerror', error => complaints.push(String(error)))
  page.on('console', message => message.type() === 'error' && complaints.push(message.text()))
  /** From the middle of the screen, y up. */
  const at = (x: number, y: number) => [(375 + x) / 2, (667 - y) / 2] as const
  const press = ([x, y]: readonly [number, number]) => page.mouse.click(...at(x, y), { delay: 50 })
  const saved = () => page.evaluate(() => JSON.parse(localStorage.getItem('teacher_gameData') ?? '{}'))
  const passed = async () => (await saved()).modelInfo?.default ?? 0
  // The first guide would lead past the buttons.
  await page.addInitScript(() =>
    localStorage.setItem('teacher_gameData', localStorage.getItem('teacher_gameData') ?? '{"guide":["first"]}'),
  )

  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}${FOLDER}`)
  await page.waitForFunction(() => performance.getEntriesByName('playable').length > 0)

  const keys = async () => {
    for (const button of [PLUS, GET]) await press(button)
    return (await saved()).keyCount ?? 0
  }
  await expect.poll(keys, { timeout: 20_000, interval: 500 }).toBeGreaterThan(2)
  /** Opponents join with a pop. */
  const openChapter = async () => {
    for (const button of [CLOSE, CHAPTER]) await press(button)
    return page.evaluate(() => performance.getEntriesByType('resource').some(({ name }) => name.includes('sound/pop')))
  }
  await expect.poll(openChapter, { timeout: 20_000, interval: 500 }).toBe(true)
  const moveBooks = async () => {
    await page.mouse.move(...at(5, -176))
    await page.mouse.down()
    await page.mouse.move(...at(-200, -400), { steps: 5 })
    // A finger lifted within the same frame would not have moved.
    await page.evaluate(() => new Promise(done => requestAnimationFrame(done)))
    await page.mouse.up()
    return passed()
  }
  // Until the opponents are found there are no books.
  await expect.poll(moveBooks, { timeout: 60_000, interval: 500 }).toBe(1)
  expect([missing, complaints]).toEqual([[], []])
}, 120_000)
