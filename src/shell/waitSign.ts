/** What tells the player that something he asked for is loading: a spinner on the tapped button, or a card over the screen. */
import { INK, PAPER } from '../art/palette.ts'
import { drawing, group, text } from '../art/scene.ts'
import { dim, giveWay, panel, roundButton, spinner } from '../art/ui/index.ts'
import { build, fadeIn, type Node, removeSelf, wait } from '../engine/index.ts'
import { ignoreEarlyTaps } from '../engine/ui/controls.ts'

/** Seconds before either shows: a shorter wait needs none. */
const SPINNER_DELAY = 0.4
const scene = {
  waitSign: drawing([{ circle: [0, 0, 44], fill: PAPER, stroke: INK, width: 4 }], 0, 0, [88, 88], {
    opacity: 0,
    z: 1,
    children: { '#dots': spinner(0, 0, 27) },
  }),
}

export function showWaiting(button: Node, isWaiting: () => boolean) {
  if (button.child('waitSign')) return
  const sign = build(scene, button).waitSign
  sign.run(wait(SPINNER_DELAY), fadeIn(0.15))
  sign.attach({
    update() {
      if (!isWaiting()) sign.remove()
    },
  })
}

/** Above all popups, below the toasts. */
const COVER_Z = 900
const cover = {
  waitCover: group(0, 0, {
    z: COVER_Z,
    children: {
      shade: dim(undefined, { opacity: 0, setUp: shade => void shade.run(wait(SPINNER_DELAY), fadeIn(0.15)) }),
      waitCard: panel({
        width: 380,
        height: 250,
        hidden: true,
        children: {
          '#dots': spinner(0, 38),
          '#words': text('加载中...', 0, -62, 40, { outlineWidth: 0 }),
          nodeClose: roundButton('close', 180, 115, { radius: 34 }),
        },
      }),
    },
  }),
}

/** Whether the player waits under such a cover: then a race stands still. */
export const isCovered = (top: Node) => top.children.some(node => node.name === 'waitCover' && node.part('shade').blocks)

/**
 * Covers a race or a lesson while a view is loading: there a tap that was meant for a popup would count as an answer. The close
 * button calls `callOff`.
 */
export function coverScreen(top: Node, isWaiting: () => boolean, callOff: () => void) {
  if (!isWaiting()) return
  const { waitCover, shade, waitCard, nodeClose } = build(cover, top)
  nodeClose.button = { call: callOff }
  waitCover.after(SPINNER_DELAY, () => {
    waitCard.active = true
    // Slowly, since a wait that ends now would make it flash.
    waitCard.opacity = 0
    waitCard.run(fadeIn(0.3))
    ignoreEarlyTaps(waitCard)
  })
  waitCover.attach({
    update() {
      if (!shade.blocks || isWaiting()) return
      waitCover.cancelTimers()
      if (waitCard.active) waitCard.stage!.ignoreLateTaps(waitCard)
      shade.blocks = waitCard.active = false
      shade.stop()
      shade.run(giveWay())
      waitCover.run(wait(1), removeSelf)
    },
  })
}
