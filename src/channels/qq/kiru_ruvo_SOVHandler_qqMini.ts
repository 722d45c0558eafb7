/** Shares on QQ, judged as on WeChat by how long the player was away. */
import { kiru_ruvo_SOVHandler_wx } from '../wechat/kiru_ruvo_SOVHandler_wx.ts'
import { qq } from './runtime.ts'

export class kiru_ruvo_SOVHandler_qqMini extends kiru_ruvo_SOVHandler_wx {
  constructor(host = qq()) {
    super(host)
  }
}
