/** The iOS app. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_tamo_IosAdCtrler } from './kiru_tamo_IosAdCtrler.ts'

export default { ad: kiru_tamo_IosAdCtrler } satisfies Host
