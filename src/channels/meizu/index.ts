/** Meizu's quick games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_MeizuAdCtrler } from './kiru_vemo_MeizuAdCtrler.ts'
import { kiru_vemo_MeizuPlatformToolsCtrler } from './kiru_vemo_MeizuPlatformToolsCtrler.ts'

export default { ad: kiru_vemo_MeizuAdCtrler, tools: kiru_vemo_MeizuPlatformToolsCtrler } satisfies Host
