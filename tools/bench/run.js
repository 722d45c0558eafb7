/** npm run bench: prints one measurement a line, its value last. */
import { join } from 'node:path'
import { makeRelease, sizeOf } from '../release.js'
import { installChromium, installPackages, root } from '../setup.js'

installPackages()
if (!installChromium()) process.exit(1)
const { launchChromium } = await import('../chromium.js')
const { frameTimes, median, serveBench } = await import('./frames.js')
const { firstVisit } = await import('./boot.js')
const { playMany, replayAll } = await import('./levels.js')

const kilobytes = size => `${Math.round(size / 1000)} KB`
/** Slow networks: bits a second, and seconds until an answer. */
const lines = [
  [1.6e6, 0.15],
  [0.7e6, 0.3],
]
const ratio = (value, base) => `${(value / base).toFixed(2)}x`

if (!makeRelease('dist')) process.exit(1)
const browser = await launchChromium()
try {
  const { seconds, files, size } = await firstVisit(browser, root)
  const largest = files.slice(0, 5).map(file => `${file.path.split('/').pop()} ${kilobytes(file.size)}`)
  console.log(`first download until the chapters show (${files.length} files; ${largest.join(', ')}) ${kilobytes(size)}`)
  console.log(`boot ${seconds.toFixed(1)} s`)
  for (const [speed, delay] of lines) {
    const visits = []
    for (let i = 0; i < 3; i++) visits.push(await firstVisit(browser, root, { speed, delay }))
    const slow = median(visits.map(visit => visit.seconds / visit.least))
    console.log(`boot on ${speed / 1e6} Mbit/s and ${delay * 1000} ms, against what its bytes need ${ratio(slow, 1)}`)
  }
  console.log(`whole release ${(sizeOf(join(root, 'dist')) / 1e6).toFixed(1)} MB`)

  const server = await serveBench()
  for (const scene of ['level', 'busy']) {
    const { plain, moving, resting } = await frameTimes(browser, server.resolvedUrls.local[0], scene)
    console.log(`frame ${scene}, against plain PixiJS ${ratio(moving, plain)}`)
    console.log(`frame at rest ${scene}, against plain PixiJS moving ${ratio(resting, plain)}`)
  }
  await server.close()

  const { times, many: memories } = await playMany(browser, root)
  const { few, many } = memories
  console.log(`next level after the tap ${Math.round(median(times))} ms`)
  console.log(`memory after 50 levels, against 5 ${ratio(many.heap, few.heap)}`)
  console.log(`textures after 50 levels, against 5 ${ratio(many.textures, few.textures)}`)
  const replay = await replayAll(root)
  console.log(`replay of ${replay.count} levels ${replay.seconds.toFixed(1)} s`)
} finally {
  await browser.close()
}
process.exit(0)
