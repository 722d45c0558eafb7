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

it('no hint or caption was left from the level that a new one was copied from', () => {
  const owners = new Map<string, string>()
  const left = Object.entries(sources).flatMap(([file, source]) =>
    [...source.matchAll(/^ *(?:hint|caption): .{4,}$/gm)].flatMap(([line]) => {
      const owner = owners.get(line)
      owners.set(line, file)
      return owner ? `${owner} and ${file} share this line, so the copy needs its own: ${line.trim()}` : []
    }),
  )
  expect(left).toEqual([])
})
