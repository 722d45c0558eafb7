/** Gives and takes keys, hearts and medals, and updates their counters on the screen. */
import { gameEvents } from '../framework/index.ts'
import { GameData } from './GameData.ts'
import { msg } from './msg.ts'

export interface Purse {
  keys?: number
  hearts?: number
  medals?: number
}

/** Negative numbers take; nothing falls below 0. */
export function change({ keys = 0, hearts = 0, medals = 0 }: Purse) {
  const game = GameData.GetInstance()
  if (keys) game.addKeyCount(keys)
  if (hearts) game.addLoveCount(hearts)
  if (medals) game.addMedalCount(medals)
  gameEvents.emit(msg.updateAssets)
}

/** Takes a price. If the player cannot pay all of it, takes nothing and returns false. */
export function pay({ keys = 0, hearts = 0, medals = 0 }: Purse) {
  const game = GameData.GetInstance()
  if (game.getKeyCount() < keys || game.getLoveCount() < hearts || game.getMedalCount() < medals) return false
  change({ keys: -keys, hearts: -hearts, medals: -medals })
  return true
}
