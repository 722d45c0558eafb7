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
  leaveFinishedMode,
  recordPass,
  type SpecialMode,
  startRun,
} from './index.ts'
import { restart, startAnew } from './testing.ts'

const game = GameData.GetInstance()
const play = (playing?: SpecialMode) => game.setModelInfo({ ...game.getModelInfo(), playing })
beforeEach(() => {
  common.lauchConfig = {}
  startAnew()
})

test.each<[SpecialMode | undefined, passed: number, chapter: number]>([
  [undefined, 0, 0],
  [undefined, 3, 1],
  [undefined, 10, 3],
  [undefined, 494, 99],
  [undefined, 495, 99],
  ['newYear', 8, 2],
  ['gaoKao', 10, 2],
  ['gaoKao', 900, 3],
])('mode %s with %i levels passed stands in the chapter with index %i', (mode, passed, chapter) => {
  play(mode)
  game.setPassLevel(passed)
  expect([getNowChapter(), game.getPassChapter()]).toEqual([chapter, chapter])
})

test('each mode has its table and its own count', () => {
  game.setPassLevel(20)
  play('newYear')
  expect([getNowModel(), getChapterCfg()._name, getLevelsLen(), getPassLevel(false)]).toEqual([
    'newYear',
    'ChapterConfig_Year',
    22,
    0,
  ])
  play()
  common.lauchConfig = { isAuditing: 1 }
  expect([getChapterCfg()._name, getLevelsLen(), getNowChapter(), firstLevelOf(5)]).toEqual([
    'ChapterConfig_Auditing',
    495,
    5,
    20,
  ])
})

test.each([
  { passed: 10, chapter: 1, levels: [1140, 1169, 1161], first: 3, play: 3 },
  { passed: 12, chapter: 3, levels: [1153, 1280, 1170, 1248, 1234], first: 10, play: 12 },
])('a run of chapter index $chapter starts at $play', ({ passed, chapter, levels, first, play }) => {
  game.setPassLevel(passed)
  startRun(chapter)
  expect([game.getChallengeLevels(), game.getChallengeStartLevels(), game.getChallengePlayLevels()]).toEqual([
    levels,
    first,
    play,
  ])
})

test('a replay leaves the saved count alone', () => {
  game.setPassLevel(10)
  game.setChallengePlayLevels(2)
  recordPass()
  expect([getPassLevel(false), getPassLevel()]).toEqual([10, 3])
  game.setChallengePlayLevels(10)
  recordPass()
  restart()
  expect([getPassLevel(false), getPassLevel()]).toEqual([11, 0])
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
  expect([getNowModel(), game.getModelInfo().gaoKao]).toEqual(['default', 18])
})

test('a hint that was paid for still counts after a reload, for its own level only', () => {
  startRun(0)
  game.setTipsStatus(1)
  restart()
  startRun(0)
  game.resumeTips()
  const again = game.getTipsStatus()
  game.setChallengePlayLevels(game.getChallengePlayLevels() + 1)
  game.resumeTips()
  expect([again, game.getTipsStatus()]).toEqual([1, -1])
})
