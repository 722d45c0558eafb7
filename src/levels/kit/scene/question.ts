/** The question above the scene, and what stands over its words. */
import type { Art } from '../../../art/index.ts'
import { text } from '../../../art/scene.ts'
import type { Box, Scene, Spec } from '../../../engine/index.ts'
import { pictureName } from './looks.ts'

/** The question stands above this height. */
export const QUESTION = 215

const darkPlaces: readonly Art[] = ['place/night', 'place/stage', 'place/space', 'place/underwater', 'place/cave']

export function question(title: string, scene: Scene) {
  const dark = Object.values(scene).some(entry => 'look' in entry && darkPlaces.includes(pictureName(entry) as Art))
  const colours = dark ? { colour: '#ffffff', outline: '#33304f' } : {}
  const { y, size, lineHeight } = measures(title)
  return text(title, 0, y, size, { ...colours, lineHeight, align: 'center', wrap: 650, z: 5 })
}

/** Height and size of the question: clear of the chapter's dots, which lie on the card's upper edge. */
function measures(title: string) {
  const lines = title.split('\n').length
  if (lines > 2) return { y: 247, size: 36, lineHeight: 40 }
  if (lines > 1) return { y: 256, size: 46, lineHeight: 54 }
  return { y: 275, size: 50, lineHeight: 62.5 }
}

/** Advance width of a character in the game's font, as a share of its size. */
function advance(char: string) {
  if (char === ' ') return 0.25
  if (char === '　') return 1
  const isLatin = char.charCodeAt(0) < 0x250
  return isLatin ? 0.58 : 0.92
}
const widthOf = (words: string, size: number) => [...words].reduce((width, char) => width + advance(char) * size, 0)

/** Where each line of the question is drawn. */
export function questionLines(title: string): (Box & { words: string })[] {
  const { y, size, lineHeight: height } = measures(title)
  const lines = title ? title.split('\n') : []
  return lines.map((words, i) => {
    const width = widthOf(words, size)
    return { words, x: -width / 2, y: y + (lines.length / 2 - i - 1) * height, width, height }
  })
}

/** The middle of a word of the question. */
function middleOf(word: string, title: string) {
  const line = questionLines(title).find(({ words }) => words.includes(word))
  if (!line) throw new Error(`The question has no "${word}" in one of its lines`)
  const { size } = measures(title)
  const before = line.words.slice(0, line.words.indexOf(word))
  return { x: line.x + widthOf(before, size) + widthOf(word, size) / 2, y: line.y + line.height / 2 }
}

export interface OnWord extends Spec {
  onWord?: string
}

/**
 * Places a thing over a word of the question, wherever that comes to lie: its own x and y count from the middle of the word. A
 * gap of wide spaces is a word, too.
 */
export const onWord = <const S extends Spec>(word: string, thing: S): S => ({ ...thing, onWord: word })

/** The scene, with all that was made by `onWord` moved onto its word. */
export function overQuestion<N>(title: string, scene: N): N {
  const moved = (thing: OnWord): OnWord => {
    if (thing.onWord === undefined) return thing
    const { x, y } = middleOf(thing.onWord, title)
    return { ...thing, x: x + thing.x, y: y + thing.y }
  }
  const entries = Object.entries(scene as Scene).map(([name, entry]) => [
    name,
    Array.isArray(entry) ? entry.map(moved) : moved(entry as Spec),
  ])
  return Object.fromEntries(entries) as N
}
