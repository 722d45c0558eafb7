/** The ranks of the class, by classroom experience. */
import { table } from '../table.ts'

export interface ClassLevelCfg {
  id: number
  level: number
  classname: string
  /** Experience at which the rank begins. */
  medal: number
}

const ranks = [
  ['幼苗班', 0],
  ['花朵班', 60],
  ['自强班', 200],
  ['卓越班', 500],
  ['智慧班', 1000],
  ['全能班', 1800],
  ['火箭班', 2800],
  ['金牌班', 4000],
] as const

export const classLevels = table<ClassLevelCfg>(
  'ClassLevel',
  ranks.map(([classname, medal], index) => ({ level: index + 1, classname, medal })),
)
