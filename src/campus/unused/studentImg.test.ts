import { expect, test } from 'vitest'
import { build, Stage } from '../../engine/index.ts'
import { setStudentImg, studentArea } from './studentImg.ts'

test('a day shows the pupil with whom it rewards, and nobody whom the class does not know', () => {
  const stage = new Stage()
  const { studentNode } = build({ studentNode: studentArea(0, 0) }, stage.top)
  setStudentImg(studentNode, 99)
  expect(studentNode.active).toBe(false)
  setStudentImg(studentNode, 2)
  stage.skip(0.06)
  expect(studentNode.active).toBe(true)
  expect(studentNode.angle !== 0).toBe(true)
  expect(studentNode.part('#face').look).toMatchObject({ kind: 'picture' })
})
