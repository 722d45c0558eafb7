/** WeChat's mini games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_SOVHandler_wx } from './kiru_ruvo_SOVHandler_wx.ts'
import { kiru_ruvo_WxAdCtrler } from './kiru_ruvo_WxAdCtrler.ts'
import { kiru_ruvo_WxChannelCtrler } from './kiru_ruvo_WxChannelCtrler.ts'
import { kiru_ruvo_WxPlatformToolsCtrler } from './kiru_ruvo_WxPlatformToolsCtrler.ts'
import { kiru_ruvo_WxShareCtrler } from './kiru_ruvo_WxShareCtrler.ts'

export default {
  ad: kiru_ruvo_WxAdCtrler,
  share: kiru_ruvo_WxShareCtrler,
  channel: kiru_ruvo_WxChannelCtrler,
  tools: kiru_ruvo_WxPlatformToolsCtrler,
  SOVHandler: kiru_ruvo_SOVHandler_wx,
} satisfies Host
