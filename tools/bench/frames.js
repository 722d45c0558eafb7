/**
 * Measures what a frame costs in our engine, moving and at rest, and in plain PixiJS: in turns, each in its own page.
 * @import { Browser } from 'playwright-core'
 * @import { InlineConfig } from 'vite'
 */
import { join } from 'node:path'
import { build, preview } from 'vite'

const ROUNDS = 300
const WARM_UP = 60
const FRAMES = 8

/** @param {number[]} values */
export const median = values => values.sort((a, b) => a - b)[values.length >> 1] ?? Number.NaN

export async function serveBench() {
  /** @type {InlineConfig} */
  const settings = {
    root: import.meta.dirname,
    configFile: false,
    logLevel: 'error',
    build: { outDir: join(import.meta.dirname, '../../.cache/bench'), emptyOutDir: true, target: 'es2022' },
  }
  await build(settings)
  // Only isolated pages get an exact clock.
  const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' }
  return preview({ ...settings, preview: { port: 0, host: '127.0.0.1', headers } })
}

/**
 * @param {Browser} browser
 * @param {string} address
 */
async function openVariant(browser, address) {
  const page = await browser.newPage()
  page.on('pageerror', error => console.error(error))
  await page.goto(address)
  await page.waitForFunction('window.bench')
  return { page, times: /** @type {number[]} */ ([]) }
}

/**
 * Milliseconds that a frame takes on the main thread.
 * @param {Browser} browser
 * @param {string} address
 * @param {string} scene
 */
export async function frameTimes(browser, address, scene) {
  /** @param {string} name */
  const open = name => openVariant(browser, `${address}?scene=${scene}&variant=${name}`)
  const variants = { plain: await open('plain'), moving: await open('moving'), resting: await open('resting') }
  for (let round = -WARM_UP; round < ROUNDS; round++)
    for (const { page, times } of Object.values(variants)) {
      const time = await page.evaluate(frames => window.bench.run(frames), FRAMES)
      if (round >= 0) times.push(time)
    }
  for (const { page } of Object.values(variants)) await page.close()
  const { plain, moving, resting } = variants
  return { plain: median(plain.times), moving: median(moving.times), resting: median(resting.times) }
}
