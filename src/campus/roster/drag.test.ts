import { beforeEach, expect, test } from 'vitest'
import { GameData, StudentData } from '../../data/index.ts'
import type { Node, Vec } from '../../engine/index.ts'
import { part, testScreen } from '../../popups/testing.ts'
import { uiPath } from '../../shell/uiPath.ts'
import rosterView from '../views/main_studentListView.ts'

const seats = () => StudentData.GetInstance().getStudentSeatIndexArr()
/** Pupils 3 to 6 have desks, pupil 1 has none. The cards of these five come first, sorted by pupil id. */
const saved = {
  teacher_studentData: {
    getStudentList: { 1: { seatIndex: -1 }, ...Object.fromEntries([3, 4, 5, 6].map((id, seatIndex) => [id, { seatIndex }])) },
    studentSeatIndexArr: [3, 4, 5, 6, -1, -1],
  },
}

let screen: ReturnType<typeof testScreen>
let room: Node
const card = (i: number) => part(room, 'myPageView').children[0]!.children[i]!
const desk = (i: number) => part(room, `desks${i}`)
const middle = (node: Node) => node.toWorld({ x: 0, y: node.anchorY ? 0 : node.height / 2 })

const drag = (from: Node, to: Node) => dragBetween(middle(from), middle(to))
function dragBetween(a: Vec, b: Vec, finger = 1) {
  screen.stage.touch('start', finger, a.x, a.y)
  screen.stage.step()
  for (const fraction of [0.5, 1]) {
    screen.stage.touch('move', finger, a.x + (b.x - a.x) * fraction, a.y + (b.y - a.y) * fraction)
    screen.stage.step()
  }
  screen.stage.touch('end', finger, b.x, b.y)
  screen.stage.skip(0.5)
}

beforeEach(async () => {
  screen = testScreen(saved)
  room = await screen.open(uiPath.uiName.main_studentListView, rosterView)
})

test('pupils are dragged from cards and desks; a tap and any other drop change nothing', () => {
  screen.tap(card(0))
  expect(part(room, 'ghost').active).toBe(false)
  drag(card(0), part(room, 'btnClose'))
  drag(card(0), card(1))
  expect(part(room, 'ghost').active).toBe(false)
  expect(seats()).toEqual([3, 4, 5, 6, -1, -1])
  drag(card(0), desk(4))
  expect(seats()).toEqual([3, 4, 5, 6, 1, -1])
  drag(desk(4), desk(0))
  drag(card(1), desk(5))
  expect(seats()).toEqual([1, 4, 5, 6, -1, 3])
  drag(desk(1), part(room, '#caption'))
  expect(seats()).toEqual([1, -1, 5, 6, -1, 3])
})

test('who is held by his feet lands at the desk under the finger; the pill on a locked card is part of it', () => {
  dragBetween(desk(0).toWorld({ x: 0, y: 20 }), desk(4).toWorld({ x: 0, y: 200 }))
  expect(seats()).toEqual([-1, 4, 5, 6, 3, -1])

  const pills = [0, 1, 2, 3, 4, 5].map(i => part(card(i), 'videoNode'))
  const pill = pills.find(({ active }) => active)!
  const upper = pill.toWorld({ x: 0, y: 15 })
  for (const phase of ['start', 'end'] as const) {
    screen.stage.touch(phase, 1, upper.x, upper.y)
    screen.stage.step()
  }
  screen.endVideo()
  expect(part(pill, '#words').text).toBe('领取1/3')
})

test('a pupil for medals costs them once', () => {
  const game = GameData.GetInstance()
  game.addMedalCount(600)
  screen.tap(part(room, 'btnRight'))
  for (const _ of 'abc') {
    screen.stage.skip(1)
    screen.tap(part(room, 'page2').children[2]!)
  }
  expect(game.getMedalCount()).toBe(300)
  expect(StudentData.GetInstance().checkGetStudentById(9)).toBe(true)
})
