/** Tests the release in dist/, which a plain web server serves from a subfolder of its address. */
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname, join } from 'node:path'
import type { Browser, Page } from 'playwright-core'
import sharp from 'sharp'
import { afterAll, afterEach, beforeAll, expect, it } from 'vitest'
import { withFingerprint } from '../src/engine/browser/fingerprints.ts'
import type { FirstFiles } from '../src/engine/browser/page/firstFiles.ts'
import { bundle, unbundle } from '../src/engine/bundle.ts'
import type { Vec } from '../src/engine/geometry.ts'
import { launchChromium } from '../tools/chromium.js'
import { type Missing, missingFeatures } from '../tools/olderBrowsers/features.js'
import { isComplaint } from './browser.ts'
import { missingNotices } from './notices.ts'

const dist = join(import.meta.dirname, '../dist')
const FOLDER = '/games/class/'
const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
}

/** Buttons, counted from the middle of the screen, with y up. */
const buttons = {
  /** The plus sign beside the keys, and two buttons of the panel that it opens. */
  moreKeys: { x: 47, y: 575 },
  getKey: { x: 0, y: -160 },
  close: { x: 300, y: 193 },
  chapter: { x: -180, y: 300 },
  classroom: { x: -175, y: -547 },
  course: { x: -175, y: 84 },
}

let server: Server
let browser: Browser
const missing: string[] = []
/** Simulates trouble with the server. Returns true if it has answered the request, so that no file is sent. */
let trouble: (path: string, request: IncomingMessage, response: ServerResponse) => boolean = () => false

beforeAll(async () => {
  if (!existsSync(dist)) throw new Error('There is no release: npm run build')
  server = createServer((request, response) => {
    const { url = '' } = request
    const [path = ''] = decodeURIComponent(url).split('?')
    if (trouble(path, request, response)) return
    const file = join(dist, path.endsWith('/') ? `${path.slice(FOLDER.length)}index.html` : path.slice(FOLDER.length))
    const isThere = path.startsWith(FOLDER) && file.startsWith(dist) && existsSync(file) && statSync(file).isFile()
    if (!isThere) missing.push(url)
    response.writeHead(isThere ? 200 : 404, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' })
    response.end(isThere ? readFileSync(file) : undefined)
  })
  // Browsers repeat a request that meets a connection just as the server closes it for being idle: some tests count requests.
  server.keepAliveTimeout = 60_000
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done))
  browser = await launchChromium()
})
afterEach(() => {
  trouble = () => false
})
afterAll(async () => {
  await browser.close()
  server.close()
})

/** A phone that draws few pixels: without a GPU, time goes with them. */
const PHONE = { viewport: { width: 375, height: 667 }, deviceScaleFactor: 0.25 }

/** Opens the release on a phone, without the first tutorial, which would block the buttons. */
async function openRelease(deviceScaleFactor = PHONE.deviceScaleFactor) {
  const page = await browser.newPage({ ...PHONE, deviceScaleFactor })
  await page.addInitScript(() =>
    localStorage.setItem('teacher_gameData', localStorage.getItem('teacher_gameData') ?? '{"guide":["first"]}'),
  )
  return page
}
const address = () => `http://127.0.0.1:${(server.address() as AddressInfo).port}${FOLDER}`
const playable = (page: Page) => page.waitForFunction(() => performance.getEntriesByName('playable').length > 0)
/** Converts a point, counted from the middle of the screen with y up, to the page's pixels. */
const toPage = ({ x, y }: Vec) => ({ x: (375 + x) / 2, y: (667 - y) / 2 })
async function press(page: Page, button: Vec) {
  const { x, y } = toPage(button)
  await page.mouse.click(x, y, { delay: 50 })
}
const saved = (page: Page) => page.evaluate(() => JSON.parse(localStorage.getItem('teacher_gameData') ?? '{}'))
const hasAsked = (page: Page, file: string) =>
  page.evaluate(part => performance.getEntriesByType('resource').some(({ name }) => name.includes(part)), file)
async function takeKeys(page: Page) {
  for (const button of [buttons.moreKeys, buttons.getKey]) await press(page, button)
  return (await saved(page)).keyCount ?? 0
}

it('carries the notices of all whose work is in it', () => {
  expect(missingNotices(dist)).toEqual([])
})

it('has the icons and the picture that shared links and home screens are told of', async () => {
  const page = readFileSync(join(dist, 'index.html'), 'utf8')
  const named = [...page.matchAll(/(?:icon|manifest|og:image)" (?:href|content)="([^"?]+)/g)].map(([, file]) => file!)
  expect(named).toHaveLength(4)
  expect(named.filter(file => !existsSync(join(dist, file)))).toEqual([])
  const { icons } = JSON.parse(readFileSync(join(dist, 'manifest.json'), 'utf8')) as { icons: { src: string; sizes: string }[] }
  const measures = await Promise.all(icons.map(({ src }) => sharp(join(dist, src)).metadata()))
  expect(measures.map(({ width, height }) => `${width}x${height}`)).toEqual(icons.map(({ sizes }) => sizes))
})

it('says so in words where nothing can be drawn', async () => {
  const page = await browser.newPage(PHONE)
  await page.addInitScript(() => Object.assign(HTMLCanvasElement.prototype, { getContext: () => null }))
  await page.goto(address())
  await page.getByText('换一个浏览器试试').waitFor()
  await page.close()
})

it('calls only those browsers too old that cannot read the page, and takes no failing script of an app for its own', async () => {
  const readPage = async (from: string, to: string) => {
    const html = readFileSync(join(dist, 'index.html'), 'utf8').replace(from, () => to)
    trouble = (path, _, response) => path === FOLDER && !!response.setHeader('Content-Type', 'text/html').end(html)
    const page = await browser.newPage(PHONE)
    await page.goto(address(), { waitUntil: 'domcontentloaded' })
    const words = await page.evaluate(() => document.querySelector('#welcome.failed')?.textContent ?? '')
    await page.close()
    return words
  }
  expect(await readPage('window.prefetched =', 'unknown form')).toMatch('太老')
  expect(await readPage('<head>', '<head><script>let logo, code, first, begun, expect</script>')).toBe('')
  const foreign = ['>app.call()', '>Promise.reject(1)', ' src="http://127.0.0.1:1/app.js">'].map(
    script => `<script${script}</script>`,
  )
  expect(await readPage('</p></div>', `</p></div>${foreign.join('')}`)).toBe('')
})

it('boots, sells a key and plays the first level; nothing is missing, nothing complains', async () => {
  const page = await openRelease()
  const complaints: string[] = []
  page.on('pageerror', error => complaints.push(String(error)))
  page.on('console', message => message.type() === 'error' && complaints.push(message.text()))
  await page.goto(address())
  await playable(page)

  await expect.poll(() => takeKeys(page), { timeout: 20_000, interval: 500 }).toBeGreaterThan(2)
  /** Opens a chapter. The sound of joining opponents shows that this has worked. */
  const openChapter = async () => {
    for (const button of [buttons.close, buttons.chapter]) await press(page, button)
    return hasAsked(page, 'sound/pop')
  }
  await expect.poll(openChapter, { timeout: 20_000, interval: 500 }).toBe(true)
  const moveBooks = async () => {
    const [from, to] = [toPage({ x: 5, y: -176 }), toPage({ x: -200, y: -400 })]
    await page.mouse.move(from.x, from.y)
    await page.mouse.down()
    await page.mouse.move(to.x, to.y, { steps: 5 })
    // A finger lifted within the same frame would not have moved.
    await page.evaluate(() => new Promise(done => requestAnimationFrame(done)))
    await page.mouse.up()
    return (await saved(page)).modelInfo?.default ?? 0
  }
  // The first level's books appear only once all opponents are found.
  await expect.poll(moveBooks, { timeout: 60_000, interval: 500 }).toBe(1)
  expect(missing).toEqual([])
  expect(complaints).toEqual([])
}, 120_000)

/** Removes what iPhones of 2020 lack: the unprefixed audio classes, WebGL 2, and WebP, the format of all our pictures. */
function beOldPhone() {
  const { AudioContext: webkitAudioContext, OfflineAudioContext: webkitOfflineAudioContext } = window
  Object.assign(window, { webkitAudioContext, webkitOfflineAudioContext })
  const { decodeAudioData } = BaseAudioContext.prototype
  BaseAudioContext.prototype.decodeAudioData = function (bytes, done, fail) {
    void decodeAudioData.call(this, bytes, done, fail).catch(() => {})
    return undefined as never
  }
  const { getContext } = HTMLCanvasElement.prototype as { getContext(kind: string, options: unknown): unknown }
  Object.assign(HTMLCanvasElement.prototype, {
    getContext(this: HTMLCanvasElement, kind: string, options: unknown) {
      return kind === 'webgl2' ? null : getContext.call(this, kind, options)
    },
  })
  const source = Object.getOwnPropertyDescriptor(HTMLImageElement.prototype, 'src')!
  Object.defineProperty(HTMLImageElement.prototype, 'src', {
    ...source,
    set(address: string) {
      source.set!.call(this, /^blob:|webp$/.test(address) ? 'data:,' : address)
    },
  })
}

/** Removes all that the oldest supported browsers lack, to find out whether a library relies on any of it. */
function forget({ globals, members }: Missing) {
  const all = globalThis as unknown as Record<string, { prototype?: object }>
  for (const [owner, member] of members)
    for (const place of [all[owner], all[owner]?.prototype]) if (place) Reflect.deleteProperty(place, member)
  // Playwright itself needs BigInt.
  for (const name of globals) if (!name.startsWith('Big')) Reflect.deleteProperty(all, name)
}

it('looks the same on a phone of 2020, without WebP, WebGL 2 and all features that are younger, and sounds there', async () => {
  const look = async (page: Page) => {
    await page.goto(address())
    await playable(page)
    await page.waitForLoadState('networkidle')
    await page.waitForTimeout(1000)
    // A picture of the closed chapters' covers only, since nothing moves there.
    const picture = await page.screenshot({ clip: { x: 20, y: 270, width: 330, height: 240 } })
    return sharp(picture).removeAlpha().raw().toBuffer()
  }
  const page = await openRelease(1)
  const now = await look(page)
  await page.close()
  const old = await openRelease(1)
  const complaints: string[] = []
  old.on('console', message => isComplaint(message) && complaints.push(message.text()))
  await old.addInitScript(beOldPhone)
  await old.addInitScript(forget, missingFeatures())
  const then = await look(old)
  const different = now.filter((byte, i) => Math.abs(byte - then[i]!) > 40).length / now.length
  expect(different).toBeLessThan(0.01)
  expect(await hasAsked(old, 'logo.png')).toBe(true)
  const openChapter = async () => {
    await press(old, buttons.chapter)
    return hasAsked(old, 'sound/pop')
  }
  await expect.poll(openChapter, { timeout: 20_000, interval: 500 }).toBe(true)
  expect(complaints).toEqual([])
  await old.close()
}, 120_000)

it('asks at once for what a new player sees first, and for nothing else', async () => {
  const page = await browser.newPage(PHONE)
  await page.goto(address())
  await playable(page)
  const [requested, notWanted] = await page.evaluate(() => {
    const { startTime } = performance.getEntriesByName('playable')[0]!
    const files = performance.getEntriesByType('resource').filter(file => file.startTime < startTime)
    return [files.map(({ name }) => name.slice(location.href.length)), Object.keys(window.prefetched!)]
  })
  const [named, fingerprints] = await page.evaluate(() =>
    ['first-files', 'fingerprints'].map(name => document.querySelector<HTMLMetaElement>(`meta[name=${name}]`)!.content),
  )
  const { code, pictures, forNewPlayers }: FirstFiles = JSON.parse(named!)
  const files = [...code, ...pictures, ...forNewPlayers].map(file => withFingerprint(file, fingerprints))
  const others = requested.filter(file => /webp|list/.test(file) && !file.startsWith('art/logo.webp'))
  expect(others.sort()).toEqual(files.sort())
  expect(notWanted).toEqual([])
  await page.close()
})

it('brings code that failed at first; no browser gets to remember that it failed, and nothing comes twice', async () => {
  const page = await openRelease()
  const requests = new Map<string, string[]>()
  trouble = (path, { headers }, response) => {
    response.setHeader('Cache-Control', 'no-store')
    if (!path.endsWith('.js')) return false
    const file = path.split('/').pop()!
    const before = requests.get(file) ?? []
    requests.set(file, [...before, `${headers['sec-fetch-dest']}`])
    if (requests.size === 1 || before.length > 0) return false
    const code = { 'Content-Type': 'text/javascript' }
    const troubles = [
      () => response.writeHead(503).end(),
      () => response.writeHead(200, { ...code, 'Content-Length': 1000 }).write('let a', () => response.destroy()),
      // Cut off, and called complete.
      () => response.writeHead(200, code).end('let a'),
    ]
    troubles[requests.size % troubles.length]!()
    return true
  }
  await page.goto(address())
  expect(await page.locator('.failed').count()).toBe(0)
  await playable(page)
  await expect.poll(() => takeKeys(page), { timeout: 60_000, interval: 500 }).toBeGreaterThan(2)
  const [first, ...parts] = requests.values()
  expect(first).toEqual(['script'])
  expect(parts.length).toBeGreaterThan(1)
  for (const part of parts) expect(part).toEqual(['empty', 'empty'])
  await page.close()
}, 120_000)

it('gets past a script that hangs, and pages that some network gave instead of code, though the browser has stored them', async () => {
  const page = await openRelease()
  /** What the next requests for the script and for the first chunk get. */
  const answers: Record<string, (undefined | string)[]> = { index: [undefined, '<p>Please log in'], list: ['<p>Please log in'] }
  trouble = (path, _, response) => {
    const left = answers[/(index|list)-.*js$/.exec(path)?.[1] ?? '']
    if (!left?.length) return false
    const answer = left.shift()
    if (answer) response.writeHead(200, { 'Content-Type': 'text/html', 'Cache-Control': 'max-age=600' }).end(answer)
    return true
  }
  await page.goto(address())
  await page.getByText('点击重试').click()
  await playable(page)
  expect(answers).toEqual({ index: [], list: [] })
  await page.close()
}, 120_000)

it('gets past a script that was cut off between two statements, and called complete', async () => {
  const page = await openRelease()
  let isWhole = false
  trouble = (path, _, response) => {
    if (isWhole || !/index-.*js$/.test(path)) return false
    isWhole = true
    const script = readFileSync(join(dist, path.slice(FOLDER.length)), 'utf8')
    const end = script.indexOf(';', script.indexOf('.prefetchAll?.()'))
    response.writeHead(200, { 'Content-Type': 'text/javascript' }).end(script.slice(0, end))
    return true
  }
  await page.goto(address())
  await playable(page)
  await page.close()
}, 120_000)

it('begins anew where another release has taken its files away', async () => {
  const page = await openRelease()
  const now = readFileSync(join(dist, 'index.html'), 'utf8')
  const script = /assets\/index-[\w-]+\.js/.exec(now)![0]
  let visits = 0
  trouble = (path, _, response) => {
    const file = path.slice(FOLDER.length)
    if (file === '' && visits++ === 0)
      response.setHeader('Content-Type', 'text/html').end(now.replace(script, 'assets/index-old.js'))
    else if (file !== 'assets/index-old.js') return false
    else
      response
        .setHeader('Content-Type', 'text/javascript')
        .end(readFileSync(join(dist, script), 'utf8').replaceAll('/list-', '/gone-'))
    return true
  }
  await page.goto(address())
  const retry = async () => {
    await press(page, { x: 0, y: 0 })
    return page.evaluate(() => performance.getEntriesByName('playable').length).catch(() => 0)
  }
  await expect.poll(retry, { timeout: 60_000, interval: 500 }).toBe(1)
  await page.close()
}, 120_000)

it('loads the release that the server has, also after an old answer and where a release was withdrawn', async () => {
  const page = await openRelease()
  // Each page counts as open for longer than the pause after an old answer.
  await page.addInitScript(() => {
    const now = performance.now.bind(performance)
    performance.now = () => now() + 20_000
  })
  const old = readFileSync(join(dist, 'index.html'), 'utf8')
  const script = /assets\/index-[\w-]+\.js/.exec(old)![0]
  const latest = old.replace(script, 'assets/index-latest.js')
  /** The pages that the browser gets: the latest comes late, and is withdrawn at once. */
  const visits = [old, old, latest, old]
  trouble = (path, { headers }, response) => {
    const file = path.slice(FOLDER.length)
    if (file === '') {
      const current = visits.includes(latest) ? latest : old
      const answer = headers['sec-fetch-dest'] === 'document' ? visits.shift() : current
      response.setHeader('Content-Type', 'text/html').end(answer)
    } else if (file === 'assets/index-latest.js')
      response.setHeader('Content-Type', 'text/javascript').end(`import '../${script}'`)
    else if (file.startsWith('assets/popups-') && visits.length > 0) response.writeHead(404).end()
    return response.writableEnded
  }
  await page.goto(address())
  await expect.poll(() => takeKeys(page), { timeout: 100_000, interval: 500 }).toBeGreaterThan(2)
  expect(visits).toEqual([])
  await page.close()
}, 120_000)

/** Like a plain web server, which does not say how long a file may be kept: browsers then guess. */
const letBrowsersGuess = (response: ServerResponse) =>
  response.setHeader('Last-Modified', new Date(Date.now() - 30 * 24 * 3600_000).toUTCString())

it('starts offline again and again, also where a login page has answered for the server', async () => {
  const context = await browser.newContext(PHONE)
  const visit = async (answer: (response: ServerResponse, isPage: boolean) => void) => {
    let isAsked = false
    trouble = (path, _, response) => {
      isAsked ||= path === FOLDER
      letBrowsersGuess(response)
      answer(response, path === FOLDER)
      return response.writableEnded || response.destroyed
    }
    const page = await context.newPage()
    await page.goto(address())
    await playable(page)
    // Also a page from the cache asks the server whether there is a newer one.
    await expect.poll(() => isAsked).toBe(true)
    await page.close()
  }
  await visit(() => {})
  await visit((response, isPage) => {
    if (isPage) response.setHeader('Content-Type', 'text/html').end('<p>Please log in')
  })
  for (let i = 0; i < 3; i++) await visit(response => void response.destroy())
  await context.close()
}, 120_000)

it('shows an update whole where the browser holds the release before, lessons included, and fetches nothing twice', async () => {
  const now = readFileSync(join(dist, 'index.html'), 'utf8')
  const fingerprints = /name="fingerprints" content="(.+?)"/.exec(now)![1]!
  const figures = readdirSync(join(dist, 'art/part')).flatMap(name => (name.endsWith('.bin') ? [`art/part/${name}`] : []))
  const before = figures.reduce((page, file) => page.replaceAll(withFingerprint(file, fingerprints).slice(-4), 'old-'), now)
  /** Simulates a figure's file from an older release: without the arms, lessons cannot be drawn with it. */
  const withoutArms = (file: string) =>
    bundle([...unbundle(new Uint8Array(readFileSync(join(dist, file))))].filter(([part]) => !part.startsWith('arm')))
  let release = before
  const requests: string[] = []
  trouble = (path, { url = '' }, response) => {
    const file = path.slice(FOLDER.length)
    letBrowsersGuess(response)
    if (file === '') response.setHeader('Content-Type', 'text/html').end(release)
    else requests.push(url)
    if (release === before && figures.includes(file)) response.end(withoutArms(file))
    return response.writableEnded
  }

  const context = await browser.newContext(PHONE)
  await context.addInitScript(() => {
    // A save in which the classroom is unlocked.
    const rewardInfo = { default: [-1, -1, -1, -1, -1, -1, 1] }
    const save = { guide: ['first', 'levelClass'], modelInfo: { default: 30 }, rewardInfo }
    localStorage.setItem('teacher_gameData', localStorage.getItem('teacher_gameData') ?? JSON.stringify(save))
  })
  const visit = async () => {
    const page = await context.newPage()
    await page.goto(address())
    await playable(page)
    return page
  }
  const old = await visit()
  await old.evaluate(files => Promise.all(files.map(file => fetch(`${file}?old-`).then(answer => answer.blob()))), figures)
  // If it were closed while it prefetches, the next page would rightly request again what was cut off.
  let known = 0
  const isQuiet = () => {
    const before = known
    known = requests.length
    return known === before
  }
  await expect.poll(isQuiet, { timeout: 60_000, interval: 1000 }).toBe(true)
  await old.close()

  release = now
  const page = await visit()
  const learn = async () => {
    for (const button of [buttons.classroom, buttons.course]) await press(page, button)
    const lessons = await page.evaluate(() => JSON.parse(localStorage.getItem('teacher_classroomData') ?? '{}'))
    return lessons.coursePlayTime?.[1]
  }
  await expect.poll(learn, { timeout: 100_000, interval: 1000 }).toBe(1)
  expect(requests.filter((url, i) => requests.indexOf(url) < i)).toEqual([])
  await context.close()
}, 180_000)
