import { beforeEach, expect, test } from 'vitest'
import { formatTime, GameData, heartClock } from './index.ts'
import { setTime, startAnew } from './testing.ts'

const game = GameData.GetInstance()
const state = (clock = heartClock()) => [clock.check(), game.getLoveCount(), clock.text()].slice(1)
const secondsOf = (clock: ReturnType<typeof heartClock>, n: number) => {
  for (let i = 0; i < n; i++) clock.second()
}

beforeEach(() => {
  setTime('2024-05-01T12:00:00')
  startAnew()
})

test('full hearts need no clock; one lost heart starts it', () => {
  expect(state()).toEqual([60, ''])
  game.addLoveCount(-1)
  expect(state()).toEqual([59, '04:00'])
  game.addLoveCount(20)
  expect([...state(), game.getLoveRestoreTime()]).toEqual([79, '', -1])
})

test.each([
  { away: '12:16:40', hearts: 50, left: [54, '03:20'] },
  { away: '12:08:00', hearts: 50, left: [52, '04:00'] },
  { away: '23:59:59', hearts: 10, left: [60, ''] },
  { away: '11:00:00', hearts: 50, left: [50, '04:00'] },
])('$hearts hearts, back at $away', ({ away, hearts, left }) => {
  game.setLoveCount(hearts)
  heartClock().check()
  setTime(`2024-05-01T${away}`)
  expect(state()).toEqual(left)
})

test('a countdown keeps running through checks, pauses and a clock set back', () => {
  game.setLoveCount(50)
  const clock = heartClock()
  clock.check()
  secondsOf(clock, 60)
  setTime('2024-05-01T12:10:00')
  expect(state(clock)).toEqual([52, '02:00'])
  setTime('2024-05-01T09:00:00')
  secondsOf(clock, 120)
  expect([game.getLoveCount(), clock.text()]).toEqual([53, '04:00'])
})

test('one wait pays one heart, however many clocks show it', () => {
  game.setLoveCount(50)
  const clocks = [heartClock(), heartClock()]
  for (const clock of clocks) clock.check()
  for (let second = 1; second <= 241; second++) {
    setTime(`2024-05-01T12:0${Math.floor(second / 60)}:${String(second % 60).padStart(2, '0')}`)
    for (const clock of clocks) clock.second()
  }
  expect([game.getLoveCount(), ...clocks.map(clock => clock.text())]).toEqual([51, '03:59', '03:59'])
})

test('time as text', () => {
  expect([5, 240, 3599, 3661].map(formatTime)).toEqual(['00:05', '04:00', '59:59', '01:01:01'])
})
