/** What the first lesson of a course asks in each kind: three rows by their ids, in this order. */
import type { BankName } from './index.ts'

type ByCourse = Partial<Record<number, readonly [number, number, number]>>

export const openings: Record<BankName, ByCourse> = {
  chooseWord: { 1: [27, 29, 1], 4: [76, 66, 86] },
  chooseWord2: { 1: [4, 5, 26], 2: [111, 114, 115] },
  choosePicture: { 5: [1, 27, 50], 3: [105, 70, 92] },
  choosePicture2: { 5: [43, 59, 22], 3: [108, 92, 74] },
  judgeWord: { 1: [1, 14, 13], 2: [118, 180, 45], 6: [281, 285, 286], 4: [296, 301, 302] },
  judgePicture: { 5: [23, 9, 49], 3: [77, 90, 109] },
  choosePop: { 1: [1, 2, 3] },
  checkPop: { 5: [113, 114, 115], 4: [39, 40, 41], 6: [59, 65, 67], 7: [89, 85, 81], 3: [98, 99, 100] },
  checkChoosePicture: { 8: [35, 38, 52] },
  checkJudgePicture: { 1: [15, 29, 41], 2: [90, 78, 93], 4: [162, 143, 146] },
}
