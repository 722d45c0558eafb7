/** Finds drawings that run out of their picture: they look sliced there. */
import sharp from 'sharp'
import { draw, drawnSize } from './draw.ts'
import { fitted } from './render.ts'

/** Draws at 100 pixels with a margin of 2. Only what reaches the margin's outer pixel counts as cut off: less is not seen. */
const SIZE = 100
const MARGIN = 2

/** Pictures that fill their frame, which cuts them off on purpose. */
const isFramed = (art: string) => /^(place|scene|question)\//.test(art)

export async function cutSides(art: string): Promise<string[]> {
  if (isFramed(art)) return []
  const sizes = drawnSize(art, 1)
  const [width = 1, height = 1] = sizes.map(side => Math.ceil((side * SIZE) / Math.max(...sizes)))
  const withMargin = draw(art).replace(/viewBox="([^"]+)"/, (_, box: string) => {
    const [x = 0, y = 0, boxWidth = 0, boxHeight = 0] = box
      .trim()
      .split(/[\s,]+/)
      .map(Number)
    const [besideX, besideY] = [(MARGIN * boxWidth) / width, (MARGIN * boxHeight) / height]
    return `viewBox="${x - besideX} ${y - besideY} ${boxWidth + 2 * besideX} ${boxHeight + 2 * besideY}"`
  })
  const { data, info } = await sharp(Buffer.from(fitted(withMargin, width + 2 * MARGIN, height + 2 * MARGIN)))
    .ensureAlpha()
    .extractChannel(3)
    .raw()
    .toBuffer({ resolveWithObject: true })
  const solid = (x: number, y: number) => data[y * info.width + x]! > 20
  const across = (y: number) => Array.from({ length: info.width }, (_, x) => solid(x, y)).includes(true)
  const down = (x: number) => Array.from({ length: info.height }, (_, y) => solid(x, y)).includes(true)
  const sides = { top: across(0), bottom: across(info.height - 1), left: down(0), right: down(info.width - 1) }
  return Object.entries(sides).flatMap(([side, isCut]) => (isCut ? `"${art}" is cut at its ${side}` : []))
}
