/** A pupil's handwriting: no two characters stand alike, and no line is quite steady. Letters and digits are steadier. */
import { randomFor } from '../../src/art/questions/penPath.ts'

export type Move = (x: number, y: number) => readonly [x: number, y: number]

const DEGREE = Math.PI / 180
/** How far a character may stray: turned and slanted in degrees; larger, raised and bent in shares of its size. */
const WILD = { turned: 5, slanted: 5, larger: 0.1, raised: 0.05, bent: 0.02 }
/** Height of a character's middle above its base line, in shares of its size. */
const MIDDLE = 0.38

interface Place {
  /** The character's middle, from the left. */
  middle: number
  /** Its base line, from the top. */
  base: number
  size: number
}

/** Where the points of a character's outline go. The same character at the same place is always written the same way. */
export function scrawl(character: string, { middle, base, size }: Place): Move {
  const random = randomFor(`${character}${Math.round(middle)} ${Math.round(base)}`)
  const wild = character > '~' ? 1 : 0.5
  const jitter = (range: number) => (2 * random() - 1) * range * wild
  const [turn, slant] = [jitter(WILD.turned) * DEGREE, jitter(WILD.slanted) * DEGREE]
  const [scale, raise] = [1 + jitter(WILD.larger), jitter(WILD.raised) * size]
  const [bend, across, down] = [WILD.bent * size, random() * 7, random() * 7]
  const centre = base - MIDDLE * size
  return (x, y) => {
    const [fromLeft, fromTop] = [x - middle, y - centre]
    const low = (fromTop + bend * Math.sin((7 * fromLeft) / size + down)) * scale
    const right = (fromLeft + bend * Math.sin((7 * fromTop) / size + across)) * scale - Math.tan(slant) * low
    return [
      middle + right * Math.cos(turn) - low * Math.sin(turn),
      centre - raise + right * Math.sin(turn) + low * Math.cos(turn),
    ]
  }
}
