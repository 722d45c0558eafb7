import { beforeEach, expect, test } from 'vitest'
import { GameData, settleChapter, unlock } from '../../data/index.ts'
import { startAnew } from '../../data/testing.ts'
import { nextReward } from './teaser.ts'

const game = GameData.GetInstance()
beforeEach(() => void startAnew())

/** The state in which the finish screen opens: all finished chapters but the last one have had their reward. */
function finish(chapter: number) {
  game.setPassLevel([0, 3, 6][chapter] ?? chapter * 5 - 5)
  for (let i = 1; i < chapter; i++) settleChapter()
}

test.each([
  [1, '再过2章后获得礼包'],
  [3, '返回主界面后获取礼包'],
  [6, '再过1章后解锁教室上课'],
  [7, '返回主界面后解锁教室上课'],
  [13, '返回主界面后解锁数学课程'],
  [14, '再过1章后获得甜甜'],
  [17, '返回主界面后获得梅子'],
  [19, '返回主界面后解锁新模式'],
])('after chapter %i: %s', (chapter, words) => {
  finish(chapter)
  expect(nextReward()).toBe(words)
})

test('what is had already, and chapters played again, promise nothing', () => {
  finish(7)
  unlock('class')
  expect(nextReward()).toBeUndefined()
  startAnew()
  finish(3)
  settleChapter()
  expect(nextReward()).toBeUndefined()
})
