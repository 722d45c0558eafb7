/** A row of any question bank. What a kind of question does not need is left out. */
import type { QuestionArt } from '../art/index.ts'

export interface QuestionRow {
  /** Saved in the players' records: it stays with its question. */
  id: number
  courseId: number
  /** The question as it is shown; in English "$" is the gap to be filled. */
  title: string
  /** Homework: "1" where the pupil is right, else "0". */
  answer?: string
  otherAnswer?: readonly string[]
  /** Replaces the question on the board once it is answered. */
  endAnswer?: string
  picture?: QuestionArt
  /** A level that is played as the question, by its number, and its hint: 1 in words, 2 as a picture. */
  levelId?: number
  TipsType?: 1 | 2
  TipsOne?: string
  kind: number
  /** The question's place in the first lesson of its course and kind. */
  fix?: 1 | 2 | 3
}
