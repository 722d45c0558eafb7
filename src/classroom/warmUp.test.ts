/** The blackboard before the first lesson, wiped as children do it. */
import { beforeEach, expect, test, vi } from 'vitest'
import { MyConstans } from '../data/index.ts'
import { part, testScreen } from '../popups/testing.ts'
import { uiPath } from '../shell/uiPath.ts'
import warmUp from './views/classroom_gamesBeforeClassView.ts'

beforeEach(() => void vi.spyOn(console, 'info').mockImplementation(() => {}))

test('each stroke wipes where the finger is, and the lesson begins once most of the board is clean', async () => {
  const { stage, log, open } = testScreen()
  const board = part(await open(uiPath.uiName.classroom_gamesBeforeClassView, warmUp), 'nodeMask')
  const begun = () => log.includes(MyConstans.msg.beginShowClassroomView)
  const row = (height: number) => {
    for (const [phase, x] of [
      ['start', -300],
      ['move', 0],
      ['move', 300],
      ['end', 300],
    ] as const) {
      const point = board.toWorld({ x, y: height })
      stage.touch(phase, 1, point.x, point.y)
      stage.step()
    }
    stage.skip(2)
    return begun()
  }
  expect([110, 110, 110, 0, -110].map(row)).toEqual([false, false, false, false, true])
})
