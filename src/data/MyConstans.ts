/** Constants that hold in the whole game. */
import { msg } from './msg.ts'

export const MyConstans = {
  /** Seconds before a popup shows its close button. */
  Num_closeBtnDelayShowTime: 1.5,
  Num_initKeyCount: 2,
  Num_initLoveCount: 60,
  Num_initMedalCount: 0,
  /** Seconds that the popup with the offline income stays open while its coins fly. */
  Time_waitFlyGoldClose: 1.2,
  flyGoldKind: { gold: 1, love: 2, star: 3 },
  msg,
}
