/** Shapes that several backdrops share. A backdrop measures 340 x 380, y running down; the floor begins near 262. */
import { area, box, dot, each, line, oval } from '../svg.ts'

export { area, box, dot, each, line, oval }

/**
 * SVG applies the list from right to left: the drawing is first altered by extra, then scaled
 * about its own origin, then moved, so x and y are not scaled. extra lands inside the transform
 * attribute and must hold transform functions.
 */
export const at = (x: number, y: number, size: number, drawing: string, extra = '') =>
  `<g transform="translate(${x} ${y}) scale(${size})${extra}">${drawing}</g>`

export const faded = (opacity: number, drawing: string) => `<g opacity="${opacity}">${drawing}</g>`

/**
 * Includes the end when the steps hit it: steps(0, 340, 34) ends at 340, steps(20, 320, 59) at
 * 315. With a positive step and an end below the start, the list is empty.
 */
export const steps = (from: number, to: number, by: number) =>
  Array.from({ length: Math.floor((to - from) / by) + 1 }, (_, i) => from + i * by)

export const ground = (colour: string) => box(0, 0, 340, 380, colour)

/** Wall above, floor below, and a skirting between them. */
export const room = ({ wall, floor, skirting }: Record<'wall' | 'floor' | 'skirting', string>) =>
  ground(wall) + box(0, 262, 340, 118, floor) + box(0, 255, 340, 7, skirting)

export const planks = (colour: string, ...heights: number[]) => each(heights, y => box(0, y, 340, 1.8, colour))

/** x and y are the cloud's middle. */
export const cloud = (x: number, y: number, size = 1, colour = '#f7fcff') =>
  at(x, y, size, area('M-23 7a9 9 0 0 1-1-17a14 14 0 0 1 14-9a17 17 0 0 1 30 4a11 11 0 0 1 4 22Z', colour))

/** x and y are the foot of the trunk. */
export const tree = (x: number, y: number, size = 1, leaves = '#b3dfa2', trunk = '#caa987') =>
  at(x, y, size, box(-5, -28, 10, 28, trunk) + dot(0, -49, 27, leaves) + dot(-19, -32, 15, leaves) + dot(19, -32, 15, leaves))

export const pine = (x: number, y: number, size = 1, leaves = '#b6dcae', trunk = '#caa987') =>
  at(
    x,
    y,
    size,
    box(-5, -10, 10, 10, trunk) +
      area('M0-118Q3-118 5-114L24-82 15-83 33-48 22-49 45-10H-45L-22-49-33-48-15-83-24-82-5-114Q-3-118 0-118Z', leaves),
  )

export const bush = (x: number, y: number, size = 1, leaves = '#a9d796') =>
  at(x, y, size, area('M-34 0a14 14 0 0 1 4-24a18 18 0 0 1 30-9a18 18 0 0 1 30 8a14 14 0 0 1 5 25Z', leaves))

export const flower = (x: number, y: number, colour: string, size = 1) =>
  at(
    x,
    y,
    size,
    each([0, 72, 144, 216, 288], turn => `<circle r="3.2" cy="-4" transform="rotate(${turn})" fill="${colour}"/>`) +
      dot(0, 0, 2.8, '#f9ce5a'),
  )

export const tuft = (x: number, y: number, colour = '#98cd79') => at(x, y, 1, line('M-4 0Q-3-6 1-10M1 1Q1-6 6-12', colour, 2.4))

export interface View {
  sky?: string
  hill?: string
  frame?: string
  /**
   * Drawn in the pane's inner coordinates, above the sky but beneath hill and bars.
   */
  extra?: string
}

/** A window with a view; its left upper corner at x, y. */
export function pane(
  x: number,
  y: number,
  width: number,
  height: number,
  { sky = '#bfe6fa', hill = '#cdebb8', frame = '#ffffff', extra = '' }: View = {},
) {
  // The frame takes 5 on each side, so a pane of 108 x 92 has glass of 98 x 82.
  const [w, h] = [width - 10, height - 10]
  const view =
    box(0, 0, w, h, sky, 3) +
    extra +
    area(`M0 ${h * 0.74}Q${w * 0.25} ${h * 0.56} ${w * 0.5} ${h * 0.72}T${w} ${h * 0.66}V${h}H0Z`, hill)
  const bars = box(w / 2 - 2.2, 0, 4.4, h, frame) + box(0, h / 2 - 2.2, w, 4.4, frame)
  return box(x, y, width, height, frame, 6) + at(x + 5, y + 5, 1, view + bars)
}

/**
 * The stars sit at fixed points near the upper left corner of the glass and do not stretch with
 * the window.
 */
export const nightView: View = {
  sky: '#46538f',
  hill: '#4d6f8f',
  extra: dot(17, 15, 1.4, '#ffeaa7') + dot(52, 11, 1.2, '#ffeaa7') + dot(35, 22, 1, '#ffeaa7'),
}

/** A potted plant, standing on its pot. */
export const plant = (x: number, y: number, size = 1, pot = '#e8b98a') =>
  at(
    x,
    y,
    size,
    area('M-2-18Q-26-28-22-50Q-4-42 0-22Q-8-46 2-64Q12-46 4-22Q10-42 26-46Q26-26 4-18Z', '#a3d3a0') +
      area('M-13-20H13L10 0H-10Z', pot) +
      box(-15, -23, 30, 6, pot, 2),
  )

export const lamp = (x: number, length: number, shade = '#ffd98a') =>
  box(x - 1, 0, 2, length, '#b98757') +
  area(`M${x - 9} ${length}H${x + 9}L${x + 22} ${length + 18}H${x - 22}Z`, shade) +
  oval(x, length + 18, 12, 4, '#fff6d6')

/** Books on a shelf from x to x + width, standing on y. */
export function books(x: number, y: number, width: number, height: number, shift = 0) {
  const colours = ['#f4b6b0', '#a9cdf3', '#f8dc9a', '#b4dfc4', '#d0c2ec', '#f6c8a0']
  const widths = [7, 9, 6, 8, 10, 7, 6, 9]
  let left = x
  let drawing = ''
  // The loop ends only when the next book would pass the right end. Width 60 holds seven books, 53
  // in all from shift 0, since the eighth, 9 thick, would make 62. shift picks where the pattern
  // starts; it must be a whole number from 0 up, for a negative index can find no width.
  for (let i = shift; ; i++) {
    const thickness = widths[i % 8]!
    if (left + thickness > x + width) return drawing
    // The factor runs from 0.78 to 0.98, so no book reaches the full height.
    const tall = height * (0.78 + ((i * 7) % 5) * 0.05)
    // One less than the thickness leaves a gap; stepping by 5 through six colours uses each before
    // any repeats.
    drawing += box(left, y - tall, thickness - 1, tall, colours[(i * 5) % 6]!, 1)
    left += thickness
  }
}
