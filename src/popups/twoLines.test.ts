import { expect, test } from 'vitest'
import { twoLines } from './twoLines.ts'

test.each([
  ['作业没丢，只是躲起来了。', '作业没丢，只是躲起来了。'],
  ['原来他爱上的是数学书！老师批准了。', '原来他爱上的是数学书！\n老师批准了。'],
  ['老师说：“安静！”全班都听见了走廊的风。', '老师说：“安静！”\n全班都听见了走廊的风。'],
  ['一句话里没有停顿的时候就让它自己换行吧', '一句话里没有停顿的时候就让它自己换行吧'],
])('%s', (words, lines) => expect(twoLines(words, 15)).toBe(lines))
