/** Where people's heads are, for the checks that measure scenes. */
import { builds } from './builds.ts'
import { cast } from './cast.ts'
import { type PersonArt, type Pose, personBox, type Who } from './names.ts'
import { type PoseShape, poses } from './poses.ts'

/** The middle of a head and half its size with hair, as fractions of the picture's box, from the lower left corner. */
export interface Head {
  x: number
  y: number
  width: number
  height: number
}

export function headOf(art: PersonArt): Head | null {
  const [kind, who, pose, , ...more] = art.split('/')
  if (kind !== 'person') return null
  const build = builds[cast[who as Who].build]
  const shape: PoseShape = poses[pose as Pose]
  if (shape.fromBehind) return null
  const { body = {}, head = {}, lift = 0, flat, sunk } = shape
  const [x, y] = flat
    ? [-30, -55]
    : [(body.x ?? 0) + (head.x ?? 0), sunk === undefined ? build.head + (body.y ?? 0) + (head.y ?? 0) - lift : -sunk]
  const { height } = build
  const width = personBox(art).width * height
  const side = more.includes('flip') ? -1 : 1
  return { x: 0.5 + (side * x) / width, y: -y / height, width: 48 / width, height: 45 / height }
}
