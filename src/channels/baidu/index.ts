/** Baidu's mini games. For WeChat's sharing and launch attribution, `prepare` also offers the host under WeChat's global name. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_SOVHandler_wx } from '../wechat/kiru_ruvo_SOVHandler_wx.ts'
import { kiru_ruvo_WxChannelCtrler } from '../wechat/kiru_ruvo_WxChannelCtrler.ts'
import { kiru_ruvo_WxShareCtrler } from '../wechat/kiru_ruvo_WxShareCtrler.ts'
import { kiru_ruvo_BdAdCtrler } from './kiru_ruvo_BdAdCtrler.ts'
import { kiru_ruvo_BdPlatformToolsCtrler } from './kiru_ruvo_BdPlatformToolsCtrler.ts'
import { baidu } from './runtime.ts'

export default {
  prepare() {
    const host = baidu()
    if (!host) return
    const { onShareAppMessage: aldOnShareAppMessage, shareAppMessage: aldShareAppMessage } = host
    Object.assign(globalThis, { wx: Object.assign(host, { aldOnShareAppMessage, aldShareAppMessage }) })
  },
  ad: kiru_ruvo_BdAdCtrler,
  share: kiru_ruvo_WxShareCtrler,
  channel: kiru_ruvo_WxChannelCtrler,
  tools: kiru_ruvo_BdPlatformToolsCtrler,
  SOVHandler: kiru_ruvo_SOVHandler_wx,
} satisfies Host
