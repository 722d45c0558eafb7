/** What the lessons need of a row of any question bank; each bank has further columns of its own. */
export interface QuestionRow {
  id: number
  courseId: number
  /** Place in the first lesson of its course and kind. */
  fix?: number
}
