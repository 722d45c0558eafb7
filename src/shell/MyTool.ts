/** Small tools of the views: numbers as texts, luck, and the chapters in force. */
import * as modes from '../data/modes.ts'
import { randomInt } from '../engine/random.ts'

const units = [
  ' ',
  'K',
  'M',
  'B',
  'T',
  'aa',
  'bb',
  'cc',
  'dd',
  'ff',
  'gg',
  'hh',
  'ii',
  'jj',
  'kk',
  'll',
  'mm',
  'nn',
  'oo',
  'pp',
  'qq',
]
const numerals = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十']
/** Without the letters that look like numbers. */
const letters = '123456789abcdefghijkmnpqrstuvwxyzABCDEFGHIJKLMNPQRSTUVWXYZ'

/** 1,500,000.89: decimals are cut, not rounded. */
function splitThousands(value: number | string, decimals = 0) {
  const [whole = '', fraction = ''] = String(Number(value)).split('.')
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',')
  return decimals === 0 ? grouped : `${grouped}.${fraction.slice(0, decimals).padEnd(fraction ? 0 : decimals, '0')}`
}

/** Short from 100,000 on: 150.00K. */
function changeGoldStr(value: number, digits = 2) {
  if (value < 100000) return splitThousands(value)
  let unit = 0
  while (value >= 1000 && unit < units.length - 1) {
    value /= 1000
    unit++
  }
  return value.toFixed(digits) + units[unit]
}

const keepTwoDecimal = (value: unknown) => Math.round(Number(value) * 100) / 100 || 0

export const MyTool = {
  ...modes,
  changeGoldStr,
  splitThousands,
  keepTwoDecimal,
  keepTwoDecimalFull: (value: unknown) => (Number.isNaN(Number(value)) ? '' : keepTwoDecimal(value).toFixed(2)),
  setDecimals: (value: number, digits: number) => String(Number(value.toFixed(digits))),
  changeToChineseNumbers: (value: number) => numerals[value] ?? '',

  myRandom: randomInt,
  /** Shuffles the list itself. */
  arrSort<Item>(list: Item[]) {
    for (let last = list.length - 1; last > 0; last--) {
      const other = randomInt(0, last)
      ;[list[last], list[other]] = [list[other]!, list[last]!]
    }
    return list
  },
  getRandomStr2: (length: number) => Array.from({ length }, () => letters[randomInt(0, letters.length - 1)]).join(''),
}
