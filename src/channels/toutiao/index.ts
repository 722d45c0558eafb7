/** Toutiao's mini games. */
import type { Host } from '../../framework/hosts.ts'
import { kiru_ruvo_WxPlatformToolsCtrler } from '../wechat/kiru_ruvo_WxPlatformToolsCtrler.ts'
import { kiru_ruvo_WxShareCtrler } from '../wechat/kiru_ruvo_WxShareCtrler.ts'
import { kiru_ruvo_SOVHandler_toutiao } from './kiru_ruvo_SOVHandler_toutiao.ts'
import { kiru_vemo_ToutiaoAdCtrler } from './kiru_vemo_ToutiaoAdCtrler.ts'
import { kiru_vemo_ToutiaoChannelCtrler } from './kiru_vemo_ToutiaoChannelCtrler.ts'
import { kiru_vemo_ToutiaoLoginCtrler } from './kiru_vemo_ToutiaoLoginCtrler.ts'
import { ToutiaoRecorder } from './ToutiaoRecorder.ts'

export default {
  ad: kiru_vemo_ToutiaoAdCtrler,
  share: kiru_ruvo_WxShareCtrler,
  login: kiru_vemo_ToutiaoLoginCtrler,
  channel: kiru_vemo_ToutiaoChannelCtrler,
  tools: kiru_ruvo_WxPlatformToolsCtrler,
  SOVHandler: kiru_ruvo_SOVHandler_toutiao,
  ScreenRecorder: ToutiaoRecorder,
} satisfies Host
