/** The ten kinds of questions, and functions that tell how each kind is played and which one is current. */
import { ClassroomConstans, ClassroomData, type QuestionKind } from '../data/index.ts'

export const { topicKind } = ClassroomConstans
const { chooseWord, chooseWord2, choosePicture, choosePicture2, judgeWord, judgePicture, choosePop, checkPop } = topicKind

/** A pupil comes to the teacher's desk; in all other kinds the pupils stay at their own desks. */
export const comesToDesk = (kind: number) => kind >= checkPop
/** Each pupil who raises his hand already shows an answer: picking one is the player's answer. */
export const answersAtOnce = (kind: number) => kind === chooseWord || kind === choosePicture
/** The pupils ask, and the teacher answers. */
export const asksTeacher = (kind: number) => kind === chooseWord2 || kind === choosePicture2 || kind === choosePop
export const isJudged = (kind: number) => kind === judgeWord || kind === judgePicture
export const hasPicture = (kind: number) => kind === choosePicture || kind === choosePicture2 || kind === judgePicture

const NONE = -1
/** A value for each of the ten kinds; a table that lacks one does not compile. `NONE` stands for no lesson, and has no value. */
export type ByKind<Value> = Record<QuestionKind, Value> & { [NONE]?: undefined }

/** The kind of the current question (`NONE` outside lessons), and its data, which is undefined after the last question. */
export const currentKind = () =>
  (ClassroomData.GetInstance().getCurTopicTitleInfo()?.topicId ?? NONE) as QuestionKind | typeof NONE
export const currentRow = () => ClassroomData.GetInstance().getCurTopicTitleInfo()?.curTitleInfo
