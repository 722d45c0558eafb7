/** Puts the parts of a chapter's cover together into one drawing. */
import type { Cover, CoverPart } from '../../src/art/covers/cover.ts'
import { artBox, COVER_SIZE, isPerson } from '../../src/art/index.ts'

/** The width of a place, in its own measure. */
const PLACE_WIDTH = 337.6
/** Of the corners, as the card's frame wants them. */
const ROUND = 18

/** A drawing laid into a box, `more` being further attributes. */
const lay = (svg: string, [x, y, width, height]: readonly number[], more = '') =>
  svg.replace(/<svg\b[^>]*>/, head => {
    const plain = head.replace(/\s(width|height|preserveAspectRatio)="[^"]*"/g, '').slice(0, -1)
    return `${plain} x="${x}" y="${y}" width="${width}" height="${height}" preserveAspectRatio="none"${more}>`
  })

function drawPart({ art, x, y, size, turn = 0, flip, opacity = 1 }: CoverPart, draw: (art: string) => string): string {
  const { width, height, frame } = artBox(art)
  const [boxWidth, boxHeight] = [width * size, height * size]
  // A person stands on its point, a thing lies around it.
  const low = isPerson(art) ? 0 : boxHeight / 2
  const place = [boxWidth * (frame[0] - 0.5), low - boxHeight * (frame[1] + frame[3]), boxWidth * frame[2], boxHeight * frame[3]]
  const drawing = lay(draw(art), place)
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${flip ? -1 : 1} 1)" opacity="${opacity}">${drawing}</g>`
}

export function drawCover({ place, top, near, parts }: Cover, draw: (art: string) => string): string {
  const [width, height] = COVER_SIZE
  const scale = (width / PLACE_WIDTH) * near
  const ground = [(width - PLACE_WIDTH * scale) / 2, -top * scale, PLACE_WIDTH * scale, 380 * scale]
  const drawn = [lay(draw(`place/${place}`), ground), ...parts.map(part => drawPart(part, draw))]
  const corners = `<clipPath id="cover"><rect width="${width}" height="${height}" rx="${ROUND}"/></clipPath>`
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${corners}<g clip-path="url(#cover)">${drawn.join('')}</g></svg>`
}
