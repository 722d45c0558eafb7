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

/** Lines that stand in the files of two levels. */
function shared(lines: RegExp) {
  const owners = new Map<string, string>()
  return Object.entries(sources).flatMap(([file, source]) => {
    const own = new Set([...source.matchAll(lines)].map(([, words]) => words!))
    return [...own].flatMap(words => {
      const owner = owners.get(words)
      owners.set(words, file)
      return owner ? `${owner} and ${file}: ${words}` : []
    })
  })
}

it('no hint or caption was left from the level that a new one was copied from', () => {
  expect(shared(/^ *(?:hint|caption): (.{4,})$/gm)).toEqual([])
})

/** What is said at a wrong answer. */
const remarks = /(?:\bwrong: |\bminds\(l, [^']*)'([^']*\p{Script=Han}[^']*)'/gu

it('what is said at a wrong answer is said in one level only', () => {
  expect(shared(remarks)).toEqual([])
})

it('what is said at a wrong answer keeps the hint, for which players pay', () => {
  const told = Object.entries(sources).flatMap(([file, source]) => {
    const hint = /^ *hint: (.*)$/m.exec(source)?.[1] ?? ''
    return [...source.matchAll(remarks)].flatMap(([, words]) => {
      const isTold = [...words!.matchAll(/(?=(\p{Script=Han}{3}))/gu)].some(([, part]) => hint.includes(part!))
      return isTold ? `${file}: ${words} (${hint})` : []
    })
  })
  expect(told).toEqual([])
})
