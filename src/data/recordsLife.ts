/** The records from the start of the program to its end. */
import { ClassroomData } from './ClassroomData.ts'
import { DateData } from './DateData.ts'
import { GameData } from './GameData.ts'
import { allRecords } from './records.ts'
import { SettingData } from './SettingData.ts'
import { StudentData } from './StudentData.ts'
import { TaskData } from './TaskData.ts'
import { TeacherData } from './TeacherData.ts'

const inOrder = [TaskData, DateData, GameData, SettingData, ClassroomData, TeacherData, StudentData]

/** Called once when the program starts. */
export function loadRecords() {
  for (const record of inOrder) record.GetInstance().loadData()
  if (typeof document !== 'undefined') document.addEventListener('visibilitychange', saveChangedRecords)
}

/** A hidden page may be closed without notice. */
export function saveChangedRecords() {
  for (const record of allRecords) record.saveIfChanged()
}

/** Forgets the player; until the next start nothing is saved. */
export function clearRecords() {
  for (const record of allRecords) record.clear()
}
