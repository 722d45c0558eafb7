/** The classroom: a background, and the screens that take turns on it. They are loaded together, so that none fails later. */
import { group, text } from '../../art/scene.ts'
import { ground, popIn, spinner, toast, wavyTop } from '../../art/ui/index.ts'
import { ClassroomData, MyConstans } from '../../data/index.ts'
import { fillQuestionBanks } from '../../data/questions/index.ts'
import { environment } from '../../engine/environment.ts'
import { build, fadeOut, type NodesOf, removeSelf, wait } from '../../engine/index.ts'
import { AudioManager } from '../../framework/index.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { type OpenView, view } from '../../shell/view.ts'
import flyingMedals from '../../shell/views/flyGoldView.ts'
import { bookMedals, medalEvents } from '../classMedals.ts'
import { loadLesson, prefetchLesson } from '../lessonFiles.ts'
import { wayBack, withBoard } from '../part.ts'
import checkPictureQuestion from './classroom_checkPictureQuestionView.ts'
import chooseCourse from './classroom_chooseCourseView.ts'
import finish from './classroom_finishView.ts'
import gamesBeforeClass from './classroom_gamesBeforeClassView.ts'
import levelGame from './classroom_levelGameView.ts'
import pictureQuestion from './classroom_pictureQuestionView.ts'
import lesson, { emptyRoom } from './classroomView.ts'
import answerSpecial from './popup_answerSpecial.ts'
import answerWrongResume from './popup_answerWrongResume.ts'

const { msg } = MyConstans
const views = uiPath.uiName
const uiManage = UIManage.GetInstance()
const classroom = ClassroomData.GetInstance()

const screens = {
  [views.classroomView]: lesson,
  [views.classroom_finishView]: finish,
  [views.flyGoldView]: flyingMedals,
  [views.classroom_chooseCourseView]: chooseCourse,
  [views.classroom_gamesBeforeClassView]: gamesBeforeClass,
  [views.classroom_levelGameView]: levelGame,
  [views.classroom_pictureQuestionView]: pictureQuestion,
  [views.classroom_checkPictureQuestionView]: checkPictureQuestion,
  [views.popupAnswerSpecial]: answerSpecial,
  [views.popupAnswerWrongResume]: answerWrongResume,
}
uiManage.addLoaders(Object.fromEntries(Object.entries(screens).map(([path, file]) => [path, async () => ({ default: file })])))

/** The screens of a lesson, and the list of courses after it. */
const lessonViews = [
  views.classroomView,
  views.classroom_pictureQuestionView,
  views.classroom_checkPictureQuestionView,
  views.classroom_levelGameView,
  views.classroom_finishView,
  views.flyGoldView,
  views.classroom_chooseCourseView,
] as const
const lessonArt = lessonViews.flatMap(path => screens[path].art)

/** Seconds for which the loading screen still lies over the classroom. */
const COVERED = 0.5

const scene = {
  '#ground': ground('list'),
  '#wave': wavyTop(),
  /** Covers the old screen until the new lesson is open. */
  cover: group(0, 0, {
    hidden: true,
    z: 100,
    children: {
      '#coverGround': ground('list'),
      '#coverWave': wavyTop(),
      ...emptyRoom,
      '#sign': group(0, 0, {
        setUp: withBoard,
        children: {
          '#spinner': spinner(0, 320),
          '#label': text('加载中...', 0, 215, 40, { colour: '#ffffff', outlineWidth: 0 }),
        },
      }),
      btnBack: wayBack(),
    },
  }),
}

class Classroom {
  /** The request for the lesson that is loading. Another lesson, or any other screen, replaces it. */
  private latestRequest?: object

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
  ) {
    v.listen(msg.showChooseCourseView, () => this.showCourses())
    v.click(n.btnBack, () => this.showCourses())
    v.listen(msg.showGameBeforeClassView, () => this.showWarmUp())
    v.listen(msg.beginShowClassroomView, (...kinds) => this.loadLesson(kinds))
  }

  /** Opens the new screen before the others close, so that there is always one. */
  private turnTo(path: ViewPath, others: readonly ViewPath[], opened: (view: OpenView) => void = () => {}) {
    this.latestRequest = undefined
    this.n.cover.active = false
    uiManage.showScreen(path, this.v.node, view => {
      opened(view)
      for (const other of others) uiManage.gotoDestroyUI(other)
    })
  }

  showCourses() {
    this.turnTo(views.classroom_chooseCourseView, [views.classroomView, views.classroom_gamesBeforeClassView])
  }

  private showWarmUp() {
    this.turnTo(views.classroom_gamesBeforeClassView, [views.classroom_chooseCourseView])
  }

  /** `release` frees what the lesson has loaded. */
  private showLesson(release: () => void) {
    const others = [views.classroom_chooseCourseView, views.classroom_gamesBeforeClassView]
    this.turnTo(views.classroomView, others, ({ node }) => {
      node.attach({ onDestroy: release })
      classroom.beginLesson()
    })
  }

  /** `kinds`: the kind of question in each topic of this lesson. Only developers choose them; players get one topic at random. */
  private async loadLesson(kinds: readonly number[]) {
    const { node } = this.v
    if (!classroom.setTopicIdArr(...kinds)) {
      this.v.showTipsUI('暂无题库，敬请期待！')
      return this.showCourses()
    }
    const request = {}
    this.latestRequest = request
    const isWanted = () => this.latestRequest === request && !node.removed
    this.n.cover.active = true
    uiManage.cancelPendingPopups()
    try {
      const [release] = await Promise.all([loadLesson(lessonArt), uiManage.prestrainLoadUI(lessonViews)])
      if (isWanted()) this.showLesson(release)
      else release()
    } catch (error) {
      if (!isWanted()) return
      console.warn('[classroomInitView]', error)
      await environment.reloadIfOutdated(true)
      if (!isWanted()) return
      uiManage.apologise()
      this.showCourses()
    }
  }
}

/** Within the lesson, whose way back then stays on top. */
function showQuestionPicture(v: baseComponent, onlyPicture = false) {
  const parent = uiManage.nodeOf(views.classroomView) ?? v.node
  uiManage.showUI(views.classroom_pictureQuestionView, parent, view => view.setOnlyShowPicture(onlyPicture))
}

/** Medals that were offered at the end of a lesson, and neither taken nor left there. */
function payOfferedMedals(v: baseComponent) {
  const medals = classroom.claimOfferedMedals()
  if (medals <= 0) return
  bookMedals(medals)
  v.node.after(COVERED, () => {
    const title = uiManage.nodeOf(views.classroom_chooseCourseView)?.part('#title')
    if (!title) return
    // Where other toasts stand, it would hide the rank of the class.
    const { note } = build({ note: toast(`上节课的奖章+${medals}`) }, title)
    popIn(note, wait(1.5), fadeOut(0.5), removeSelf)
  })
}

const room = view('classroomInitView', scene, (v, n) => {
  fillQuestionBanks()
  v.listen(medalEvents.add, bookMedals)
  v.listen(medalEvents.take, medals => bookMedals(-medals))
  v.listen(msg.showClassroomPictureQuestionView, onlyPicture => showQuestionPicture(v, onlyPicture))
  const screens = new Classroom(v, n)
  v.node.attach({
    start() {
      AudioManager.PlayBGM('a_homeBg')
      payOfferedMedals(v)
      screens.showCourses()
      void prefetchLesson(lessonArt)
    },
    onDestroy() {
      for (const path of [views.classroom_chooseCourseView, views.classroomView, views.classroom_gamesBeforeClassView])
        uiManage.gotoDestroyUI(path)
    },
  })
})

export default {
  ...room,
  get art() {
    return [...room.art, ...chooseCourse.art]
  },
}
