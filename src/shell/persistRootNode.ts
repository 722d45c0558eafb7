/** What lies over every screen: toasts, questions, and the place of the banner. */
import { area } from '../art/scene.ts'
import { toast } from '../art/ui/index.ts'
import { build, fadeOut, Node, removeSelf, wait } from '../engine/index.ts'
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
  private tipsNode?: Node

  constructor(parent: Node) {
    super(Object.assign(new Node('persistRootNode'), { z: TOP }))
    this.bannerNode = build({ bannerNode: area(0, -600, 750, 130) }, this.node).bannerNode
    parent.add(this.node)
    RootCtl.GetInstance().persistRootNode = this
    common.sceneMgr = this
    common.stage = parent.stage ?? undefined
  }

  /** A new toast takes the place of the old one. */
  override showTipsUI(words: string) {
    this.tipsNode?.remove()
    this.tipsNode = build({ tipsNode: toast(words) }, this.node).tipsNode
    this.tipsNode.run(wait(HOLD), fadeOut(FADE), removeSelf)
  }

  showChoosePanel(panel: ChoosePanel) {
    openChoosePanel(this.node, panel)
  }

  playBtnSound() {
    common.playEffect('movra_dasp_btn')
  }
}
