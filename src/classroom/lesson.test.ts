/** Lessons played by taps: what answers pay and cost, whatever is tapped meanwhile. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Cfg, ClassroomData, GameData, MyConstans, StudentData, takeNewerRecords } from '../data/index.ts'
import { restart } from '../data/testing.ts'
import { build, type Node, pictures, random, Stage, storage, type Vec } from '../engine/index.ts'
import { common, fw, gameEvents } from '../framework/index.ts'
import { chapterLevels } from '../levels/chapterLevels.ts'
import { deskPupil, PUPIL, pupilAt } from '../popups/deskPupil.ts'
import { part, testScreen } from '../popups/testing.ts'
import { RootCtl } from '../shell/RootCtl.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../shell/uiPath.ts'
import { SPECIAL } from './judging.ts'
import { comesToDesk, currentKind, currentRow, topicKind } from './kinds.ts'
import room from './views/classroomInitView.ts'

/** Timeout in milliseconds: views and levels load slowly on a busy machine. */
const TIMEOUT = 30_000

const { uiName } = uiPath
const { msg } = MyConstans
const uiManage = UIManage.GetInstance()
const game = GameData.GetInstance()
const classroom = ClassroomData.GetInstance()
const CHINESE = 1
const { medal: price, medalRight: prize } = Cfg.Course.get(CHINESE)!

beforeEach(() => {
  for (const method of ['info', 'warn', 'log'] as const) vi.spyOn(console, method).mockImplementation(() => {})
})
afterEach(() => {
  vi.restoreAllMocks()
  pictures.plug({ load: () => true, unload() {} })
})

const seats = [1, 2, 3, 4, 5, 6]
const texts = (node: Node): string => [node.text, ...node.children.map(texts)].join('')
const names = (node: Node): string[] => [node.name, ...node.children.flatMap(names)]
const shown = (path: ViewPath) => uiManage.nodeOf(path)

/** The classroom, with its list of courses. */
async function enter(loveCount = 20) {
  const screen = testScreen({
    teacher_gameData: { loveCount, medalCount: 50, modelInfo: { default: 60, class: 1 } },
    teacher_studentData: {
      getStudentList: Object.fromEntries(seats.map((id, seatIndex) => [id, { seatIndex }])),
      studentSeatIndexArr: seats,
    },
  })
  const root = await screen.open(uiName.classroomInitView, room)
  await vi.waitFor(() => expect(shown(uiName.classroom_chooseCourseView)).toBeTruthy(), TIMEOUT)
  return { ...screen, root }
}

/** Waits until the lesson is open. */
async function lessonOf({ stage, tap }: ReturnType<typeof testScreen>) {
  await vi.waitFor(() => expect(shown(uiName.classroomView)).toBeTruthy(), TIMEOUT)
  stage.skip(2)
  const lesson = shown(uiName.classroomView)!
  // In some kinds of lessons no pupil answers from his desk.
  const desks = (comesToDesk(currentKind()) ? [] : ['back', 'front']).flatMap(row =>
    [0, 1, 2].map(i => ({ desk: part(lesson, `${row}Desks${i}`), bubble: part(lesson, `${row}Bubbles${i}`) })),
  )
  return {
    lesson,
    desks,
    /** Picks a pupil who says the right answer, or another one. */
    pick(isRight: boolean) {
      const { answer } = currentRow()!
      const { desk } = desks.find(({ bubble }) => bubble.active && (texts(bubble).replace('\n', '') === answer) === isRight)!
      tap(desk)
      return desk
    },
    counts: () => [game.getLoveCount(), game.getMedalCount()],
  }
}

/** A lesson with one kind of question, or with a topic for each of several, in the first course that has them. */
async function begin(kinds: number | number[], loveCount = 20) {
  const screen = await enter(loveCount)
  const topics = [kinds].flat()
  const asks = (course: number) => {
    classroom.setCurCourseId(course)
    return topics.every(kind => classroom.setTopicIdArr(kind))
  }
  Cfg.Course.rows.some(({ id }) => asks(id))
  gameEvents.emit(msg.beginShowClassroomView, ...topics)
  return { ...screen, ...(await lessonOf(screen)) }
}

test('answers pay and cost once each, and the finish pays once on top', async () => {
  const { pick, stage, tap, counts } = await begin(1)
  tap(pick(true))
  expect(counts()).toEqual([20, 50 + prize])
  stage.skip(3)
  pick(false)
  expect(counts()).toEqual([19, 50 + prize - price])
  stage.skip(4)
  pick(true)
  stage.skip(4)
  const earned = 2 * prize - price
  expect(counts()).toEqual([19, 50 + earned])

  await vi.waitFor(() => expect(shown(uiName.classroom_finishView)).toBeTruthy(), TIMEOUT)
  const collect = part(shown(uiName.classroom_finishView)!, 'btnGet')
  for (const _ of [1, 2, 3]) {
    tap(collect)
    stage.skip(1.1)
  }
  expect(counts()).toEqual([19, 50 + 2 * earned])
  expect([!!shown(uiName.classroom_chooseCourseView), !!shown(uiName.classroomView)]).toEqual([true, false])
})

test('where a host covers the left edge, the way back, the hearts and the medals stand beside it, one after the other', async () => {
  vi.spyOn(fw, 'can').mockImplementation(ability => ability === 'coverLeftEdge')
  const { lesson } = await begin(1)
  const sides = ['btnBack', 'labelLove', 'lbMedal'].flatMap(name => {
    const node = part(lesson, name)
    const { x, width } = node.ownBox
    return [x, x + width].map(side => node.toWorld({ x: side, y: 0 }).x)
  })
  const covered = 95
  expect([covered, ...sides]).toEqual([covered, ...sides].sort((a, b) => a - b))
})

test('medals are booked at the tap; their count follows them to the counter, and none outlives the lesson', async () => {
  const { lesson, pick, stage, tap, counts } = await begin(1)
  const seen = () => [texts(part(lesson, 'lbMedal')), names(stage.top).filter(name => name === 'reward').length]
  pick(true)
  expect([counts()[1], ...seen()]).toEqual([50 + prize, '0', prize])
  stage.skip(1)
  expect(seen()).toEqual([String(prize), 0])
  stage.skip(2.5)
  pick(true)
  tap(part(lesson, 'btnBack'))
  expect(counts()[1]).toBe(50 + 2 * prize)
  expect(seen()[1]).toBe(0)
})

test('while a picture is asked about, the board does not show the last answer, and the way back stays in reach', async () => {
  const { lesson, pick, stage, tap } = await begin(topicKind.choosePicture)
  const board = part(lesson, 'questionParentNode')
  const begins = () => {
    tap(part(shown(uiName.classroom_pictureQuestionView)!, 'btnBeginAsk'))
    stage.skip(1.5)
  }
  begins()
  pick(true)
  expect(board.visible).toBe(true)
  stage.skip(4)
  expect(board.visible).toBe(false)
  begins()
  expect(board.visible).toBe(true)
  tap(part(lesson, 'imgPicture'))
  stage.skip(1)
  expect(shown(uiName.classroom_pictureQuestionView)).toBeTruthy()
  tap(part(lesson, 'btnBack'))
  expect(!!shown(uiName.classroom_chooseCourseView)).toBe(true)
  expect(lesson.removed).toBe(true)
})

test.each([
  [topicKind.checkPop, topicKind.choosePicture],
  [topicKind.choosePicture, topicKind.checkPop],
  [topicKind.checkJudgePicture, topicKind.chooseWord2],
])('a lesson goes on from a topic of kind %i to one of kind %i, and ends after it', async (...kinds) => {
  const screen = await begin(kinds)
  const { lesson, stage, tap, counts } = screen

  async function answer(kind: number) {
    const row = currentRow()!
    const { desks, pick } = await lessonOf(screen)
    if (kind === topicKind.checkPop) {
      gameEvents.emit('game_success1')
      gameEvents.emit('game_success2')
    } else if (kind === topicKind.checkJudgePicture) {
      tap(part(shown(uiName.classroom_checkPictureQuestionView)!, row.answer === '1' ? 'btnRight' : 'btnWrong'))
    } else if (kind === topicKind.choosePicture) {
      tap(part(shown(uiName.classroom_pictureQuestionView)!, 'btnBeginAsk'))
      stage.skip(1.5)
      pick(true)
    } else {
      tap(desks.find(({ bubble }) => bubble.active)!.bubble)
      stage.skip(2)
      const options = [0, 1, 2].map(i => part(lesson, `optionNodes${i}`))
      tap(options.find(option => texts(option) === row.answer)!)
    }
    stage.skip(4)
  }

  for (const kind of kinds) {
    const stands = ['pupil', 'backDesks0', 'imgQuestionBg', 'imgSelectHint'].map(name => names(lesson).includes(name))
    expect(stands).toEqual(comesToDesk(kind) ? [true, false, false, false] : [false, true, true, true])
    for (const _ of 'abc') await answer(kind)
    await vi.waitFor(() => expect(shown(uiName.classroom_finishView)).toBeTruthy(), TIMEOUT)
    tap(part(shown(uiName.classroom_finishView)!, 'btnGet'))
    stage.skip(4)
  }
  expect(counts()).toEqual([20, 50 + 12 * prize])
  expect(!!shown(uiName.classroom_chooseCourseView)).toBe(true)
  expect(lesson.removed).toBe(true)
})

test('who judges pupils by what they say judges right', async () => {
  const { lesson, desks, stage, tap, counts } = await begin(topicKind.judgeWord)
  const chance = vi.spyOn(random, 'next')
  for (const isRight of [true, false]) {
    chance.mockReturnValue(isRight ? 0 : 0.99)
    const { bubble } = desks.find(({ bubble }) => bubble.active)!
    tap(bubble)
    stage.skip(2)
    expect(texts(bubble).replace('\n', '') === currentRow()!.answer).toBe(isRight)
    tap(part(lesson, isRight ? 'btnRight' : 'btnWrong'))
    stage.skip(4)
  }
  expect(counts()).toEqual([20, 50 + 2 * prize])
})

test('who taps as the pupils begin to speak has not read what they say', async () => {
  const { pick, stage, desks, counts } = await begin(1)
  pick(true)
  const speaks = () => desks.some(({ bubble }) => bubble.active)
  stage.skip(4, () => !speaks())
  stage.skip(4, speaks)
  const before = counts()
  pick(false)
  expect(counts()).toEqual(before)
  stage.skip(0.3)
  pick(false)
  expect(counts()).toEqual(before)
  stage.skip(0.3)
  pick(false)
  expect(counts()).not.toEqual(before)
})

test('a finger that lay on a pupil before, or strokes over her, answers nothing; a tap that slips does', async () => {
  const { pick, stage, desks, counts } = await begin(1)
  const speaks = () => desks.some(({ bubble }) => bubble.active)
  const finger = (phase: 'start' | 'move' | 'end', desk: number, x = 0) => {
    const point = desks[desk]!.desk.toWorld({ x, y: PUPIL * 0.6 })
    stage.touch(phase, desk, point.x, point.y)
    stage.step()
  }
  pick(true)
  stage.skip(4, () => !speaks())
  for (const i of seats.keys()) finger('start', i)
  stage.skip(4, speaks)
  stage.skip(1)
  const before = counts()
  for (const i of seats.keys()) finger('end', i)
  for (const i of seats.keys()) {
    finger('start', i)
    finger('move', i, 180)
    finger('move', i)
    finger('end', i)
  }
  expect(counts()).toEqual(before)
  const speaker = desks.findIndex(({ bubble }) => bubble.active)
  finger('start', speaker, 100)
  finger('move', speaker, 130)
  finger('end', speaker, 130)
  expect(counts()).not.toEqual(before)
})

test('what a lesson offers at its end outlasts a reload, and is paid once, also beside a second tab', async () => {
  const screen = await begin(1)
  const { pick, stage, tap, counts } = screen
  for (const _ of 'ab') {
    pick(true)
    stage.skip(4)
  }
  pick(true)
  const { offeredMedals, classHourCount } = JSON.parse(storage.get('teacher_classroomData')!)
  expect(Object.values(offeredMedals)).toEqual([3 * prize])
  expect(classHourCount).toBe(1)
  stage.skip(4)
  await vi.waitFor(() => expect(shown(uiName.classroom_finishView)).toBeTruthy(), TIMEOUT)
  const finish = shown(uiName.classroom_finishView)!
  restart()
  for (const isFirst of [true, false]) {
    const node = room.open(screen.root)
    stage.skip(1)
    expect(counts()).toEqual([20, 50 + 6 * prize])
    expect(texts(node).includes(`上节课的奖章+${3 * prize}`)).toBe(isFirst)
    node.remove()
  }
  tap(part(finish, 'btnGet'))
  stage.skip(1)
  expect(counts()).toEqual([20, 50 + 6 * prize])
})

test('who leaves after a mistake has paid for it; after a restart the lesson is gone, and all else is there', async () => {
  const { pick, tap, lesson, counts } = await begin(1)
  pick(false)
  tap(part(lesson, 'btnBack'))
  expect([!!shown(uiName.classroom_chooseCourseView), !!shown(uiName.classroomView)]).toEqual([true, false])
  restart()
  expect(counts()).toEqual([19, 50 - price])
  expect(classroom.getCurTopicTitleInfo()).toBeUndefined()
})

test('a lesson comes whole: who goes back while it loads has lost nothing, and its finish follows at once', async () => {
  const screen = await enter()
  const { root, stage, tap } = screen
  let arrive = () => {}
  const line = () => {
    pictures.dropUnused()
    const arrival = new Promise<boolean>(resolve => {
      arrive = () => resolve(true)
    })
    const fetched = new Set<string>()
    pictures.plug({
      load(name) {
        if (fetched.has(name)) throw new Error(`${name} is fetched twice`)
        fetched.add(name)
        return arrival
      },
      unload() {},
      weight: () => 0.1,
    })
  }
  const course = () => part(shown(uiName.classroom_chooseCourseView)!, 'first0')
  const now = () => [!!shown(uiName.classroomView), storage.get('teacher_classroomData'), classroom.getCoursePlayTime(CHINESE)]
  const before = now()

  line()
  for (const _ of 'abc') {
    tap(course())
    stage.skip(2)
  }
  expect(now()).toEqual(before)
  tap(part(root, 'btnBack'))
  arrive()
  await new Promise(resolve => setTimeout(resolve, 50))
  expect(now()).toEqual(before)
  expect(root.part('cover').active).toBe(false)

  line()
  arrive()
  tap(course())
  const { pick } = await lessonOf(screen)
  expect(now()).toEqual([true, expect.stringContaining('coursePlayTime'), 1])
  line()
  for (const _ of 'abc') {
    pick(true)
    stage.skip(4)
  }
  await new Promise(resolve => setTimeout(resolve, 50))
  expect(!!shown(uiName.classroom_finishView)).toBe(true)
  uiManage.showUI(uiName.flyGoldView, stage.top)
  expect(!!shown(uiName.flyGoldView), 'its medals can fly at once').toBe(true)
})

test.each([1, 2, 3, 4, 5, 6, 7])(
  'questions of kind %i: a finger on a pupil or on his words picks him, not who sits behind',
  async kind => {
    const { desks, stage, tap } = await begin(kind)
    const popup = shown(uiName.classroom_pictureQuestionView)
    if (popup) tap(part(popup, 'btnBeginAsk'))
    stage.skip(1)
    // Emitted once for each seat, so that all hands are up.
    for (const _ of seats) gameEvents.emit(msg.classroomStudentHandsUp)
    gameEvents.emit(msg.classroomStudentAnswer)
    const seatOf = (point: Vec) => desks.findIndex(({ desk, bubble }) => [desk, bubble].includes(stage.hit(point)!))
    for (const height of [1334, 1667]) {
      stage.resize(height)
      stage.skip(1)
      for (const [seat, { desk, bubble }] of desks.entries()) {
        const { x, y, width, height } = bubble.ownBox
        const words = [0.05, 0.5, 0.95].flatMap(across => [0.1, 0.9].map(up => ({ x: x + width * across, y: y + height * up })))
        const face = desk.toWorld({ x: 0, y: PUPIL * 0.6 })
        expect([...words.map(point => bubble.toWorld(point)), face].map(seatOf)).toEqual(Array(7).fill(seat))
      }
    }
    tap(desks[3]!.bubble)
    expect(RootCtl.GetInstance().curClassroomClickStudentInfo).toEqual({ id: seats[3], seatIndex: 3 })
  },
)

test("a pupil who brings a level to the teacher's desk looks over its sheet, whole or with his head alone", async () => {
  const { lesson, stage } = await begin(topicKind.checkPop)
  await vi.waitFor(() => expect(shown(uiName.classroom_levelGameView)).toBeTruthy(), TIMEOUT)
  stage.skip(1)
  const [pupil, head] = [part(lesson, 'pupil'), part(shown(uiName.classroom_levelGameView)!, 'pupilHead')]
  const seen = [1334, 1667, 1334].map(height => {
    stage.resize(height)
    return [pupil.active, head.active && head.visible]
  })
  expect(seen).toEqual([
    [false, true],
    [true, false],
    [false, true],
  ])
  gameEvents.emit(msg.classroomAnswerRight, prize)
  expect(pupil.active).toBe(true)
})

test("nobody is seen at the teacher's desk and at her own, not even for a frame", async () => {
  const { lesson } = await begin(topicKind.checkPop)
  gameEvents.emit(msg.classroomNextCheckLevel)
  const desks = ['backRow', 'frontRow'].flatMap(row => [0, 1, 2].map(i => part(lesson, `${row}${i}`)))
  expect(desks.map(desk => part(desk, '#chair').active)).toEqual([false, true, false, false, false, false])
})

test('a chair stands at the desk of a pupil until his pictures have come', async () => {
  let arrive = () => {}
  const coming = new Promise<true>(resolve => {
    arrive = () => resolve(true)
  })
  pictures.plug({ load: () => coming, unload() {} })
  const { desk } = build({ desk: deskPupil(0, 0) }, new Stage().top)
  pupilAt(desk).seat(9)
  expect(part(desk, '#chair').active).toBe(true)
  arrive()
  await vi.waitFor(() => expect(part(desk, '#chair').active).toBe(false))
  expect(part(desk, '#figure').children).toHaveLength(1)
})

test.each([2, 3, 4, 6, 7, 8, 9, 10])('questions of kind %i: the way back can be tapped over their sheet', async kind => {
  const { lesson, desks, stage, tap } = await begin(kind)
  const asker = desks.find(({ bubble }) => bubble.active)
  if (asker) tap(asker.bubble)
  stage.skip(3)
  tap(part(lesson, 'btnBack'))
  expect([!!shown(uiName.classroom_chooseCourseView), !!shown(uiName.classroomView)]).toEqual([true, false])
})

test('a level that is solved pays, whatever is tapped before its mark appears', async () => {
  const { lesson, stage, tap, counts } = await begin(topicKind.checkPop)
  await vi.waitFor(() => expect(shown(uiName.classroom_levelGameView)).toBeTruthy(), TIMEOUT)
  stage.skip(1)
  const sheet = shown(uiName.classroom_levelGameView)!
  const open = vi.spyOn(chapterLevels.atHand(currentRow()!.levelId)!, 'open')
  tap(part(sheet, 'btnAgain'))
  const { level } = open.mock.results[0]!.value
  level.onRight = () => level.after(1, () => level.playRightAction())
  level.solve()
  for (const button of [part(sheet, 'btnSkip'), part(lesson, 'btnBack')]) tap(button)
  stage.skip(5)
  expect([lesson.removed, ...counts()]).toEqual([false, 20, 50 + prize])
})

test('one video rings the right answer: the other hint has nothing more to sell', async () => {
  const { lesson, desks, stage, tap, videos, endVideo, counts } = await begin(2)
  tap(desks.find(({ bubble }) => bubble.active)!.bubble)
  stage.skip(2)
  const rings = () => ['optionNodes0', 'optionNodes1', 'optionNodes2'].filter(name => part(part(lesson, name), '#prompt').active)
  expect(rings()).toHaveLength(0)
  tap(part(lesson, 'btnPrompt'))
  endVideo()
  for (const hint of ['btnGetAnswer', 'btnPrompt']) {
    stage.skip(2)
    tap(part(lesson, hint))
  }
  expect([rings().length, videos.length]).toEqual([1, 0])

  // If the player leaves right after a right answer, he still gets its medals first.
  tap(part(lesson, rings()[0]!))
  tap(part(lesson, 'btnBack'))
  stage.skip(1)
  expect(lesson.activeInTree).toBe(true)
  expect(counts()).toEqual([20, 50 + prize])
})

test('the guide lights the first book where it stands', async () => {
  const { stage } = await enter()
  const courses = shown(uiName.classroom_chooseCourseView)!
  const place = (name: string) => {
    const book = part(courses, name)
    return { ...book.toWorld(), height: book.height }
  }
  for (const height of [1334, 1667]) {
    stage.resize(height)
    stage.skip(0.1)
    expect(place('classroom_chooseCourseItem')).toEqual(place('first0'))
  }
})

test('without hearts nobody answers, and nothing is booked', async () => {
  const { pick, log, counts } = await begin(1, 0)
  pick(false)
  pick(true)
  expect(counts()).toEqual([0, 50])
  expect(log.filter(event => event === msg.showNotEnoughLoveView)).toEqual([msg.showNotEnoughLoveView, msg.showNotEnoughLoveView])
})

test('the first mistake of a lesson can be made good by a video, where the backend wants it', async () => {
  const { pick, stage, tap, endVideo, counts } = await begin(1)
  common.lauchConfig = { ErrorPop: 1 }
  pick(false)
  stage.skip(1)
  await vi.waitFor(() => expect(shown(uiName.popupAnswerWrongResume)).toBeTruthy(), TIMEOUT)
  stage.skip(3)
  expect(counts()).toEqual([19, 50])
  tap(part(shown(uiName.popupAnswerWrongResume)!, 'nodeGet'))
  endVideo()
  expect(counts()).toEqual([19, 50 + prize])
  stage.skip(3)
  pick(false)
  stage.skip(3)
  expect(counts()).toEqual([18, 50 + prize - price])
  expect(!!shown(uiName.popupAnswerWrongResume)).toBe(false)
})

test('after a mistake that was made good the old answers are gone before the next question', async () => {
  const { lesson, desks, stage, tap, endVideo, counts } = await begin(topicKind.chooseWord2)
  common.lauchConfig = { ErrorPop: 1 }
  tap(desks.find(({ bubble }) => bubble.active)!.bubble)
  stage.skip(2)
  const options = [0, 1, 2].map(i => part(lesson, `optionNodes${i}`))
  tap(options.find(option => texts(option) !== currentRow()!.answer)!)
  stage.skip(1)
  await vi.waitFor(() => expect(shown(uiName.popupAnswerWrongResume)).toBeTruthy(), TIMEOUT)
  stage.skip(3)
  tap(part(shown(uiName.popupAnswerWrongResume)!, 'nodeGet'))
  endVideo()
  expect(counts()).toEqual([19, 50 + prize])
  expect(options.some(option => option.activeInTree)).toBe(false)
})

test.each([
  ['is taken', 'nodeGet', [true, true], 2 * prize + SPECIAL],
  ['is taken and answered wrong', 'nodeGet', [false, true], prize - price],
  ['is declined', 'nodeCancel', [true, true], 2 * prize],
] as const)('before every third lesson a first question worth more is offered; it %s', async (_, button, answers, earned) => {
  const screen = await enter()
  const { stage, tap, videos, endVideo } = screen
  common.lauchConfig = { SpecialTopic: 1 }
  for (const _ of 'abc') classroom.addSomeDoneCourseCount(CHINESE)
  classroom.setCurCourseId(CHINESE)
  gameEvents.emit(msg.beginShowClassroomView, topicKind.chooseWord)
  const { pick, counts } = await lessonOf(screen)
  await vi.waitFor(() => expect(shown(uiName.popupAnswerSpecial)).toBeTruthy(), TIMEOUT)
  stage.skip(2)
  tap(part(shown(uiName.popupAnswerSpecial)!, button))
  if (videos.length) endVideo()
  for (const isRight of answers) {
    stage.skip(4)
    pick(isRight)
  }
  expect(counts()[1]).toBe(50 + earned)
})

test('who comes to class before his chapters have brought pupils finds three of them', async () => {
  const { open } = testScreen()
  await open(uiName.classroomInitView, room)
  await vi.waitFor(() => expect(shown(uiName.classroom_chooseCourseView)).toBeTruthy(), TIMEOUT)
  expect(StudentData.GetInstance().getStudentSeatIndexArr()).toEqual([3, 4, 5, -1, -1, -1])
})

test('videos on the shelf open a course', async () => {
  const { stage, tap, endVideo } = await enter()
  const owned = [...'ab'].map(() => {
    stage.skip(1)
    tap(part(shown(uiName.classroom_chooseCourseView)!, 'first4'))
    endVideo()
    return classroom.checkGetCourseById(6)
  })
  expect(owned).toEqual([false, true])
})

test('nobody watches a video for a pupil whom another tab has won meanwhile', async () => {
  const { stage, tap, videos } = await enter()
  common.lauchConfig = { isGetRoleShowVideo: 1 }
  StudentData.GetInstance().saveData()
  const there = JSON.parse(storage.get('teacher_studentData')!)
  there.getStudentList[7] = { seatIndex: -1 }
  storage.set('teacher_studentData', JSON.stringify(there))
  takeNewerRecords()
  stage.skip(1)
  tap(part(shown(uiName.classroom_chooseCourseView)!, 'btnNew'))
  expect(videos).toHaveLength(0)
})

test('videos on the button among the courses bring the next pupil, with his popup', async () => {
  const { log, stage, tap, endVideo } = await enter()
  common.lauchConfig = { isGetRoleShowVideo: 1 }
  for (const _ of 'ab') {
    stage.skip(1)
    tap(part(shown(uiName.classroom_chooseCourseView)!, 'btnNew'))
    endVideo()
  }
  expect(log).toContain('teacher_showGetStudentView 7 true true')
})
