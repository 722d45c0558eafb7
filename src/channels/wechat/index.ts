/** WeChat's mini games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_WxAdCtrler } from './kiru_ruvo_WxAdCtrler.ts'

export default {
  ad: kiru_ruvo_WxAdCtrler,
} satisfies Host
