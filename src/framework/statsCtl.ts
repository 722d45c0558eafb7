/** Analytics events: sent to the tracker of the Android or iOS app or of Toutiao; elsewhere only written to the log. */
import { attempt } from './attempt.ts'
import { fw } from './fw.ts'
import { tellNative } from './native.ts'
import { statsConfig } from './statsConfig.ts'

/** What an event without data carries. */
const NOTHING = ' '
/** Later levels send no events of their own. */
const LAST_LEVEL = 200

interface Toutiao {
  tt?: { reportAnalytics?(name: string, data: unknown): void }
}

function sendMsg(name: string, data: unknown = NOTHING) {
  console.info(`## 默认埋点：${name}   ${JSON.stringify(data)}`)
  const { tt } = globalThis as Toutiao
  if (fw.isANDROID) subEvent(name, data)
  else if (fw.isIOS) iOSCustomTrackerWithName(name, data)
  else if (fw.isZJTD) attempt('[statsCtl]', () => tt?.reportAnalytics?.(name, data === NOTHING ? {} : data))
}

function subEvent(name: string, data: unknown = NOTHING) {
  tellNative('sendMsg', name, JSON.stringify({ value: data }))
}

function iOSCustomTrackerWithName(name: string, data: unknown = NOTHING) {
  tellNative('customTrackerWithName:andDictString:', name, JSON.stringify(data))
}

/** A level's number with three digits; without one, that of the level cursor. */
const getLevelReportNum = (level?: number) => String(level || fw.cls.lvIndex?.currentLevel || 0).padStart(3, '0')

/** Sends an event about a level, named by its prefix or its id in the table. Only native builds send it. */
function sendMsgWithAllLv(prefix: string | number, level: number, data?: unknown) {
  if (!fw.isNative || level > LAST_LEVEL) return
  sendMsg(`${statsConfig.get(prefix)?.name ?? prefix}${getLevelReportNum(level)}`, data)
}

export const statsCtl = { sendMsg, sendMsgWithAllLv, getLevelReportNum, subEvent, iOSCustomTrackerWithName }
