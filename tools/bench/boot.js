/** Measures first visits to the release: what they load until the chapter list can be tapped, and how long that takes. */
import { existsSync, readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import { extname, join } from 'node:path'
import { gzipSync } from 'node:zlib'

const types = { '.html': 'text/html', '.js': 'text/javascript' }

/** Serves the release; like real servers it compresses code and page. */
async function serve(dist) {
  const sizes = new Map()
  const server = createServer(({ url }, response) => {
    const [path] = decodeURIComponent(url === '/' ? '/index.html' : url).split('?')
    const file = join(dist, path)
    if (!existsSync(file)) return response.writeHead(404).end()
    const type = types[extname(file)]
    const body = type ? gzipSync(readFileSync(file)) : readFileSync(file)
    sizes.set(path, body.length)
    response.writeHead(200, type && { 'Content-Type': type, 'Content-Encoding': 'gzip' }).end(body)
  })
  await new Promise(done => server.listen(0, '127.0.0.1', done))
  return { server, sizes, address: `http://127.0.0.1:${server.address().port}/` }
}

/** `speed` (bits a second) and `delay` (seconds until an answer) simulate a slow network; without them it is not slowed down. */
export async function firstVisit(browser, root, { speed, delay } = {}) {
  const { server, sizes, address } = await serve(join(root, 'dist'))
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  if (speed) {
    const conditions = { offline: false, latency: delay * 1000, downloadThroughput: speed / 8, uploadThroughput: speed / 8 }
    await (await context.newCDPSession(page)).send('Network.emulateNetworkConditions', conditions)
  }
  await page.goto(address)
  await page.waitForFunction(() => performance.getEntriesByName('playable').length > 0, null, { timeout: 120_000 })
  const { seconds, paths } = await page.evaluate(() => {
    const { startTime } = performance.getEntriesByName('playable')[0]
    const loaded = performance.getEntriesByType('resource').filter(one => one.startTime < startTime)
    return { seconds: startTime / 1000, paths: ['/index.html', ...loaded.map(({ name }) => new URL(name).pathname)] }
  })
  await context.close()
  server.close()
  const files = [...new Set(paths.map(decodeURIComponent))]
    .filter(path => sizes.has(path))
    .map(path => ({ path, size: sizes.get(path) }))
    .sort((a, b) => b.size - a.size)
  const size = files.reduce((sum, file) => sum + file.size, 0)
  // `least`: the shortest possible time, for sending the bytes and for two round trips (the page, then its files).
  return { seconds, files, size, least: speed && (size * 8) / speed + 2 * delay }
}
