/** The states that a question goes through in a lesson, by its kind. */
import { classroomState, type LessonState } from './classroomState.ts'
import { type ByKind, topicKind as kind } from './kinds.ts'

const { state } = classroomState

interface Flow {
  start: LessonState
  /** The states that follow, one after the other, so many seconds after the board has shown the question. */
  afterQuestion?: readonly [seconds: number, ...states: LessonState[]]
}

export const flows: ByKind<Flow> = {
  [kind.chooseWord]: { start: state.showQuestion, afterQuestion: [0.4, state.studentHandsUp, state.studentAnswer] },
  [kind.choosePicture]: { start: state.showQuestionView, afterQuestion: [0.4, state.studentHandsUp, state.studentAnswer] },
  [kind.judgeWord]: { start: state.showQuestion, afterQuestion: [0, state.studentHandsUp, state.studentAnswer] },
  [kind.judgePicture]: { start: state.showQuestionView, afterQuestion: [0, state.studentHandsUp] },
  [kind.chooseWord2]: { start: state.studentHandsUp, afterQuestion: [0, state.waitAnswer] },
  [kind.choosePicture2]: { start: state.studentHandsUp, afterQuestion: [0, state.waitAnswer] },
  [kind.choosePop]: { start: state.studentHandsUp, afterQuestion: [1, state.showLevelView] },
  [kind.checkPop]: { start: state.showLevelView },
  [kind.checkChoosePicture]: { start: state.showCheckPictureQuestionView },
  [kind.checkJudgePicture]: { start: state.showCheckPictureQuestionView },
}
