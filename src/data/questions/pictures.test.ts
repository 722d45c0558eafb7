import { expect, test } from 'vitest'
import { doodle } from '../../art/questions/doodles/index.ts'
import { oldCharacter } from '../../art/questions/old/index.ts'
import { pictureQuestions } from './pictures.ts'

test('every question has a drawing of what its answer says', () => {
  const missing = pictureQuestions.filter(({ courseId, answer }) => !(courseId === 5 ? oldCharacter(answer) : doodle(answer, 1)))
  expect(missing.map(({ answer }) => answer)).toEqual([])
})

test('65 characters and 45 drawings are asked once each, among three other answers', () => {
  const answers = (course: number) => new Set(pictureQuestions.filter(row => row.courseId === course).map(({ answer }) => answer))
  expect([answers(5).size, answers(3).size, pictureQuestions.length]).toEqual([65, 45, 110])
  expect(pictureQuestions.filter(({ answer, otherAnswer }) => new Set([answer, ...otherAnswer]).size !== 4)).toEqual([])
})
