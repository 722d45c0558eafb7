/** Small tools of the framework. */
import { formText } from '../engine/http.ts'
import { getHumanDate } from './MyTimeTool.ts'

/** Compares two versions number by number: -1 if `a` is older than `b`, 0 if they are equal, 1 if it is newer. */
function compareVersion(a: string, b: string) {
  const numbers = (version: string) => version.split('.').map(part => Number.parseInt(part, 10) || 0)
  const [left, right] = [numbers(a), numbers(b)]
  const index = Array.from({ length: Math.max(left.length, right.length) }).findIndex(
    (_, i) => (left[i] ?? 0) !== (right[i] ?? 0),
  )
  return index < 0 ? 0 : Math.sign((left[index] ?? 0) - (right[index] ?? 0))
}

export const fw_ruvo_Util = { objToPath: formText, objToPath2: formText, getHumanDate, compareVersion }
