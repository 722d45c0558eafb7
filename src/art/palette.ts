/** The colours that the whole game shares. */
export const INK = '#4a3426'
/**
 * Paper and WRONG and the other colours here are plain six-digit hex strings.
 */
export const PAPER = '#ffffff'
export const SOFT_INK = '#7a5a3c'
export const CREAM = '#fff6dc'
export const INSET = '#ffeab8'
export const BADGE = '#ffd75e'
export const RIGHT = '#2fc46a'
export const WRONG = '#f4454f'
export const DIM = '#2b1c3d'

export const grounds = { play: '#92d4f3', playStripe: '#9ad9f6', list: '#ffe9b8', listDot: '#ffdf9a' } as const

/**
 * Keys and values stay literal through `as const`; ButtonColour is read off the keys.
 */
export const buttons = {
  go: '#43c463',
  hint: '#ffa51f',
  restart: '#61b8f0',
  skip: '#f2697c',
  back: '#b7a08d',
  video: '#8f7bea',
  ribbon: '#ff7a59',
} as const
/**
 * Grows with the table above: a key added there is accepted here at once.
 */
export type ButtonColour = keyof typeof buttons
