/** The screen of a chapter run: first matchmaking, then the levels. */
import { ground } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { downloads, once, pictures } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import { whenDownloadStalls } from '../../shell/stalledDownload.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { playViews } from '../play/prefetchChapter.ts'
import { drawRivals, racersArt } from '../play/racers.ts'

const { gameMatchView, gameFlyLove, gameSuccessView, gameFinishView, gameShareView } = uiPath.uiName
const { popupTipsView, popupSkipView, popupBackView, popupAddLove2View } = uiPath.uiName
const results = [gameSuccessView, gameShareView, gameFinishView] as const
/** What the buttons of a level open. */
const help = [popupTipsView, popupSkipView, popupBackView, popupAddLove2View] as const
const uiManage = UIManage.GetInstance()

/** Prefetches the result panels and popups, so that they open at once, also when the network has gone. */
function prefetchPanels() {
  const game = GameData.GetInstance()
  if (game.getPreLoadGameStatus()) return
  game.setPreLoadGameStatus(true)
  void uiManage.prefetch(results, downloads.soon).then(() => uiManage.prefetch(help, downloads.later))
}

export default view('gameView', { ground: ground('play') }, v => {
  /** If a part of the screen cannot be loaded, the player goes back to the chapters. */
  const giveUp = () => {
    v.showTipsUI('加载失败，请重试')
    gameEvents.emit(MyConstans.msg.showLevelView)
  }
  const open = (path: ViewPath) => uiManage.showUI(path, v.node, undefined, giveUp)
  let ready = Promise.resolve()
  let release = () => {}
  drawRivals()
  v.hideBanner()
  v.listen(MyConstans.msg.matchFinish, () => {
    const begin = () => {
      uiManage.gotoDestroyUI(gameMatchView)
      for (const path of playViews) open(path)
    }
    // The matchmaking screen stays visible until the play screen has loaded.
    const goOn = once((then: () => void) => {
      stopWaiting()
      if (!v.node.removed) then()
    })
    const stopWaiting = whenDownloadStalls(v.node, () => goOn(giveUp))
    ready.then(
      () => goOn(begin),
      () => goOn(giveUp),
    )
  })

  v.node.attach({
    start() {
      // The racers' pictures are prefetched last, after the levels.
      const levels = chapterLevels.open()
      void levels.then(() => {
        if (!v.node.removed) release = pictures.prefetch(racersArt(), downloads.later).release
      })
      open(gameMatchView)
      ready = Promise.all(playViews.map(path => uiManage.prepare(path))).then(() => {})
      prefetchPanels()
    },
    onDisable() {
      for (const path of [gameMatchView, ...playViews, gameFlyLove, ...results]) uiManage.gotoDestroyUI(path)
    },
    onDestroy() {
      release()
      chapterLevels.close()
      v.hideBanner()
    },
  })
})
