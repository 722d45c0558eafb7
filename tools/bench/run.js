/** npm run bench: a line for each figure we watch, the figure last. */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { findChromium, installChromium, installPackages } from '../setup.js'

installPackages()
if (!installChromium()) process.exit(1)
const { chromium } = await import('playwright-core')
const { frameTimes, serveBench } = await import('./frames.js')
const { firstDownload } = await import('./download.js')

const args = ['--no-sandbox', '--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader']
const browser = await chromium.launch({ executablePath: findChromium(), args })
const server = await serveBench()
for (const scene of ['level', 'busy']) {
  const { ours, plain } = await frameTimes(browser, server.resolvedUrls.local[0], scene)
  console.log(`frame ${scene} ${(ours / plain).toFixed(2)}x`)
}
await server.close()

const root = join(import.meta.dirname, '../..')
if (existsSync(join(root, 'dist/index.html'))) {
  const { total, largest } = await firstDownload(browser, root)
  console.log(`first download (${largest.join(', ')}) ${total} KB`)
} else console.log('first download: build the game first')
await browser.close()
process.exit(0)
