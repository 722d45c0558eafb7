/** A sheet of homework on the teacher's desk, and where it has room. Places count from the picture's upper left corner. */
import type { Box } from '../../../engine/index.ts'
import { area, line, put } from '../../svg.ts'
import { randomFor } from '../penPath.ts'

/** The area that can be written on. */
export const SHEET = { left: 34, right: 552, top: 26, bottom: 346 }

const DESK = '#efbf85'
const PAPER = '#fffdf4'
const inks = { green: '#a9d8b4', blue: '#b5d6f0', red: '#e98f80', cross: '#f6c3b8', sums: '#d9ebf7' } as const
export type Ruling = keyof typeof inks

export const rule = (path: string, ink: Ruling, width = 3.2): string => line(path, inks[ink], width)

/** The lines of squared paper for sums: squares of 42, from edge to edge. */
export const sumSquares = (): string => {
  const lines = Array.from({ length: 15 }, (_, i) => `M${10 + i * 42} 0V400M0 ${4 + i * 42}H600`)
  return rule(lines.join(''), 'sums', 2.4)
}

const planks = line('M0 62H580M0 176H580M0 291H580', '#e2ab6c', 4)
/** The sheet's corner that is folded down. */
export const FOLD: Box = { x: 516, y: 14, width: 52, height: 50 }
const corner = area('M520 16L566 16L566 62Z', DESK) + area('M520 16L526 58L566 62Z', '#e9dfc6')

/** The sheet lies a little askew; its lower end is outside the picture. */
export function desk(drawing: string, name: string, folded = false): string {
  const random = randomFor(name)
  const turn = (random() < 0.5 ? -1 : 1) * (0.5 + 0.7 * random())
  const sheet = 'M15 17L566 15L567 420L14 420Z'
  const whole =
    put(area(sheet, '#4a3426', 0.2), 3, 6) +
    area(sheet, PAPER) +
    `<g clip-path="url(#sheet)">${drawing}</g>` +
    (folded ? corner : '')
  const outline = `<clipPath id="sheet"><path d="${sheet}"/></clipPath>`
  return `${outline}<rect width="580" height="356" fill="${DESK}"/>${planks}<g transform="rotate(${turn.toFixed(2)} 290 178)">${whole}</g>`
}

const apart = (a: Box, b: Box) => a.x >= b.x + b.width || b.x >= a.x + a.width || a.y >= b.y + b.height || b.y >= a.y + a.height

/** Drawings may come closer to the edge than words. */
const EDGE = 8

/** The largest free place, at most this high; of equal ones the rightmost, then the lowest. */
export function freePlace(taken: readonly Box[], maxHeight: number, proportion = 1): Box {
  const STEP = 6
  for (let height = maxHeight; height > 40; height -= STEP) {
    const width = height * proportion
    for (let x = SHEET.right + EDGE - width; x >= SHEET.left; x -= STEP)
      for (let y = SHEET.bottom + EDGE - height; y >= SHEET.top - EDGE; y -= STEP) {
        const place = { x, y, width, height }
        if (taken.every(other => apart(place, other))) return place
      }
  }
  throw new Error('There is no room left for a drawing')
}
