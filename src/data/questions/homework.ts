/** Homework to be checked by the teacher: a sheet, and what it ought to say where the pupil is wrong. */
import type { Sheet } from '../../art/questions/homework/sheet.ts'

/** What the pupil asks at the desk, by exercise. */
const questions = {
  // Chinese
  sentence: '这个句子造对了吗？',
  dictation: '听写的字都写对了吗？',
  idiomPicture: '看图猜成语，猜对了吗？',
  character: '字都选对了吗？',
  wordOrder: '词语连成句子，连对了吗？',
  knowledge: '这道常识题答对了吗？',
  idiom: '成语填对了吗？',
  poem: '古诗写对了吗？',
  story: '看图写话，写对了吗？',
  synonym: '近义词写对了吗？',
  // Mathematics
  answer: '这道题答对了吗？',
  wordProblem: '应用题做对了吗？',
  gap: '空填对了吗？',
  pictureSeries: '看图找规律，找对了吗？',
  balance: '天平平了，羊的只数对吗？',
  series: '找规律，找对了吗？',
  order: '1到9排对了吗？',
  result: '结果算对了吗？',
  // English
  translation: '翻译对了吗？',
} as const

export interface Homework {
  exercise: keyof typeof questions
  sheet: Sheet
  /** The right answer. Without it the pupil's work counts as right. */
  correction?: string
}

/** Mistakes are written "(pupil's>right)", as in "[(幸>辛)苦]". */
const MISTAKE = /\(([^()>]+)>([^()>]+)\)/g

/** For exercises with one right answer: takes the correction from the mistakes marked in the sheet. */
export function corrected(exercise: Homework['exercise'], sheet: Sheet): Homework {
  const parts = Object.entries(sheet) as [part: keyof Sheet, words: unknown][]
  const [, mistaken] = parts.find(([, words]) => typeof words === 'string' && words.search(MISTAKE) >= 0) ?? []
  const seen = parts.map(([part, words]) => [part, typeof words === 'string' ? words.replace(MISTAKE, '$1') : words])
  return {
    exercise,
    sheet: Object.fromEntries(seen),
    correction:
      typeof mistaken === 'string'
        ? mistaken
            .replace(MISTAKE, '$2')
            .replace(/~[^~]+~|[[\]_]/g, '')
            .replaceAll('/', ' ')
            .trim()
        : undefined,
  }
}

/** The rows of one subject; `family` begins the names of its pictures. */
export const homeworkRows = (courseId: number, family: string, pieces: readonly Homework[]) =>
  pieces.map(({ exercise, correction }, i) => ({
    courseId,
    title: questions[exercise],
    answer: correction === undefined ? '1' : '0',
    picture: `${family}${i + 1}`,
  }))
