/** Starts the game. Only this file knows all rooms: it passes their views, the levels and the hosts on to the other folders. */
import { loadFont } from './art/font.ts'
import { artUrl } from './art/index.ts'
import { hosts } from './channels/index.ts'
import { startView } from './engine/draw/gameView.ts'
import { environment } from './engine/environment.ts'
import { addresses } from './engine/resources.ts'
import { Stage } from './engine/stage.ts'
import { chapterLevels } from './levels/chapterLevels.ts'
import { startGame } from './shell/startGame.ts'
import { UIManage } from './shell/UIManage.ts'
import { uiPath } from './shell/uiPath.ts'
import type { ViewFile } from './shell/view.ts'

/** A view's file bears the last word of its path: popup/popup_skip is popups/views/popup_skip.ts. */
const files = import.meta.glob<{ default: ViewFile }>('./*/views/*.ts')
const fileOf = (path: string) => Object.keys(files).find(file => file.endsWith(`/views/${path.split('/').pop()}.ts`))

async function start() {
  // Pictures of advertisements come with a full address.
  addresses.picture = name => (/^https?:/.test(name) ? name : artUrl(name))
  const views = Object.values(uiPath.uiName).flatMap(path => {
    const file = fileOf(path)
    return file ? [[path, files[file]!]] : []
  })
  UIManage.GetInstance().addLoaders(Object.fromEntries(views))

  const stage = new Stage()
  const view = startView(stage).catch(error => {
    environment.showLoadingFailure('这里暂时画不出游戏画面，换一个浏览器试试吧！')
    throw error
  })
  const [screen] = await Promise.all([view, loadFont('first')])
  const tools = import.meta.env.DEV ? await import('./shell/console.ts') : undefined
  tools?.exposeGame(screen)
  await startGame(stage, {
    hosts,
    preloadLevel: chapterLevels.take,
    reloadIfOutdated: environment.reloadIfOutdated,
    loadRestOfFont: schedule => loadFont('rest', schedule),
    onShown: environment.hideLoadingScreen,
  })
  tools?.followAddress(screen)
}

start().catch(error => {
  environment.showLoadingFailure()
  throw error
})
