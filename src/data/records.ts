/** The seven records of the player: their saved fields, each with its check and default, and fields that are not saved. */
import { ClassroomConstans } from './ClassroomConstans.ts'
import { anyObject, anything, between, byId, type Check, count, entry, flag, idIn, list, oneOf, some, text } from './checks.ts'
import { MyConstans } from './MyConstans.ts'
import type { QuestionRow } from './questionRow.ts'
import { SavedRecord } from './savedRecord.ts'
import { TaskConstans } from './TaskConstans.ts'
import { courses } from './tables/courses.ts'
import { teachers as teacherTable } from './tables/people.ts'

/** A special mode; outside of them the normal chapters are played. */
export type SpecialMode = 'newYear' | 'gaoKao'
export type Mode = 'default' | SpecialMode

export type ModelInfo = {
  playing?: SpecialMode
  /** Unlockables that the chapter list has already announced. */
  show?: string[]
} & {
  /** Levels passed in that mode, which is also the index of the next level. A special mode is unlocked once it has an entry. */
  [M in Mode]?: number
}

/** A reward code for each finished chapter of a mode, -1 where there was none. */
export type RewardInfo = { [M in Mode]?: number[] }

/** One of the four who race through the levels; the first is the player. */
export interface Racer {
  level: number
  name: string
  /** When the racer last reached a new level, in seconds since 1970. */
  time: number
  isPlayer?: boolean
}

interface PaidTips {
  level?: number
  status?: 1 | 2
}

const modes = { default: count, newYear: count, gaoKao: count }
/** Invalid codes become -1 and are not dropped, since a code's index tells its chapter. */
const codes = list(code => between(-1, 99)(code) ?? -1)

export const player = new SavedRecord(
  'teacher_gameData',
  {
    userID: [text as Check<string | null>, null],
    nickName: [text, '自己'],
    keyCount: [count, MyConstans.Num_initKeyCount, 'earned'],
    loveCount: [count, MyConstans.Num_initLoveCount, 'earned'],
    medalCount: [count, MyConstans.Num_initMedalCount, 'earned'],
    /**
     * Hearts come back by themselves up to this count, which the launch configuration may change. It is saved for what was waited
     * while the game was closed, and for other tabs; `endLoveCap` ends it if there is no configuration any more.
     */
    defaultLoveCount: [count, MyConstans.Num_initLoveCount, 'latest'],
    /** When the running wait for a heart began, in seconds since 1970, before which some clocks stand; -1 while none runs. */
    loveRestoreTime: [between(Number.MIN_SAFE_INTEGER, Number.MAX_SAFE_INTEGER), -1],
    modelInfo: [some<ModelInfo>({ playing: oneOf('newYear', 'gaoKao'), show: list(text), ...modes }), {} as ModelInfo],
    rewardInfo: [some<RewardInfo>({ default: codes, newYear: codes, gaoKao: codes }), {} as RewardInfo],
    rewardRecord: [anything, {} as unknown],
    statusRecord: [anyObject, {}],
    /** The highest classroom experience ever reached. */
    medalHightCount: [count, MyConstans.Num_initMedalCount, 'latest'],
    /** Names of the finished first-run guides. */
    guide: [list(text), []],
    /** The level for which help was bought last, by its number, and how much: see `tipsStatus`. */
    paidTips: [some<PaidTips>({ level: between(-999, 99999), status: oneOf(1, 2) }), {} as PaidTips],
  },
  {
    /** Number of levels up to the last one solved since the program started; solving an earlier level sets it back. */
    modelInfoTemp: {} as { [M in Mode]?: number },
    /** Level numbers of the chapter being played. */
    challengeLevels: [] as number[],
    /** Indexes among all levels of the mode: of the chapter's first level, and of the level being played. */
    challengeStartLevel: 0,
    challengePlayLevel: 0,
    /** -1 nothing bought, 1 the hint, 2 the answer too. */
    tipsStatus: -1,
    aiNames: [] as string[],
    playerGameRecord: [] as Racer[],
    gameIsSuccess: false,
    isLowLove: false,
    winBtnChange: false,
    preloadGame: false,
    preloadMenu: false,
    preloadLevel: false,
  },
)

/** Rewarded videos or medals that count towards a course, a pupil or a teacher. */
export interface Progress {
  unlockNum: number
}
const progress = byId(entry<Progress>({ unlockNum: [count, 0] }))

export interface LessonTopic {
  topicId: number
  titleArr: QuestionRow[]
}

export const classroom = new SavedRecord(
  'teacher_classroomData',
  {
    newStudentCount: [count, 0, 'latest'],
    classHourCount: [count, 0, 'earned'],
    getCourseList: [byId(anything), { 1: 0 } as Record<string, unknown>],
    waitGetCourseList: [progress, {}],
    getCourseIdNew: [idIn(courses), 1],
    /** How often each course was started. */
    coursePlayTime: [byId(count), {}],
    /** Kinds of questions that have had their first lesson, by course. */
    coursePlayModel: [byId(list(count)), {}],
    /** Questions already asked, by course and kind. */
    coursePlayedLevel: [byId(byId(list(count))), {}],
    classroomExp: [count, 0, 'earned'],
    /** Unclaimed medals of finished lessons, by the time of the lesson's end. */
    offeredMedals: [byId(count), {}],
  },
  {
    curCourseId: 1,
    topicArr: [] as LessonTopic[],
    curtopicProgressInfo: { topicIndex: 0, titleIndex: 0 },
    curGetMedal: 0,
    /** Key of this lesson's medals in `offeredMedals`. */
    offer: undefined as string | undefined,
    curRightCount: 0,
    doneCourseCount: 0,
    someDoneCourseCount: {} as Record<string, number>,
    medalResult: [] as boolean[],
    offLineSecond: 0,
  },
)

const emptySeat = ClassroomConstans.studentSeatState.empty
const seats = Array<number>(ClassroomConstans.Num_studentSeatCount).fill(emptySeat)
type Archives = Record<string, unknown> | null

export const students = new SavedRecord('teacher_studentData', {
  /** The seat of each pupil of the class, -1 for those who stand. */
  getStudentList: [byId(entry({ seatIndex: [between(emptySeat, seats.length - 1), emptySeat as number] })), {}],
  waitGetStudentList: [progress, {}],
  /** The pupil on each seat. */
  studentSeatIndexArr: [list(between(emptySeat, 99)), seats],
  waitGetApplyStudentList: [progress, {}],
  /** Null until unlocked. */
  studentArchives: [anyObject as Check<Archives>, null],
})

export const teachers = new SavedRecord('teacher_teacherData', {
  curTeacherId: [idIn(teacherTable), 1],
  curTeacherLv: [count, 1, 'latest'],
  getTeacherList: [byId(anyObject), { 1: {} } as Record<string, object>],
  waitGetTeacherList: [progress, {}],
  waitGetTeacherSkinList: [progress, {}],
  teacherArchives: [anyObject as Check<Archives>, null],
})

/** Stands for a calendar day; only ever compared with another key. */
export type DayKey = string | number
const dayKey: Check<DayKey> = stored => text(stored) ?? between(-1, Number.MAX_SAFE_INTEGER)(stored)

export const settings = new SavedRecord('orvex_settingData', {
  soundSwitch: [flag, true],
  vibrateSwitch: [flag, true],
})

export const dates = new SavedRecord('orvex_dateData', {
  lastDate: [dayKey, -1 as DayKey],
  /** Number of days on which the game was started. */
  loginDay: [count, 0, 'latest'],
  enterClassroomEveryDayCount: [count, 0, 'latest'],
})

export interface TaskEntry {
  count: number
  done: number
}
const { taskState, signInState } = TaskConstans
const taskEntries = byId(
  entry<TaskEntry>({ count: [count, 0], done: [oneOf<number>(...Object.values(taskState)), taskState.doing] }),
)

/** Loaded last: achievements that are new in a release count what the other records tell of earlier play. */
export const tasks = new SavedRecord(
  'orvex_taskData',
  {
    dailyDate: [dayKey, 0 as DayKey],
    dailyTaskDoneInfo: [taskEntries, {}],
    /** Daily tasks of earlier days whose rewards are unclaimed, by id: on how many days. */
    keptRewards: [byId(count), {}],
    achievementTaskDoneInfo: [taskEntries, {}],
    /** The days of the current sign-in cycle, from 1 to 7, on which the player has signed in. */
    signInDoneInfo: [byId(oneOf<number>(...Object.values(signInState))), {}],
    todySignInDoneFlag: [flag, false],
    signInDate: [dayKey, 0 as DayKey],
  },
  {
    /** The day on which this tab last looked for a new day. */
    seenDate: 0 as DayKey,
  },
)
