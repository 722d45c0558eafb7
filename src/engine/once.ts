/** Returns a function that runs `call` only the first time, and then lets go of it. */
export function once<Args extends unknown[]>(call?: (...args: Args) => void) {
  let pending = call
  return (...args: Args) => {
    const first = pending
    pending = undefined
    first?.(...args)
  }
}
