/** In development builds the running game is at hand in the browser's console, as `game`. */
import { consoleTools } from '../engine/draw/console.ts'
import type { GameView } from '../engine/draw/gameView.ts'
import { common, fw, gameEvents } from '../framework/index.ts'
import { UIManage } from './UIManage.ts'
import { uiPath, type ViewPath } from './uiPath.ts'

export function putAtHand(screen: GameView) {
  const game = {
    ...consoleTools(screen),
    ...{ fw, common, events: gameEvents, views: uiPath.uiName },
    /** Opens a view that no button leads to. */
    open: (path: ViewPath) => UIManage.GetInstance().showUI(path, screen.stage.top),
  }
  Object.assign(globalThis, { game })
}
