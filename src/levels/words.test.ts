import { expect, it } from 'vitest'

const sources = import.meta.glob<string>(['./*/*.ts', '!./kit/*'], { query: '?raw', import: 'default', eager: true })

it('marks after Chinese characters are as wide as these', () => {
  const narrow = Object.entries(sources).flatMap(([file, source]) =>
    (source.match(/(['`])(?:(?!\1)[^\n])*\1/g) ?? [])
      .filter(words => /\p{Script=Han}[,.!?:;~]/u.test(words))
      .map(words => `${file}: ${words}`),
  )
  expect(narrow).toEqual([])
})
