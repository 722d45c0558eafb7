/** The states that a question goes through in a lesson, by its kind. */
import { classroomState, type LessonState } from './classroomState.ts'
import { type ByKind, topicKind as kind } from './kinds.ts'

const { state } = classroomState

interface Flow {
  start: LessonState
  /** The states that follow, one after the other, so many seconds after the board has shown the question. */
  afterQuestion?: readonly [seconds: number, ...states: LessonState[]]
  /** The state that follows so many seconds after a pupil was picked, where he does not answer at once. */
  afterPick?: readonly [seconds: number, state: LessonState]
}

export const flows: ByKind<Flow> = {
  [kind.chooseWord]: { start: state.showQuestion, afterQuestion: [0.4, state.studentHandsUp, state.studentAnswer] },
  [kind.choosePicture]: { start: state.showQuestionView, afterQuestion: [0.4, state.studentHandsUp, state.studentAnswer] },
  [kind.judgeWord]: {
    start: state.showQuestion,
    afterQuestion: [0, state.studentHandsUp, state.studentAnswer],
    afterPick: [1, state.waitJudge],
  },
  [kind.judgePicture]: {
    start: state.showQuestionView,
    afterQuestion: [0, state.studentHandsUp],
    afterPick: [1, state.waitJudge],
  },
  [kind.chooseWord2]: { start: state.studentHandsUp, afterPick: [1, state.showQuestion], afterQuestion: [0, state.waitAnswer] },
  [kind.choosePicture2]: {
    start: state.studentHandsUp,
    afterPick: [1, state.showQuestionView],
    afterQuestion: [0, state.waitAnswer],
  },
  [kind.choosePop]: {
    start: state.studentHandsUp,
    afterPick: [0.3, state.showQuestion],
    afterQuestion: [1, state.showLevelView],
  },
  [kind.checkPop]: { start: state.showLevelView },
  [kind.checkChoosePicture]: { start: state.showCheckPictureQuestionView },
  [kind.checkJudgePicture]: { start: state.showCheckPictureQuestionView },
}
