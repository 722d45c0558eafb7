/** A spinner on the tapped button, where the player is looking, if what he asked for takes long to load. */
import { INK, PAPER } from '../art/palette.ts'
import { drawing } from '../art/scene.ts'
import { spinner } from '../art/ui/index.ts'
import { build, fadeIn, type Node, wait } from '../engine/index.ts'

/** Seconds before the spinner shows: a shorter wait needs none. */
const SPINNER_DELAY = 0.4
const scene = {
  waitSign: drawing(
    [{ circle: [0, 0, 44], fill: PAPER, stroke: INK, width: 4 }],
    0,
    0,
    [88, 88],
    { opacity: 0, z: 1 },
    { '#dots': spinner(0, 0, 27) },
  ),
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
