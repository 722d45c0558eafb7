/** Levels that are played as questions. A row holds the level's number; its words and hints are the level's own. */
import type { Authored } from './authored.ts'

/** The level numbers `from` to `to`, without those that no lesson asks. */
const range = (from: number, to: number, ...without: number[]) =>
  Array.from({ length: to - from + 1 }, (_, i) => from + i).filter(number => !without.includes(number))

/** What the hint consists of: a picture, or the level's own words. */
type Hint = 'picture' | 'words'

const rows = (courseId: number, title: string, levels: readonly number[], hint: Hint = 'picture', kind = 1): Authored[] =>
  levels.map(levelId => ({
    courseId,
    title,
    levelId,
    kind,
    TipsType: hint === 'picture' ? 2 : 1,
    // A hint's picture is named after the number of its level.
    TipsOne: hint === 'picture' ? String(levelId) : undefined,
  }))

/** Sets of questions about Chinese characters, by the id of each set's first row. */
const characters = (courseId: number, second: number) => ({
  1: rows(courseId, '老师，哪个字不一样？', range(1410, 1429, 1416, 1420)),
  19: rows(courseId, '老师，这些字怎么拼？', range(1430, 1451, 1435, 1438), 'picture', second),
})

export const askedLevels = characters(1, 2)

export const broughtLevels = {
  ...characters(5, 1),
  39: rows(4, '这个英语单词怎么读？', range(1452, 1471, 1464, 1468), 'words'),
  57: rows(6, '老师，这道题怎么做？', range(1472, 1491, 1488)),
  76: rows(7, '老师，帮我修修这幅画！', range(-279, -265), 'words'),
  91: rows(3, '这里说的是什么？', range(1504, 1523), 'words'),
  111: rows(5, '老师，这是什么字？', range(1524, 1543)),
}
