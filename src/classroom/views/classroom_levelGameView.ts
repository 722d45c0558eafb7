/** A level played as a question: solved is a right answer, skipped a wrong one. Mistakes inside cost nothing. */
import { area, group, text } from '../../art/scene.ts'
import { button, dim, panel, ribbon, roundButton } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { forever, type Node, type NodesOf, scaleTo, type Touch } from '../../engine/index.ts'
import { followHeight } from '../../engine/ui/column.ts'
import { takesTaps } from '../../engine/ui/controls.ts'
import { gameEvents } from '../../framework/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import type { Level } from '../../levels/kit/level.ts'
import { CARD, enterCard, levelFrame, levelPaper } from '../../levels/levelCard.ts'
import { showTip } from '../../levels/tipPicture.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { type VideoGuard, videoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { twoLines } from '../../shell/twoLines.ts'
import { view } from '../../shell/view.ts'
import { classroomState } from '../classroomState.ts'
import { sendCourseEvent } from '../courseEvents.ts'
import { comesToDesk, currentKind, currentRow } from '../kinds.ts'
import { blockLeaving } from '../leaving.ts'
import { aboveEdge, FACE_OVER_LEVEL, rise, risingSheet, withFrontRow } from '../part.ts'
import { namePlate, pupilHead, showPupilHead, showPupilName } from '../pupilName.ts'

const { msg } = MyConstans
const { state, setClassroomState } = classroomState
/** Low enough to leave the lesson's progress visible above. */
const HEIGHT = 1064
const low = { width: 206, height: 92, size: 42 }

const scene = {
  '#edge': group(0, aboveEdge(HEIGHT), { setUp: withFrontRow, children: { pupilHead: pupilHead(-298, 34) } }),
  '#riser': risingSheet(HEIGHT, {
    '#name': namePlate(0, -34),
    '#card': group(0, -64 - CARD.y - CARD.height, {
      children: {
        ...levelPaper(),
        '#frame': levelFrame(),
      },
    }),
    playButtons: group(0, -948, {
      children: {
        nodeTips: videoButton('提示', -228, 0, { ...low, colour: 'hint' }),
        btnAgain: button('重玩', 0, 0, { ...low, colour: 'restart' }),
        btnSkip: button('跳过', 228, 0, { ...low, colour: 'skip' }),
      },
    }),
    /** For players who have no heart left. */
    heartButtons: group(0, -1012, {
      hidden: true,
      children: {
        btnBack: button('返回', -192, 0, { ...low, colour: 'back', width: 278, height: 80 }),
        notEnoughLoveNode: button('增加爱心', 152, 0, { ...low, colour: 'skip', width: 358, height: 80, icon: 'red-heart' }),
      },
    }),
  }),
  nodeTipsBox: group(0, 0, {
    hidden: true,
    children: {
      '#dim': dim(),
      nodeTipsContent: panel({
        width: 640,
        height: 558,
        children: {
          '#ribbon': ribbon('提 示', 0, 282, { width: 330 }),
          labelTipsBox: text('', 0, 0, 42, { wrap: 520, lineHeight: 58, align: 'center', outlineWidth: 0 }),
          nodePicTipsBox: area(0, 0, 0, 0),
          btnCloseTips: roundButton('close', 310, 270),
        },
      }),
    },
  }),
}

class LevelQuestion {
  private row = currentRow()
  /** The level was loaded with the lesson. */
  private file = chapterLevels.atHand(this.row?.levelId)
  private video: VideoGuard
  private level?: Level
  /** Solved, the level first plays its closing scene. */
  private phase: 'playing' | 'solved' | 'over' = 'playing'
  private hasTip = false

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
  ) {
    this.video = videoGuard(v)
    blockLeaving(v, () => this.isLocked())
    setClassroomState(state.waitAnswer)
    v.node.after(0.3, () => this.place())
    this.followLevel()
    this.followButtons()
  }

  /** Whether buttons have to wait; if a video is the reason, a toast says so. A right answer counts before its mark appears. */
  private isLocked() {
    return this.phase !== 'playing' || this.level?.isEnd || this.video.warnIfAdPending()
  }

  private place() {
    const { nodeContainer } = this.n
    enterCard(nodeContainer, () => {
      this.level = this.file?.open(nodeContainer).level
    })
  }

  private followLevel() {
    const { v } = this
    v.listen('game_success1', () => {
      if (this.phase === 'playing') this.phase = 'solved'
    })
    v.listen('game_success2', () => this.end(() => setClassroomState(state.answerRight)))
    v.listen('game_initLevel', () => {
      if (this.phase === 'playing') this.restart()
    })
  }

  private followButtons() {
    const { v, n } = this
    const click = (node: Node, call: () => void) =>
      v.click(node, () => {
        if (!this.isLocked()) call()
      })
    click(n.btnAgain, () => this.restart())
    click(n.nodeTips, () => this.help())
    v.click(n.btnCloseTips, () => this.closeTip())
    v.click(n.btnSkip, touch => this.skip(touch))
    takesTaps(n.btnSkip)
    v.click(n.notEnoughLoveNode, () => gameEvents.emit(msg.showNotEnoughLoveView))
    click(n.btnBack, () => this.end(() => gameEvents.emit(msg.showChooseCourseView)))
  }

  private restart() {
    this.place()
    sendCourseEvent('restarted')
  }

  private skip({ x, y }: Touch) {
    if (GameData.GetInstance().getLoveCount() <= 0) {
      gameEvents.emit(msg.showNotEnoughLoveView)
      return
    }
    if (this.isLocked()) return
    gameEvents.emit(msg.showSubLoveEffect, { x, y })
    this.end(() => {
      setClassroomState(state.answerWrong)
      gameEvents.emit(msg.classroomLevelWrong)
    })
    sendCourseEvent('skipped')
  }

  /** Only the first outcome counts. */
  private end(tell: () => void) {
    if (this.phase === 'over') return
    this.phase = 'over'
    tell()
    this.v.close()
  }

  // The hint, which one video unlocks for as long as the level is open

  private help() {
    sendCourseEvent('prompt')
    if (this.hasTip) return this.openTip()
    this.video.watch(() => {
      this.hasTip = true
      for (const sign of ['#film', '#filmTT']) this.n.nodeTips.child(sign)!.set({ active: false, opacity: 0 })
      if (this.phase !== 'over') this.openTip()
    })
  }

  private openTip() {
    const { row, file, n } = this
    if (!row) return
    n.nodeTipsBox.active = true
    const drawn = row.TipsType === 2 ? file?.tip : undefined
    if (drawn) showTip(n.nodePicTipsBox, drawn, 560)
    else n.labelTipsBox.text = twoLines((row.TipsType === 1 && row.TipsOne) || file?.word || file?.hint || '', 12)
  }

  private closeTip() {
    const { nodeTipsBox, labelTipsBox, nodePicTipsBox } = this.n
    nodeTipsBox.active = false
    labelTipsBox.text = ''
    nodePicTipsBox.removeChildren()
  }
}

export default view('classroom_levelGameView', scene, (v, n) => {
  rise(n.imgBg, HEIGHT)
  showPupilName(n.lbStudentName)
  showPupilHead(n.pupilHead)
  // On higher screens the pupil at the teacher's desk looks over the sheet himself.
  const isAtDesk = comesToDesk(currentKind())
  followHeight((_, { height }) => {
    n.pupilHead.visible = !isAtDesk || height <= FACE_OVER_LEVEL
  })(v.node)
  followVideoIcon(v, n.nodeTips)
  v.node.after(15, () => void n.nodeTips.run(forever(scaleTo(1.1, 0.25), scaleTo(1, 0.25))))

  const updateHearts = () => {
    const isOut = GameData.GetInstance().getLoveCount() <= 0
    n.heartButtons.active = isOut
    n.playButtons.y = isOut ? -916 : -948
  }
  v.listen(msg.updateAssets, updateHearts)
  updateHearts()
  new LevelQuestion(v, n)
})
