/** ZhangYu's app. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_H5_ZYAdCtrler } from './kiru_vemo_H5_ZYAdCtrler.ts'

export default { ad: kiru_vemo_H5_ZYAdCtrler } satisfies Host
