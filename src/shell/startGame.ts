/** From the first picture to the chapter list: boot screen, framework, the player's records, the first screen. */
import { Cfg, GameData, loadRecords, MyConstans, recordTrouble, SettingData } from '../data/index.ts'
import { downloads, once, type Schedule, type Stage } from '../engine/index.ts'
import type { Hosts } from '../framework/hosts.ts'
import { AudioManager, common, directorEvents, gameEvents, statsCtl } from '../framework/index.ts'
import { StartUpRunner } from '../framework/startUp.ts'
import { openBootScreen } from './orvex_splash.ts'
import { myPersistRootNode } from './persistRootNode.ts'
import { RootCtl } from './RootCtl.ts'
import { orvex_start, type RouterServices } from './router.ts'
import { UIManage } from './UIManage.ts'
import { uiPath } from './uiPath.ts'

const { msg } = MyConstans
const {
  mainView,
  main_buttons,
  main_studentListView,
  levelView,
  levelListView,
  levelAssetsView,
  levelButtonsView,
  menuView,
  gameView,
  classroomInitView,
  guideStartView,
  loading,
} = uiPath.uiName
/** The views of the first screen and of the next ones: loaded while the boot screen's bar moves. */
const firstViews = [loading, levelView, levelListView, levelAssetsView, levelButtonsView, menuView, gameView]
/** Prefetched some seconds after the chapter list can be used. */
const laterViews = [mainView, main_buttons, main_studentListView, classroomInitView]
const uiManage = UIManage.GetInstance()

/** Seconds from the chapter list's opening to the prefetch of `laterViews`. */
const PREFETCH_DELAY = 8

export interface GameServices extends RouterServices {
  hosts: Hosts
  /** Called when the boot screen can be seen; until then the page shows a start picture of its own. */
  onShown?: () => void
  /** Loads the rest of the font: Chinese characters that a new player meets only after the first chapter. */
  loadRestOfFont: (schedule?: Schedule) => Promise<void>
}

export async function startGame(stage: Stage, { hosts, loadRestOfFont, onShown = () => {}, ...services }: GameServices) {
  const boot = openBootScreen(stage.top, onShown)
  connectFramework()
  // Without its host the game goes on as in a plain browser, but grants nothing.
  await StartUpRunner.init(hosts).catch(error => console.error('[StartUp]', error))
  new myPersistRootNode(stage.top)
  loadRecords()
  AudioManager.isAudioOn = SettingData.GetInstance().getSoundSwitch()
  const router = new orvex_start(stage.top, services)
  const restOfFont = GameData.GetInstance().getPassChapter() > 0 ? loadRestOfFont() : undefined

  const reportStart = once(() => statsCtl.sendMsg('page003'))
  const load = async () => {
    try {
      await services.reloadIfOutdated?.()
      reportStart()
      await boot.runGame({
        viewLoaders: firstViews.map(path => () => uiManage.prestrainLoadUI([path])),
        startScene: () => Promise.all([restOfFont, ...[levelView, loading, ...guideViews()].map(path => uiManage.prepare(path))]),
      })
      await router.start()
      boot.leave()
      void recordTrouble.then(words => common.sceneMgr?.showTipsUI(words))
      performance.mark('playable')
      if (!restOfFont) void loadRestOfFont(downloads.later)
      stage.after(PREFETCH_DELAY, () =>
        uiManage.prestrainLoadUI(laterViews, downloads.later).catch(error => console.warn('[startGame]', error)),
      )
    } catch (error) {
      console.error('[orvex_splash]', error)
      boot.offerRetry(load)
      await services.reloadIfOutdated?.(true)
    }
  }
  await load()
}

/** The first guide loads together with the first screen, or a new player would tap before it shows. */
function guideViews() {
  const game = GameData.GetInstance()
  return game.getPassLevel() > 0 || game.getGuideData().includes('first') ? [] : [guideStartView]
}

/** Tells the framework what it needs from the player's records, and what to do with the launch configuration. */
function connectFramework() {
  common.maxLevel = Cfg.Level.count
  common.mayVibrate = () => SettingData.GetInstance().getVibrateSwitch()
  common.applyLaunchConfig = () => {
    directorEvents.emit('orvex_httpRequestConfigSuccess')
    if (!common.getConditionByTag('delayclose')) RootCtl.GetInstance().closeBtnDelayShowTime = 0
    GameData.GetInstance().setDefaultLoveCount(common.getConditionValueByType('defaultVITCount'))
    gameEvents.emit(msg.updateAssets)
  }
}
