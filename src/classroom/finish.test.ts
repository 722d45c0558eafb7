/** What the finish screen of a lesson pays. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Cfg, ClassroomData, GameData, MyConstans } from '../data/index.ts'
import { common, fw } from '../framework/index.ts'
import { part, testScreen } from '../popups/testing.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { bookMedals } from './classMedals.ts'
import finish from './views/classroom_finishView.ts'

const { classroom_finishView } = uiPath.uiName
const game = GameData.GetInstance()
const classroom = ClassroomData.GetInstance()
const EARNED = 6
let screen: ReturnType<typeof testScreen>

beforeEach(() => {
  for (const method of ['info', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {})
  screen = testScreen({ teacher_gameData: { loveCount: 10 } })
  classroom.addCurGetMedal(EARNED)
})
afterEach(() => void vi.restoreAllMocks())

test('a video doubles the medals, also for those who have left the screen by its end', async () => {
  common.lauchConfig = { isVideoSelect: 1 }
  screen.tap(part(await screen.open(classroom_finishView, finish), 'btnGet'))
  screen.endVideo()
  expect(screen.log).toContain(`${MyConstans.msg.addClassRoomExp} ${2 * EARNED}`)
  expect(classroom.claimOfferedMedals()).toBe(0)

  UIManage.GetInstance().destroyAllUI()
  classroom.resetData()
  classroom.addCurGetMedal(EARNED)
  screen.tap(part(await screen.open(classroom_finishView, finish), 'btnGet'))
  UIManage.GetInstance().destroyAllUI()
  screen.endVideo()
  expect(game.getMedalCount()).toBe(2 * EARNED)
  expect(classroom.claimOfferedMedals()).toBe(0)
})

test('a class of the highest rank still earns its teacher medals, and a slip costs no rank', () => {
  const ranks = Cfg.ClassRoomLevel.rows.map(({ medal }) => medal)
  const after = [ranks.at(-1)!, ranks[1]!].map((experience, i) => {
    classroom.setClassRoomExp(experience)
    bookMedals([5, -2][i]!)
    return [game.getMedalCount(), classroom.getClassRoomExp()]
  })
  expect(after).toEqual([
    [5, ranks.at(-1)],
    [3, ranks[1]],
  ])
})

test('hearts for a video come once, and a double tap for them takes no medals', async () => {
  const view = await screen.open(classroom_finishView, finish)
  screen.tap(part(view, 'btnVideo'))
  screen.endVideo()
  expect(game.getLoveCount()).toBe(30)
  expect(part(view, 'btnVideo').active).toBe(false)
  screen.tap(part(view, 'btnGet'))
  expect(classroom.claimOfferedMedals()).toBe(EARNED)
})

test('advertisements between lessons come as often as the backend says', async () => {
  common.lauchConfig = { CourseFullScreenAd: 3 }
  const show = vi.spyOn(fw.sdk, 'showInsertAd')
  const lessons: number[] = []
  for (let i = 0; i < 6; i++) {
    await screen.open(classroom_finishView, finish)
    if (show.mock.calls.length > lessons.length) lessons.push(classroom.getDoneCourseCount())
    UIManage.GetInstance().destroyAllUI()
  }
  expect(lessons).toEqual([3, 6])
})
