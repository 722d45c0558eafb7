/** The ten question banks, filled when the classroom opens. A row's id is its place: rows are replaced in place, never moved. */
import { type QuestionArt, useArt } from '../../art/index.ts'
import { Cfg } from '../Cfg.ts'
import type { QuestionRow } from '../questionRow.ts'
import type { Authored } from './authored.ts'
import { englishGaps, englishWords } from './english.ts'
import { figures } from './figures.ts'
import { chineseHomework } from './homework/chinese.ts'
import { englishHomework } from './homework/english.ts'
import { mathsHomework } from './homework/maths.ts'
import { homeworkRows } from './homework.ts'
import { askedLevels, broughtLevels } from './levels.ts'
import { openings } from './openings.ts'
import { pictureQuestions } from './pictures.ts'
import { pinyin } from './pinyin.ts'
import { poemKnowledge, poemLines } from './poems.ts'
import { science } from './science.ts'
import { sums } from './sums.ts'

const PICTURE = 580
type Set = readonly (Omit<Authored, 'picture'> & { picture?: string })[]

/** What serves several banks is written once and copied here. */
const banks = {
  chooseWord: [poemLines, englishWords],
  chooseWord2: [pinyin, sums],
  choosePicture: [pictureQuestions],
  choosePicture2: [pictureQuestions],
  judgeWord: [poemKnowledge, sums, science, englishGaps],
  judgePicture: [pictureQuestions],
  choosePop: [askedLevels],
  checkPop: [broughtLevels],
  checkChoosePicture: [figures],
  checkJudgePicture: [
    homeworkRows(1, 'yw', chineseHomework),
    homeworkRows(2, 'sx', mathsHomework),
    homeworkRows(4, 'yy', englishHomework),
  ],
} satisfies Record<string, readonly Set[]>
export type BankName = keyof typeof banks

function rowsOf(name: BankName): QuestionRow[] {
  const sets: readonly Set[] = banks[name]
  return sets.flat().map(({ picture, ...row }, i) => {
    const id = i + 1
    const opening: readonly number[] = openings[name][row.courseId] ?? []
    const fix = opening.indexOf(id) + 1
    return {
      ...{ id, kind: 1, ...row },
      ...(picture && { picture: `question/${picture}` as QuestionArt }),
      ...(fix > 0 && { fix: fix as 1 | 2 | 3 }),
    }
  })
}

const tables = Object.fromEntries(Object.keys(banks).map(name => [name, rowsOf(name as BankName)])) as Record<
  BankName,
  QuestionRow[]
>
for (const { picture } of Object.values(tables).flat()) if (picture) useArt(picture, PICTURE)

export function fillQuestionBanks() {
  for (const [name, rows] of Object.entries(tables)) Cfg[name as BankName].initByArray(rows)
}
