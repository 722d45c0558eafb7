import { beforeEach, expect, test, vi } from 'vitest'
import { GameData, getLevelsLen, isUnlocked, MyConstans, StudentData } from '../data/index.ts'
import { chapterRows } from '../data/tables/chapters.ts'
import { listen, startAnew } from '../data/testing.ts'
import { storage } from '../engine/index.ts'
import { common, fw } from '../framework/index.ts'
import { initLocalStorageData } from '../framework/localValues.ts'
import { fw_ruvo_NetMgr } from '../framework/NetMgr.ts'
import { testBackend } from '../framework/testBackend.ts'
import { GestureLock } from './debugTouch.ts'
import { devTools } from './devTools.ts'

const game = GameData.GetInstance()
const { showGameView } = MyConstans.msg
let log: string[]

beforeEach(() => {
  startAnew()
  log = listen()
})

const press = (words: string, written = '') => devTools.find(tool => tool.words === words)!.use(written)
const run = () => [game.getChallengeLevels()[0], game.getChallengeStartLevels(), game.getChallengePlayLevels()]

test.each([
  ['the code', '>..>.>.>.>.', 1],
  ['a wrong one, then the code', '>.>.>>>>>.>.>.>.>.>.', 1],
  ['taps alone', '.........', 0],
  ['three taps in a row start anew', '>.>.>...>.>.', 0],
  ['too short a swipe', '>.>.>.>.-.', 0],
])('the panel and %s', (_, moves, opened) => {
  const open = vi.fn()
  const lock = new GestureLock('>.>.>.>.>', open)
  for (const move of moves)
    if (move === '.') lock.tap()
    else lock.leave({ x: 0, y: 0 }, { x: move === '>' ? 250 : 249, y: 100 })
  expect(open).toHaveBeenCalledTimes(opened)
})

test('jumps to a level by its place and by its number', () => {
  const [first, , third] = chapterRows[1]![1]
  press('跳转顺序', '5')
  expect(run()).toEqual([first, 3, 4])
  press('跳转顺序', String(getLevelsLen()))
  expect(run()[2]).toBe(getLevelsLen() - 1)
  press('跳转开发', String(third))
  expect(run()).toEqual([first, 3, 5])
  expect(log).toEqual([showGameView, showGameView, showGameView])
  for (const wrong of ['', '0', '1.5', 'x', '9999']) press('跳转顺序', wrong)
  press('跳转开发')
  press('跳转开发', '9999')
  expect(log.slice(3)).toEqual([...Array(5).fill('请输入对应的顺序关卡'), '请输入对应的开发关卡', '开发关卡ID异常'])
})

test('gives and takes keys', () => {
  press('添加钥匙')
  expect(game.getKeyCount()).toBeGreaterThan(999)
  press('钥匙清零')
  expect(game.getKeyCount()).toBe(0)
})

test('gives students, opens the classroom, and forgets the player until the next start', () => {
  press('获得学生', '3')
  press('获得学生', '3')
  press('获得学生', 'x')
  expect(log.filter(words => words === '已获得')).toHaveLength(1)
  press('解锁教室')
  expect(isUnlocked('class')).toBe(true)
  expect(game.getPassLevel()).toBe(20)
  expect(StudentData.GetInstance().checkGetStudentById(3)).toBe(true)
  storage.set('of another page', 'stays')
  common.sceneMgr!.showChoosePanel = panel => panel.yesCB?.()
  press('清空数据')
  press('添加钥匙')
  expect([storage.get('teacher_gameData'), storage.get('of another page')]).toEqual([null, 'stays'])
})

test.each([
  ['it is gone', { data: { is_success: true } }, ['清除服务器存档成功，建议多清几次，然后重启游戏']],
  ['it is still there', { data: { is_success: false } }, []],
  ['the backend fails', 503, []],
])('deletes the copy at the backend, and says so only if that is true: %s', async (_, answer, toasts) => {
  const warnings = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const backend = await testBackend(() => answer)
  fw.net = new fw_ruvo_NetMgr({ backend: backend.address })
  fw.lsd = initLocalStorageData()
  fw.bb.bms_token.value = 'secret'
  await press('后台清档')
  expect(backend.requests).toMatchObject([{ method: 'GET', fields: { token: 'secret' } }])
  expect(log).toEqual(toasts)
  expect(warnings.mock.calls.join()).not.toContain('secret')
  warnings.mockRestore()
  backend.close()
})
