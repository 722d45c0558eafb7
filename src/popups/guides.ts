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

/** Begins once the player has answered what he is just being given; if that leads him away, at his next return. */
export const beginGuide = (guide: Guide, canvas: Node) =>
  afterGifts(canvas, () => {
    if (uiManage.isBuilt(views[guide]) && uiManage.nodeOf(uiPath.uiName.levelListView)) uiManage.showUI(views[guide], canvas)
  })

/** Recorded once, also for players who have come past it. */
export function endGuide(guide: string) {
  if (!game.getGuideData().includes(guide)) game.setGuideData([...game.getGuideData(), guide])
}
