/** Puts a skeletal figure into a node once all its pictures are loaded, so that it never shows in pieces. */
import { artOfFigure } from '../art/people/skeleton.ts'
import { type Component, Node, pauseFor, pictures } from '../engine/index.ts'
import { Skeleton, type SkeletonData } from '../engine/skeleton.ts'

/** Seconds until the figure's pictures are asked for again, if one did not come. */
const PAUSE = 2

/** Of several figures asked for, the node shows the last one. Undefined if the node has gone meanwhile. */
export async function loadSkeleton(node: Node, data: SkeletonData): Promise<Skeleton | undefined> {
  node.removeChildren()
  const { width, height, anchorX, anchorY } = node
  const holder = node.add(new Node('skeleton').set({ width, height, anchorX, anchorY }))
  const arts = artOfFigure(data)
  while (!holder.removed) {
    const ready = pictures.preload(arts)
    try {
      // If the pictures are loaded, the new figure replaces the last one within the same frame, without a gap.
      if (!pictures.has(arts)) await ready
      if (holder.removed) break
      holder.attach(holding(arts))
      return holder.attach(new Skeleton(holder, data))
    } catch (error) {
      console.warn('[loadSkeleton]', error)
    } finally {
      pictures.releaseAll(arts)
    }
    await pauseFor(PAUSE)
  }
  return undefined
}

/** Keeps all pictures of the figure loaded, also faces not shown yet: fetching one later would leave it without a head. */
const holding = (arts: readonly string[]): Component => ({
  onLoad() {
    for (const art of arts) pictures.use(art)
  },
  onDestroy: () => pictures.releaseAll(arts),
})
