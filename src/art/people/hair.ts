/** Hair styles, drawn around the middle of the head: what falls behind the body, the hair on the skull, and what stands out. */
import { area, both, dot, each, line, oval, put } from '../svg.ts'
import { darker, lighter } from '../ui/shade.ts'

interface HairLook {
  colour: string
  /** Colour of ribbons, ties and pins. */
  tie: string
}

/**
 * Pieces are split by layer: hairBehind paints back and then tuft, hairInFront paints sides, the
 * skull, the shine and then over. A tie that must show on top of the skull hair therefore belongs
 * in over, since the same tie in tuft would be partly covered.
 */
interface HairStyle {
  /** Falls behind the body. */
  back?: (look: HairLook) => string
  /** Stands out behind the hair on the skull; left out under hats. */
  tuft?: (look: HairLook) => string
  /** The lower edge of the hair on the skull, from right to left. */
  fringe: string
  /** Drawn over the hair on the skull; left out under hats. */
  over?: (look: HairLook) => string
  /** Hair in front of the shoulders, also shown under hats. */
  sides?: (look: HairLook) => string
  /**
   * A missing value counts as 'right'. It has no effect under a hat or when fringe is empty.
   */
  shine?: 'left' | 'right' | 'none'
  /**
   * Needed where the strands of PARTED or FRAMED hang down beside the face. It holds with a hat
   * too, because earsShow does not ask about hats.
   */
  hidesEars?: true
}

/**
 * Fringes continue the path of CAP, so they have no M of their own and must run from its right end
 * at 53,8 to its left end at -53,8. This one has its parting at -19,-31; smaller y is higher.
 */
const SWEPT = 'L52,12 L43,11 C43,2 42,-9 39,-17 C20,-15 -6,-17 -19,-31 C-26,-22 -35,-15 -41,-9 L-43,11 L-52,12'
/**
 * The exact mirror image of SWEPT, with the points in reverse order so that it still runs from
 * right to left. Change both together.
 */
const SWEPT_LEFT = 'L52,12 L43,11 L41,-9 C35,-15 26,-22 19,-31 C6,-17 -20,-15 -39,-17 C-42,-9 -43,2 -43,11 L-52,12'
const SCALLOPS =
  'L52,12 L43,11 C43,2 42,-8 40,-16 C32,-17 24,-22 19,-30 C13,-20 6,-17 0,-17 C-6,-17 -13,-20 -19,-30 C-24,-22 -32,-17 -40,-16 C-42,-8 -43,2 -43,11 L-52,12'
const STRAIGHT = 'L52,18 L43,18 C43,4 42,-8 40,-15 C20,-20 -20,-20 -40,-15 C-42,-8 -43,4 -43,18 L-52,18'
/**
 * Starts with a curve straight from the end of CAP and finishes on its starting point. The strands
 * reach down to y 49 on either side, over the ears.
 */
const PARTED =
  'C57,22 59,38 50,49 C44,40 46,20 43,6 C36,-12 14,-22 -6,-34 C-16,-20 -36,-12 -43,6 C-46,20 -44,40 -50,49 C-59,38 -57,22 -53,8'
const FRAMED =
  'C57,24 58,42 52,52 L43,42 C46,26 43,4 40,-15 C20,-20 -20,-20 -40,-15 C-43,4 -46,26 -43,42 L-52,52 C-58,42 -57,24 -53,8'
const HIGH_HAIRLINE = 'L51,12 L44,11 C44,0 42,-10 38,-18 C20,-26 -20,-26 -38,-18 C-42,-10 -44,0 -44,11 L-51,12'
const ZIGZAG = 'L52,12 L44,12 L42,-10 L34,-26 L25,-16 L14,-28 L5,-14 L-6,-27 L-16,-16 L-26,-27 L-34,-16 L-42,-10 L-44,12 L-52,12'

const tail = 'M46,-8 C66,-22 84,-6 82,16 C81,32 72,44 62,52 C63,36 54,26 48,14Z'
/**
 * The minus signs are written into the text, so width must be positive. The lower corners lie 2
 * further out than width and the edge sags between them: fallingBack(86) has corners at ±62,86 and
 * reaches about 90.5 in the middle.
 */
const fallingBack = (length: number, width = 60) =>
  `M-54,-12 C-${width},20 -${width},${length - 30} -${width + 2},${length} C-30,${length + 6} 30,${length + 6} ${width + 2},${length} C${width},${length - 30} ${width},20 54,-12Z`
const bobBack = 'M-54,-14 C-62,14 -63,40 -56,49 C-49,55 -38,51 -32,44 H32 C38,51 49,55 56,49 C63,40 62,14 54,-14Z'
const waves =
  'M-50,-24 C-64,-8 -56,2 -62,12 C-70,24 -60,32 -62,42 C-62,56 -46,64 -34,56 C-28,52 -26,46 -24,40 H24 C26,46 28,52 34,56 C46,64 62,56 62,42 C60,32 70,24 62,12 C56,2 64,-8 50,-24Z'
const spikes =
  'M-54,0 L-56,-24 L-65,-44 L-49,-43 L-46,-63 L-27,-58 L-13,-75 L0,-62 L16,-75 L27,-58 L45,-63 L48,-43 L64,-44 L56,-24 L54,0Z'
/**
 * Middle and radius of each curl. The two sides differ on purpose of shape, so the list holds both
 * instead of being mirrored; as const keeps the entries as triples for the destructuring in curls.
 */
const curlSpots = [
  [-50, -16, 15],
  [-47, -36, 15],
  [-29, -52, 15],
  [-6, -58, 16],
  [18, -56, 15],
  [38, -43, 15],
  [50, -24, 15],
  [51, -8, 12],
  [-52, 2, 12],
] as const

/**
 * The ovals shrink and move inwards on the way down: their middles are 54,22, then 52.5,36, then
 * 51,50. Steps of 14 with a half height of 9.5 make them overlap, and the darker middle one keeps
 * them apart to the eye. The tie comes last to cover the top of the loose end.
 */
const braid = (colour: string, tie: string) =>
  both(
    each([30, 44, 58], (y, i) => oval(54 - i * 1.5, y - 8, 10 - i, 9.5, i % 2 ? darker(colour, 0.1) : colour)) +
      area('M44,62 L58,62 L54,76 L47,76Z', colour) +
      line('M45,62 H57', tie, 5),
  )

/**
 * Checked with satisfies rather than annotated, so that the exact keys survive and can become
 * HairName.
 */
const hairStyles = {
  swept: { fringe: SWEPT },
  pigtails: {
    tuft: ({ colour, tie }) => both(area(tail, colour) + dot(52, 2, 7, tie)),
    fringe: SCALLOPS,
    shine: 'left',
  },
  bowl: { fringe: STRAIGHT, shine: 'left' },
  bob: {
    hidesEars: true,
    back: ({ colour }) => area(bobBack, colour),
    fringe: PARTED,
    over: ({ tie }) => line('M-37,-24 L-28,-33', tie, 6.5),
  },
  spikes: { tuft: ({ colour }) => area(spikes, colour), fringe: ZIGZAG, shine: 'left' },
  sideTail: {
    tuft: ({ colour }) =>
      area('M22,-52 C46,-70 76,-54 78,-22 C79,0 68,20 55,22 C50,8 56,-8 46,-22Z', darker(colour, 0.08)) +
      line('M56,-48 C66,-42 68,-28 66,-16', lighter(colour), 5, 0.6),
    fringe: SWEPT,
    over: ({ tie }) => line('M24,-55 L37,-41', tie, 8),
    shine: 'left',
  },
  lock: { tuft: ({ colour }) => line('M0,-54 C-4,-70 6,-74 15,-70', colour, 7), fringe: HIGH_HAIRLINE, shine: 'left' },
  buns: {
    // The buns are mirrored but their highlights are written out twice: both start 7 to the left
    // of the bun's middle, so the light comes from the same side.
    tuft: ({ colour }) =>
      both(dot(37, -56, 17, colour)) +
      line('M-44,-63 C-41,-67 -37,-68 -33,-67 M30,-63 C33,-67 37,-68 41,-67', lighter(colour), 4, 0.5),
    fringe: SWEPT_LEFT,
    over: ({ tie }) => both(line('M25,-51 L43,-38', tie, 6)),
    shine: 'none',
  },
  curls: {
    tuft: ({ colour }) => each(curlSpots, ([x, y, size]) => dot(x, y, size, colour)),
    fringe:
      'L50,4 C44,8 40,-2 42,-10 C34,-8 28,-14 26,-20 C18,-12 8,-14 4,-20 C-4,-12 -14,-13 -18,-20 C-24,-12 -34,-10 -42,-10 C-40,-2 -44,8 -50,4',
    // Highlights for the separate curls, in place of the single shine. They have to be here
    // because the skull hair covers the inner parts of the curls.
    over: ({ colour }) =>
      line(
        'M-44,-40 C-41,-46 -36,-48 -32,-47 M-18,-56 C-15,-61 -10,-62 -6,-61 M8,-58 C11,-62 16,-63 20,-61',
        lighter(colour),
        4.5,
        0.5,
      ),
    shine: 'none',
  },
  long: {
    back: ({ colour }) => area(fallingBack(86), colour),
    hidesEars: true,
    fringe: FRAMED,
    over: ({ tie }) => line('M-48,-25 C-28,-45 28,-45 48,-25', tie, 7.5),
    shine: 'none',
  },
  braids: { fringe: SWEPT_LEFT, sides: ({ colour, tie }) => braid(colour, tie), shine: 'left' },
  wavy: { hidesEars: true, back: ({ colour }) => area(waves, colour), fringe: PARTED },
  sprout: {
    tuft: ({ colour, tie }) =>
      area('M-5,-54 C-27,-70 -20,-84 -8,-78 C-6,-92 8,-92 9,-79 C21,-84 26,-68 5,-54Z', colour) + line('M-5,-59 H5', tie, 6.5),
    fringe: SCALLOPS,
    shine: 'right',
  },
  halfUp: {
    back: ({ colour }) => area(fallingBack(62, 57), colour),
    // The bow is drawn around its knot at 0,0, so that turning it does not shift it, and is then
    // moved to its place on the head.
    tuft: ({ tie }) =>
      put(
        area('M0,0 C-10,-14 -28,-16 -27,-2 C-28,12 -10,10 0,0 C10,10 28,12 27,-2 C28,-16 10,-14 0,0Z', tie) +
          dot(0, -1, 6, darker(tie)),
        30,
        -56,
        { turn: 24 },
      ),
    fringe: SWEPT_LEFT,
    shine: 'left',
  },
  bun: {
    // The bun spans y -83 to -45 while the skull hair ends at -58, so its lower part disappears
    // behind the head and about 25 units stand out.
    tuft: ({ colour }) => dot(0, -64, 19, colour) + line('M-8,-73 C-3,-77 3,-77 8,-74', lighter(colour), 5, 0.4),
    fringe: 'L52,12 L43,11 C43,2 44,-10 38,-31 C20,-21 -14,-18 -40,-14 L-43,11 L-52,12',
    over: ({ tie }) => line('M-13,-54 C-5,-58 5,-58 13,-54', tie, 6.5),
    shine: 'none',
  },
  sideBun: {
    tuft: ({ colour }) => dot(46, -38, 19, darker(colour, 0.06)) + line('M46,-48 C53,-47 56,-42 56,-36', lighter(colour), 4, 0.5),
    fringe: SWEPT,
    over: ({ tie }) =>
      put(area('M0,0 C-6,-9 -16,-9 -15,0 C-16,8 -6,8 0,0 C6,8 16,8 15,0 C16,-9 6,-9 0,0Z', tie), 32, -46, { turn: 50 }),
    shine: 'left',
  },
  lowTail: {
    back: ({ colour }) => area('M-53,0 C-56,24 -50,36 -34,40 L34,40 C50,36 56,24 53,0Z', colour),
    fringe: SWEPT_LEFT,
    sides: ({ colour, tie }) =>
      area('M42,30 C62,34 66,52 60,70 C57,82 48,88 42,90 C46,72 40,58 38,44Z', colour) + line('M40,34 L56,34', tie, 6.5),
    shine: 'left',
  },
  gentleman: { fringe: 'L52,14 L44,13 C45,0 42,-10 38,-17 C20,-14 -2,-18 -14,-36 C-24,-24 -36,-16 -42,-8 L-44,13 L-52,14' },
  quiff: {
    tuft: ({ colour }) => area('M-36,-44 C-30,-66 0,-66 20,-64 C36,-66 46,-58 48,-40 C40,-30 -20,-30 -36,-44Z', colour),
    fringe: 'L52,12 L43,11 L41,-10 C38,-22 32,-26 24,-24 C4,-20 -16,-20 -38,-24 L-42,-8 L-43,11 L-52,12',
    shine: 'left',
  },
  buzz: { fringe: HIGH_HAIRLINE, shine: 'left' },
  messy: {
    tuft: ({ colour }) =>
      area(
        'M-52,-10 L-62,-20 L-52,-32 L-54,-46 L-38,-48 L-32,-62 L-16,-58 L-2,-70 L8,-60 L24,-66 L30,-54 L46,-52 L46,-38 L60,-32 L52,-18 L58,-4Z',
        colour,
      ),
    fringe:
      'L52,14 L44,12 L42,-10 L32,-16 L30,-25 L18,-16 L8,-16 L4,-27 L-8,-16 L-20,-16 L-24,-27 L-32,-16 L-42,-10 L-44,12 L-52,14',
    shine: 'none',
  },
  mohawk: {
    tuft: ({ colour }) => area('M-16,-44 L-20,-64 L-9,-62 L-4,-80 L5,-66 L16,-78 L15,-60 L26,-62 L18,-44Z', colour),
    fringe:
      'L50,4 L46,3 C46,-8 42,-22 34,-32 C20,-28 14,-22 8,-20 C0,-22 -12,-26 -18,-30 C-26,-34 -30,-34 -34,-32 C-42,-22 -46,-8 -46,3 L-50,4',
    shine: 'none',
  },
  afro: {
    // Reaches far beyond the head. Being in back, it would stay visible under a hat if the style
    // were not listed in SHORT_STYLES.
    back: ({ colour }) =>
      area('M0,-80 C48,-80 76,-44 70,-4 C66,24 44,34 30,32 H-30 C-44,34 -66,24 -70,-4 C-76,-44 -48,-80 0,-80Z', colour),
    fringe: HIGH_HAIRLINE,
    shine: 'none',
  },
  topKnot: {
    tuft: ({ colour, tie }) => oval(0, -66, 13, 12, colour) + line('M-19,-64 L19,-68', tie, 4),
    fringe: 'L51,12 L45,11 C45,-6 40,-20 30,-28 C12,-36 -12,-36 -30,-28 C-40,-20 -45,-6 -45,11 L-51,12',
    over: ({ tie }) => line('M-10,-56 C-4,-59 4,-59 10,-56', tie, 6),
    shine: 'none',
  },
  loops: {
    hidesEars: true,
    back: ({ colour }) => area(fallingBack(84, 52), colour),
    // An outlined ellipse without a fill, so that the loop stays open: a stroke of 10 around a
    // radius of 12 leaves a hole 7 to each side of its middle.
    tuft: ({ colour, tie }) =>
      both(
        `<ellipse cx="24" cy="-70" rx="12" ry="18" fill="none" stroke="${colour}" stroke-width="10" transform="rotate(22 24 -70)"/>`,
      ) + dot(0, -60, 7, tie),
    fringe: PARTED,
    over: ({ tie }) => dot(0, -50, 5, tie) + both(dot(11, -48, 3.5, lighter(tie, 0.5))),
    shine: 'none',
  },
  oldMan: {
    tuft: ({ colour }) => both(area('M44,-22 C58,-28 62,-12 58,-4 C64,6 58,16 50,14 C42,8 42,-12 44,-22Z', colour)),
    fringe: '',
    shine: 'none',
  },
  bald: { fringe: '', shine: 'none' },
  none: { fringe: '', shine: 'none', hidesEars: true },
  babyTuft: {
    tuft: ({ colour }) => line('M0,-44 C-8,-56 2,-64 8,-58 C12,-53 6,-49 3,-53', colour, 4.5),
    fringe: '',
    shine: 'none',
  },
  twoCurls: {
    back: ({ colour }) => area('M-54,-10 C-62,8 -58,30 -48,36 H48 C58,30 62,8 54,-10Z', colour),
    sides: ({ colour }) =>
      both(each([20, 36, 50, 62], (y, i) => oval(55 - i, y, 11 - i, 9, i % 2 ? darker(colour, 0.08) : colour))),
    fringe: SCALLOPS,
    shine: 'left',
  },
} satisfies Record<string, HairStyle>
export type HairName = keyof typeof hairStyles

export interface Hair extends HairLook {
  style: HairName
}

/**
 * Under a hat these are drawn as 'buzz', which has no back, tuft, over or sides. A new style
 * belongs here if its fringe or back would look wrong beneath a hat; other styles keep theirs.
 */
const SHORT_STYLES: readonly HairName[] = ['spikes', 'curls', 'quiff', 'messy', 'mohawk', 'lock', 'afro', 'topKnot']
/**
 * The return type widens the exact entry to HairStyle, so callers can read pieces that a
 * particular style lacks.
 */
const get = (hair: Hair, hat: boolean): HairStyle => hairStyles[hat && SHORT_STYLES.includes(hair.style) ? 'buzz' : hair.style]
/**
 * The outline of the skull from left to right, left open. A fringe or the nape must follow it
 * before the path is closed.
 */
const CAP = 'M-53,8 C-60,-34 -36,-58 0,-58 C36,-58 60,-34 53,8'

/** The hair that is drawn behind the body, and so behind raised hands as well. */
export function hairBehind(hair: Hair, hat: boolean): string {
  // The tuft is painted after the back and so lies on top of it. Long hair still falls behind the
  // body under a hat, while tufts are dropped.
  const { back, tuft } = get(hair, hat)
  return (back?.(hair) ?? '') + (hat ? '' : (tuft?.(hair) ?? ''))
}

/**
 * Reads the style directly instead of through get. That agrees with hats as long as no style in
 * SHORT_STYLES hides the ears, since 'buzz' shows them too.
 */
export const earsShow = (hair: Hair): boolean => !(hairStyles[hair.style] as HairStyle).hidesEars

/**
 * Later pieces cover earlier ones, so braids and tails in sides tuck under the skull hair and
 * ribbons end up on top.
 */
export function hairInFront(hair: Hair, hat: boolean): string {
  const { fringe, over, sides, shine = 'right' } = get(hair, hat)
  // Drawn for the right side; a horizontal scale of -1 moves it to the left, so that its start at
  // 6,-49 lands on -6,-49.
  const bright =
    shine === 'none' || hat || !fringe
      ? ''
      : put(line('M6,-49 C21,-48 33,-41 39,-30', '#ffffff', 5.5, 0.25), 0, 0, { scale: [shine === 'left' ? -1 : 1, 1] })
  // An empty fringe means a bare skull: no hair area is drawn, and a white gleam on the skin takes
  // its place.
  return (
    (sides?.(hair) ?? '') +
    (fringe ? area(`${CAP} ${fringe}Z`, hair.colour) : line('M-4,-38 C4,-41 12,-40 18,-37', '#ffffff', 6, 0.7)) +
    bright +
    (hat ? '' : (over?.(hair) ?? ''))
  )
}

/** Seen from behind: hair covers the whole head. */
export function hairFromBehind(hair: Hair, hat: boolean): string {
  const style = get(hair, hat)
  // Bare skulls stop here, before the shine and the sides, so a style without a fringe adds
  // nothing from this function.
  if (!style.fringe) return ''
  // Takes the place of the fringe: it joins the ends of CAP below the head, sinking to y 43 in the
  // middle, so that no face is left open.
  const nape = 'C54,24 40,42 0,43 C-40,42 -54,24 -53,8'
  // The highlight is the mirror image of the one in hairInFront, because right and left swap when
  // the head is seen from behind. The style's own shine is not consulted.
  return (
    area(`${CAP} ${nape}Z`, hair.colour) +
    (style.sides?.(hair) ?? '') +
    (hat ? '' : line('M-39,-30 C-33,-41 -21,-48 -6,-49', '#ffffff', 5.5, 0.25))
  )
}
