/** The game's own class and its teachers. What stands around them hints at their names: wheat grows around 小麦. */
import type { Who } from '../../people/names.ts'
import { area, box, dot, each, line, oval, put } from '../../svg.ts'
import { print } from '../homework/hand.ts'
import { actor, place, type Scenes, type Stand } from './compose.ts'
import { cloudBank, WOOD } from './gear.ts'

/**
 * `who` stands apart so that no scene can forget it; without it `actor` would draw xiaoming. The
 * type is read off `actor` because compose.ts does not export `Costume`. What `look` leaves out
 * comes from the cast or from the defaults in `actor`.
 */
const pupil = (who: Who, look: Omit<Parameters<typeof actor>[0], 'who'>, stand: Stand) => actor({ who, ...look }, stand)

/**
 * The oval is centred 9 above zero with a half-height of 9, so a petal starts at the flower's
 * centre, and turns of 72 degrees fan it out to a radius of 18. The heart comes last to cover the
 * spot where the petals meet.
 */
const petals = (x: number, y: number, size: number, colour: string, heart: string) =>
  put(each([0, 72, 144, 216, 288], turn => put(oval(0, -9, 7, 9, colour), 0, 0, { turn })) + dot(0, 0, 5, heart), x, y, {
    scale: size,
  })

/**
 * The flowers' places are picture coordinates, not worked out from `path`, so a branch that is
 * moved or bent needs its flowers moved by hand.
 */
const branch = (path: string, flowers: readonly (readonly [x: number, y: number, size: number])[]) =>
  line(path, '#7a4a35', 11) + each(flowers, ([x, y, size]) => petals(x, y, size, '#f4567f', '#ffe36b'))

export const classmates: Scenes = {
  // The light is see-through and comes straight after the stage, so it tints the stage but not the
  // dancer or the things around.
  阿舞: picture => [
    place('stage', 110),
    area('M214,0 H366 L470,356 H110Z', '#fff6c8', 0.5),
    picture('musical-notes', 84, 128, 110),
    picture('musical-note', 492, 108, 90),
    picture('ballet-shoes', 96, 288, 110),
    picture('ribbon', 494, 270, 96),
    pupil('xueer', { face: 'happy', pose: 'dance' }, { x: 292 }),
  ],
  甜甜: picture => [
    place('party', 120),
    picture('lollipop', 74, 176, 120),
    picture('shortcake', 118, 292, 112),
    picture('candy', 474, 140, 92),
    picture('soft-ice-cream', 508, 272, 130),
    pupil('tiantian', { face: 'laugh', pose: 'sing', hold: 'microphone' }, { x: 296 }),
  ],
  小红: picture => [
    place('classroom', 116),
    picture('red-apple', 84, 132, 78),
    picture('exercise-book-pile', 118, 284, 150),
    picture('balloon', 466, 118, 120),
    picture('red-envelope', 494, 284, 100),
    pupil('xiaohong', { face: 'happy', pose: 'hold', hold: 'exercise-book' }, { x: 296 }),
  ],
  // The stems meet at 104,330, inside the pot, which is drawn after them and hides their ends.
  茉莉: picture => [
    place('library', 120),
    ...(
      [
        [72, 250, 2.1],
        [132, 206, 1.7],
        [54, 176, 1.5],
        [150, 284, 1.6],
        [106, 146, 1.2],
      ] as const
    ).map(([x, y, size]) => line(`M${x},${y} Q${x + 8},300 104,330`, '#4f9a4a', 5) + petals(x, y, size, '#ffffff', '#ffe9a0')),
    area('M60,312 H150 L140,356 H70Z', '#d9805a') + box(52, 302, 106, 18, '#e8936b', 6),
    pupil('moli', { face: 'read', pose: 'read', hold: 'orange-book' }, { x: 330 }),
    picture('books', 500, 290, 110),
  ],
  圆圆: picture => [
    place('plain-yellow', 100),
    picture('soccer-ball', 78, 282, 116),
    picture('doughnut', 106, 130, 96),
    picture('moon-cake', 480, 126, 104),
    picture('tangyuan', 492, 286, 128),
    pupil('yuanyuan', { face: 'full', pose: 'eat', hold: 'cookie' }, { x: 292 }),
  ],
  // The type of `hold` takes SVG text only if it begins with `<`, hence the `<g>`. The -24 lifts
  // the snail above the hand, which is the zero point.
  果果: picture => [
    place('park', 128),
    picture('apple-tree', 110, 190, 236),
    picture('grapes', 466, 196, 84),
    picture('banana', 520, 262, 84),
    picture('watermelon', 450, 300, 88),
    pupil('guoguo', { face: 'happy', pose: 'point', hold: `<g>${picture('snail', 0, -24, 44)}</g>` }, { x: 300 }),
  ],
  安安: picture => [
    place('living-room', 116),
    line('M60,356 L104,132 L150,356 M104,132 V110', WOOD, 9) +
      box(28, 142, 154, 126, '#ffffff', 4) +
      box(22, 264, 166, 12, WOOD, 4),
    picture('house-with-garden', 104, 206, 96),
    box(416, 60, 108, 108, '#ffffff', 18) + picture('shushing-face', 470, 114, 84),
    picture('turtle', 486, 306, 100),
    pupil('anan', { face: 'smile', pose: 'point', hold: `<g>${picture('paintbrush', 4, -18, 44)}</g>` }, { x: 300 }),
  ],
  // The back row varies by a fixed sum, so the field looks the same at each drawing: i = 1 gives
  // 356 - 17 = 339, i = 2 gives 356 - 34 % 24 = 346. The front row comes after the pupil and has
  // its feet at 396, 40 below the picture's edge, so it looks nearer.
  小麦: picture => [
    place('field', 96),
    area('M0,250 Q150,226 300,246 T580,236 V356 H0Z', '#f3cf73'),
    ...Array.from({ length: 9 }, (_, i) => wheat(28 + i * 66, 356 - ((i * 17) % 24), 1.15)),
    picture('sun', 500, 66, 84),
    pupil('xiaomai', { face: 'laugh', pose: 'run' }, { x: 300, y: 326 }),
    ...Array.from({ length: 8 }, (_, i) => wheat(60 + i * 68, 396, 0.9)),
  ],
  // The book is laid out upright around its own middle and then tilted as a whole, which keeps the
  // two characters in line with the cover.
  小唐: picture => [
    place('sky', 120),
    picture('full-moon', 470, 96, 130),
    area('M0,310 Q150,286 300,304 T580,296 V356 H0Z', '#c9e9ae'),
    put(
      box(-66, -92, 132, 184, '#3f7cc4', 10) +
        box(-54, -80, 108, 160, '#fff8e2', 6) +
        print('唐', 0, -8, { size: 74, anchor: 'middle' }) +
        print('诗', 0, 64, { size: 74, anchor: 'middle' }),
      118,
      196,
      { turn: -6 },
    ),
    pupil('boy', { face: 'happy', pose: 'read' }, { x: 300 }),
  ],
  林悦: picture => [
    place('school-gate', 116),
    picture('deciduous-tree', 96, 206, 220),
    picture('deciduous-tree', 212, 206, 220),
    pupil('lin', { face: 'happy', pose: 'point', hold: 'pointer-stick', build: 'adult' }, { x: 410, size: 1.34 }),
  ],
  // Both branches start on a side edge of the picture, x 0 and x 580, so their cut ends do not
  // show.
  梅子: () => [
    place('winter', 120),
    branch('M0,70 C90,60 120,120 220,110 M110,92 C130,50 170,40 196,30', [
      [40, 56, 1.7],
      [96, 92, 2],
      [168, 120, 1.8],
      [222, 104, 2.2],
      [196, 34, 1.9],
      [142, 54, 1.4],
    ]),
    branch('M580,210 C520,200 500,160 440,150', [
      [540, 210, 1.9],
      [492, 166, 2.1],
      [436, 146, 1.7],
    ]),
    pupil('meizi', { face: 'happy', pose: 'hold', hold: 'artist-palette', build: 'adult' }, { x: 330, size: 1.34 }),
  ],
  云舒: picture => [
    place('sky', 120),
    cloudBank(106, 120, 1.1),
    cloudBank(486, 90, 0.9),
    cloudBank(80, 296, 1.2),
    cloudBank(500, 300, 1.25),
    picture('musical-notes', 160, 206, 84),
    picture('musical-score', 440, 196, 80),
    pupil('yunshu', { face: 'sing', pose: 'sing', hold: 'microphone', build: 'adult' }, { x: 298, size: 1.34 }),
  ],
}

/**
 * Zero is the foot of the stalk, so `size` changes the height, 136 at size 1, without lifting the
 * plant off the ground.
 */
function wheat(x: number, y: number, size: number) {
  // The turn is around the stem, so the grains of a pair lean outwards, away from each other.
  const grains = each(
    [0, 1, 2, 3],
    i =>
      put(oval(-8, 0, 5, 10, '#e0a62f'), 0, -70 - i * 14, { turn: -24 }) +
      put(oval(8, 0, 5, 10, '#eeb93f'), 0, -70 - i * 14, { turn: 24 }),
  )
  // The top grain at -126 keeps the step of 14 above the last pair at -112.
  return put(line('M0,0 Q4,-40 0,-70', '#c9a03a', 5) + grains + oval(0, -126, 5, 10, '#eeb93f'), x, y, { scale: size })
}
