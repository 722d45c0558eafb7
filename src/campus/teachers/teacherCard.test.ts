import { expect, test } from 'vitest'
import { Cfg, GameData, personUnlock, TeacherData } from '../../data/index.ts'
import { part, testScreen } from '../../popups/testing.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import list from '../views/main_teacherListView.ts'

const { main_teacherListView } = uiPath.uiName
const uiManage = UIManage.GetInstance()

test('a calm second tap where the list has opened buys nobody for 500 medals', async () => {
  const { open, stage, tap } = testScreen({ teacher_gameData: { medalCount: 1000 } })
  await open(main_teacherListView, list)
  uiManage.gotoDestroyUI(main_teacherListView)
  uiManage.showUI(main_teacherListView, stage.top)
  const owned = () => [GameData.GetInstance().getMedalCount(), TeacherData.GetInstance().checkGetTeacherById(3)]
  for (const [seconds, bought] of [
    [0.8, [1000, false]],
    [0.6, [500, true]],
  ] as const) {
    stage.skip(seconds)
    tap(part(uiManage.nodeOf(main_teacherListView)!, 'cards2'))
    expect(owned()).toEqual(bought)
  }
})

test('three videos bring a teacher, however many lessons were given; a tap brings back the one before', async () => {
  const { open, stage, tap, endVideo } = testScreen({ teacher_classroomData: { classHourCount: 500 } })
  const view = await open(main_teacherListView, list)
  const used = [1, 1, 1, 0].map(card => {
    tap(part(view, `cards${card}`))
    if (card) endVideo()
    stage.skip(1)
    return TeacherData.GetInstance().getCurTeacherInfo().id
  })
  expect(used).toEqual([1, 1, 2, 1])
})

test('a teacher who is won by lessons is there once these were given', async () => {
  const teacher = Cfg.Teacher.get(3)!
  const before = { ...teacher }
  Object.assign(teacher, { unlockKind: personUnlock.play, unlockNum: 20 })
  const won = []
  for (const classHourCount of [19, 20]) {
    const { open, tap } = testScreen({ teacher_classroomData: { classHourCount } })
    tap(part(await open(main_teacherListView, list), 'cards2'))
    won.push(TeacherData.GetInstance().checkGetTeacherById(3))
  }
  Object.assign(teacher, before)
  expect(won).toEqual([false, true])
})
