/** Backdrops and marks that scenes are laid out on. */
import type { Art } from '../../art/index.ts'
import { grounds } from '../../art/places/grounds.ts'
import { area, pic, picture } from '../../art/scene.ts'
import type { Look, More, Scene, Spec } from '../../engine/index.ts'
import { spec } from '../../engine/index.ts'

type PlaceName = Extract<Art, `place/${string}`> extends `place/${infer Name}` ? Name : never

const SIZE = { width: 702, height: 790 }
/** The middle of the card. */
const MIDDLE = -55
/** As backdrops are drawn. */
const DRAWN_HEIGHT = 380

/** Fills the card. `ground` lifts it until its ground begins at that height: for those who stand far up, or where something covers the foot of the card. */
export function place(name: PlaceName, { ground, ...more }: More & { ground?: number } = {}): Spec {
  const whole = spec(picture(`place/${name}` as Art, SIZE.height), 0, MIDDLE, [SIZE.width, SIZE.height], more)
  return ground === undefined ? whole : lifted(whole, ground)
}

/** The same scene with its backdrop lifted. */
export const liftGround = (scene: Scene, to: number): Scene =>
  Object.fromEntries(Object.entries(scene).map(([name, entry]) => [name, 'look' in entry ? lifted(entry, to) : entry]))

/** Moves up what stands in the backdrop and stretches the bare ground below it. */
function lifted(place: Spec, to: number): Spec {
  const { look } = place
  const found = look?.kind === 'picture' && grounds[look.art.replace('place/', '')]
  if (!found) return place
  const [begins, free] = found.map(y => y / DRAWN_HEIGHT) as [number, number]
  const up = (to - MIDDLE) / SIZE.height - (0.5 - begins)
  if (up <= 0) return place
  const bare = 1 - free
  const scene: Look = { ...look, frame: [0, up, 1, 1], fill: free, fillFrom: 'top' }
  // A hair higher, so that no gap shows between the two.
  const floor: Look = { ...look, frame: [0, 0, 1, 1 + (up + 0.002) / bare], fill: bare, fillFrom: 'bottom' }
  return { ...place, look: scene, kids: { '#ground': spec(floor, 0, 0, [SIZE.width, SIZE.height]) } }
}

/** Where the right mark shows in scene-state levels. */
export const rightMark = (x: number, y: number): Spec => area(x, y, 0, 0)

/** The finger that shows what to do. */
export const guideHand = (x: number, y: number, size = 110, more?: More): Spec =>
  pic('guide-hand', x, y, size, { z: 50, ...more })
