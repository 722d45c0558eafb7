/** A row of the task panel: the task, its progress and reward, and the buttons that claim it, once or, for a video, twice. */
import type { Art } from '../../art/index.ts'
import { INSET, SOFT_INK } from '../../art/palette.ts'
import { headArt } from '../../art/people/names.ts'
import { area, box, group, pic, picture, text } from '../../art/scene.ts'
import { button, card, cardLook, progressBar, redDot, setProgress, stamp } from '../../art/ui/index.ts'
import { Cfg, ClassroomConstans, MyConstans, TaskConstans, TaskData } from '../../data/index.ts'
import { type DailyTaskCfg, type TaskCfg, taskIcons } from '../../data/tables/tasks.ts'
import { artOf, claimOnce, type NodesOf, type Shapes } from '../../engine/index.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { courseSigns } from '../../popups/chooseCourse.ts'
import { flyAwards } from '../../popups/flyRewards.ts'
import { pressStamp } from '../../popups/pressStamp.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import type { VideoGuard } from '../../popups/videoReward.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { item } from '../../shell/item.ts'

const { taskState } = TaskConstans
const WIDTH = 642
const HEIGHT = 136
const ICON = 66

const icons = Object.fromEntries(Object.entries(taskIcons).map(([name, art]) => [name, picture(art, ICON)]))
const { achievementKind } = TaskConstans
const { courseId } = ClassroomConstans
const courses: Record<number, number> = {
  [achievementKind.unlockMeiShu]: courseId.meiShu,
  [achievementKind.unlockNaoJinJiZhuanWan]: courseId.naoLi,
  [achievementKind.unlockShuFa]: courseId.shuFa,
  [achievementKind.unlockWuLi]: courseId.wuLi,
  [achievementKind.unlockYingYu]: courseId.yingYu,
}
/** What an achievement is about: a course's sign, the face of the last pupil it takes, or a flag for chapters. */
function goalOf({ kind = 0, taskCount }: TaskCfg): Art {
  const pupil = kind === achievementKind.getStudnet && Cfg.Student.get(taskCount)
  return pupil ? headArt(pupil.who, 'laugh') : (courseSigns[(courses[kind] ?? 0) - 1] ?? 'triangular-flag')
}
const goals = Cfg.AchievementTask.rows.map(row => picture(goalOf(row), ICON))
const groundOf = (fill: string) => cardLook({ width: WIDTH, height: HEIGHT, fill })
const grounds: Record<number, Shapes> = {
  [taskState.doing]: groundOf('#ffffff'),
  [taskState.waitGet]: groundOf('#fff0b8'),
  [taskState.done]: groundOf('#efe4d0'),
}

export type TaskKind = 'daily' | 'achievement'
const task = TaskData.GetInstance()
const kinds = {
  daily: { table: Cfg.DailyTask, entries: task.getShownDailyTasks, claim: task.getDailyTaskAward, event: 'rewarde_btn008' },
  achievement: {
    table: Cfg.AchievementTask,
    entries: task.getAchievementTaskDoneInfo,
    claim: task.getAchievementTaskAward,
    event: 'rewarde_btn007',
  },
} as const

/** Tasks with a reward to claim first, then those in progress, then the claimed ones. */
export function taskOrder(kind: TaskKind) {
  const { table, entries } = kinds[kind]
  const ranks: Record<number, number> = { [taskState.waitGet]: 0, [taskState.doing]: 1, [taskState.done]: 2 }
  const rank = (id: number) => ranks[entries()[id]?.done ?? taskState.doing] ?? 1
  return table.rows.map(({ id }) => id).sort((a, b) => rank(a) - rank(b) || a - b)
}

const award = (art: Art, x: number) =>
  group(x, 2, { hidden: true, children: { '#icon': pic(art, 0, 0, 40), '#count': text('', 36, 0, 28, { outlineWidth: 0 }) } })
const claimButton = { height: 92, size: 32, round: 26 }

const scene = {
  ground: card({ width: WIDTH, height: HEIGHT }),
  '#field': box(-262, 0, 90, 90, { fill: INSET, round: 20 }),
  imgIcon: area(-262, 0, ICON, ICON),
  lbDescribe: text('', -204, 38, 32, { anchor: [0, 0.5], align: 'left', outlineWidth: 0 }),
  imgKey: award('key', -186),
  imgLove: award('red-heart', -186),
  imgMedal: award('sports-medal', -186),
  progress: progressBar(-78, -40, { width: 252, height: 24, colour: 'green' }),
  btnGet: text('', 62, -40, 32, { anchor: [0, 0.5], align: 'left', colour: SOFT_INK, outlineWidth: 0 }),
  btnWaitGet: button('领取', 122, 0, { ...claimButton, width: 118, children: { '#red': redDot(54, 40) } }),
  btnVideoGet: videoButton('双倍\n领取', 251, 0, { ...claimButton, width: 114, size: 26 }),
  imgDone: stamp('已领', 248, 0, { size: 96 }),
}

/** The pictures of all rows, also those that only some tasks have. */
export const artOfRows = [...artOf(scene), ...Object.values(taskIcons), ...Cfg.AchievementTask.rows.map(goalOf)]

class TaskRow {
  private kind: TaskKind
  private id = -1
  private awards

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
    { kind, video }: { kind: TaskKind; video: VideoGuard },
  ) {
    this.kind = kind
    this.awards = [n.imgKey, n.imgLove, n.imgMedal]
    followVideoIcon(v, n.btnVideoGet)
    v.click(n.btnWaitGet, () => !video.warnIfAdPending() && this.getAward(this.id, 1), 0.3)
    v.click(n.btnVideoGet, () => {
      if (video.warnIfAdPending()) return
      const { id } = this
      statsCtl.sendMsg(kinds[kind].event)
      video.watch(() => this.getAward(id, 2))
    })
  }

  show(id: number) {
    this.id = id
    const { table, entries } = kinds[this.kind]
    const task = table.get(id)
    if (!task) return
    const { n } = this
    const { count = 0, done = taskState.doing } = entries()[id] ?? {}
    const { icon } = task as Partial<DailyTaskCfg>
    n.lbDescribe.text = task.name
    n.imgIcon.show(icon ? icons[icon]! : goals[id - 1]!)
    this.showAwards(task)
    setProgress(n.progress, count / task.taskCount)
    n.btnGet.text = `${count}/${task.taskCount}`
    this.showState(done)
  }

  private showAwards({ awardTypes, awardCounts }: TaskCfg) {
    let x = -186
    for (const [i, node] of this.awards.entries()) {
      const amount = awardCounts[awardTypes.indexOf(i + 1)] ?? 0
      node.active = amount > 0
      if (amount === 0) continue
      node.part('#count').text = String(amount)
      node.x = x
      x += 96
    }
  }

  private showState(state: number) {
    const { n } = this
    n.ground.show(grounds[state]!)
    n.btnGet.active = state === taskState.doing
    n.btnWaitGet.active = n.btnVideoGet.active = state === taskState.waitGet
    n.imgDone.active = state === taskState.done
  }

  /** Claims the reward of the task that was tapped, even if the row shows another one by now. */
  private getAward(id: number, times: number) {
    claimOnce(
      `${this.kind} ${id}`,
      () => this.claim(id, times),
      () => this.warnIfClaimed(),
    )
  }

  private claim(id: number, times: number) {
    const { table, claim } = kinds[this.kind]
    const paid = claim(id, times)
    if (!paid) this.warnIfClaimed()
    if (this.id === id) {
      this.show(id)
      if (paid) this.celebrate(table.get(id)!, paid)
    }
    gameEvents.emit(MyConstans.msg.getTaskAwardDone)
  }

  private celebrate(task: TaskCfg, times: number) {
    // After the reward of an earlier day, today's task goes on.
    if (this.n.imgDone.active) pressStamp(this.n.imgDone, 1.4)
    flyAwards(task, times, (_, type) => this.awards[type - 1]!)
  }

  /** The reward was already claimed in another browser tab. */
  private warnIfClaimed() {
    this.v.showTipsUI('这份奖励已经领过啦')
  }
}

export const taskRow = (kind: TaskKind, video: VideoGuard) =>
  item([WIDTH, HEIGHT], scene, (v, n) => {
    const row = new TaskRow(v, n, { kind, video })
    return (id: number) => row.show(id)
  })
