/** Puts a jointed figure into a node once all its pictures are there: nobody sees it in pieces. */
import { artOfFigure } from '../art/people/skeleton.ts'
import { type Component, Node, pictures } from '../engine/index.ts'
import { Skeleton, type SkeletonData } from '../engine/skeleton.ts'

/** Of several figures asked for, the node shows the last one. Nothing comes when the node has gone or the pictures fail. */
export async function loadSkeleton(node: Node, data: SkeletonData): Promise<Skeleton | undefined> {
  node.removeChildren()
  const { width, height, anchorX, anchorY } = node
  const place = node.add(Object.assign(new Node('skeleton'), { width, height, anchorX, anchorY }))
  const arts = artOfFigure(data)
  const ready = pictures.preload(arts)
  try {
    // Whoever can be drawn stands there in the same moment in which the one before goes.
    if (!pictures.has(arts)) await ready
    if (place.gone) return undefined
    place.attach(holding(arts))
    return place.attach(new Skeleton(place, data))
  } catch (error) {
    console.warn('[loadSkeleton]', error)
  } finally {
    pictures.releaseAll(arts)
  }
}

/** Faces that wait for their turn stay at hand, too: one that had to be fetched again would leave a body without a head. */
const holding = (arts: readonly string[]): Component => ({
  onLoad() {
    for (const art of arts) pictures.use(art)
  },
  onDestroy: () => pictures.releaseAll(arts),
})
