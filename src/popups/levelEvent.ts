/** Analytics events about the level being played; each mode has names of its own. */
import { GameData, getNowModel, type Mode } from '../data/index.ts'
import { statsCtl } from '../framework/index.ts'

export function sendLevelEvent(prefixes: { readonly [mode in Mode]: string }) {
  statsCtl.sendMsgWithAllLv(prefixes[getNowModel()], GameData.GetInstance().getChallengePlayLevels() + 1)
}
