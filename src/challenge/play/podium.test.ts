import { expect, test } from 'vitest'
import { climb, rank } from './podium.ts'

const racers = (...levels: [level: number, time: number][]) =>
  levels.map(([level, time], card) => ({ level, time, name: '同名', isPlayer: card === 0 }))

test.each([
  {
    levels: [
      [3, 90],
      [3, 80],
      [3, 90],
      [1, 10],
    ],
    cards: [1, 0, 2, 3],
    from: [1, 4, 2, 3],
    climbs: [3, 2],
  },
  {
    levels: [
      [5, 60],
      [4, 50],
      [3, 40],
      [3, 30],
    ],
    cards: [0, 1, 3, 2],
    from: [4, 1, 2, 3],
    climbs: [3, 2, 1],
  },
  {
    levels: [
      [3, 99],
      [3, 10],
      [3, 20],
      [3, 30],
    ],
    cards: [1, 2, 3, 0],
    from: [1, 2, 3, 4],
    climbs: [],
  },
] as const)('levels and times $levels rank the cards $cards', ({ levels, cards, from, climbs }) => {
  const ranked = rank(racers(...levels.map(([level, time]): [number, number] => [level, time])))
  expect(ranked.map(racer => racer.card)).toEqual(cards)
  expect(ranked.map(racer => racer.order)).toEqual(from)
  expect(climb(ranked.find(racer => racer.isPlayer)!)).toEqual(climbs)
})
