/** A lesson: the blackboard with its teacher, the class, the panel for answers, and the bars above. */

import { breakingHeart } from '../../art/people/animatedEffects.ts'
import { useFigure } from '../../art/people/skeleton.ts'
import { area, group, person, pic, wideDrawing } from '../../art/scene.ts'
import { ClassroomData, MyConstans } from '../../data/index.ts'
import type { NodesOf } from '../../engine/index.ts'
import { chapterLevels } from '../../levels/chapterLevels.ts'
import { assetsBar, followAssets } from '../../popups/assetsBar.ts'
import { breakHearts } from '../../popups/breakHearts.ts'
import { atLeftEdge, besideHost } from '../../shell/hostEdge.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { classroomState } from '../classroomState.ts'
import { headTeacher, TEACHER_HEIGHT } from '../headTeacher.ts'
import { comesToDesk, currentKind } from '../kinds.ts'
import { leaveLesson } from '../leaving.ts'
import { Lesson } from '../lesson.ts'
import { wayBack, withBoard } from '../part.ts'
import { classLevel } from '../parts/classroom_classLevel.ts'
import { medalNode } from '../parts/classroom_medalNode.ts'
import { newStudentBtnNode } from '../parts/classroom_newStudentBtnNode.ts'
import { progressBarNode } from '../parts/classroom_progressBarNode.ts'
import { questionNode } from '../parts/classroom_questionNode.ts'
import { seatCheckNode } from '../parts/classroom_seatCheckNode.ts'
import { seatNode } from '../parts/classroom_seatNode.ts'
import { selectNode } from '../parts/classroom_selectNode.ts'
import { resultScene } from '../results.ts'

const views = uiPath.uiName
useFigure(breakingHeart, 70)
const progress = progressBarNode('inLesson')

const FLOOR = '#cfe8de'

/** The room without people: it also stands there while a lesson loads. */
export const emptyRoom = {
  '#floor': wideDrawing(
    [
      { box: [-375, -1400, 750, 1437], fill: FLOOR },
      { box: [-375, 37, 750, 62], fill: '#f9dfb4' },
      { box: [-375, 99, 750, 8], fill: '#efc98c' },
      ...[-50, -192, -344, -505, -667, -829].map(y => ({ box: [-375, y, 750, 4] as const, fill: '#bfdccf' })),
    ],
    0,
    0,
    [0, 0],
    { setUp: withBoard },
  ),
  '#board': pic('blackboard', 0, 269, 684, { setUp: withBoard }),
}

const scene = {
  ...emptyRoom,
  teacher: person('lin', { pose: 'point' }, 272, 200, TEACHER_HEIGHT, { scaleX: -1, setUp: withBoard }),
  questionParentNode: area(0, 0, 0, 0, { setUp: withBoard }),
  seatParentNode: area(0, 0, 0, 0),
  // Keeps clear of the button for new pupils, which hangs over the board on low screens.
  progressBarNode: area(-36, 438, 0, 0, { setUp: withBoard }),
  medalParentNode: area(78, 575, 0, 64, { setUp: atLeftEdge({ top: 60 }) }),
  game_assets: group(121, 0, { setUp: besideHost, children: assetsBar({ onlyShowLove: true, movesAside: false }) }),
  nodeClassLevel: area(44, 502, 0, 0, { setUp: atLeftEdge({ top: 165 }) }),
  newStudentBtnParentNode: area(270, 492, 0, 0, { hidden: true, setUp: atLeftEdge({ top: 158 }) }),
  btnBack: wayBack(),
  selectParentNode: area(0, 0, 0, 0),
  '#results': group(0, 0, { setUp: withBoard, children: resultScene() }),
}

/** Sets up the room for the topic's kind of questions. */
function loadNodeByTopicId(n: NodesOf<typeof scene>) {
  const staysSeated = !comesToDesk(currentKind())
  n.teacher.show(headTeacher().atBoard)
  n.teacher.active = staysSeated
  for (const holder of [n.seatParentNode, n.questionParentNode, n.selectParentNode]) holder.removeChildren()
  if (!staysSeated) {
    seatCheckNode.open(n.seatParentNode)
    return
  }
  seatNode.open(n.seatParentNode)
  questionNode.open(n.questionParentNode)
  selectNode.open(n.selectParentNode)
}

const lessonScreen = view('classroomView', scene, (v, n) => {
  const classroom = ClassroomData.GetInstance()
  followAssets(v, n, { events: { key: 'btn045', love: 'btn046' } })
  breakHearts(v, n.labelLove)
  const lesson = new Lesson(v, n)
  classroomState.setClassrooView(lesson)

  progress.open(n.progressBarNode)
  medalNode.open(n.medalParentNode)
  classLevel.open(n.nodeClassLevel)
  newStudentBtnNode.open(n.newStudentBtnParentNode)

  loadNodeByTopicId(n)
  v.listen(MyConstans.msg.classroomDoNextLesson, () => loadNodeByTopicId(n))
  v.node.attach({
    start: () => lesson.begin(),
    onDisable() {
      v.node.cancelTimers()
      classroom.resetData()
      for (const path of [views.classroom_finishView, views.classroom_checkPictureQuestionView])
        UIManage.GetInstance().gotoDestroyUI(path)
      classroomState.setClassrooView()
      chapterLevels.close()
    },
  })

  v.click(n.btnBack, leaveLesson)
})

const parts = [progress, medalNode, classLevel, newStudentBtnNode, seatNode, questionNode, selectNode, seatCheckNode]
export default { ...lessonScreen, art: [...lessonScreen.art, ...parts.flatMap(({ art }) => art)] }
