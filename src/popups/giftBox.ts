/** A gift box. It opens by itself or, if a remote flag says so, when the player taps fast enough against the clock. */
import { SOFT_INK } from '../art/palette.ts'
import { area, pic, text } from '../art/scene.ts'
import { progressBar, setProgress, shine } from '../art/ui/index.ts'
import { call, forever, type NodesOf, repeat, scaleTo, turnBy, tween, wait } from '../engine/index.ts'
import { common } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'

export const isFrenzy = () => common.getConditionByTag('winbox')

/** Seconds for the taps, and what each tap adds to the bar, as a fraction of it. */
const COUNTDOWN = 7
const TAP = 1 / 7
const FULL = 0.9
const shake = [20, -20, -20, 20].map(degrees => turnBy(degrees, 0.1))

export const giftBox = () => ({
  nodeGiftPanel: area(0, 0, 560, 480, {
    children: {
      '#light': shine(0, 70, 150),
      nodeGift: pic('wrapped-gift', 0, 74, 200),
      nodeHand: pic('guide-hand', 120, 0, 90),
      labelBtnGet: text('点击打开', 0, -92, 50, { outlineWidth: 12 }),
      nodeProgress: progressBar(0, -156, { width: 440, fraction: 0.5, height: 46 }),
      labelProgress: text('', 0, -156, 28),
      nodeGiftGetText: text('点得越快，奖励越多喔！', 0, -222, 28, { colour: SOFT_INK }),
      nodeGiftGet: area(0, 0, 560, 480),
    },
  }),
})

interface Ends {
  /** Called when the taps have filled the bar; a second later the box is open. */
  filled(): void
  opened(): void
}

export class GiftBox {
  /** How far the taps have filled the bar, as a fraction of it. */
  private fraction = 0
  private isFull = false

  constructor(
    private v: baseComponent,
    private n: NodesOf<ReturnType<typeof giftBox>>,
    private ends: Ends,
  ) {
    // Counts every tap, without the usual pause between two taps.
    n.nodeGiftGet.button = { call: () => this.openHandle() }
    // A tap opens the box at once. Where the player has to tap fast, another button covers this one.
    v.click(n.nodeGiftPanel, ends.opened)
  }

  start() {
    const { n } = this
    const isFast = isFrenzy()
    this.rest()
    this.isFull = false
    for (const node of [n.nodeGiftGet, n.nodeProgress, n.labelProgress, n.nodeGiftGetText, n.nodeHand]) node.active = isFast
    n.labelBtnGet.text = isFast ? '狂点打开' : '点击打开'
    n.nodeGiftPanel.y = isFast ? 0 : -44
    if (isFast) this.countDown()
    else n.nodeGift.run(wait(0.3), ...shake, scaleTo(1.5, 0.6), call(this.ends.opened))
  }

  rest() {
    const { v, n } = this
    v.node.cancelTimers()
    for (const node of [n.nodeGift, n.nodeProgress, n.nodeHand]) node.stop()
    n.nodeGift.set({ angle: 0, scale: 1 })
  }

  /** The bar empties, and the box opens at the end even if the taps have not filled it. */
  private countDown() {
    const { v, n, ends } = this
    const show = (left: number) => {
      n.labelProgress.text = `${left.toFixed(2)}s`
    }
    this.fill(0.5)
    show(COUNTDOWN)
    n.nodeGift.run(forever(wait(0.3), repeat(2, ...shake), wait(2)))
    n.nodeHand.run(forever(scaleTo(0.85, 0.12), scaleTo(1, 0.12)))
    n.nodeProgress.run(wait(0.5), tween({ from: COUNTDOWN, to: 0 }, COUNTDOWN, show), call(ends.opened))
    v.node.every(0.1, () => this.fill(this.fraction - 0.05))
  }

  private openHandle() {
    const { v, n, ends } = this
    v.baseBtnClick()
    this.fill(this.fraction + TAP)
    n.nodeGift.run(scaleTo(1.12, 0.05), scaleTo(1, 0.08))
    if (this.fraction < FULL || this.isFull) return
    this.isFull = true
    this.rest()
    ends.filled()
    v.node.after(1, ends.opened)
  }

  private fill(fraction: number) {
    this.fraction = Math.max(0, Math.min(1, fraction))
    setProgress(this.n.nodeProgress, this.fraction)
  }
}
