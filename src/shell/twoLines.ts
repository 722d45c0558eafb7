import { textWidth } from '../engine/index.ts'

/** Breaks a text that is too long for one line: after a pause, or else between two words, as near to the middle as possible. */
export function twoLines(words: string, longest: number) {
  if (words.length <= longest || words.length > 2 * longest) return words
  const fits = bothWithin(words, longest)
  return parted(words, pauses(words).filter(fits), gaps(words).filter(fits))
}

/** Breaks a text of any length into lines that are about equally long: so none holds but a single character. */
export function evenLines(words: string, longest: number): string {
  const count = Math.ceil(textWidth(words, 1) / longest)
  if (count <= 1) return words
  const fits = (index: number) =>
    textWidth(words.slice(0, index), 1) <= longest && textWidth(words.slice(index), 1) <= longest * (count - 1)
  const [line, rest] = parted(words, pauses(words).filter(fits), gaps(words).filter(fits), words.length / count).split('\n')
  return rest ? `${line}\n${evenLines(rest, longest)}` : words
}

/** Always breaks the text into two lines. */
export function halves(words: string) {
  const fits = bothWithin(words, Math.ceil(words.length * 0.7))
  return parted(words, pauses(words).filter(fits), gaps(words))
}

const bothWithin = (words: string, longest: number) => (index: number) => index <= longest && words.length - index <= longest

/** Punctuation after which a line may end, with the quotation mark that it may stand in. */
const PAUSE = /[，。！？：；…]+[”》]?(?=.)/g
/** What no line begins with. */
const NO_BEGINNING = /^[ ，。！？：；、”》】.,:?!]/
/** A quotation that is still open at the end. */
const OPEN_QUOTATION = /[“《【][^”》】]*$/

const pauses = (words: string) => [...words.matchAll(PAUSE)].map(pause => pause.index + pause[0].length)

/** Places between two words; those within a quotation only if there are no others. */
function gaps(words: string) {
  const places = wordEnds(words).filter(index => !NO_BEGINNING.test(words.slice(index)) && !isWithinWord(words, index))
  const outside = places.filter(index => !OPEN_QUOTATION.test(words.slice(0, index)))
  return outside.length > 0 ? outside : places
}

/** Breaks at the pause nearest to the given place, or elsewhere if there is no pause. */
function parted(words: string, atPause: number[], elsewhere: number[], place = words.length / 2) {
  const farness = (index: number) => Math.abs(index - place)
  const [index] = (atPause.length > 0 ? atPause : elsewhere).sort((a, b) => farness(a) - farness(b))
  return index ? `${words.slice(0, index).trim()}\n${words.slice(index)}` : words
}

const isWithinWord = (words: string, index: number) => /[\w'.,?!+=]{2}/.test(words.slice(index - 1, index + 1))

/** The positions at which words end. Hosts that cannot find them in Chinese return every position: a line may break anywhere. */
const wordEnds = (words: string) =>
  typeof Intl === 'object' && Intl.Segmenter
    ? [...new Intl.Segmenter('zh', { granularity: 'word' }).segment(words)].map(({ index }) => index).slice(1)
    : [...words].map((_, i) => i).slice(1)
