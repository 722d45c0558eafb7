/** The side menu: a strip with five buttons that slides in from the left edge. Dots mark where something can be claimed. */
import { CREAM, INK } from '../../art/palette.ts'
import { area, drawing } from '../../art/scene.ts'
import { button, dim, giveWay, pageTile, redDot } from '../../art/ui/index.ts'
import { GameData, MyConstans, TaskData } from '../../data/index.ts'
import { call, downloads, moveTo, type Node, type NodesOf, type Spec } from '../../engine/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { statsCtl } from '../../framework/index.ts'
import { UIManage } from '../../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../../shell/uiPath.ts'
import { type OpenView, view } from '../../shell/view.ts'
import { prefetchArt } from '../../shell/waitForArt.ts'

const { msg } = MyConstans
const { levelView, menu_taskView, menu_signInView, menu_settingView } = uiPath.uiName
const uiManage = UIManage.GetInstance()
const task = TaskData.GetInstance()
const STRIP = { width: 176, height: 760 }
/** Positions (x) of the strip and its handle while the menu is closed, and while it is open. */
const IN = -375 - STRIP.width - 30
const OUT = -375
const HANDLE = { in: -339, out: -359 + STRIP.width + 30 }
const SECONDS = 0.2

/** On wide pages, continues a node's shapes beyond the stage's edge; not its highlight, which would run across that edge. */
const acrossEdge = <Part extends Spec>(part: Part): Part =>
  part.look?.kind === 'shapes'
    ? { ...part, look: { ...part.look, shapes: part.look.shapes.filter(shape => !('line' in shape)), letterbox: 0 } }
    : part
/** How far the strip reaches beyond the stage's left edge, so that its rounded left corners stay hidden on phones. */
const OVERHANG = 24
/** The strip as SVG path data, where y points down. */
const sheet = (top: number) =>
  `M136,${top} a40,40 0 0 1 40,40 v680 a40,40 0 0 1 -40,40 H-3 a21,40 0 0 1 -21,-40 v-680 a21,40 0 0 1 21,-40 Z`

const dot = () => redDot(62, 58)
const entry = (row: number) => [STRIP.width / 2, STRIP.height / 2 - 92 - row * 144] as const

const scene = {
  nodeMask: dim(0.7, { hidden: true }),
  nodeBtnMove: acrossEdge(
    button('菜单', HANDLE.in, 474, {
      colour: 'video',
      width: 118,
      height: 62,
      size: 30,
      round: 20,
      shift: [8, 0],
      children: { news: redDot(50, 22, { hidden: true }) },
      setUp: atEdges({ top: 162 }),
    }),
  ),
  nodeFeatures: acrossEdge(
    drawing(
      [
        { path: sheet(-373), fill: INK, alpha: 0.25 },
        { path: sheet(-380), fill: CREAM, stroke: INK, width: 5 },
      ],
      IN,
      667 - 140 - STRIP.height / 2,
      [OVERHANG + STRIP.width, STRIP.height],
      {
        anchor: [OVERHANG / (OVERHANG + STRIP.width), 0.5],
        blocks: true,
        hidden: true,
        setUp: atEdges({ top: 140 }),
        children: {
          btnAchievement: pageTile('trophy', '成就', ...entry(0)),
          btnSignIn: pageTile('spiral-calendar', '签到', ...entry(1)),
          btnTask: pageTile('clipboard', '任务', ...entry(2)),
          btnSetting: pageTile('gear', '设置', ...entry(3)),
          btnNotice: pageTile('megaphone', '通知', ...entry(4)),
          dots: [0, 1, 2].map(row => area(...entry(row), 0, 0, { children: { '#red': dot() } })),
        },
      },
    ),
  ),
}

type Nodes = NodesOf<typeof scene>

function setRedPoint({ dots, news }: Nodes) {
  const waits = [task.checkHavewaitGetAchievementTask(), !task.getTodySignInDoneFlag(), task.checkHavewaitGetDailyTask()]
  for (const [i, isWaiting] of waits.entries()) dots[i]!.active = isWaiting
  news.active = waits.includes(true)
}

/** The strip, which slides in and out together with its handle. */
function slidingStrip({ nodeMask, nodeFeatures, nodeBtnMove }: Nodes) {
  const strip = {
    isOut: false,
    switchFeaturesStatus() {
      const isOut = !strip.isOut
      strip.isOut = isOut
      statsCtl.sendMsg(uiManage.nodeOf(levelView) ? 'btn019' : 'btn009')
      nodeMask.stop()
      nodeMask.active = isOut
      nodeFeatures.active = true
      slide(nodeFeatures, isOut ? OUT : IN, () => {
        nodeFeatures.active = isOut
      })
      slide(nodeBtnMove, isOut ? HANDLE.out : HANDLE.in)
    },
  }
  return strip
}

/** Moves a node to a fixed place, even if it is still sliding. */
function slide(node: Node, x: number, then = () => {}) {
  node.stop()
  node.run(moveTo(x, node.y, SECONDS), call(then))
}

/** The menu's pictures and panels, once a session. */
function prefetch() {
  const game = GameData.GetInstance()
  if (game.getPreLoadMenuStatus()) return
  game.setPreLoadMenuStatus(true)
  void prefetchArt(menu.art, downloads.later)
  void uiManage.prefetch([menu_taskView, menu_signInView, menu_settingView], downloads.later)
}

const menu = view('menuView', scene, (v, n) => {
  const strip = slidingStrip(n)
  setRedPoint(n)
  for (const event of [msg.taskDone_daily, msg.getTaskAwardDone, msg.signInDone]) v.listen(event, () => setRedPoint(n))
  for (const node of [n.nodeBtnMove, n.nodeMask]) v.click(node, () => strip.switchFeaturesStatus(), 0.3)

  const openPanel = <Path extends ViewPath>(path: Path, opened?: (panel: OpenView<Path>) => void) =>
    uiManage.showUI(path, v.node.stage!.top, panel => {
      opened?.(panel)
      // The panel has a backdrop of its own, and when it closes the menu closes, too.
      n.nodeMask.stop()
      n.nodeMask.run(giveWay())
      panel.onHide(() => {
        if (strip.isOut && v.node.activeInTree) strip.switchFeaturesStatus()
      })
    })
  const onTap = (button: Node, event: string, open: () => void) =>
    v.click(button, () => {
      statsCtl.sendMsg(event)
      setRedPoint(n)
      open()
    })
  onTap(n.btnAchievement, 'btn034', () => openPanel(menu_taskView, panel => panel.showAchievemtNode()))
  onTap(n.btnSignIn, 'btn035', () => openPanel(menu_signInView))
  onTap(n.btnTask, 'btn036', () => openPanel(menu_taskView, panel => panel.showDaily()))
  onTap(n.btnSetting, 'btn037', () => openPanel(menu_settingView))
  v.click(n.btnNotice, () => v.showTipsUI('敬请期待!'))
  v.listen(msg.showSignInView, () => uiManage.showUI(menu_signInView, v.node.stage!.top))
  v.node.attach({ start: prefetch })
})

/** Opens without waiting for its pictures, which are prefetched after the chapter list. */
export default { ...menu, art: [] }
