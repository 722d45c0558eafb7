/** What the pupil leaves on the paper: words in pen or pencil, and small drawings. */
import type { Box } from '../../../engine/index.ts'
import type { Icon } from '../../names.generated.ts'
import { line, put, rimmed, tidy } from '../../svg.ts'
import { randomFor, svgPath } from '../penPath.ts'

const inks = { pen: '#2b4c9b', pencil: '#55565f' } as const
export type Ink = keyof typeof inks

const escaped = (words: string) => words.replace(/&/g, '&amp;').replace(/</g, '&lt;')

interface Lettering {
  size: number
  /** Which point of the base line is at x, y: its left end, or its middle. */
  anchor?: 'start' | 'middle'
}

/** Printed text. */
export const print = (words: string, x: number, y: number, { size, anchor = 'start' }: Lettering): string =>
  `<text x="${tidy(x)}" y="${tidy(y)}" font-size="${tidy(size)}" text-anchor="${anchor}" fill="#4a3426">${escaped(words)}</text>`

type Handwriting = Lettering & { ink: Ink }

export const write = (words: string, x: number, y: number, { size, ink, anchor = 'start' }: Handwriting): string =>
  `<text font="hand" x="${tidy(x)}" y="${tidy(y)}" font-size="${tidy(size)}" text-anchor="${anchor}" fill="${inks[ink]}" stroke="${inks[ink]}" stroke-width="${tidy(size * 0.02)}">${escaped(words)}</text>`

/** Widths of letters, as fractions of their size; all other characters are as wide as they are high. */
const WIDTHS: readonly [RegExp, number][] = [
  [/[ iljt.,!'I]/, 0.32],
  [/[mwMW]/, 0.85],
  [/[ -~]/, 0.56],
]
/** Punctuation at the end counts half, since its other half is empty. */
const HALF = /[，。！？、：；”]$/
export const widthOf = (words: string, size: number): number =>
  size *
  [...words].reduce(
    (sum, character) => sum + (WIDTHS.find(([sort]) => sort.test(character))?.[1] ?? 1),
    HALF.test(words) ? -0.5 : 0,
  )

/** The largest font size that fits. Throws if it is too small to read on a phone. */
export function sizeFor(rows: readonly string[], width: number, max: number, min: number): number {
  const size = Math.min(max, ...rows.map(row => width / widthOf(row, 1)))
  if (size < min) throw new Error(`"${rows.join('/')}" is too long to be read on a phone`)
  return size
}

/** A wavy line under words. */
export function wave(x: number, y: number, width: number): string {
  const steps = Math.max(4, Math.round(width / 12))
  const points = Array.from({ length: steps * 3 + 1 }, (_, i) => ({
    x: x + (i * width) / (steps * 3),
    y: y + 4 * Math.sin((i * Math.PI) / 3),
  }))
  return line(svgPath(points), '#ff8f33', 5)
}

/** A hasty scribble that crosses out a word. */
export function strike({ x, y, width, height }: Box, ink: Ink = 'pen'): string {
  const random = randomFor(`strike ${x} ${y}`)
  const strokes = Array.from({ length: 4 }, (_, i) => {
    const from = y + height * (0.15 + 0.2 * i + 0.1 * random())
    return `M${tidy(x - 4)} ${tidy(from)}L${tidy(x + width + 4)} ${tidy(from + height * (0.3 * random() - 0.1))}`
  })
  return line(`${strokes.join('')}M${x} ${y + height * 0.9}L${x + width} ${y + height * 0.1}`, inks[ink], 5)
}

const HATCH = -35

/** Bends all outlines a little, and leaves white between the strokes, as a child draws. */
export const sketchFilter = `<filter id="sketch" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB">
<feTurbulence type="fractalNoise" baseFrequency="0.014" numOctaves="1" seed="3"/>
<feDisplacementMap in="SourceGraphic" scale="22" xChannelSelector="R" yChannelSelector="G" result="drawn"/>
<feTurbulence type="fractalNoise" baseFrequency="0.004 0.19" numOctaves="1" seed="8"/>
<feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 9 0 0 0 -5"/>
<feComposite operator="in" in2="drawn" result="gaps"/>
<feComponentTransfer in="gaps" result="pale"><feFuncA type="linear" slope="0.4"/></feComponentTransfer>
<feMerge><feMergeNode in="drawn"/><feMergeNode in="pale"/></feMerge></filter>`

/** Any icon, drawn by the pupil with coloured pencils. */
export function sketch(icon: Icon | (string & {}), { x, y, width, height }: Box): string {
  const [right, low] = [tidy(x + width / 2), tidy(y + height / 2)]
  const drawing = `<use href="icon:${icon}" x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}"/>`
  return `<g transform="translate(${right} ${low}) rotate(${HATCH})" filter="url(#sketch)"><g transform="rotate(${-HATCH})" stroke="#4b3f52" stroke-opacity="0.8" stroke-width="1" stroke-linejoin="round">${drawing}</g></g>`
}

/** An eraser that was just used: its crumbs lie beside it. */
export const eraser = ({ x, y, width }: Box): string =>
  put(
    rimmed('M28 12L82 2L90 38L36 48Z', '#ffffff', '#d9e2ec', 2) +
      rimmed('M28 12L55 7L63 43L36 48Z', '#4fa8dc', '#3b8ec0', 2) +
      line('M8 30l6 -3M2 46l5 2M16 54l5 1', '#8d8794', 4),
    x,
    y,
    { scale: width / 92 },
  )
