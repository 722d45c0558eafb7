/** Daily tasks, achievements and the sign-in of seven days. */
import { common, gameEvents, MyTimeTool } from '../framework/index.ts'
import { doneSoFar } from './achievements.ts'
import { Cfg } from './Cfg.ts'
import { msg } from './msg.ts'
import { payAwards } from './payAwards.ts'
import { type TaskEntry, tasks } from './records.ts'
import { TaskConstans } from './TaskConstans.ts'
import type { TaskCfg } from './tables/tasks.ts'

const { vo } = tasks
const { taskState, signInState } = TaskConstans
type Entries = Record<string, TaskEntry>

/** Id of the daily task that is complete once all the others are. */
const allTasks = 1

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
  const left = openOf(Cfg.DailyTask.filter({}), entries)
  if (left.length === 1 && left[0]?.id === allTasks) {
    entries[allTasks] = { count: 1, done: taskState.waitGet }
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

/** Pays a task's reward, if the task is complete and the reward not yet claimed. */
function claim(entry: TaskEntry | undefined, task: TaskCfg | undefined, times: number) {
  if (!entry || !task || !isWaiting(entry)) return
  entry.done = taskState.done
  const paid = payAwards(task.awardTypes, task.awardCounts, times)
  gameEvents.emit(msg.updateLoveCount)
  common.sceneMgr?.showTipsUI(`获得${paid}`)
  tasks.save()
}

/** Achievements that are new in this release start with what the player has already done. */
function beginAchievements() {
  for (const task of Cfg.AchievementTask.filter({})) {
    const done = vo.achievementTaskDoneInfo[task.id] ? 0 : doneSoFar(task.kind)
    if (done > 0) add(vo.achievementTaskDoneInfo, task, done)
  }
}

/** Resets the daily tasks on a new day; in a game left open past midnight, only once all rewards are claimed. */
function noticeDay(isStart = false) {
  const today = MyTimeTool.getDate()
  if (vo.dailyDate === today || (!isStart && checkHavewaitGetDailyTask())) return
  vo.dailyDate = today
  vo.dailyTaskDoneInfo = {}
  tasks.save()
}

tasks.afterLoad = beginAchievements

const checkHavewaitGetDailyTask = () => Object.values(vo.dailyTaskDoneInfo).some(isWaiting)
const isSignedToday = () => vo.todySignInDoneFlag && vo.signInDate === MyTimeTool.getDate()

/** Days signed in this cycle; none after a full one. Only `signIn` saves that reset: else a tab could undo another's sign-in. */
const signedDays = () => (vo.signInDoneInfo[Cfg.SignIn.count] && !isSignedToday() ? {} : vo.signInDoneInfo)
const checkSignInDoneById = (day: number) => signedDays()[day] === signInState.done

/** Signs in for today and pays the reward, `times` over (2 after a video). Returns the cycle's day, -1 if already signed in. */
function signIn(times = 1) {
  const day = Object.values(Cfg.SignIn.getAll()).find(({ id }) => !checkSignInDoneById(id))
  if (isSignedToday() || !day) return -1
  vo.signInDoneInfo = { ...signedDays(), [day.id]: signInState.done }
  vo.todySignInDoneFlag = true
  vo.signInDate = MyTimeTool.getDate()
  tasks.save()
  const paid = payAwards(day.awardTypes, day.awardCounts, times, true)
  common.sceneMgr?.showTipsUI(`获得${paid}`)
  gameEvents.emit(msg.signInDone)
  return day.id
}

const taskData = {
  loadData: () => tasks.load(),
  saveData: () => tasks.save(),

  doDailyTask,
  getDailyTaskDoneInfo: () => vo.dailyTaskDoneInfo,
  checkHavewaitGetDailyTask,
  getDailyTaskAward: (id: number | string, times = 1) => claim(vo.dailyTaskDoneInfo[id], Cfg.DailyTask.get(id), times),

  doAchievementTask,
  getAchievementTaskDoneInfo: () => vo.achievementTaskDoneInfo,
  checkHavewaitGetAchievementTask: () => Object.values(vo.achievementTaskDoneInfo).some(isWaiting),
  getAchievementTaskAward: (id: number | string, times = 1) =>
    claim(vo.achievementTaskDoneInfo[id], Cfg.AchievementTask.get(id), times),

  noticeDay,
  signIn,
  checkSignInDoneById,
  getTodySignInDoneFlag: isSignedToday,
}

export const TaskData = { GetInstance: () => taskData }
