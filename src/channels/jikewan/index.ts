/** The portal Jikewan. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_JkwAdCtrler } from './kiru_vemo_JkwAdCtrler.ts'
import { kiru_vemo_JkwPlatformToolsCtrler } from './kiru_vemo_JkwPlatformToolsCtrler.ts'

export default { ad: kiru_vemo_JkwAdCtrler, tools: kiru_vemo_JkwPlatformToolsCtrler } satisfies Host
