/** The classroom: its ground, and the screens that take turns on it. All of them come with it, so that none can be missing later. */
import { artOfFigure } from '../../art/people/skeleton.ts'
import { ground, wavyTop } from '../../art/ui/index.ts'
import { ClassroomData, MyConstans, StudentData } from '../../data/index.ts'
import { fillQuestionBanks } from '../../data/questions/index.ts'
import { AudioManager } from '../../framework/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import { characters } from '../../popups/newCharacter.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { waitForArt } from '../../shell/waitForArt.ts'
import { bookMedals, classMedals } from '../classMedals.ts'
import checkPictureQuestion from './classroom_checkPictureQuestionView.ts'
import chooseCourse from './classroom_chooseCourseView.ts'
import finish from './classroom_finishView.ts'
import gamesBeforeClass from './classroom_gamesBeforeClassView.ts'
import levelGame from './classroom_levelGameView.ts'
import offLine from './classroom_offLineView.ts'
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
  [views.offLineView]: offLine,
  [views.popupAnswerSpecial]: answerSpecial,
  [views.popupAnswerWrongResume]: answerWrongResume,
}
uiManage.addLoaders(Object.fromEntries(Object.entries(screens).map(([path, file]) => [path, async () => ({ default: file })])))

const room = view('classroomInitView', { '#ground': ground('list'), '#wave': wavyTop() }, v => {
  const classroom = ClassroomData.GetInstance()
  fillQuestionBanks()
  v.hear(classMedals.add, bookMedals)
  v.hear(classMedals.take, (count: number) => bookMedals(-count))

  /** The new screen opens first: nobody is left in an empty room. */
  function turnTo(path: ViewPath, ...others: ViewPath[]) {
    // One that is still on its way is not wanted any more.
    for (const other of others) if (!uiManage.nodeOf(other)) uiManage.hideUI(other)
    uiManage.showUI(path, v.node, () => {
      for (const other of others) uiManage.gotoDestroyUI(other)
    })
  }
  const showCourses = () => turnTo(views.classroom_chooseCourseView, views.classroomView, views.classroom_gamesBeforeClassView)
  v.hear(msg.showChooseCourseView, showCourses)
  v.hear(msg.showGameBeforeClassView, () => turnTo(views.classroom_gamesBeforeClassView, views.classroom_chooseCourseView))

  v.hear(msg.showOffLineView, () => {
    if (!RootCtl.GetInstance().showOffLineViewFlag) uiManage.showUI(views.offLineView, v.node)
  })

  let isBeginning = false
  /** Makers may ask for a kind of question. */
  v.hear(msg.beginShowClassroomView, async (kind?: number) => {
    if (isBeginning) return
    if (!classroom.beginLesson(kind)) {
      v.showTipsUI('暂无题库，敬请期待！')
      showCourses()
      return
    }
    isBeginning = true
    const levels = classroom.getCurTopicLevels()
    for (const level of levels) void chapterLevels.take(level).catch(() => {})
    const pupils = StudentData.GetInstance().getStudentSeatIndexArr()
    const figures = pupils.flatMap(id => characters.student.figures[id - 1] ?? [])
    await waitForArt([...classroom.getCurTopicPictures(), ...figures.flatMap(artOfFigure)])
    isBeginning = false
    if (!v.node.gone) turnTo(views.classroomView, views.classroom_chooseCourseView, views.classroom_gamesBeforeClassView)
  })
  v.hear(msg.showClassroomPictureQuestionView, (onlyPicture = false) =>
    uiManage.showUI(views.classroom_pictureQuestionView, v.node, view => view.setOnlyShowPicture(onlyPicture)),
  )
  v.node.attach({
    start() {
      AudioManager.PlayBGM('a_homeBg')
      showCourses()
    },
    onDestroy() {
      for (const path of [
        views.classroom_chooseCourseView,
        views.classroomView,
        views.classroom_gamesBeforeClassView,
        views.offLineView,
      ])
        uiManage.gotoDestroyUI(path)
    },
  })
})

export default { ...room, art: [...room.art, ...chooseCourse.art] }
