import { beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage, storage } from '../engine/index.ts'
import { MyTimeTool } from '../framework/index.ts'
import { Cfg, GameData, TaskConstans, TaskData, takeNewerRecords } from './index.ts'
import { listen, restart, setTime, startAnew } from './testing.ts'

const tasks = TaskData.GetInstance()
const game = GameData.GetInstance()
const { dailyKind, achievementKind, taskState } = TaskConstans
const { doing, waitGet, done } = taskState
const assets = () => ({ keys: game.getKeyCount(), hearts: game.getLoveCount(), medals: game.getMedalCount() })
const startOn = (day: string) => {
  setTime(`2024-05-${day}`)
  restart()
}
let log: string[]

beforeEach(() => {
  setTime('2024-05-01T12:00')
  startAnew()
  log = listen()
})

test('a daily task counts to its end, pays once, and is new the next day', () => {
  tasks.getDailyTaskAward(6)
  tasks.doDailyTask(dailyKind.seeHint)
  tasks.getDailyTaskAward(6)
  expect(assets()).toEqual({ keys: 2, hearts: 60, medals: 0 })
  expect(log).toEqual([])
  expect(tasks.checkHavewaitGetDailyTask()).toBe(false)
  tasks.doDailyTask(dailyKind.seeHint)
  tasks.doDailyTask(dailyKind.seeHint)
  expect(tasks.getDailyTaskDoneInfo()[6]).toEqual({ count: 2, done: waitGet })
  expect(tasks.checkHavewaitGetDailyTask()).toBe(true)
  for (const _ of 'ab') tasks.getDailyTaskAward('6', 2)
  expect(assets()).toEqual({ keys: 2, hearts: 64, medals: 4 })
  expect(log).toEqual(['orvex_taskDone_daily', 'orvex_updateAssets', 'orvex_updateLoveCount', '获得 爱心+4 奖章+4'])
  startOn('01T23:59')
  expect(tasks.getDailyTaskDoneInfo()[6]?.done).toBe(done)
  startOn('02T00:00')
  expect(tasks.getDailyTaskDoneInfo()).toEqual({})
})

test('all daily tasks together earn one more', () => {
  for (const kind of Object.values(dailyKind)) {
    expect(tasks.getDailyTaskDoneInfo()[1]).toBeUndefined()
    for (let i = 0; i < 50; i++) tasks.doDailyTask(kind)
    tasks.getDailyTaskAward(kind + 1)
  }
  const before = game.getMedalCount()
  tasks.getDailyTaskAward(1)
  expect(game.getMedalCount() - before).toBe(10)
})

test('achievements of one kind grow together and last', () => {
  tasks.doAchievementTask(achievementKind.unlockYuWen)
  for (let i = 0; i < 9; i++) tasks.doAchievementTask(achievementKind.getStudnet)
  const toasts = ['成就达成：获得4个学生', '成就达成：获得6个学生', '成就达成：获得8个学生']
  expect(log).toEqual(expect.arrayContaining(toasts))
  expect(log).not.toContain('成就达成：获得10个学生')
  startOn('03T12:00')
  expect(tasks.getAchievementTaskDoneInfo()).toMatchObject({
    6: { count: 4, done: waitGet },
    7: { count: 6, done: waitGet },
    8: { count: 8, done: waitGet },
    9: { count: 9, done: doing },
  })
  tasks.getAchievementTaskAward(9)
  tasks.getAchievementTaskAward(8)
  expect(assets()).toEqual({ keys: 2, hearts: 63, medals: 3 })
})

test('a new achievement begins with what the player has done before', () => {
  startAnew({
    teacher_gameData: '{"modelInfo":{"default":26}}',
    teacher_studentData: '{"getStudentList":{"1":{},"3":{},"4":{},"5":{}}}',
    teacher_classroomData: '{"getCourseList":{"1":0,"2":0,"4":0}}',
  })
  const entries = tasks.getAchievementTaskDoneInfo()
  expect(entries).toMatchObject({
    5: { count: 1, done: waitGet },
    6: { count: 4, done: waitGet },
    7: { count: 4, done: doing },
    10: { count: 5, done: waitGet },
    11: { count: 6, done: doing },
  })
  expect(entries).not.toHaveProperty('1')
  expect(entries).not.toHaveProperty('2')
})

test('two daily tasks may count the same', () => {
  const { rows } = Cfg.DailyTask
  Cfg.DailyTask.initByArray([...rows, { ...rows[5]!, id: 7, taskCount: 3 }])
  for (const _ of 'ab') tasks.doDailyTask(dailyKind.seeHint)
  const states = () => [6, 7].map(id => tasks.getDailyTaskDoneInfo()[id]?.done)
  expect(states()).toEqual([waitGet, doing])
  for (const kind of Object.values(dailyKind)) for (let i = 0; i < 5; i++) tasks.doDailyTask(kind)
  expect(states()).toEqual([waitGet, waitGet])
  expect(tasks.getDailyTaskDoneInfo()[1]?.done).toBe(waitGet)
  Cfg.DailyTask.initByArray(rows)
})

test('on the day on which a release brings a new daily task, all tasks together pay no second time', () => {
  for (const kind of Object.values(dailyKind)) for (let i = 0; i < 5; i++) tasks.doDailyTask(kind)
  tasks.getDailyTaskAward(1)
  const { rows } = Cfg.DailyTask
  Cfg.DailyTask.initByArray([...rows, { ...rows[5]!, id: 7 }])
  for (const _ of 'ab') tasks.doDailyTask(dailyKind.seeHint)
  expect([7, 1].map(id => tasks.getDailyTaskDoneInfo()[id]?.done)).toEqual([waitGet, done])
  Cfg.DailyTask.initByArray(rows)
})

test('one sign-in a day, whatever days lie between, and a new cycle after the seventh', () => {
  const signed = ['01', '02', '06', '07', '08', '09', '10', '11'].map(day => {
    startOn(`${day}T12:00`)
    return [tasks.signIn(), tasks.signIn()]
  })
  expect(signed).toEqual([1, 2, 3, 4, 5, 6, 7, 1].map(day => [day, -1]))
})

test('a game that is left open past midnight has the new day, and what is done in it lasts', () => {
  tasks.signIn()
  tasks.doDailyTask(dailyKind.courseDone)
  tasks.doDailyTask(dailyKind.seeHint)
  setTime('2024-05-02T00:10')
  expect(tasks.getTodySignInDoneFlag()).toBe(false)
  expect(tasks.signIn()).toBe(2)
  expect(tasks.signIn()).toBe(-1)
  tasks.doDailyTask(dailyKind.seeHint)
  // Another tab saves something.
  storage.set('orvex_settingData', '{}')
  takeNewerRecords()
  startOn('02T00:20')
  expect(tasks.getDailyTaskDoneInfo()).toEqual({ 6: { count: 1, done: doing } })
  expect(tasks.getTodySignInDoneFlag()).toBe(true)
})

test('rewards that wait at midnight can be claimed the next day, beside those of that day, until a start on another', () => {
  const seeHints = () => {
    for (const _ of 'ab') tasks.doDailyTask(dailyKind.seeHint)
  }
  const shown = () => tasks.getShownDailyTasks()[6]
  seeHints()
  setTime('2024-05-02T12:00')
  tasks.doDailyTask(dailyKind.seeHint)
  expect(shown()).toEqual({ count: 2, done: waitGet })
  expect(tasks.checkHavewaitGetDailyTask()).toBe(true)
  startOn('02T13:00')
  expect(tasks.getDailyTaskAward(6)).toBe(1)
  expect(tasks.getDailyTaskAward(6)).toBe(0)
  expect(assets()).toEqual({ keys: 2, hearts: 62, medals: 2 })
  expect(shown()).toEqual({ count: 1, done: doing })
  expect(tasks.checkHavewaitGetDailyTask()).toBe(false)

  tasks.doDailyTask(dailyKind.seeHint)
  for (const day of ['03', '04']) {
    setTime(`2024-05-${day}T12:00`)
    seeHints()
  }
  expect(tasks.getDailyTaskAward(6, 2)).toBe(6)
  expect(assets()).toEqual({ keys: 2, hearts: 74, medals: 14 })
  expect(shown()?.done).toBe(done)
  setTime('2024-05-05T12:00')
  seeHints()
  setTime('2024-05-06T12:00')
  tasks.noticeDay()
  startOn('07T12:00')
  expect(shown()).toBeUndefined()
  seeHints()
  startOn('08T12:00')
  expect(shown()).toBeUndefined()
  expect(tasks.checkHavewaitGetDailyTask()).toBe(false)
})

test('tabs that see different days save nothing for it, and share the tasks of the day', () => {
  const changed = vi.fn()
  startAnew({}, { ...memoryStorage(), watch: listener => void changed.mockImplementation(listener) })
  tasks.doDailyTask(dailyKind.seeHint)
  const saves = ['orvex_dateData', 'orvex_taskData']
  /** What another tab writes that sees the next day already. */
  const there = saves.map(key => storage.get(key)!.replaceAll('2024-5-1', '2024-5-2'))
  for (const [i, key] of saves.entries()) storage.set(key, there[i]!)
  changed()
  expect(saves.map(storage.get)).toEqual(there)
  tasks.doDailyTask(dailyKind.seeHint)
  expect(tasks.getDailyTaskDoneInfo()[6]).toEqual({ count: 2, done: waitGet })
  // Midnight comes here, too: the tasks are those of this day already.
  setTime('2024-05-02T12:00')
  changed()
  expect(tasks.getDailyTaskDoneInfo()[6]).toEqual({ count: 2, done: waitGet })
})

test('a sign-in whose video ran past midnight leaves the new day its own', () => {
  const yesterday = MyTimeTool.getDate()
  setTime('2024-05-02T00:01')
  expect(tasks.signIn(2, yesterday)).toBe(1)
  expect(assets()).toEqual({ keys: 4, hearts: 60, medals: 0 })
  expect(tasks.signIn(2, yesterday)).toBe(-1)
  expect(tasks.getTodySignInDoneFlag()).toBe(false)
  expect(tasks.signIn()).toBe(2)
  expect(tasks.signIn(2, yesterday)).toBe(-1)
})

test('two tabs left open overnight have one sign-in a day between them, also in a new cycle', () => {
  const days = (count: number) => Array.from({ length: count }, (_, i) => `${i + 1}`)
  for (const day of days(7)) {
    startOn(`0${day}T12:00`)
    tasks.signIn()
    expect(tasks.checkSignInDoneById(Number(day))).toBe(true)
  }
  setTime('2024-05-08T12:00')
  tasks.noticeDay()
  const signed = days(7).filter(day => tasks.checkSignInDoneById(Number(day)))
  const record = JSON.parse(storage.get('orvex_taskData')!)
  const there = { signInDoneInfo: { 1: 1 }, todySignInDoneFlag: true, signInDate: MyTimeTool.getDate() }
  storage.set('orvex_taskData', JSON.stringify({ ...record, ...there }))
  takeNewerRecords()
  expect(signed).toEqual([])
  expect(tasks.signIn()).toBe(-1)
  expect(tasks.checkSignInDoneById(1)).toBe(true)
  setTime('2024-05-09T12:00')
  expect([tasks.signIn(), tasks.signIn()]).toEqual([2, -1])
})
