import { expect, test } from 'vitest'
import { MyTool } from './MyTool.ts'

const { changeGoldStr, splitThousands } = MyTool

test.each<[string, unknown, unknown]>([
  ['below 100,000 in full', changeGoldStr(99999.9), '99,999'],
  ['then short', changeGoldStr(100000), '100.00K'],
  ['in the next unit', changeGoldStr(1500000), '1.50M'],
  ['rounded up, the unit stays', changeGoldStr(999999), '1000.00K'],
  ['decimals are cut', splitThousands(1500000.891, 2), '1,500,000.89'],
  ['or added', splitThousands('12', 2), '12.00'],
])('%s', (_, result, wanted) => expect(result).toEqual(wanted))
