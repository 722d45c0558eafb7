/** For developers and testers: jumps to any level. */
import { chapterOf, firstLevelOf, GameData, getChapterCfg, getLevelsLen, levelRow, MyConstans, startRun } from '../data/index.ts'
import { gameEvents } from '../framework/index.ts'

const play = () => gameEvents.emit(MyConstans.msg.showGameView)

/** Plays a level by its position among all levels of the mode, from 1. False if there is none. */
export function playInOrder(position: number) {
  if (!Number.isInteger(position) || position < 1 || position > getLevelsLen()) return false
  startRun(chapterOf(position - 1), position - 1)
  play()
  return true
}

/** Plays a level by its number. False if no chapter of the mode has it. */
export function playByNumber(level: number) {
  const row = levelRow(level)
  const chapters = getChapterCfg().rows
  const chapter = chapters.findIndex(({ Levels }) => row && Levels.includes(row.id))
  if (!row || chapter < 0) return false
  startRun(chapter, firstLevelOf(chapter) + chapters[chapter]!.Levels.indexOf(row.id))
  play()
  return true
}

/** Plays any level by its number. A level that is in no chapter is played alone. */
export function playAnyLevel(level: number) {
  if (playByNumber(level)) return
  const game = GameData.GetInstance()
  game.setChallengeLevels([level])
  game.setChallengeStartLevels(0)
  game.setChallengePlayLevels(0)
  play()
}
