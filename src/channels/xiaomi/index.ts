/** Xiaomi's quick games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_XiaoMiAdCtrler } from './kiru_vemo_XiaoMiAdCtrler.ts'

export default { ad: kiru_vemo_XiaoMiAdCtrler } satisfies Host
