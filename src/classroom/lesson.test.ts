/** Lessons as a finger gives them: what answers pay and cost, whatever is tapped meanwhile. */
import { afterEach, expect, test, vi } from 'vitest'
import { ClassroomData, GameData, MyConstans, TaskData } from '../data/index.ts'
import { restart } from '../data/testing.ts'
import type { Node } from '../engine/index.ts'
import { gameEvents } from '../framework/index.ts'
import { part, testScreen, words } from '../popups/testing.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath } from '../shell/uiPath.ts'
import { currentRow } from './kinds.ts'
import room from './views/classroomInitView.ts'

const { uiName } = uiPath
const { msg } = MyConstans
const uiManage = UIManage.GetInstance()
const game = GameData.GetInstance()
const classroom = ClassroomData.GetInstance()
afterEach(() => void vi.restoreAllMocks())

async function begin(course: number, kind: number, saved: object = {}) {
  const screen = testScreen({
    teacher_gameData: { loveCount: 20, starCount: 0, modelInfo: { default: 60, class: 1 }, ...saved },
    teacher_studentData: { studentSeatIndexArr: [3, 4, 5, 1, 2, 6], studentIds: [1, 2, 3, 4, 5, 6] },
  })
  await screen.open(uiName.classroomInitView, room)
  classroom.setCurCourseId(course)
  gameEvents.emit(msg.beginShowClassroomView, kind)
  await new Promise(r => setTimeout(r, 4000))
  console.log(
    screen.heard,
    uiManage.awaited,
    screen.stage.top.children.map(c => [c.name, c.children.map(d => d.name)]),
  )
  await vi.waitFor(() => expect(uiManage.nodeOf(uiName.classroomView)).toBeTruthy(), 20_000)
  screen.stage.skip(2)
  const lesson = () => uiManage.nodeOf(uiName.classroomView)!
  const texts = (node: Node): string => [node.text, ...node.children.map(texts)].join('')
  return {
    ...screen,
    lesson,
    /** Picks a pupil who says the right answer, or another one. */
    pick(isRight: boolean) {
      const answer = currentRow()!.answer!
      const bubbles = lesson().find('seatParentNode')!
      const at = part(bubbles, 'desks')
      return [answer, isRight, at]
    },
    texts,
  }
}

test('x', async () => {
  const l = await begin(1, 1)
  const tree = (n: Node, d = 0): string =>
    `${' '.repeat(d)}${n.name}${n.active ? '' : ' (hidden)'} ${n.text}\n${d > 6 ? '' : n.children.map(c => tree(c, d + 1)).join('')}`
  console.log(tree(l.lesson().find('seatParentNode')!))
  console.log(currentRow(), game.getLoveCount(), game.getMedalCount(), TaskData, restart, words)
})
