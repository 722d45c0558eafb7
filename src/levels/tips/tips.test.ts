import { beforeAll, expect, it } from 'vitest'
import { usedArt } from '../../art/index.ts'
import { Cfg } from '../../data/index.ts'
import { fillQuestionBanks } from '../../data/questions/index.ts'
import { build, Node } from '../../engine/index.ts'
import { loadLevel } from '../index.ts'

beforeAll(fillQuestionBanks)

const popQuestions = () => [Cfg.choosePop, Cfg.checkPop].flatMap(({ rows }) => rows)
const levelsOf = (numbers: readonly (number | undefined)[]) =>
  Promise.all([...new Set(numbers)].map(number => loadLevel(number!)))

it('every hint that is promised as a picture can be shown, with pictures that a release has', async () => {
  const inChapters = Cfg.Level.filter({ TipsType: 2 }).map(({ BaseID }) => BaseID)
  const inLessons = popQuestions().flatMap(({ TipsType, levelId }) => (TipsType === 2 ? levelId : []))
  const levels = await levelsOf([...inChapters, ...inLessons])
  expect(levels.length).toBeGreaterThan(100)
  const mentioned = new Set(usedArt.keys())
  const faults = levels.filter(({ tip }) => {
    if (!tip) return true
    const field = new Node('tip')
    build(tip(), field)
    return field.box.width < 500 || field.box.height < 400
  })
  expect(faults.map(({ number }) => number)).toEqual([])
  expect([...usedArt.keys()].filter(art => !mentioned.has(art))).toEqual([])
})

it('lessons can give away every word that is to be spelled, and help with every painting', async () => {
  const levels = await levelsOf(popQuestions().flatMap(({ TipsType, levelId }) => (TipsType === 1 ? levelId : [])))
  expect([levels.filter(({ word }) => word).length, levels.filter(({ word, hint }) => !word && hint).length]).toEqual([38, 15])
})
