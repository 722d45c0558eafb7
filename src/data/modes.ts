/** The chapters in force for the mode being played, and how far the player has come in them. */
import { common } from '../framework/index.ts'
import { Cfg } from './Cfg.ts'
import { type Mode, player } from './records.ts'
import { levelNumbers } from './tables/levels.ts'

const { vo } = player

/** The normal chapters, whatever mode is played. */
export const getNormalChapterCfg = () => (common.getConditionByTag('isAuditing') ? Cfg.ChapterAuditing : Cfg.Chapter)

export const getNowModel = (): Mode => vo.modelInfo.playing ?? 'default'
export const getChapterCfg = (mode = getNowModel()) => (mode === 'default' ? getNormalChapterCfg() : Cfg[`Chapter${mode}`])

export function setMode(mode: Mode) {
  vo.modelInfo.playing = mode === 'default' ? undefined : mode
  player.save()
}

const chapterLengths = () => getChapterCfg().rows.map(chapter => chapter.Levels.length)
const sum = (numbers: number[]) => numbers.reduce((total, n) => total + n, 0)

export const getLevelsLen = () => sum(chapterLengths())

/** Index of a chapter's first level among all levels of the mode. */
export const firstLevelOf = (chapter: number) => sum(chapterLengths().slice(0, chapter))

/** Index of the chapter in which a level stands; past the end it is the last chapter. */
export function chapterOf(level: number) {
  const lengths = chapterLengths()
  let end = 0
  for (const [chapter, length] of lengths.entries()) {
    end += length
    if (level < end) return chapter
  }
  return lengths.length - 1
}

/** How many levels are passed in the mode being played. */
export const getPassLevel = () => vo.modelInfo[getNowModel()] ?? 0
/** The same up to the last level solved since the program started: less, after an earlier chapter was played again. */
export const lastPassLevel = () => vo.modelInfoTemp[getNowModel()] ?? 0

export function setPassLevel(n: number) {
  vo.modelInfo[getNowModel()] = n
  player.save()
}

export const getNowChapter = () => chapterOf(getPassLevel())

/** A chapter's levels, and the one with which play begins: `level` if it is in the chapter, else the chapter's first. */
function runOf(chapter: number, level = getPassLevel()) {
  const first = firstLevelOf(chapter)
  const levels = levelNumbers(getChapterCfg().get(chapter + 1)!)
  return { levels, first, play: level >= first && level < first + levels.length ? level : first }
}

/** Prepares a chapter for the game screen. */
export function startRun(chapter: number, level?: number) {
  const { levels, first, play } = runOf(chapter, level)
  Object.assign(vo, { challengeLevels: levels, challengeStartLevel: first, challengePlayLevel: play })
}

/** Number of the level that the player would play next in the current chapter. */
export function levelInTurn() {
  const { levels, first, play } = runOf(getNowChapter())
  return levels[play - first]!
}

/** Index of the level being played within its chapter, from 0. */
export const placeInChapter = () => vo.challengePlayLevel - vo.challengeStartLevel
/** Number of the level being played; undefined before a chapter is begun. */
export const levelInPlay = () => vo.challengeLevels[placeInChapter()]

/** Records that the level being played was solved or skipped. */
export function recordPass() {
  if (vo.paidTips.level === levelInPlay()) vo.paidTips = {}
  const passed = vo.challengePlayLevel + 1
  if (getPassLevel() < passed) setPassLevel(passed)
  vo.modelInfoTemp[getNowModel()] = passed
}

/** Back to the normal chapters once the last level of a special mode is passed. */
export function leaveFinishedMode() {
  if (!vo.modelInfo.playing || lastPassLevel() < getLevelsLen()) return
  vo.modelInfo.playing = undefined
  player.save()
}
