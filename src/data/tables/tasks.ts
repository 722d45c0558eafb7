/** Daily tasks, achievements and the seven days of the sign-in, with what each pays. */
import type { Art } from '../../art/index.ts'
import { type Awards, awardLists } from '../awards.ts'
import { TaskConstans } from '../TaskConstans.ts'
import { table } from '../table.ts'

export interface AwardRow {
  id: number
  awardTypes: readonly number[]
  awardCounts: readonly number[]
}

export interface TaskCfg extends AwardRow {
  name: string
  /** Count that completes the task. */
  taskCount: number
  /** What counts towards the task; none for the task that asks for all the others. */
  kind?: number
}

/** Pictures of the daily tasks, by the icon names in their rows. */
export const taskIcons = {
  rw_01: 'trophy',
  rw_02: 'open-book',
  rw_03: 'triangular-flag',
  rw_04: 'light-bulb',
  rw_06: 'clapper-board',
  rw_07: 'magnifying-glass-tilted-left',
} as const satisfies Record<string, Art>

export interface DailyTaskCfg extends TaskCfg {
  icon: keyof typeof taskIcons
}

const task = (name: string, taskCount: number, awards: Awards, kind?: number) => ({
  name,
  taskCount,
  kind,
  ...awardLists(awards),
})
const { dailyKind, achievementKind } = TaskConstans

/** As many hearts as medals. */
const both = (count: number): Awards => ({ hearts: count, medals: count })

export const dailyTasks = table<DailyTaskCfg>('DailyTask', [
  { ...task('完成全部任务', 1, both(10)), icon: 'rw_01' },
  { ...task('完成任意课程1次', 1, both(1), dailyKind.courseDone), icon: 'rw_02' },
  { ...task('完成闯关3章', 3, both(1), dailyKind.levelDone), icon: 'rw_03' },
  { ...task('教室答题答对5题', 5, both(1), dailyKind.answerDone), icon: 'rw_04' },
  { ...task('观看视频3次', 3, both(2), dailyKind.videoDone), icon: 'rw_06' },
  { ...task('闯关查看提示2次', 2, both(2), dailyKind.seeHint), icon: 'rw_07' },
])

export const achievements = table<TaskCfg>('AchievementTask', [
  task('解锁美术课程', 1, both(2), achievementKind.unlockMeiShu),
  task('解锁脑力课程', 1, both(2), achievementKind.unlockNaoJinJiZhuanWan),
  task('解锁书法课程', 1, both(3), achievementKind.unlockShuFa),
  task('解锁物理课程', 1, both(3), achievementKind.unlockWuLi),
  task('解锁英语课程', 1, both(3), achievementKind.unlockYingYu),
  task('获得4个学生', 4, both(1), achievementKind.getStudnet),
  task('获得6个学生', 6, both(2), achievementKind.getStudnet),
  task('获得8个学生', 8, both(3), achievementKind.getStudnet),
  task('获得10个学生', 10, both(5), achievementKind.getStudnet),
  task('完成章节第5章', 5, both(1), achievementKind.chapterDone),
  task('完成章节第10章', 10, both(2), achievementKind.chapterDone),
  task('完成章节第15章', 15, both(2), achievementKind.chapterDone),
  task('完成章节第20章', 20, both(3), achievementKind.chapterDone),
  task('完成章节第30章', 30, both(3), achievementKind.chapterDone),
  task('完成章节第40章', 40, both(3), achievementKind.chapterDone),
  task('完成章节第50章', 50, both(5), achievementKind.chapterDone),
])

const week: Awards[] = [
  { keys: 1 },
  { keys: 2 },
  { hearts: 10 },
  { keys: 2 },
  { hearts: 15 },
  { hearts: 20 },
  { keys: 2, hearts: 20 },
]
export const signInDays = table<AwardRow>('SignIn', week.map(awardLists))
