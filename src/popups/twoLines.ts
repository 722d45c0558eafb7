/** Words that need a second line begin it after a pause, the one nearest to their middle. */
export function twoLines(words: string, longest: number) {
  if (words.length <= longest || words.length > 2 * longest) return words
  const pauses = [...words.matchAll(/[，。！？：；…]+[”》]?(?=.)/g)].map(pause => pause.index + pause[0].length)
  return parted(
    words,
    pauses.filter(at => at <= longest && words.length - at <= longest),
  )
}

/** In two lines in any case: parted at a pause, or else between two words, and within a quotation only if need be. */
export function halves(words: string) {
  const atPause = twoLines(words, Math.ceil(words.length * 0.7))
  if (atPause !== words) return atPause
  const places = wordEnds(words).filter(at => !/^[ ，。！？：；、”》】.,:?!]/.test(words.slice(at)) && !isWithinWord(words, at))
  const outside = places.filter(at => !/[“《【][^”》】]*$/.test(words.slice(0, at)))
  return parted(words, outside[0] ? outside : places)
}

function parted(words: string, places: number[]) {
  const farness = (at: number) => Math.abs(at - words.length / 2)
  const [at] = places.sort((a, b) => farness(a) - farness(b))
  return at ? `${words.slice(0, at).trim()}\n${words.slice(at)}` : words
}

const isWithinWord = (words: string, at: number) => /[\w'.,?!]{2}/.test(words.slice(at - 1, at + 1))

/** Not every host knows where Chinese words end: there any place may do. */
const wordEnds = (words: string) =>
  typeof Intl === 'object' && 'Segmenter' in Intl
    ? [...new Intl.Segmenter('zh', { granularity: 'word' }).segment(words)].map(({ index }) => index).slice(1)
    : [...words].map((_, i) => i).slice(1)
