import { expect, test } from 'vitest'
import { MyTool } from './MyTool.ts'

const { changeGoldStr, splitThousands, keepTwoDecimal, keepTwoDecimalFull, setDecimals, changeToChineseNumbers } = MyTool

test.each<[string, unknown, unknown]>([
  ['below 100,000 in full', changeGoldStr(99999.9), '99,999'],
  ['then short', changeGoldStr(100000), '100.00K'],
  ['in the next unit', changeGoldStr(1500000), '1.50M'],
  ['rounded up, the unit stays', changeGoldStr(999999), '1000.00K'],
  ['decimals are cut', splitThousands(1500000.891, 2), '1,500,000.89'],
  ['or added', splitThousands('12', 2), '12.00'],
  ['two decimals', [keepTwoDecimalFull(3), keepTwoDecimalFull('3.146'), keepTwoDecimalFull('x')], ['3.00', '3.15', '']],
  ['as a number', [keepTwoDecimal(2.345), keepTwoDecimal('x')], [2.35, 0]],
  ['without idle zeros', setDecimals(2.5, 2), '2.5'],
  ['numerals', [0, 10, 11, -1].map(changeToChineseNumbers), ['零', '十', '', '']],
])('%s', (_, result, wanted) => expect(result).toEqual(wanted))

test('luck is fair and keeps within its bounds', () => {
  const list = MyTool.arrSort(Array.from({ length: 20 }, (_, i) => i))
  expect([...list].sort((a, b) => a - b)).toEqual(Array.from({ length: 20 }, (_, i) => i))
  const drawn = new Set(Array.from({ length: 200 }, () => MyTool.myRandom(3, 5)))
  expect([...drawn].sort()).toEqual([3, 4, 5])
  expect(MyTool.getRandomStr2(500)).toMatch(/^[1-9a-km-np-zA-NP-Z]{500}$/)
})
