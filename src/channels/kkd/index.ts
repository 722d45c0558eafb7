/** KKD's app. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_KkdAdCtrler } from './kiru_vemo_KkdAdCtrler.ts'

export default { ad: kiru_vemo_KkdAdCtrler } satisfies Host
