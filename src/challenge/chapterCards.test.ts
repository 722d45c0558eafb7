import { beforeEach, expect, test } from 'vitest'
import { GameData } from '../data/index.ts'
import { startAnew } from '../data/testing.ts'
import { cardsOfPage, currentPage, pageCount } from './chapterCards.ts'

const game = GameData.GetInstance()
beforeEach(() => void startAnew())

const states = (page: number) =>
  cardsOfPage(page)
    .map(card => card.state[0])
    .join('')

test.each([
  { passed: 0, page: 1, shown: 'clllll' },
  { passed: 2, page: 1, shown: 'clllll' },
  { passed: 3, page: 1, shown: 'fcllll' },
  { passed: 25, page: 2, shown: 'clllll' },
  { passed: 494, page: 17, shown: 'fffc' },
  { passed: 495, page: 17, shown: 'ffff' },
])('with $passed levels passed the list opens on page $page: $shown', ({ passed, page, shown }) => {
  game.setPassLevel(passed)
  expect(currentPage()).toBe(page)
  expect(states(page)).toBe(shown)
})

test('cards tell their levels; the last page is not full', () => {
  expect(pageCount()).toBe(17)
  expect(cardsOfPage(1).map(card => card.levels)).toEqual(['1-3', '4-6', '7-10', '11-15', '16-20', '21-25'])
  expect(
    cardsOfPage(17)
      .map(({ order, levels }) => [order, levels])
      .at(-1),
  ).toEqual([100, '491-495'])
  game.setModelInfo({ playing: 'gaoKao' })
  expect(pageCount()).toBe(1)
  expect(cardsOfPage(1).length).toBe(4)
})
