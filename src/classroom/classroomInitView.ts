/** The classroom: its ground, and the screens that take turns on it. All of them come with it, so that none can be missing later. */
import { ground, wavyTop } from '../art/ui/index.ts'
import { ClassroomData, MyConstans } from '../data/index.ts'
import { fillQuestionBanks } from '../data/questions/index.ts'
import { AudioManager, gameEvents } from '../framework/index.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../shell/uiPath.ts'
import { view } from '../shell/view.ts'
import { waitForArt } from '../shell/waitForArt.ts'
import { bookMedals, classMedals } from './classMedals.ts'
import answerSpecial from './views/popup_answerSpecial.ts'
import answerWrongResume from './views/popup_answerWrongResume.ts'
import checkPictureQuestion from './views/classroom_checkPictureQuestionView.ts'
import chooseCourse from './views/classroom_chooseCourseView.ts'
import finish from './views/classroom_finishView.ts'
import gamesBeforeClass from './views/classroom_gamesBeforeClassView.ts'
import levelGame from './views/classroom_levelGameView.ts'
import pictureQuestion from './views/classroom_pictureQuestionView.ts'
import lesson from './views/classroomView.ts'

const { msg } = MyConstans
const views = uiPath.uiName
const uiManage = UIManage.GetInstance()

const screens = [
  ...[lesson, finish, chooseCourse, gamesBeforeClass, levelGame],
  ...[pictureQuestion, checkPictureQuestion, answerSpecial, answerWrongResume],
]
void screens

const room = view('classroomInitView', { '#ground': ground('list'), '#wave': wavyTop() }, v => {
  const classroom = ClassroomData.GetInstance()
  fillQuestionBanks()
  v.hear(classMedals.add, bookMedals)
  v.hear(classMedals.take, (count: number) => bookMedals(-count))

  /** The new screen opens first: nobody is left in an empty room. */
  function turnTo(path: ViewPath, ...others: ViewPath[]) {
    uiManage.showUI(path, v.node, () => {
      for (const other of others) uiManage.gotoDestroyUI(other)
    })
  }
  const showCourses = () => turnTo(views.classroom_chooseCourseView, views.classroomView, views.classroom_gamesBeforeClassView)
  v.hear(msg.showChooseCourseView, showCourses)
  v.hear(msg.showGameBeforeClassView, () => turnTo(views.classroom_gamesBeforeClassView, views.classroom_chooseCourseView))

  let isBeginning = false
  v.hear(msg.beginShowClassroomView, async () => {
    if (isBeginning) return
    if (!classroom.beginLesson()) {
      v.showTipsUI('暂无题库，敬请期待！')
      showCourses()
      return
    }
    isBeginning = true
    await waitForArt(classroom.getCurTopicPictures())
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
      for (const path of [views.classroom_chooseCourseView, views.classroomView, views.classroom_gamesBeforeClassView])
        uiManage.gotoDestroyUI(path)
    },
  })
})

export default { ...room, art: [...room.art, ...chooseCourse.art] }
