/** The ten kinds of questions, and what the parts of a lesson ask about them. */
import { ClassroomConstans, ClassroomData } from '../data/index.ts'

export const { topicKind } = ClassroomConstans
const { chooseWord2, choosePicture, choosePicture2, judgeWord, judgePicture, choosePop, checkPop } = topicKind

/** A pupil comes to the teacher's desk; in all others the class sits at its own. */
export const isCheck = (kind: number) => kind >= checkPop
/** The class asks the teacher. */
export const asksTeacher = (kind: number) => kind === chooseWord2 || kind === choosePicture2 || kind === choosePop
export const isJudged = (kind: number) => kind === judgeWord || kind === judgePicture
export const hasPicture = (kind: number) => kind === choosePicture || kind === choosePicture2 || kind === judgePicture

/** The kind is known as long as the lesson is shown; the row is gone after the last question. */
export const currentKind = () => ClassroomData.GetInstance().getCurTopicTitleInfo()?.topicId ?? -1
export const currentRow = () => ClassroomData.GetInstance().getCurTopicTitleInfo()?.curTitleInfo
