/** Small helpers that write SVG text. */
export type Point = readonly [x: number, y: number]

export const tidy = (value: number): number => Math.round(value * 10) / 10 + 0

const opacityOf = (opacity?: number) => (opacity === undefined ? '' : ` opacity="${opacity}"`)

export const area = (path: string, fill: string, opacity?: number): string =>
  `<path d="${path}" fill="${fill}"${opacityOf(opacity)}/>`

export const line = (path: string, colour: string, width = 2, opacity?: number): string =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${tidy(width)}" stroke-linecap="round" stroke-linejoin="round"${opacityOf(opacity)}/>`

/** An area with a rim of its own. */
export const rimmed = (path: string, fill: string, rim: string, width: number): string =>
  `<path d="${path}" fill="${fill}" stroke="${rim}" stroke-width="${width}" stroke-linejoin="round"/>`

export const oval = (x: number, y: number, radiusX: number, radiusY: number, fill: string, opacity?: number): string =>
  `<ellipse cx="${tidy(x)}" cy="${tidy(y)}" rx="${tidy(radiusX)}" ry="${tidy(radiusY)}" fill="${fill}"${opacityOf(opacity)}/>`

export const dot = (x: number, y: number, radius: number, fill: string, opacity?: number): string =>
  `<circle cx="${tidy(x)}" cy="${tidy(y)}" r="${radius}" fill="${fill}"${opacityOf(opacity)}/>`

export const box = (x: number, y: number, width: number, height: number, fill: string, round = 0): string =>
  `<rect x="${tidy(x)}" y="${tidy(y)}" width="${tidy(width)}" height="${tidy(height)}" fill="${fill}"${round ? ` rx="${round}"` : ''}/>`

interface PutOptions {
  /** Degrees, clockwise. */
  turn?: number
  /** One number for both axes, or one for each. */
  scale?: number | Point
}

/** Moves a drawing, then turns and scales it around its own zero point. */
export function put(svg: string, x: number, y: number, { turn = 0, scale = 1 }: PutOptions = {}): string {
  if (!svg) return ''
  const [scaleX, scaleY] = typeof scale === 'number' ? [scale, scale] : scale
  const steps = [
    x || y ? `translate(${tidy(x)} ${tidy(y)})` : '',
    turn ? `rotate(${tidy(turn)})` : '',
    scaleX !== 1 || scaleY !== 1 ? `scale(${+scaleX.toFixed(3)} ${+scaleY.toFixed(3)})` : '',
  ].filter(Boolean)
  return steps.length ? `<g transform="${steps.join(' ')}">${svg}</g>` : svg
}

/** One drawing for each entry of the list. */
export const each = <const T>(list: readonly T[], draw: (one: T, index: number) => string): string => list.map(draw).join('')

/** A drawing and its mirror image. */
export const both = (svg: string): string => svg + put(svg, 0, 0, { scale: [-1, 1] })
