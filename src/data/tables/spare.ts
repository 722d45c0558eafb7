/** Two small tables that the game does not use yet. */
import { table } from '../table.ts'

export interface GiftCfg {
  id: number
  RewardTypes: readonly number[]
  RewardDatas: readonly number[]
}

export interface TopicCfg {
  id: number
  topic: string
}

export const topics = table<TopicCfg>('topic', [
  { topic: '判断题' },
  { topic: '选择题' },
  { topic: '判断题，有弹窗' },
  { topic: '学生提问，有弹窗' },
  { topic: '检测' },
])

export const gifts = table<GiftCfg>('Gift', [
  { RewardTypes: [1], RewardDatas: [2] },
  { RewardTypes: [1, 3], RewardDatas: [2, 5] },
])
