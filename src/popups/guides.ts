/** The guides of the chapter list, and whether the player still needs them. */
import { GameData } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { afterGifts } from './afterGifts.ts'

const views = { first: uiPath.uiName.guideStartView, levelClass: uiPath.uiName.guideLevelClassView }
export type Guide = keyof typeof views

const uiManage = UIManage.GetInstance()
const game = GameData.GetInstance()

export const needsGuide = (guide: Guide) => uiManage.isBuilt(views[guide]) && !game.getGuideData().includes(guide)

export const guideView = (guide: Guide) => views[guide]

/** Starts a guide once the player has closed any gift. If he has left the chapter list by then, it starts at his next visit. */
export const beginGuide = (guide: Guide, canvas: Node) =>
  afterGifts(canvas, () => {
    if (uiManage.isBuilt(views[guide]) && uiManage.nodeOf(uiPath.uiName.levelListView)) uiManage.showUI(views[guide], canvas)
  })

/** Saves that a guide is done, also if the player did not need it. */
export function endGuide(guide: string) {
  if (!game.getGuideData().includes(guide)) game.setGuideData([...game.getGuideData(), guide])
}
