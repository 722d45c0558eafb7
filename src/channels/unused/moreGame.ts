/** "Rate us" and "more games" of the native apps and of some hosts, none of which has either. No screen offers them. */
const neither = { commentToUS() {}, moreGame() {} }

export const kiru_tamo_IosGlobals = neither
export const kiru_vemo_AndroidGlobals = neither
export const kiru_vemo_ToutiaoGlobals = neither
export const kiru_vemo_XiaoMiGlobals = neither
export const kiru_vemo_JkwroidGlobals = neither
