/** Meizu's quick games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_MeizuAdCtrler } from './kiru_vemo_MeizuAdCtrler.ts'

export default { ad: kiru_vemo_MeizuAdCtrler } satisfies Host
