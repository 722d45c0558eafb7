import { expect, it } from 'vitest'
import { levelFiles } from './files.ts'
import { loadLevel } from './index.ts'

const sources = import.meta.glob<string>(['./*/*.ts', '!./kit/*'], { query: '?raw', import: 'default', eager: true })

it('marks after Chinese characters are as wide as these', () => {
  const narrow = Object.entries(sources).flatMap(([file, source]) =>
    (source.match(/(['`])(?:(?!\1)[^\n])*\1/g) ?? [])
      .filter(words => /\p{Script=Han}[,.!?:;~]/u.test(words))
      .map(words => `${file}: ${words}`),
  )
  expect(narrow).toEqual([])
})

const asks = /谁|什么|怎么|怎样|如何|哪|几(?!率)|多少|[啥吗呢]/
/** Orders that have a question in them. */
const tells = /^(请|听|数|计算|正在|看看)/

it('every question ends in its mark', async () => {
  const titles = await Promise.all([...levelFiles.keys()].map(async id => [id, (await loadLevel(id)).title] as const))
  const wrong = titles.filter(([, title]) => {
    // Headings need none, and what one lacks at its end stands there as a picture.
    if (!title || /\s$|^(语文试卷|美术题)：/.test(title)) return false
    const [last = ''] = title.replaceAll('\n', '').match(/[^，。！？]+(?=[！？。…]*$)/) ?? []
    return !/[！？。…]$/.test(title) || (asks.test(last) && !tells.test(last) && !title.endsWith('？'))
  })
  expect(wrong).toEqual([])
})
