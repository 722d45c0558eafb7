/** Screen router: replaces one screen by another. A newer request cancels an older one. */
import { GameData, getNowChapter, levelInPlay, type Mode, MyConstans, setMode, startRun } from '../data/index.ts'
import type { Environment } from '../engine/environment.ts'
import type { Node } from '../engine/index.ts'
import { bmsCtl, fw, statsCtl } from '../framework/index.ts'
import { baseComponent } from './baseComponent.ts'
import { UIManage } from './UIManage.ts'
import { uiPath, type ViewPath } from './uiPath.ts'
import type { OpenView } from './view.ts'

const { msg } = MyConstans
const { mainView, levelView, gameView, gameMatchView, classroomInitView, yearLevelView, loading, ...popups } = uiPath.uiName
const screens: ViewPath[] = [mainView, gameView, yearLevelView, classroomInitView, levelView]
/** These screens are rebuilt at each visit. */
const rebuiltScreens: ViewPath[] = [gameView, classroomInitView]
const uiManage = UIManage.GetInstance()

/** Seconds that the loading overlay stays over a new screen. */
const OVERLAY_DELAY = 0.3
/** Further seconds that the loading overlay stays, at most, while parts of the screen are still loading. */
const PARTS_TIMEOUT = 5
/** Seconds that the game screen waits, at most, for its first level. */
const FIRST_LEVEL_TIMEOUT = 0.5

export interface RouterServices {
  /** Loads a level by its number, so that it is ready when the game screen asks for it. */
  preloadLevel(level: number): Promise<unknown>
  /** Reloads the game if a newer release has replaced its files, since no more of them could be loaded. */
  reloadIfOutdated?: Environment['reloadIfOutdated']
}

interface ScreenOptions {
  /** Without the loading overlay. */
  quiet?: boolean
  /** The mode that is played once the new screen is open. */
  mode?: Mode
  prepare?: () => Promise<unknown>
}

export class orvex_start extends baseComponent {
  /** The number of the latest request for a screen. */
  private latest = 0
  private keepOverlay = () => {}

  constructor(
    node: Node,
    private services: RouterServices = { preloadLevel: async () => {} },
  ) {
    super(node)
    this.listen(msg.showMainView, quiet => this.onShowMainView(quiet))
    this.listen(msg.showLevelView, (quiet, mode) => this.onShowLevelView(quiet, mode))
    this.listen(msg.showGameView, mode => this.onShowGameView(mode))
    this.listen(msg.showClassroomView, () => this.onShowClassroomView())
    this.listen(msg.showFlyGoldView, (kinds, places, counts = [20]) =>
      this.popup(popups.flyGoldView, view => view.initData(kinds, places, counts)),
    )
    this.listen(msg.showDebugView, () => this.popup(popups.levelDebugView))
    const reward =
      (path: typeof popups.main_getStudentView | typeof popups.main_getTeacherView | typeof popups.classroom_getCourseView) =>
      (id: number, byLevel = false, congratulation = false) =>
        this.popup(path, view => view.initData(id, byLevel, congratulation))
    this.listen(msg.showGetStudentView, reward(popups.main_getStudentView))
    this.listen(msg.showGetTeacherView, reward(popups.main_getTeacherView))
    this.listen(msg.showGetCourseView, reward(popups.classroom_getCourseView))
    this.listen(msg.showNotEnoughLoveView, () => this.popup(popups.popupAddLoveView, view => view.initData(true)))
  }

  /** Shows the chapter list and asks the backend for its switches. */
  async start() {
    statsCtl.sendMsg('page004')
    setMode('default')
    const bms = bmsCtl.GetInstance()
    this.node.after(0.3, () => {
      bms.requestShieldIP()
      bms.requestConfig().then(() => bms.m_requestConfigSuccessFlag || GameData.GetInstance().endLoveCap())
      bms.requestShare()
    })
    this.node.after(4, () => bms.adTrace())
    if (!fw.can('hideBannerOnce')) this.node.every(2, () => this.hideBanner())
    await this.onShowLevelView(true)
  }

  onShowMainView = (quiet = false) => this.openScreen(mainView, { quiet })
  onShowLevelView = (quiet = false, mode?: Mode) => this.openScreen(levelView, { quiet, mode })
  onShowGameView = (mode?: Mode) => this.openScreen(gameView, { mode, prepare: () => this.preloadGame(mode) })
  onShowClassroomView = () => this.openScreen(classroomInitView, { mode: 'default' })

  /** The old screen stays until the new one has loaded, and for good if that fails. */
  private async openScreen(path: ViewPath, options: ScreenOptions): Promise<void> {
    const { quiet, prepare } = options
    const request = ++this.latest
    this.keepOverlay()
    uiManage.cancelPendingPopups()
    if (fw.can('hideBannerOnce')) this.node.after(2, () => this.hideBanner())
    if (!uiManage.isBuilt(path)) {
      uiManage.showUI(path, this.node)
      this.removeOverlay()
      return
    }
    if (!quiet) uiManage.showUI(loading, this.node, overlay => overlay.cover(this.hasScreen() ? this.cancel : undefined))
    try {
      await this.services.reloadIfOutdated?.()
      await Promise.all([uiManage.prepare(path), prepare?.()])
      if (request !== this.latest) return
      this.replaceScreen(path, options)
    } catch (error) {
      if (request !== this.latest) return
      console.error(`[orvex_start] ${path}:`, error)
      // A newer release may have removed the files: then no retry could load them.
      await this.services.reloadIfOutdated?.(true)
      if (request !== this.latest) return
      uiManage.apologise()
      if (path !== levelView && !this.hasScreen()) return this.onShowLevelView(quiet)
    }
    this.removeOverlay()
  }

  private replaceScreen(path: ViewPath, { quiet, mode }: ScreenOptions) {
    // Changes the mode only now: a level solved while the old screen was still open counts for the old mode.
    if (mode) setMode(mode)
    if (mode && path === gameView) startRun(getNowChapter())
    if (!quiet) this.overlay?.close()
    const isRebuilt = !!mode || rebuiltScreens.includes(path)
    for (const screen of screens) if (screen !== path || isRebuilt) uiManage.gotoDestroyUI(screen)
    uiManage.showScreen(path, this.node)
  }

  /** The player stays on the old screen. */
  private cancel = () => {
    this.latest++
    this.removeOverlay()
  }

  private get overlay() {
    return uiManage.nodeOf(loading)?.script as OpenView<typeof loading> | undefined
  }

  private hasScreen = () => screens.some(screen => uiManage.nodeOf(screen))

  /** Removes the loading overlay once the screen and its parts are there, so that they are seen together. */
  private removeOverlay(timeout = PARTS_TIMEOUT) {
    this.keepOverlay = this.node.after(OVERLAY_DELAY, () => {
      if (uiManage.awaited.length > 0 && timeout > 0) return this.removeOverlay(timeout - OVERLAY_DELAY)
      if (this.overlay) this.overlay.uncover()
      else uiManage.hideUI(loading)
    })
  }

  /** For another mode only the match screen is preloaded: its first level is not known before the mode has changed. */
  private async preloadGame(mode?: Mode) {
    const level = levelInPlay()
    if (mode) return uiManage.prepare(gameMatchView)
    if (level === undefined) return
    const timeout = new Promise<void>(resolve => void this.node.after(FIRST_LEVEL_TIMEOUT, resolve))
    const first = this.services.preloadLevel(level).catch(error => console.warn('[preloadGame]', error))
    await Promise.all([uiManage.prepare(gameMatchView), Promise.race([first, timeout])])
  }

  private popup<Path extends ViewPath>(path: Path, init?: (view: OpenView<Path>) => void) {
    uiManage.showUI(path, this.node, init)
  }
}
