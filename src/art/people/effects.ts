/** Marks around a figure that tell what it does: strokes, stars, dust. */
import { area, dot, each, line, oval, type Point, put } from '../svg.ts'

export interface Spots {
  head: Point
  /** The hand on the picture's right side. */
  hand: Point
  otherHand: Point
  holds: boolean
  isAsleep: boolean
}

const ORANGE = '#ffab2e'
const star = (x: number, y: number, size: number) =>
  put(
    area('M0,-10 L3.4,-4 10,-3 5,2 6.2,9 0,5.6 -6.2,9 -5,2 -10,-3 -3.4,-4Z', '#ffd233') +
      line('M0,-10 L3.4,-4 10,-3 5,2 6.2,9 0,5.6 -6.2,9 -5,2 -10,-3 -3.4,-4Z', '#ffd233', 2.4),
    x,
    y,
    { turn: 12, scale: size },
  )

const letterZ = 'M-6,-7 H6 L-6,7 H6'
const question = 'M-5,-5 C-5,-12 6,-12 5.5,-4.5 C5,0 0,0 0,4.5 M0,10 V10.2'

export const desk = (): string =>
  `<path d="M-40,-18 V0 M40,-18 V0" stroke="#7f8dba" stroke-width="7" stroke-linecap="round"/>` +
  area('M-47,-38 H47 V-21 Q47,-18 44,-18 H-44 Q-47,-18 -47,-21Z', '#c58f5e') +
  area('M-48,-53 H48 Q52,-53 52,-49 V-41 Q52,-37 48,-37 H-48 Q-52,-37 -52,-41 V-49 Q-52,-53 -48,-53Z', '#efb065') +
  area('M-52,-43 H52 V-41 Q52,-37 48,-37 H-48 Q-52,-37 -52,-41Z', '#da9a55')

const dust = () =>
  line('M-92,-88 H-70 M-98,-68 H-72 M-90,-48 H-74', '#9cc7e6', 4.5) +
  dot(-62, -4, 8, '#bcd9ee', 0.8) +
  dot(-76, -8, 5, '#bcd9ee', 0.8)

export const effects: { readonly [pose: string]: (spots: Spots) => string } = {
  raise: ({ hand: [x, y], holds }) =>
    holds
      ? ''
      : line(
          `M${x + 7},${y - 24} L${x + 10},${y - 36} M${x + 16},${y - 17} L${x + 25},${y - 26} M${x + 19},${y - 6} L${x + 31},${y - 9}`,
          ORANGE,
          4.6,
        ),
  run: dust,
  stride: dust,
  cheer: ({ hand, otherHand }) =>
    star(hand[0] + 15, hand[1] - 15, 0.95) +
    star(otherHand[0] - 15, otherHand[1] - 15, 1.05) +
    star(78, -62, 0.65) +
    star(-78, -58, 0.65),
  rejoice: ({ hand, otherHand }) => star(hand[0] + 13, hand[1] - 20, 0.9) + star(otherHand[0] - 13, otherHand[1] - 20, 0.95),
  sleep: ({ head: [x, y], isAsleep }) =>
    isAsleep
      ? put(line(letterZ, '#6f8fd0', 4), x + 57, y - 40, { turn: 8, scale: 0.9 }) +
        put(line(letterZ, '#6f8fd0', 4), x + 77, y - 60, { turn: 8, scale: 1.35 })
      : '',
  think: ({ head: [x, y] }) =>
    dot(x + 50, y - 32, 3.5, '#ded4f2') +
    put(
      each([0, 60, 120, 180, 240, 300], turn => put(dot(0, -10, 8.5, '#ded4f2'), 0, 0, { turn })) +
        dot(0, 0, 12, '#ded4f2') +
        line(question, '#6c54a3', 3.4),
      x + 66,
      y - 50,
    ),
  fall: () => line('M-14,-6 C-4,-16 6,-20 18,-22', '#9cc7e6', 4.5) + star(58, -14, 0.7) + star(74, -30, 0.55),
  wave: ({ hand: [x, y], holds }) =>
    holds
      ? ''
      : line(
          `M${x + 20},${y - 17} C${x + 27},${y - 8} ${x + 27},${y + 3} ${x + 22},${y + 12} M${x + 29},${y - 22} C${x + 38},${y - 9} ${x + 38},${y + 5} ${x + 32},${y + 17}`,
          ORANGE,
          4.2,
        ),
  lie: ({ head: [x, y], isAsleep }) =>
    isAsleep ? put(line(letterZ, '#6f8fd0', 4), x + 30, y - 54, { turn: 8, scale: 0.9 }) : '',
  swim: () =>
    oval(0, 1, 72, 8, '#8fd6f5', 0.9) +
    line('M-62,0 q9,-7 18,0 q9,7 18,0 M24,1 q9,-7 18,0 q9,7 18,0', '#ffffff', 4) +
    dot(70, -12, 4, '#8fd6f5') +
    dot(-70, -10, 3, '#8fd6f5'),
  fly: () => line('M-98,-14 L-76,-28 M-84,2 L-62,-12', '#9cc7e6', 4.5),
  kick: ({ hand: [x] }) => line(`M${x + 14},-52 L${x + 22},-60 M${x + 18},-38 L${x + 29},-40`, ORANGE, 4.5),

  cold: ({ head: [x, y] }) =>
    line(`M${x - 62},${y + 4} q-5,6 0,12 q5,6 0,12 M${x + 62},${y + 4} q5,6 0,12 q-5,6 0,12`, '#8fc6ee', 4.2),
  sing: ({ head: [x, y] }) =>
    put(
      line('M-4,8 V-10 L10,-14 V4', '#f4687d', 3.6) + oval(-8, 8, 5.5, 4.2, '#f4687d') + oval(6, 4, 5.5, 4.2, '#f4687d'),
      x - 66,
      y - 28,
      { turn: -8 },
    ),
  dance: ({ head: [x, y] }) =>
    put(line('M0,8 V-12 C2,-6 9,-6 9,1', '#8d65c5', 3.6) + oval(-4, 8, 5.5, 4.2, '#8d65c5'), x - 62, y - 24, { turn: -8 }),
}
