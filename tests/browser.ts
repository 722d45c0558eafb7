/** Opens the game in Chromium: served by vite, touched like a phone. Records what the console complains about. */
import type { CDPSession, ConsoleMessage, Page } from 'playwright-core'
import sharp from 'sharp'
import type { ViteDevServer } from 'vite'
import type { ConsoleTools } from '../src/engine/draw/console.ts'
import type { Vec } from '../src/engine/geometry.ts'
import { launchChromium } from '../tools/chromium.js'
import { createToolServer } from '../tools/server.js'

/** Messages about the browser itself, which are no fault of the game. */
const CHATTER = /GL Driver Message|Automatic fallback to software WebGL/
export const isComplaint = (message: ConsoleMessage) =>
  ['error', 'warning'].includes(message.type()) && !CHATTER.test(message.text())

const MOVES = 8
/** A finger is lifted, or the phone takes it away: for a call, or a gesture of its own. */
type End = 'touchEnd' | 'touchCancel'
/** Without a GPU a screen can take long to draw. */
const TIMEOUT = 60_000

let server: Promise<ViteDevServer> | undefined

export async function closeServer() {
  await (await server)?.close()
  server = undefined
}

/** The middle of a node, or a point beside it, in CSS pixels. */
export type Spot = [path: string, dx?: number, dy?: number]

export interface PageOptions {
  /** In CSS pixels: 390 x 693 shows a stage 1334 high, 390 x 867 one of 1667. */
  width?: number
  height?: number
  /** Pixels drawn for each CSS pixel. Without a GPU, time goes with them: few do where no test looks at colours. */
  density?: number
  /** What the player had saved before he came, by the names of the records. */
  saved?: Record<string, object>
}

/** Opens a page that has the game's tools as `game`. Nodes are named by their paths. */
export async function openPage(
  path: string,
  { width = 390, height = 693, density = 0.25, saved = {} }: PageOptions = {},
): Promise<GamePage> {
  server ??= createToolServer().then(vite => vite.listen())
  const address = (await server).resolvedUrls!.local[0]
  const browser = await launchChromium()
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: density,
    hasTouch: true,
    isMobile: true,
  })
  context.setDefaultTimeout(TIMEOUT)
  await context.addInitScript(records => {
    for (const [name, record] of Object.entries(records))
      if (!localStorage.getItem(name)) localStorage.setItem(name, JSON.stringify(record))
  }, saved)
  const page = await context.newPage()
  const game = new GamePage(page, await context.newCDPSession(page))
  await page.goto(new URL(path, address).href)
  await page.waitForFunction(() => window.game)
  return game
}

export class GamePage {
  /** What the console complained about so far. */
  readonly complaints: string[] = []

  constructor(
    readonly page: Page,
    private session: CDPSession,
  ) {
    page.on('pageerror', error => this.complaints.push(String(error)))
    page.on('console', message => {
      if (isComplaint(message)) this.complaints.push(message.text())
    })
  }

  /** Runs a function in the page, with the game's tools and `given`: `({ find }) => find('menu/label').text`. */
  async read<T, Given>(look: (tools: ConsoleTools, given: Given) => T, given?: Given) {
    const tools = await this.page.evaluateHandle(() => window.game)
    return tools.evaluate(look as (tools: ConsoleTools, given: unknown) => T, given)
  }

  place = (path: string) => this.read(({ place }, path) => place(path), path)

  private async touch(type: 'touchStart' | 'touchMove' | End, points: Vec[]) {
    await this.session.send('Input.dispatchTouchEvent', { type, touchPoints: points })
    // Waits for a frame, so that the game handles each touch event in a separate step.
    await this.page.evaluate(() => new Promise(done => requestAnimationFrame(done)))
  }

  async tap(path: string) {
    await this.touch('touchStart', [await this.place(path)])
    await this.touch('touchEnd', [])
  }

  async drag(path: string, onto: string, end: End = 'touchEnd') {
    const from = await this.place(path)
    const to = await this.place(onto)
    await this.touch('touchStart', [from])
    for (let i = 1; i <= MOVES; i++) {
      const fraction = i / MOVES
      await this.touch('touchMove', [{ x: from.x + (to.x - from.x) * fraction, y: from.y + (to.y - from.y) * fraction }])
    }
    await this.touch(end, [])
  }

  /** Keeps a finger on a node while something else happens. */
  async hold(path: string, meanwhile: () => Promise<unknown>, end: End = 'touchEnd') {
    await this.touch('touchStart', [await this.place(path)])
    await meanwhile()
    await this.touch(end, [])
  }

  /** Draws through points while the page is too busy to show a frame. */
  async drawUnseen(...points: Vec[]) {
    const busy = this.page.evaluate(() => {
      const end = performance.now() + 400
      while (performance.now() < end);
    })
    // Else the page could see the first touch before it is busy.
    await new Promise(done => setTimeout(done, 100))
    const start = Date.now() / 1000
    const touches = points.map((point, i) => {
      const type = i === 0 ? 'touchStart' : 'touchMove'
      return this.session.send('Input.dispatchTouchEvent', { type, touchPoints: [point], timestamp: start + i / 30 })
    })
    await Promise.all([busy, ...touches])
    await this.touch('touchEnd', [])
  }

  /** Lets seconds of the game pass at once. */
  pass = (seconds: number) =>
    this.read(({ skip, play }, seconds) => {
      skip(seconds)
      play()
    }, seconds)

  /** Waits until a node is shown. Where pictures are drawn slowly, the game's time runs on all the same. */
  async see(path: string) {
    const isThere = (path: string) => {
      try {
        const { skip, play, find } = window.game
        skip(0.1)
        play()
        return find(path).activeInTree
      } catch {
        return false
      }
    }
    await this.page.waitForFunction(isThere, path, { polling: 50 }).catch(() => {
      throw new Error(`"${path}" did not appear`)
    })
  }

  /** Colours of the picture, as '#rrggbb'. */
  async colours(...places: Spot[]) {
    const { data, info } = await sharp(await this.page.screenshot())
      .raw()
      .toBuffer({ resolveWithObject: true })
    const points = await Promise.all(places.map(([path]) => this.place(path)))
    const density = info.width / this.page.viewportSize()!.width
    return places.map(([, dx = 0, dy = 0], i) => {
      const { x, y } = points[i]!
      const index = (Math.round((y + dy) * density) * info.width + Math.round((x + dx) * density)) * info.channels
      return `#${data.subarray(index, index + 3).toString('hex')}`
    })
  }

  close = () => this.page.context().browser()!.close()
}
