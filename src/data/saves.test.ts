/** A save of each release that changed what is saved, as players still have it: a new one is added whenever `records.ts` grows. */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import './index.ts'
import { allRecords } from './savedRecord.ts'
import { setTime, startAnew } from './testing.ts'

const folder = join(import.meta.dirname, 'saves')
/** These belong to the day on which it was saved. */
const ofTheDay = ['dailyDate', 'dailyTaskDoneInfo', 'todySignInDoneFlag', 'signInDate', 'lastDate', 'loginDay']

test.each(readdirSync(folder))('%s opens whole', file => {
  setTime('2027-01-20T19:00')
  const saved: Record<string, object> = JSON.parse(readFileSync(join(folder, file), 'utf8'))
  startAnew(Object.fromEntries(Object.entries(saved).map(([key, record]) => [key, JSON.stringify(record)])))
  for (const { key, vo } of allRecords) {
    const lasting = Object.entries(saved[key]!).filter(([name]) => !ofTheDay.includes(name))
    expect(vo).toMatchObject(Object.fromEntries(lasting))
  }
})
