/** Small tools of the framework that nothing calls yet. One moves to the file that its record names with its first caller. */
import { type Fields, formText } from '../../engine/http.ts'
import { decrypt } from '../bmsCtl.ts'
import { common } from '../common.ts'
import { fw } from '../fw.ts'
import type { BackendAnswer } from '../NetMgr.ts'
import { statsConfig } from '../statsConfig.ts'

export const unusedOfUtil = {
  objToPath2: formText,

  /** Compares two versions number by number: -1 if `a` is older than `b`, 0 if they are equal, 1 if it is newer. */
  compareVersion(a: string, b: string) {
    const numbers = (version: string) => version.split('.').map(part => Number.parseInt(part, 10) || 0)
    const [left, right] = [numbers(a), numbers(b)]
    const index = Array.from({ length: Math.max(left.length, right.length) }).findIndex(
      (_, i) => (left[i] ?? 0) !== (right[i] ?? 0),
    )
    return index < 0 ? 0 : Math.sign((left[index] ?? 0) - (right[index] ?? 0))
  },
}

export const unusedOfBmsCtl = { getIsAuditing: () => common.isAuditing, qttUS: decrypt }

export const unusedOfNetMgr = {
  httpGet: (path: string, fields: Fields, callback: (error?: unknown, answer?: BackendAnswer) => void) =>
    void fw.net.request(path, { fields }).then(answer => callback(undefined, answer), callback),
}

export const unusedOfStatsCtl = {
  subEventUM: (name: string, data?: unknown) => console.info(`## 统计埋点：${name}   ${JSON.stringify(data)}`),
}

/** The ids of the analytics events by their names. */
export const statsDefine = Object.fromEntries(statsConfig.rows.map(({ name, id }) => [name, id]))
