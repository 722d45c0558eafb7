/** Whether a host may show advertisements now, and another unit for its banners. Nothing asks, as each request is checked anyway. */
import type { AdUnits } from '../../framework/index.ts'
import { canShowVideoAD } from '../core/videoSwitch.ts'
import { kiru_vemo_MeizuAdCtrler } from '../meizu/kiru_vemo_MeizuAdCtrler.ts'
import { kiru_vemo_OppoAdCtrler } from '../oppo/kiru_vemo_OppoAdCtrler.ts'
import { canShowBanner } from '../qtt/kiru_vemo_H5_QTTAdCtrler.ts'

const afterReview = { canShowVideoAD: canShowBanner, canShowBanner }
const bySwitch = { canShowVideoAD, canShowBanner }

/** By the host's folder. On all other hosts nothing switches the advertisements off. */
export const adGates = {
  oppo: afterReview,
  meizu: afterReview,
  vivo: afterReview,
  qtt: afterReview,
  'h5-4399': bySwitch,
  moli: bySwitch,
}

/** Sets the unit for banners whose slot has none of its own. */
function setDefault(units: AdUnits, id: string) {
  if (id) units.default_bid = id
}

export class OppoAdsWithBannerId extends kiru_vemo_OppoAdCtrler {
  setBannerId = (id: string) => setDefault(this.idDict, id)
}

export class MeizuAdsWithBannerId extends kiru_vemo_MeizuAdCtrler {
  setBannerId = (id: string) => setDefault(this.idDict, id)
}
