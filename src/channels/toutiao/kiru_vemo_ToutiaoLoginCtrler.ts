/** Logs in to Toutiao only so that promoters can be credited. The game needs no account there, so `login` reports no result. */
import type { fw_ruvo_ILoginCtrler } from '../../framework/index.ts'
import { ttPindleCommon } from './ttPindleCommon.ts'

export class kiru_vemo_ToutiaoLoginCtrler implements fw_ruvo_ILoginCtrler {
  constructor(private promotion = ttPindleCommon) {}

  login() {
    this.promotion.ttLogin()
  }
}
