/** Checks a level's texts: too long lines, wrong or missing punctuation, empty texts. */
import { levelRow } from '../data/index.ts'
import type { LevelFile } from './kit/file.ts'

/** Most characters in a line of the question, and in a line of a three-line question, which has smaller letters. */
const [LINE, SMALL_LINE] = [12, 15]

const asks = /谁|什么|怎么|怎样|如何|哪|几(?!率)|多少|[啥吗呢]/
/** Orders such as "count …": they may contain a question word and end without a question mark. */
const tells = /^(请|听|数|计算|正在|看看)/

/** Headings need no closing punctuation, nor does a title that ends in a space: a picture stands in place of its last word. */
function endsWell(title: string) {
  if (!title || /\s$|^(语文试卷|美术题)：/.test(title)) return true
  const [last = ''] = title.replaceAll('\n', '').match(/[^，。！？]+(?=[！？。…]*$)/) ?? []
  return /[！？。…]$/.test(title) && (title.endsWith('？') || !asks.test(last) || tells.test(last))
}

/** Width of a line in Chinese characters: letters and digits are about half as wide. */
const widthOf = (line: string) => [...line].reduce((sum, sign) => sum + (sign <= '~' ? 0.55 : 1), 0)

export function texts({ number, title, hint, answer, caption, tip }: LevelFile): string[] {
  const complaints: string[] = []
  const lines = title.split('\n')
  const room = lines.length > 2 ? SMALL_LINE : LINE
  if (lines.some(line => widthOf(line) > room)) complaints.push(`the question has a line of more than ${room} characters`)
  if (!endsWell(title))
    complaints.push('the question ends in no mark, or in a wrong one: ？, ！ or 。 are as wide as Chinese characters')
  for (const [name, words] of Object.entries({ hint, answer, caption }))
    if (!words.trim()) complaints.push(`its ${name} is empty`)
  const listed = levelRow(number)
  if (listed && listed.TipsType !== (tip ? 2 : 1))
    complaints.push(`its hint is ${tip ? 'a picture' : 'no picture'}, other than pictureHints in tables/levels.ts says`)
  return complaints
}
