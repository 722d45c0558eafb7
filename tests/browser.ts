/** Pages of the game in Chromium: served by vite, touched like a phone, and strict about what the console says. */
import { chromium, type Page } from 'playwright-core'
import { createServer, type ViteDevServer } from 'vite'
import { findChromium } from '../tools/setup.js'

let server: Promise<ViteDevServer> | undefined

function serve() {
  server ??= createServer({ server: { port: 0, hmr: false }, logLevel: 'error' }).then(vite => vite.listen())
  return server
}

export interface PageOptions {
  width?: number
  height?: number
  /** Warnings that belong to the browser and not to the game. */
  ignore?: RegExp
}

export interface GamePage {
  page: Page
  /** What the console complained about so far. */
  complaints: string[]
  close(): Promise<void>
}

/** A phone's page, in CSS pixels; 390 x 693 shows a stage 1334 high, 390 x 867 one of 1667. */
export async function openPage(path: string, { width = 390, height = 693, ignore }: PageOptions = {}): Promise<GamePage> {
  const vite = await serve()
  const args = ['--no-sandbox', '--use-gl=angle', '--use-angle=swiftshader', '--enable-unsafe-swiftshader']
  const browser = await chromium.launch({ executablePath: findChromium(), args })
  const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: 2, hasTouch: true, isMobile: true })
  const page = await context.newPage()
  const complaints: string[] = []
  page.on('pageerror', error => complaints.push(String(error)))
  page.on('console', message => {
    const text = message.text()
    if (!['error', 'warning'].includes(message.type()) || ignore?.test(text) || /GPU stall due to ReadPixels/.test(text)) return
    complaints.push(text)
  })
  await page.goto(new URL(path, vite.resolvedUrls!.local[0]).href)
  return { page, complaints, close: () => browser.close() }
}

export async function closeServer() {
  await (await server)?.close()
  server = undefined
}
