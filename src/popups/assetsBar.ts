/** The counters of hearts and keys at the upper edge of several screens. Hearts are restored while a counter is shown. */
import { BADGE, INK } from '../art/palette.ts'
import { area, box, text } from '../art/scene.ts'
import { pill, setLabel } from '../art/ui/index.ts'
import { GameData, heartClock, MyConstans } from '../data/index.ts'
import type { NodesOf } from '../engine/index.ts'
import { atEdges } from '../engine/ui/edges.ts'
import { fw, statsCtl } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../shell/uiPath.ts'

const { popupAddKeyView, popupAddLoveView } = uiPath.uiName
const { msg } = MyConstans
const game = GameData.GetInstance()

/** The bar's nodes, to be placed in a view's scene. `movesAside`: false where that makes room for the host's buttons itself. */
export const assetsBar = ({ onlyShowLove = false, movesAside = true } = {}) => ({
  nodeAssets: area(0, 575, 750, 64, {
    setUp(node) {
      if (movesAside && fw.can('coverLeftEdge')) node.x += 95
      atEdges({ top: 60 })(node)
    },
    children: {
      nodeLoveContainer: area(-262, 0, 230, 88, {
        children: {
          nodeRestoreTime: box(0, -41, 104, 40, {
            fill: BADGE,
            line: INK,
            round: 14,
            children: { labelRestoreTime: text('', 0, -5, 30, { outlineWidth: 0 }) },
          }),
          labelLove: pill('red-heart', 0, 0, { plus: true }),
        },
      }),
      nodeKeyContainer: area(-36, 0, 230, 88, {
        hidden: onlyShowLove,
        children: { labelKey: pill('key', 0, 0, { plus: true }) },
      }),
    },
  }),
})
type Bar = NodesOf<ReturnType<typeof assetsBar>>

export interface BarRules {
  /** Analytics events of the two buttons. */
  events: { key: string; love: string }
  /** Text in front of the number of keys. */
  keySign?: string
  /** How the screen writes large counts. */
  countText?: (count: number) => string
  /** Called after each refresh. */
  refreshed?: () => void
}

export const shortCount = (count: number) => String(Math.min(999, count))

export function followAssets(v: baseComponent, n: Bar, rules: BarRules) {
  const { keySign = '', countText = shortCount, refreshed } = rules
  const clock = heartClock()
  let shownHearts = 0
  const showTime = () => {
    n.labelRestoreTime.text = clock.text()
    n.nodeRestoreTime.active = clock.text() !== ''
  }
  function updateAssets() {
    clock.check()
    shownHearts = game.getLoveCount()
    setLabel(n.labelKey, keySign + countText(game.getKeyCount()))
    setLabel(n.labelLove, countText(shownHearts))
    showTime()
    refreshed?.()
  }
  v.listen(msg.updateAssets, updateAssets)
  v.onShow(() => {
    updateAssets()
    barInSight = n
  })
  v.onHide(() => {
    if (barInSight === n) barInSight = undefined
  })
  v.node.every(1, () => {
    clock.check()
    // Another screen's counter may have restored the heart.
    if (game.getLoveCount() === shownHearts) showTime()
    else updateAssets()
  })
  followButtons(v, n, rules)
}

function followButtons(v: baseComponent, n: Bar, { events }: BarRules) {
  const open = (path: ViewPath, event: string) => {
    // The result of a level that was just solved is about to come.
    if (game.getGameSuccess()) return
    statsCtl.sendMsg(event)
    UIManage.GetInstance().showUI(path, v.node.stage!.top)
  }
  v.click(n.nodeKeyContainer, function addKeyHandle() {
    open(popupAddKeyView, events.key)
  })
  v.click(n.nodeLoveContainer, function addLoveHandle() {
    open(popupAddLoveView, events.love)
  })
}

let barInSight: Bar | undefined

/** The counter that the player sees now, if there is one. */
export function counterOf(kind: 'keys' | 'hearts' | 'medals') {
  if (kind === 'keys') return barInSight?.labelKey
  return kind === 'hearts' ? barInSight?.labelLove : undefined
}
