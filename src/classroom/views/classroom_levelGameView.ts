/** A level played as a question: solved is a right answer, skipped a wrong one. Mistakes inside cost nothing. */
import { area, group, text } from '../../art/scene.ts'
import { button, dim, panel, ribbon, roundButton } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { forever, scaleTo } from '../../engine/index.ts'
import { followHeight } from '../../engine/ui/column.ts'
import { takesTaps } from '../../engine/ui/controls.ts'
import { gameEvents } from '../../framework/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import { CARD, enterCard, levelFrame, levelPaper } from '../../levels/levelCard.ts'
import { showTip } from '../../levels/tipPicture.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import { videoGuard } from '../../popups/videoReward.ts'
import { view } from '../../shell/view.ts'
import { classroomState } from '../classroomState.ts'
import { sendCourseEvent } from '../courseEvents.ts'
import { currentKind, currentRow, isCheck } from '../kinds.ts'
import { blockLeaving } from '../lesson.ts'
import { FACE_OVER_LEVEL, rise, risingSheet, withFrontRow } from '../part.ts'
import { namePlate, pupilHead, showPupilHead, showPupilName } from '../pupilName.ts'

const { msg } = MyConstans
const { state, setClassroomState } = classroomState
/** Low enough to leave the lesson's progress visible above. */
const HEIGHT = 1064
const low = { width: 206, height: 92, size: 42 }

export default view(
  'classroom_levelGameView',
  {
    '#edge': group(0, HEIGHT - 667, { pupilHead: pupilHead(-298, 34) }, { setUp: withFrontRow }),
    '#riser': risingSheet(HEIGHT, {
      '#name': namePlate(0, -34),
      '#card': group(0, -64 - CARD.y - CARD.height, {
        ...levelPaper(),
        '#frame': levelFrame(),
      }),
      playButtons: group(0, -948, {
        nodeTips: videoButton('提示', -228, 0, { ...low, colour: 'hint' }),
        btnAgain: button('重玩', 0, 0, { ...low, colour: 'restart' }),
        btnSkip: button('跳过', 228, 0, { ...low, colour: 'skip' }),
      }),
      /** For players who have no heart left. */
      heartButtons: group(
        0,
        -1012,
        {
          btnBack: button('返回', -192, 0, { ...low, colour: 'back', width: 278, height: 80 }),
          notEnoughLoveNode: button('增加爱心', 152, 0, { ...low, colour: 'skip', width: 358, height: 80, icon: 'red-heart' }),
        },
        { hidden: true },
      ),
    }),
    nodeTipsBox: group(
      0,
      0,
      {
        '#dim': dim(),
        nodeTipsContent: panel(
          { width: 640, height: 558 },
          {
            '#ribbon': ribbon('提 示', 0, 282, { width: 330 }),
            labelTipsBox: text('', 0, 0, 42, { wrap: 520, lineHeight: 58, align: 'center', outlineWidth: 0 }),
            nodePicTipsBox: area(0, 0, 0, 0),
            btnCloseTips: roundButton('close', 310, 270),
          },
        ),
      },
      { hidden: true },
    ),
  },
  (v, n) => {
    const row = currentRow()
    /** The level was loaded with the lesson. */
    const file = chapterLevels.atHand(row?.levelId)
    const video = videoGuard(v)
    let isOver = false
    let hasTip = false

    const close = () => v.close()
    /** Only the first outcome counts; a solved level first plays its closing scene. */
    function end(result: () => void) {
      if (isOver) return
      isOver = true
      result()
      close()
    }
    let isSolved = false
    const isLocked = () => isOver || isSolved || video.warnIfAdPending()
    blockLeaving(v, isLocked)

    const place = () => enterCard(n.nodeContainer, () => file?.open(n.nodeContainer))

    rise(n.imgBg, HEIGHT)
    setClassroomState(state.waitAnswer)
    showPupilName(n.lbStudentName)
    showPupilHead(n.pupilHead)
    // On higher screens the pupil at the teacher's desk looks over the sheet himself.
    const comesToDesk = isCheck(currentKind())
    followHeight((_, { height }) => {
      n.pupilHead.visible = !comesToDesk || height <= FACE_OVER_LEVEL
    })(v.node)
    followVideoIcon(v, n.nodeTips)
    v.node.after(0.3, place)
    v.node.after(15, () => void n.nodeTips.run(forever(scaleTo(1.1, 0.25), scaleTo(1, 0.25))))
    v.listen('game_success1', () => {
      isSolved = true
    })
    v.listen('game_success2', () => end(() => setClassroomState(state.answerRight)))
    const again = () => {
      place()
      sendCourseEvent('restarted')
    }
    v.listen('game_initLevel', () => !isSolved && again())

    function openTipsBox() {
      if (!row) return
      n.nodeTipsBox.active = true
      const tip = row.TipsType === 2 ? file?.tip : undefined
      n.labelTipsBox.text = tip ? '' : (row.TipsType === 1 && row.TipsOne) || file?.word || file?.hint || ''
      if (tip) showTip(n.nodePicTipsBox, tip, 560)
    }
    v.click(n.btnCloseTips, () => {
      n.nodeTipsBox.active = false
      n.labelTipsBox.text = ''
      n.nodePicTipsBox.removeChildren()
    })
    v.click(n.nodeTips, () => {
      if (isLocked()) return
      sendCourseEvent('prompt')
      if (hasTip) {
        openTipsBox()
        return
      }
      video.watch(() => {
        hasTip = true
        for (const sign of ['#film', '#filmTT']) n.nodeTips.child(sign)!.set({ active: false, opacity: 0 })
        if (!isOver) openTipsBox()
      })
    })
    v.click(n.btnAgain, () => {
      if (!isLocked()) again()
    })
    v.click(n.btnSkip, touch => {
      if (GameData.GetInstance().getLoveCount() <= 0) {
        gameEvents.emit(msg.showNotEnoughLoveView)
        return
      }
      if (isLocked()) return
      gameEvents.emit(msg.showSubLoveEffect, { x: touch.x, y: touch.y })
      sendCourseEvent('skipped')
      end(() => {
        setClassroomState(state.answerWrong)
        gameEvents.emit(msg.classroomLevelWrong)
      })
    })

    takesTaps(n.btnSkip)

    const updateHearts = () => {
      const isOut = GameData.GetInstance().getLoveCount() <= 0
      n.heartButtons.active = isOut
      n.playButtons.y = isOut ? -916 : -948
    }
    v.listen(msg.updateAssets, updateHearts)
    updateHearts()
    v.click(n.notEnoughLoveNode, () => gameEvents.emit(msg.showNotEnoughLoveView))
    v.click(n.btnBack, () => !isLocked() && end(() => gameEvents.emit(msg.showChooseCourseView)))
  },
)
