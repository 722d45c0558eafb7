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
  nodeGiftPanel: area(
    0,
    0,
    560,
    480,
    {},
    {
      '#light': shine(0, 70, 150),
      nodeGift: pic('wrapped-gift', 0, 74, 200),
      nodeHand: pic('guide-hand', 120, 0, 90),
      labelBtnGet: text('点击打开', 0, -92, 50, { outlineWidth: 12 }),
      nodeProgress: progressBar(0, -156, { width: 440, fraction: 0.5, height: 46 }),
      labelProgress: text('', 0, -156, 28),
      nodeGiftGetText: text('点得越快,奖励越多喔!', 0, -222, 28, { colour: SOFT_INK }),
      nodeGiftGet: area(0, 0, 560, 480),
    },
  ),
})

interface Ends {
  /** Called when the taps have filled the bar; a second later the box is open. */
  filled(): void
  opened(): void
}

export function followGiftBox(v: baseComponent, n: NodesOf<ReturnType<typeof giftBox>>, { filled, opened }: Ends) {
  let share = 0
  let isFull = false

  function fill(part: number) {
    share = Math.max(0, Math.min(1, part))
    setProgress(n.nodeProgress, share)
  }

  function rest() {
    v.node.cancelTimers()
    for (const node of [n.nodeGift, n.nodeProgress, n.nodeHand]) node.stop()
    n.nodeGift.set({ angle: 0, scale: 1 })
  }

  function race() {
    const show = (left: number) => {
      n.labelProgress.text = `${left.toFixed(2)}s`
    }
    fill(0.5)
    show(COUNTDOWN)
    n.nodeGift.run(forever(wait(0.3), repeat(2, ...shake), wait(2)))
    n.nodeHand.run(forever(scaleTo(0.85, 0.12), scaleTo(1, 0.12)))
    n.nodeProgress.run(wait(0.5), tween(COUNTDOWN, 0, COUNTDOWN, show), call(opened))
    v.node.every(0.1, () => fill(share - 0.05))
  }

  n.nodeGiftGet.button = {
    /** Counts every tap, without the usual pause between two taps. */
    call: function openHandle() {
      v.baseBtnClick()
      fill(share + TAP)
      n.nodeGift.run(scaleTo(1.12, 0.05), scaleTo(1, 0.08))
      if (share < FULL || isFull) return
      isFull = true
      rest()
      filled()
      v.node.after(1, opened)
    },
  }

  /** A tap opens the box at once. Where the player has to tap fast, another button covers this one. */
  v.click(n.nodeGiftPanel, opened)

  return {
    rest,
    start() {
      rest()
      isFull = false
      const frenzy = isFrenzy()
      for (const node of [n.nodeGiftGet, n.nodeProgress, n.labelProgress, n.nodeGiftGetText, n.nodeHand]) node.active = frenzy
      n.labelBtnGet.text = frenzy ? '狂点打开' : '点击打开'
      n.nodeGiftPanel.y = frenzy ? 0 : -44
      if (frenzy) race()
      else n.nodeGift.run(wait(0.3), ...shake, scaleTo(1.5, 0.6), call(opened))
    },
  }
}
