/** The screen of a chapter run: first matchmaking, then the levels. */
import { ground } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { downloads, pictures } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { playViews } from '../play/prefetchChapter.ts'
import { drawOpponents, racersArt } from '../play/racers.ts'

const { gameMatchView, gameFlyLove, gameSuccessView, gameFinishView, gameShareView } = uiPath.uiName
const { popupTipsView, popupSkipView, popupBackView, popupAddLove2View } = uiPath.uiName
const results = [gameSuccessView, gameShareView, gameFinishView] as const
/** What the buttons of a level open. */
const help = [popupTipsView, popupSkipView, popupBackView, popupAddLove2View] as const
const uiManage = UIManage.GetInstance()

/** Prefetches the result panels, so that they open at once when a level is solved. */
function prefetchResults() {
  const game = GameData.GetInstance()
  if (game.getPreLoadGameStatus()) return
  game.setPreLoadGameStatus(true)
  void uiManage.prefetch(results, downloads.soon)
}

class RunScreen {
  /** Resolves once the play screen has loaded. */
  private ready = Promise.resolve()
  private releaseRacers = () => {}

  constructor(private v: baseComponent) {}

  start() {
    // Once the levels have loaded, the popups follow, as the network may go; the racers' pictures are prefetched last.
    void chapterLevels.open().then(() => {
      if (this.v.node.removed) return
      void uiManage.prefetch(help, downloads.later)
      this.releaseRacers = pictures.prefetch(racersArt(), downloads.later).release
    })
    this.open(gameMatchView)
    this.ready = Promise.all(playViews.map(path => uiManage.prepare(path))).then(() => {})
    prefetchResults()
  }

  /** The matchmaking screen stays visible until the play screen has loaded. */
  beginRace() {
    const play = () => {
      if (this.v.node.removed) return
      uiManage.gotoDestroyUI(gameMatchView)
      for (const path of playViews) this.open(path)
    }
    this.ready.then(play, this.giveUp)
  }

  private open(path: ViewPath) {
    uiManage.showUI(path, this.v.node, undefined, this.giveUp)
  }

  /** If a part of the screen cannot be loaded, the player goes back to the chapters. */
  private giveUp = () => {
    if (this.v.node.removed) return
    uiManage.apologise()
    gameEvents.emit(MyConstans.msg.showLevelView)
  }

  release() {
    this.releaseRacers()
    chapterLevels.close()
    this.v.hideBanner()
  }
}

export default view('gameView', { ground: ground('play') }, v => {
  const screen = new RunScreen(v)
  drawOpponents()
  v.hideBanner()
  v.listen(MyConstans.msg.matchFinish, () => screen.beginRace())
  v.node.attach({
    start: () => screen.start(),
    onDisable() {
      for (const path of [gameMatchView, ...playViews, gameFlyLove, ...results]) uiManage.gotoDestroyUI(path)
    },
    onDestroy: () => screen.release(),
  })
})
