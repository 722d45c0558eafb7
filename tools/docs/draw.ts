/** The pictures of the Markdown pages: screens as a phone shows them, a level and its end, and what scenes are made of. */
import { mkdirSync, readFileSync } from 'node:fs'
import { join, relative } from 'node:path'
import sharp, { type Sharp } from 'sharp'
import type { ViteDevServer } from 'vite'
import { poses } from '../../src/art/people/poses.ts'
import { closeServer, type GamePage, openPage } from '../../tests/browser.ts'
import { drawSheets } from '../levels/sheet.ts'
import { paint } from '../pictures/render.ts'
import { compose, figures } from '../pictures/sheets.ts'
import { drawParts } from '../ui/draw.js'

const root = join(import.meta.dirname, '../..')
const folder = join(root, 'docs')
const PHONE = { width: 390, height: 844 }
const GAP = 16
/** Seconds from one frame of a moving picture to the next. */
const PACE = 0.12

const pupils = [1, 3, 9, 5, 6, 7]
/** A player who has got far enough for a full class. */
const saved = {
  teacher_gameData: {
    nickName: '小满',
    loveCount: 58,
    keyCount: 12,
    medalCount: 130,
    guide: ['first', 'start', 'levelClass'],
    modelInfo: { default: 47, show: ['class'] },
    rewardInfo: { default: Array(12).fill(-1) },
  },
  teacher_studentData: {
    getStudentList: Object.fromEntries(pupils.map((id, seatIndex) => [id, { seatIndex }])),
    studentSeatIndexArr: pupils,
  },
}

/**
 * Waits until a node is there, and all that is in sight has loaded and come to rest. Meanwhile the game's time runs as it does for
 * players: it gives up lessons that load for too long.
 */
async function settle(game: GamePage, path: string) {
  const isThere = (path: string) => window.game.stage.top.find(path)?.activeInTree
  await game.page.waitForFunction(isThere, path, { timeout: 180_000 })
  for (let i = 0; i < 4; i++) {
    // Some screens load on in the background.
    await game.page.waitForLoadState('networkidle', { timeout: 20_000 }).catch(() => {})
    await game.pass(1)
    await game.page.waitForTimeout(300)
  }
}

/** `path`: what must be in sight. `act` may then go on playing. */
async function screen(search: string, path: string, act?: (game: GamePage) => Promise<unknown>) {
  const game = await openPage(`/?${search}`, { ...PHONE, density: 1, saved })
  await settle(game, path)
  await act?.(game)
  await game.read(({ skip }) => skip(0.1))
  const shot = await game.page.screenshot()
  await game.close()
  return sharp(shot)
}

async function sideBySide(shots: Sharp[], width: number) {
  const tiles = await Promise.all(shots.map(shot => shot.resize({ width }).png().toBuffer({ resolveWithObject: true })))
  const size = { width: tiles.length * (width + GAP) - GAP, height: Math.max(...tiles.map(({ info }) => info.height)) }
  return sharp({ create: { ...size, channels: 4, background: '#0000' } }).composite(
    tiles.map(({ data }, i) => ({ input: data, left: i * (width + GAP), top: 0 })),
  )
}

const LIST = 'level_view/level_list'
const LEVEL = 'gameView/game_container/nodeContainer/movra_dasp_level1147'
/** The first level from its question to its tick, as a moving picture; a hand stands for the finger. */
async function solving() {
  const game = await openPage('/?level=1147', { ...PHONE, density: 1, saved })
  await settle(game, `${LEVEL}/pile/book`)
  const hand = await paint('guide-hand', 90, 90)
  const { x, y } = await game.place(`${LEVEL}/pile/book`)
  const frames: Buffer[] = []
  const film = async (count: number, reach?: (share: number) => number) => {
    for (let i = 1; i <= count; i++) {
      const left = Math.round(x + (reach?.(i / count) ?? 0))
      if (reach) await game.page.mouse.move(left, y)
      await game.read(({ skip }, seconds) => skip(seconds), PACE)
      const shot = sharp(await game.page.screenshot())
      frames.push(
        await (reach ? shot.composite([{ input: hand, left: left - 10, top: Math.round(y) - 10 }]) : shot).png().toBuffer(),
      )
    }
  }
  await film(6)
  await film(2, () => 0)
  await game.page.mouse.down()
  await film(8, share => -105 * share)
  await game.page.mouse.up()
  await film(19)
  await game.close()
  const small = await Promise.all(frames.map(frame => sharp(frame).resize({ width: 300 }).png().toBuffer()))
  // The joke at the end stands long enough to be read.
  const delay = small.map((_, i) => (i < small.length - 1 ? PACE * 1000 : 2500))
  return sharp(small, { join: { animated: true } }).webp({ delay })
}

const LESSON = 'classroomInitView/classroomView'

/** The same screen on a low phone, a high one and a tablet. */
async function sizes() {
  const shots: Sharp[] = []
  await screen('', LIST, async ({ page, pass }) => {
    for (const [width, height] of [
      [320, 568],
      [390, 844],
      [768, 1024],
    ] as const) {
      await page.setViewportSize({ width, height })
      await page.waitForTimeout(300)
      await pass(0.5)
      shots.push(sharp(await page.screenshot()))
    }
  })
  return sideBySide(shots, 240)
}

async function engine() {
  const game = await openPage('/src/engine/demo/index.html', { density: 1 })
  await settle(game, 'ball')
  const shot = await game.page.screenshot()
  await game.close()
  return sharp(shot)
}

const parts = async (server: ViteDevServer) =>
  sideBySide(
    (await drawParts(server)).map(picture => sharp(picture)),
    360,
  )

async function level(number: number, server: ViteDevServer) {
  const file = join(root, 'out/level.png')
  await drawSheets({ numbers: [number], file }, server)
  return sharp(readFileSync(file))
}

const things = [
  'school-desk',
  'book-pile',
  'homework-sheet',
  'blackboard',
  'apple-tree',
  'sheep-asleep',
  'wolf-in-wool',
  'piggy-bank-broken',
  'bulb-on',
  'roast-duck',
]

const pictures: Record<string, (server: ViteDevServer) => Promise<Sharp>> = {
  chapters: () => screen('', LIST),
  solving,
  lesson: () => screen('lesson=1.1', LESSON),
  'lesson-desk': () => screen('lesson=1.10', LESSON),
  sizes,
  'level-36': server => level(36, server),
  parts,
  engine,
  things: () => compose(things, { cell: 98, columns: 10 }),
  people: () => compose(figures.people.slice(0, 40), { cell: 98, columns: 10 }),
  poses: () => compose(figures.poses, { cell: 98, columns: 10 }, Object.keys(poses)),
  faces: () => compose(figures.faces, { cell: 82, columns: 12 }),
  homework: async () => sharp(await paint('question/yw3', 360, 216)),
}

export async function drawDocs(names: readonly string[], server: ViteDevServer) {
  const unknown = names.find(name => !Object.hasOwn(pictures, name))
  if (unknown) {
    console.error(`There is no picture ${unknown}, only ${Object.keys(pictures).join(', ')}`)
    process.exitCode = 1
    return
  }
  mkdirSync(folder, { recursive: true })
  await server.listen()
  for (const name of names.length > 0 ? names : Object.keys(pictures)) {
    const file = join(folder, `${name}.webp`)
    const { size } = await (await pictures[name]!(server)).webp({ quality: 68 }).toFile(file)
    console.log(`${relative(root, file)}: ${Math.round(size / 1000)} KB`)
  }
  await closeServer()
}
