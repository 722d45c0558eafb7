import { picture, text } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { randomInt, shuffled } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { classroomState } from '../classroomState.ts'
import { currentKind, currentRow, topicKind } from '../kinds.ts'
import { mayLeave } from '../lesson.ts'
import { pictureFrame, rise, risingSheet } from '../part.ts'
import { choiceButtons, choices } from '../parts/choices.ts'
import { namePlate, showPupilName } from '../pupilName.ts'

const { msg } = MyConstans
const { state, setClassroomState, setStudentAnswerRight } = classroomState
const HEIGHT = 798

export default view(
  'classroom_checkPictureQuestionView',
  {
    '#riser': risingSheet(HEIGHT, {
      lbTitle: text('', 0, -56, 40, { outlineWidth: 0, wrap: 660, align: 'center' }),
      '#name': namePlate(0, -116),
      '#frame': pictureFrame(-334),
      ...choiceButtons(-604, -720),
      /** For players who have no heart left to answer with. */
      btnBack: button('返回', -288, -720, { colour: 'back', width: 124, height: 84, size: 36, hidden: true }),
    }),
  },
  (v, n) => {
    const close = () => {
      v.node.cancelTimers()
      v.hide()
    }
    const panel = choices(v, n, {
      pause: { option: 1, judge: 1 },
      reportsWatched: true,
      right() {
        setClassroomState(state.answerRight)
        close()
      },
      wrong() {
        gameEvents.emit(msg.classroomLevelWrong)
        setClassroomState(state.answerWrong)
        close()
      },
    })
    const updateAssets = () => {
      n.btnBack.active = GameData.GetInstance().getLoveCount() <= 0
      n.hints.x = n.btnBack.active ? 72 : 0
    }
    v.listen(msg.updateAssets, updateAssets)
    v.click(n.btnBack, () => void (mayLeave() && gameEvents.emit(msg.showChooseCourseView)))

    function initData() {
      const row = currentRow()
      if (!row) return
      n.lbTitle.text = row.title
      if (row.picture) n.imgPicture.show(picture(row.picture, 580))
      showPupilName(n.lbStudentName)
      if (currentKind() === topicKind.checkChoosePicture) {
        const place = randomInt(0, 2)
        const words = shuffled(row.otherAnswer!)
        words.splice(place, 0, row.answer!)
        panel.choose(words, place)
      } else {
        setStudentAnswerRight(row.answer === '1')
        panel.judge()
      }
    }
    v.onShow(() => {
      rise(n.imgBg, HEIGHT)
      initData()
      updateAssets()
      setClassroomState(state.waitJudge)
    })
  },
)
