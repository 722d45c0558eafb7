/**
 * Measures first visits to the release: what they load until the chapter list can be tapped, and how long that takes.
 * @import { AddressInfo } from 'node:net'
 * @import { Browser, Page } from 'playwright-core'
 */
import { once } from 'node:events'
import { existsSync, readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import { extname, join } from 'node:path'
import { gzipSync } from 'node:zlib'

/** Files that real servers compress. */
const types = new Map([
  ['.html', 'text/html'],
  ['.js', 'text/javascript'],
])

/**
 * Serves a release.
 * @param {string} dist
 */
async function serve(dist) {
  /** Bytes sent, by path. @type {Map<string, number>} */
  const sizes = new Map()
  const server = createServer(({ url = '/' }, response) => {
    const [path = ''] = decodeURIComponent(url === '/' ? '/index.html' : url).split('?')
    const file = join(dist, path)
    if (!existsSync(file)) return response.writeHead(404).end()
    const type = types.get(extname(file))
    const body = type ? gzipSync(readFileSync(file)) : readFileSync(file)
    sizes.set(path, body.length)
    response.writeHead(200, type ? { 'Content-Type': type, 'Content-Encoding': 'gzip' } : {}).end(body)
  })
  await once(server.listen(0, '127.0.0.1'), 'listening')
  return { server, sizes, address: `http://127.0.0.1:${/** @type {AddressInfo} */ (server.address()).port}/` }
}

/**
 * @typedef {object} Line A slow network.
 * @property {number} speed Bits a second.
 * @property {number} delay Seconds until an answer.
 */

/**
 * @param {Page} page
 * @param {Line} line
 */
async function slowDown(page, { speed, delay }) {
  const conditions = { offline: false, latency: delay * 1000, downloadThroughput: speed / 8, uploadThroughput: speed / 8 }
  await (await page.context().newCDPSession(page)).send('Network.emulateNetworkConditions', conditions)
}

/**
 * When the chapter list could be tapped, and the addresses that were loaded until then.
 * @param {Page} page
 */
async function untilPlayable(page) {
  await page.waitForFunction(() => performance.getEntriesByName('playable').length > 0, null, { timeout: 120_000 })
  return page.evaluate(() => {
    const end = performance.getEntriesByName('playable')[0]?.startTime ?? 0
    const loaded = performance.getEntriesByType('resource').filter(({ startTime }) => startTime < end)
    return { seconds: end / 1000, paths: ['/index.html', ...loaded.map(({ name }) => new URL(name).pathname)] }
  })
}

/**
 * @param {Browser} browser
 * @param {string} root
 * @param {Line} [line] Without one, the network is not slowed down.
 */
export async function firstVisit(browser, root, line) {
  const { server, sizes, address } = await serve(join(root, 'dist'))
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  if (line) await slowDown(page, line)
  await page.goto(address)
  const { seconds, paths } = await untilPlayable(page)
  await context.close()
  server.close()
  const files = [...new Set(paths.map(decodeURIComponent))]
    .map(path => ({ path, size: sizes.get(path) ?? 0 }))
    .filter(({ size }) => size > 0)
    .sort((a, b) => b.size - a.size)
  return { seconds, files, size: files.reduce((sum, file) => sum + file.size, 0) }
}

/**
 * The shortest possible time for a first visit: sending the bytes, and two round trips (the page, then its files).
 * @param {number} size
 * @param {Line} line
 */
export const leastTime = (size, { speed, delay }) => (size * 8) / speed + 2 * delay
