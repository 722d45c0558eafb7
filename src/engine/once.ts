/** Returns a function that runs `call` only the first time. */
export function once<Words extends unknown[]>(call?: (...words: Words) => void) {
  let waiting = call
  return (...words: Words) => {
    const now = waiting
    waiting = undefined
    now?.(...words)
  }
}
