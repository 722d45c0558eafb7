import { beforeEach, expect, test } from 'vitest'
import { chapterThatOpens, GameData, isUnlocked, settleChapter, settledChapterCount, unlock } from './index.ts'
import { restart, startAnew } from './testing.ts'

const game = GameData.GetInstance()
const settle = (chapters: number) => {
  while (settledChapterCount() < chapters) settleChapter()
}
beforeEach(() => void startAnew())

test('chapters 7, 19 and 31 open a room each', () => {
  expect([chapterThatOpens('class'), chapterThatOpens('gaoKao'), chapterThatOpens('newYear')]).toEqual([7, 19, 31])
  settle(18)
  expect([isUnlocked('class'), isUnlocked('gaoKao'), isUnlocked('newYear')]).toEqual([true, false, false])
  settle(31)
  restart()
  expect(isUnlocked('gaoKao')).toBe(true)
  expect(isUnlocked('newYear')).toBe(true)
  expect(settledChapterCount()).toBe(31)
})

test('a special mode is open as soon as its chapter is won, though nobody has told of it yet', () => {
  const open = [89, 90].map(levels => {
    game.setPassLevel(levels)
    return [isUnlocked('gaoKao'), isUnlocked('newYear')]
  })
  expect(open).toEqual([
    [false, false],
    [true, false],
  ])
})

test.each([0, 2, 5, 6])('opening the classroom early, after %i chapters, takes no chapter its reward', chapters => {
  settle(chapters)
  unlock('class')
  unlock('class')
  expect(isUnlocked('class')).toBe(true)
  settle(9)
  restart()
  expect(settledChapterCount()).toBe(9)
  expect(game.getRewardInfo().default!.filter(code => code === 5)).toHaveLength(2)
})

test('a special mode that is opened early starts at its first level', () => {
  unlock('gaoKao')
  restart()
  expect(isUnlocked('gaoKao')).toBe(true)
  expect(isUnlocked('newYear')).toBe(false)
  expect(game.getModelInfo().gaoKao).toBe(0)
  game.setModelInfo({ ...game.getModelInfo(), playing: 'gaoKao' })
  settle(2)
  expect(game.getRewardInfo()).toEqual({ gaoKao: [-1, -1] })
})
