import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { scenes } from '../art/scenes/index.ts'
import { achievementOf } from './achievements.ts'
import { Cfg, MatchTips, NicknamePool, parseAwardText, TaskConstans } from './index.ts'
import { levelTexts } from './levelTexts.ts'
import { msg } from './msg.ts'
import { rewardType } from './tables/chapterTable.ts'
import { levelPlace, levelRow } from './tables/levels.ts'

const distinct = (values: readonly unknown[]) => new Set(values).size
const levelsOf = (table: typeof Cfg.Chapter) => table.rows.flatMap(chapter => chapter.Levels)
const chapterTables = [Cfg.Chapter, Cfg.ChapterAuditing, Cfg.ChapternewYear, Cfg.ChaptergaoKao]

test('every table numbers its rows from 1', () => {
  for (const table of Object.values(Cfg))
    expect(table.rows.map(row => row.id)).toEqual(Array.from({ length: table.count }, (_, i) => i + 1))
})

/** Rows that players' saves may refer to by id, the last of each table among them. */
const known: Partial<Record<keyof typeof Cfg, Record<number, string>>> = {
  DailyTask: { 1: '完成全部任务', 4: '教室答题答对5题', 6: '闯关查看提示2次' },
  AchievementTask: { 5: '解锁英语课程', 9: '获得10个学生', 16: '完成章节第50章' },
  Student: { 5: '圆圆', 9: '小唐' },
  Teacher: { 1: '林悦', 3: '云舒' },
  Course: { 4: '英文', 8: '猜猜' },
}

test.each(Object.entries(known))('%s keeps the numbers of its rows, which players’ records hold', (table, names) => {
  const config = Cfg[table as 'Student']
  for (const [id, name] of Object.entries(names)) expect(config.get(id)?.name, 'new rows go to the end of their table').toBe(name)
  const { id, name } = config.rows.at(-1)!
  expect(names[id], `so that the new row stays there, add ${id}: '${name}' to ${table} in src/data/tables.test.ts`).toBe(name)
})

test('a level keeps its id, with texts or a picture as hints', () => {
  const rows = Cfg.Level.rows
  expect(distinct(rows.map(row => row.BaseID))).toBe(rows.length)
  const known = { 1: -94, 21: 2, 401: 1147, 524: 1397, 525: 1393, 527: 1392, 541: 1398, 551: 1513, 553: 1371, 555: -269 }
  for (const [id, number] of Object.entries(known))
    expect(Cfg.Level.get(id)?.BaseID, 'new numbers go to the end of tables/levels.ts').toBe(number)
  expect(levelRow(-94)).toMatchObject({ id: 1, TipsOne: '-94', TipsTwo: undefined })
  expect(levelRow(5)).toBeUndefined()

  levelTexts[1147] = { hint: '看看书包', answer: '拖开书包', caption: '原来在这里' }
  expect(levelRow(1147)).toMatchObject({ TipsOne: '看看书包', TipsTwo: '拖开书包', PassText: '原来在这里' })
  delete levelTexts[1147]
})

test('a level is met once in a mode; progress counts alike on both forms of the normal road', () => {
  for (const table of [Cfg.Chapter, Cfg.ChapternewYear, Cfg.ChaptergaoKao])
    expect(distinct(levelsOf(table)), table._name).toBe(levelsOf(table).length)
  const sizes = (table: typeof Cfg.Chapter) => table.rows.map(chapter => chapter.Levels.length)
  expect(sizes(Cfg.Chapter), 'chapters keep their length').toEqual([3, 3, 4, ...Array(Cfg.Chapter.count - 3).fill(5)])
  expect(sizes(Cfg.ChapterAuditing)).toEqual(sizes(Cfg.Chapter))
  for (const { Levels } of Cfg.ChapterAuditing.rows) expect(distinct(Levels)).toBe(Levels.length)
  expect(() => levelPlace(5)).toThrow('level 5')
})

test('chapters keep their place and what they bring: players’ records only tell how many were passed', () => {
  const file = 'src/data/tables/chapters.txt'
  const text = readFileSync(join(import.meta.dirname, '../..', file), 'utf8')
  const known = text.trim().split(/\r?\n/)
  let passed = 0
  const rows = Cfg.Chapter.rows.map(({ id, Title, Levels, RewardType, RewardData }) => {
    passed += Levels.length
    const kind = Object.entries(rewardType).find(([, type]) => type === RewardType)?.[0]
    // The id of a pupil, teacher or course. A gift has none: how much it holds may change.
    const reward = [kind, Number(RewardData)].filter(Boolean).join(' ')
    return [`${id} ${Title}`, `to level ${passed}`, reward].filter(Boolean).join(', ')
  })
  known.forEach((row, i) => {
    const loss = `players who have passed chapter ${i + 1} would lose their place or what it brings`
    const advice = `leave it as ${file} has it, and put what is new into a chapter at the end`
    expect(rows[i], `${loss}: ${advice} (a new title goes into that file, too)`).toBe(row)
  })
  const added = rows.slice(known.length).join('\n')
  expect(added, `so that new chapters stay as players will have them, add to the end of ${file}: ${added}`).toBe('')
})

test('titles have four characters', () => {
  for (const { Title } of chapterTables.flatMap(({ rows }) => rows)) expect(Title).toMatch(/^\p{Script=Han}{4}$/u)
})

test('each chapter has a cover', () => {
  for (const { id, Title, Texture } of chapterTables.flatMap(({ rows }) => rows))
    expect(scenes, `chapter ${id}, ${Title}: draw ${Texture} at the end of src/art/scenes/late.ts`).toHaveProperty([
      `scene/cover/${Texture}`,
    ])
})

test('every reward can be handed out', () => {
  const people = { [rewardType.student]: Cfg.Student, [rewardType.teacher]: Cfg.Teacher } as Record<number, typeof Cfg.Teacher>
  for (const { id, RewardType = 0, RewardData = '' } of [Cfg.Chapter, Cfg.ChapterAuditing].flatMap(({ rows }) => rows)) {
    if (people[RewardType]) expect(people[RewardType].get(RewardData)).toBeDefined()
    if (RewardType === rewardType.course) expect(Cfg.Course.get(RewardData)?.unlockNum).toBe(id)
    if (RewardType === rewardType.gift) expect(parseAwardText(RewardData).awardCounts[0]).toBeGreaterThan(0)
  }
  expect(Cfg.Chapter.get(9)?.RewardData).toBe('[1,2],[3,5]')
  for (const row of [...Cfg.DailyTask.rows, ...Cfg.AchievementTask.rows, ...Cfg.SignIn.rows]) {
    expect(row.awardTypes).toHaveLength(row.awardCounts.length)
    for (const kind of row.awardTypes) expect([1, 2, 3]).toContain(kind)
  }
})

test('a copied line got a value of its own, else one event or count sets off another', () => {
  const copied = (values: Record<string, unknown>) => {
    const names = Object.keys(values)
    return names.filter(name => names.find(other => values[other] === values[name]) !== name)
  }
  expect(copied(msg), 'src/data/msg.ts').toEqual(['taskDone_achievement'])
  for (const [name, kinds] of Object.entries(TaskConstans))
    expect(copied(kinds), `${name} in src/data/TaskConstans.ts`).toEqual([])
})

test('what a task counts is reported somewhere in the game, else nobody can ever complete it', () => {
  const source = join(import.meta.dirname, '..')
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter(file => /(?<!\.test)\.ts$/.test(file))
  const code = files.map(file => readFileSync(join(source, file), 'utf8')).join('\n')
  const reported = (call: string, kinds: Record<string, number>) =>
    [...code.matchAll(new RegExp(`${call}\\([\\w.]*?(\\w+)\\)`, 'g'))].map(([, word]) => kinds[word!])
  const daily = reported('doDailyTask', TaskConstans.dailyKind)
  const lasting = [...reported('doAchievementTask', TaskConstans.achievementKind), ...Object.values(achievementOf)]
  for (const { id, name, kind } of Cfg.DailyTask.rows)
    if (id > 1) expect(daily, `no doDailyTask(…) reports the kind of ${name}`).toContain(kind)
  for (const { name, kind } of Cfg.AchievementTask.rows)
    expect(lasting, `no doAchievementTask(…) reports the kind of ${name}`).toContain(kind)
  for (const { name, taskCount } of Cfg.AchievementTask.filter({ kind: TaskConstans.achievementKind.chapterDone }))
    expect(taskCount, `${name}: the last chapter of the list is never counted, for no other opens`).toBeLessThan(
      Cfg.Chapter.count,
    )
})

test('each course has ten stages of known kinds of questions', () => {
  for (const { round } of Cfg.Course.rows) {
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
  const people = [...Cfg.Student.rows, ...Cfg.Teacher.rows]
  expect(distinct(people.map(one => one.name))).toBe(people.length)
  for (const { name, describe } of people) {
    expect(name).toHaveLength(2)
    expect(describe.length).toSatisfy(length => length >= 30 && length <= 45)
  }
  expect(distinct(NicknamePool)).toBe(NicknamePool.length)
  for (const name of NicknamePool) expect(name).toMatch(/^.{2,4}$/)
  for (const tip of MatchTips) expect(tip).toMatch(/^.{8,18}$/)
})
