/** Launch attribution without a host: reports an organic launch. */
import { type ChannelData, ChannelType, type fw_ruvo_IChannelCtrler } from '../../framework/index.ts'

export class kiru_ruvo_fakeChannelCtrler implements fw_ruvo_IChannelCtrler {
  readonly data: ChannelData
  constructor(enterSource = '') {
    this.data = { enterSource, type: ChannelType.NONE }
  }
}
