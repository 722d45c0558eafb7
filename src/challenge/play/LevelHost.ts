/** Leads through the levels of a chapter: loads them, notices what happens in them, and opens what follows. */
import { DateData, GameData, getNowModel, leaveFinishedMode, levelInPlay, MyConstans } from '../../data/index.ts'
import type { NodesOf } from '../../engine/index.ts'
import { common, fw, type GameScene, gameEvents, statsCtl } from '../../framework/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import type { LevelFile } from '../../levels/kit/file.ts'
import type { Level } from '../../levels/kit/level.ts'
import { enterCard } from '../../levels/levelCard.ts'
import { sendLevelEvent } from '../../popups/levelEvent.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { coverScreen, isCovered } from '../../shell/waitSign.ts'
import { advance, isLastOfChapter, isSharePlace, levelNumber, passLevel, reportChapter } from './chapterRun.ts'
import { dotsGround, type hostScene } from './hostScene.ts'
import { LevelStatusLayout, statusRow } from './levelStatus.ts'
import { hideLoading, showLoading } from './loadingPage.ts'
import { Mistakes } from './mistakes.ts'
import { Race } from './race.ts'
import { recorder } from './recorder.ts'
import { hasAnswer, hasHint, unlockAnswer, unlockHint } from './tips.ts'
import { videoHelp } from './videoHelp.ts'

const game = GameData.GetInstance()
const uiManage = UIManage.GetInstance()
const { msg } = MyConstans
const { gameSuccessView, gameShareView, gameFinishView, popupTipsView, popupSkipView, popupBackView } = uiPath.uiName
/** Popups about the level being played (skip, hint, leave), closed once it is over. */
const forLevel = [popupSkipView, popupTipsView, popupBackView] as const

/** Seconds between the end of a level and the result panel. */
const RESULT_DELAY = { solved: 1.3, skipped: 0.3 }
/**
 * How often a level is asked for: on a dead line each try takes eight seconds. Before the race nothing is lost, and the player can
 * try again; in the race, which stands still, he may wait for more than a minute or leave.
 */
const TRIES = { first: 1, next: 10 }
/** Seconds after which a closing scene that never ends is cut off. */
const MAX_FINALE = 20

/** `over`: solved or skipped, its end still plays. `left`: the result panel lies over the level. `lost`: loading failed. */
type State = 'loading' | 'playing' | 'over' | 'left' | 'lost'

export class LevelHost implements GameScene {
  isShare = false
  canShare = false
  readonly mistakes: Mistakes
  private state: State = 'loading'
  private file?: LevelFile
  private level?: Level
  /** The number of the latest request for a level; answers to earlier ones come too late. */
  private latestRequest = 0
  private race: Race
  private dots
  private recording
  private stopPulse = () => {}
  /** What has yet to end before the result panel opens. */
  private awaited = new Set<'pause' | 'finale'>()
  private stopWaiting = () => {}

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof hostScene>,
  ) {
    this.mistakes = new Mistakes(v.node, n)
    // The stroke that has cost the last heart may go on and solve the level: then its closing scene is seen.
    n.nodeTouchMask.attach({ update: () => n.nodeTouchMask.set({ visible: !this.level?.isEnd }) })
    this.race = new Race(v, n.nodeScreen, () => this.state === 'loading' || isCovered(v.node.stage!.top))
    this.recording = recorder(v.node)
    this.dots = statusRow(n.nodeLevelStatus, game.getChallengePlayLevels(), {
      layout: LevelStatusLayout,
      stretch: 1.28,
      radius: 25,
    })
    n.nodeLevelStatus.show(dotsGround(this.dots.width + 50).look)
  }

  // Moving on from one level to the next

  start() {
    game.resumeTips()
    game.setGameSuccess(false)
    this.mistakes.updateTouchMask()
    this.mistakes.helpWhenLow()
    this.load(TRIES.first, () => {
      this.race.initAiGame()
      if (getNowModel() === 'default' && DateData.GetInstance().getLoginDay() === 1 && levelNumber() === 1) {
        statsCtl.sendMsg('first_click_new')
      }
      this.recording.start()
    })
    void chapterLevels.open()
  }

  nextLevel() {
    if (this.state !== 'left' || isLastOfChapter()) return
    if (this.canShare) this.recording.start()
    game.setChallengePlayLevels(game.getChallengePlayLevels() + 1)
    game.resumeTips()
    this.race.enterNext()
    this.dots.update(game.getChallengePlayLevels())
    this.v.hideBanner()
    this.load(TRIES.next)
  }

  get isPlaying() {
    return this.state === 'playing'
  }
  get needsHelp() {
    return this.isPlaying && !this.level?.isEnd
  }

  againLevel() {
    if (this.isPlaying) this.createLevel(this.file!)
  }

  /** Opens the level at once if it was prefetched. Otherwise the race stands still until it has loaded. */
  private load(tries: number, then = () => {}) {
    const request = ++this.latestRequest
    const number = levelInPlay()!
    const isWanted = () => request === this.latestRequest && !this.v.node.removed
    const arrive = (file: LevelFile) => {
      if (!isWanted() || !this.createLevel(file)) return
      sendLevelEvent({ default: 'level_page_', newYear: 'levelYear_page_', gaoKao: 'levelGaoKao_page_' })
      then()
    }
    const file = chapterLevels.atHand(number)
    if (file) return arrive(file)
    this.state = 'loading'
    showLoading(this.n)
    const take = (left: number) => {
      chapterLevels.take(number).then(arrive, error => {
        if (!isWanted()) return
        if (left > 1) take(left - 1)
        else this.giveUp(error)
      })
    }
    take(tries)
  }

  private giveUp(error: unknown) {
    console.warn('[game_container]', error)
    this.state = 'lost'
    uiManage.apologise('关卡加载失败,请检查网络状态')
    gameEvents.emit(msg.showLevelView)
  }

  private createLevel(file: LevelFile) {
    const { nodeContainer, labelDebug, nodeDebugShake } = this.n
    this.file = file
    hideLoading(this.n)
    try {
      enterCard(nodeContainer, () => {
        this.level = file.open(nodeContainer).level
      })
    } catch (error) {
      this.giveUp(error)
      return false
    }
    this.state = 'playing'
    // Some levels are won in their first moment, so taps count at once, unlike in other new views.
    nodeContainer.tappableFrom = 0
    this.pulseTips(false)
    this.stopPulse = this.v.node.after(common.tipBtnQuackTime, () => this.pulseTips(true))
    labelDebug.text = String(file.number)
    labelDebug.active = nodeDebugShake.active = RootCtl.GetInstance().debug
    return true
  }

  private pulseTips(on: boolean) {
    this.stopPulse()
    gameEvents.emit(msg.switchClickTipAnim, on)
  }

  // Events in the level being played

  fail() {
    if (!this.isPlaying) return
    this.race.cards[0]!.wrong()
    this.mistakes.fail(this.file!.number)
  }

  success() {
    if (!this.isPlaying) return
    this.race.cards[0]!.right()
    this.pulseTips(false)
    this.switchGetAnswerStatus(false)
    sendLevelEvent({ default: 'level_Win_', newYear: 'levelYear_Win_', gaoKao: 'levelGaoKao_Win_' })
    this.pass({ seconds: RESULT_DELAY.solved, hasFinale: this.file!.finale })
  }

  skipLevel() {
    if (this.isPlaying) this.pass({ seconds: RESULT_DELAY.skipped })
  }

  /** Called by a level when its closing scene has ended. */
  success2() {
    this.end('finale')
  }

  /** Counts the level as passed at once; the result panel follows after a pause, and when the closing scene has ended. */
  private pass({ seconds, hasFinale = false }: { seconds: number; hasFinale?: boolean }) {
    const { node } = this.v
    this.state = 'over'
    this.latestRequest++
    game.setGameSuccess(true)
    for (const path of forLevel) uiManage.hideUI(path)
    passLevel()
    this.awaited.add('pause')
    node.after(seconds, () => this.end('pause'))
    if (!hasFinale) return
    this.awaited.add('finale')
    this.stopWaiting = node.after(MAX_FINALE, () => this.end('finale'))
  }

  private end(part: 'pause' | 'finale') {
    if (!this.awaited.delete(part) || this.awaited.size > 0) return
    this.stopWaiting()
    this.showResult()
  }

  private showResult() {
    this.state = 'left'
    advance(0)
    this.mistakes.lovePrice = 0
    if (isLastOfChapter()) this.endChapter()
    else {
      this.canShare = isSharePlace()
      if (this.canShare) this.recording.stop()
      this.showPanel(gameSuccessView, () => this.nextLevel())
    }
  }

  /** Disables the level's buttons until the panel is open. If the panel fails to load, play goes on without it. */
  private showPanel(path: ViewPath, goOn: () => void) {
    const { node } = this.v
    let isWaiting = true
    const endWaiting = () => {
      const wasWaiting = isWaiting && !node.removed
      isWaiting = false
      if (wasWaiting) game.setGameSuccess(false)
      return wasWaiting
    }
    const doWithout = () => {
      if (!endWaiting()) return
      uiManage.hideUI(path)
      goOn()
    }
    uiManage.showUI(path, node.parent!, endWaiting, doWithout)
    // The share panel takes a picture of the screen, in which the cover would be seen.
    if (path !== gameShareView) coverScreen(node.stage!.top, () => isWaiting && !node.removed, doWithout)
  }

  private endChapter() {
    this.recording.stop()
    this.race.stop()
    this.v.node.cancelTimers()
    const isShared = fw.cls.screenTap?.checkReaward() || (fw.can('chat') && common.getConditionByTag('share2'))
    this.showPanel(isShared ? gameShareView : gameFinishView, () => {
      leaveFinishedMode()
      gameEvents.emit(msg.showLevelView)
    })
    reportChapter()
  }

  leave() {
    this.latestRequest++
    this.recording.stop()
    game.setGameSuccess(false)
    if (common.gameScene === this) common.gameScene = undefined
  }

  // Called by other views

  switchGetAnswerStatus(on: boolean) {
    this.mistakes.switchGetAnswerStatus(on)
  }
  hideFlyLove() {
    this.mistakes.hideFlyLove()
  }
  updateUserInfo() {
    this.race.updateUserInfo()
  }

  // Help in return for a video

  lookVideo(then?: (watched: 1) => void) {
    const { level } = this
    const help = () => {
      if (!hasAnswer()) this.raiseTips()
      gameEvents.emit(msg.showTips)
    }
    // What a prop's video was for is gone if the player has begun the level anew meanwhile.
    videoHelp(this.v, then ? () => then(1) : help, () => !then || level === this.level)
    if (getNowModel() === 'default') statsCtl.sendMsgWithAllLv('levelVideoIcon_btn', levelNumber())
  }

  getAnswerHandle() {
    if (game.getGameSuccess()) return
    statsCtl.sendMsg('rewarde_btn014')
    if (hasAnswer()) return
    videoHelp(this.v, () => {
      this.raiseTips()
      uiManage.showUI(popupTipsView, this.v.node.stage!.top)
    })
  }

  /** Unlocks the hint, or the answer if the hint was already unlocked. */
  private raiseTips() {
    if (hasHint()) unlockAnswer()
    else unlockHint()
    this.switchGetAnswerStatus(false)
  }
}
