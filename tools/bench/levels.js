/** Measures levels: all replayed without a browser, and many played one after the other in the real game. */
import { createServer } from 'vite'

function serve(root) {
  // Needed because an earlier build in this process may have set NODE_ENV to "production".
  process.env.NODE_ENV = 'development'
  return createServer({ root, logLevel: 'error', server: { port: 0, host: '127.0.0.1', hmr: false, watch: null } })
}

export async function replayAll(root) {
  const server = await serve(root)
  const load = path => server.ssrLoadModule(path)
  const { levelFiles } = await load('/src/levels/files.ts')
  const { loadLevel } = await load('/src/levels/index.ts')
  const { replay } = await load('/src/levels/kit/test/check.ts')
  const levels = await Promise.all([...levelFiles.keys()].map(loadLevel))
  const start = performance.now()
  for (const level of levels) replay(level)
  const seconds = (performance.now() - start) / 1000
  await server.close()
  return { seconds, count: levels.length }
}

/** Counts the textures, which live outside the heap. */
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

/** Measures the milliseconds until the next level is there, and the memory in use after five and after fifty levels. */
export async function playMany(browser, root) {
  const server = await serve(root)
  await server.listen()
  const page = await browser.newPage({ viewport: { width: 195, height: 422 }, hasTouch: true })
  await page.addInitScript(countTextures)
  await page.goto(server.resolvedUrls.local[0])
  await page.waitForFunction(() => performance.getEntriesByName('playable').length > 0, null, { timeout: 120_000 })
  const session = await page.context().newCDPSession(page)
  const memory = async () => {
    await session.send('HeapProfiler.collectGarbage')
    const { usedSize } = await session.send('Runtime.getHeapUsage')
    return { heap: usedSize, textures: await page.evaluate(() => window.textures) }
  }

  const times = []
  const play = async goal => {
    for (let chapter = 0, played = 0; played < goal; chapter++) {
      const more = await page.evaluate(i => import('/tools/bench/play.ts').then(({ playChapter }) => playChapter(i)), chapter)
      times.push(...more)
      played += more.length + 1
    }
    return memory()
  }
  // Plays once before memory is measured, so that the levels' code has loaded.
  await play(50)
  const memories = { few: await play(5), many: await play(50) }
  await page.close()
  await server.close()
  return { times, many: memories }
}
