/** The counters of hearts and keys at the upper edge of several screens. Hearts are restored while a counter is shown. */
import { BADGE, INK } from '../art/palette.ts'
import { artOfFigure, useFigure } from '../art/people/skeleton.ts'
import { breakingHeart } from '../art/people/sparks.ts'
import { area, box, picture, text } from '../art/scene.ts'
import { flyTo, pill, setLabel } from '../art/ui/index.ts'
import { GameData, heartClock, MyConstans } from '../data/index.ts'
import { backOut, call, downloads, Node, type NodesOf, pictures, removeSelf, scaleTo, wait } from '../engine/index.ts'
import { atEdges } from '../engine/ui/edges.ts'
import { common, fw, statsCtl } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { loadSkeleton } from '../shell/loadSkeleton.ts'
import { UIManage } from '../shell/UIManage.ts'
import { uiPath, type ViewPath } from '../shell/uiPath.ts'

const { popupAddKeyView, popupAddLoveView } = uiPath.uiName
const { msg } = MyConstans
const game = GameData.GetInstance()

useFigure(breakingHeart, 70)

/** The bar's nodes, to be placed in a view's scene. */
export const assetsBar = ({ onlyShowLove = false } = {}) => ({
  nodeAssets: area(
    0,
    575,
    750,
    64,
    { setUp: atEdges({ top: 60 }) },
    {
      nodeLoveContainer: area(
        -262,
        0,
        230,
        88,
        {},
        {
          nodeRestoreTime: box(
            0,
            -41,
            104,
            40,
            { fill: BADGE, line: INK, round: 14 },
            { labelRestoreTime: text('', 0, -5, 30, { outlineWidth: 0 }) },
          ),
          labelLove: pill('red-heart', 0, 0, { plus: true }),
        },
      ),
      nodeKeyContainer: area(-36, 0, 230, 88, { hidden: onlyShowLove }, { labelKey: pill('key', 0, 0, { plus: true }) }),
    },
  ),
})
type Bar = NodesOf<ReturnType<typeof assetsBar>>

export interface BarRules {
  /** Analytics events of the two buttons. */
  events: { key: string; love: string }
  /** Text in front of the number of keys. */
  keySign?: string
  /** How the screen writes large counts. */
  countText?: (count: number) => string
  mayOpen?: () => boolean
  /** Called after each refresh. */
  refreshed?: () => void
  /** The heart's icon breaks with each heart that is lost. */
  breaks?: boolean
}

export const shortCount = (count: number) => String(Math.min(999, count))

export function followAssets(
  v: baseComponent,
  n: Bar,
  { events, keySign = '', countText = shortCount, mayOpen = () => true, refreshed, breaks }: BarRules,
) {
  const clock = heartClock()
  const showTime = () => {
    n.labelRestoreTime.text = clock.text()
    n.nodeRestoreTime.active = clock.text() !== ''
  }
  function updateAssets() {
    clock.check()
    setLabel(n.labelKey, keySign + countText(game.getKeyCount()))
    setLabel(n.labelLove, countText(game.getLoveCount()))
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
    const before = game.getLoveCount()
    clock.check()
    if (game.getLoveCount() === before) showTime()
    else updateAssets()
  })
  if (fw.can('coverLeftEdge')) n.nodeAssets.x += 95
  if (breaks) breakHearts(v, n.labelLove)

  const open = (path: ViewPath, event: string) => {
    if (!mayOpen()) return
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

/** The whole heart stays until its two halves are loaded, and comes back once they have fallen. */
function breakHearts(v: baseComponent, labelLove: Node) {
  const nodeLove = labelLove.child('#icon')!
  const skeletonLove = labelLove.add(nodeLove.copy())
  skeletonLove.show(null)
  v.node.attach({ onDestroy: pictures.prefetch(artOfFigure(breakingHeart), downloads.soon).release })
  const showWhole = (scale: number) => {
    skeletonLove.removeChildren()
    skeletonLove.visible = false
    nodeLove.stop()
    nodeLove.set({ active: true, scale })
  }
  v.listen(msg.loveBroken, () => {
    // The previous heart may still be falling.
    showWhole(1)
    loadSkeleton(skeletonLove, breakingHeart).then(heart => {
      if (!heart) return
      nodeLove.active = false
      skeletonLove.visible = true
      heart.play('aixin', 1, () => {
        showWhole(0.3)
        nodeLove.run(scaleTo(1, 0.25, 1, backOut))
      })
    })
  })
}

let barInSight: Bar | undefined

const flying = { keys: picture('key', 70), hearts: picture('red-heart', 70), medals: picture('sports-medal', 70) }
/** `z` of flying rewards: above popups, below toasts. */
const HIGH = 900
const MOST = 8

/** The kinds of rewards, in the order of their codes in the tables, which count from 1. */
const kinds = ['keys', 'hearts', 'medals'] as const

/** Flies the rewards of a table's row to their counters; `seen` returns the node where each kind is shown. */
export function flyAwards(
  { awardTypes, awardCounts }: { awardTypes: readonly number[]; awardCounts: readonly number[] },
  times: number,
  seen: (place: number, type: number) => Node,
) {
  for (const [i, type] of awardTypes.entries()) flyRewards(seen(i, type), kinds[type - 1]!, awardCounts[i]! * times)
}

/** Won keys and hearts fly from where they were shown to the counter; medals only rise. */
export function flyRewards(from: Node, kind: keyof typeof flying, count: number) {
  const canvas = from.stage?.top
  if (!canvas) return
  const counter = kind === 'keys' ? barInSight?.labelKey : kind === 'hearts' ? barInSight?.labelLove : undefined
  const icon = counter?.child('#icon')
  const start = canvas.fromWorld(from.toWorld())
  const target = icon ? canvas.fromWorld(icon.toWorld()) : { x: start.x, y: start.y + 300 }
  const greet = call(() => icon?.run(scaleTo(1.25, 0.08), scaleTo(1, 0.2, 1, backOut)))
  const ring = call(() => common.playEffect(kind === 'hearts' ? 'heartGet' : 'gold_collectcoin'))
  for (let i = 0; i < Math.min(count, MOST); i++) {
    const one = canvas.add(new Node('reward', flying[kind]).set({ width: 70, height: 70, z: HIGH }))
    one.at(start.x + ((i * 53) % 90) - 45, start.y + ((i * 31) % 60) - 30)
    one.run(wait(0.05 * i), flyTo(target, 0.55), greet, ...(i ? [] : [ring]), removeSelf)
  }
}
