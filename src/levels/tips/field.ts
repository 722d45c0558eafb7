/** Picture hints: a panel of fixed size with a part of the level's own scene, and marks that tell what to do. */
import { box, group } from '../../art/scene.ts'
import type { Look, NodeOptions, Scene, Shape, Spec } from '../../engine/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'
import { drawMark, type Mark } from './marks.ts'

export const FIELD = { width: 560, height: 420 } as const
const EDGE = 14
const ROUND = 18
const [MAX_WIDTH, MAX_HEIGHT] = [FIELD.width - 2 * EDGE, FIELD.height - 2 * EDGE]

export const field = (children: Scene): Scene => ({
  '#field': box(0, 0, FIELD.width, FIELD.height, { fill: '#fbeecb', round: 28, children }),
})

/** A copy of the scene that takes no touches and does not move; its nodes have private names. */
export const still = (scene: Scene): Scene =>
  Object.fromEntries(
    Object.entries(scene).map(([name, entry]) => [`#${name}`, 'look' in entry ? quiet(entry) : entry.map(quiet)]),
  )

function quiet({ look, options, children, ...rest }: Spec): Spec {
  const { button: _, setUp: __, blocks: ___, ...kept } = options ?? {}
  const calm = look?.kind === 'picture' ? { ...look, breathes: false } : look
  return { ...rest, look: calm, options: kept, children: children && still(children as Scene) }
}

export const without = (scene: Scene, ...names: string[]): Scene =>
  Object.fromEntries(Object.entries(scene).filter(([name]) => !names.includes(name)))

interface Change extends NodeOptions {
  x?: number
  y?: number
  look?: Look
}

/** The scene with other looks or positions for all nodes of this name. */
export function altered(scene: Scene, name: string, change: (spec: Spec, i: number) => Change): Scene {
  const list = [scene[name] ?? []].flat()
  const changed = list.map((spec, i): Spec => {
    const { x = spec.x, y = spec.y, look = spec.look, ...options } = change(spec, i)
    return { ...spec, x, y, look, options: { ...spec.options, ...options } }
  })
  return { ...scene, [name]: changed }
}

/** The part of the level that the hint shows, in the level's coordinates: a middle and a size. */
export type Region = readonly [x: number, y: number, width: number, height: number]

export const between = (value: number, min: number, max: number) =>
  min > max ? (min + max) / 2 : Math.max(min, Math.min(max, value))

/** A part of the level as it begins, scaled to fit the hint's panel. `added` is drawn into the scene, marks on top. */
export function glimpse(scene: Scene, [x, y, width, height]: Region, marks: readonly Mark[], added: Scene = {}): Scene {
  const zoom = Math.min(MAX_WIDTH / width, MAX_HEIGHT / height)
  const [wide, high] = [Math.min(MAX_WIDTH, LEVEL_CARD.width * zoom), Math.min(MAX_HEIGHT, LEVEL_CARD.height * zoom)]
  const [reachX, reachY] = [wide / 2 / zoom, high / 2 / zoom]
  const left = -zoom * between(x, LEVEL_CARD.x + reachX, LEVEL_CARD.x + LEVEL_CARD.width - reachX)
  const up = -zoom * between(y, LEVEL_CARD.y + reachY, LEVEL_CARD.y + LEVEL_CARD.height - reachY)
  const pane: Shape = { box: [-wide / 2, -high / 2, wide, high], round: ROUND }
  return field({
    '#window': group(0, 0, {
      mask: { shapes: [pane] },
      children: {
        '#level': group(left, up, {
          scale: zoom,
          children: { ...still(scene), '#added': group(0, 0, { z: 90, children: still(added) }) },
        }),
        '#marks': marks.flatMap(mark => drawMark(mark, ([px, py]) => [left + px * zoom, up + py * zoom], zoom)),
      },
    }),
  })
}
