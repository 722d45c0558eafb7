/** The classroom: a background, and the screens that take turns on it. They are loaded together, so that none fails later. */
import { group, text } from '../../art/scene.ts'
import { ground, spinner, wavyTop } from '../../art/ui/index.ts'
import { ClassroomData, MyConstans } from '../../data/index.ts'
import { fillQuestionBanks } from '../../data/questions/index.ts'
import { environment } from '../../engine/environment.ts'
import { AudioManager } from '../../framework/index.ts'
import { whenDownloadStalls } from '../../shell/stalledDownload.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { type OpenView, view } from '../../shell/view.ts'
import { bookMedals, medalEvents } from '../classMedals.ts'
import { loadLesson, prefetchLesson } from '../lessonFiles.ts'
import { wayBack } from '../part.ts'
import checkPictureQuestion from './classroom_checkPictureQuestionView.ts'
import chooseCourse from './classroom_chooseCourseView.ts'
import finish from './classroom_finishView.ts'
import gamesBeforeClass from './classroom_gamesBeforeClassView.ts'
import levelGame from './classroom_levelGameView.ts'
import pictureQuestion from './classroom_pictureQuestionView.ts'
import lesson from './classroomView.ts'
import answerSpecial from './popup_answerSpecial.ts'
import answerWrongResume from './popup_answerWrongResume.ts'

const { msg } = MyConstans
const views = uiPath.uiName
const uiManage = UIManage.GetInstance()

const screens = {
  [views.classroomView]: lesson,
  [views.classroom_finishView]: finish,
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
  views.classroom_chooseCourseView,
] as const
const lessonArt = lessonViews.flatMap(path => screens[path].art)

const scene = {
  '#ground': ground('list'),
  '#wave': wavyTop(),
  /** Covers the old screen until the new lesson is open. */
  cover: group(
    0,
    0,
    {
      '#coverGround': ground('list'),
      '#coverWave': wavyTop(),
      '#spinner': spinner(0, 70),
      '#label': text('加载中...', 0, -50, 40),
      btnBack: wayBack(),
    },
    { hidden: true, z: 100 },
  ),
}

const room = view('classroomInitView', scene, (v, n) => {
  const classroom = ClassroomData.GetInstance()
  fillQuestionBanks()
  v.listen(medalEvents.add, bookMedals)
  v.listen(medalEvents.take, (count: number) => bookMedals(-count))

  /** A token for the lesson that is loading. Another lesson, or any other screen, replaces it. */
  let coming: object | undefined

  /** Opens the new screen before the others close, so that there is always one. */
  function turnTo(path: ViewPath, others: ViewPath[], opened: (view: OpenView) => void = () => {}) {
    coming = undefined
    n.cover.active = false
    uiManage.showScreen(path, v.node, view => {
      opened(view)
      for (const other of others) uiManage.gotoDestroyUI(other)
    })
  }
  const showCourses = () => turnTo(views.classroom_chooseCourseView, [views.classroomView, views.classroom_gamesBeforeClassView])
  v.listen(msg.showChooseCourseView, showCourses)
  v.listen(msg.showGameBeforeClassView, () => turnTo(views.classroom_gamesBeforeClassView, [views.classroom_chooseCourseView]))
  v.click(n.btnBack, showCourses)

  /** `kinds`: the kind of question in each topic of this lesson. Only developers choose them; players get one topic at random. */
  v.listen(msg.beginShowClassroomView, async (...kinds: number[]) => {
    if (!classroom.setTopicIdArr(...kinds)) {
      v.showTipsUI('暂无题库，敬请期待！')
      showCourses()
      return
    }
    const wish = {}
    coming = wish
    n.cover.active = true
    uiManage.cancelPendingPopups()
    const fail = async (error?: unknown) => {
      stopWaiting()
      if (coming !== wish || v.node.gone) return
      console.warn('[classroomInitView]', error ?? 'The lesson takes too long')
      await environment.reloadIfOutdated(true)
      if (coming !== wish || v.node.gone) return
      v.showTipsUI('加载失败，请重试')
      showCourses()
    }
    const stopWaiting = whenDownloadStalls(v.node, fail)
    try {
      const [letGo] = await Promise.all([loadLesson(lessonArt), uiManage.prestrainLoadUI(lessonViews)])
      stopWaiting()
      if (coming !== wish || v.node.gone) return letGo()
      turnTo(views.classroomView, [views.classroom_chooseCourseView, views.classroom_gamesBeforeClassView], ({ node }) => {
        node.attach({ onDestroy: letGo })
        classroom.beginLesson()
      })
    } catch (error) {
      fail(error)
    }
  })
  v.listen(msg.showClassroomPictureQuestionView, (onlyPicture = false) =>
    uiManage.showUI(views.classroom_pictureQuestionView, v.node, view => view.setOnlyShowPicture(onlyPicture)),
  )
  v.node.attach({
    start() {
      AudioManager.PlayBGM('a_homeBg')
      const medals = classroom.claimOfferedMedals()
      if (medals > 0) {
        bookMedals(medals)
        v.showTipsUI(`上节课的奖章+${medals}`)
      }
      showCourses()
      void prefetchLesson(lessonArt)
    },
    onDestroy() {
      for (const path of [views.classroom_chooseCourseView, views.classroomView, views.classroom_gamesBeforeClassView])
        uiManage.gotoDestroyUI(path)
    },
  })
})

export default { ...room, art: [...room.art, ...chooseCourse.art] }
