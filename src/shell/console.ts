/** Development builds only: the running game as `game` in the browser's console, and addresses that open a level or view. */
import { ClassroomData, GameData, MyConstans, questionBanks, startRun } from '../data/index.ts'
import { classroom } from '../data/records.ts'
import { consoleTools } from '../engine/draw/console.ts'
import type { GameView } from '../engine/draw/gameView.ts'
import type { Stage } from '../engine/index.ts'
import { common, fw, gameEvents } from '../framework/index.ts'
import { playAnyLevel } from './levelJumps.ts'
import { UIManage } from './UIManage.ts'
import { uiPath, type ViewPath } from './uiPath.ts'

const uiManage = UIManage.GetInstance()
const { gameView, classroom_chooseCourseView, mainView, classroomInitView } = uiPath.uiName
const { msg } = MyConstans

export function exposeGame(screen: GameView) {
  const game = {
    ...consoleTools(screen),
    fw,
    common,
    events: gameEvents,
    views: uiPath.uiName,
    /** Opens a view that no button leads to. */
    open: (path: ViewPath) => uiManage.showUI(path, screen.stage.top),
  }
  Object.assign(globalThis, { game })
}

/** The events that open screens in the place of the chapter list. */
const screenEvents: Partial<Record<ViewPath, typeof msg.showMainView | typeof msg.showClassroomView>> = {
  [mainView]: msg.showMainView,
  [classroomInitView]: msg.showClassroomView,
}

/** Opens the view that `?view=popup/popup_unlockModeView&value=newYear` names; the folder `popup/` may be left out. */
function openView(name: string, value: string | null, { top }: Stage) {
  const path = Object.values(uiPath.uiName).find(one => `/${one}`.endsWith(`/${name}`))
  if (!path) throw new Error(`There is no view ${name}: src/shell/uiPath.ts names them all`)
  const screenEvent = screenEvents[path]
  if (screenEvent) return gameEvents.emit(screenEvent)
  // Some screens show the chapter being played, so there must be one.
  if (GameData.GetInstance().getChallengeLevels().length === 0) startRun(0)
  uiManage.showUI(path, top, view => {
    const { init, initData = init } = view as { [method in 'init' | 'initData']?: (value: unknown) => void }
    if (value !== null) initData?.(Number.isNaN(Number(value)) ? value : Number(value))
  })
}

/** Makes the next lesson of this kind begin with the question that has `words` anywhere in its row. */
function beginWith(words: string, course: number, kind: number) {
  const { coursePlayModel } = classroom.vo
  coursePlayModel[course] = (coursePlayModel[course] ?? []).filter(played => played !== kind)
  const rows = (questionBanks[kind - 1]?.rows ?? []).filter(({ courseId }) => courseId === course)
  const wanted = rows.find(row => JSON.stringify(row).includes(words))
  if (!wanted) throw new Error(`No question of course ${course}, kind ${kind} has the words "${words}"`)
  for (const row of rows) if (row.fix === 1) delete row.fix
  wanted.fix = 1
}

/** Gives the lesson `4.8`: course and kind. `4.8-1` has two kinds; `3.3.向日葵` begins with the question that has this word. */
function openLesson(lesson: string, stage: Stage) {
  const [course, kinds = '', words] = lesson.split('.')
  const [kind, ...others] = kinds.split('-').map(Number)
  if (!course || !kind) return
  gameEvents.emit(msg.showClassroomView)
  whenShown(stage, classroom_chooseCourseView, () => {
    ClassroomData.GetInstance().setCurCourseId(Number(course))
    if (words) beginWith(words, Number(course), kind)
    gameEvents.emit(msg.beginShowClassroomView, kind, ...others)
  })
}

function openLevel(level: number, stage: Stage) {
  playAnyLevel(level)
  whenShown(stage, gameView, () => gameEvents.emit(msg.matchFinish))
}

/** Opens what the page's address names: `?level=1147`, `?lesson=4.8` or `?view=game/game_success`. */
export function followAddress({ stage }: GameView) {
  const params = new URLSearchParams(location.search)
  const view = params.get('view')
  const lesson = params.get('lesson')
  const level = params.get('level')
  const game = GameData.GetInstance()
  // The first guide would take the first touch and begin the first chapter.
  if (location.search) game.setGuideData([...new Set([...game.getGuideData(), 'first'])])
  if (view) openView(view, params.get('value'), stage)
  if (lesson) openLesson(lesson, stage)
  if (level) openLevel(Number(level), stage)
}

function whenShown({ top }: Stage, path: ViewPath, then: () => void) {
  const stopWaiting = top.every(0.1, () => {
    if (!uiManage.nodeOf(path)) return
    stopWaiting()
    then()
  })
}
