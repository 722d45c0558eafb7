/** The ten question banks, filled when the classroom opens. Saves refer to rows by id: only append to a set, never move a row. */
import { QUESTION_SIZE, type QuestionArt, useArt } from '../../art/index.ts'
import { Cfg } from '../Cfg.ts'
import type { KindName } from '../ClassroomConstans.ts'
import type { QuestionRow } from '../questionRow.ts'
import type { Authored } from './authored.ts'
import { englishGaps, intoChinese, intoEnglish } from './english.ts'
import { figures } from './figures.ts'
import { chineseHomework } from './homework/chinese.ts'
import { englishHomework } from './homework/english.ts'
import { mathsHomework } from './homework/maths.ts'
import { homeworkRows } from './homework.ts'
import { askedLevels, broughtLevels } from './levels.ts'
import { numbered } from './numbered.ts'
import { openings } from './openings.ts'
import { classmatesDoodles, oldCharacters } from './pictures.ts'
import { pinyin } from './pinyin.ts'
import { familyNames, longPoemLines, poemLines, poemNames, poetNames } from './poems.ts'
import { science } from './science.ts'
import { sums } from './sums.ts'

type QuestionSet = readonly (Omit<Authored, 'picture'> & { picture?: string })[]

const pictures = { 1: oldCharacters, 66: classmatesDoodles }

/** The sets of questions in each bank, by the id of their first row. A set may serve several banks. */
const banks = {
  chooseWord: { 1: poemLines, 27: familyNames, 31: intoEnglish, 59: intoChinese },
  chooseWord2: { 1: pinyin, 31: sums },
  choosePicture: pictures,
  choosePicture2: pictures,
  judgeWord: { 1: poemNames, 7: poetNames, 12: longPoemLines, 36: sums, 258: science, 296: englishGaps },
  judgePicture: pictures,
  choosePop: askedLevels,
  checkPop: broughtLevels,
  checkChoosePicture: { 1: figures },
  checkJudgePicture: {
    1: homeworkRows(1, 'yw', chineseHomework),
    77: homeworkRows(2, 'sx', mathsHomework),
    129: homeworkRows(4, 'yy', englishHomework),
  },
} satisfies Record<KindName, Record<number, QuestionSet>>

function rowsOf(name: KindName): QuestionRow[] {
  const sets: Record<number, QuestionSet> = banks[name]
  return numbered(sets).map(({ id, picture, ...row }) => {
    const opening: readonly (string | number)[] = openings[name][row.courseId] ?? []
    const fix = opening.indexOf(picture ?? row.levelId ?? row.title) + 1
    return {
      id,
      kind: 1,
      ...row,
      ...(picture && { picture: `question/${picture}` as QuestionArt }),
      ...(fix > 0 && { fix: fix as 1 | 2 | 3 }),
    }
  })
}

const tables = Object.fromEntries(Object.keys(banks).map(name => [name, rowsOf(name as KindName)])) as Record<
  KindName,
  QuestionRow[]
>
for (const { picture } of Object.values(tables).flat()) if (picture) useArt(picture, QUESTION_SIZE[0])

export function fillQuestionBanks() {
  for (const [name, rows] of Object.entries(tables)) Cfg[name as KindName].initByArray(rows)
}
