/** Markup in texts: splits each line into pieces of one style. */
import type { Colour, Text } from '../look.ts'
import { textLines } from '../textSize.ts'

export interface Piece {
  text: string
  size: number
  colour: Colour
  outline?: Colour
  outlineWidth: number
  bold?: boolean
  italic?: boolean
  underline?: boolean
}

type Style = Omit<Piece, 'text'>

const tag = /^<(\/?)([a-z]+)([^>]*)>/

function change(style: Style, name: string, rest: string): Style {
  const value = rest.replace(/^=/, '').replace(/['"]/g, '').trim()
  if (name === 'color') return { ...style, colour: value }
  if (name === 'size') return { ...style, size: Number(value) || style.size }
  if (name === 'b') return { ...style, bold: true }
  if (name === 'i') return { ...style, italic: true }
  if (name === 'u') return { ...style, underline: true }
  if (name !== 'outline') return style
  const colour = /color=([^\s]+)/.exec(value)?.[1] ?? style.outline ?? '#000'
  return { ...style, outline: colour, outlineWidth: Number(/width=([\d.]+)/.exec(value)?.[1] ?? 3) }
}

/** Each character with its style; markup itself takes no room. */
function* characters(text: string, style: Style): Generator<[string, Style]> {
  const open: Style[] = []
  for (let rest = text; rest.length > 0; ) {
    const found = tag.exec(rest)
    if (found) {
      const [all, closes, name, values] = found
      if (closes) style = open.pop() ?? style
      else if (!all.endsWith('/>')) {
        open.push(style)
        style = change(style, name!, values!)
      }
      rest = rest.slice(all.length)
    } else {
      const char = String.fromCodePoint(rest.codePointAt(0)!)
      if (char !== '\n') yield [char, style]
      rest = rest.slice(char.length)
    }
  }
}

export function textPieces(look: Text): Piece[][] {
  const { size, colour = '#4a3426', outline, outlineWidth = outline ? 4 : 0 } = look
  const style: Style = { size, colour, outline, outlineWidth }
  const lines = textLines(look)
  if (!look.rich) return lines.map(text => [{ text, ...style }])
  const all = characters(look.text, style)
  return lines.map(line => {
    const pieces: Piece[] = []
    let last: Style | undefined
    for (const _ of line) {
      const [char, now] = all.next().value as [string, Style]
      if (now === last) pieces.at(-1)!.text += char
      else pieces.push({ text: char, ...now })
      last = now
    }
    return pieces
  })
}
