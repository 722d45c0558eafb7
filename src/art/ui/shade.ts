/** Lighter and darker shades of a colour, and colours for letters that can be read on it. */
import { PAPER } from '../palette.ts'

const parts = (colour: string) => [1, 3, 5].map(index => Number.parseInt(colour.slice(index, index + 2), 16))

export function blend(colour: string, other: string, fraction: number) {
  const to = parts(other)
  const mixed = parts(colour).map((part, i) => Math.round(part + (to[i]! - part) * fraction))
  return `#${mixed.map(part => part.toString(16).padStart(2, '0')).join('')}`
}

/** A darker shade, for lower edges and shaded sides. */
export const darker = (colour: string, fraction = 0.2) => blend(colour, '#321b41', fraction)
export const lighter = (colour: string, fraction = 0.3) => blend(colour, PAPER, fraction)

function brightness(colour: string) {
  const [red, green, blue] = parts(colour).map(part => {
    const fraction = part / 255
    return fraction <= 0.04045 ? fraction / 12.92 : ((fraction + 0.055) / 1.055) ** 2.4
  }) as [number, number, number]
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** How well one colour can be told from another: 1 not at all, 21 black on white. */
export function contrast(one: string, other: string) {
  const [low, high] = [brightness(one), brightness(other)].sort((a, b) => a - b) as [number, number]
  return (high + 0.05) / (low + 0.05)
}

const READABLE = 4.5

/** The rim that makes white letters readable: no darker than it must be. */
export function rimOf(colour: string) {
  let fraction = 0.36
  while (fraction < 1 && contrast(PAPER, darker(colour, fraction)) < READABLE) fraction += 0.02
  return darker(colour, fraction)
}

/** White letters on a coloured ground, as options of `text`. */
export const lettersOn = (colour: string, size: number) => ({
  colour: PAPER,
  outline: rimOf(colour),
  outlineWidth: Math.max(4, Math.round(size * 0.11)),
})
