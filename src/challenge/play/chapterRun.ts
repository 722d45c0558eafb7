/** The player's progress in the chapter: reads it, and saves it for each level passed. */
import {
  chapterOf,
  DateData,
  GameData,
  getNowChapter,
  getNowModel,
  lastPassLevel,
  levelInPlay,
  levelRow,
  type Mode,
  placeInChapter,
  recordPass,
  TaskConstans,
  TaskData,
} from '../../data/index.ts'
import { MyTimeTool, statsCtl } from '../../framework/index.ts'

const game = GameData.GetInstance()

export const isLastOfChapter = () => placeInChapter() === game.getChallengeLevels().length - 1
/** The caption for the level that was just solved. */
export const captionOfLevel = () => levelRow(levelInPlay())?.PassText ?? ''
/** The level's number as the player sees it. */
export const levelNumber = () => game.getChallengePlayLevels() + 1

/** A recording may be shared after all levels but the chapter's last two. */
export const isSharePlace = () => placeInChapter() < game.getChallengeLevels().length - 2

/** Moves one of the four racers on by a level. */
export function advance(card: number) {
  const racer = game.getPlayerGameRecord()[card]
  if (!racer) return
  racer.level++
  racer.time = MyTimeTool.getTime()
}

/** Saves a solved or skipped level at once, as the player may leave during its closing scene. */
export function passLevel() {
  const chapter = getNowChapter()
  recordPass()
  if (!isLastOfChapter()) return
  const tasks = TaskData.GetInstance()
  tasks.doDailyTask(TaskConstans.dailyKind.levelDone)
  if (getNowModel() === 'default' && getNowChapter() > chapter) {
    tasks.doAchievementTask(TaskConstans.achievementKind.chapterDone)
  }
}

const chapterWon: { readonly [mode in Mode]: string } = {
  default: 'chapter_Win_',
  newYear: 'chapterYear_Win_',
  gaoKao: 'chapterGaoKao_Win_',
}
export const reportChapter = () => statsCtl.sendMsgWithAllLv(chapterWon[getNowModel()], chapterOf(lastPassLevel()))

/** Analytics events for going on after a level or a chapter, by the day since the player's first. */
const dayEvents: { readonly [day: number]: { level: string; chapter: string } } = {
  2: { level: 'btn065', chapter: 'btn066' },
  3: { level: 'btn067', chapter: 'btn068' },
  4: { level: 'btn069', chapter: 'btn070' },
  5: { level: 'btn071', chapter: 'btn072' },
  6: { level: 'btn073', chapter: 'btn074' },
  7: { level: 'btn075', chapter: 'btn076' },
}
export function reportDay(after: 'level' | 'chapter') {
  const events = dayEvents[DateData.GetInstance().getLoginDay()]
  if (events && getNowModel() === 'default') statsCtl.sendMsg(events[after])
}
