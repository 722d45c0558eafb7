/** Small tools of the views: numbers as texts, and the chapters and progress of the mode being played. */
import * as modes from '../../data/modes.ts'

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

/** Groups digits as in 1,500,000.89; surplus decimals are cut off, not rounded. */
function splitThousands(value: number | string, decimals = 0) {
  const [whole = '', fraction = ''] = String(Number(value)).split('.')
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',')
  return decimals === 0 ? grouped : `${grouped}.${fraction.slice(0, decimals).padEnd(fraction ? 0 : decimals, '0')}`
}

/** Shortens numbers from 100,000 on: 150000 becomes "150.00K". */
function changeGoldStr(value: number, digits = 2) {
  if (value < 100000) return splitThousands(value)
  let unit = 0
  while (value >= 1000 && unit < units.length - 1) {
    value /= 1000
    unit++
  }
  return value.toFixed(digits) + units[unit]
}

export const MyTool = {
  ...modes,
  changeGoldStr,
  splitThousands,
}
