import { expect, it } from 'vitest'
import type { Text } from '../index.ts'
import { textPieces } from './richText.ts'

const pieces = (text: string, options: Partial<Text> = {}) =>
  textPieces({ kind: 'text', text, size: 10, colour: 'ink', rich: true, ...options }).map(line =>
    line.map(({ text, colour, size, bold, outline }) => [text, colour, size, bold && 'bold', outline].filter(Boolean).join(' ')),
  )

it('follows markup across tags and line breaks', () => {
  expect(pieces('得<color=#f00>三<size=20><b>颗</b></size>星</color>\n<outline color=red width=4>啊</outline> 1<2')).toEqual([
    ['得 ink 10', '三 #f00 10', '颗 #f00 20 bold', '星 #f00 10'],
    ['啊 ink 10 red', ' 1<2 ink 10'],
  ])
})

it('breaks lines between characters, never before closing punctuation', () => {
  expect(pieces('一二<b>三四。五六</b>', { wrap: 40 })).toEqual([['一二 ink 10', '三四。 ink 10 bold'], ['五六 ink 10 bold']])
})
