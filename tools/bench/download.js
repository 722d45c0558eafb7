/** What a first visit loads, compressed as servers do it. */
import { gzipSync } from 'node:zlib'
import { preview } from 'vite'

const isText = type => /text|javascript|json|svg|font\/ttf/.test(type ?? '')

/** Kilobytes until the page has had nothing to load for a while, and the largest pieces. */
export async function firstDownload(browser, root) {
  const server = await preview({ root, logLevel: 'error', preview: { port: 0, host: '127.0.0.1' } })
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const pieces = []
  page.on('response', response =>
    pieces.push(
      response.body().then(
        body => ({
          name: new URL(response.url()).pathname,
          size: isText(response.headers()['content-type']) ? gzipSync(body).length : body.length,
        }),
        () => ({ name: '', size: 0 }),
      ),
    ),
  )
  await page.goto(server.resolvedUrls.local[0])
  await page.waitForLoadState('networkidle')
  const loaded = (await Promise.all(pieces)).sort((a, b) => b.size - a.size)
  await page.close()
  await server.close()
  const kilobytes = size => Math.round(size / 1000)
  return {
    total: kilobytes(loaded.reduce((sum, { size }) => sum + size, 0)),
    largest: loaded.slice(0, 5).map(({ name, size }) => `${name} ${kilobytes(size)}`),
  }
}
