/** A picture or homework that a pupil brings to the teacher's desk: she says what it shows, or whether it is right. */
import { text } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import type { NodesOf } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { classroomState } from '../classroomState.ts'
import { currentKind, currentRow, topicKind } from '../kinds.ts'
import { mayLeave } from '../leaving.ts'
import { pictureFrame, questionPicture, rise, risingSheet } from '../part.ts'
import { Choices, choiceButtons } from '../parts/choices.ts'
import { namePlate, showPupilName } from '../pupilName.ts'

const { msg } = MyConstans
const { state, setClassroomState, setStudentAnswerRight } = classroomState
const HEIGHT = 798

const scene = {
  '#riser': risingSheet(HEIGHT, {
    lbTitle: text('', 0, -56, 40, { outlineWidth: 0, wrap: 660, align: 'center' }),
    '#name': namePlate(0, -116),
    '#frame': pictureFrame(-334),
    ...choiceButtons(-604, -720),
    btnBack: button('返回', -288, -720, { colour: 'back', width: 124, height: 84, size: 36, hidden: true }),
  }),
}
type Nodes = NodesOf<typeof scene>

export default view('classroom_checkPictureQuestionView', scene, (v, n) => {
  const answered = (verdict: 'answerRight' | 'answerWrong') => {
    setClassroomState(state[verdict])
    v.node.cancelTimers()
    v.hide()
  }
  const panel = new Choices(v, n, {
    pause: { option: 1, judge: 1 },
    reportsWatched: true,
    right: () => answered('answerRight'),
    wrong() {
      gameEvents.emit(msg.classroomLevelWrong)
      answered('answerWrong')
    },
  })
  v.click(n.btnBack, () => {
    if (mayLeave()) gameEvents.emit(msg.showChooseCourseView)
  })
  v.listen(msg.updateAssets, () => showWayOut(n))
  v.onShow(() => {
    rise(n.imgBg, HEIGHT)
    ask(n, panel)
    showWayOut(n)
    setClassroomState(state.waitJudge)
  })
})

function ask(n: Nodes, panel: Choices) {
  const row = currentRow()
  if (!row) return
  n.lbTitle.text = row.title
  if (row.picture) n.imgPicture.show(questionPicture(row.picture))
  showPupilName(n.lbStudentName)
  if (currentKind() === topicKind.checkChoosePicture) {
    panel.choose(row)
    return
  }
  const isPupilRight = row.answer === '1'
  setStudentAnswerRight(isPupilRight)
  panel.judge(isPupilRight)
}

/** Without hearts nobody can answer, so a button leads back. */
function showWayOut({ btnBack, hints }: Nodes) {
  btnBack.active = GameData.GetInstance().getLoveCount() <= 0
  hints.x = btnBack.active ? 72 : 0
}
