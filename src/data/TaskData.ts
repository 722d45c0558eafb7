/** Daily tasks, achievements and the sign-in of seven days. */
import { common, gameEvents, MyTimeTool } from '../framework/index.ts'
import { doneSoFar } from './achievements.ts'
import { Cfg } from './Cfg.ts'
import { msg } from './msg.ts'
import { payAwards } from './payAwards.ts'
import { type DayKey, type TaskEntry, tasks } from './records.ts'
import { TaskConstans } from './TaskConstans.ts'
import type { TaskCfg } from './tables/tasks.ts'

const { vo } = tasks
const { taskState, signInState } = TaskConstans
type Entries = Record<string, TaskEntry>

/** Id of the daily task that is complete once all the others are. */
const ALL_TASKS = 1

const isComplete = (entry?: TaskEntry) => !!entry && entry.done !== taskState.doing
const isWaiting = (entry?: TaskEntry) => entry?.done === taskState.waitGet

/** Counts towards a task; true when that completes it. */
function add(entries: Entries, { id, taskCount }: TaskCfg, n = 1) {
  const count = Math.min((entries[id]?.count ?? 0) + n, taskCount)
  entries[id] = { count, done: count === taskCount ? taskState.waitGet : taskState.doing }
  return count === taskCount
}

const openOf = (rows: readonly TaskCfg[], entries: Entries) => rows.filter(({ id }) => !isComplete(entries[id]))

function doDailyTask(kind: number) {
  noticeDay()
  const entries = vo.dailyTaskDoneInfo
  const open = openOf(Cfg.DailyTask.filter({ kind }), entries)
  if (open.length === 0) return
  const isDone = open.filter(task => add(entries, task)).length > 0
  const left = openOf(Cfg.DailyTask.rows, entries)
  if (left.length === 1 && left[0]?.id === ALL_TASKS) {
    entries[ALL_TASKS] = { count: 1, done: taskState.waitGet }
  }
  tasks.save()
  if (isDone) gameEvents.emit(msg.taskDone_daily)
}

function doAchievementTask(kind: number) {
  const open = openOf(Cfg.AchievementTask.filter({ kind }), vo.achievementTaskDoneInfo)
  for (const task of open) {
    if (!add(vo.achievementTaskDoneInfo, task)) continue
    common.sceneMgr?.showTipsUI(`成就达成：${task.name}`)
    gameEvents.emit(msg.taskDone_achievement)
  }
  if (open.length) tasks.save()
}

interface Claim {
  entry?: TaskEntry
  task?: TaskCfg
  /** How often each reward is paid: twice after a video. */
  times: number
  /** Unclaimed rewards of earlier days. */
  kept?: number
}

/** Pays a task's reward, if the task is complete and the reward not yet claimed. Returns how often the reward was paid. */
function claim({ entry, task, times, kept = 0 }: Claim) {
  const total = (kept + Number(isWaiting(entry))) * times
  if (!task || total === 0) return 0
  if (entry && isWaiting(entry)) entry.done = taskState.done
  const paid = payAwards(task, total)
  gameEvents.emit(msg.updateLoveCount)
  common.sceneMgr?.showTipsUI(`获得${paid}`)
  tasks.save()
  return total
}

function getDailyTaskAward(id: number | string, times = 1) {
  const kept = vo.keptRewards[id]
  delete vo.keptRewards[id]
  return claim({ entry: vo.dailyTaskDoneInfo[id], task: Cfg.DailyTask.get(id), times, kept })
}

/** The daily tasks as players see them: while a reward of an earlier day waits, its task can be claimed, whatever was done today. */
function getShownDailyTasks(): Entries {
  const kept = Object.keys(vo.keptRewards).map(id => [id, { count: Cfg.DailyTask.get(id)?.taskCount, done: taskState.waitGet }])
  return { ...vo.dailyTaskDoneInfo, ...Object.fromEntries(kept) }
}

/** Achievements that are new in this release start with what the player has already done. */
function beginAchievements() {
  for (const task of Cfg.AchievementTask.rows) {
    const done = vo.achievementTaskDoneInfo[task.id] ? 0 : doneSoFar(task.kind)
    if (done > 0) add(vo.achievementTaskDoneInfo, task, done)
  }
}

/**
 * Resets the daily tasks on a new day. A game left open past midnight keeps the unclaimed rewards; a start does not.
 * Each tab does so only when its own day changes: otherwise two that see different days would reset each other's tasks for ever.
 */
function noticeDay({ isStart = false } = {}) {
  const today = MyTimeTool.getDate()
  const isSeen = vo.seenDate === today
  vo.seenDate = today
  if (isSeen || vo.dailyDate === today) return
  if (isStart) vo.keptRewards = {}
  else
    for (const [id, entry] of Object.entries(vo.dailyTaskDoneInfo))
      if (isWaiting(entry)) vo.keptRewards[id] = (vo.keptRewards[id] ?? 0) + 1
  vo.dailyDate = today
  vo.dailyTaskDoneInfo = {}
  tasks.save()
}

tasks.afterLoad = beginAchievements

const checkHavewaitGetDailyTask = () => Object.values(getShownDailyTasks()).some(isWaiting)
const isSigned = (date: DayKey) => vo.todySignInDoneFlag && vo.signInDate === date
const isSignedToday = () => isSigned(MyTimeTool.getDate())

/** Days signed in this cycle; none after a full one. Only `signIn` saves that reset: else a tab could undo another's sign-in. */
const signedDays = () => (vo.signInDoneInfo[Cfg.SignIn.count] && !isSignedToday() ? {} : vo.signInDoneInfo)
const checkSignInDoneById = (day: number) => signedDays()[day] === signInState.done

/**
 * Signs in and pays the reward, `times` over (2 after a video). Returns the cycle's day, -1 if already signed in. `date` is
 * today, or the day on which the video began: if that ran past midnight, the player can still sign in for the new day.
 */
function signIn(times = 1, date: DayKey = MyTimeTool.getDate()) {
  const day = Cfg.SignIn.rows.find(({ id }) => !checkSignInDoneById(id))
  if (isSigned(date) || isSignedToday() || !day) return -1
  vo.signInDoneInfo = { ...signedDays(), [day.id]: signInState.done }
  vo.todySignInDoneFlag = true
  vo.signInDate = date
  tasks.save()
  const paid = payAwards(day, times, { heartsFirst: true })
  common.sceneMgr?.showTipsUI(`获得${paid}`)
  gameEvents.emit(msg.signInDone)
  return day.id
}

const taskData = {
  loadData: () => tasks.load(),
  saveData: () => tasks.save(),

  doDailyTask,
  getDailyTaskDoneInfo: () => vo.dailyTaskDoneInfo,
  getShownDailyTasks,
  checkHavewaitGetDailyTask,
  getDailyTaskAward,

  doAchievementTask,
  getAchievementTaskDoneInfo: () => vo.achievementTaskDoneInfo,
  checkHavewaitGetAchievementTask: () => Object.values(vo.achievementTaskDoneInfo).some(isWaiting),
  getAchievementTaskAward: (id: number | string, times = 1) =>
    claim({ entry: vo.achievementTaskDoneInfo[id], task: Cfg.AchievementTask.get(id), times }),

  noticeDay,
  signIn,
  checkSignInDoneById,
  getTodySignInDoneFlag: isSignedToday,
}

export const TaskData = { GetInstance: () => taskData }
