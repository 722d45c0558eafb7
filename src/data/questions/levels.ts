/** Levels that are played as questions. A row holds the level's number; its words and hints are the level's own. */
import type { Authored } from './authored.ts'

/** The level numbers `from` to `to`, without those that no lesson asks. */
const range = (from: number, to: number, ...without: number[]) =>
  Array.from({ length: to - from + 1 }, (_, i) => from + i).filter(number => !without.includes(number))

interface LevelSet {
  courseId: number
  title: string
  levels: readonly number[]
  /** What the hint consists of: a picture, unless it is the level's own words. */
  hint?: 'words'
  kind?: number
}

const rows = ({ courseId, title, levels, hint, kind = 1 }: LevelSet): Authored[] =>
  levels.map(levelId => ({
    courseId,
    title,
    levelId,
    kind,
    TipsType: hint === 'words' ? 1 : 2,
    // A hint's picture is named after the number of its level.
    TipsOne: hint === 'words' ? undefined : String(levelId),
  }))

/** Sets of questions about Chinese characters, by the id of each set's first row. */
const characters = (courseId: number, second: number) => ({
  1: rows({ courseId, title: '老师，哪个字不一样？', levels: range(1410, 1429, 1416, 1420) }),
  19: rows({ courseId, title: '老师，这些字怎么拼？', levels: range(1430, 1451, 1435, 1438), kind: second }),
})

export const askedLevels = characters(1, 2)

export const broughtLevels = {
  ...characters(5, 1),
  39: rows({ courseId: 4, title: '这个英语单词怎么读？', levels: range(1452, 1471, 1464, 1468), hint: 'words' }),
  57: rows({ courseId: 6, title: '老师，这道题怎么做？', levels: range(1472, 1491, 1488) }),
  76: rows({ courseId: 7, title: '老师，帮我修修这幅画！', levels: range(-279, -265), hint: 'words' }),
  91: rows({ courseId: 3, title: '这里说的是什么？', levels: range(1504, 1523), hint: 'words' }),
  111: rows({ courseId: 5, title: '老师，这是什么字？', levels: range(1524, 1543) }),
}
