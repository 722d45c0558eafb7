import { afterEach, expect, test, vi } from 'vitest'
import { TaskConstans, TaskData } from '../../data/index.ts'
import { setTime } from '../../data/testing.ts'
import { part, testScreen, words } from '../../popups/testing.ts'
import { uiPath } from '../../shell/uiPath.ts'
import signIn from '../views/menu_signInView.ts'
import taskView from '../views/menu_taskView.ts'

afterEach(() => void vi.restoreAllMocks())

test('sign-in and tasks that open after midnight show the new day', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  const screen = testScreen()
  const tasks = TaskData.GetInstance()
  for (let day = 1; day <= 7; day++) {
    setTime(`2024-05-0${day}T12:00`)
    tasks.signIn()
  }
  tasks.doDailyTask(TaskConstans.dailyKind.seeHint)
  setTime('2024-05-08T00:10')

  const panel = await screen.open(uiPath.uiName.menu_signInView, signIn)
  const ticked = [0, 1, 2, 3, 4, 5, 6].filter(i => part(part(panel, `items${i}`), '#done').active)
  expect(ticked).toEqual([])
  expect(part(panel, 'signInNode').active).toBe(true)
  // The player signs in from another browser tab.
  tasks.signIn()
  screen.tap(part(panel, 'btnVideo'))
  expect(part(panel, 'signInNode').active).toBe(false)
  expect(screen.videos).toHaveLength(0)
  setTime('2024-05-09T00:10')
  tasks.doDailyTask(TaskConstans.dailyKind.seeHint)
  setTime('2024-05-10T00:10')
  const list = await screen.open(uiPath.uiName.menu_taskView, taskView)
  expect(list.activeInTree).toBe(true)
  expect(tasks.getDailyTaskDoneInfo()).toEqual({})
})

test('a reward of yesterday is claimed in the panel, and then the task goes on as far as it was done today', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  setTime('2024-05-01T12:00')
  const screen = testScreen()
  const tasks = TaskData.GetInstance()
  for (const _ of 'ab') tasks.doDailyTask(TaskConstans.dailyKind.seeHint)
  setTime('2024-05-02T12:00')
  tasks.doDailyTask(TaskConstans.dailyKind.seeHint)
  const panel = await screen.open(uiPath.uiName.menu_taskView, taskView)
  const row = part(part(panel, 'dailyList'), 'item')
  const state = () => [words(part(row, 'lbDescribe')), part(row, 'btnWaitGet').active, words(part(row, 'btnGet'))]
  expect(state()).toEqual(['闯关查看提示2次', true, '2/2'])
  screen.tap(part(row, 'btnWaitGet'))
  expect(state()).toEqual(['闯关查看提示2次', false, '1/2'])
  expect(part(row, 'imgDone').active).toBe(false)
  expect(screen.log).toContain('获得 爱心+2 奖章+2')
})

test('a video doubles the reward of a task', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  const screen = testScreen()
  for (const _ of 'ab') TaskData.GetInstance().doDailyTask(TaskConstans.dailyKind.seeHint)
  const panel = await screen.open(uiPath.uiName.menu_taskView, taskView)
  screen.tap(part(part(part(panel, 'dailyList'), 'item'), 'btnVideoGet'))
  screen.endVideo()
  expect(screen.log).toContain('获得 爱心+4 奖章+4')
})

test('a double sign-in whose video ends after midnight leaves the new day its own', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  setTime('2024-05-01T23:59')
  const screen = testScreen()
  const panel = await screen.open(uiPath.uiName.menu_signInView, signIn)
  screen.tap(part(panel, 'btnVideo'))
  setTime('2024-05-02T00:01')
  screen.endVideo()
  expect(TaskData.GetInstance().checkSignInDoneById(1)).toBe(true)
  expect(part(panel, 'signInNode').active).toBe(true)
  const names = () => [0, 1, 2, 3].map(i => words(part(part(panel, `items${i}`), '#day')))
  expect(names()).toEqual(['第1天', '今天', '第3天', '第4天'])
  screen.tap(part(panel, 'btnSignIn'))
  expect(names()).toEqual(['第1天', '第2天', '明天', '第4天'])
  expect(screen.log.filter(line => line.startsWith('获得'))).toEqual(['获得 钥匙+2', '获得 钥匙+2'])
  expect(screen.log).not.toContain('今天已经签到啦')
})
