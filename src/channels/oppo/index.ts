/** OPPO's quick games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_SOVHandler_Oppo } from './kiru_ruvo_SOVHandler_Oppo.ts'
import { kiru_vemo_OppoAdCtrler } from './kiru_vemo_OppoAdCtrler.ts'
import { kiru_vemo_OppoPlatformToolsCtrler } from './kiru_vemo_OppoPlatformToolsCtrler.ts'

export default {
  ad: kiru_vemo_OppoAdCtrler,
  tools: kiru_vemo_OppoPlatformToolsCtrler,
  SOVHandler: kiru_ruvo_SOVHandler_Oppo,
} satisfies Host
