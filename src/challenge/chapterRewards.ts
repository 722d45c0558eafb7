/** What the chapter list hands over when it comes up: starter students, and the reward of each finished chapter, once. */
import {
  type ChapterCfg,
  ClassroomData,
  GameData,
  getChapterCfg,
  getNowChapter,
  isUnlocked,
  type Room,
  rewardType,
  StudentData,
  settleChapter,
  settledChapters,
  TeacherData,
  unlock,
} from '../data/index.ts'
import { endGuide } from '../popups/guides.ts'

const game = GameData.GetInstance()
const students = StudentData.GetInstance()

/** Rooms that the list tells of ahead of their chapter, once each. */
const announcements = [
  { room: 'gaoKao', chapter: 11, event: 'page016' },
  { room: 'newYear', chapter: 25, event: 'page013' },
  { room: 'class', chapter: 5, event: 'page076' },
] as const

/** The room to tell of now. It will not be told of again. */
export function takeAnnouncement() {
  const info = game.getModelInfo()
  const { playing, show = [] } = info
  const chapter = getNowChapter()
  const due = announcements.find(one => one.chapter === chapter && !show.includes(one.room) && !isUnlocked(one.room))
  if (!due || playing) return undefined
  game.setModelInfo({ ...info, show: [...show, due.room] })
  return due
}

/** They come with the first chapters; `slot` is the card from which they fly into the classroom. */
const starters = [
  { id: 4, chapter: 2, slot: 1 },
  { id: 5, chapter: 4, slot: 3 },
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
const modes: { [type: number]: Room | undefined } = { [newYear]: 'newYear', [gaoKao]: 'gaoKao' }

/** The reward of the chapter just finished is offered; those of earlier ones, still unpaid, are given without a word. */
function give({ RewardType: type, RewardData }: ChapterCfg, isLatest: boolean) {
  const id = Number(RewardData)
  if (type === student) isLatest ? students.addStudent(id) : students.addStudentToGetList(id)
  const teachers = TeacherData.GetInstance()
  if (type === teacher) isLatest ? teachers.addTeacher(id) : teachers.addTeacherToGetList(id)
  const courses = ClassroomData.GetInstance()
  if (type === course) isLatest ? courses.addCourse(id) : courses.addCourseToGetList(id)
  if (type === classroom && !isLatest) endGuide('levelClass')
}

/** What is left to show of the latest reward: a gift box to open, or a mode that is new. */
export interface Surprise {
  gift?: string
  mode?: Room
}

export function payFinishedChapters(): Surprise {
  const finished = getNowChapter()
  const surprise: Surprise = {}
  for (let chapter = settledChapters(); chapter < finished; chapter++) {
    const row = getChapterCfg().get(chapter + 1)!
    const isLatest = chapter === finished - 1
    const mode = modes[row.RewardType ?? 0]
    if (isLatest && row.RewardType === rewardType.gift) surprise.gift = row.RewardData
    if (isLatest && mode && !isUnlocked(mode)) {
      surprise.mode = mode
      unlock(mode)
    }
    give(row, isLatest)
    settleChapter()
  }
  return surprise
}
