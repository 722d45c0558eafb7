/** The screen of a chapter run: first the match, then the play. */
import { ground } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { pictures } from '../../engine/index.ts'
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
  const open = (path: ViewPath) => uiManage.showUI(path, v.node)
  drawRivals()
  const art = racersArt()
  for (const one of art) pictures.use(one)
  v.hideBanner()
  v.hear(MyConstans.msg.matchFinish, () => {
    uiManage.gotoDestroyUI(gameMatchView)
    for (const path of play) open(path)
  })

  v.node.attach({
    start() {
      void chapterLevels.open()
      open(gameMatchView)
      void Promise.all(play.map(path => uiManage.prepare(path)))
        .then(preloadResults)
        .catch(error => console.warn('[gameView]', error))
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
