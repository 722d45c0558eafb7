/** When the records are loaded and saved, from the start of the program to its end. */
import { environment } from '../engine/environment.ts'
import { storage } from '../engine/index.ts'
import { gameEvents } from '../framework/index.ts'
import { DateData } from './DateData.ts'
import { msg } from './msg.ts'
import { allRecords } from './savedRecord.ts'
import { TaskData } from './TaskData.ts'

/** Called once when the program starts. */
export function loadRecords() {
  for (const record of allRecords) record.load()
  DateData.GetInstance().countDay()
  TaskData.GetInstance().noticeDay({ isStart: true })
  environment.watchPresence(isThere => (isThere ? comeBack() : saveChangedRecords()))
  environment.watchClosing?.(saveChangedRecords)
  storage.watch?.(comeBack)
}

/** After a return to the page, or a save in another tab: takes over newer progress, refilled hearts and a new day. */
function comeBack() {
  if (!takeNewerRecords()) gameEvents.emit(msg.updateAssets)
  TaskData.GetInstance().noticeDay()
  gameEvents.emit(msg.taskDone_daily)
}

/** If another tab has saved any record since, loads all of them, since they belong together. */
export function takeNewerRecords() {
  if (!allRecords.some(record => record.isOutdated)) return false
  for (const record of allRecords) record.load()
  gameEvents.emit(msg.updateAssets)
  gameEvents.emit(msg.updateLevelList)
  return true
}

/** A game in the background may be closed without notice, so it saves before. */
export function saveChangedRecords() {
  for (const record of allRecords) record.saveIfChanged()
}

/** Forgets the player; until the next start nothing is saved. */
export function clearRecords() {
  for (const record of allRecords) record.clear()
}
