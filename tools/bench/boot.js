/** A first visit to the release: what it loads until the chapter list can be tapped, and how long that takes. */
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { preview } from 'vite'

/** A file's size as servers send it. */
const sent = file => (/\.(html|js|json)$/.test(file) ? gzipSync(readFileSync(file)) : readFileSync(file)).length

export async function firstVisit(browser, root) {
  const server = await preview({ root, logLevel: 'error', preview: { port: 0, host: '127.0.0.1' } })
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true })
  await page.goto(server.resolvedUrls.local[0])
  await page.waitForFunction(() => performance.getEntriesByName('playable').length > 0, null, { timeout: 120_000 })
  const { seconds, paths } = await page.evaluate(() => {
    const { startTime } = performance.getEntriesByName('playable')[0]
    const loaded = performance.getEntriesByType('resource').filter(one => one.startTime < startTime)
    return { seconds: startTime / 1000, paths: ['/index.html', ...loaded.map(({ name }) => new URL(name).pathname)] }
  })
  await page.close()
  await server.close()
  const files = [...new Set(paths)]
    .map(path => ({ path, file: join(root, 'dist', decodeURIComponent(path)) }))
    .filter(({ file }) => existsSync(file))
    .map(({ path, file }) => ({ path, size: sent(file) }))
    .sort((a, b) => b.size - a.size)
  return { seconds, files, size: files.reduce((sum, { size }) => sum + size, 0) }
}
