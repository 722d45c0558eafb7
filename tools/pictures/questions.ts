/** Draws the lessons' question pictures: functions of `src/art/questions` draw the answers recorded in the question banks. */
import { type Art, QUESTION_SIZE } from '../../src/art/index.ts'
import { doodle } from '../../src/art/questions/doodles/index.ts'
import { figure } from '../../src/art/questions/figures/index.ts'
import { homework } from '../../src/art/questions/homework/index.ts'
import type { Picture } from '../../src/art/questions/homework/sheet.ts'
import { oldCharacter } from '../../src/art/questions/old/index.ts'
import { figures } from '../../src/data/questions/figures.ts'
import { chineseHomework } from '../../src/data/questions/homework/chinese.ts'
import { englishHomework } from '../../src/data/questions/homework/english.ts'
import { mathsHomework } from '../../src/data/questions/homework/maths.ts'
import type { Homework } from '../../src/data/questions/homework.ts'
import { classmatesDoodles, oldCharacters } from '../../src/data/questions/pictures.ts'
import { drawPart } from './scenes.ts'

/** Draws picture number `id` of a family, the upper left corner at 0, 0; nothing where there is none. */
type Pen = (id: number, picture: Picture) => string | null

/** Pieces of homework by the letters of their picture's name: "question/yw12" is the twelfth under `yw`. */
const pieces: { readonly [family: string]: readonly Homework[] } = { yw: chineseHomework, sx: mathsHomework, yy: englishHomework }

/** Picture families that are drawn from the recorded answers, so that no picture can contradict its answer. */
const pens: { readonly [family: string]: Pen } = {
  jgw: id => oldCharacter(oldCharacters[id - 1]?.answer ?? ''),
  cc: (id, picture) => figure(figures[id - 1]?.answer ?? '', picture),
  nhwc: id => doodle(classmatesDoodles[id - 1]?.answer ?? '', id),
}

function parse(name: string) {
  const [, family = '', id] = /^([a-z]+)(\d+)$/.exec(name) ?? []
  return { family, id: Number(id), piece: pieces[family]?.[Number(id) - 1] }
}

/** What a mistaken piece of homework ought to say. */
export const correctionOf = (name: string): string | undefined => parse(name).piece?.correction

export function drawQuestion(name: string, draw: (art: string) => string): string | null {
  const { family, id, piece } = parse(name)
  const picture: Picture = (art, x, y, size) => drawPart({ art: art as Art, x, y, size }, draw)
  const body = piece ? homework(piece.sheet, name, picture) : pens[family]?.(id, picture)
  const [width, height] = QUESTION_SIZE
  return body
    ? `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><clipPath id="box"><rect width="${width}" height="${height}"/></clipPath><g clip-path="url(#box)">${body}</g></svg>`
    : null
}
