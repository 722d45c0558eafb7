import { beforeEach, expect, test } from 'vitest'
import { memoryStorage, useStorage, wallClock } from '../engine/index.ts'
import { ClassroomData, formatTime, GameData, heartClock } from './index.ts'
import { restart, setTime, startAnew } from './testing.ts'

const game = GameData.GetInstance()
/** The hearts, and the wait for the next one as players see it. */
function state(clock = heartClock()) {
  clock.check()
  return { hearts: game.getLoveCount(), wait: clock.text() }
}
/** Lets time pass, and checks all clocks in each second. */
function watch(clocks: ReturnType<typeof heartClock>[], seconds: number) {
  const start = wallClock.now()
  for (let second = 1; second <= seconds; second++) {
    wallClock.now = () => start + second * 1000
    for (const clock of clocks) clock.check()
  }
}

beforeEach(() => {
  setTime('2024-05-01T12:00:00')
  startAnew()
})

test('full hearts need no clock; one lost heart starts it', () => {
  expect(state()).toEqual({ hearts: 60, wait: '' })
  game.addLoveCount(-1)
  expect(state()).toEqual({ hearts: 59, wait: '04:00' })
  game.addLoveCount(20)
  expect(state()).toEqual({ hearts: 79, wait: '' })
  expect(game.getLoveRestoreTime()).toBe(-1)
})

test.each([
  { away: '12:16:40', hearts: 50, left: { hearts: 54, wait: '03:20' } },
  { away: '12:08:00', hearts: 50, left: { hearts: 52, wait: '04:00' } },
  { away: '23:59:59', hearts: 10, left: { hearts: 60, wait: '' } },
])('$hearts hearts, back at $away', ({ away, hearts, left }) => {
  game.setLoveCount(hearts)
  heartClock().check()
  setTime(`2024-05-01T${away}`)
  expect(state()).toEqual(left)
})

test('a device set back by a year stops no heart: what was waited until then counts while the game is open', () => {
  game.setLoveCount(50)
  const clock = heartClock()
  clock.check()
  watch([clock], 60)
  expect(clock.text()).toBe('03:00')
  setTime('2023-05-01T12:00:00')
  expect(state(clock)).toEqual({ hearts: 50, wait: '03:00' })
  watch([clock], 180)
  expect(state(clock)).toEqual({ hearts: 51, wait: '04:00' })
  setTime('2022-05-01T12:00:00')
  expect(state()).toEqual({ hearts: 51, wait: '04:00' })
  setTime('2022-05-01T12:05:00')
  expect(state()).toEqual({ hearts: 52, wait: '03:00' })
})

test.each([100, 30])('while the game is closed hearts come back up to a cap of %i, before that is known anew', cap => {
  game.setPassLevel(5)
  game.setDefaultLoveCount(cap)
  game.setLoveCount(10)
  heartClock().check()
  setTime('2024-05-01T23:00:00')
  restart()
  expect(state()).toEqual({ hearts: cap, wait: '' })
  game.endLoveCap()
  expect(game.getDefaultLoveCount()).toBe(60)
  expect(game.getLoveCount()).toBe(cap)
})

test('a clock that stands before 1970 loses neither the wait for a heart nor the medals of a lesson', () => {
  setTime('1969-12-31T12:00:00')
  const classroom = ClassroomData.GetInstance()
  classroom.addCurGetMedal(5)
  classroom.storeOfferedMedals()
  game.setLoveCount(50)
  heartClock().check()
  setTime('1969-12-31T12:06:00')
  restart()
  expect(state()).toEqual({ hearts: 51, wait: '02:00' })
  expect(classroom.claimOfferedMedals()).toBe(5)
})

test('one wait pays one heart, however many clocks show it', () => {
  game.setLoveCount(50)
  const clocks = [heartClock(), heartClock()]
  for (const clock of clocks) clock.check()
  watch(clocks, 241)
  expect(clocks.map(clock => state(clock))).toEqual([
    { hearts: 51, wait: '03:59' },
    { hearts: 51, wait: '03:59' },
  ])
})

test('no save holds a new heart beside the old wait: another tab that reads it would add the heart again', () => {
  const [device, saved] = [memoryStorage(), [] as { loveCount: number; loveRestoreTime: number }[]]
  const set = (key: string, text: string) => {
    const { loveCount, loveRestoreTime } = JSON.parse(text)
    if (loveCount !== undefined) saved.push({ loveCount, loveRestoreTime })
    return device.set(key, text)
  }
  game.setLoveCount(50)
  heartClock().check()
  const start = game.getLoveRestoreTime()
  useStorage({ ...device, set })
  setTime('2024-05-01T12:04:00')
  heartClock().check()
  expect(saved).toEqual([
    { loveCount: 50, loveRestoreTime: start + 240 },
    { loveCount: 51, loveRestoreTime: start + 240 },
  ])
})

test('time as text', () => {
  expect([5, 240, 3599, 3661].map(formatTime)).toEqual(['00:05', '04:00', '59:59', '01:01:01'])
})
