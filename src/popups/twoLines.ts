/** Words that need a second line begin it after a pause, the one nearest to their middle. */
export function twoLines(words: string, longest: number) {
  if (words.length <= longest || words.length > 2 * longest) return words
  const pauses = [...words.matchAll(/[，。！？：；…]+[”》]?(?=.)/g)].map(pause => pause.index + pause[0].length)
  const farness = (at: number) => Math.abs(at - words.length / 2)
  const fitting = pauses.filter(at => at <= longest && words.length - at <= longest)
  const [at] = fitting.sort((a, b) => farness(a) - farness(b))
  return at ? `${words.slice(0, at)}\n${words.slice(at)}` : words
}
