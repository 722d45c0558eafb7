/** Draws ancient Chinese characters: strokes that swell and thin out, on what people wrote on then, such as bones or bamboo. */
import { boxAround, boxMiddle } from '../../../engine/index.ts'
import { each, line, put, tidy } from '../../svg.ts'
import { type PathPoint, pointsAlong, randomFor, tremble } from '../penPath.ts'
import { type Ground, grounds } from './grounds.ts'

/** What the character is written on, and its strokes: paths between slashes, in a square of about 260. */
export type OldCharacter = readonly [on: Ground, strokes: string]

const BODY = 16
/** Width of the strokes in a character that has more than `CROWDED` of them. */
const SLIM = 13
const CROWDED = 10
/** How far from its ends a stroke is thinner. */
const TIP = 26

function brush(path: string, place: (point: PathPoint) => PathPoint, body: number, colour: string): string {
  const wave = tremble(randomFor(path))
  const points = pointsAlong(path).map(place)
  const closed = path.trim().endsWith('z')
  const distances = [0]
  for (let i = 1; i < points.length; i++)
    distances.push(distances[i - 1]! + Math.hypot(points[i]!.x - points[i - 1]!.x, points[i]!.y - points[i - 1]!.y))
  const whole = distances.at(-1)!
  const widthAt = (i: number) => {
    const fromEnd = closed ? TIP : Math.min(TIP, distances[i]!, whole - distances[i]!)
    return (points[i]!.width ?? body * (0.6 + (0.4 * fromEnd) / TIP)) + wave(distances[i]!)
  }
  return points
    .slice(1)
    .map(({ x, y }, i) => line(`M${tidy(points[i]!.x)} ${tidy(points[i]!.y)}L${tidy(x)} ${tidy(y)}`, colour, widthAt(i + 1)))
    .join('')
}

/** Centres the strokes on their ground, scaled down if they do not fit. */
function placeIn(paths: readonly string[], [x, y, width, height]: readonly [number, number, number, number]) {
  const points = paths.flatMap(pointsAlong)
  const drawn = boxAround(points)
  const middle = boxMiddle(drawn)
  const size = Math.min(1, (width - BODY) / drawn.width, (height - BODY) / drawn.height)
  return (point: PathPoint): PathPoint => ({
    ...point,
    x: x + (point.x - middle.x) * size,
    y: y + (point.y - middle.y) * size,
  })
}

export function drawOldCharacter([on, strokes]: OldCharacter): string {
  const ground = grounds[on]
  const paths = strokes.split('/')
  const place = placeIn(paths, ground.room)
  const body = paths.length > CROWDED ? SLIM : BODY
  const write = (colour: string) => each(paths, path => brush(path, place, body, colour))
  return ground.drawing + (ground.edge ? put(write(ground.edge), 3.5, 4) : '') + write(ground.ink)
}
