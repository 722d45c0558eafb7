/**
 * Draws the parts of screens: the two pages of tools/ui/index.html.
 * @import { ViteDevServer } from 'vite'
 */
import { launchChromium } from '../chromium.js'

/** @param {ViteDevServer} server It listens already. */
export async function drawParts(server) {
  const browser = await launchChromium()
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } })
  const pictures = []
  for (const search of ['', '?more']) {
    await page.goto(`${server.resolvedUrls?.local[0]}tools/ui/index.html${search}`)
    await page.locator('body[data-shown]').waitFor()
    pictures.push(await page.screenshot())
  }
  await browser.close()
  return pictures
}
