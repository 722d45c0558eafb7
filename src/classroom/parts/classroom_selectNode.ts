/** The panel on which the teacher answers a pupil's question, or judges a pupil's answer. */
import { text } from '../../art/scene.ts'
import { sheet } from '../../art/ui/index.ts'
import { MyConstans } from '../../data/index.ts'
import { classroomState } from '../classroomState.ts'
import { asksTeacher, currentKind, currentRow, isJudged, topicKind } from '../kinds.ts'
import { aboveEdge, part, withFrontRow } from '../part.ts'
import { Choices, choiceButtons } from './choices.ts'

const { msg } = MyConstans
const { state, setClassroomState, getStudentAnswerRight } = classroomState
/** Low enough to leave the face of a standing pupil in the second row visible. */
const HEIGHT = 234

export const selectNode = part(
  {
    imgAskBgNode1: sheet(aboveEdge(HEIGHT), {
      hidden: true,
      setUp: withFrontRow,
      children: {
        imgSelectHint: text('请判断：', -286, -66, 34, { outlineWidth: 0, hidden: true }),
        ...choiceButtons(-68, -175),
      },
    }),
  },
  (v, n) => {
    // Makes room for the words on the left.
    n.judgeNode.x = 66
    const panel = new Choices(v, n, {
      pause: { option: 0.5, judge: 0 },
      right: () => setClassroomState(state.answerRight),
      wrong: () => setClassroomState(state.answerWrong),
    })
    let forget = () => {}
    const open = (isShown: boolean) => {
      forget()
      n.imgAskBgNode1.active = isShown
    }
    v.listen(msg.classroomWaitJudge, () => {
      if (!isJudged(currentKind())) return
      panel.judge(getStudentAnswerRight())
      n.imgSelectHint.active = true
      open(true)
    })
    v.listen(msg.classroomWaitAnswer, () => {
      const kind = currentKind()
      const row = currentRow()
      if (!row || !asksTeacher(kind) || kind === topicKind.choosePop) return
      panel.choose(row)
      n.imgSelectHint.active = false
      open(true)
    })
    const hideLater = () => {
      forget()
      forget = v.node.after(2, () => open(false))
    }
    v.listen(msg.classroomAnswerRight, hideLater)
    v.listen(msg.classroomAnswerWrong, (atOnce?: boolean) => (atOnce ? open(false) : hideLater()))
  },
)
