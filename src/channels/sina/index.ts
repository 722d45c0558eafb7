/** Sina's mini games, which have no advertisements. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_SOVHandler_sina } from './kiru_ruvo_SOVHandler_sina.ts'
import { kiru_vemo_SinaChannelCtrler } from './kiru_vemo_SinaChannelCtrler.ts'

export default { channel: kiru_vemo_SinaChannelCtrler, SOVHandler: kiru_ruvo_SOVHandler_sina } satisfies Host
