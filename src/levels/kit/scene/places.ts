/** Parts of scenes: backdrops, shelves and tables, touch areas, and the places of the right mark and the tutorial hand. */
import { type Art, PLACE_SIZE } from '../../../art/index.ts'
import { groundBelow } from '../../../art/places/groundBelow.ts'
import { DRAWN_HEIGHT, grounds } from '../../../art/places/grounds.ts'
import { area, type BoxOptions, box, drawing, pic, picture, pictureSize, type SceneOptions, text } from '../../../art/scene.ts'
import { type Holding, type Look, type NodeOptions, type Scene, type Shape, type Spec, spec } from '../../../engine/index.ts'

type PlaceName = Extract<Art, `place/${string}`> extends `place/${infer Name}` ? Name : never

const SIZE = { width: PLACE_SIZE[0], height: PLACE_SIZE[1] }
/** Height of the card's middle. */
const MIDDLE = -55

/**
 * A backdrop that fills the card. `ground` lifts it until its ground begins at that height: for people who stand far up, or where
 * something covers the foot of the card.
 */
export function place(name: PlaceName, { ground, ...options }: NodeOptions & { ground?: number } = {}): Spec {
  // An exact hit area: a tap on the floor below the card is not one on the scene.
  const exact = { exactTouch: true, ...options }
  const whole = spec(picture(`place/${name}` as Art, SIZE.height), 0, MIDDLE, [SIZE.width, SIZE.height], exact)
  return ground === undefined ? whole : lifted(whole, ground)
}

/** More ground below a backdrop, for one that is seen through a window which can be dragged beyond the foot of the card. */
export function placeBelow(name: PlaceName): Spec {
  const depth = 120
  const { look, scaleY } = groundBelow(`place/${name}`, SIZE, depth)
  return spec(look, 0, MIDDLE - (SIZE.height + depth) / 2, [SIZE.width, depth], { scaleY })
}

/** Words on the classroom's blackboard, which make it a room of its own. */
export const chalk = (words: string, x: number, y: number, size = 60): Spec =>
  text(words, x, y, size, { colour: '#eef8ec', outline: '#5f9f88' })

/** Returns a scene with its backdrop lifted, so that the ground begins at the height `to`. */
export const liftGround = (scene: Scene, to: number): Scene =>
  Object.fromEntries(Object.entries(scene).map(([name, entry]) => [name, 'look' in entry ? lifted(entry, to) : entry]))

/** Moves up what stands in the backdrop and stretches the bare ground below it. */
function lifted(backdrop: Spec, to: number): Spec {
  const { look } = backdrop
  const found = look?.kind === 'picture' && grounds[look.art.replace('place/', '')]
  if (!found) return backdrop
  const [begins, free] = [found[0] / DRAWN_HEIGHT, found[1] / DRAWN_HEIGHT]
  const up = (to - MIDDLE) / SIZE.height - (0.5 - begins)
  if (up <= 0) return backdrop
  const bare = 1 - free
  const scene: Look = { ...look, extent: [0, up, 1, 1], fill: free, fillFrom: 'top' }
  // The ground is a hair higher, so that no gap shows between it and the scene.
  const floor: Look = { ...look, extent: [0, 0, 1, 1 + (up + 0.002) / bare], fill: bare, fillFrom: 'bottom' }
  return { ...backdrop, look: scene, children: { '#ground': spec(floor, 0, 0, [SIZE.width, SIZE.height]) } }
}

/** Lies over the whole card, also where tall phones show more of it: night, a flash. */
export const overCard = (fill: string, options: Omit<BoxOptions, 'fill'>): Spec =>
  box(0, -305, SIZE.width, 1290, { fill, ...options })

/** A touch area for fingers that may come down anywhere on the card, also on the floor that tall phones show below the scene. */
export const anywhere = <const K = unknown>(options?: Holding<K>): Spec<K> =>
  area(0, MIDDLE, SIZE.width, SIZE.height, { area: [SIZE.width, 1790], ...options })

/** The part of a touch area that lies on the floor below the scene; `foot`: how far below the area's middle the scene ends. */
export const onFloor = (foot: number): Spec => area(0, -foot - 250, SIZE.width, 500, { blocks: true, offstage: true })

const WOOD = { fill: '#c98a4b', stroke: '#8f5a2c', width: 4 }

/** A board on the wall; things stand on it at the height `y`. */
export const shelf = (x: number, y: number, width: number): Spec => {
  const bracket = (side: number): Shape => ({ box: [side * (width / 2 - 46) - 9, -44, 18, 30], round: 5, ...WOOD })
  return drawing([bracket(-1), bracket(1), { box: [-width / 2, -20, width, 20], round: 7, ...WOOD }], x, y, [0, 0])
}

/** A table whose top lies at the height `y`, with legs so long. */
export const table = (x: number, y: number, width: number, legs: number): Spec => {
  const leg = (side: number): Shape => ({ box: [side * (width / 2 - 40) - 11, -legs, 22, legs], round: 5, ...WOOD })
  return drawing([leg(-1), leg(1), { box: [-width / 2, -26, width, 26], round: 9, ...WOOD }], x, y, [0, 0])
}

/** A thing that stands at a height: on a shelf, a table, the ground. */
export const standing = <const K = unknown>(
  art: Art,
  x: number,
  y: number,
  size: number,
  options?: SceneOptions & Holding<K>,
): Spec<K> => pic(art, x, y + pictureSize(art, size)[1] / 2, size, options)

/** Scales to stand on; their needle `point` shows 0 at an angle of -60, and the highest weight at 60. */
export const weighingScale = (x: number, y: number, size: number, angle: number, options?: SceneOptions) =>
  pic('weighing-scale', x, y, size, {
    ...options,
    children: { point: box(0, 0, size * 0.035, size * 0.22, { fill: '#f4454f', round: size * 0.0175, anchor: [0.5, 0], angle }) },
  })

/** Where the right mark shows in scene-state levels. */
export const rightMark = (x: number, y: number): Spec => area(x, y, 0, 0)

/** The tutorial hand, whose finger shows what to do. */
export const guideHand = (x: number, y: number, size = 110, options?: NodeOptions): Spec =>
  pic('guide-hand', x, y, size, { z: 50, ...options })
