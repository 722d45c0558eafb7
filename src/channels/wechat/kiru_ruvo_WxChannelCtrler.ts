/** Launch attribution on WeChat and similar hosts. */
import type { ChannelData, fw_ruvo_IChannelCtrler } from '../../framework/index.ts'
import { launchRecord } from '../core/launchRecord.ts'
import { weChat } from './runtime.ts'

export class kiru_ruvo_WxChannelCtrler implements fw_ruvo_IChannelCtrler {
  readonly data: ChannelData
  constructor(ownName: string, host = weChat()) {
    this.data = launchRecord(host?.getLaunchOptionsSync?.(), ownName, '[WxChannelHandler][tryGetWxChannel]')
  }
}
