/** Runs what `npm run build -- mini` makes, in a worker that has no page and nothing of a browser. */
import { execFileSync } from 'node:child_process'
import { existsSync, readFileSync, statSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'
import { runInNewContext } from 'node:vm'
import type { Browser, Page } from 'playwright-core'
import { afterAll, beforeAll, expect, it } from 'vitest'
import type { Vec } from '../src/engine/geometry.ts'
import { launchChromium } from '../tools/chromium.js'
import { isComplaint } from './browser.ts'
import { missingNotices } from './notices.ts'

const root = join(import.meta.dirname, '..')
/** Not dist-mini/, which may hold a build that is to be shipped. */
const BUILD = '.cache/mini'
const MEDIA = 'https://media.test'
const folders: Record<string, string> = { mini: BUILD, media: 'dist', tests: 'tests' }
const PAGE =
  '<!doctype html><link rel="icon" href="data:,"><style>body { margin: 0 }</style><canvas style="width: 375px; height: 667px"></canvas>'

// Points are counted from the middle of the screen, y up, as in levels.
const CHAPTER = { x: -180, y: 300 }
/** The button that goes on after a solved level. */
const NEXT = { x: 150, y: -255 }
/** A point of the ground, and the colour seen there in the second level, in which a desk covers it. */
const GROUND = { x: -300, y: -300 }
const DESK = [242, 200, 146]
/** For each level of the first chapter: the button that leads to it, and the drag that solves it. */
const solutions = [
  { button: CHAPTER, from: { x: 5, y: -176 }, to: { x: -200, y: -425 } },
  { button: NEXT, from: { x: 0, y: -195 }, to: { x: -220, y: -195 } },
  { button: NEXT, from: { x: 225, y: -355 }, to: { x: 2, y: -286 } },
]

/** Busy machines draw slowly without a graphics card, and the game's time waits for its pictures. */
const TIMEOUT = { timeout: 120_000, interval: 300 }

interface Report {
  saved: Record<string, string>
  /** How many draw calls the game has made. */
  pictures: number
  sound: string
  /** Addresses of pictures and clips. */
  requests: string[]
  /** The colour seen at `GROUND`. */
  colour: number[]
  /** Functions that the JavaScript engine lacks, written as calls. */
  lacking: string[]
}

let server: Server
let browser: Browser
beforeAll(async () => {
  if (!existsSync(join(root, 'dist'))) throw new Error('There is no release to take the pictures from: npm run build')
  const vite = ['node_modules/vite/bin/vite.js', 'build', '--config', 'vite.mini.config.ts', '--logLevel', 'error']
  execFileSync(process.execPath, [...vite, '--outDir', BUILD], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, NODE_ENV: 'production', VITE_MEDIA: MEDIA },
  })
  server = createServer(({ url = '' }, response) => {
    const [, folder = '', ...path] = decodeURIComponent(url).split('/')
    const file = join(root, folders[folder] ?? 'none', ...path)
    const isThere = existsSync(file) && statSync(file).isFile()
    response.writeHead(isThere || url === '/' ? 200 : 404, {
      'Content-Type': extname(file) === '.js' ? 'text/javascript' : 'text/html',
      // As on hosts, `eval` and the like are forbidden.
      'Content-Security-Policy': "script-src 'self'",
    })
    response.end(isThere ? readFileSync(file) : PAGE)
  })
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done))
  browser = await launchChromium()
})
afterAll(async () => {
  await browser.close()
  server.close()
})

async function openHost(page: Page) {
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/`)
  const language = runInNewContext('Object.getOwnPropertyNames(globalThis)') as string[]
  await page.evaluate(names => {
    const worker = new Worker('/tests/hostWorker.js')
    worker.onerror = event => console.error(event.message)
    const screen = document.querySelector('canvas')!.transferControlToOffscreen()
    const size = { windowWidth: 375, windowHeight: 667, pixelRatio: 0.25 }
    worker.postMessage({ start: { screen, size, language: names } }, [screen])
    Object.assign(globalThis, { worker })
  }, language)
  const tell = (word: string, payload?: unknown) =>
    page.evaluate(message => (globalThis as unknown as { worker: Worker }).worker.postMessage(message), { word, payload })
  const touch = (word: string, { x, y }: Vec) =>
    tell(word, { changedTouches: [{ identifier: 0, clientX: (375 + x) / 2, clientY: (667 - y) / 2 }] })

  return {
    tell,
    report: () =>
      page.evaluate(
        place =>
          new Promise<Report>(done => {
            const { worker } = globalThis as unknown as { worker: Worker }
            worker.addEventListener('message', ({ data }) => done(data), { once: true })
            worker.postMessage({ question: place })
          }),
        [(375 + GROUND.x) / 750, (667 + GROUND.y) / 1334],
      ),
    async drag(from: Vec, to = from) {
      await touch('onTouchStart', from)
      for (const fraction of [0.25, 0.5, 0.75, 1]) {
        await touch('onTouchMove', { x: from.x + (to.x - from.x) * fraction, y: from.y + (to.y - from.y) * fraction })
        await page.waitForTimeout(30)
      }
      await touch('onTouchEnd', to)
    },
  }
}

it('carries the notices of all whose work is in it', () => {
  expect(missingNotices(join(root, BUILD))).toEqual([])
})

it('plays the first chapter without a page; put away, it stands still', async () => {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 }, deviceScaleFactor: 0.25 })
  const complaints: string[] = []
  page.on('console', message => isComplaint(message) && complaints.push(message.text()))
  const host = await openHost(page)
  const passed = async () => JSON.parse((await host.report()).saved.teacher_gameData ?? '{}').modelInfo?.default ?? 0

  const solve = async (level: number) => {
    const { button, from, to } = solutions[level]!
    const attempt = async () => {
      await host.drag(button)
      await host.drag(from, to)
      return passed()
    }
    await expect.poll(attempt, TIMEOUT).toBe(level + 1)
  }

  await solve(0)
  const goOn = async () => {
    await host.drag(NEXT)
    return (await host.report()).colour
  }
  await expect.poll(goOn, TIMEOUT).toEqual(DESK)

  await host.tell('onHide')
  const { pictures, sound } = await host.report()
  await page.waitForTimeout(1000)
  expect(sound).toBe('suspended')
  expect((await host.report()).pictures).toBe(pictures)
  await host.tell('onShow')
  await expect.poll(async () => (await host.report()).pictures, TIMEOUT).toBeGreaterThan(pictures)
  expect((await host.report()).sound).toBe('running')

  await solve(1)
  await solve(2)
  const { requests, lacking } = await host.report()
  const code = readFileSync(join(root, BUILD, 'game.js'), 'utf8')
  expect(lacking.length > 0).toBe(true)
  expect(lacking.filter(call => code.includes(call))).toEqual([])
  expect(complaints).toEqual([])
  expect(requests.filter(address => !address.startsWith(`${MEDIA}/`))).toEqual([])
}, 400_000)
