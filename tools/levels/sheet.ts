/** One picture of many levels: each at its start and solved, side by side. */
import { mkdir } from 'node:fs/promises'
import { dirname } from 'node:path'
import sharp from 'sharp'
import type { ViteDevServer } from 'vite'
import { launchChromium } from '../chromium.js'

const WIDTH = 300
const HEIGHT = 338
const GAP = 12
const PAIRS = 3

export async function drawSheet(ids: number[], file: string, server: ViteDevServer) {
  await server.listen()
  const browser = await launchChromium()
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } })
  page.on('pageerror', error => console.log(`  page: ${error.message}`))
  const pictures: Buffer[] = []
  for (const id of ids) {
    await page.goto(`${server.resolvedUrls?.local[0]}tools/levels/index.html?level=${id}`)
    for (const moment of ['start', 'solved']) {
      await page
        .waitForFunction(name => document.body.dataset.shown === name, moment, { timeout: 60000 })
        .catch(() => console.log(`  ${id}: no picture, ${moment}`))
      const picture = await page.screenshot({ clip: { x: 24, y: 372, width: 702, height: 790 } })
      pictures.push(await sharp(picture).resize(WIDTH, HEIGHT).png().toBuffer())
      if (moment === 'start') await page.evaluate(() => dispatchEvent(new Event('solve')))
    }
  }
  await browser.close()
  const columns = Math.min(PAIRS, ids.length) * 2
  const rows = Math.ceil(pictures.length / columns)
  await mkdir(dirname(file), { recursive: true })
  await sharp({
    create: { width: columns * (WIDTH + GAP) + GAP, height: rows * (HEIGHT + GAP) + GAP, channels: 3, background: '#92d4f3' },
  })
    .composite(
      pictures.map((input, i) => ({
        input,
        left: GAP + (i % columns) * (WIDTH + GAP),
        top: GAP + Math.floor(i / columns) * (HEIGHT + GAP),
      })),
    )
    .png()
    .toFile(file)
  console.log(`Drawn: ${file}`)
}
