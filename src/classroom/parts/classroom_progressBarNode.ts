/** The lesson's name and its questions: solved, failed, current, to come. The prompt to choose a pupil takes their place. */
import { text } from '../../art/scene.ts'
import { type StepState, showSteps, stepsPill } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, MyConstans } from '../../data/index.ts'
import { classroomState } from '../classroomState.ts'
import { asksTeacher, currentKind } from '../kinds.ts'
import { part } from '../part.ts'

const { msg } = MyConstans
const QUESTIONS = 3
const { answerRight, answerWrong } = classroomState.state

/** `isLesson`: marks the answers as they come, and shows the prompt. Elsewhere it only shows how the lesson went. */
export const progressBarNode = (isLesson: boolean) =>
  part(
    {
      resultNode: stepsPill('语文课', 0, 0, QUESTIONS),
      /** Written like chalk, so that it does not look like a button. */
      lbSelectStudent: text('', 0, -2, 42, { colour: '#ffe08a', outlineWidth: 0, hidden: true }),
    },
    (v, n) => {
      const classroom = ClassroomData.GetInstance()
      const show = () => {
        const course = Cfg.Course.get(classroom.getCurCourseId())
        if (course) n.resultNode.child('#label')!.text = `${course.name}课`
        const results = classroom.getMedalResult()
        const states = Array.from({ length: QUESTIONS }, (_, i): StepState => {
          const result = results[i]
          if (result === undefined) return i === results.length ? 'now' : 'next'
          return result ? 'right' : 'wrong'
        })
        showSteps(n.resultNode, states)
      }
      show()
      if (!isLesson) return

      const mark = (isRight: boolean) => () => {
        classroom.setMedalResult([...classroom.getMedalResult(), isRight])
        show()
      }
      v.listen(msg.classroomAnswerRight, mark(true))
      v.listen(msg.classroomAnswerWrong, mark(false))
      v.listen(msg.classroomDoNextLesson, show)

      let stopWaiting = () => {}
      const prompt = (isShown: boolean) => {
        n.lbSelectStudent.text = asksTeacher(currentKind()) ? '请选择学生答疑' : '请选择学生作答'
        n.lbSelectStudent.active = isShown
        n.resultNode.active = !isShown
      }
      v.listen(msg.showClasroomSelectStudentTips, () => {
        stopWaiting()
        stopWaiting = v.node.after(1, () => {
          const now = classroomState.getClassroomState()
          if (now !== answerRight && now !== answerWrong && classroom.getCurTopicTitleInfo()) prompt(true)
        })
      })
      v.listen(msg.hideClasroomSelectStudentTips, () => {
        stopWaiting()
        prompt(false)
      })
    },
  )
