import { expect, test } from 'vitest'
import { doodle } from '../../art/questions/doodles/index.ts'
import { figure } from '../../art/questions/figures/index.ts'
import { oldCharacter } from '../../art/questions/old/index.ts'
import { figures } from './figures.ts'
import { classmatesDoodles, oldCharacters } from './pictures.ts'

test.each([
  ['old characters', oldCharacters, oldCharacter],
  ['figures', figures, (answer: string) => figure(answer, () => '')],
  ['doodles', classmatesDoodles, (answer: string) => doodle(answer, 1)],
])('%s have a drawing for every answer, and ask for each once', (_, questions, draw) => {
  const answers = questions.map(({ answer = '' }) => answer)
  const advice = 'not drawn yet, or asked for twice: src/data/questions/README.md tells where drawings stand'
  expect(
    answers.filter((answer, i) => !draw(answer) || answers.indexOf(answer) < i),
    advice,
  ).toEqual([])
})
