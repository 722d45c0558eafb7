/** In development builds the running game is at hand in the browser's console, as `game`. */

import { GameData, MyConstans, startRun } from '../data/index.ts'
import { consoleTools } from '../engine/draw/console.ts'
import type { GameView } from '../engine/draw/gameView.ts'
import { common, fw, gameEvents } from '../framework/index.ts'
import { playAnyLevel } from './makerJumps.ts'
import { UIManage } from './UIManage.ts'
import { uiPath, type ViewPath } from './uiPath.ts'

const uiManage = UIManage.GetInstance()
const { gameView } = uiPath.uiName

export function putAtHand(screen: GameView) {
  const game = {
    ...consoleTools(screen),
    ...{ fw, common, events: gameEvents, views: uiPath.uiName },
    /** Opens a view that no button leads to. */
    open: (path: ViewPath) => uiManage.showUI(path, screen.stage.top),
  }
  Object.assign(globalThis, { game })
}

/** `?level=1147` plays a level at once, `?view=game/game_success` opens a screen. */
export function followAddress({ stage }: GameView) {
  const asked = new URLSearchParams(location.search)
  const [level, path] = [asked.get('level'), asked.get('view')]
  if (path) {
    // Some screens tell of the chapter being played.
    if (GameData.GetInstance().getChallengeLevels().length === 0) startRun(0)
    uiManage.showUI(path as ViewPath, stage.top)
  }
  if (!level) return
  playAnyLevel(Number(level))
  const stopWaiting = stage.top.every(0.1, () => {
    if (!uiManage.nodeOf(gameView)) return
    stopWaiting()
    gameEvents.emit(MyConstans.msg.matchFinish)
  })
}
