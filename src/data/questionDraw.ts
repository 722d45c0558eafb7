/** Chooses the questions of a lesson so that they seldom repeat. */
import { shuffled } from '../engine/index.ts'
import { questionBanks } from './Cfg.ts'
import type { QuestionRow } from './questionRow.ts'
import { classroom } from './records.ts'

const { vo } = classroom

/** Questions already asked in a course, by their kind, in the order asked. */
export function playedQuestions(course: number, kind: number) {
  vo.coursePlayedLevel[course] ??= {}
  const byKind = vo.coursePlayedLevel[course]
  byKind[kind] ??= []
  return byKind[kind]
}

/** Whether this kind of question has come up in the course before. If not, saves that it has now. */
export function havePlayModelByCourse(course: number, kind: number) {
  vo.coursePlayModel[course] ??= []
  const kinds = vo.coursePlayModel[course]
  if (kinds.includes(kind)) return true
  kinds.push(kind)
  classroom.save()
  return false
}

/** The first lesson of a kind asks its opening questions; later ones draw from what was not asked lately. */
export function drawQuestions(course: number, kind: number, count: number): QuestionRow[] {
  const candidates = candidatesOf(course, kind)
  if (!vo.coursePlayModel[course]?.includes(kind)) return openingQuestions(candidates)
  const played = isNearlyThrough(course, kind) ? [] : playedQuestions(course, kind)
  return shuffled(candidates.filter(row => !played.includes(row.id))).slice(0, count)
}

/** Notes that questions were asked, so that the next lessons ask others. */
export function recordQuestions(course: number, kind: number, questions: readonly QuestionRow[]) {
  havePlayModelByCourse(course, kind)
  const played = playedQuestions(course, kind)
  if (isNearlyThrough(course, kind)) played.length = 0
  played.push(...questions.map(row => row.id))
}

const candidatesOf = (course: number, kind: number) =>
  (questionBanks[kind - 1]?.rows ?? []).filter(row => Number(row.courseId) === course)

const openingQuestions = (candidates: QuestionRow[]) => candidates.filter(row => row.fix).sort((a, b) => a.fix! - b.fix!)

/** Once four fifths of the questions were asked, all of them may come again. */
const isNearlyThrough = (course: number, kind: number) =>
  playedQuestions(course, kind).length >= Math.ceil((candidatesOf(course, kind).length * 4) / 5)
