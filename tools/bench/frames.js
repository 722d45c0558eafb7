/** Measures what a frame costs in our engine, moving and at rest, and in plain PixiJS: in turns, each in its own page. */
import { join } from 'node:path'
import { build, preview } from 'vite'

const ROUNDS = 300
const WARM_UP = 60
const FRAMES = 8
export const median = values => values.sort((a, b) => a - b)[values.length >> 1]

export async function serveBench() {
  const outDir = join(import.meta.dirname, '../../.cache/bench')
  const settings = {
    root: import.meta.dirname,
    configFile: false,
    logLevel: 'error',
    build: { outDir, emptyOutDir: true, target: 'es2022' },
  }
  await build(settings)
  // Only isolated pages get an exact clock.
  const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' }
  return preview({ ...settings, preview: { port: 0, host: '127.0.0.1', headers } })
}

export async function frameTimes(browser, address, scene) {
  const variants = []
  for (const variant of ['plain', 'moving', 'resting']) {
    const page = await browser.newPage()
    page.on('pageerror', error => console.error(error))
    await page.goto(`${address}?scene=${scene}&variant=${variant}`)
    await page.waitForFunction('window.bench')
    variants.push({ page, times: [] })
  }
  for (let round = -WARM_UP; round < ROUNDS; round++) {
    for (const { page, times } of variants) {
      const time = await page.evaluate(frames => window.bench.run(frames), FRAMES)
      if (round >= 0) times.push(time)
    }
  }
  for (const { page } of variants) await page.close()
  const [plain, moving, resting] = variants.map(({ times }) => median(times))
  return { plain, moving, resting }
}
