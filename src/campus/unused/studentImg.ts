/** A pupil on a day's card of the sign-in panel, for days that reward with one. None does yet. */
import { headArt } from '../../art/people/names.ts'
import { area, picture, text } from '../../art/scene.ts'
import { Cfg } from '../../data/index.ts'
import type { Node } from '../../engine/index.ts'
import { MyAnimationTool } from '../../shell/MyAnimationTool.ts'

const FACE = 96

export const studentArea = (x: number, y: number) =>
  area(x, y, FACE, FACE + 36, {
    hidden: true,
    children: { '#face': area(0, 18, FACE, FACE), '#caption': text('特长生', 0, -FACE / 2, 26) },
  })

export function setStudentImg(studentNode: Node, student: number) {
  const pupil = Cfg.Student.get(student)
  if (!pupil) return
  studentNode.part('#face').show(picture(headArt(pupil.who), FACE))
  studentNode.stop()
  studentNode.set({ active: true, angle: 0 })
  MyAnimationTool.shakeAnimation(studentNode)
}
