/** Launch attribution, which Toutiao reports as WeChat does. */
import { kiru_ruvo_WxChannelCtrler } from '../wechat/kiru_ruvo_WxChannelCtrler.ts'
import { toutiao } from './runtime.ts'

export class kiru_vemo_ToutiaoChannelCtrler extends kiru_ruvo_WxChannelCtrler {
  constructor(ownName: string, host = toutiao()) {
    super(ownName, host)
  }
}
