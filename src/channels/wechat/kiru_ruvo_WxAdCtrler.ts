/** Advertisements on WeChat. */
import type { AdUnits } from '../../framework/index.ts'
import { type MiniGameAdRuntime, MiniGameAds } from '../core/miniGameAds.ts'
import { weChat } from './runtime.ts'

export class kiru_ruvo_WxAdCtrler extends MiniGameAds {
  constructor(idDict?: AdUnits, host: MiniGameAdRuntime | undefined = weChat()) {
    super(idDict, host, { name: 'WxAdCtrler', app: '微信', silent: true })
  }
}
