/** For tests: errors that the game would only report are thrown. */
import { faults } from './faults.ts'

faults.report = error => {
  throw error
}

/**
 * PixiJS reads `navigator` while it loads. Node 20 has none and gets one like that of newer versions, which cannot be assigned to: so
 * a test that tries to fails in all of them.
 */
if (!('navigator' in globalThis))
  Object.defineProperty(globalThis, 'navigator', { configurable: true, get: () => ({ userAgent: 'Node.js' }) })
