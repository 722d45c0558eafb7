/** What the chapter list hands over when it comes up: starter pupils, and the reward of each finished chapter, once. */
import {
  type ChapterCfg,
  ClassroomData,
  GameData,
  getChapterCfg,
  getNowChapter,
  getNowModel,
  isGiven,
  isUnlocked,
  type Mode,
  rewardType,
  StudentData,
  settleChapter,
  settledChapterCount,
  TeacherData,
  takeNewerRecords,
  type Unlockable,
} from '../data/index.ts'
import { endGuide } from '../popups/guides.ts'
import { wonChapterCount } from './chapterCards.ts'

const game = GameData.GetInstance()
const students = StudentData.GetInstance()

/** Special modes and the classroom are announced ahead of the chapter that unlocks them, once each. */
const announcements = [
  { unlockable: 'gaoKao', chapter: 11, event: 'page016' },
  { unlockable: 'newYear', chapter: 25, event: 'page013' },
  { unlockable: 'class', chapter: 5, event: 'page076' },
] as const

/** The announcement that is due now. */
export function dueAnnouncement() {
  const { playing, show = [] } = game.getModelInfo()
  const chapter = getNowChapter()
  const due = announcements.find(one => one.chapter === chapter && !show.includes(one.unlockable) && !isUnlocked(one.unlockable))
  return playing ? undefined : due
}

/** Saves that the player has seen the announcement, so that it does not come again. */
export function recordAnnouncement(unlockable: Unlockable) {
  const info = game.getModelInfo()
  game.setModelInfo({ ...info, show: [...(info.show ?? []), unlockable] })
}

/** For each mode, the number of finished chapters when the list was last opened; undefined before its first opening. */
const shown: { [M in Mode]?: number } = {}

/** Returns the chapter won since the last call. The first call looks for unpaid rewards: so pay them only later. */
export function chapterJustWon() {
  const mode = getNowModel()
  const won = wonChapterCount()
  const isNew = shown[mode] === undefined ? getNowChapter() > settledChapterCount() : won > shown[mode]
  shown[mode] = won
  return isNew ? won : undefined
}

/** Pupils who come with the first chapters, and the seconds in which they fly from its card to the classroom. */
const starters = [
  { id: 4, chapter: 2, seconds: 0.9 },
  { id: 5, chapter: 4, seconds: 0.7 },
]
export type Starter = (typeof starters)[number]

export function welcomeStarters() {
  const chapter = getNowChapter()
  const due = starters.find(one => one.chapter === chapter && !students.checkGetStudentById(one.id))
  const arrives = game.getModelInfo().playing ? undefined : due
  if (arrives) students.addStudent(arrives.id)
  students.addStudent(3)
  return arrives
}

const { classroom, student, teacher, course, newYear, gaoKao } = rewardType
const courses = ClassroomData.GetInstance()
const teachers = TeacherData.GetInstance()

/** A reward that is shown to the player in a popup. */
export type Surprise = { /** The chapter that brings it. */ chapter: number } & (
  | { kind: 'student' | 'teacher' | 'course'; id: number }
  | { kind: 'gift'; gift: string }
  | { kind: 'mode'; mode: 'newYear' | 'gaoKao' }
)

function surpriseOf({ id: chapter, RewardType: type, RewardData = '' }: ChapterCfg): Surprise | undefined {
  const id = Number(RewardData)
  if (type === student && !students.checkGetStudentById(id)) return { chapter, kind: 'student', id }
  if (type === teacher && !teachers.checkGetTeacherById(id)) return { chapter, kind: 'teacher', id }
  if (type === course) return { chapter, kind: 'course', id }
  if (type === rewardType.gift) return { chapter, kind: 'gift', gift: RewardData }
  if (type === newYear && !isGiven('newYear')) return { chapter, kind: 'mode', mode: 'newYear' }
  if (type === gaoKao && !isGiven('gaoKao')) return { chapter, kind: 'mode', mode: 'gaoKao' }
  return undefined
}

/** Adds a reward without a popup. */
function give({ RewardType: type, RewardData }: ChapterCfg) {
  const id = Number(RewardData)
  if (type === student) students.addStudentToGetList(id)
  if (type === teacher) teachers.addTeacherToGetList(id)
  if (type === course) courses.addCourseToGetList(id)
}

/**
 * Pays the finished chapters in their order. The latest reward gets a popup, those of earlier chapters are just added; but a
 * gift always gets its popup. A reward with a popup is returned, and counts as paid only once the player has seen it.
 */
export function payFinishedChapters(): Surprise | undefined {
  const rows = getChapterCfg().rows.slice(settledChapterCount(), getNowChapter())
  const latest = rows.findLast(row => row.RewardType)
  for (const row of rows) {
    const surprise = surpriseOf(row)
    const isShown = surprise && (row === latest || surprise.kind === 'gift')
    // A new course opens at once, even before the player has seen its popup.
    if (!isShown || surprise.kind === 'course') give(row)
    if (isShown) return surprise
    if (row !== latest && row.RewardType === classroom) endGuide('levelClass')
    settleChapter()
  }
  return undefined
}

/** Whether no browser tab has paid the reward yet. Only normal chapters have such rewards, hence 'default'. */
export function isWaiting({ chapter }: Surprise) {
  takeNewerRecords()
  return settledChapterCount('default') < chapter
}

/** Counts a reward as paid once its popup has been seen. */
export function recordSurprise(surprise: Surprise) {
  if (isWaiting(surprise)) settleChapter('default')
  // Pays the following chapters, as far as their rewards need no popup.
  payFinishedChapters()
}
