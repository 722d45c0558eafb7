/** A function that does its part at the first call only. */
export function once<Words extends unknown[]>(call?: (...words: Words) => void) {
  let waiting = call
  return (...words: Words) => {
    const now = waiting
    waiting = undefined
    now?.(...words)
  }
}
