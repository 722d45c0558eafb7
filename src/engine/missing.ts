/** What every browser knows and some hosts without a page do not; their build puts it where these names are used. */

let last = Date.now()
let passed = 0

export const performance = {
  /** Only runs forward, though the time of day may be set back. */
  now() {
    const time = Date.now()
    passed += Math.max(0, time - last)
    last = time
    return passed
  },
  mark() {},
}

/** For what can be saved. */
export const structuredClone = <T>(value: T): T => (value === undefined ? value : JSON.parse(JSON.stringify(value)))

/** PixiJS asks it for the browser's name while it loads. */
export const navigator = { userAgent: '', gpu: null }

/** PixiJS would write code by itself where it may. */
export function noCode() {
  throw new Error('No code is made from texts here')
}
