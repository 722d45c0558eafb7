/** The lessons' question pictures: brings the pens of `src/art/questions` together with what the question banks record. */
import { QUESTION_SIZE } from '../../src/art/index.ts'
import { doodle } from '../../src/art/questions/doodles/index.ts'
import { oldCharacter } from '../../src/art/questions/old/index.ts'
import { pictureQuestions } from '../../src/data/questions/pictures.ts'

/** Draws picture number `id` of a family, the upper left corner at 0, 0; nothing where there is none. */
type Pen = (id: number) => string | null

/** By the letters before the number: "question/jgw12" is drawn by `jgw`. */
const pens: Record<string, Pen> = {
  jgw: id => oldCharacter(shown(`jgw${id}`)),
  nhwc: id => doodle(shown(`nhwc${id}`), id),
}

/** These are drawn by what they show, so that none can contradict its answer. */
const shown = (picture: string) => pictureQuestions.find(question => question.picture === picture)?.answer ?? ''

export function drawQuestion(name: string): string | null {
  const [, family = '', id] = /^([a-z]+)(\d+)$/.exec(name) ?? []
  const body = pens[family]?.(Number(id))
  const [width, height] = QUESTION_SIZE
  return body
    ? `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><clipPath id="box"><rect width="${width}" height="${height}"/></clipPath><g clip-path="url(#box)">${body}</g></svg>`
    : null
}
