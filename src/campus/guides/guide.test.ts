import { expect, test } from 'vitest'
import { GameData, MyConstans } from '../../data/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { part, testScreen, words } from '../../popups/testing.ts'
import { uiPath } from '../../shell/uiPath.ts'
import guideLevel from '../views/guide_level.ts'
import mainButtons from '../views/main_buttons.ts'

const { guideLevelView, main_buttons } = uiPath.uiName

test("the home's guide lights its button, and a tap there begins a lesson and ends the guide", async () => {
  const screen = testScreen()
  const buttons = await screen.open(main_buttons, mainButtons)
  const guide = await screen.open(guideLevelView, guideLevel)
  const lit = () => part(guide, 'nodeContainer').children.map(copy => [words(copy), copy.height])
  expect(lit()).toEqual([['开始上课', 120]])
  // Cards are resized like this when the page gets taller, and lower again.
  for (const height of [200, 120]) {
    part(buttons, 'nodeStart').height = height
    screen.stage.step()
    expect(lit()).toEqual([['开始上课', height]])
  }
  let lessons = 0
  gameEvents.on(MyConstans.msg.showClassroomView, () => lessons++)
  screen.tap(part(buttons, 'nodeStart'))
  screen.stage.skip(0.1)
  expect(lessons).toBe(1)
  expect(screen.isOpen(guideLevelView)).toBe(false)
})

test("the home's guide also leads back to the chapter in turn", async () => {
  const screen = testScreen({ teacher_gameData: { modelInfo: { default: 7 } } })
  await screen.open(main_buttons, mainButtons)
  screen.tap(part(await screen.open(guideLevelView, guideLevel), 'btnRun'))
  screen.stage.skip(0.1)
  expect(screen.log).toContain(MyConstans.msg.showGameView)
  expect(GameData.GetInstance().getChallengePlayLevels()).toBe(7)
  expect(screen.isOpen(guideLevelView)).toBe(false)
})

test('a guide waits for its screen, keeps nobody from anything meanwhile, and counts as seen at its end', async () => {
  const screen = testScreen()
  const guide = await screen.open(guideLevelView, guideLevel)
  const isSeen = () => GameData.GetInstance().getGuideData().includes('start')
  screen.stage.skip(30)
  gameEvents.emit(MyConstans.msg.nextGuide)
  expect(screen.isOpen(guideLevelView)).toBe(true)
  expect(part(guide, 'nodeMask').active).toBe(false)
  expect(isSeen()).toBe(false)
  const buttons = await screen.open(main_buttons, mainButtons)
  expect(part(guide, 'nodeMask').active).toBe(true)
  expect(isSeen()).toBe(false)
  screen.tap(part(buttons, 'nodeStart'))
  expect(isSeen()).toBe(true)
})
