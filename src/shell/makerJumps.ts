/** For makers: straight to any level of the mode being played. */
import { chapterOf, firstLevelOf, GameData, getChapterCfg, getLevelsLen, levelRow, MyConstans, startRun } from '../data/index.ts'
import { gameEvents } from '../framework/index.ts'

const play = () => gameEvents.emit(MyConstans.msg.showGameView)

/** By its place in the row of all levels, from 1. False where there is none. */
export function playInOrder(place: number) {
  if (!Number.isInteger(place) || place < 1 || place > getLevelsLen()) return false
  startRun(chapterOf(place - 1), place - 1)
  play()
  return true
}

/** By its number. False where no chapter has it. */
export function playByNumber(level: number) {
  const row = levelRow(level)
  const chapters = Object.values(getChapterCfg().getAll())
  const chapter = chapters.findIndex(({ Levels }) => row && Levels.includes(row.id))
  if (!row || chapter < 0) return false
  startRun(chapter, firstLevelOf(chapter) + chapters[chapter]!.Levels.indexOf(row.id))
  play()
  return true
}

/** One that stands in no chapter plays alone. */
export function playAnyLevel(level: number) {
  if (playByNumber(level)) return
  const game = GameData.GetInstance()
  game.setChallengeLevels([level])
  game.setChallengeStartLevels(0)
  game.setChallengePlayLevels(0)
  play()
}
