/** Draws the parts of a homework sheet. Each tells which areas it covers, and at which height the next part may begin. */
import type { Box } from '../../../engine/index.ts'
import { tidy } from '../../svg.ts'
import { type Ink, print, sizeFor, strike, wave, widthOf, write } from './hand.ts'
import { rule, SHEET } from './paper.ts'
import type { Picture, Sheet } from './sheet.ts'

export interface Block {
  svg: string
  taken: readonly Box[]
  end: number
}
/** What the function that draws a part is told about the rest of the sheet. */
export interface Surroundings extends Pick<Sheet, 'ink' | 'paper' | 'shrinking'> {
  picture: Picture
  above?: Block
}
export type DrawPart = (words: string, top: number, around: Surroundings) => Block

export const WIDTH = SHEET.right - SHEET.left
/** From the base line up to the middle of a character, as a fraction of its size. */
const MIDDLE = 0.37
/** Font sizes of printed text. */
const PRINT = 42
const MIN_PRINT = 37
/** Smallest font size of a pupil's writing. */
const MIN_HAND = 61
/** The usual height of a line; lines stand closer where there is too little room. */
const ROW = 94

const boxAt = (x: number, y: number, width: number, height: number): Box => ({ x, y, width, height })

export const frame = ({ x, y, width, height }: Box, round: number, more: string) =>
  `<rect x="${tidy(x)}" y="${tidy(y)}" width="${tidy(width)}" height="${tidy(height)}" rx="${round}" ${more}/>`

export const task: DrawPart = (words, top) => {
  const taken: Box[] = []
  const drawn = words.split('/').map((row, i) => {
    const size = sizeFor([row], WIDTH, PRINT, MIN_PRINT)
    taken.push(boxAt(SHEET.left, top + i * 52, widthOf(row, size), 52))
    return print(row, SHEET.left, top + 40 + i * 52, { size })
  })
  return { svg: drawn.join(''), taken, end: top + 52 * drawn.length + 2 }
}

/** Gap between two cards. */
const GAP = 9

/** Cards stand beside a short task, else below it. */
export const cards: DrawPart = (words, top, { above }) => {
  const beside = above?.taken.at(-1)
  const widths = words.split(' ').map(word => widthOf(word, PRINT) + 18)
  const all = widths.reduce((sum, width) => sum + width + GAP, 0)
  const fits = beside && beside.x + beside.width + all <= SHEET.right
  const y = fits ? beside.y - 4 : top
  let x = fits ? SHEET.right + GAP - all : SHEET.left
  const taken = widths.map(width => {
    x += width + GAP
    return boxAt(x - width - GAP, y, width, 56)
  })
  const drawn = words.split(' ').map((word, i) => {
    const card = taken[i]!
    const ground = frame(card, 10, 'fill="#fff3c4" stroke="#e6a92c" stroke-width="4"')
    return ground + print(word, card.x + card.width / 2, y + 43, { size: PRINT, anchor: 'middle' })
  })
  return { svg: drawn.join(''), taken, end: y + 64 }
}

export const scene: DrawPart = (name, top, { picture }) => {
  const box = boxAt(SHEET.left, top, WIDTH, 190)
  const border = frame(box, 14, 'fill="none" stroke="#4a3426" stroke-width="4"')
  return { svg: picture(`scene/task/${name}`, box.x + WIDTH / 2, top + 95, WIDTH) + border, taken: [box], end: top + 200 }
}

/** Splits a row at its marks: "_" around underlined words, "~" around words that were crossed out. */
const pieces = (row: string) =>
  row
    .split(/(_[^_]+_|~[^~]+~)/)
    .filter(Boolean)
    .map(piece => ({ words: bare(piece), mark: /^[_~]/.exec(piece)?.[0] }))
const bare = (row: string) => row.replace(/[_~]/g, '')

function writing(row: string, x: number, base: number, size: number, ink: Ink): string {
  return pieces(row)
    .map(({ words, mark }) => {
      const from = x
      const width = widthOf(words, size)
      x += width
      const written = write(words, from, base, { size, ink })
      if (mark === '_') return written + wave(from, base + size * 0.2, width)
      if (mark === '~') return written + strike(boxAt(from, base - size * 0.8, width, size * 0.8), ink)
      return written
    })
    .join('')
}

/** Writes characters that get smaller, from the full size to less than half of it. */
function shrinking(row: string, x: number, base: number, size: number, ink: Ink): string {
  const signs = [...row].map((sign, i) => ({ sign, own: size * (1 - (0.6 * i) / (row.length - 1)) }))
  return signs
    .map(({ sign, own }) => {
      x += own * 0.6
      return write(sign, x - own * 0.6, base, { size: own, ink })
    })
    .join('')
}

function ruling(top: number, rowHeight: number, paper: Sheet['paper']): string {
  if (paper === 'sums') return ''
  const from = Array.from({ length: Math.ceil((420 - top) / rowHeight) }, (_, i) => tidy(top + i * rowHeight))
  if (paper !== 'english') return rule(from.map(y => `M18 ${y}H562`).join(''), 'green') + rule('M27 10V400', 'red')
  return (
    rule(from.map(y => `M18 ${y}H562M18 ${y + 33}H562M18 ${y + 99}H562`).join(''), 'blue') +
    rule(from.map(y => `M18 ${y + 66}H562`).join(''), 'red')
  )
}

export const lines: DrawPart = (words, top, { ink = 'pen', paper, shrinking: shrinks }) => {
  const put = shrinks ? shrinking : writing
  const rows = words.split('/')
  const isEnglish = paper === 'english'
  const rowHeight = isEnglish ? 99 : Math.min(shrinks ? 140 : ROW, (SHEET.bottom - top) / rows.length)
  const size = sizeFor(rows.map(bare), WIDTH - 10, isEnglish ? 66 : rowHeight * 0.8, MIN_HAND)
  const base = (i: number) => top + i * rowHeight + (isEnglish ? 66 : rowHeight / 2 + size * MIDDLE)
  return {
    svg: ruling(top, rowHeight, paper) + rows.map((row, i) => put(row, SHEET.left + 8, base(i), size, ink)).join(''),
    taken: rows.map((row, i) => boxAt(SHEET.left, top + i * rowHeight, widthOf(bare(row), size) + 12, rowHeight)),
    end: top + rowHeight * rows.length,
  }
}

const poemBox = (box: Box) => frame(box, 0, 'fill="none" stroke="#a9d8b4" stroke-width="3.5"')
function practiceSquare(box: Box): string {
  const [x, y, half] = [tidy(box.x), tidy(box.y), tidy(box.width / 2)]
  const cross = `M${x + half} ${y}v${2 * half}M${x} ${y + half}h${2 * half}`
  return (
    frame(box, 0, 'fill="#ffffff" stroke="#e98f80" stroke-width="3.5"') +
    `<path d="${cross}" stroke="#f6c3b8" stroke-width="3" stroke-dasharray="9 7"/>`
  )
}

/** What stands in brackets is written by the pupil. */
function cellsOf(row: string) {
  let written = false
  return [...row].flatMap(character => {
    if (!'[]'.includes(character)) return { character, written, widthScale: widthScaleOf(character, written) }
    written = character === '['
    return []
  })
}

/** Printed digits and signs are set close, so that "12" is read as one number. */
function widthScaleOf(character: string, written: boolean) {
  if (character === ' ') return 0.3
  return written || character > '÷' ? 1 : 0.6
}

export const squares: DrawPart = (words, top, { ink = 'pen', paper }) => {
  const rows = words.split('/').map(cellsOf)
  const lengths = rows.map(row => row.reduce((sum, { widthScale }) => sum + widthScale, 0))
  const gap = paper === 'poem' ? 6 : 10
  const size = Math.min(116, (SHEET.bottom - top) / rows.length - gap, ...lengths.map(length => WIDTH / length))
  const taken: Box[] = []
  const drawn = rows.flatMap((row, i) => {
    let x = SHEET.left
    return row.map(({ character, written, widthScale }) => {
      const box = boxAt(x, top + i * (size + gap), size * widthScale, size)
      x += size * widthScale
      if (character === ' ') return ''
      taken.push(box)
      const middle = box.x + box.width / 2
      const square = written ? practiceSquare(box) : ''
      const ground = paper === 'poem' ? poemBox(box) : square
      const sign = written
        ? write(character, middle, box.y + size * (0.5 + 0.86 * MIDDLE), { size: size * 0.86, ink, anchor: 'middle' })
        : print(character, middle, box.y + size * 0.77, { size: size * 0.74, anchor: 'middle' })
      return ground + sign
    })
  })
  return { svg: drawn.join(''), taken, end: top + rows.length * (size + gap) }
}
