/** Signs the player in for the promotions. The game itself has no account on Toutiao, so no result is reported. */
import type { fw_ruvo_ILoginCtrler } from '../../framework/index.ts'
import { ttPindleCommon } from './ttPindleCommon.ts'

export class kiru_vemo_ToutiaoLoginCtrler implements fw_ruvo_ILoginCtrler {
  constructor(private promotion = ttPindleCommon) {}

  login() {
    this.promotion.ttLogin()
  }
}
