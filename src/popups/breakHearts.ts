/** The icon of the hearts' counter breaks with each heart that is lost. */

import { breakingHeart } from '../art/people/animatedEffects.ts'
import { artOfFigure, useFigure } from '../art/people/skeleton.ts'
import { MyConstans } from '../data/index.ts'
import { backOut, downloads, type Node, pictures, scaleTo } from '../engine/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { loadSkeleton } from '../shell/loadSkeleton.ts'

useFigure(breakingHeart, 70)

/** The whole heart stays until its two halves are loaded, and comes back once they have fallen. */
export function breakHearts(v: baseComponent, labelLove: Node) {
  const nodeLove = labelLove.part('#icon')
  const skeletonLove = labelLove.add(nodeLove.copy())
  skeletonLove.show(null)
  v.node.attach({ onDestroy: pictures.prefetch(artOfFigure(breakingHeart), downloads.soon).release })
  const showWhole = (scale: number) => {
    skeletonLove.removeChildren()
    skeletonLove.visible = false
    nodeLove.stop()
    nodeLove.set({ active: true, scale })
  }
  v.listen(MyConstans.msg.loveBroken, () => {
    // The previous heart may still be falling.
    showWhole(1)
    loadSkeleton(skeletonLove, breakingHeart).then(heart => {
      if (!heart) return
      nodeLove.active = false
      skeletonLove.visible = true
      heart.play('aixin', 1, () => {
        showWhole(0.3)
        nodeLove.run(scaleTo(1, 0.25, backOut))
      })
    })
  })
}
