import { beforeEach, expect, test } from 'vitest'
import { common } from '../framework/index.ts'
import {
  firstLevelOf,
  GameData,
  getChapterCfg,
  getLevelsLen,
  getNowChapter,
  getNowModel,
  getPassLevel,
  lastPassLevel,
  leaveFinishedMode,
  recordPass,
  type SpecialMode,
  startRun,
} from './index.ts'
import { chapterRows } from './tables/chapters.ts'
import { restart, startAnew } from './testing.ts'

const game = GameData.GetInstance()
const levelsOf = (chapter: number) => chapterRows[chapter]![1]
const allLevels = chapterRows.flatMap(([, levels]) => levels).length
const lastChapter = chapterRows.length - 1
const play = (playing?: SpecialMode) => game.setModelInfo({ ...game.getModelInfo(), playing })
beforeEach(() => {
  common.lauchConfig = {}
  startAnew()
})

test.each<[SpecialMode | undefined, passed: number, chapter: number]>([
  [undefined, 0, 0],
  [undefined, 3, 1],
  [undefined, 10, 3],
  [undefined, allLevels - 1, lastChapter],
  [undefined, allLevels, lastChapter],
  ['newYear', 8, 2],
  ['gaoKao', 10, 2],
  ['gaoKao', 900, 3],
])('mode %s with %i levels passed stands in the chapter with index %i', (mode, passed, chapter) => {
  play(mode)
  game.setPassLevel(passed)
  expect(getNowChapter()).toBe(chapter)
  expect(game.getPassChapter()).toBe(chapter)
})

test('each mode has its table and its own count', () => {
  game.setPassLevel(20)
  play('newYear')
  expect(getNowModel()).toBe('newYear')
  expect(getChapterCfg()._name).toBe('ChapterConfig_Year')
  expect(getLevelsLen()).toBe(22)
  expect(getPassLevel()).toBe(0)
  play()
  common.lauchConfig = { isAuditing: 1 }
  expect(getChapterCfg()._name).toBe('ChapterConfig_Auditing')
  expect(getLevelsLen()).toBe(allLevels)
  expect(getNowChapter()).toBe(5)
  expect(firstLevelOf(5)).toBe(20)
})

test.each([
  { passed: 10, chapter: 1, first: 3, play: 3 },
  { passed: 12, chapter: 3, first: 10, play: 12 },
])('a run of chapter index $chapter starts at $play', ({ passed, chapter, first, play }) => {
  game.setPassLevel(passed)
  startRun(chapter)
  expect(game.getChallengeLevels()).toEqual(levelsOf(chapter))
  expect(game.getChallengeStartLevels()).toBe(first)
  expect(game.getChallengePlayLevels()).toBe(play)
})

test('a replay leaves the saved count alone', () => {
  game.setPassLevel(10)
  game.setChallengePlayLevels(2)
  recordPass()
  expect(getPassLevel()).toBe(10)
  expect(lastPassLevel()).toBe(3)
  game.setChallengePlayLevels(10)
  recordPass()
  restart()
  expect(getPassLevel()).toBe(11)
  expect(lastPassLevel()).toBe(0)
})

test('a special mode ends with its last level', () => {
  play('gaoKao')
  game.setChallengePlayLevels(16)
  recordPass()
  leaveFinishedMode()
  expect(getNowModel()).toBe('gaoKao')
  game.setChallengePlayLevels(17)
  recordPass()
  leaveFinishedMode()
  expect(getNowModel()).toBe('default')
  expect(game.getModelInfo().gaoKao).toBe(18)
  // Who plays it once more stays until its last level.
  play('gaoKao')
  game.setChallengePlayLevels(2)
  recordPass()
  leaveFinishedMode()
  expect(getNowModel()).toBe('gaoKao')
})

test('a hint that was paid for still counts after a reload, for its own level only, and until that is solved', () => {
  const status = () => {
    game.resumeTips()
    return game.getTipsStatus()
  }
  startRun(0)
  game.setTipsStatus(1)
  restart()
  startRun(0)
  expect(status()).toBe(1)
  game.setChallengePlayLevels(game.getChallengePlayLevels() + 1)
  expect(status()).toBe(-1)
  recordPass()
  startRun(0, 0)
  expect(status(), 'another level was solved').toBe(1)
  recordPass()
  expect(status()).toBe(-1)
})
