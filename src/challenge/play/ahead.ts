/** What a tap on the chapter in turn will ask for: on a slow line it is half there by then. */
import { levelInTurn } from '../../data/index.ts'
import { line } from '../../engine/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'

const { gameMatchView, gameButtonsView, gameAssetsView, gameContainerView } = uiPath.uiName

/** The play screen. */
export const playViews = [gameButtonsView, gameAssetsView, gameContainerView] as const

export function expectChapter() {
  void chapterLevels.expect(levelInTurn())
  void UIManage.GetInstance().expect([gameMatchView, ...playViews], line.soon)
}
