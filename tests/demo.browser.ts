/*
 * Drives the engine's demo page with fingers, mouse and keyboard, and checks it by colours in
 * screenshots and by values read from the live scene. One page serves all tests, so state carries
 * over: the button's label counts 2 clicks, then 3, then 4, and the order of the tests matters.
 * Tests that resize the page bring it back to 390 x 693 for those after them. The check of the
 * console comes last because complaints gather from the opening on.
 */
import type { JSHandle } from 'playwright-core'
import { afterAll, beforeAll, expect, it } from 'vitest'
import type { Vec } from '../src/engine/geometry.ts'
import { closeServer, type GamePage, openPage, type Spot } from './browser.ts'

let game: GamePage
beforeAll(async () => {
  // Full density, because colours are compared here: one pixel of the screenshot then stands for
  // one CSS pixel.
  game = await openPage('/src/engine/demo/index.html', { density: 1 })
  await game.page.waitForLoadState('networkidle')
  await game.page.waitForTimeout(500)
})
afterAll(async () => {
  await game.close()
  await closeServer()
})

const PAPER = '#fff6dc'
const RED = '#ff0000'

// Looks at three points of each mask: the middle, 25 pixels right and down, and 40 below. The
// second tells an oval from a box: it lies about 35 pixels from the middle, outside a radius of 31
// but within a square that reaches 31 each way.
it('cuts along boxes, shapes, holes and pictures', async () => {
  // Each mask reaches 31 pixels of the page from its middle: so the last point of each lies outside.
  const seen = () =>
    game.colours(
      ...['boxMask', 'holeMask', 'ovalMask', 'artMask'].flatMap((name): Spot[] => [[name], [name, 25, 25], [name, 0, 40]]),
    )
  // The picture along which `artMask` cuts may load a little later.
  await expect.poll(seen, { timeout: 20_000 }).toEqual(
    [
      [RED, RED, PAPER],
      [PAPER, RED, RED],
      [RED, PAPER, PAPER],
      [RED, PAPER, PAPER],
    ].flat(),
  )
})

const clicks = () => game.read(({ find }) => find('button/label').text)

it('moves by itself, and follows fingers', async () => {
  const angle = () => game.read(({ find }) => find('spinner').angle)
  const before = await angle()
  await game.drag('ball', 'gift')
  expect(await game.read(({ find }) => find('title').text)).toBe('进球了！')
  await game.tap('Canvas/button')
  await game.tap('Canvas/button')
  expect(await clicks()).toBe('2 次')
  expect(await angle()).toBeGreaterThan(before)
  // The photo is a small copy of the whole scene: at this point it shows plain paper.
  expect(await game.colours(['photo', 0, 20])).toEqual([PAPER])
})

// A busy machine may spread the path over two frames, and the second one may be too short for both corners.
it('notices the corners of a path that no picture has shown', { retry: 3 }, async () => {
  // Returns a handle and not a value: the listener fills the array later, and `jsonValue` copies
  // it only after the drawing. A plain `evaluate` would bring back the empty array.
  const touched = await game.page.evaluateHandle(() => {
    const { stage, view } = window.game
    const points: Vec[] = []
    stage.top.on('move', point => points.push(view.toPage(point)))
    return points
  })
  // Gives (10, 400), (110, 460) and (10, 520). The first only puts the finger down, so just the
  // other two are expected as moves.
  const path = [10, 110, 10].map((x, i) => ({ x, y: 400 + 60 * i }))
  await game.drawUnseen(...path)
  expect((await touched.jsonValue()).map(({ x, y }) => [Math.round(x), Math.round(y)])).toEqual(
    expect.arrayContaining([
      [110, 460],
      [10, 520],
    ]),
  )
})

/** Waits until the canvas has this height. */
const fits = (height: number) =>
  expect.poll(() => game.page.evaluate(() => document.querySelector('canvas')!.clientHeight), { timeout: 20_000 }).toBe(height)

it('moves nothing away under a finger: a canvas of another size fits once it is lifted, whatever the clock does', async () => {
  const { page } = game
  /** Waits until the canvas could have followed the page, and returns its height. */
  const resize = async (height: number) => {
    await page.setViewportSize({ width: 390, height })
    return page.evaluate(async height => {
      // Counts frames only while the body has the new height, so the canvas gets three frames
      // after the page has changed. A canvas that still has its old height then has stayed on
      // purpose, not for lack of time.
      for (let frames = 0; frames < 3; frames += document.body.clientHeight === height ? 1 : 0)
        await new Promise(requestAnimationFrame)
      return document.querySelector('canvas')!.clientHeight
    }, height)
  }
  // The first case also makes a click, the third since the page was opened, which the end of the
  // test checks.
  const cases: [path: string, end?: 'touchEnd' | 'touchCancel', isFrozen?: boolean][] = [
    ['button'],
    ['ball', 'touchCancel'],
    ['ball', 'touchEnd', true],
  ]
  for (const [path, end, isFrozen = false] of cases) {
    let goOn: JSHandle<() => void> | undefined
    const meanwhile = async () => {
      if (isFrozen) goOn = await page.evaluateHandle(() => window.game.stage.freeze())
      expect(await resize(600)).toBe(693)
    }
    await game.hold(path, meanwhile, end)
    await fits(600)
    // Comes after `fits`, so the canvas has to follow while the stage is still frozen.
    await goOn?.evaluate(goOn => goOn())
    expect(await resize(693)).toBe(693)
  }
  expect(await clicks()).toBe('3 次')
})

it("begins below the phone's camera", async () => {
  const { page } = game
  const session = await page.context().newCDPSession(page)
  const top = () => game.read(({ view, stage }) => view.toPage({ x: 0, y: stage.height }).y)
  await page.setViewportSize({ width: 390, height: 844 })
  await fits(844)
  // The stage is 750 units wide on 390 pixels, so 50 units are 26 pixels and the top lies at 59 -
  // 26 = 33. The second case takes the inset away again.
  for (const [inset, begins] of [
    [59, 59 - (50 * 390) / 750],
    [0, 0],
  ] as const) {
    // Phones may tell it only after the page has its new size.
    await session.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: inset } })
    await expect.poll(top).toBeCloseTo(begins, 0)
  }
  await page.setViewportSize({ width: 390, height: 693 })
  await fits(693)
})

it('keeps the mouse down for as long as Shift is', async () => {
  const { page } = game
  const { x, y } = await game.place('button')
  const state = () => game.read(({ find }) => [find('button').isPressed, find('button/label').text])
  await page.keyboard.down('Shift')
  // Presses and releases at once, yet the button must stay pressed; the click counts only when
  // Shift goes up.
  await page.mouse.click(x, y)
  await expect.poll(state).toEqual([true, '3 次'])
  await page.keyboard.up('Shift')
  await expect.poll(state).toEqual([false, '4 次'])
})

it('survives a lost graphics context', async () => {
  await game.page.evaluate(async () => {
    // A canvas hands out the same context when asked again for the same kind, so this is the one
    // that the game draws with.
    const gl = document.querySelector('canvas')!.getContext('webgl2')!
    const loss = gl.getExtension('WEBGL_lose_context')!
    loss.loseContext()
    // The page learns of the loss by an event, which needs time to arrive before the context is
    // restored.
    await new Promise(done => setTimeout(done, 200))
    loss.restoreContext()
    await new Promise(done => setTimeout(done, 500))
  })
  // The point beside `boxMask` must be paper, so a screen that is red all over would not pass.
  expect(await game.colours(['boxMask'], ['ovalMask'], ['artMask'], ['boxMask', 0, 40])).toEqual([RED, RED, RED, PAPER])
})

it('says nothing on the console', () => expect(game.complaints).toEqual([]))
