/** The ranks of the class, by classroom experience. */
import type { Art } from '../../art/index.ts'
import { table } from '../table.ts'

export interface ClassLevelCfg {
  id: number
  level: number
  classname: string
  /** Experience at which the rank begins. */
  medal: number
  badge: Art
}

const ranks = [
  ['幼苗班', 0, 'seedling'],
  ['花朵班', 60, 'sunflower'],
  ['自强班', 200, 'triangular-flag'],
  ['卓越班', 500, 'glowing-star'],
  ['智慧班', 1000, 'light-bulb'],
  ['全能班', 1800, 'rainbow'],
  ['火箭班', 2800, 'rocket'],
  ['金牌班', 4000, '1st-place-medal'],
] as const

export const classLevels = table<ClassLevelCfg>(
  'ClassLevel',
  ranks.map(([classname, medal, badge], index) => ({ level: index + 1, classname, medal, badge })),
)
