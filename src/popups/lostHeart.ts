/** A heart that is lost rises from where the finger was. */
import { PAPER, WRONG } from '../art/palette.ts'
import { pic, text } from '../art/scene.ts'
import { build, fadeOut, moveBy, type Node, par, removeSelf, type Vec } from '../engine/index.ts'

const minusOne = (x: number, y: number) =>
  text('-1', x, y, 72, {
    colour: WRONG,
    outline: PAPER,
    outlineWidth: 12,
    z: 9000,
    children: { '#heart': pic('broken-heart', -74, 0, 64) },
  })

export function showLostHeart(parent: Node, { x, y }: Vec) {
  const lost = build({ game_subLove: minusOne(x, y) }, parent)
  lost.game_subLove.run(moveBy(0, 15, 0.15), par(fadeOut(0.3), moveBy(0, 15, 0.15)), removeSelf)
}
