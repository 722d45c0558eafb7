/** The task panel: one tab for the daily tasks, one for the achievements. */
import { SOFT_INK } from '../../art/palette.ts'
import { area, group, text } from '../../art/scene.ts'
import { dim, panel, redDot, roundButton, showTab, tab } from '../../art/ui/index.ts'
import { MyConstans, TaskData } from '../../data/index.ts'
import { videoGuard } from '../../popups/videoReward.ts'
import { DataAdapter, ListView } from '../../shell/ListView.ts'
import { view } from '../../shell/view.ts'
import { menuPanel } from '../panel.ts'
import { type TaskKind, taskOrder, taskRow } from '../tasks/taskRow.ts'

const { msg } = MyConstans
const LIST = { width: 660, height: 908 }
/** Gap between two rows: smaller if not all rows fit, so that part of a further row shows that the list scrolls. */
const spacing = (rows: number, height: number) => (rows * (height + 13) + 13 <= LIST.height ? 13 : 8)

export default view(
  'menu_taskView',
  {
    '#dim': dim(),
    imgBg: group(0, -60, {
      tabDaily: tab('任务', -180, 538, { width: 256 }),
      tabAchievement: tab('成就', 92, 538, { width: 256 }),
      '#panel': panel({ width: 690, height: 1010 }),
      imgDailyRedPoint: redDot(-66, 574),
      imgAchievementRedPoint: redDot(206, 574),
      dailyList: area(0, 20, LIST.width, LIST.height),
      achievementList: area(0, 20, LIST.width, LIST.height),
      lbHint: text('*完成任务可领取丰厚奖励', 0, -458, 28, { colour: SOFT_INK, outlineWidth: 0 }),
      btnClose: roundButton('close', 320, 500, { radius: 34 }),
    }),
  },
  (v, n) => {
    const task = TaskData.GetInstance()
    // A new day may have begun while the game was in the foreground all along.
    task.noticeDay()
    const video = videoGuard(v)
    menuPanel(v, n, { mayClose: () => !video.warnIfAdPending() })

    const setRedPoint = () => {
      n.imgDailyRedPoint.active = task.checkHavewaitGetDailyTask()
      n.imgAchievementRedPoint.active = task.checkHavewaitGetAchievementTask()
    }
    v.onShow(setRedPoint)

    const windows = { daily: n.dailyList, achievement: n.achievementList }
    const lists: Partial<Record<TaskKind, ListView<number>>> = {}
    function show(kind: TaskKind) {
      showTab(n.tabDaily, kind === 'daily')
      showTab(n.tabAchievement, kind === 'achievement')
      n.dailyList.active = kind === 'daily'
      n.achievementList.active = kind === 'achievement'
      if (lists[kind]) return
      const adapter = new DataAdapter<number>()
      adapter.setDataSet(taskOrder(kind))
      const row = taskRow(kind, video)
      const list = new ListView<number>(windows[kind], row, { spacing: spacing(adapter.getCount(), row.height) })
      list.setAdapter(adapter)
      lists[kind] = list
    }
    /** Counts may change while the panel is open; rows keep their places. */
    const refresh = () => {
      setRedPoint()
      for (const list of Object.values(lists)) list.updateView()
    }
    for (const event of [msg.taskDone_daily, msg.getTaskAwardDone]) v.listen(event, refresh)

    const showDaily = () => show('daily')
    const showAchievemtNode = () => show('achievement')
    v.click(n.tabDaily, showDaily, 0.1)
    v.click(n.tabAchievement, showAchievemtNode, 0.1)
    showDaily()
    return { showDaily, showAchievemtNode }
  },
)
