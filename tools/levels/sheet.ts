/** One picture of many levels: each at its start and solved, side by side; or only the starts, to guess the solutions from. */
import { mkdir } from 'node:fs/promises'
import { dirname } from 'node:path'
import type { Page } from 'playwright-core'
import sharp from 'sharp'
import type { ViteDevServer } from 'vite'
import { CARD, LEVEL_CARD } from '../../src/levels/levelCard.ts'
import { launchChromium } from '../chromium.js'

const SCREEN = { width: 750, height: 1334 }
/** Half as large as it is played: so it is drawn four times as fast. */
const SCALE = 0.5
const WIDTH = CARD.width * SCALE
const HEIGHT = CARD.height * SCALE
const GAP = 12
const PAIRS = 3

/** Levels in one picture, at most: more would be too small to look at. */
const LEVELS = 12

interface Sheet {
  numbers: readonly number[]
  file: string
  /** What is drawn of each level: `places` is its start under a grid of its own coordinates. */
  moments?: 'both' | 'starts' | 'places'
}

/** More levels than fit fill further files: FILE-2.png and so on. */
export async function drawSheets({ numbers, file, moments }: Sheet, server: ViteDevServer) {
  if (!server.resolvedUrls) await server.listen()
  const browser = await launchChromium()
  const page = await browser.newPage({ viewport: SCREEN, deviceScaleFactor: SCALE })
  page.on('pageerror', error => console.log(`  page: ${error.message}`))
  await page.goto(`${server.resolvedUrls?.local[0]}tools/levels/index.html`)
  await page.waitForFunction(() => document.body.dataset.ready, null, { timeout: 120000 })
  await mkdir(dirname(file), { recursive: true })
  for (let i = 0; i < numbers.length; i += LEVELS) {
    const name = i === 0 ? file : file.replace(/(\.\w+)?$/, ending => `-${i / LEVELS + 1}${ending}`)
    await drawSheet({ numbers: numbers.slice(i, i + LEVELS), file: name, moments }, page)
  }
  await browser.close()
}

async function drawSheet({ numbers, file, moments = 'both' }: Sheet, page: Page) {
  const { x, y, width, height } = CARD
  const clip = { x: SCREEN.width / 2 + x, y: SCREEN.height / 2 - y - height, width, height }
  const pictures: Buffer[] = []
  for (const number of numbers) {
    for (const moment of [`open(${number})`, ...(moments === 'both' ? ['solve()'] : [])]) {
      await page.evaluate(moment).catch(error => console.log(`  ${number}: no picture, ${moment}: ${error}`))
      const picture = sharp(await page.screenshot({ clip }))
      pictures.push(await picture.composite(moments === 'places' ? [{ input: Buffer.from(grid()) }] : []).toBuffer())
    }
  }
  const columns = Math.min(moments === 'both' ? PAIRS * 2 : 4, pictures.length)
  const rows = Math.ceil(pictures.length / columns)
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

/** A line for each hundred of the level's coordinates. */
function grid() {
  const label = (x: number, y: number, coordinate: number) =>
    `<text x="${x}" y="${y}" font-size="22" fill="#00f" stroke="#fff" stroke-width="5" paint-order="stroke">${coordinate}</text>`
  const lines = [-3, -2, -1, 0, 1, 2, 3].map(i => i * 100)
  const { x: left, y: foot, width, height } = LEVEL_CARD
  const top = -foot - height
  const down = lines.map(x => `<path d="M${x} ${top}v${height}"/>${label(x + 4, -foot - 6, x)}`)
  const across = [-400, ...lines].map(y => `<path d="M${left} ${-y}h${width}"/>${label(left + 4, -y - 4, y)}`)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="${left} ${top} ${width} ${height}"><g stroke="#00f" stroke-opacity="0.4">${[...down, ...across].join('')}</g></svg>`
}
