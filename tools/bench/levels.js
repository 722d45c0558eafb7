/**
 * Measures levels: all replayed without a browser, and many played one after the other in the real game.
 * @import { Browser, Page } from 'playwright-core'
 */
import { createToolServer } from '../server.js'

function serve() {
  // Needed because an earlier build in this process may have set NODE_ENV to "production".
  process.env.NODE_ENV = 'development'
  return createToolServer()
}

export async function replayAll() {
  const server = await serve()
  const { levelFiles } = await server.ssrLoadModule('/src/levels/files.ts')
  const { loadLevel } = await server.ssrLoadModule('/src/levels/index.ts')
  const { replay } = await server.ssrLoadModule('/src/levels/kit/test/check.ts')
  const levels = await Promise.all([...levelFiles.keys()].map(loadLevel))
  const start = performance.now()
  for (const level of levels) replay(level)
  const seconds = (performance.now() - start) / 1000
  await server.close()
  return { seconds, count: levels.length }
}

/** Counts in a page the textures, which live outside the heap. */
function countTextures() {
  window.textures = 0
  const context = WebGL2RenderingContext.prototype
  const { createTexture, deleteTexture } = context
  context.createTexture = function () {
    window.textures++
    return createTexture.call(this)
  }
  context.deleteTexture = function (texture) {
    if (texture) window.textures--
    deleteTexture.call(this, texture)
  }
}

/** @param {Page} page */
async function memoryOf(page) {
  const session = await page.context().newCDPSession(page)
  await session.send('HeapProfiler.collectGarbage')
  const { usedSize } = await session.send('Runtime.getHeapUsage')
  await session.detach()
  return { heap: usedSize, textures: await page.evaluate(() => window.textures) }
}

/**
 * Plays chapter after chapter until `goal` levels are done; returns the milliseconds until each next level was there.
 * @param {Page} page
 * @param {number} goal
 */
async function play(page, goal) {
  const player = await page.evaluateHandle(
    /** @returns {Promise<typeof import('./play.ts')>} */
    file => import(file),
    '/tools/bench/play.ts',
  )
  /** @type {number[]} */
  const times = []
  for (let chapter = 0, played = 0; played < goal; chapter++) {
    const more = await player.evaluate(({ playChapter }, index) => playChapter(index), chapter)
    times.push(...more)
    played += more.length + 1
  }
  return times
}

/**
 * Measures the milliseconds until the next level is there, and the memory in use after five and after fifty levels.
 * @param {Browser} browser
 */
export async function playMany(browser) {
  const server = await serve()
  await server.listen()
  const page = await browser.newPage({ viewport: { width: 195, height: 422 }, hasTouch: true })
  await page.addInitScript(countTextures)
  await page.goto(`${server.resolvedUrls?.local[0]}`)
  await page.waitForFunction(() => performance.getEntriesByName('playable').length > 0, null, { timeout: 120_000 })
  // Plays once before memory is measured, so that the levels' code has loaded.
  const times = await play(page, 50)
  times.push(...(await play(page, 5)))
  const few = await memoryOf(page)
  times.push(...(await play(page, 50)))
  const many = await memoryOf(page)
  await page.close()
  await server.close()
  return { times, few, many }
}
