/** Launch attribution on Sina. Not loaded, as nothing asks for it there. */
import type { ChannelData, fw_ruvo_IChannelCtrler } from '../../framework/index.ts'
import { launchRecord } from '../core/launchRecord.ts'
import { sina } from '../sina/runtime.ts'

export class kiru_vemo_SinaChannelCtrler implements fw_ruvo_IChannelCtrler {
  readonly data: ChannelData
  constructor(ownName: string, host = sina()) {
    this.data = launchRecord(host?.getGameLaunchOptionSync?.(), ownName, '[WbChannelHandler][tryGetWbChannel]')
  }
}
