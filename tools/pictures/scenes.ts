/** Puts the parts of a composed scene together into one drawing. */
import { artBox, isPerson, SCENE_SIZES, type SceneKind } from '../../src/art/index.ts'
import type { Composition, Ground, Part } from '../../src/art/scenes/compose.ts'
import { darker, lighter } from '../../src/art/ui/shade.ts'

type Draw = (art: string) => string

/** The width of a background in its own units, and how much of its top is cut off unless told otherwise. */
const PLACE_WIDTH = 337.6
const PLACE_TOP = 96

/** The outline of each kind of scene: its corners fit the frame in which it is shown. */
const outlines: { [kind in SceneKind]: (width: number, height: number) => string } = {
  cover: (width, height) => `<rect width="${width}" height="${height}" rx="18"/>`,
  head: (width, height) => `<rect width="${width}" height="${height + 40}" rx="40"/>`,
  bust: (width, height) => `<path d="M0 0H${width}V${height}H34Q0 ${height} 0 ${height - 34}Z"/>`,
  task: (width, height) => `<rect width="${width}" height="${height}" rx="14"/>`,
}

/** Places a drawing in a box, which it fills. */
const lay = (svg: string, [x, y, width, height]: readonly number[]) =>
  svg.replace(/<svg\b[^>]*>/, head => {
    const plain = head.replace(/\s(width|height|preserveAspectRatio)="[^"]*"/g, '').slice(0, -1)
    return `${plain} x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="none">`
  })

export function drawPart({ art, x, y, size, turn = 0, flip, opacity = 1 }: Part, draw: Draw): string {
  const { width, height, extent } = artBox(art)
  const [boxWidth, boxHeight] = [width * size, height * size]
  // A person's feet stand at x, y; of a thing, the middle lies there.
  const low = isPerson(art) && !art.startsWith('head/') ? 0 : boxHeight / 2
  const place = [
    boxWidth * (extent[0] - 0.5),
    low - boxHeight * (extent[1] + extent[3]),
    boxWidth * extent[2],
    boxHeight * extent[3],
  ]
  const drawing = lay(draw(art), place)
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${flip ? -1 : 1} 1)" opacity="${opacity}">${drawing}</g>`
}

function rays(colour: string, width: number, height: number): string {
  const far = width
  const beams = Array.from({ length: 14 }, (_, i) => {
    const [a, b] = [(i * Math.PI) / 7, ((i + 0.5) * Math.PI) / 7]
    const tip = (angle: number) => `${width / 2 + far * Math.cos(angle)} ${height * 0.62 + far * Math.sin(angle)}`
    return `M${width / 2} ${height * 0.62}L${tip(a)}L${tip(b)}Z`
  })
  return `<rect width="${width}" height="${height}" fill="${darker(colour, 0.1)}"/><path d="${beams.join('')}" fill="${lighter(colour, 0.12)}"/>`
}

function drawGround(ground: Ground, width: number, height: number, draw: Draw): string {
  if (!ground) return ''
  if (typeof ground === 'string' && ground.startsWith('#')) return rays(ground, width, height)
  const [place, top] = typeof ground === 'string' ? [ground, PLACE_TOP] : ground
  const scale = width / PLACE_WIDTH
  return lay(draw(`place/${place}`), [0, -top * scale, width, 380 * scale])
}

export function drawScene({ kind, ground, parts }: Composition, draw: Draw): string {
  const [width, height] = SCENE_SIZES[kind]
  const drawn = drawGround(ground, width, height, draw) + parts.map(part => drawPart(part, draw)).join('')
  const outline = `<clipPath id="scene">${outlines[kind](width, height)}</clipPath>`
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${outline}<g clip-path="url(#scene)">${drawn}</g></svg>`
}
