/** The Android app on channels whose advertisements come through a mediation SDK. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_AndroidPlatformToolsCtrler } from '../android/kiru_vemo_AndroidPlatformToolsCtrler.ts'
import { kiru_vemo_AndroidJhAdCtrler } from './kiru_vemo_AndroidJhAdCtrler.ts'

export default { ad: kiru_vemo_AndroidJhAdCtrler, tools: kiru_vemo_AndroidPlatformToolsCtrler } satisfies Host
