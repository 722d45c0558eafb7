import { beforeEach, expect, test } from 'vitest'
import {
  ClassroomData,
  GameData,
  isUnlocked,
  type SpecialMode,
  StudentData,
  settledChapters,
  TeacherData,
  unlock,
} from '../data/index.ts'
import { listen, restart, startAnew } from '../data/testing.ts'
import { common } from '../framework/index.ts'
import { payFinishedChapters, takeAnnouncement, welcomeStarters } from './chapterRewards.ts'

const game = GameData.GetInstance()
const students = StudentData.GetInstance()
const play = (playing?: SpecialMode) => game.setModelInfo({ ...game.getModelInfo(), playing })
/** The first chapters have 3, 3, 4 levels, all others 5. */
const finish = (chapters: number) => game.setPassLevel([0, 3, 6][chapters] ?? chapters * 5 - 5)

beforeEach(() => void startAnew())

/** The program may end at any moment: each visit begins with what was saved. */
function visit(chapters: number) {
  restart()
  finish(chapters)
  const heard = listen()
  return { ...payFinishedChapters(), heard: heard.filter(event => /show|获得教师/.test(event)) }
}

test('the whole road: every reward comes once, with the chapter that brings it', () => {
  const rewards: Record<number, unknown> = {}
  for (let chapter = 1; chapter < 100; chapter++) {
    const { heard, ...surprise } = visit(chapter)
    if (heard.length || Object.keys(surprise).length) rewards[chapter] = heard[0] ?? Object.values(surprise)[0]
    expect({ ...visit(chapter), chapter }).toEqual({ heard: [], chapter })
    expect(settledChapters()).toBe(chapter)
  }
  expect(rewards).toMatchObject({
    3: '[1,2]',
    9: '[1,2],[3,5]',
    13: 'teacher_showGetCourseView 2 true',
    15: 'teacher_showGetStudentView 2 true false',
    17: 'teacher_showGetTeacherView 2 true false',
    19: 'gaoKao',
    31: 'newYear',
  })
  expect(isUnlocked('class')).toBe(true)
  expect(ClassroomData.GetInstance().checkGetCourseById(2)).toBe(true)
  expect(students.checkGetStudentById(2)).toBe(false)
})

test('several chapters at once: only the latest is offered, people and courses of the others are given', () => {
  expect(visit(17)).toEqual({ heard: ['teacher_showGetTeacherView 2 true false'] })
  expect(students.checkGetStudentById(2)).toBe(true)
  expect(visit(20)).toEqual({ heard: [] })
  expect([isUnlocked('gaoKao'), TeacherData.GetInstance().checkGetTeacherById(2)]).toEqual([true, false])
})

test('opening the classroom early takes no chapter its reward', () => {
  visit(2)
  unlock('class')
  expect(visit(3).gift).toBe('[1,2]')
  expect(visit(9).gift).toBe('[1,2],[3,5]')
})

test('a chapter has one reward, though another table may come into force meanwhile', () => {
  visit(4)
  common.lauchConfig = { isAuditing: 1 }
  expect(visit(5).gift).toBe('[1,2],[2,6]')
  common.lauchConfig = {}
  expect([visit(5), settledChapters()]).toEqual([{ heard: [] }, 5])
})

test('the special modes bring no rewards, and a mode that was opened early is no surprise', () => {
  unlock('gaoKao')
  expect(visit(19).mode).toBeUndefined()
  play('gaoKao')
  finish(2)
  expect([payFinishedChapters(), game.getRewardInfo().gaoKao]).toEqual([{}, [-1]])
})

test.each([
  [5, 'class'],
  [11, 'gaoKao'],
  [25, 'newYear'],
] as const)('after chapter %i the list tells once of %s', (chapters, room) => {
  finish(chapters - 1)
  expect(takeAnnouncement()).toBeUndefined()
  finish(chapters)
  play('newYear')
  expect(takeAnnouncement()).toBeUndefined()
  play()
  expect(takeAnnouncement()?.room).toBe(room)
  restart()
  expect(takeAnnouncement()).toBeUndefined()
})

test('what is open is not told of', () => {
  finish(5)
  unlock('class')
  expect(takeAnnouncement()).toBeUndefined()
})

test('starter students come with chapters 2 and 4, the first one from the beginning', () => {
  const owned = () => [3, 4, 5].filter(students.checkGetStudentById)
  expect([welcomeStarters(), owned()]).toEqual([undefined, [3]])
  finish(2)
  expect([welcomeStarters(), welcomeStarters(), owned()]).toMatchObject([{ id: 4, slot: 1 }, undefined, [3, 4]])
  finish(4)
  play('gaoKao')
  expect(welcomeStarters()).toBeUndefined()
  play()
  expect([welcomeStarters(), owned()]).toMatchObject([{ id: 5, slot: 3 }, [3, 4, 5]])
})
