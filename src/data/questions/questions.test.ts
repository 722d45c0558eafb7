import { readdirSync } from 'node:fs'
import { basename, join } from 'node:path'
import { beforeAll, expect, it } from 'vitest'
import { Cfg, questionBanks } from '../Cfg.ts'
import { ClassroomConstans, type KindName } from '../ClassroomConstans.ts'
import { chineseHomework } from './homework/chinese.ts'
import { englishHomework } from './homework/english.ts'
import { mathsHomework } from './homework/maths.ts'
import { fillQuestionBanks } from './index.ts'

beforeAll(fillQuestionBanks)

/** The last question of each set, by its id: its words, or its right answer. */
const last: Record<KindName, Record<number, string | number>> = {
  chooseWord: { 26: '“不敢高声语”的下一句是？', 30: '妈妈的妈妈叫什么？', 58: '“朋友”的英文是？', 86: 'Friend是什么意思？' },
  chooseWord2: { 30: '【月】的拼音是？', 252: '9×9=?' },
  choosePicture: { 65: '鼎', 110: '鹤立鸡群' },
  choosePicture2: { 65: '鼎', 110: '鹤立鸡群' },
  judgeWord: {
    6: '“空山不见人”出自哪首诗？',
    11: '“墙角数枝梅”是谁写的？',
    35: '“爆竹声中一岁除”的下一句是？',
    257: '9×9=?',
    295: '出汗以后觉得凉，因为汗带走了',
    322: 'Do you like it? Yes, $.',
  },
  judgePicture: { 65: '鼎', 110: '鹤立鸡群' },
  choosePop: { 18: 1429, 38: 1451 },
  checkPop: { 18: 1429, 38: 1451, 56: 1471, 75: 1491, 90: -265, 110: 1523, 130: 1543 },
  checkChoosePicture: { 52: '孙悟空' },
  checkJudgePicture: {},
}

const kinds = Object.values(ClassroomConstans.topicKind)
const rowsOf = (kind: number) => questionBanks[kind - 1]!.rows

it("questions keep their ids, which players' records hold: sets grow at their ends", () => {
  const moved = Object.entries(last).flatMap(([kind, questions]) =>
    Object.entries(questions).filter(([id, name]) => {
      const { picture, answer, levelId, title } = Cfg[kind as KindName].get(id)!
      return (picture ? answer : (levelId ?? title)) !== name
    }),
  )
  expect(moved).toEqual([])
  const homework = [chineseHomework[75], mathsHomework[51], englishHomework[49]]
  expect(homework.map(piece => JSON.stringify(piece?.sheet))).toEqual(
    ['高兴', '20 16 12 8', '我饿了'].map(words => expect.stringContaining(words)),
  )
  for (const kind of kinds) expect(new Set(rowsOf(kind).map(({ id }) => id)).size).toBe(rowsOf(kind).length)
})

it('each course has questions of all kinds that it asks, and three in openings.ts to begin with', () => {
  const sets = kinds.flatMap(kind => [...new Set(rowsOf(kind).map(({ courseId }) => `${courseId}: kind ${kind}`))])
  const courseKinds = Cfg.Course.rows.flatMap(({ id, round }) => [...new Set(round.flat())].map(kind => `${id}: kind ${kind}`))
  expect(sets.sort()).toEqual(courseKinds.sort())
  const opening = sets.filter(set => {
    const [course, kind] = set.split(': kind ').map(Number)
    const places = rowsOf(kind!).flatMap(({ courseId, fix }) => (courseId === course && fix) || [])
    return String(places.sort()) !== '1,2,3'
  })
  expect(opening, 'openings.ts names three questions, as they are written').toEqual([])
})

it('levels that are played as questions exist', () => {
  const files = new Set(
    readdirSync(join(import.meta.dirname, '../../levels'), { recursive: true, encoding: 'utf8' }).map(name => basename(name)),
  )
  const levels = [...rowsOf(7), ...rowsOf(8)].map(({ levelId }) => `${levelId}.ts`)
  expect(levels.filter(name => !files.has(name))).toEqual([])
})

it('wrong answers are wrong, differ, and fit their places', () => {
  const faults = [1, 2, 3, 4, 5, 6, 9].flatMap(kind =>
    rowsOf(kind).filter(({ title, answer = '', otherAnswer = [], endAnswer = '' }) => {
      const all = [answer, ...otherAnswer]
      const fits = title.length <= 24 && all.every(one => one.length > 0 && one.length <= 12) && endAnswer.length <= 18
      return new Set(all).size !== (kind === 9 ? 3 : 4) || !fits
    }),
  )
  expect(faults).toEqual([])
})

it('sums are right, and no course asks the same twice', () => {
  const sums = rowsOf(2).filter(row => row.courseId === 2)
  const value = (words: string) => {
    const [, first, sign = '', second] = /^(\d+)([-+×])(\d+)=\?$/.exec(words) ?? []
    const [a, b] = [Number(first), Number(second)]
    return { '+': a + b, '-': a - b, '×': a * b }[sign]
  }
  expect(sums.filter(({ title, answer }) => String(value(title)) !== answer)).toEqual([])
  for (const kind of [1, 2, 5]) {
    const questions = rowsOf(kind).map(({ courseId, title, answer }) => `${courseId} ${title} ${answer}`)
    expect(questions.filter((one, i) => questions.indexOf(one) < i)).toEqual([])
  }
})
