/** Words that need a second line begin it after a pause, or else between two words: at the place nearest to their middle. */
export function twoLines(words: string, longest: number) {
  if (words.length <= longest || words.length > 2 * longest) return words
  const fits = bothWithin(words, longest)
  return parted(words, pauses(words).filter(fits), gaps(words).filter(fits))
}

/** In two lines in any case. */
export function halves(words: string) {
  const fits = bothWithin(words, Math.ceil(words.length * 0.7))
  return parted(words, pauses(words).filter(fits), gaps(words))
}

const bothWithin = (words: string, longest: number) => (at: number) => at <= longest && words.length - at <= longest

const pauses = (words: string) => [...words.matchAll(/[，。！？：；…]+[”》]?(?=.)/g)].map(pause => pause.index + pause[0].length)

/** Between two words, and within a quotation only if need be. */
function gaps(words: string) {
  const places = wordEnds(words).filter(at => !/^[ ，。！？：；、”》】.,:?!]/.test(words.slice(at)) && !isWithinWord(words, at))
  const outside = places.filter(at => !/[“《【][^”》】]*$/.test(words.slice(0, at)))
  return outside[0] ? outside : places
}

/** Elsewhere only where there is no pause. */
function parted(words: string, atPause: number[], elsewhere: number[]) {
  const farness = (at: number) => Math.abs(at - words.length / 2)
  const [at] = (atPause[0] ? atPause : elsewhere).sort((a, b) => farness(a) - farness(b))
  return at ? `${words.slice(0, at).trim()}\n${words.slice(at)}` : words
}

const isWithinWord = (words: string, at: number) => /[\w'.,?!]{2}/.test(words.slice(at - 1, at + 1))

/** Not every host knows where Chinese words end: there any place may do. */
const wordEnds = (words: string) =>
  typeof Intl === 'object' && Intl.Segmenter
    ? [...new Intl.Segmenter('zh', { granularity: 'word' }).segment(words)].map(({ index }) => index).slice(1)
    : [...words].map((_, i) => i).slice(1)
