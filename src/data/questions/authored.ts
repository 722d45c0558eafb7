/** Questions as they are written down: rows of a bank, still without their ids. */
import type { QuestionRow } from '../questionRow.ts'

export type Authored = Omit<QuestionRow, 'id' | 'fix' | 'kind'> & { kind?: number }

interface Choice {
  courseId: number
  title: string
  answer: string
  /** The wrong ones. */
  otherAnswer: readonly string[]
  endAnswer?: string
}

/** A question with answers to choose from. */
export const choice = ({ answer, endAnswer = `正确答案是【${answer}】`, ...question }: Choice): Authored => ({
  ...question,
  answer,
  endAnswer,
})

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
