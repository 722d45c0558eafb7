import { beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage, seededRandom, storage, useStorage } from '../engine/index.ts'
import { count, type Fields, text } from './checks.ts'
import {
  ClassroomData,
  clearRecords,
  DateData,
  GameData,
  getLevelsLen,
  heartClock,
  leaveFinishedMode,
  pay,
  recordPass,
  SettingData,
  StudentData,
  saveChangedRecords,
  setMode,
  startRun,
  TaskData,
  TeacherData,
  takeNewerRecords,
} from './index.ts'
import { player } from './records.ts'
import { allRecords, SavedRecord } from './savedRecord.ts'
import { restart, setTime, startAnew } from './testing.ts'

const game = GameData.GetInstance()
const lessons = ClassroomData.GetInstance()
const students = StudentData.GetInstance()
const teachers = TeacherData.GetInstance()
const saved = () => JSON.parse(storage.get('teacher_gameData') ?? '{}')
beforeEach(() => void startAnew())

test('a new player', () => {
  expect(player.vo).toMatchObject({
    keyCount: 2,
    loveCount: 60,
    medalCount: 0,
    nickName: '自己',
    loveRestoreTime: -1,
    guide: [],
    modelInfo: {},
    rewardInfo: {},
    rewardRecord: {},
    statusRecord: {},
    tipsStatus: -1,
  })
})

test('what was saved comes back, what lasts one run does not', () => {
  game.addKeyCount(-5)
  game.setLoveCount(-3)
  game.addMedalCount(7)
  game.setNickName('小满')
  game.setGuideData(['first', 'start'])
  game.setTipsStatus(2)
  restart()
  expect(game.getKeyCount()).toBe(0)
  expect(game.getLoveCount()).toBe(0)
  expect(game.getMedalCount()).toBe(7)
  expect(game.getNickName()).toBe('小满')
  expect(game.getGuideData()).toEqual(['first', 'start'])
  expect(game.getTipsStatus()).toBe(-1)
})

test('each wrong field takes its default, the others stay', () => {
  const stored = { keyCount: -4, loveCount: null, medalCount: 9, guide: ['first', 3], nickName: 5, toString: 1, stray: 2 }
  startAnew({ teacher_gameData: JSON.stringify({ ...stored, modelInfo: { playing: 'disco', default: 12 } }) })
  expect(player.vo).toMatchObject({ keyCount: 2, loveCount: 60, medalCount: 9, guide: ['first'], nickName: '自己' })
  expect(game.getModelInfo()).toEqual({ default: 12 })
  game.saveData()
  expect(Object.keys(saved())).toContain('keyCount')
  for (const stray of ['stray', 'toString']) expect(Object.keys(saved())).not.toContain(stray)
})

test('unreadable text is kept aside', () => {
  const kept: string[] = []
  const device = memoryStorage({ teacher_gameData: '{"keyCount":40' })
  const set = (key: string, text: string) => {
    if (key.includes('unreadable')) kept.push(text)
    return device.set(key, text)
  }
  useStorage({ ...device, set })
  restart()
  game.addKeyCount(1)
  expect(kept).toEqual(['{"keyCount":40'])
  expect(game.getKeyCount()).toBe(3)
})

test.each([
  ['存不下', {}, false],
  ['损坏', { teacher_gameData: '{"keyCount":40' }, true],
])('the player reads it when his progress is not kept: %s', async (words, texts, isSaved) => {
  vi.resetModules()
  const { startAnew } = await import('./testing.ts')
  const { recordTrouble } = await import('./index.ts')
  const device = memoryStorage(texts)
  startAnew({}, { ...device, set: (key, text) => isSaved && device.set(key, text) })
  expect(await recordTrouble).toContain(words)
})

test('what waits for a later save is written when the page is hidden, and when a hidden one is closed', () => {
  const page = Object.assign(new EventTarget(), { hidden: true })
  vi.stubGlobal('document', page)
  vi.stubGlobal('window', page)
  restart()
  SettingData.GetInstance().setSoundSwitch(false)
  expect(storage.get('orvex_settingData')).toBeNull()
  page.dispatchEvent(new Event('visibilitychange'))
  expect(JSON.parse(storage.get('orvex_settingData')!)).toMatchObject({ soundSwitch: false, vibrateSwitch: true })
  // The reward for a video may come while the page is hidden, just before it is closed.
  player.vo.keyCount++
  page.dispatchEvent(new Event('pagehide'))
  vi.unstubAllGlobals()
  expect(saved().keyCount).toBe(3)
  expect(storage.get('teacher_studentData')).toBeNull()
})

test('who comes back to the open game on another day finds that day', () => {
  const page = Object.assign(new EventTarget(), { hidden: false })
  vi.stubGlobal('document', page)
  vi.stubGlobal('window', page)
  restart()
  setTime('2031-05-01T12:00')
  page.dispatchEvent(new Event('visibilitychange'))
  vi.unstubAllGlobals()
  expect(JSON.parse(storage.get('orvex_taskData')!).dailyDate).toBe('2031-5-1')
})

test.each<[string, act: () => unknown]>([
  ['a course', () => lessons.addCourseToGetList(2)],
  ['a video towards a course', () => lessons.addWaitGetCourseById(7, 1)],
  ['a lesson that has begun', () => lessons.setCoursePlayTime(1, 1)],
  ['a new kind of question', () => lessons.havePlayModelByCourse(1, 2)],
  ['a class hour', () => lessons.addClassHourCount(1)],
  ['the experience of the class', () => lessons.setClassRoomExp(5)],
  ['a pupil', () => students.addStudentToGetList(1)],
  ['a video towards a pupil', () => students.addWaitGetStudentInfoById(1, 1)],
  ['a video towards an exchange of pupils', () => students.addWaitGetApplyStudentInfoById(1, 1)],
  ['the archives of the pupils', () => students.setStudentArchives({})],
  ['a teacher', () => teachers.addTeacherToGetList(2)],
  ['a video towards a teacher', () => teachers.addWaitGetTeacherInfoById(2, 1)],
  ['a video towards an exchange of teachers', () => teachers.addWaitGetTeacherSkinById(2, 1)],
  ['the archives of the teachers', () => teachers.setTeacherArchives({})],
  ['the medals that a lesson offers', () => [lessons.addCurGetMedal(5), lessons.storeOfferedMedals()]],
  ['a special mode', () => setMode('gaoKao')],
  [
    'the end of a special mode',
    () => {
      setMode('gaoKao')
      game.setChallengePlayLevels(getLevelsLen() - 1)
      recordPass()
      leaveFinishedMode()
    },
  ],
  ['a new day', () => [setTime('2031-05-01T12:00'), TaskData.GetInstance().noticeDay()]],
])('%s is saved at once, for a game can end without notice', (_, act) => {
  act()
  const texts = () => allRecords.map(({ key }) => storage.get(key))
  const atOnce = texts()
  saveChangedRecords()
  expect(texts()).toEqual(atOnce)
})

test('progress that another tab has saved is taken over, not overwritten; the mode it plays is not', () => {
  game.addKeyCount(1)
  const modelInfo = { default: 42, gaoKao: 7, playing: 'gaoKao' }
  storage.set(player.key, JSON.stringify({ ...saved(), keyCount: 40, modelInfo }))
  expect([takeNewerRecords(), takeNewerRecords()]).toEqual([true, false])
  game.addKeyCount(1)
  expect(saved().keyCount).toBe(41)
  expect(game.getPassLevel()).toBe(42)
})

test('each count tells what two tabs make of it', () => {
  const advice = "write [count, 0, 'earned'] where what both tabs gain adds up, else [count, 0, 'latest']"
  for (const { key, fields } of allRecords)
    for (const [name, [check, , shared]] of Object.entries(fields as Fields<Record<string, unknown>>))
      if (check === count) expect(shared, `${key}.${name}: ${advice}`).toBeDefined()
})

test('what two tabs earn in the same moment adds up, and neither undoes what the other has changed', () => {
  const [here, there] = [1, 2].map(
    () => new SavedRecord('shared', { coins: [count, 10, 'earned'], name: [text, ''], level: [count, 1] }),
  )
  here!.vo.coins += 1
  here!.vo.level = 2
  there!.vo.coins += 5
  there!.vo.name = '小满'
  // When another tab has saved one record, all of them are loaded, also those with unsaved changes.
  here!.load()
  here!.saveIfChanged()
  there!.save()
  expect(there!.vo).toEqual({ coins: 16, name: '小满', level: 2 })
  here!.vo.coins -= 16
  here!.save()
  expect(JSON.parse(storage.get('shared')!)).toEqual({ coins: 0, name: '小满', level: 2 })
  allRecords.splice(-2)
})

test('where tabs take turns a save waits for its own, but not in a page that may be closed', () => {
  const turns: (() => void)[] = []
  startAnew({}, { ...memoryStorage(), inTurn: save => void turns.push(save) })
  game.addKeyCount(1)
  expect(saved().keyCount).toBeUndefined()
  saveChangedRecords()
  expect(saved().keyCount).toBe(3)
  game.addKeyCount(1)
  storage.set(player.key, JSON.stringify({ ...saved(), keyCount: 13 }))
  for (const turn of turns) turn()
  expect(saved().keyCount).toBe(14)
  expect(game.getKeyCount()).toBe(14)
})

test('a record need only be defined to be loaded, saved and cleared', () => {
  const record = new SavedRecord('new', { steps: [count, 0] })
  startAnew({ new: '{"steps":5}' })
  expect(record.vo.steps).toBe(5)
  record.vo.steps++
  saveChangedRecords()
  expect(storage.get('new')).toBe('{"steps":6}')
  clearRecords()
  expect(storage.get('new')).toBeNull()
})

test('a cleared player stays cleared until the next start', () => {
  game.addKeyCount(5)
  clearRecords()
  game.addKeyCount(1)
  saveChangedRecords()
  restart()
  expect(game.getKeyCount()).toBe(2)
  game.addKeyCount(1)
  expect(saved().keyCount).toBe(3)
})

test('site data cleared while the game is open: who leaves begins anew, who plays on keeps everything', () => {
  StudentData.GetInstance().addStudentToGetList(3)
  TaskData.GetInstance().signIn()
  const cleared = allRecords.map(({ key }) => key).filter(key => storage.get(key))
  const texts = () => cleared.map(storage.get)
  const before = texts()
  for (const key of cleared) storage.remove(key)
  saveChangedRecords()
  expect(texts()).toEqual(cleared.map(() => null))
  SettingData.GetInstance().setSoundSwitch(false)
  saveChangedRecords()
  expect(texts()).toEqual(before)
})

test('full storage leaves the game playable and is tried again', () => {
  const device = memoryStorage()
  const set = vi.fn(() => false)
  useStorage({ ...device, set })
  game.addKeyCount(1)
  expect(game.getKeyCount()).toBe(3)
  useStorage(device)
  saveChangedRecords()
  expect(saved().keyCount).toBe(3)
})

test('the remote heart cap is a whole number above 0, else the usual one', () => {
  const hearts = () => [game.getDefaultLoveCount(), game.getLoveCount()]
  for (const cap of [undefined, Number.NaN, -1, 2.5, 0]) {
    game.setDefaultLoveCount(30)
    expect(hearts()).toEqual([30, 30])
    game.setDefaultLoveCount(cap)
    expect(hearts()).toEqual([60, 60])
  }
})

test('a price is paid whole or not at all', () => {
  expect(pay({ keys: 3 })).toBe(false)
  expect(game.getKeyCount()).toBe(2)
  expect(pay({ keys: 2, medals: 1 })).toBe(false)
  expect(pay({ keys: 2, hearts: 61 })).toBe(false)
  expect(game.getKeyCount()).toBe(2)
  expect(pay({ keys: 2, hearts: 10 })).toBe(true)
  expect(game.getKeyCount()).toBe(0)
  expect(game.getLoveCount()).toBe(50)
})

test('a new heart cap takes no earned hearts: neither beside those of a new player, nor in a mode that was just begun', () => {
  game.addLoveCount(20)
  game.setDefaultLoveCount(30)
  expect(game.getLoveCount()).toBe(50)
  game.setDefaultLoveCount(100)
  game.endLoveCap()
  expect(game.getLoveCount()).toBe(120)
  game.setPassLevel(5)
  game.setLoveCount(300)
  setMode('newYear')
  game.setDefaultLoveCount(60)
  expect(game.getLoveCount()).toBe(300)
})

test('the high mark follows the experience of the class up, and not down', () => {
  startAnew({ teacher_gameData: '{"medalHightCount":100}', teacher_classroomData: '{"classroomExp":250}' })
  lessons.setClassRoomExp(240)
  expect(saved().medalHightCount).toBe(250)
  lessons.setClassRoomExp(260)
  expect(saved().medalHightCount).toBe(260)
})

test('a day counts once, however often the game is started', () => {
  const days = ['2024-05-01T08:00', '2024-05-01T20:00', '2024-05-03T08:00'].map(time => {
    setTime(time)
    restart()
    return DateData.GetInstance().getLoginDay()
  })
  expect([days[1]! - days[0]!, days[2]! - days[1]!]).toEqual([0, 1])
})

test('ten thousand damaged records: the game opens and every count is sound', () => {
  const random = seededRandom(7)
  const pick = <T>(values: readonly T[]) => values[Math.floor(random() * values.length)]!
  const junk = [
    'null',
    '-7',
    '1e999',
    '0.5',
    '""',
    '"__proto__"',
    '[]',
    '{}',
    '[null]',
    '{"1":null}',
    'true',
    '99999999999999999999',
  ]
  playALittle()
  const sound = allRecords.map(record => [record.key, storage.get(record.key) ?? '{}'] as const)
  const damage = (text: string) => {
    const cut = Math.floor(random() * text.length)
    if (random() < 0.2) return text.slice(0, cut) + pick(['', '"', '}', '\0']) + text.slice(cut + Math.floor(random() * 9))
    const values = [...text.matchAll(/(?<=[:[,])("[^"]*"(?!:)|[-\d.]+|true|false|null|\{\}|\[\])/g)]
    const found = pick(values)
    return found ? text.slice(0, found.index) + pick(junk) + text.slice(found.index + found[0].length) : pick(junk)
  }
  for (let i = 0; i < 10_000; i++) {
    startAnew(Object.fromEntries(sound.map(([key, text]) => [key, damage(text)])))
    playALittle()
    const texts = allRecords.map(record => storage.get(record.key) ?? '')
    const counts = [
      game.getKeyCount(),
      game.getLoveCount(),
      game.getMedalCount(),
      ClassroomData.GetInstance().getClassHourCount(),
    ]
    expect(
      counts.every(n => Number.isSafeInteger(n) && n >= 0),
      texts.join('\n'),
    ).toBe(true)
  }
})

test('developers hear at once of a value that players would lose', () => {
  expect(() => game.addMedalCount(0.5)).toThrow('teacher_gameData.medalCount would be lost')
})

test('in a release half a medal, given or taken, costs a player none of his', () => {
  vi.stubEnv('DEV', false)
  game.addMedalCount(10)
  game.addMedalCount(1.5)
  game.addKeyCount(-0.5)
  game.addLoveCount(-1.5)
  const classroom = ClassroomData.GetInstance()
  classroom.setClassRoomExp(402.5)
  classroom.addCurGetMedal(2.5)
  classroom.storeOfferedMedals()
  restart()
  expect(game.getMedalCount()).toBe(12)
  expect(game.getKeyCount()).toBe(2)
  expect(game.getLoveCount()).toBe(59)
  expect(classroom.getClassRoomExp()).toBe(403)
  expect(classroom.claimOfferedMedals()).toBe(3)
  vi.unstubAllEnvs()
})

/** Touches every record. */
function playALittle() {
  heartClock().check()
  startRun(game.getPassChapter())
  game.addLoveCount(-1)
  game.addMedalCount(2)
  TaskData.GetInstance().doDailyTask(2)
  TaskData.GetInstance().signIn()
  ClassroomData.GetInstance().addClassHourCount(1)
  ClassroomData.GetInstance().addWaitGetCourseById(7, 1)
}
