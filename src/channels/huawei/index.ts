/** Huawei's quick games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_vemo_HuaWeiAdCtrler } from './kiru_vemo_HuaWeiAdCtrler.ts'
import { kiru_vemo_HuaWeiLoginCtrler } from './kiru_vemo_HuaWeiLoginCtrler.ts'
import { kiru_vemo_HuaWeiPlatformToolsCtrler } from './kiru_vemo_HuaWeiPlatformToolsCtrler.ts'

export default {
  ad: kiru_vemo_HuaWeiAdCtrler,
  login: kiru_vemo_HuaWeiLoginCtrler,
  tools: kiru_vemo_HuaWeiPlatformToolsCtrler,
} satisfies Host
