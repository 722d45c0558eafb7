/** Puts small pictures together on one sheet, in PixiJS's format. */
import sharp from 'sharp'
import { LOSSLESS, paint, pixelSize } from './render.ts'

const SHEET_WIDTH = 1024
const GAP = 2

export async function atlas(sizes: ReadonlyMap<string, number>, image: string): Promise<{ json: string; picture: Buffer }> {
  // Tallest first: the first picture of a row sets the row's height, and those after it waste
  // little room below them.
  const pictures = [...sizes].map(([art, size]) => ({ art, box: pixelSize(art, size) })).sort((a, b) => b.box[1] - a.box[1])
  let [x, y, rowHeight] = [GAP, GAP, 0]
  const placed = pictures.map(({ art, box: [w, h] }) => {
    // The position carries over from picture to picture, so this must run in sorted order. At x =
    // 1000 a picture 30 wide would need 1032 pixels, so it starts a new row at x = 2.
    if (x + w + GAP > SHEET_WIDTH) [x, y, rowHeight] = [GAP, y + rowHeight + GAP, 0]
    const frame = { x, y, w, h }
    x += w + GAP
    rowHeight = Math.max(rowHeight, h)
    return { art, frame }
  })
  const size = { w: SHEET_WIDTH, h: y + rowHeight + GAP }
  const layers = placed.map(async ({ art, frame }) => ({
    input: await paint(art, frame.w, frame.h),
    left: frame.x,
    top: frame.y,
  }))
  const sheet = sharp({ create: { width: size.w, height: size.h, channels: 4, background: '#0000' } }).composite(
    await Promise.all(layers),
  )
  // Pictures are stored whole and upright, so source size and frame size agree and nothing has to
  // be shifted back.
  const frames = Object.fromEntries(
    placed.map(({ art, frame: { x, y, w, h } }) => [
      art,
      { frame: { x, y, w, h }, sourceSize: { w, h }, spriteSourceSize: { x: 0, y: 0, w, h }, rotated: false, trimmed: false },
    ]),
  )
  return {
    json: JSON.stringify({ frames, meta: { image, size, scale: '1' } }),
    picture: await sheet.webp(LOSSLESS).toBuffer(),
  }
}
