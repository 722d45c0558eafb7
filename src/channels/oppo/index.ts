/** OPPO's quick games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_SOVHandler_Oppo } from './kiru_ruvo_SOVHandler_Oppo.ts'
import { kiru_vemo_OppoAdCtrler } from './kiru_vemo_OppoAdCtrler.ts'

export default { ad: kiru_vemo_OppoAdCtrler, SOVHandler: kiru_ruvo_SOVHandler_Oppo } satisfies Host
