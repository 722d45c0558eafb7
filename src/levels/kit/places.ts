/** Backdrops and marks that scenes are laid out on. */
import type { Art } from '../../art/index.ts'
import { area, pic, picture } from '../../art/scene.ts'
import type { More, Spec } from '../../engine/index.ts'
import { spec } from '../../engine/index.ts'

type PlaceName = Extract<Art, `place/${string}`> extends `place/${infer Name}` ? Name : never

/** Fills the card. */
export const place = (name: PlaceName, more?: More): Spec => spec(picture(`place/${name}` as Art, 790), 0, -55, [702, 790], more)

/** Where the right mark shows in scene-state levels. */
export const rightMark = (x: number, y: number): Spec => area(x, y, 0, 0)

/** The finger that shows what to do. */
export const guideHand = (x: number, y: number, size = 110, more?: More): Spec =>
  pic('guide-hand', x, y, size, { z: 50, ...more })
