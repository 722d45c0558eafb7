import { expect, test } from 'vitest'
import { doodle } from '../../art/questions/doodles/index.ts'
import { oldCharacter } from '../../art/questions/old/index.ts'
import { pictureQuestions } from './pictures.ts'

test.each([
  [5, oldCharacter],
  [3, (answer: string) => doodle(answer, 1)],
])('course %i has a drawing for every answer, and asks for each once', (course, draw) => {
  const answers = pictureQuestions.filter(({ courseId }) => courseId === course).map(({ answer = '' }) => answer)
  expect(answers.filter((answer, i) => !draw(answer) || answers.indexOf(answer) < i)).toEqual([])
})
