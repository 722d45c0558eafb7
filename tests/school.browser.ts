/** The classroom and what belongs to it, as a player uses them: lessons, tasks, the daily sign-in, seats. */
import { afterAll, expect, it } from 'vitest'
import { questionBanks } from '../src/data/Cfg.ts'
import { fillQuestionBanks } from '../src/data/questions/index.ts'
import type { Vec } from '../src/engine/geometry.ts'
import type { Node } from '../src/engine/node.ts'
import { closeServer, type GamePage, openPage } from './browser.ts'

afterAll(closeServer)

const seats = [1, 2, 3, 4, 5]
/** A player who has finished the chapter that opens the classroom, and has taken all rewards. */
const saved = {
  teacher_gameData: {
    loveCount: 60,
    medalCount: 30,
    guide: ['first', 'levelClass'],
    modelInfo: { default: 30 },
    rewardInfo: { default: [-1, -1, -1, -1, -1, -1, 1] },
  },
  orvex_taskData: { achievementTaskDoneInfo: { 10: { count: 5, done: 2 } } },
  teacher_studentData: {
    getStudentList: Object.fromEntries(seats.map((id, seatIndex) => [id, { seatIndex }])),
    studentSeatIndexArr: [...seats, -1],
  },
}

const record = (game: GamePage, name: string) => game.page.evaluate(name => JSON.parse(localStorage.getItem(name)!), name)
const counts = async (game: GamePage) => {
  const { loveCount, medalCount } = await record(game, 'teacher_gameData')
  return { hearts: loveCount, medals: medalCount }
}
/** All words beneath a node that can be seen. */
const words = (game: GamePage, path: string) =>
  game.read(({ find }, path) => {
    const read = (node: Node): string => (node.active ? node.text + node.children.map(read).join('') : '')
    return read(find(path))
  }, path)

it('gives a lesson: a right answer pays, a wrong one costs, and a reload keeps both', async () => {
  fillQuestionBanks()
  const answers = Object.fromEntries(questionBanks[0]!.rows.map(({ title, answer }) => [title, answer]))
  const game = await openPage('/?lesson=1.1', { saved })
  const LESSON = 'classroomInitView/classroomView'

  async function answer(isRight: boolean) {
    const rightAnswer = async () => answers[(await words(game, `${LESSON}/questionParentNode`)).replace('\n', '')]
    await expect.poll(rightAnswer, { timeout: 20_000 }).toBeTruthy()
    await game.pass(1)
    const right = await rightAnswer()
    for (const i of seats.keys()) {
      const row = i < 3 ? 'back/back' : 'front/front'
      const said = (await words(game, `${LESSON}/seatParentNode/part/${row}Bubbles${i % 3}`)).replace('\n', '')
      if (said && (said === right) === isRight) return game.tap(`${LESSON}/seatParentNode/part/${row}Desks${i % 3}`)
    }
    throw new Error('Nobody says so')
  }

  await game.see(LESSON)
  await answer(true)
  await expect.poll(() => counts(game)).toEqual({ hearts: 60, medals: 35 })
  await game.pass(3)
  await answer(false)
  await expect.poll(() => counts(game)).toEqual({ hearts: 59, medals: 33 })

  await game.page.goto(game.page.url().replace(/\?.*/, ''))
  await game.see('level_view/level_assets')
  expect(await counts(game)).toEqual({ hearts: 59, medals: 33 })
  expect(await words(game, 'level_view/level_assets/nodeAssets/nodeLoveContainer/labelLove')).toBe('59')
  expect(game.complaints).toEqual([])
  await game.close()
}, 180_000)

it('claims a reward, signs in and changes a seat, and finds all of it after a reload', async () => {
  const game = await openPage('/', { saved })
  const [MENU, ROSTER] = ['level_view/menuView', 'main_studentListView']
  const press = async (path: string) => {
    await game.see(path)
    await game.pass(2)
    await game.tap(path)
  }
  await press(`${MENU}/nodeBtnMove`)
  await press(`${MENU}/nodeFeatures/btnAchievement`)
  await press(`menu_taskView/imgBg/achievementList/content/item/btnWaitGet`)
  await press(`menu_taskView/imgBg/btnClose`)
  await press(`${MENU}/nodeBtnMove`)
  await press(`${MENU}/nodeFeatures/btnSignIn`)
  await press(`menu_signInView/imgBg/signInNode/btnSignIn`)
  await press(`menu_signInView/imgBg/btnClose`)

  await press('level_view/level_buttons/nodeButtons/Button Class')
  await press('classroomInitView/classroom_chooseCourseView/btnStudent')
  await game.see(`${ROSTER}/desks0`)
  await game.pass(2)
  await game.drag(`${ROSTER}/desks0`, `${ROSTER}/desks5`)
  // The first card shows the pupil who has just been moved: from there he is dragged to another seat.
  await game.drag(`${ROSTER}/myPageView/page1/item`, `${ROSTER}/desks1`)
  await press(`${ROSTER}/btnClose`)

  await game.page.reload()
  await game.see(MENU)
  const { keyCount, loveCount, medalCount } = await record(game, 'teacher_gameData')
  const { studentSeatIndexArr } = await record(game, 'teacher_studentData')
  expect(keyCount).toBe(3)
  expect(loveCount).toBe(61)
  expect(medalCount).toBe(31)
  expect(studentSeatIndexArr).toEqual([-1, 1, 3, 4, 5, 2])
  await press(`${MENU}/nodeBtnMove`)
  await press(`${MENU}/nodeFeatures/btnSignIn`)
  await game.see(`menu_signInView/imgBg/signInDoneNode`)
  expect(game.complaints).toEqual([])
  await game.close()
}, 180_000)

it('finds beside the stage of a tablet the menu and the shade that are drawn there, and on bare ground nothing', async () => {
  const game = await openPage('/', { width: 768, height: 1024, saved })
  await game.see('level_view/menuView/nodeBtnMove')
  const { y } = await game.place('level_view/menuView/nodeBtnMove')
  const isMenuOpenAfter = async (tap: Vec) => {
    await game.page.touchscreen.tap(tap.x, tap.y)
    await game.pass(1)
    return game.read(({ find }) => find('level_view/menuView/nodeFeatures').active)
  }
  // On this page the stage reaches from x 96 to x 672.
  expect(await isMenuOpenAfter({ x: 85, y: y + 100 }), 'bare ground').toBe(false)
  expect(await isMenuOpenAfter({ x: 85, y }), 'the menu').toBe(true)
  expect(await isMenuOpenAfter({ x: 720, y: y + 300 }), 'the shade').toBe(false)
  const button = 'level_view/level_buttons/nodeButtons/Button Class'
  await game.page.mouse.move(400, (await game.place(button)).y)
  const isPressed = () =>
    game.read(({ skip, find }, button) => {
      skip(0.1)
      return find(button).isPressed
    }, button)
  await game.page.mouse.down()
  expect(await isPressed()).toBe(true)
  await game.page.mouse.move(720, 300)
  await game.page.mouse.up()
  expect(await isPressed()).toBe(false)
  await game.close()
}, 120_000)
