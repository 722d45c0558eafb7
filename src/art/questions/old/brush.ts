/** Draws ancient Chinese characters: strokes that swell and thin out, on what people wrote on then, such as bones or bamboo. */
import { line, put, tidy } from '../../svg.ts'
import { chance, follow, type Spot, tremble } from '../way.ts'
import { type Ground, grounds } from './grounds.ts'

/** What the character is written on, and its strokes: paths between slashes, in a square of about 260. */
export type OldCharacter = readonly [on: Ground, strokes: string]

const BODY = 16
/** Width of the strokes in a character that has more than `CROWDED` of them. */
const SLIM = 13
const CROWDED = 10
/** How far from its ends a stroke is thinner. */
const TIP = 26

function brush(path: string, place: (spot: Spot) => Spot, body: number, colour: string): string {
  const wave = tremble(chance(path))
  const spots = follow(path).map(place)
  const closed = path.trim().endsWith('z')
  const distances = [0]
  for (let i = 1; i < spots.length; i++)
    distances.push(distances[i - 1]! + Math.hypot(spots[i]!.x - spots[i - 1]!.x, spots[i]!.y - spots[i - 1]!.y))
  const whole = distances.at(-1)!
  const widthAt = (i: number) => {
    const fromEnd = closed ? TIP : Math.min(TIP, distances[i]!, whole - distances[i]!)
    return (spots[i]!.width ?? body * (0.6 + (0.4 * fromEnd) / TIP)) + wave(distances[i]!)
  }
  return spots
    .slice(1)
    .map(({ x, y }, i) => line(`M${tidy(spots[i]!.x)} ${tidy(spots[i]!.y)}L${tidy(x)} ${tidy(y)}`, colour, widthAt(i + 1)))
    .join('')
}

/** Centres the strokes on their ground, scaled down if they do not fit. */
function placeIn(ways: readonly string[], [x, y, width, height]: readonly [number, number, number, number]) {
  const spots = ways.flatMap(follow)
  const [across, down] = [spots.map(spot => spot.x), spots.map(spot => spot.y)]
  const [left, right, top, bottom] = [Math.min(...across), Math.max(...across), Math.min(...down), Math.max(...down)]
  const size = Math.min(1, (width - BODY) / (right - left), (height - BODY) / (bottom - top))
  return (spot: Spot): Spot => ({
    ...spot,
    x: x + (spot.x - (left + right) / 2) * size,
    y: y + (spot.y - (top + bottom) / 2) * size,
  })
}

export function drawOldCharacter([on, strokes]: OldCharacter): string {
  const ground = grounds[on]
  const ways = strokes.split('/')
  const place = placeIn(ways, ground.room)
  const body = ways.length > CROWDED ? SLIM : BODY
  const write = (colour: string) => ways.map(path => brush(path, place, body, colour)).join('')
  return ground.drawing + (ground.edge ? put(write(ground.edge), 3.5, 4) : '') + write(ground.ink)
}
