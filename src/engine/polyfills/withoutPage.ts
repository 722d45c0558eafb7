/** Polyfills for hosts without a page: their build puts these in place of globals that such hosts may lack. */

let last = Date.now()
let passed = 0

export const performance = {
  /** Milliseconds of a clock that only runs forward, though the time of day may be set back. */
  now() {
    const time = Date.now()
    passed += Math.max(0, time - last)
    last = time
    return passed
  },
  mark() {},
}

/** Copies what JSON can hold, which is enough for data that can be saved. */
export const structuredClone = <T>(value: T): T => (value === undefined ? value : JSON.parse(JSON.stringify(value)))

/** PixiJS reads the browser's name from this while it loads. */
export const navigator = { userAgent: '', gpu: null }

/** Stands in for `Function`, with which PixiJS would generate code. */
export function noCode() {
  throw new Error('No code is made from texts here')
}
