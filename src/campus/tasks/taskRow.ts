/** A row of the task panel: the task, its progress and reward, and the buttons that claim it, once or, for a video, twice. */
import type { Art } from '../../art/index.ts'
import { INSET, SOFT_INK } from '../../art/palette.ts'
import { area, box, group, pic, picture, text } from '../../art/scene.ts'
import { button, card, progressBar, redDot, setProgress, stamp } from '../../art/ui/index.ts'
import { Cfg, MyConstans, TaskConstans, TaskData } from '../../data/index.ts'
import { type DailyTaskCfg, taskIcons } from '../../data/tables/tasks.ts'
import { claimOnce, type Shapes } from '../../engine/index.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { flyAwards } from '../../popups/assetsBar.ts'
import { pressStamp } from '../../popups/pressStamp.ts'
import { followVideoIcon, videoButton } from '../../popups/videoButton.ts'
import type { VideoGuard } from '../../popups/videoReward.ts'
import { item } from '../../shell/item.ts'

const { taskState } = TaskConstans
const WIDTH = 642
const HEIGHT = 136
const ICON = 66

const icons = Object.fromEntries(Object.entries(taskIcons).map(([name, art]) => [name, picture(art, ICON)]))
const medal = picture('sports-medal', ICON)
const grounds = ['#ffffff', '#fff0b8', '#efe4d0'].map(fill => card({ width: WIDTH, height: HEIGHT }, {}, { fill }).look as Shapes)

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
  return table
    .filter({})
    .map(({ id }) => id)
    .sort((a, b) => rank(a) - rank(b) || a - b)
}

const award = (art: Art, x: number) =>
  group(x, 2, { '#icon': pic(art, 0, 0, 40), '#count': text('', 36, 0, 28, { outlineWidth: 0 }) }, { hidden: true })
const claimButton = { height: 92, size: 32, round: 26 }

export const taskRow = (kind: TaskKind, video: VideoGuard) =>
  item(
    [WIDTH, HEIGHT],
    {
      ground: { ...card({ width: WIDTH, height: HEIGHT }), options: { frames: grounds } },
      '#field': box(-262, 0, 90, 90, { fill: INSET, round: 20 }),
      imgIcon: area(-262, 0, ICON, ICON),
      lbDescribe: text('', -204, 38, 32, { anchor: [0, 0.5], outlineWidth: 0 }),
      imgKey: award('key', -186),
      imgLove: award('red-heart', -186),
      imgMedal: award('sports-medal', -186),
      progress: progressBar(-78, -40, { width: 252, height: 24, colour: 'green' }),
      btnGet: text('', 248, 0, 36, { colour: SOFT_INK, outlineWidth: 0 }),
      btnWaitGet: button('领取', 122, 0, { ...claimButton, width: 118, children: { '#red': redDot(54, 40) } }),
      btnVideoGet: videoButton('双倍\n领取', 251, 0, { ...claimButton, width: 114, size: 26 }),
      imgDone: stamp('已领', 248, 0, { size: 96 }),
    },
    (v, n) => {
      const { table, entries, claim, event } = kinds[kind]
      const awards = [n.imgKey, n.imgLove, n.imgMedal]
      let shown = -1
      followVideoIcon(v, n.btnVideoGet)

      function show(id: number) {
        shown = id
        const row = table.get(id)
        if (!row) return
        const { icon } = row as Partial<DailyTaskCfg>
        const { count = 0, done = taskState.doing } = entries()[id] ?? {}
        const isWaiting = done === taskState.waitGet
        n.ground.frame(isWaiting ? 2 : done === taskState.done ? 3 : 1)
        n.lbDescribe.text = row.name
        n.imgIcon.show((icon && icons[icon]) || medal)
        let x = -186
        for (const [i, node] of awards.entries()) {
          const amount = row.awardCounts[row.awardTypes.indexOf(i + 1)] ?? 0
          node.active = amount > 0
          node.child('#count')!.text = String(amount)
          node.x = x
          if (amount > 0) x += 96
        }
        setProgress(n.progress, count / row.taskCount)
        n.btnGet.text = `${count}/${row.taskCount}`
        n.btnGet.active = done === taskState.doing
        n.btnWaitGet.active = n.btnVideoGet.active = isWaiting
        n.imgDone.active = done === taskState.done
      }

      /** Claims the reward of the task that was tapped, even if the row shows another one by now. */
      const getAward = (id: number, times: number) => claimOnce(`${kind} ${id}`, () => pay(id, times), tellTaken)
      /** The reward was already claimed in another browser tab. */
      const tellTaken = () => v.showTipsUI('这份奖励已经领过啦')
      function pay(id: number, times: number) {
        const paid = claim(id, times)
        if (!paid) tellTaken()
        if (shown === id) show(id)
        if (shown === id && paid) {
          // After the reward of an earlier day, today's task goes on.
          if (n.imgDone.active) pressStamp(n.imgDone, 1.4)
          flyAwards(table.get(id)!, paid, (_, type) => awards[type - 1]!)
        }
        gameEvents.emit(MyConstans.msg.getTaskAwardDone)
      }
      v.click(n.btnWaitGet, () => !video.warnIfAdPending() && getAward(shown, 1), 0.3)
      v.click(n.btnVideoGet, () => {
        if (video.warnIfAdPending()) return
        const id = shown
        statsCtl.sendMsg(event)
        video.watch(() => getAward(id, 2))
      })
      return show
    },
  )
