import { beforeAll, expect, test } from 'vitest'
import { usedArt } from './art/index.ts'
import { headArt } from './art/people/names.ts'
import { startRun } from './data/index.ts'
import type { Node } from './engine/index.ts'
import { gameEvents } from './framework/index.ts'
import { levelFiles } from './levels/files.ts'
import { loadLevel } from './levels/index.ts'
import { testScreen } from './popups/testing.ts'
import { UIManage } from './shell/UIManage.ts'
import { uiPath, type ViewMethods, type ViewPath } from './shell/uiPath.ts'
import type { OpenView, ViewFile } from './shell/view.ts'

const files = import.meta.glob<{ default: ViewFile }>('./*/views/*.ts')
const paths = Object.values(uiPath.uiName).flatMap(path => {
  const file = Object.keys(files).find(name => name.endsWith(`/views/${path.split('/').pop()}.ts`))
  return file ? [[path, file] as const] : []
})

const noop = () => {}
const progress = { teacher_gameData: { keyCount: 50, modelInfo: { default: 7 } } }
const buttonsIn = (node: Node): Node[] =>
  node.active ? [...(node.button ? [node] : []), ...node.children.flatMap(buttonsIn)] : []

/** For views that show nothing without data: the call that gives them some. */
const given: { [Path in keyof ViewMethods]: (view: OpenView<Path>) => void } = {
  'splash/loading': view => view.cover(),
  'common/flyGoldView': view => view.initData([1], [{ x: 375, y: 600 }], [5]),
  'level/level_student_reward': view => view.initData(4),
  'main/main_getStudentView': view => view.initData(2, true),
  'main/main_getTeacherView': view => view.initData(2, true),
  'classroom/classroom_getCourseView': view => view.initData(2, true),
  'main/main_studentApplyView': view => view.initData(1),
  'menu/menu_taskView': view => view.showDaily(),
  'popup/popup_back': view => view.init([headArt('moli')]),
  'popup/popup_tips': view => view.hintPaid(),
  'popup/popup_reward': view => view.init('[1,2],[3,5]'),
  'popup/popup_otherModeButtonByLevel': view => view.init(view.node),
  'popup/popup_otherModeButtonByMain': view => view.init(view.node),
  'popup/popup_addLove': view => view.initData(true),
  'popup/popup_unlockModeView': view => view.init('newYear'),
  'popup/popup_unlockArchives': view => view.init(true),
  'popup/popup_archivesList': view => view.init(true),
  'classroom/classroom_pictureQuestionView': view => view.setOnlyShowPicture(),
  'popup/popup_answerSpecial': view => view.init(noop, noop, noop),
  'popup/popup_answerWrongResume': view => view.init(noop, noop, noop),
}
const give = (path: ViewPath) => (given as { [path: string]: ((view: unknown) => void) | undefined })[path]

/** A new screen, and a function that opens the view on it. */
async function screenFor(path: ViewPath, file: string, saved?: typeof progress) {
  const { default: view } = await files[file]!()
  const screen = testScreen(saved)
  startRun(1)
  return { screen, open: () => screen.open(path, view, give(path)) }
}

test('each view file has its path', () => {
  const nameless = Object.keys(files).filter(file => !paths.some(([, named]) => named === file))
  expect(nameless, 'shell/uiPath.ts names the path of each').toEqual([])
})

test('views bear the names of their files, save for two whose names were given', async () => {
  const others: string[] = []
  for (const [path, file] of paths) {
    const { name } = (await files[file]!()).default
    if (name !== path.split('/').pop()) others.push(name)
  }
  expect(others, 'view(…) begins with the name of its file').toEqual(['level_view', 'splash_loading'])
})

/** Views that may send the same analytics events, since they lead to the same thing. */
const together = [
  ['popup_addLove', 'popup_addLove2'],
  ['game_assets', 'classroomView', 'classroom_finishView'],
  ['game_success', 'game_finish'],
  ['main_teacherNode', 'classroom_finishView'],
]

test('a copied view has analytics events of its own', () => {
  const texts = import.meta.glob<string>('./*/views/*.ts', { query: '?raw', import: 'default', eager: true })
  const users: Record<string, string[]> = {}
  for (const [file, text] of Object.entries(texts))
    for (const event of new Set(text.match(/\b[a-z_]*btn\d+(?=')/g)))
      (users[event] ??= []).push(file.split('/').pop()!.slice(0, -3))
  const copied = Object.entries(users)
    .filter(([, names]) => names.length > 1 && !together.some(some => names.every(name => some.includes(name))))
    .map(([event, names]) => `${event}: ${names.join(', ')}`)
  expect(copied, 'two views send the same event: give the new one another, which stands in no list').toEqual([])
})

// The build includes only the pictures that views and levels mention while their files load: so all are loaded first.
beforeAll(async () => {
  await Promise.all(Object.values(files).map(load => load()))
  await Promise.allSettled([...levelFiles.keys()].map(loadLevel))
})

test.each(paths)('%s survives random taps, and shows no picture that a release lacks', async (path, file) => {
  const { screen, open } = await screenFor(path, file, progress)
  const mentioned = new Set(usedArt.keys())
  let seed = 7
  const random = (below: number) => (seed = (seed * 16807) % 2147483647) % below
  for (let i = 0; i < 60; i++) {
    if (!screen.isOpen(path)) await open()
    const buttons = buttonsIn(screen.stage.top)
    if (buttons.length > 0 && random(2)) screen.tap(buttons[random(buttons.length)]!)
    else for (const phase of ['start', 'end'] as const) screen.stage.touch(phase, 1, random(750), random(1334))
    screen.stage.skip(0.5)
    if (screen.videos.length > 0 && random(2)) screen.endVideo()
  }
  expect([...usedArt.keys()].filter(art => !mentioned.has(art))).toEqual([])
})

test('each popup closes by the button at its corner', async () => {
  const stay: string[] = []
  for (const [path, file] of paths) {
    const { screen, open } = await screenFor(path, file)
    const button = (await open()).find('nodeContent/nodeClose')
    if (!button) continue
    screen.tap(button)
    if (screen.isOpen(path)) stay.push(path)
  }
  expect(stay, 'the rules of a popup begin with popup(v, n), which lets its nodeClose close it').toEqual([])
})

/** Views that are always destroyed when they close: so they are never hidden and shown again. */
const single = ['level/level_student_reward', 'classroom/classroomInitView', 'game/game_finish', 'popup/popup_unlockModeView']

/** Counts the timers, actions and touch listeners of a node and all its children. */
const busy = ({ children, timers, running, touchListeners }: Node): number =>
  children.reduce((sum, child) => sum + busy(child), timers.length + running.length + touchListeners.length)

test.each(paths.filter(([path]) => !single.includes(path)))(
  '%s opens again without anything running or listening twice',
  async (path, file) => {
    const { open } = await screenFor(path, file, progress)
    const { listeners } = gameEvents as unknown as { listeners: Map<string, unknown[]> }
    const counts: number[] = []
    for (let i = 0; i < 4; i++) {
      const parts = busy(await open())
      counts.push(parts + [...listeners.values()].flat().length)
      UIManage.GetInstance().hideUI(path)
    }
    // Some views begin something more when they first open.
    const [, second, , last] = counts
    const advice = `${counts} run and listen at its openings: v.onHide(…) has to stop what v.onShow(…) begins`
    expect(last, advice).toBeLessThanOrEqual(second!)
  },
)
