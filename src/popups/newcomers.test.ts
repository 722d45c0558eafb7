import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ClassroomData, GameData, StudentData, TeacherData } from '../data/index.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { chooseCourse } from './chooseCourse.ts'
import { part, testScreen, words } from './testing.ts'
import getCourse from './views/classroom_getCourseView.ts'
import getStudent from './views/main_getStudentView.ts'
import getTeacher from './views/main_getTeacherView.ts'
import apply from './views/main_studentApplyView.ts'

const { uiName } = uiPath
const { main_getStudentView, main_getTeacherView, main_studentApplyView, classroom_getCourseView } = uiName
const students = StudentData.GetInstance()
const teachers = TeacherData.GetInstance()
const courses = ClassroomData.GetInstance()
let screen: ReturnType<typeof testScreen>

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  screen = testScreen()
})
afterEach(() => {
  chooseCourse.clear()
  vi.restoreAllMocks()
})

/** Watches a video to its end; returns the toast. */
function watch(view: Parameters<typeof part>[0]) {
  screen.log.length = 0
  screen.stage.skip(1)
  screen.tap(part(view, 'btnVideo'))
  screen.endVideo()
  return screen.log.at(-1)
}

test('three videos bring the first student', async () => {
  const view = await screen.open(main_getStudentView, getStudent, ({ initData }) => initData(1))
  const shown = () => [words(part(view, 'lbDes')), words(part(view, 'btnVideo'))]
  expect(shown()).toEqual(['让我加入你们吧！', '领取 0/3'])
  expect(watch(view)).toBe('再看2次视频，即可解锁')
  expect(shown()).toEqual(['让我加入你们吧,仅此一次哦！', '领取1/3'])
  watch(view)
  expect(watch(view)).toBe('恭喜获得阿舞同学')
  const isOpen = () => screen.isOpen(main_getStudentView)
  expect(students.checkGetStudentById(1)).toBe(true)
  expect(isOpen()).toBe(true)
  screen.stage.skip(2)
  expect(isOpen()).toBe(false)
})

test('a chapter brings a student for one video; closing the offer or the video leaves him out', async () => {
  const view = await screen.open(main_getStudentView, getStudent, ({ initData }) => initData(2, true, false))
  expect(words(part(view, 'btnVideo'))).toBe('马上解锁')
  screen.tap(part(view, 'btnVideo'))
  screen.tap(part(view, 'btnClose'))
  screen.endVideo('no')
  expect(students.checkGetStudentById(2)).toBe(false)
  expect(screen.isOpen(main_getStudentView)).toBe(true)
  expect(watch(view)).toBe('恭喜获得甜甜同学')
  expect(students.getWaitGetStudentListById(2)).toBeUndefined()
})

test('a video brings its student though the offer has gone meanwhile', async () => {
  const view = await screen.open(main_getStudentView, getStudent, ({ initData }) => initData(2, true))
  screen.tap(part(view, 'btnVideo'))
  UIManage.GetInstance().gotoDestroyUI(main_getStudentView)
  screen.endVideo()
  expect(students.checkGetStudentById(2)).toBe(true)
  expect(screen.log.at(-1)).toBe('恭喜获得甜甜同学')
})

test('somebody who was won elsewhere is congratulated', async () => {
  students.addStudentToGetList(6)
  const view = await screen.open(main_getStudentView, getStudent, ({ initData }) => initData(6, true, true))
  const buttons = ['btnVideo', 'btnOk', 'btnCongratulation'].map(name => part(view, name).active)
  expect(buttons).toEqual([false, false, true])
  expect(words(part(view, 'lbDes'))).toBe('')
})

test('nobody watches a video for what another tab has won meanwhile', async () => {
  const offers = [
    [() => screen.open(main_getStudentView, getStudent, ({ initData }) => initData(1)), () => students.addStudentToGetList(1)],
    [() => screen.open(main_studentApplyView, apply, ({ initData }) => initData(1)), () => teachers.addTeacherToGetList(2)],
    [() => screen.open(classroom_getCourseView, getCourse, ({ initData }) => initData(6)), () => courses.addCourseToGetList(6)],
  ] as const
  for (const [open, win] of offers) {
    const view = await open()
    win()
    screen.tap(part(view, 'btnVideo'))
    expect(part(view, 'btnVideo').active, view.name).toBe(false)
    expect(screen.videos).toHaveLength(0)
    UIManage.GetInstance().destroyAllUI()
  }
})

test('the teacher whom videos bring takes over; the offer in the campus counts its own videos', async () => {
  const offer = await screen.open(main_studentApplyView, apply, ({ initData }) => initData(1))
  expect(watch(offer)).toBe('再看1次视频，即可解锁')
  screen.tap(part(offer, 'btnClose'))
  const view = await screen.open(main_getTeacherView, getTeacher, ({ initData }) => initData(2))
  expect(words(part(view, 'btnVideo'))).toBe('领取 0/3')
  watch(view)
  expect(words(part(view, 'btnVideo'))).toBe('领取 1/3')
  watch(view)
  expect(watch(view)).toBe('恭喜获得梅子老师')
  expect(teachers.getCurTeacherInfo().id).toBe(2)
})

test('two videos for the offer in the campus bring its teacher, who takes over', async () => {
  const offer = await screen.open(main_studentApplyView, apply, ({ initData }) => initData(1))
  watch(offer)
  expect(watch(offer)).toBe('恭喜获得梅子老师')
  expect(teachers.getCurTeacherInfo().id).toBe(2)
})

test.each([
  [299, 299, '奖章不足，可通过教室上课获得'],
  [300, 0, '恭喜获得小唐同学'],
])('with %i medals the exchange leaves %i', async (medals, left, toast) => {
  const game = GameData.GetInstance()
  game.addMedalCount(medals)
  const view = await screen.open(main_studentApplyView, apply, ({ initData }) => initData(3))
  expect(words(part(view, 'btnMedal'))).toBe(`兑换 ${medals}/300`)
  screen.tap(part(view, 'btnMedal'))
  expect(game.getMedalCount()).toBe(left)
  expect(screen.log.at(-1)).toBe(toast)
  expect(students.checkGetStudentById(9)).toBe(left === 0)
})

test('nobody pays medals for a pupil whom another tab has bought meanwhile', async () => {
  const game = GameData.GetInstance()
  game.addMedalCount(600)
  const view = await screen.open(main_studentApplyView, apply, ({ initData }) => initData(3))
  students.addStudentToGetList(9)
  screen.tap(part(view, 'btnMedal'))
  expect(game.getMedalCount()).toBe(600)
  expect(part(view, 'btnOk').active).toBe(true)
})

test('a chapter brings a course for one video, and the way into the classroom', async () => {
  const view = await screen.open(classroom_getCourseView, getCourse, ({ initData }) => initData(2, true))
  const shown = () => [words(part(view, 'ribbon')), part(view, 'btnVideo').active, part(view, 'btnGotoClassroom').active]
  expect(shown()).toEqual(['体验新课程', true, false])
  expect(words(part(view, 'btnVideo'))).toBe('马上解锁')
  watch(view)
  expect(shown()).toEqual(['解锁新课程', false, true])
  expect(courses.checkGetCourseById(2)).toBe(true)
  screen.tap(part(view, 'btnGotoClassroom'))
  expect(screen.log.at(-1)).toBe('orvex_showClassroomView')
  expect(screen.isOpen(classroom_getCourseView)).toBe(false)
})

test('a course for several videos keeps its tile in the course list up to date', async () => {
  const initData = vi.fn()
  chooseCourse.set(6, { initData })
  const view = await screen.open(classroom_getCourseView, getCourse, view => view.initData(6))
  expect(words(part(view, 'btnVideo'))).toBe('解锁0/2')
  expect(watch(view)).toBe('再看1次视频，即可解锁')
  expect(words(part(view, 'btnVideo'))).toBe('解锁1/2')
  expect(initData).toHaveBeenCalledOnce()
  expect(watch(view)).toBe('teacher_refreshCourseHand')
  expect(courses.checkGetCourseById(6)).toBe(true)
  expect(initData).toHaveBeenCalledTimes(2)
})
