/** For tests: starts the program anew with given saves, sets the clock, and collects toasts and events. */
import { memoryStorage, storage, useStorage, wallClock } from '../engine/index.ts'
import { common, gameEvents } from '../framework/index.ts'
import { loadRecords } from './index.ts'
import { allRecords } from './savedRecord.ts'

export function startAnew(texts: Record<string, string> = {}, device = memoryStorage(texts)) {
  useStorage(device)
  restart()
  return storage
}

export function restart() {
  for (const record of allRecords) record.reset()
  loadRecords()
}

/** Stops the device's clock at this time. */
export function setTime(text: string) {
  const time = new Date(text).getTime()
  wallClock.now = () => time
}

const emit = gameEvents.emit.bind(gameEvents)

/** Collects every toast and event from now on, as short lines. */
export function listen() {
  const log: string[] = []
  gameEvents.emit = (...event) => {
    log.push(event.join(' '))
    emit(...event)
  }
  common.sceneMgr = { showTipsUI: text => log.push(text), showChoosePanel() {} }
  return log
}
