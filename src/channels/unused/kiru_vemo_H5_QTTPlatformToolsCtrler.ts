/** Refreshes the player's coins on QTT's portal when he comes back to the game. Not loaded, as the game does not show them. */
import { environment } from '../../engine/environment.ts'
import { attempt, fw } from '../../framework/index.ts'
import { Tools } from '../core/tools.ts'

interface CoinController {
  _getUserCoin(): void
}

export class kiru_vemo_H5_QTTPlatformToolsCtrler extends Tools {
  constructor() {
    super()
    environment.watchPresence(isThere => {
      const { qttCoin } = fw.cls as { qttCoin?: CoinController }
      if (isThere) attempt('[qttCoin]', () => qttCoin?._getUserCoin())
    })
  }
}
