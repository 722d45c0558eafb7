/** The lesson's name and its questions: solved, failed, current, to come. The prompt to choose a pupil takes their place. */
import { text } from '../../art/scene.ts'
import { type StepState, setLabel, showSteps, stepsPill } from '../../art/ui/index.ts'
import { Cfg, ClassroomData, MyConstans } from '../../data/index.ts'
import type { NodesOf } from '../../engine/index.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { classroomState } from '../classroomState.ts'
import { asksTeacher, currentKind } from '../kinds.ts'
import { part } from '../part.ts'

const { msg } = MyConstans
const classroom = ClassroomData.GetInstance()
const QUESTIONS = 3
const { answerRight, answerWrong } = classroomState.state

const scene = {
  resultNode: stepsPill('语文课', 0, 0, QUESTIONS),
  /** Written like chalk, so that it does not look like a button. */
  lbSelectStudent: text('', 0, -2, 42, { colour: '#ffe08a', outlineWidth: 0, hidden: true }),
}
type Nodes = NodesOf<typeof scene>

/** In a lesson it marks the answers as they come, and shows the prompt; afterwards it tells how the lesson went. */
export const progressBarNode = (time: 'inLesson' | 'afterLesson') =>
  part(scene, (v, n) => {
    showProgress(n)
    if (time === 'afterLesson') return
    followAnswers(v, n)
    followPrompt(v, n)
  })

function showProgress({ resultNode }: Nodes) {
  const course = Cfg.Course.get(classroom.getCurCourseId())
  if (course) setLabel(resultNode, `${course.name}课`)
  const results = classroom.getMedalResult()
  const states = Array.from({ length: QUESTIONS }, (_, i): StepState => {
    const result = results[i]
    if (result === undefined) return i === results.length ? 'now' : 'next'
    return result ? 'right' : 'wrong'
  })
  showSteps(resultNode, states)
}

function followAnswers(v: baseComponent, n: Nodes) {
  const mark = (isRight: boolean) => () => {
    classroom.setMedalResult([...classroom.getMedalResult(), isRight])
    showProgress(n)
  }
  v.listen(msg.classroomAnswerRight, mark(true))
  v.listen(msg.classroomAnswerWrong, mark(false))
  v.listen(msg.classroomDoNextLesson, () => showProgress(n))
}

function followPrompt(v: baseComponent, { lbSelectStudent, resultNode }: Nodes) {
  let stopWaiting = () => {}
  const prompt = (isShown: boolean) => {
    lbSelectStudent.text = asksTeacher(currentKind()) ? '请选择学生答疑' : '请选择学生作答'
    lbSelectStudent.active = isShown
    resultNode.active = !isShown
  }
  const isAnswered = () => [answerRight, answerWrong].some(state => state === classroomState.getClassroomState())
  v.listen(msg.showClasroomSelectStudentTips, () => {
    stopWaiting()
    stopWaiting = v.node.after(1, () => {
      if (!isAnswered() && classroom.getCurTopicTitleInfo()) prompt(true)
    })
  })
  v.listen(msg.hideClasroomSelectStudentTips, () => {
    stopWaiting()
    prompt(false)
  })
}
