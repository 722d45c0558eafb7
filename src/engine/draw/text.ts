/** Texts: drawn once into a texture, at the screen's resolution, and again only when the look changes. */
import { CanvasSource, Texture } from 'pixi.js'
import { environment } from '../environment.ts'
import type { Text } from '../look.ts'
import type { Node } from '../node.ts'
import { type Drawing, fontFamilies, screen } from './drawing.ts'
import { PlacedSprite } from './placed.ts'
import { type Piece, textPieces } from './richText.ts'

const LARGEST = 4096
/** From the middle of a line down to its baseline, in shares of the text size. */
const FOOT = 0.36
let ruler: CanvasRenderingContext2D | null = null

const fontOf = ({ size, bold, italic }: Piece, family: string) =>
  `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size}px ${family}, sans-serif`

export class TextDrawing implements Drawing<Text> {
  readonly object = new PlacedSprite()
  tick = null
  private look: Text | null = null
  private ratio = 0
  private fonts = 0
  /** The margin for outlines around the text, then the text's own size. */
  private rim = 0
  private width = 0
  private height = 0

  show(look: Text, node: Node) {
    const ratio = screen.ratio * sharpness(node)
    if (look !== this.look || ratio !== this.ratio || screen.loadedFonts !== this.fonts) this.write(look, ratio)
    const box = node.ownBox
    const spare = box.width - this.width
    const left = box.x + (look.align === 'left' ? 0 : look.align === 'right' ? spare : spare / 2)
    const top = -(box.y + box.height / 2) - this.height / 2
    this.object.put(left - this.rim, top - this.rim, this.width + 2 * this.rim, this.height + 2 * this.rim)
    this.object.tint = node.tint
  }

  private write(look: Text, ratio: number) {
    this.look = look
    this.ratio = ratio
    this.fonts = screen.loadedFonts
    const family = look.font ?? (fontFamilies.join() || 'sans-serif')
    const lines = textPieces(look).map(pieces => {
      const measured = pieces.map(piece => {
        ruler ??= environment.makeCanvas().getContext('2d')!
        ruler.font = fontOf(piece, family)
        return ruler.measureText(piece.text).width
      })
      return { pieces, widths: measured, width: measured.reduce((sum, width) => sum + width, 0) }
    })
    const lineHeight = look.lineHeight ?? look.size * 1.25
    this.width = Math.max(look.wrap ?? 0, ...lines.map(line => line.width))
    this.height = lines.length * lineHeight
    this.rim = 2 + Math.ceil(Math.max(look.size * 0.2, ...lines.flatMap(line => line.pieces.map(piece => piece.outlineWidth))))
    const scale = Math.min(ratio, LARGEST / (this.width + 2 * this.rim), LARGEST / (this.height + 2 * this.rim))
    const canvas = environment.makeCanvas()
    canvas.width = Math.ceil((this.width + 2 * this.rim) * scale)
    canvas.height = Math.ceil((this.height + 2 * this.rim) * scale)
    const context = canvas.getContext('2d')!
    context.scale(canvas.width / (this.width + 2 * this.rim), canvas.height / (this.height + 2 * this.rim))
    context.lineJoin = 'round'
    // Draws all outlines first, so that none covers the letter beside it.
    for (const stroke of [true, false]) {
      lines.forEach(({ pieces, widths, width }, i) => {
        const spare = this.width - width
        let x = this.rim + (look.align === 'left' ? 0 : look.align === 'right' ? spare : spare / 2)
        const middle = this.rim + (i + 0.5) * lineHeight
        pieces.forEach((piece, n) => {
          context.font = fontOf(piece, family)
          writePiece(context, piece, x, middle, widths[n]!, stroke)
          x += widths[n]!
        })
      })
    }
    this.object.texture.destroy(true)
    this.object.texture = new Texture({ source: new CanvasSource({ resource: canvas, resolution: 1 }) })
  }

  destroy() {
    const { texture } = this.object
    this.object.destroy()
    if (texture !== Texture.EMPTY) texture.destroy(true)
  }
}

function writePiece(context: CanvasRenderingContext2D, piece: Piece, x: number, middle: number, width: number, stroke: boolean) {
  const y = middle + piece.size * FOOT
  if (stroke) {
    if (!piece.outline || piece.outlineWidth <= 0) return
    context.strokeStyle = piece.outline
    context.lineWidth = piece.outlineWidth * 2
    context.strokeText(piece.text, x, y)
    return
  }
  context.fillStyle = piece.colour
  context.fillText(piece.text, x, y)
  if (piece.underline) context.fillRect(x, y + piece.size * 0.1, width, Math.max(1, piece.size * 0.06))
}

/** Texts on enlarged nodes get more pixels, in few steps, so that a growing node seldom redraws its text. */
function sharpness(node: Node) {
  let scale = 1
  for (let ancestor: Node | null = node; ancestor; ancestor = ancestor.parent) scale *= Math.abs(ancestor.scaleX)
  return scale > 2 ? 3 : scale > 1.3 ? 2 : 1
}
