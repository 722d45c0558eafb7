/** The records from the start of the program to its end. */
import { storage } from '../engine/index.ts'
import { page } from '../engine/page.ts'
import { gameEvents } from '../framework/index.ts'
import { msg } from './msg.ts'
import { allRecords } from './savedRecord.ts'
import { TaskData } from './TaskData.ts'

/** Called once when the program starts. */
export function loadRecords() {
  for (const record of allRecords) record.load()
  TaskData.GetInstance().noticeDay(true)
  page.watchPresence(isThere => (isThere ? comeBack() : saveChangedRecords()))
  page.watchClosing?.(saveChangedRecords)
  storage.watch?.(comeBack)
}

/** Meanwhile hearts have come back, another window has played on, or a new day has begun. */
function comeBack() {
  if (!takeNewerRecords()) gameEvents.emit(msg.updateAssets)
  TaskData.GetInstance().noticeDay()
  gameEvents.emit(msg.taskDone_daily)
}

/** What another window has saved since counts; all records together, since they belong together. */
export function takeNewerRecords() {
  if (!allRecords.some(record => record.isOutdated)) return false
  for (const record of allRecords) record.load()
  gameEvents.emit(msg.updateAssets)
  gameEvents.emit(msg.updateLevelList)
  return true
}

/** A game that was put away may be closed without notice. */
export function saveChangedRecords() {
  for (const record of allRecords) record.saveIfChanged()
}

/** Forgets the player; until the next start nothing is saved. */
export function clearRecords() {
  for (const record of allRecords) record.clear()
}
