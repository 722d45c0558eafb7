/** QTT's portal, in the browser and in its app. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_H5_QTTAdCtrler } from './kiru_vemo_H5_QTTAdCtrler.ts'

export default { ad: kiru_vemo_H5_QTTAdCtrler } satisfies Host
