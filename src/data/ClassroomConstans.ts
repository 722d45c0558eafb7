/** Constants of the classroom: counts, states of the seats, kinds of questions, ids of the courses. */
export const ClassroomConstans = {
  Num_studentSeatCount: 6,
  Num_studentInSeatMinCount: 3,
  /** Longest absence, in seconds, for which offline income is paid. */
  Num_offLineIncomeMax: 28800,
  studentSeatState: { empty: -1, someone: 0 },
  classroomSeatState: { await: 0, handsUp: 1, selected: 2, selectedNoStandUp: 3, happy: 4, sad: 5 },
  topicKind: {
    chooseWord: 1,
    chooseWord2: 2,
    choosePicture: 3,
    choosePicture2: 4,
    judgeWord: 5,
    judgePicture: 6,
    choosePop: 7,
    checkPop: 8,
    checkChoosePicture: 9,
    checkJudgePicture: 10,
  },
  courseId: { yuWen: 1, shuXue: 2, naoLi: 3, yingYu: 4, shuFa: 5, wuLi: 6, meiShu: 7, caicai: 8 },
} as const

const { topicKind } = ClassroomConstans
export type KindName = keyof typeof topicKind
/** A kind of question, from 1 to 10. A `Record` with these keys must have them all. */
export type QuestionKind = (typeof topicKind)[KindName]
