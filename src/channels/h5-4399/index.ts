/** The portal 4399. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_H5_4399AdCtrler } from './kiru_vemo_H5_4399AdCtrler.ts'

export default { ad: kiru_vemo_H5_4399AdCtrler } satisfies Host
