import { beforeEach, expect, test } from 'vitest'
import { GameData, NicknamePool } from '../../data/index.ts'
import { Node, Stage } from '../../engine/index.ts'
import { answerQuestion, type Difficulty, Opponent } from './opponent.ts'
import { drawOpponents } from './racers.ts'

test.each([
  { of: [0, 0, 0], chance: 0.1 },
  { of: [0, 20, 0], chance: 0.2 },
  { of: [1, 79, 1], chance: 0.65 },
  { of: [1, 10, -1], chance: 0.05 },
  { of: [2, 79, 0], chance: 0.6 },
  { of: [2, 80, 0], chance: 0.1 },
  { of: [2, 0, 2], chance: 1 },
  { of: [0, 200, -1], chance: 0.5 },
  { of: [0, 200, -2], chance: 0 },
  { of: [1, 0, -2], chance: 0 },
])('difficulty, seconds and lead $of answer right with chance $chance', ({ of: [difficulty, seconds, lead], chance }) => {
  const answers = Array.from({ length: 1000 }, (_, i) =>
    answerQuestion(difficulty as Difficulty, { seconds: seconds!, lead: lead!, luck: (i + 0.5) / 1000 }),
  )
  expect(answers.filter(Boolean).length / 1000).toBeCloseTo(chance, 2)
})

test('no opponent bears the name of the player', () => {
  const game = GameData.GetInstance()
  game.setNickName(NicknamePool[0]!)
  for (let match = 0; match < 300; match++) expect(new Set([game.getNickName(), ...drawOpponents()]).size).toBe(4)
})

let stage: Stage
let log: string[]
let luck: number
beforeEach(() => {
  stage = new Stage()
  log = []
  luck = 1
})

function race(difficulty: Difficulty) {
  const node = stage.top.add(new Node('host'))
  const tell = (what: string) => log.push(`${what} ${Math.round(stage.now * 100) / 100}`)
  const opponent = new Opponent(difficulty, {
    every: (seconds, call) => node.every(seconds, call),
    time: () => Math.floor(stage.now),
    luck: () => luck,
    lead: () => 0,
    right: struggled => tell(struggled ? 'right at last' : 'right'),
    wrong: () => tell('wrong'),
  })
  opponent.start()
  return opponent
}

test('an unlucky opponent tries in three phases, then for ever', () => {
  race(0)
  stage.skip(70)
  expect(log.length).toBe(4 + 6 + 8)
  expect([log[0], log[3], log[4], log.at(-1)]).toEqual(['wrong 5', 'wrong 20', 'wrong 23.33', 'wrong 70'])
  stage.skip(50)
  expect(log.length).toBe(18 + 10)
})

test.each([
  { seconds: 4, says: 'right 5' },
  { seconds: 6, says: 'right at last 10' },
  { seconds: 21, says: 'right 23.33' },
  { seconds: 45, says: 'right 47.5' },
])('after $seconds unlucky seconds: $says, and then it rests', ({ seconds, says }) => {
  race(0)
  stage.skip(seconds)
  luck = 0
  log = []
  stage.skip(60)
  expect(log).toEqual([says])
})

test('stopped, it does nothing', () => {
  const opponent = race(1)
  stage.skip(22)
  opponent.stop()
  log = []
  stage.skip(100)
  expect(log).toEqual([])
})
