/** vivo's quick games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_VivoAdCtrler } from './kiru_vemo_VivoAdCtrler.ts'

export default { ad: kiru_vemo_VivoAdCtrler } satisfies Host
