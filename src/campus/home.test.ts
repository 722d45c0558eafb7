import { expect, test, vi } from 'vitest'
import { change, StudentData, TeacherData, unlock } from '../data/index.ts'
import { part, testScreen } from '../popups/testing.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { view } from '../shell/view.ts'
import mainButtons from './views/main_buttons.ts'
import home from './views/mainView.ts'

test('the home offers whom the player lacks: a second pupil only to the rich, and nobody before the classroom is open', async () => {
  const screen = testScreen({ teacher_gameData: { medalCount: 200 } })
  const closed = await screen.open(uiPath.uiName.main_buttons, mainButtons)
  const offers = (buttons = closed) => ['btnTeacherSkin', 'btnApply1', 'btnApply2'].map(name => part(buttons, name).active)
  expect(offers()).toEqual([false, false, false])
  closed.remove()
  unlock('class')
  change({ medals: -1 })
  const open = await screen.open(uiPath.uiName.main_buttons, mainButtons)
  expect(offers(open)).toEqual([true, true, false])
  change({ medals: 1 })
  expect(offers(open)).toEqual([true, true, true])
  TeacherData.GetInstance().addTeacherToGetList(2)
  StudentData.GetInstance().addStudentToGetList(9)
  expect(offers(open)).toEqual([false, true, false])
})

test('the teacher is at home as soon as the classroom is open', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const { mainView, main_teacherNode } = uiPath.uiName
  const screen = testScreen()
  UIManage.GetInstance().addLoaders({ [main_teacherNode]: async () => ({ default: view('teacher', {}) }) })
  await UIManage.GetInstance().prepare(main_teacherNode)
  const isThere = async () => {
    const room = await screen.open(mainView, home)
    const found = screen.isOpen(main_teacherNode)
    room.remove()
    return found
  }
  expect(await isThere()).toBe(false)
  unlock('class')
  expect(await isThere()).toBe(true)
  vi.restoreAllMocks()
})
