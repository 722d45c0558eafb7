import { beforeEach, expect, test } from 'vitest'
import {
  Cfg,
  ClassroomData,
  GameData,
  isUnlocked,
  type SpecialMode,
  StudentData,
  settledChapterCount,
  TeacherData,
  unlock,
} from '../data/index.ts'
import { player } from '../data/records.ts'
import { restart, startAnew } from '../data/testing.ts'
import { storage } from '../engine/index.ts'
import { common } from '../framework/index.ts'
import {
  dueAnnouncement,
  isWaiting,
  payFinishedChapters,
  recordAnnouncement,
  recordSurprise,
  welcomeStarters,
} from './chapterRewards.ts'

const game = GameData.GetInstance()
const students = StudentData.GetInstance()
const play = (playing?: SpecialMode) => game.setModelInfo({ ...game.getModelInfo(), playing })
const gift = (chapter: number, table = Cfg.Chapter) => `${chapter} gift ${table.get(chapter)?.RewardData}`
/** The first chapters have 3, 3, 4 levels, all others 5. */
const finish = (chapters: number) => game.setPassLevel([0, 3, 6][chapters] ?? chapters * 5 - 5)

beforeEach(() => void startAnew())

/** Restarts the game from what was saved, as players may close it at any moment, and returns the chapter list's reward popup. */
function visit(chapters: number, isSeen = true) {
  restart()
  finish(chapters)
  const surprise = payFinishedChapters()
  if (surprise && isSeen) recordSurprise(surprise)
  return surprise && Object.values(surprise).join(' ')
}

test('the whole road: every reward comes once, with the chapter that brings it', () => {
  const rewards: Record<number, unknown> = {}
  for (let chapter = 1; chapter < 100; chapter++) {
    const surprise = visit(chapter)
    if (surprise) rewards[chapter] = surprise
    const mode = surprise?.includes('mode') && (surprise.endsWith('gaoKao') ? 'gaoKao' : 'newYear')
    if (mode) {
      expect(isUnlocked(mode), 'earned, though nobody has told it yet').toBe(true)
      unlock(mode)
    }
    expect(visit(chapter), `chapter ${chapter} again`).toBeUndefined()
    expect(settledChapterCount()).toBe(chapter)
  }
  expect(rewards).toMatchObject({
    3: gift(3),
    9: gift(9),
    13: '13 course 2',
    15: '15 student 2',
    17: '17 teacher 2',
    19: '19 mode gaoKao',
    31: '31 mode newYear',
  })
  expect(isUnlocked('class')).toBe(true)
  expect(ClassroomData.GetInstance().checkGetCourseById(2)).toBe(true)
  expect(students.checkGetStudentById(2)).toBe(false)
})

test.each([
  [9, gift(9)],
  [13, '13 course 2'],
  [15, '15 student 2'],
  [17, '17 teacher 2'],
  [19, '19 mode gaoKao'],
])('the reward of chapter %i waits until it was seen, also when the next chapter is finished first', (chapter, surprise) => {
  for (let before = 1; before < chapter; before++) visit(before)
  const visits = [visit(chapter, false), visit(chapter, false), visit(chapter + 1), visit(chapter + 1), settledChapterCount()]
  expect(visits).toEqual([surprise, surprise, surprise, undefined, chapter + 1])
})

test('several chapters at once: gifts are opened one after the other, people and courses of earlier chapters are given', () => {
  expect([3, 17, 17, 17].map(chapter => visit(chapter))).toEqual([gift(3), gift(9), '17 teacher 2', undefined])
  expect(students.checkGetStudentById(2)).toBe(true)
  expect(visit(20)).toBe('19 mode gaoKao')
  expect(TeacherData.GetInstance().checkGetTeacherById(2)).toBe(false)
})

test('a gift that another tab has paid waits no longer, whatever mode is played here', () => {
  visit(2)
  finish(3)
  const gift = payFinishedChapters()!
  play('newYear')
  expect(isWaiting(gift)).toBe(true)
  const saved = JSON.parse(storage.get(player.key)!)
  storage.set(player.key, JSON.stringify({ ...saved, rewardInfo: { default: [-1, -1, 5] } }))
  expect(isWaiting(gift)).toBe(false)
  recordSurprise(gift)
  expect(settledChapterCount('default'), 'the next chapter still has its own').toBe(3)
})

test('opening the classroom early takes no chapter its reward', () => {
  visit(2)
  unlock('class')
  expect([visit(3), visit(9)]).toEqual([gift(3), gift(9)])
})

test('a chapter has one reward, though another table may come into force meanwhile', () => {
  visit(4)
  common.lauchConfig = { isAuditing: 1 }
  expect(visit(5)).toBe(gift(5, Cfg.ChapterAuditing))
  common.lauchConfig = {}
  expect(visit(5)).toBeUndefined()
  expect(settledChapterCount()).toBe(5)
})

test('the special modes bring no rewards, and a mode that was opened early is no surprise', () => {
  unlock('gaoKao')
  for (let chapter = 1; chapter < 19; chapter++) visit(chapter)
  expect(visit(19)).toBeUndefined()
  play('gaoKao')
  finish(2)
  expect(payFinishedChapters()).toBeUndefined()
  expect(game.getRewardInfo().gaoKao).toEqual([-1])
})

test.each([
  [5, 'class'],
  [11, 'gaoKao'],
  [25, 'newYear'],
] as const)('after chapter %i the list tells once of %s', (chapters, unlockable) => {
  finish(chapters - 1)
  expect(dueAnnouncement()).toBeUndefined()
  finish(chapters)
  play('newYear')
  expect(dueAnnouncement()).toBeUndefined()
  play()
  restart()
  expect(dueAnnouncement()?.unlockable).toBe(unlockable)
  recordAnnouncement(unlockable)
  restart()
  expect(dueAnnouncement()).toBeUndefined()
})

test('what is open is not told of', () => {
  finish(5)
  unlock('class')
  expect(dueAnnouncement()).toBeUndefined()
})

test('starter students come with chapters 2 and 4, the first one from the beginning', () => {
  const owned = () => [3, 4, 5].filter(students.checkGetStudentById)
  expect(welcomeStarters()).toBeUndefined()
  expect(owned()).toEqual([3])
  finish(2)
  expect([welcomeStarters(), welcomeStarters(), owned()]).toMatchObject([{ id: 4 }, undefined, [3, 4]])
  finish(4)
  play('gaoKao')
  expect(welcomeStarters()).toBeUndefined()
  play()
  expect([welcomeStarters(), owned()]).toMatchObject([{ id: 5 }, [3, 4, 5]])
})
