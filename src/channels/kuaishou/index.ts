/** Kuaishou's games. */
import type { Host } from '../../framework/hosts.ts'
import { KsRecorder } from './KsRecorder.ts'
import { kiru_vemo_KsAdCtrler } from './kiru_vemo_KsAdCtrler.ts'
import { kiru_vemo_KsPlatformToolsCtrler } from './kiru_vemo_KsPlatformToolsCtrler.ts'

export default {
  ad: kiru_vemo_KsAdCtrler,
  tools: kiru_vemo_KsPlatformToolsCtrler,
  ScreenRecorder: KsRecorder,
} satisfies Host
