/** How much room a text takes. The same everywhere, so that boxes and touches do not depend on a browser's fonts. */
import type { Text } from './look.ts'

const plain = (text: string) => text.replace(/<\/?[a-z][^>]*>/g, '')
const share = (char: string) => (char.charCodeAt(0) < 0x250 ? 0.56 : 1)

export const textWidth = (text: string, size: number) => [...text].reduce((width, char) => width + share(char) * size, 0)

/** Punctuation that ends a phrase: it may stick out over the end of a line, but never begins one. */
const CLOSING = '，。！？、；：…～”’）》】,.!?;:)'

/** Lines as they break at `wrap`. */
export function textLines({ text, size, wrap, rich }: Text): string[] {
  const lines = (rich ? plain(text) : text).split('\n')
  if (!wrap) return lines
  return lines.flatMap(line => {
    const broken: string[] = ['']
    for (const char of line) {
      if (textWidth(broken.at(-1)! + char, size) > wrap && !CLOSING.includes(char)) broken.push('')
      broken[broken.length - 1] += char
    }
    return broken
  })
}

export function textSize(text: Text) {
  const lines = textLines(text)
  const width = text.wrap ?? Math.max(...lines.map(line => textWidth(line, text.size)))
  return { width, height: lines.length * (text.lineHeight ?? text.size * 1.25) }
}
