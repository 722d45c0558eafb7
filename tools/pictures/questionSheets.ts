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
const COLUMNS = 3
const PER_SHEET = COLUMNS * 4
const GAP = 14
const WIDTH = 480
const PICTURE_HEIGHT = Math.round((WIDTH * QUESTION_SIZE[1]) / QUESTION_SIZE[0])
const WORDS_HEIGHT = 56
/** From one cell to the next. */
const STEP = { x: WIDTH + GAP, y: PICTURE_HEIGHT + WORDS_HEIGHT + GAP }

const line = (words: string, y: number, colour: string) =>
  `<text x="4" y="${y}" font-size="${Math.min(20, (1.6 * WIDTH) / words.length)}" font="hand" fill="${colour}">${words}</text>`

const nameOf = ({ picture = 'question/' }: QuestionRow) => picture.slice('question/'.length)

function answersOf(row: QuestionRow) {
  if (row.otherAnswer) return `${row.answer}　（${row.otherAnswer.join(' ')}）`
  return row.answer === '1' ? '对' : `错　${correctionOf(nameOf(row))}`
}

/** A question with its answers, in two lines. */
function words(row: QuestionRow) {
  const svg = line(`${row.id} ${nameOf(row)}　${row.title}`, 22, '#7a5a3c') + line(answersOf(row), 46, '#4a3426')
  return Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${WORDS_HEIGHT}">${lettering(svg)}</svg>`)
}

async function cell(row: QuestionRow, i: number): Promise<OverlayOptions[]> {
  const left = GAP + (i % COLUMNS) * STEP.x
  const top = GAP + Math.floor(i / COLUMNS) * STEP.y
  return [
    { input: await paint(row.picture!, WIDTH, PICTURE_HEIGHT), left, top },
    { input: words(row), left, top: top + PICTURE_HEIGHT },
  ]
}

async function drawSheet(file: string, rows: readonly QuestionRow[]) {
  const size = { width: GAP + COLUMNS * STEP.x, height: GAP + Math.ceil(rows.length / COLUMNS) * STEP.y }
  await sharp({ create: { ...size, channels: 3, background: '#ffe9b8' } })
    .composite((await Promise.all(rows.map(cell))).flat())
    .png()
    .toFile(join(root, file))
  console.log(`${file}: ${rows[0]!.picture} to ${rows.at(-1)!.picture}`)
}

/** Draws all question pictures, or only those whose names begin with one of these words, such as "jgw" or "yw12". */
export async function drawQuestionSheets(beginnings: readonly string[]) {
  fillQuestionBanks()
  const banks = [Cfg.choosePicture, Cfg.checkChoosePicture, Cfg.checkJudgePicture]
  const rows = banks
    .flatMap(bank => bank.rows)
    .filter(({ picture }) => !beginnings.length || beginnings.some(start => picture?.startsWith(`question/${start}`)))
  mkdirSync(join(root, 'out'), { recursive: true })
  for (let start = 0; start < rows.length; start += PER_SHEET)
    await drawSheet(`out/questions-${start / PER_SHEET + 1}.png`, rows.slice(start, start + PER_SHEET))
}
