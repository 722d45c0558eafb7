/** Continues a backdrop's ground below its lower edge, on tall screens. */
import type { Look } from '../../engine/index.ts'
import { DRAWN_HEIGHT, grounds, vanishing } from './grounds.ts'

interface Size {
  width: number
  height: number
}

/** The strip below a backdrop of this size, `depth` high. */
export function groundBelow(art: string, size: Size, depth: number): { look: Look; scaleY: number } {
  const place = art.replace('place/', '')
  const leadsTo = vanishing[place]
  return leadsTo
    ? { look: nearer(art, size, depth, leadsTo), scaleY: 1 }
    : { look: mirrored(art, Math.min(bare(place), depth / size.height)), scaleY: -1 }
}

/** How much of a backdrop, from below, is bare ground, as a fraction of its height. */
function bare(place: string) {
  const [, free, rug = free] = grounds[place]!
  return 1 - rug / DRAWN_HEIGHT
}

/** The strip mirrors the backdrop's lower end, so that the two meet without a seam. */
const mirrored = (art: string, fill: number): Look => ({
  kind: 'picture',
  art,
  extent: [0, 0, 1, 1 / fill],
  fill,
  fillFrom: 'bottom',
})

/** Mirrored, a road would get narrower towards the viewer: so the backdrop is enlarged from its vanishing point instead. */
function nearer(art: string, { width, height }: Size, depth: number, [x, y]: readonly [number, number]): Look {
  const unit = height / DRAWN_HEIGHT
  const scale = 1 + depth / unit / (DRAWN_HEIGHT - y)
  const left = (x * (1 - scale) * unit) / width
  const fill = ((DRAWN_HEIGHT - y) * (1 - 1 / scale)) / DRAWN_HEIGHT
  return { kind: 'picture', art, extent: [left, 0, scale, (scale * height) / depth], fill, fillFrom: 'bottom' }
}
