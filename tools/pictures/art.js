/** Contact sheets into out/: of all our drawings, or the named ones. `questions [jgw | yw12 …]`: the lessons' pictures. */
import { join } from 'node:path'
import { installChromium, installPackages } from '../setup.js'

installPackages()
const { createServer } = await import('vite')
const names = process.argv.slice(2)
const server = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false, watch: null }, logLevel: 'error' })

async function drawParts() {
  const { launchChromium } = await import('../chromium.js')
  await server.listen()
  const browser = await launchChromium()
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } })
  for (const [file, search] of Object.entries({ 'ui-1.png': '', 'ui-2.png': '?more' })) {
    await page.goto(`${server.resolvedUrls?.local[0]}tools/ui/index.html${search}`)
    await page.locator('body[data-shown]').waitFor()
    await page.screenshot({ path: join('out', file) })
    console.log(`out/${file}: parts of screens`)
  }
  await browser.close()
}

try {
  const { drawSheets } = await server.ssrLoadModule('/tools/pictures/sheets.ts')
  await drawSheets(names)
  if (names.length === 0 && installChromium()) await drawParts()
} finally {
  await server.close()
}
