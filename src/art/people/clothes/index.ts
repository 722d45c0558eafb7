/** Everything that people can wear from neck to shoe. */
import { dailyClothes } from './daily.ts'
import { taleClothes } from './tales.ts'
import { workClothes } from './work.ts'

export const clothes = { ...dailyClothes, ...workClothes, ...taleClothes }
