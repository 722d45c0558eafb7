/** The line on the finish screen that announces the next reward. */
import {
  Cfg,
  getChapterCfg,
  getNowChapter,
  isGiven,
  isUnlocked,
  rewardType,
  StudentData,
  settledChapterCount,
  TeacherData,
} from '../../data/index.ts'
import { anyOf } from '../../engine/index.ts'

const quips = [
  '人傻不能怨社会！而要锻炼！',
  '如果吃鱼可以补脑，那可以吃条鲸鱼!',
  '我机智起来，连我自己都怕！',
  '在哪里摔倒就在哪里躺下。',
  '玩这游戏能让你四肢很发达！',
  '明明可以躺平，偏偏要靠才华！',
  '做人就要做一个徘徊在学霸和学神之间的人。',
  '机智的我早就看穿了一切！',
  '比上不足比下有余，我太难了！',
]

interface Pledge {
  /** The verb for the reward of the chapter just finished, and for that of a later one. */
  now: string
  later: string
  what: string
  isHad?: boolean
}

const pledges: { readonly [type: number]: (id: number) => Pledge } = {
  [rewardType.classroom]: () => ({ now: '解锁', later: '解锁', what: '教室上课', isHad: isUnlocked('class') }),
  [rewardType.student]: id => ({
    now: '获得',
    later: '获得',
    what: Cfg.Student.get(id)?.name ?? '',
    isHad: StudentData.GetInstance().checkGetStudentById(id),
  }),
  [rewardType.teacher]: id => ({
    now: '获得',
    later: '获得',
    what: Cfg.Teacher.get(id)?.name ?? '',
    isHad: TeacherData.GetInstance().checkGetTeacherById(id),
  }),
  [rewardType.course]: id => ({ now: '解锁', later: '解锁', what: `${Cfg.Course.get(id)?.name}课程` }),
  [rewardType.gift]: () => ({ now: '获取', later: '获得', what: '礼包' }),
  [rewardType.newYear]: () => ({ now: '解锁', later: '解锁', what: '新模式', isHad: isGiven('newYear') }),
  [rewardType.gaoKao]: () => ({ now: '解锁', later: '解锁', what: '新模式', isHad: isGiven('gaoKao') }),
}

/** Announces the reward just won or, if there is none, the next one to come; undefined if the player already has it. */
export function nextReward() {
  const finished = getNowChapter() - 1
  const chapters = getChapterCfg().rows
  if (finished < 0 || settledChapterCount() > finished) return undefined
  const index = chapters.findIndex((chapter, i) => i >= finished && chapter.RewardType)
  const { RewardType, RewardData } = chapters[index] ?? {}
  const pledge = pledges[RewardType ?? 0]?.(Number(RewardData))
  if (!pledge || pledge.isHad) return undefined
  const { now, later, what } = pledge
  return index === finished ? `返回主界面后${now}${what}` : `再过${index - finished}章后${later}${what}`
}

export const teaser = () => nextReward() ?? anyOf(quips)
