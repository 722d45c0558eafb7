/** The pupil who asks: "学生：小唐" on a small plate, and his head; hidden if no pupil was picked. */
import { BADGE } from '../art/palette.ts'
import { headArt } from '../art/people/names.ts'
import { box, pic, picture, text } from '../art/scene.ts'
import { Cfg } from '../data/index.ts'
import { backOut, fadeIn, moveBy, type Node, wait } from '../engine/index.ts'
import { RootCtl } from '../shell/RootCtl.ts'

export const namePlate = (x: number, y: number) =>
  box(x, y, 230, 44, { fill: BADGE, round: 22, children: { lbStudentName: text('学生：', 0, 0, 28, { outlineWidth: 0 }) } })

/** Small enough to leave room for the lesson's name beside it on low screens. */
const HEAD = 128
const heads = Cfg.Student.rows.map(({ who }) => picture(headArt(who, 'smile'), HEAD))
/** The pupil's head, which looks over the upper edge of the sheet that is drawn after it. */
export const pupilHead = (x: number, y: number) => pic(headArt('xiaohong'), x, y, HEAD, { hidden: true })

export function showPupilHead(node: Node) {
  const head = heads[RootCtl.GetInstance().curClassroomClickStudentInfo.id - 1]
  node.active = !!head
  if (!head) return
  node.show(head)
  // The sheet that hides him is still rising: until it is there, his head would float before the blackboard.
  node.set({ y: node.y - HEAD, opacity: 0 })
  node.run(wait(0.3), fadeIn(0.05), moveBy(0, HEAD, 0.25, backOut))
}

export function showPupilName(label: Node) {
  const { id } = RootCtl.GetInstance().curClassroomClickStudentInfo
  const name = Cfg.Student.get(id)?.name
  label.parent!.active = id !== -1
  if (name) label.text = `学生：${name}`
}
