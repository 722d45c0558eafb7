/** Questions as they are written down: rows of a bank, still without their ids. */
import type { QuestionRow } from '../questionRow.ts'

export type Authored = Omit<QuestionRow, 'id' | 'fix' | 'kind'> & { kind?: number }

export const authored = (
  courseId: number,
  title: string,
  answer: string,
  otherAnswer: readonly string[],
  endAnswer = `正确答案是【${answer}】`,
): Authored => ({ courseId, title, answer, otherAnswer, endAnswer })

/** Wrong answers: the right ones of the questions `steps` further on, skipping duplicates. */
export function offsets(answers: readonly string[], i: number, steps: readonly number[]) {
  const found: string[] = []
  for (const step of steps) {
    let index = i + step
    while (answers[index % answers.length] === answers[i] || found.includes(answers[index % answers.length]!)) index++
    found.push(answers[index % answers.length]!)
  }
  return found
}
