/** The Android app, on all channels that bring their own advertisements. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_AndroidAdCtrler } from './kiru_vemo_AndroidAdCtrler.ts'
import { kiru_vemo_AndroidPlatformToolsCtrler } from './kiru_vemo_AndroidPlatformToolsCtrler.ts'

export default { ad: kiru_vemo_AndroidAdCtrler, tools: kiru_vemo_AndroidPlatformToolsCtrler } satisfies Host
