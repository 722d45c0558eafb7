/** Lighter and darker kin of a colour. */

const parts = (colour: string) => [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16))

export function blend(colour: string, other: string, share: number) {
  const to = parts(other)
  const mixed = parts(colour).map((part, i) => Math.round(part + (to[i]! - part) * share))
  return `#${mixed.map(part => part.toString(16).padStart(2, '0')).join('')}`
}

/** Feet and shaded sides. */
export const darker = (colour: string, share = 0.2) => blend(colour, '#321b41', share)
/** The rim that makes white letters readable. */
export const rimOf = (colour: string) => blend(colour, '#2a1408', 0.42)
