/** QQ's mini games, which mostly work like WeChat's. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_WxChannelCtrler } from '../wechat/kiru_ruvo_WxChannelCtrler.ts'
import { kiru_ruvo_WxShareCtrler } from '../wechat/kiru_ruvo_WxShareCtrler.ts'
import { kiru_ruvo_qqMiniAdCtrler } from './kiru_ruvo_qqMiniAdCtrler.ts'
import { kiru_ruvo_qqMiniPlatformToolsCtrler } from './kiru_ruvo_qqMiniPlatformToolsCtrler.ts'
import { kiru_ruvo_SOVHandler_qqMini } from './kiru_ruvo_SOVHandler_qqMini.ts'

export default {
  ad: kiru_ruvo_qqMiniAdCtrler,
  share: kiru_ruvo_WxShareCtrler,
  channel: kiru_ruvo_WxChannelCtrler,
  tools: kiru_ruvo_qqMiniPlatformToolsCtrler,
  SOVHandler: kiru_ruvo_SOVHandler_qqMini,
} satisfies Host
