/** Fades in an overlay on the banner's upper left corner if the remote flag "adsclose" is on. No screen has this overlay yet. */
import { fadeIn, type Node, wait } from '../../engine/index.ts'
import { common } from '../../framework/index.ts'

/** Milliseconds after which the banner has reached its final place. */
const SETTLED = 300
const ASIDE = 4

export class AdBlock {
  node?: Node
  private timer?: ReturnType<typeof setTimeout>

  show(banner: Node) {
    this.hide()
    if (this.node && common.getConditionByTag('adsclose')) this.timer = setTimeout(() => this.appear(banner), SETTLED)
  }

  hide() {
    clearTimeout(this.timer)
    if (this.node) this.node.active = false
  }

  private appear(banner: Node) {
    const { node } = this
    if (!node?.parent) return
    const { x, y } = node.parent.fromWorld(banner.toWorld())
    const [left, top] = [x - banner.width * banner.anchorX, y + banner.height * (1 - banner.anchorY)]
    node.at(left + node.width / 2 - ASIDE, top - node.height / 2)
    node.active = true
    node.stop()
    node.opacity = 0
    node.run(wait(1), fadeIn(0.5))
  }
}
