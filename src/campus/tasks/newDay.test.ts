import { afterEach, expect, test, vi } from 'vitest'
import { TaskConstans, TaskData } from '../../data/index.ts'
import { setTime } from '../../data/testing.ts'
import { part, testScreen } from '../../popups/testing.ts'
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
  expect([ticked, part(panel, 'signInNode').active]).toEqual([[], true])
  // The player signs in from another browser tab.
  tasks.signIn()
  screen.tap(part(panel, 'btnVideo'))
  expect([part(panel, 'signInNode').active, screen.videos.length]).toEqual([false, 0])
  setTime('2024-05-09T00:10')
  tasks.doDailyTask(TaskConstans.dailyKind.seeHint)
  setTime('2024-05-10T00:10')
  const list = await screen.open(uiPath.uiName.menu_taskView, taskView)
  expect([list.lives, tasks.getDailyTaskDoneInfo()]).toEqual([true, {}])
})
