/** Further parts of `MyTool`: rounding, Chinese numerals, random strings. */
import { randomInt } from '../../engine/index.ts'

const numerals = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十']
/** Without the letters that look like numbers. */
const letters = '123456789abcdefghijkmnpqrstuvwxyzABCDEFGHIJKLMNPQRSTUVWXYZ'

export const keepTwoDecimal = (value: unknown) => Math.round(Number(value) * 100) / 100 || 0
export const keepTwoDecimalFull = (value: unknown) => (Number.isNaN(Number(value)) ? '' : keepTwoDecimal(value).toFixed(2))
export const setDecimals = (value: number, digits: number) => String(Number(value.toFixed(digits)))
export const changeToChineseNumbers = (value: number) => numerals[value] ?? ''
export const getRandomStr2 = (length: number) => Array.from({ length }, () => letters[randomInt(0, letters.length - 1)]).join('')
