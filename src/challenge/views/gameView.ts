/** The screen of a chapter run: first the match, then the play. */
import { ground } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { pictures } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { drawRivals, racersArt } from '../play/racers.ts'

const { gameMatchView, gameButtonsView, gameAssetsView, gameContainerView } = uiPath.uiName
const { gameFlyLove, gameSuccessView, gameFinishView, gameShareView } = uiPath.uiName
const play = [gameButtonsView, gameAssetsView, gameContainerView] as const
const results = [gameSuccessView, gameShareView, gameFinishView] as const
const uiManage = UIManage.GetInstance()

/** So that they open at once when a level is solved. */
async function preloadResults() {
  const game = GameData.GetInstance()
  if (game.getPreLoadGameStatus()) return
  game.setPreLoadGameStatus(true)
  try {
    for (const path of results) await uiManage.prepare(path)
  } catch (error) {
    console.warn('[gameView]', error)
  }
}

export default view('gameView', { ground: ground('play') }, v => {
  /** Without one of its parts nobody can play: back to the chapters. */
  const giveUp = () => {
    v.showTipsUI('加载失败，请重试')
    gameEvents.emit(MyConstans.msg.showLevelView)
  }
  const open = (path: ViewPath) => uiManage.showUI(path, v.node, undefined, giveUp)
  let ready = Promise.resolve()
  drawRivals()
  const art = racersArt()
  for (const one of art) pictures.use(one)
  v.hideBanner()
  v.hear(MyConstans.msg.matchFinish, () => {
    const begin = () => {
      if (v.node.gone) return
      uiManage.gotoDestroyUI(gameMatchView)
      for (const path of play) open(path)
    }
    // The match stays in sight until the play screen is there.
    ready.then(begin, () => void (v.node.gone || giveUp()))
  })

  v.node.attach({
    start() {
      void chapterLevels.open()
      open(gameMatchView)
      ready = Promise.all(play.map(path => uiManage.prepare(path))).then(() => {})
      ready.then(preloadResults).catch(error => console.warn('[gameView]', error))
    },
    onDisable() {
      for (const path of [gameMatchView, ...play, gameFlyLove, ...results]) uiManage.gotoDestroyUI(path)
    },
    onDestroy() {
      pictures.releaseAll(art)
      chapterLevels.close()
      v.hideBanner()
    },
  })
})
