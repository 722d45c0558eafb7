/** Launch attribution on UC, whose host has no services of its own yet. */
import { kiru_ruvo_WxChannelCtrler } from '../wechat/kiru_ruvo_WxChannelCtrler.ts'

export class kiru_vemo_UCChannelCtrler extends kiru_ruvo_WxChannelCtrler {}
