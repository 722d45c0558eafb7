import { beforeEach, expect, test } from 'vitest'
import { storage } from '../engine/index.ts'
import { Cfg, ClassroomData, GameData, StudentData, TaskData, TeacherData, takeNewerRecords } from './index.ts'
import { listen, restart, startAnew } from './testing.ts'

const lessons = ClassroomData.GetInstance()
const students = StudentData.GetInstance()
const teachers = TeacherData.GetInstance()
let log: string[]
beforeEach(() => {
  startAnew()
  log = listen()
})

/** Fifteen questions of one course. Its first lesson asks the first three, in reverse order. */
const bank = Array.from({ length: 15 }, (_, i) => ({
  id: i + 1,
  courseId: 7,
  title: '',
  kind: 1,
  ...(i < 3 && { fix: (3 - i) as 1 | 2 | 3 }),
}))

test('videos buy a course, also over a restart', () => {
  expect(lessons.checkGetCourseById(1)).toBe(true)
  expect(lessons.getVideoNotGetCourseId()).toBe(6)
  lessons.addWaitGetCourseById(7, 1)
  restart()
  lessons.addWaitGetCourseById(7, 1)
  expect(lessons.checkGetCourseById(7)).toBe(false)
  lessons.addWaitGetCourseById(7, 1)
  expect(lessons.checkGetCourseById(7)).toBe(true)
  expect(lessons.getNewCourseId()).toBe(7)
  expect(TaskData.GetInstance().getAchievementTaskDoneInfo()[1]?.done).toBe(2)
  lessons.setCoursePlayTime(7, 1)
  expect(lessons.getNewCourseId()).toBe(1)
})

test('a chapter hands over its course once it is reached', () => {
  lessons.addCourse(2)
  expect(lessons.checkGetCourseById(2)).toBe(false)
  GameData.GetInstance().setPassLevel(60)
  lessons.addCourse(2)
  lessons.addCourse(6)
  expect(lessons.checkGetCourseById(2)).toBe(true)
  expect(lessons.checkGetCourseById(6)).toBe(false)
  expect(log).toEqual([
    'teacher_showGetCourseView 2 true',
    'teacher_showGetCourseView 2 true',
    'teacher_showGetCourseView 6 true',
  ])
})

test('lessons open with fixed questions and then seldom repeat', () => {
  lessons.setCurCourseId(7)
  expect(lessons.setTopicIdArr()).toBe(false)
  Cfg.checkPop.initByArray(bank)
  const lesson = () => {
    const ids: number[] = []
    expect(lessons.setTopicIdArr()).toBe(true)
    lessons.beginLesson()
    for (; !lessons.checkLessonDone(); lessons.addCurTopicTitleProgress())
      ids.push(lessons.getCurTopicTitleInfo()!.curTitleInfo!.id)
    return ids
  }
  const weeks = Array.from({ length: 8 }, lesson)
  expect(weeks[0]).toEqual([3, 2, 1])
  for (const round of [weeks.slice(0, 4), weeks.slice(4)]) expect(new Set(round.flat()).size).toBe(12)
  expect(lessons.getCurTopicTitleInfo()).toEqual({ topicId: 8, titleCount: 3, curTitleInfo: undefined })
  expect([lessons.isLastTopic(), lessons.checkTopicAllDone()]).toEqual([true, false])
  lessons.addCurTopicProgress()
  expect(lessons.checkTopicAllDone()).toBe(true)
  expect(lessons.getCurTopicTitleInfo()).toBeUndefined()
  for (const _ of 'ab') lessons.addDoneCourseCount(1)
  expect([lessons.getDoneCourseCount(), lessons.getSomeDoneCourseCount(7)]).toEqual([2, 2])
  // Beyond the last stage of the course its kinds of questions stay.
  expect(lessons.getCoursePlayTime(7)).toBe(8)
  lessons.setCoursePlayTime(7, 50)
  expect(lessons.setTopicIdArr()).toBe(true)
  Cfg.checkPop.initByArray([])
})

test('the medals of a lesson are claimed once, whatever is stored, saved or started afterwards', () => {
  const claim = () => lessons.claimOfferedMedals()
  lessons.addCurGetMedal(5)
  lessons.storeOfferedMedals()
  expect(claim()).toBe(5)
  lessons.storeOfferedMedals()
  expect(claim()).toBe(0)
  lessons.resetData()
  lessons.addCurGetMedal(3)
  lessons.storeOfferedMedals()
  expect(claim()).toBe(3)
  restart()
  expect(claim()).toBe(0)
})

test('pupils sit down in order; a full class gives up its first seat', () => {
  for (const id of [3, 4, 5]) students.addStudent(id)
  expect(students.getStudentSeatIndexArr()).toEqual([3, 4, 5, -1, -1, -1])
  expect(students.studentLeaveSeat(4)).toBe(false)
  expect(log.at(-1)).toBe('最少需要3个同学在教室里哦！')
  for (const id of [6, 7, 8]) students.addStudentToGetList(id)
  log.length = 0
  students.addStudentToGetList(9)
  expect(log.filter(line => line.includes('Seat') || line.includes('Sit'))).toEqual([
    'teacher_studentLeaveSeat 0 3',
    'teacher_studentSitDown 0 9',
  ])
  expect(students.checkGetStudentById(3)).toBe(true)
  expect(students.checkInSeatByStudentId(3)).toBe(-1)
})

test('pupils change seats, and the seats survive a restart', () => {
  for (const id of [3, 4, 5, 6]) students.addStudentToGetList(id)
  expect(students.studentLeaveSeat(6)).toBe(true)
  expect(students.studentLeaveSeat(6)).toBe(false)
  students.studentExchangeSeat(6, -1, -1, 4)
  students.studentExchangeSeat(3, 0, 5, 2)
  students.studentExchangeSeat(4, 1, -1, 5)
  expect(students.getStudentSeatIndexArr()).toEqual([5, -1, 3, -1, 6, 4])
  restart()
  expect(students.getStudentSeatIndexArr()).toEqual([5, -1, 3, -1, 6, 4])
})

test('a pupil who has joined in another tab stays when seats change here', () => {
  for (const id of [3, 4, 5, 6]) students.addStudentToGetList(id)
  const join = (id: number) => {
    const there = JSON.parse(storage.get('teacher_studentData')!)
    there.getStudentList[id] = { seatIndex: -1 }
    storage.set('teacher_studentData', JSON.stringify(there))
    takeNewerRecords()
  }
  students.studentExchangeSeat(3, 0, -1, 5)
  join(7)
  students.studentLeaveSeat(6)
  join(8)
  students.saveData()
  restart()
  expect([7, 8].map(students.checkGetStudentById)).toEqual([true, true])
  expect(students.getStudentSeatIndexArr()).toEqual([-1, 4, 5, -1, -1, 3])
})

test('damaged seats follow what the pupils say, and nobody is lost', () => {
  const getStudentList = { 3: { seatIndex: 1 }, 4: { seatIndex: 1 }, 5: { seatIndex: 9 } }
  startAnew({ teacher_studentData: JSON.stringify({ getStudentList, studentSeatIndexArr: [7, 7] }) })
  expect(students.getStudentSeatIndexArr()).toEqual([-1, 3, -1, -1, -1, -1])
  for (const id of [4, 5]) {
    expect(students.checkGetStudentById(id)).toBe(true)
    expect(students.checkInSeatByStudentId(id)).toBe(-1)
  }
})

test('enough videos bring a pupil, or a teacher who takes over', () => {
  for (const _ of 'abc') students.addWaitGetStudentInfoById(1, 1)
  expect(students.checkInSeatByStudentId(1)).toBe(0)
  expect(students.getVideoNotGetStudentId()).toBe(2)
  teachers.addTeacher(1)
  teachers.addTeacher(3)
  for (const _ of 'abc') teachers.addWaitGetTeacherInfoById(2, 1)
  restart()
  expect(teachers.getCurTeacherInfo()).toEqual({ id: 2, lv: 1 })
  expect(log.filter(line => line.includes('eacher') && !line.includes('tudent'))).toEqual([
    'teacher_changeTeacherUnlockNum 2',
    'teacher_changeTeacherUnlockNum 2',
    'teacher_getTeacher 2',
    'teacher_changeUseTeacher 2',
  ])
})
