/** The picture hint of X-ray levels: rings where to hold the glass, with what it shows inside them. */
import { area } from '../../art/scene.ts'
import type { Node, Scene, Spec } from '../../engine/index.ts'
import { waterSprite } from '../kit/scene/waterSprite.ts'
import { glimpse, type Region, without } from './field.ts'

/** `rings`: middle and radius of each ring. */
export function searchTip(scene: Scene, rings: readonly (readonly [x: number, y: number, radius: number])[]): Scene {
  const scan = scene.scan as Spec
  const shapes = rings.map(([x, y, radius]) => ({ circle: [x - scan.x, y - scan.y, radius] as const }))
  const seen = {
    ...without(scene, 'glass', 'boxNodes', 'ticks', 'says'),
    scan: { ...scan, options: { ...scan.options, mask: { shapes } } },
  }
  const [xs, ys] = [0, 1].map(axis => rings.map(ring => ring[axis]!)) as [number[], number[]]
  const region: Region = [(Math.min(...xs) + Math.max(...xs)) / 2, (Math.min(...ys) + Math.max(...ys)) / 2 + 20, 430, 460]
  const shown = glimpse(
    seen,
    region,
    rings.map(ring => ({ ring })),
  )
  return { ...shown, '#water': area(0, 0, 0, 0, { setUp: ripple }) }
}

const ripple = (water: Node) => void water.parent!.part('#field/#window/#level/#scan').attach(new waterSprite())
