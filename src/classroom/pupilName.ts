/** Whose question it is: "学生：小唐", on a small plate; nothing where nobody was picked. */
import { BADGE } from '../art/palette.ts'
import { box, text } from '../art/scene.ts'
import { Cfg } from '../data/index.ts'
import type { Node } from '../engine/index.ts'
import { RootCtl } from '../shell/RootCtl.ts'

export const namePlate = (x: number, y: number) =>
  box(x, y, 230, 44, { fill: BADGE, round: 22 }, { lbStudentName: text('学生：', 0, 0, 28, { outlineWidth: 0 }) })

export function showPupilName(label: Node) {
  const { id } = RootCtl.GetInstance().curClassroomClickStudentInfo
  const name = Cfg.Student.get(id)?.name
  label.parent!.active = id !== -1
  if (name) label.text = `学生：${name}`
}
