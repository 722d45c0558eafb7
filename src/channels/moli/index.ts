/** Moli's app. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_H5_MoliAdCtrler } from './kiru_vemo_H5_MoliAdCtrler.ts'

export default { ad: kiru_vemo_H5_MoliAdCtrler } satisfies Host
