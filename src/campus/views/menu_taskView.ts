/** The task panel: one tab for the daily tasks, one for the achievements. */
import { SOFT_INK } from '../../art/palette.ts'
import { area, group, text } from '../../art/scene.ts'
import { dim, panel, redDot, roundButton, showTab, tab } from '../../art/ui/index.ts'
import { MyConstans, TaskData } from '../../data/index.ts'
import type { NodesOf } from '../../engine/index.ts'
import { type VideoGuard, videoGuard } from '../../popups/videoReward.ts'
import { DataAdapter, ListView } from '../../shell/ListView.ts'
import { view } from '../../shell/view.ts'
import { menuPanel } from '../panel.ts'
import { artOfRows, type TaskKind, taskOrder, taskRow } from '../tasks/taskRow.ts'

const { msg } = MyConstans
const LIST = { width: 660, height: 908 }
/** Gap between two rows: smaller if not all rows fit, so that part of a further row shows that the list scrolls. */
const spacing = (rows: number, height: number) => (rows * (height + 13) + 13 <= LIST.height ? 13 : 8)

const scene = {
  '#dim': dim(),
  imgBg: group(0, -60, {
    children: {
      tabDaily: tab('任务', -180, 538, { width: 256 }),
      tabAchievement: tab('成就', 92, 538, { width: 256 }),
      '#panel': panel({ width: 690, height: 1010 }),
      imgDailyRedPoint: redDot(-66, 574),
      imgAchievementRedPoint: redDot(206, 574),
      dailyList: area(0, 20, LIST.width, LIST.height),
      achievementList: area(0, 20, LIST.width, LIST.height),
      lbHint: text('*完成任务可领取丰厚奖励', 0, -458, 28, { colour: SOFT_INK, outlineWidth: 0 }),
      btnClose: roundButton('close', 320, 500, { radius: 34 }),
    },
  }),
}

const task = TaskData.GetInstance()

class TaskPanel {
  private lists: Partial<Record<TaskKind, ListView<number>>> = {}

  constructor(
    private n: NodesOf<typeof scene>,
    private video: VideoGuard,
  ) {}

  show(kind: TaskKind) {
    const { n } = this
    showTab(n.tabDaily, kind === 'daily')
    showTab(n.tabAchievement, kind === 'achievement')
    n.dailyList.active = kind === 'daily'
    n.achievementList.active = kind === 'achievement'
    this.lists[kind] ??= this.listOf(kind)
  }

  private listOf(kind: TaskKind) {
    const window = kind === 'daily' ? this.n.dailyList : this.n.achievementList
    const row = taskRow(kind, this.video)
    const adapter = new DataAdapter<number>()
    adapter.setDataSet(taskOrder(kind))
    const list = new ListView<number>(window, row, { spacing: spacing(adapter.getCount(), row.height) })
    list.setAdapter(adapter)
    return list
  }

  /** Counts may change while the panel is open; rows keep their places. */
  refresh() {
    this.setRedPoint()
    for (const list of Object.values(this.lists)) list.updateView()
  }

  setRedPoint() {
    this.n.imgDailyRedPoint.active = task.checkHavewaitGetDailyTask()
    this.n.imgAchievementRedPoint.active = task.checkHavewaitGetAchievementTask()
  }
}

const taskPanel = view('menu_taskView', scene, (v, n) => {
  // A new day may have begun while the game was in the foreground all along.
  task.noticeDay()
  const video = videoGuard(v)
  menuPanel(v, n, { mayClose: () => !video.warnIfAdPending() })
  const panel = new TaskPanel(n, video)
  v.onShow(() => panel.setRedPoint())
  for (const event of [msg.taskDone_daily, msg.getTaskAwardDone]) v.listen(event, () => panel.refresh())

  const showDaily = () => panel.show('daily')
  const showAchievemtNode = () => panel.show('achievement')
  v.click(n.tabDaily, showDaily, 0.1)
  v.click(n.tabAchievement, showAchievemtNode, 0.1)
  showDaily()
  return { showDaily, showAchievemtNode }
})

export default { ...taskPanel, art: [...taskPanel.art, ...artOfRows] }
