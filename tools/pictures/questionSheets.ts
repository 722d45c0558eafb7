/** Contact sheets of the lessons' question pictures: beside each picture its question, the right answer and the wrong ones. */
import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import sharp, { type OverlayOptions } from 'sharp'
import { QUESTION_SIZE } from '../../src/art/index.ts'
import { Cfg } from '../../src/data/Cfg.ts'
import type { QuestionRow } from '../../src/data/questionRow.ts'
import { fillQuestionBanks } from '../../src/data/questions/index.ts'
import { lettering } from './lettering.ts'
import { correctionOf } from './questions.ts'
import { paint } from './render.ts'

const root = join(import.meta.dirname, '../..')
const [COLUMNS, ROWS] = [3, 4]
const [CELL, PICTURE_HIGH, WORDS_HIGH, GAP] = [480, (480 * QUESTION_SIZE[1]) / QUESTION_SIZE[0], 56, 14]

const line = (words: string, y: number, colour: string) =>
  `<text x="4" y="${y}" font-size="${Math.min(20, (1.6 * CELL) / words.length)}" font="hand" fill="${colour}">${words}</text>`

/** A question with its answers, in two lines. */
function words({ id, title, answer, otherAnswer, picture = 'question/' }: QuestionRow) {
  const name = picture.slice('question/'.length)
  const says = otherAnswer ? `${answer}　（${otherAnswer.join(' ')}）` : answer === '1' ? '对' : `错　${correctionOf(name)}`
  const svg = line(`${id} ${name}　${title}`, 22, '#7a5a3c') + line(says, 46, '#4a3426')
  return Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="${CELL}" height="${WORDS_HIGH}">${lettering(svg)}</svg>`)
}

async function cell(row: QuestionRow, i: number): Promise<OverlayOptions[]> {
  const left = GAP + (i % COLUMNS) * (CELL + GAP)
  const top = GAP + Math.floor(i / COLUMNS) * Math.round(PICTURE_HIGH + WORDS_HIGH + GAP)
  const high = Math.round(PICTURE_HIGH)
  return [
    { input: await paint(row.picture!, CELL, high), left, top },
    { input: words(row), left, top: top + high },
  ]
}

/** Draws all question pictures, or only those whose names begin with one of these words, such as "jgw" or "yw12". */
export async function drawQuestionSheets(beginnings: readonly string[]) {
  fillQuestionBanks()
  const banks = [Cfg.choosePicture, Cfg.checkChoosePicture, Cfg.checkJudgePicture]
  const rows = banks
    .flatMap(bank => bank.filter({}))
    .filter(({ picture }) => !beginnings.length || beginnings.some(start => picture?.startsWith(`question/${start}`)))
  mkdirSync(join(root, 'out'), { recursive: true })
  for (let start = 0; start < rows.length; start += COLUMNS * ROWS) {
    const shown = rows.slice(start, start + COLUMNS * ROWS)
    const height = GAP + Math.ceil(shown.length / COLUMNS) * Math.round(PICTURE_HIGH + WORDS_HIGH + GAP)
    const file = `out/questions-${start / (COLUMNS * ROWS) + 1}.png`
    await sharp({ create: { width: GAP + COLUMNS * (CELL + GAP), height, channels: 3, background: '#ffe9b8' } })
      .composite((await Promise.all(shown.map(cell))).flat())
      .png()
      .toFile(join(root, file))
    console.log(`${file}: ${shown[0]!.picture} to ${shown.at(-1)!.picture}`)
  }
}
