/**
 * npm run bench: prints one measurement a line, its value last.
 * @import { Browser } from 'playwright-core'
 */
import { join } from 'node:path'
import { makeRelease, sizeOf } from '../release.js'
import { installChromium, installPackages, root } from '../setup.js'

installPackages()
if (!installChromium()) process.exit(1)
const { launchChromium } = await import('../chromium.js')
const { frameTimes, median, serveBench } = await import('./frames.js')
const { firstVisit, leastTime } = await import('./boot.js')
const { playMany, replayAll } = await import('./levels.js')

const slowLines = [
  { speed: 1.6e6, delay: 0.15 },
  { speed: 0.7e6, delay: 0.3 },
]

/** @param {number} size */
const kilobytes = size => `${Math.round(size / 1000)} KB`
/**
 * @param {number} value
 * @param {number} base
 */
const ratio = (value, base) => `${(value / base).toFixed(2)}x`

/** @param {Browser} browser */
async function measureRelease(browser) {
  const { seconds, files, size } = await firstVisit(browser, root)
  const largest = files.slice(0, 5).map(file => `${file.path.split('/').pop()} ${kilobytes(file.size)}`)
  console.log(`first download until the chapters show (${files.length} files; ${largest.join(', ')}) ${kilobytes(size)}`)
  console.log(`boot ${seconds.toFixed(1)} s`)
  for (const line of slowLines) {
    const times = []
    for (let i = 0; i < 3; i++) {
      const visit = await firstVisit(browser, root, line)
      times.push(visit.seconds / leastTime(visit.size, line))
    }
    const name = `${line.speed / 1e6} Mbit/s and ${line.delay * 1000} ms`
    console.log(`boot on ${name}, against what its bytes need ${ratio(median(times), 1)}`)
  }
  console.log(`whole release ${(sizeOf(join(root, 'dist')) / 1e6).toFixed(1)} MB`)
}

/** @param {Browser} browser */
async function measureFrames(browser) {
  const server = await serveBench()
  for (const scene of ['level', 'busy']) {
    const { plain, moving, resting } = await frameTimes(browser, `${server.resolvedUrls?.local[0]}`, scene)
    console.log(`frame ${scene}, against plain PixiJS ${ratio(moving, plain)}`)
    console.log(`frame at rest ${scene}, against plain PixiJS moving ${ratio(resting, plain)}`)
  }
  await server.close()
}

/** @param {Browser} browser */
async function measureLevels(browser) {
  const { times, few, many } = await playMany(browser)
  console.log(`next level after the tap ${Math.round(median(times))} ms`)
  console.log(`memory after 50 levels, against 5 ${ratio(many.heap, few.heap)}`)
  console.log(`textures after 50 levels, against 5 ${ratio(many.textures, few.textures)}`)
  const { seconds, count } = await replayAll()
  console.log(`replay of ${count} levels ${seconds.toFixed(1)} s`)
}

if (!(await makeRelease('dist'))) process.exit(1)
const browser = await launchChromium()
try {
  await measureRelease(browser)
  await measureFrames(browser)
  await measureLevels(browser)
} finally {
  await browser.close()
}
process.exit(0)
