/** The warm-up before the very first lesson: the blackboard has to be wiped. */
import { INK } from '../../art/palette.ts'
import { area, group, person, text, wideDrawing } from '../../art/scene.ts'
import { button, ribbon } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, ClassroomData, MyConstans } from '../../data/index.ts'
import type { Node } from '../../engine/index.ts'
import { column } from '../../engine/ui/column.ts'
import { gameEvents } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { wayBack } from '../part.ts'
import { cleanBlackBoard } from '../parts/classroom_cleanBlackBoard.ts'

const { msg } = MyConstans

/** The board stays in the middle; on taller screens the two pupils below it grow. */
const PUPILS = 354
const rows = column({ title: { height: 380, grow: 1 }, board: { height: 600 }, pupils: { height: PUPILS, grow: 1 } })
const onFloor = (node: Node) => {
  const { x, scaleX: side } = node
  rows.place('pupils', (node, { top, height }) => {
    const more = height - PUPILS
    const size = 1 + Math.min(0.35, more / 800)
    // Keeps the pupils' raised hands on the screen.
    node.set({ x: x * (1.25 - size / 4), y: top - 173 - more * 0.7, scaleX: side * size, scaleY: size })
  })(node)
}

const screen = view(
  'classroom_gamesBeforeClassView',
  {
    '#floor': wideDrawing(
      [
        { box: [-375, -1400, 750, 1000], fill: '#cfe8de' },
        { box: [-375, -400, 750, 30], fill: '#efc98c' },
      ],
      0,
      0,
      [0, 0],
    ),
    '#left': person('xiaohong', { pose: 'cheer' }, -226, 0, 250, { setUp: onFloor }),
    '#right': person('doudou', { pose: 'wave' }, 226, 0, 250, { scaleX: -1, setUp: onFloor }),
    '#head': group(0, 0, {
      setUp: rows.place('title', (node, { bottom, height }) => node.set({ y: bottom + (height - 380) * 0.3 })),
      children: {
        '#title': ribbon('课前小游戏', 0, 165, { width: 380, size: 50 }),
        lbName: text('语文', 0, 83, 44, { colour: INK }),
      },
    }),
    gameParentNode: area(0, 0, 0, 0),
    btnBegin: button('开始答题', 0, -540, { width: 400, height: 120, size: 56, hidden: true }),
    btnClose: wayBack(),
  },
  (v, n) => {
    const course = ClassroomData.GetInstance().getCurCourseId()
    const row = Cfg.Course.get(course)
    if (row) {
      n.lbName.text = row.name
      const hasGame = course === ClassroomConstans.courseId.yuWen
      n.btnBegin.active = !hasGame
      if (hasGame) cleanBlackBoard.open(n.gameParentNode)
    }
    v.click(n.btnBegin, () => gameEvents.emit(msg.beginShowClassroomView))
    v.click(n.btnClose, () => {
      gameEvents.emit(msg.showChooseCourseView)
      v.close()
    })
  },
)

export default { ...screen, art: [...screen.art, ...cleanBlackBoard.art] }
