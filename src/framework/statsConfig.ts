/** Ids of the analytics events. */
import { TConfig } from './TConfig.ts'

const series = (prefix: string, from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, i) => `${prefix}${String(from + i).padStart(3, '0')}`)

/** Names of the events in the order of their ids, from 1. The misspelt ones are those that the backend knows. */
const names = [
  'ad_success_rewarde_count',
  'ad_out_rewarde_count',
  'ad_rewarde_finish',
  'ad_success_video_count',
  'ad_out_video_count',
  'ad_video_finish',
  'level_page_',
  'leve_TipsClickl_',
  'leve_Answer_',
  'level_SkipClick_',
  'level_Win_',
  'level_Die_',
  'chapter_Win_',
  'answer_Win_',
  'answer_Die_',
  ...series('rewarde_btn', 1, 16),
  ...series('btn', 1, 27),
  ...series('page', 1, 26),
  ...series('rewarde_btn', 17, 25),
  ...series('page', 27, 37),
  ...series('btn', 30, 31),
  ...series('rank', 1, 4),
  ...series('btn', 28, 29),
  'other001',
  'levelVideoIcon_btn',
  ...series('btn', 32, 38),
  'level_VIT0page_',
  'rewarde_btn026',
  'page038',
  ...series('other', 2, 3),
]

export const statsConfig = new TConfig<{ id: number; name: string }>('statsConfig')
statsConfig.initByArray(names.map((name, index) => ({ id: index + 1, name })))
