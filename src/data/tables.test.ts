import { expect, test } from 'vitest'
import { Cfg, MatchTips, NicknamePool, parseAwardText } from './index.ts'
import { levelTexts } from './levelTexts.ts'
import { rewardType } from './tables/chapterTable.ts'

const rowsOf = <Row>(table: { getAll(): Record<string, Row> }) => Object.values(table.getAll())
const distinct = (values: readonly unknown[]) => new Set(values).size
const levelsOf = (table: typeof Cfg.Chapter) => rowsOf(table).flatMap(chapter => chapter.Levels)
const chapterTables = [Cfg.Chapter, Cfg.ChapterAuditing, Cfg.ChapternewYear, Cfg.ChaptergaoKao]

test('every table numbers its rows from 1', () => {
  const counts = {
    DailyTask: 6,
    AchievementTask: 16,
    SignIn: 7,
    Gift: 2,
    Teacher: 3,
    Student: 9,
    StudentApply: 3,
    Course: 8,
    topic: 5,
  }
  for (const [name, count] of Object.entries({
    ...counts,
    ClassRoomLevel: 8,
    statsConfig: 126,
    Chapter: 100,
    ChapterAuditing: 100,
  }))
    expect(Cfg[name as keyof typeof Cfg].count, name).toBe(count)
  for (const table of Object.values(Cfg))
    expect(Object.keys(table.getAll())).toEqual(Array.from({ length: table.count }, (_, i) => `${i + 1}`))
})

test('each level number stands behind one id, with texts or a picture as hints', () => {
  const rows = rowsOf(Cfg.Level)
  expect(distinct(rows.map(row => row.BaseID))).toBe(rows.length)
  expect(rows.filter(row => row.BaseID < 0)).toHaveLength(22)
  expect(rows.filter(row => row.TipsType === 2)).toHaveLength(69)
  const known = { 1: -94, 21: 2, 401: 1147, 524: 1397, 525: 1393, 527: 1392, 541: 1398, 551: 1513, 553: 1371, 555: -269 }
  for (const [id, number] of Object.entries(known)) expect(Cfg.Level.get(id)?.BaseID).toBe(number)
  expect(Cfg.Level.find({ BaseID: -94 })).toMatchObject({ id: 1, TipsOne: '-94', TipsTwo: undefined })
  expect(Cfg.Level.find({ BaseID: 5 })).toBeUndefined()

  levelTexts[1147] = { hint: '看看书包', answer: '拖开书包', caption: '原来在这里' }
  expect(Cfg.Level.get(401)).toMatchObject({ TipsOne: '看看书包', TipsTwo: '拖开书包', PassText: '原来在这里' })
  delete levelTexts[1147]
})

test('chapters hold existing levels in the same sizes, each normal level once', () => {
  expect(chapterTables.map(table => levelsOf(table).length)).toEqual([495, 495, 22, 18])
  expect(chapterTables.map(table => distinct(levelsOf(table)))).toEqual([495, 410, 22, 18])
  const sizes = (table: typeof Cfg.Chapter) => rowsOf(table).map(chapter => chapter.Levels.length)
  expect(sizes(Cfg.Chapter)).toEqual([3, 3, 4, ...Array(97).fill(5)])
  expect(sizes(Cfg.ChapterAuditing)).toEqual(sizes(Cfg.Chapter))
  for (const chapter of chapterTables.flatMap(rowsOf)) expect(distinct(chapter.Levels)).toBe(chapter.Levels.length)
  const unused = rowsOf(Cfg.Level).filter(({ id }) => !chapterTables.flatMap(levelsOf).includes(id))
  expect(unused.map(row => row.id)).toEqual([3, 4, 6, 13, 14, 15, 16, 389, 534, 535])
})

test('titles have four characters; covers are shared by few', () => {
  const titles = chapterTables
    .slice(0, 1)
    .concat(chapterTables.slice(2))
    .flatMap(rowsOf)
    .map(chapter => chapter.Title)
  for (const title of titles) expect(title).toMatch(/^\p{Script=Han}{4}$/u)
  expect([titles.length, distinct(titles)]).toEqual([109, 108])
  expect(Cfg.Chapter.get(20)?.Title).toBe(Cfg.Chapter.get(47)?.Title)
  expect(distinct(chapterTables.flatMap(rowsOf).map(chapter => chapter.Texture))).toBe(96 + 5 + 4)
})

test('every reward can be handed out', () => {
  expect(chapterTables.map(table => rowsOf(table).filter(chapter => chapter.RewardType).length)).toEqual([36, 37, 0, 0])
  const people = { [rewardType.student]: Cfg.Student, [rewardType.teacher]: Cfg.Teacher } as Record<number, typeof Cfg.Teacher>
  for (const { id, RewardType = 0, RewardData = '' } of rowsOf(Cfg.ChapterAuditing)) {
    if (people[RewardType]) expect(people[RewardType].get(RewardData)).toBeDefined()
    if (RewardType === rewardType.course) expect(Cfg.Course.get(RewardData)?.unlockNum).toBe(id)
    if (RewardType === rewardType.gift) expect(parseAwardText(RewardData).awardCounts[0]).toBe(2)
  }
  expect(Cfg.Chapter.get(9)?.RewardData).toBe('[1,2],[3,5]')
  for (const row of [Cfg.DailyTask, Cfg.AchievementTask, Cfg.SignIn].flatMap(table =>
    rowsOf<{ awardTypes: readonly number[]; awardCounts: readonly number[] }>(table),
  )) {
    expect(row.awardTypes).toHaveLength(row.awardCounts.length)
    for (const kind of row.awardTypes) expect([1, 2, 3]).toContain(kind)
  }
})

test('each course has ten stages of known kinds of questions', () => {
  for (const { round } of rowsOf(Cfg.Course)) {
    expect(round).toHaveLength(10)
    for (const kind of round.flat()) expect(kind).toSatisfy(k => k >= 1 && k <= 10)
  }
  expect(Cfg.Course.get(5)?.round.slice(4, 7)).toEqual([
    [3, 4],
    [3, 4, 6],
    [3, 4, 6, 8],
  ])
})

test('small texts fit their places', () => {
  const people = [...rowsOf(Cfg.Student), ...rowsOf(Cfg.Teacher)]
  expect(distinct(people.map(one => one.name))).toBe(12)
  for (const { name, describe } of people) {
    expect(name).toHaveLength(2)
    expect(describe.length).toSatisfy(length => length >= 30 && length <= 45)
  }
  expect(distinct(NicknamePool)).toBe(99)
  for (const name of NicknamePool) expect(name).toMatch(/^.{2,4}$/)
  expect(MatchTips).toHaveLength(12)
  for (const tip of MatchTips) expect(tip).toMatch(/^.{8,18}$/)
})
