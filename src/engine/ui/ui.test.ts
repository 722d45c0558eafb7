/*
 * Drives scroll views, pages, edge keeping, toggles and edit boxes through a simulated stage.
 * Touches enter through `touch`, time passes through `step` and `skip`, and the checks then read
 * offsets, positions and logged callbacks. Timing matters: a scroll view measures its speed once a
 * step, so the same path gives a fling or a standstill depending on the steps between its touches.
 * Each test builds its own stage; the `textFields` hook is shared by the whole module and has to
 * be put back.
 */
import { describe, expect, it } from 'vitest'
import { build, Node, Stage, spec } from '../index.ts'
import { EditBox, keepToEdges, lockButton, pages, scroll, textFields, toggle } from './index.ts'

/** Swipes in `steps` moves, one in each step of the clock. The finger rests before it is lifted, unless it flings. */
function swipe(s: Stage, from: [number, number], by: [number, number], { steps = 10, flings = false, lifts = true } = {}) {
  // Offsets count from the stage's middle, (375, 667), with y growing upwards.
  const at = (i: number): [number, number] => [375 + from[0] + (by[0] * i) / steps, 667 + from[1] + (by[1] * i) / steps]
  s.touch('start', 1, ...at(0))
  s.step()
  for (let i = 1; i <= steps; i++) {
    s.touch('move', 1, ...at(i))
    s.step()
  }
  // The measured speed halves with each step in which the finger rests, so hardly any momentum is
  // left at the release.
  if (!flings) s.skip(0.3)
  if (lifts) s.touch('end', 1, ...at(steps))
  s.step()
}

function list(rows = 20) {
  const s = new Stage()
  const log: string[] = []
  const row = { button: (_: unknown, code?: string) => log.push(`click ${code}`) }
  const { window, content, items } = build(
    {
      window: spec(null, 0, 0, [600, 500], {
        children: {
          content: spec(null, 0, 0, [600, 100 * rows], {
            anchor: [0.5, 1],
            children: { items: Array.from({ length: rows }, (_, i) => spec(null, 0, -50 - 100 * i, [600, 100], row)) },
          }),
        },
      }),
    },
    s.top,
  )
  const view = scroll(window)
  // Repeats in a row are logged once, so the many `scrolling` events of one movement become a
  // single entry and the order can be compared.
  for (const name of ['scrolling', 'scroll-ended', 'bounce-bottom'] as const)
    view.on(name, () => log.at(-1) !== name && log.push(name))
  // The content is built with its top in the window's middle, an offset of -250. The first update
  // clamps the resting offset and so brings it to 0.
  s.step()
  return { s, log, window, content, items, view }
}

describe('a scroll view', () => {
  it('starts at the top, clicks on a tap, and scrolls without a click when the touch moves on', () => {
    const { s, log, items, view } = list()
    expect(view.offset).toBe(0)
    expect(view.range).toBe(1500)
    expect(items[0]!.toWorld().y).toBe(667 + 200)
    // 8 units stay under the 12 at which a touch starts to scroll, so this is still a tap.
    swipe(s, [0, 0], [0, 8])
    expect(log).toEqual(['click undefined'])
    expect(view.offset).toBe(0)
    // Ten moves of 21.2 units. The first passes the threshold and takes hold anew from there, so
    // only the other nine scroll: 190.8.
    swipe(s, [0, -100], [0, 212])
    s.skip(0.2)
    expect(log.slice(1)).toEqual(['scrolling', 'scroll-ended'])
    expect(view.offset).toBeGreaterThan(180)
    expect(view.offset).toBeLessThanOrEqual(212)
  })

  it('glides on after a fling, stops at a touch without clicking, and hides rows far out of sight', () => {
    const { s, log, items, view } = list()
    swipe(s, [0, -100], [0, 200], { steps: 5, flings: true })
    const released = view.offset
    s.skip(0.2)
    expect(view.offset).toBeGreaterThan(released + 200)
    // A touch on gliding content holds it and claims the touch, so no row clicks. Stopping emits
    // nothing by itself; the one `scroll-ended` comes after the release.
    swipe(s, [0, 0], [0, 0])
    const stopped = view.offset
    s.skip(1)
    expect(view.offset).toBeCloseTo(stopped)
    expect(log).toEqual(['scrolling', 'scroll-ended'])
    // Rows stay visible up to 80 units outside the window of 500. Their middles then lie within
    // 500 + 2 * 130 = 760 units, which is room for 7 or 8 rows.
    expect(items.filter(item => item.visible).length).toBeLessThan(9)
    view.offset = 0
    // Setting the offset moves the content at once, but rows are shown again only in an update.
    s.step()
    expect(items[0]!.visible).toBe(true)
  })

  it('springs back from its ends; a listener to `bounce-bottom` may stop it there', () => {
    const { s, log, view } = list(7)
    // The finger pulls 270 units past the top, yet resistance lets the content follow only about
    // 115.
    swipe(s, [0, 0], [0, -300], { lifts: false })
    expect(view.offset).toBeLessThan(-50)
    s.touch('end', 1, 375, 367)
    s.skip(2)
    expect(view.offset).toBe(0)
    expect(log).toEqual(['scrolling', 'scroll-ended'])
    // Setting the offset halts the glide from within its own event, so no `scroll-ended` may
    // follow in the log.
    view.on('bounce-bottom', () => {
      view.offset = 120
      view.enabled = false
    })
    swipe(s, [0, -200], [0, 400])
    s.skip(2)
    expect(view.offset).toBe(120)
    expect(log.slice(2)).toEqual(['scrolling', 'bounce-bottom'])
    swipe(s, [0, 0], [0, -300])
    expect(view.offset).toBe(120)
  })

  it('moves to an offset over time, and keeps its place while rows are added', () => {
    const { s, log, content, view } = list()
    view.scrollTo(9999, 0.5)
    s.skip(1)
    expect(view.offset).toBe(1500)
    expect(log).toEqual(['scrolling', 'scroll-ended'])
    const row = new Node('more')
    Object.assign(row, { width: 600, height: 100 })
    content.add(row)
    content.height += 100
    s.skip(0.1)
    expect(view.offset).toBe(1500)
    expect(view.range).toBe(1600)
  })
})

it('pages turn by swipe, by a pull and by number, one at a time; a list inside still scrolls', () => {
  const s = new Stage()
  const turns: number[] = []
  const page = () => spec(null, 0, 0, [700, 500], { children: { '#inner': spec(null, 0, 0, [300, 300]) } })
  const { book, sheets } = build(
    {
      book: spec(null, 0, 0, [700, 500], {
        children: { body: spec(null, 0, 0, [0, 0], { children: { sheets: [page(), page(), page()] } }) },
      }),
    },
    s.top,
  )
  const view = pages(book)
  view.turned = turned => turns.push(turned)
  // The inner list sits in the second page and covers only its middle 300 units, so the first
  // swipe, 200 above the middle, misses it.
  const rows = sheets[1]!.part('#inner')
  rows.add(new Node('rows')).height = 900
  const inner = scroll(rows)
  const settle = () => s.skip(0.6)
  swipe(s, [0, 200], [-60, 0], { steps: 3, flings: true })
  settle()
  expect(view.page).toBe(1)
  expect(view.offset).toBe(700)
  // Mostly vertical: the pages let go of the finger and the inner list takes it.
  swipe(s, [0, 0], [20, 200])
  settle()
  expect(view.offset).toBe(700)
  expect(inner.offset).toBeGreaterThan(100)
  // Pulls 80 of 700 units, about 0.11 of a page and below 0.3, and rests before lifting, so the
  // page springs back.
  swipe(s, [0, 0], [-100, 0])
  settle()
  expect(view.page).toBe(1)
  swipe(s, [100, 0], [-400, 0])
  settle()
  // Clamped to page 2, which is already current, so `turned` is not called.
  view.turnTo(7)
  view.turnTo(0, 0)
  expect(view.page).toBe(0)
  expect(view.offset).toBe(0)
  expect(turns).toEqual([1, 2, 0])
  // Phones may report a finger more often than the clock steps: a tiny last move must not make the swipe seem too slow.
  const path = [0, 20, 40, 58, 74, 88, 100, 110, 118, 124, 129]
  for (const [i, x] of path.entries()) {
    s.touch(i === 0 ? 'start' : 'move', 1, 500 - x, 667)
    s.step()
  }
  // No step separates this move from the release, so it stays out of the speed. Counting it would
  // drop the speed from about 6.5 to 3.7 units a step, and the pull of 110 units is too short to
  // turn the page.
  s.touch('move', 1, 370, 667)
  s.touch('end', 1, 370, 667)
  settle()
  expect(view.page).toBe(1)
})

it('keeps nodes at the edges when the stage is resized, also while it is frozen, and in a scaled view', () => {
  const s = new Stage()
  const { view, bar, foot } = build(
    {
      view: spec(null, 0, 0, [0, 0], {
        children: { bar: spec(null, 0, 0, [200, 100]), foot: spec(null, 0, 0, [10, 40], { anchor: [0.5, 0] }) },
      }),
    },
    s.top,
  )
  const bars = keepToEdges(bar, { top: 20, left: 30 })
  keepToEdges(foot, { bottom: 0, left: 50, right: 50 })
  // x = 30 + 200 / 2, y = 1334 - 20 - 100 / 2.
  expect(bar.toWorld()).toEqual({ x: 130, y: 1264 })
  expect(foot.toWorld()).toEqual({ x: 375, y: 0 })
  expect(foot.width).toBe(650)
  s.freeze()
  s.resize(1667)
  expect([bar.toWorld().y, foot.toWorld().y]).toEqual([1597, 0])
  view.scale = 0
  bars.margins = { top: 120 }
  bars.align()
  view.scale = 1
  expect(bar.toWorld().y).toBe(1497)
})

it('keeps nodes above a banner, also one that comes while time stands still, or goes while they are hidden', () => {
  const s = new Stage()
  const { foot } = build({ foot: spec(null, 0, 0, [10, 40], { anchor: [0.5, 0] }) }, s.top)
  keepToEdges(foot, { bottom: 5, aboveBanner: true })
  s.freeze()
  s.bannerHeight = 190
  expect(foot.toWorld().y).toBe(195)
  foot.active = false
  s.bannerHeight = 0
  foot.active = true
  expect(foot.toWorld().y).toBe(5)
})

it('toggles at a tap, unless the button is locked', () => {
  const s = new Stage()
  const calls: boolean[] = []
  const { box, mark } = build({ box: spec(null, 0, 0, [100, 100], { children: { mark: spec(null, 0, 0, [50, 50]) } }) }, s.top)
  const tick = toggle(box, false, checked => calls.push(checked))
  const tap = () => swipe(s, [0, 0], [0, 0], { steps: 1, flings: true })
  tap()
  expect(mark.active).toBe(true)
  expect(calls).toEqual([true])
  tick.checked = false
  lockButton(box, 1)
  s.skip(0.5)
  // The shorter lock must not replace the longer one: at 0.9 seconds the tap still fails. Hidden
  // time counts too, or the tap after 1.1 seconds would fail.
  lockButton(box, 0.2)
  box.active = false
  s.skip(0.4)
  box.active = true
  const copy = box.copy()
  tap()
  expect(calls).toEqual([true])
  s.skip(0.2)
  tap()
  expect(calls).toEqual([true, true])
  s.top.add(copy)
  tap()
  // The original is checked by now and would report false; a third true shows that the unchecked
  // copy took the tap.
  expect(calls, 'a copy made meanwhile rests no longer than its model').toEqual([true, true, true])
})

it('limits an edit box to one line and its length, and covers its text field while a tap cannot reach it', () => {
  const s = new Stage()
  const calls: string[] = []
  const { name } = build({ name: spec(null, 0, 0, [300, 80]) }, s.top)
  const edit = name.attach(new EditBox(name, { placeholder: '昵称', maxLength: 4, changed: text => calls.push(text) }))
  expect(edit.label.text).toBe('昵称')
  // The line break becomes a space and the emoji counts as one character, so four remain. The next
  // text is cut to the same four, hence a single call.
  edit.write('小明\n👍很高兴')
  edit.write('小明 👍再见')
  expect(edit.text).toBe('小明 👍')
  expect(edit.label.text).toBe('小明 👍')
  expect(calls).toEqual(['小明 👍'])
  const places: unknown[] = []
  textFields.create = () => ({
    place: (box, isReachable) => places.push([box.x, box.y, isReachable]),
    remove: () => places.push('gone'),
  })
  s.step()
  const veil = s.top.add(new Node('veil'))
  Object.assign(veil, { width: 750, height: 1334, blocks: true })
  s.step()
  edit.isWriting = true
  expect(edit.label.visible, 'the field shows the text').toBe(false)
  name.active = false
  // Cleared before the box is active again, so that neither it nor a later test gets this fake
  // field.
  textFields.create = undefined
  expect(places).toEqual([[225, 627, true], [225, 627, false], 'gone'])
  name.active = true
  expect(edit.label.visible, 'a box that was closed while writing shows its text again').toBe(true)
})
