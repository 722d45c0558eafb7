/** For tests: the program starts anew on a device that holds these texts. */
import { memoryStorage, storage, useStorage } from '../engine/index.ts'
import { allRecords } from './records.ts'
import { loadRecords } from './recordsLife.ts'

export function startAnew(texts: Record<string, string> = {}) {
  useStorage(memoryStorage(texts))
  restart()
  return storage
}

export function restart() {
  for (const record of allRecords) record.reset()
  loadRecords()
}
