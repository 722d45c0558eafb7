/** The game controllers that the framework object keeps in `cls`. One whose construction fails is missing. */
import type { dataSyncCtrler } from './dataSync.ts'
import type { kiru_vemo_lvlIndexCtrler } from './lvIndex.ts'
import type { screenTapCtrler } from './screenTap.ts'
import type { SOVCtrler } from './sov.ts'

export interface GameControllers {
  screenTap?: screenTapCtrler
  sov?: SOVCtrler
  lvIndex?: kiru_vemo_lvlIndexCtrler
  dataSync?: dataSyncCtrler
}
