/** What lies over every screen: toasts, questions, and the place of the banner. */
import { area, text } from '../art/scene.ts'
import { card, popIn, roundButton, toast } from '../art/ui/index.ts'
import { build, fadeOut, Node, removeSelf, wait } from '../engine/index.ts'
import { atEdges } from '../engine/ui/edges.ts'
import { type ChoosePanel, common } from '../framework/index.ts'
import { baseComponent } from './baseComponent.ts'
import { openChoosePanel } from './choosePanel.ts'
import { type PersistRootNode, RootCtl } from './RootCtl.ts'

/** Above all views and the loading overlay. */
const TOP_Z = 1000
/** Seconds that a toast stays, and then takes to fade out. */
const TOAST_TIME = 1
const FADE_TIME = 3
/** Seconds that a toast stays while the game clock is frozen: without that clock it can neither pop in nor fade out. */
const FROZEN_TOAST_TIME = 2

/** Hosts lay their banner ads over this place. If a host only sends a text and a picture, the card in this place shows them. */
const bannerPlace = area(0, 0, 600, 170, {
  anchor: [0.5, 0],
  setUp: atEdges({ bottom: 0 }),
  children: {
    'Node NativeBanner': card({
      y: 85,
      width: 600,
      height: 158,
      hidden: true,
      blocks: true,
      children: {
        Sprite: area(-200, 0, 168, 126),
        Title: text('', 76, 28, 32, { wrap: 350, align: 'center' }),
        Button: text('', 76, -38, 32, { rich: true }),
        Close: roundButton('close', 264, 44, { scale: 0.6 }),
      },
    }),
  },
})

export class myPersistRootNode extends baseComponent implements PersistRootNode {
  readonly bannerNode: Node
  private tipsNode?: Node
  private words?: string

  constructor(parent: Node) {
    super(new Node('persistRootNode').set({ z: TOP_Z }))
    parent.add(this.node)
    this.bannerNode = build({ bannerNode: bannerPlace }, this.node).bannerNode
    RootCtl.GetInstance().persistRootNode = this
    common.sceneMgr = this
    common.stage = parent.stage ?? undefined
  }

  /** Shows a toast below the counters, where it hides no reward. A new toast replaces the old one. */
  override showTipsUI(words: string) {
    this.tipsNode?.remove()
    this.words = words
    const { tipsNode } = build({ tipsNode: toast(words, 0, 0, { setUp: atEdges({ top: 134 }) }) }, this.node)
    this.tipsNode = tipsNode
    if (this.node.stage?.isFrozen) setTimeout(() => tipsNode.remove(), FROZEN_TOAST_TIME * 1000)
    else {
      popIn(tipsNode)
      tipsNode.run(wait(TOAST_TIME), fadeOut(FADE_TIME), removeSelf)
    }
  }

  hideTipsUI(words: string) {
    if (this.words === words) this.tipsNode?.remove()
  }

  showChoosePanel(panel: ChoosePanel) {
    openChoosePanel(this.node, panel)
  }

  playBtnSound() {
    common.playEffect('movra_dasp_btn')
  }
}
