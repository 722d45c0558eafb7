import { afterEach, expect, it, vi } from 'vitest'
import { browserEnvironment } from './environment.ts'

afterEach(() => void vi.unstubAllGlobals())

const hide = ['visibilitychange', true] as const
const show = ['visibilitychange', false] as const
const leave = ['pagehide'] as const
const comeBack = ['pageshow'] as const

/** The browser's events, then what two listeners hear: one added before them all, the other after the first event. */
const stories = {
  'looked away from, then closed': [[hide, leave], [false], [false]],
  'left for another page and brought back': [
    [leave, hide, show, comeBack],
    [false, true],
    [false, true],
  ],
  'left and brought back, but shown a moment later': [
    [leave, hide, comeBack, show],
    [false, true],
    [false, true],
  ],
  'looked away from twice': [
    [hide, show, hide],
    [false, true, false],
    [true, false],
  ],
  'left and brought back in Safari before version 14.5': [
    [leave, comeBack, leave],
    [false, true, false],
    [true, false],
  ],
} as const

it.each(Object.entries(stories))('reports once to each listener that the page is %s', (_, [said, first, second]) => {
  const document = Object.assign(new EventTarget(), { hidden: false })
  const window = new EventTarget()
  vi.stubGlobal('document', document)
  vi.stubGlobal('window', window)
  const presence: boolean[][] = [[], []]
  const watch = (i: number) => browserEnvironment.watchPresence(isThere => presence[i]!.push(isThere))
  const stops = [watch(0)]
  for (const [event, hidden = document.hidden] of said) {
    document.hidden = hidden
    const target = event === 'visibilitychange' ? document : window
    target.dispatchEvent(Object.assign(new Event(event), { persisted: true }))
    if (stops.length < 2) stops.push(watch(1))
  }
  expect(presence).toEqual([first, second])
  for (const stop of stops) stop()
  document.hidden = !document.hidden
  document.dispatchEvent(new Event('visibilitychange'))
  expect(presence).toEqual([first, second])
})
