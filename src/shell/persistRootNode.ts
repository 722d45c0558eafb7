/** What lies over every screen: toasts, questions, and the place of the banner. */
import { INK, PAPER } from '../art/palette.ts'
import { area, box, text } from '../art/scene.ts'
import { build, call, fadeOut, Node, seq, wait } from '../engine/index.ts'
import { textSize } from '../engine/textSize.ts'
import { type ChoosePanel, common } from '../framework/index.ts'
import { baseComponent } from './baseComponent.ts'
import { openChoosePanel } from './choosePanel.ts'
import { type PersistRootNode, RootCtl } from './RootCtl.ts'

/** Above all views and the loading overlay. */
const TOP = 1000
const HOLD = 1
const FADE = 3

export class myPersistRootNode extends baseComponent implements PersistRootNode {
  readonly bannerNode: Node
  private tipsNode: Node

  constructor(parent: Node) {
    super(Object.assign(new Node('persistRootNode'), { z: TOP }))
    const { bannerNode, tipsNode } = build(
      {
        bannerNode: area(0, -600, 750, 130),
        tipsNode: area(0, 0, 0, 0, { hidden: true }),
      },
      this.node,
    )
    this.bannerNode = bannerNode
    this.tipsNode = tipsNode
    parent.add(this.node)
    RootCtl.GetInstance().persistRootNode = this
    common.sceneMgr = this
  }

  /** A new toast takes the place of the old one. */
  override showTipsUI(words: string) {
    const { tipsNode } = this
    tipsNode.stop()
    tipsNode.removeChildren()
    const label = text(words, 0, 0, 36, { colour: PAPER, wrap: words.length > 15 ? 560 : undefined, align: 'center' })
    const { width, height } = textSize(label.look as Parameters<typeof textSize>[0])
    build({ '#ground': box(0, 0, width + 64, height + 36, { fill: INK, opacity: 225, round: 32 }), '#words': label }, tipsNode)
    Object.assign(tipsNode, { active: true, opacity: 255 })
    const vanish = call(node => {
      node.active = false
    })
    tipsNode.run(seq(wait(HOLD), fadeOut(FADE), vanish))
  }

  showChoosePanel(panel: ChoosePanel) {
    openChoosePanel(this.node, panel)
  }

  playBtnSound() {
    common.playEffect('movra_dasp_btn')
  }
}
