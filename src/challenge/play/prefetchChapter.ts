/** Prefetches the next level of the current chapter and the play screen, which a tap on the chapter's card opens. */
import { levelInTurn } from '../../data/index.ts'
import { downloads } from '../../engine/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'

const { gameMatchView, gameButtonsView, gameAssetsView, gameContainerView } = uiPath.uiName

/** The views of the play screen. */
export const playViews = [gameButtonsView, gameAssetsView, gameContainerView] as const

export function prefetchChapter() {
  void chapterLevels.prefetch(levelInTurn())
  void UIManage.GetInstance().prefetch([gameMatchView, ...playViews], downloads.soon)
}
