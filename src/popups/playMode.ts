/** Changes between the normal chapters and the special modes: the chapter list comes up anew. */
import { GameData, MyConstans, type SpecialMode } from '../data/index.ts'
import { gameEvents } from '../framework/index.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'

/** Without a mode the normal chapters. */
export function setMode(playing?: SpecialMode) {
  const game = GameData.GetInstance()
  game.setModelInfo({ ...game.getModelInfo(), playing })
}

export function playMode(playing?: SpecialMode) {
  setMode(playing)
  UIManage.GetInstance().gotoDestroyUI(uiPath.uiName.levelView)
  gameEvents.emit(MyConstans.msg.showLevelView)
}
