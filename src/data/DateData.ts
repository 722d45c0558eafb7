/** The days on which the game was started. */
import { MyTimeTool } from '../framework/index.ts'
import { dates } from './records.ts'

const { vo } = dates

/** At the start only: otherwise two tabs that see different days would answer each other's saves for ever. */
function countDay() {
  const today = MyTimeTool.getDate()
  if (today === vo.lastDate) return
  vo.loginDay++
  vo.enterClassroomEveryDayCount = 0
  vo.lastDate = today
  dates.save()
}

const dateData = {
  loadData: () => dates.load(),
  saveData: () => dates.save(),
  countDay,
  getLoginDay: () => vo.loginDay,
}

export const DateData = { GetInstance: () => dateData }
