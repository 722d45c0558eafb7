/** How the chapters of a mode are written down: title, levels by the numbers of their files, and the reward. */
import { type Awards, awardText } from '../awards.ts'
import { table } from '../table.ts'
import { type LevelPlace, levelPlace } from './levels.ts'

export interface ChapterCfg {
  id: number
  Title: string
  /** Ids in the level table: `levelNumbers` turns them into level numbers. */
  Levels: readonly LevelPlace[]
  /** Name of the cover. */
  Texture: string
  RewardType?: number
  RewardData?: string
}

type Reward = Pick<ChapterCfg, 'RewardType' | 'RewardData'>
export type ChapterRow = readonly [title: string, levels: readonly number[], reward?: Reward]

export const rewardType = { classroom: 1, student: 2, teacher: 3, course: 4, gift: 5, newYear: 7, gaoKao: 8 } as const

export const opens = (what: 'classroom' | 'newYear' | 'gaoKao'): Reward => ({ RewardType: rewardType[what] })
export const brings = (who: 'student' | 'teacher' | 'course', id: number): Reward => ({
  RewardType: rewardType[who],
  RewardData: String(id),
})
export const gift = (awards: Awards): Reward => ({ RewardType: rewardType.gift, RewardData: awardText(awards) })

export const chapterTable = (name: string, rows: readonly ChapterRow[], cover: (chapter: number) => number) =>
  table<ChapterCfg>(
    name,
    rows.map(([Title, numbers, reward], index) => ({
      Title,
      Levels: numbers.map(levelPlace),
      Texture: String(cover(index + 1)),
      ...reward,
    })),
  )
