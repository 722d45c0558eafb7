import { expect, test, vi } from 'vitest'
import { ClassroomData, MyConstans } from '../../data/index.ts'
import { fillQuestionBanks } from '../../data/questions/index.ts'
import { classroom } from '../../data/records.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { part, testScreen } from '../../popups/testing.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { classroomState, type LessonView } from '../classroomState.ts'
import { topicKind } from '../kinds.ts'
import { askButtons } from './askButtons.ts'
import { offerOffLineIncome } from './classroom_offLineView.ts'

const { msg } = MyConstans
const { classroomInitView, offLineView } = uiPath.uiName

test('the time away from the class pays once, twice as much after a video', async () => {
  const screen = testScreen()
  await screen.open(classroomInitView, view('room', {}, offerOffLineIncome))
  classroom.vo.offLineSecond = 30_000
  gameEvents.emit(msg.showOffLineView)
  await vi.waitFor(() => expect(screen.isOpen(offLineView)).toBe(true))
  screen.stage.skip(1)
  screen.tap(part(screen.stage.top, 'btnVideoGet'))
  screen.endVideo()
  screen.tap(part(screen.stage.top, 'btnGet'))
  screen.stage.skip(2)
  expect(screen.log.filter(line => line.startsWith('获得'))).toEqual(['获得120.00K金币'])
  expect(screen.isOpen(offLineView)).toBe(false)
})

test.each([
  [topicKind.chooseWord, 'btnAsk', 20, ['btn061', 'checkAllDone']],
  [topicKind.checkJudgePicture, 'btnAcceptAsk', 20, ['showCheckPictureQuestionView']],
  [topicKind.checkJudgePicture, 'btnAcceptAsk', 0, [msg.showNotEnoughLoveView]],
] as const)('a topic of kind %i begins by %s, with %i hearts', (kind, name, loveCount, wanted) => {
  const { stage, tap, log } = testScreen({ teacher_gameData: { loveCount } })
  fillQuestionBanks()
  ClassroomData.GetInstance().setTopicIdArr(kind)
  const steps = new Proxy({}, { get: (_, step: string) => () => void log.push(step) })
  classroomState.setClassrooView(steps as LessonView)
  vi.spyOn(statsCtl, 'sendMsg').mockImplementation(event => void log.push(event))
  tap(part(askButtons.open(stage.top), name))
  expect(log).toEqual(wanted)
})
