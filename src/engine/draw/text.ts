/** Draws texts: once into a texture, at the screen's resolution, and again only when the look changes. */
import { CanvasSource, Texture } from 'pixi.js'
import { environment } from '../environment.ts'
import type { Text } from '../look.ts'
import type { Node } from '../node.ts'
import { type Drawing, fontFamilies, screen } from './drawing.ts'
import { PlacedSprite } from './placed.ts'
import { type Piece, textPieces } from './richText.ts'

/** Pixels: some GPUs take no larger textures. */
const LARGEST = 4096
/** From the middle of a line down to its baseline, as a fraction of the text size. */
const BASELINE = 0.36

export class TextDrawing implements Drawing<Text> {
  readonly object = new PlacedSprite()
  tick = null
  private look: Text | null = null
  private ratio = 0
  private fonts = 0
  private layout: Layout = { pieces: [], width: 0, height: 0, margin: 0 }

  show(look: Text, node: Node) {
    const ratio = screen.pixelRatio * sharpness(node)
    if (look !== this.look || ratio !== this.ratio || screen.loadedFonts !== this.fonts) this.write(look, ratio)
    const { width, height, margin } = this.layout
    const box = node.ownBox
    const left = box.x + indent(look, box.width - width)
    const top = -(box.y + box.height / 2) - height / 2
    this.object.put(left - margin, top - margin, width + 2 * margin, height + 2 * margin)
    this.object.tint = node.tint
  }

  private write(look: Text, ratio: number) {
    this.look = look
    this.ratio = ratio
    this.fonts = screen.loadedFonts
    this.layout = layOut(look)
    this.object.texture.destroy(true)
    this.object.texture = new Texture({ source: new CanvasSource({ resource: drawText(this.layout, ratio), resolution: 1 }) })
  }

  destroy() {
    const { texture } = this.object
    this.object.destroy()
    if (texture !== Texture.EMPTY) texture.destroy(true)
  }
}

interface Layout {
  pieces: PlacedPiece[]
  /** The text's own size, without the margin that its outlines need on all sides. */
  width: number
  height: number
  margin: number
}

/** `x`, `y`: the beginning of the piece's baseline, from the upper left corner of the margin. */
type PlacedPiece = Piece & { font: string; x: number; y: number; width: number }

let ruler: CanvasRenderingContext2D | null = null

function layOut(look: Text): Layout {
  const { size, wrap = 0, lineHeight = size * 1.25 } = look
  const family = look.font ?? (fontFamilies.join() || 'sans-serif')
  const lines = textPieces(look).map(pieces => {
    const measured = pieces.map(piece => measure(piece, family))
    return { pieces: measured, width: measured.reduce((sum, { width }) => sum + width, 0) }
  })
  const width = Math.max(wrap, ...lines.map(line => line.width))
  const outlines = lines.flatMap(({ pieces }) => pieces.map(({ outlineWidth }) => outlineWidth))
  const margin = 2 + Math.ceil(Math.max(size * 0.2, ...outlines))
  const pieces = lines.flatMap((line, i) => {
    let end = margin + indent(look, width - line.width)
    return line.pieces.map((piece): PlacedPiece => {
      const x = end
      end += piece.width
      return { ...piece, x, y: margin + (i + 0.5) * lineHeight + piece.size * BASELINE }
    })
  })
  return { pieces, width, height: lines.length * lineHeight, margin }
}

function measure(piece: Piece, family: string) {
  const { text, size, bold, italic } = piece
  const font = `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size}px ${family}, sans-serif`
  ruler ??= environment.makeCanvas().getContext('2d')!
  ruler.font = font
  return { ...piece, font, width: ruler.measureText(text).width }
}

/** How far a line is moved to the right if its room is wider by `spare`. */
function indent({ align }: Text, spare: number) {
  if (align === 'left') return 0
  return align === 'right' ? spare : spare / 2
}

function drawText({ pieces, width, height, margin }: Layout, ratio: number) {
  const [fullWidth, fullHeight] = [width + 2 * margin, height + 2 * margin]
  const scale = Math.min(ratio, LARGEST / fullWidth, LARGEST / fullHeight)
  const canvas = environment.makeCanvas()
  canvas.width = Math.ceil(fullWidth * scale)
  canvas.height = Math.ceil(fullHeight * scale)
  const context = canvas.getContext('2d')!
  context.scale(canvas.width / fullWidth, canvas.height / fullHeight)
  context.lineJoin = 'round'
  // Draws all outlines first, so that none covers the letter beside it.
  for (const piece of pieces) drawOutline(context, piece)
  for (const piece of pieces) drawLetters(context, piece)
  return canvas
}

function drawOutline(context: CanvasRenderingContext2D, { text, font, outline, outlineWidth, x, y }: PlacedPiece) {
  if (!outline || outlineWidth <= 0) return
  context.font = font
  context.strokeStyle = outline
  context.lineWidth = outlineWidth * 2
  context.strokeText(text, x, y)
}

function drawLetters(context: CanvasRenderingContext2D, { text, font, size, colour, underline, x, y, width }: PlacedPiece) {
  context.font = font
  context.fillStyle = colour
  context.fillText(text, x, y)
  if (underline) context.fillRect(x, y + size * 0.1, width, Math.max(1, size * 0.06))
}

/** Texts on enlarged nodes get more pixels, in few steps, so that a growing node seldom redraws its text. */
function sharpness(node: Node) {
  let scale = 1
  for (let ancestor: Node | null = node; ancestor; ancestor = ancestor.parent) scale *= Math.abs(ancestor.scaleX)
  if (scale > 2) return 3
  return scale > 1.3 ? 2 : 1
}
