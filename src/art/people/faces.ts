/** Faces: which eyes, brows, mouth and cheeks make which mood. Drawn around the middle of the head. */
import { area, both, dot, line, oval, put, rimmed } from '../svg.ts'

const LINE = '#3d2123'
const MOUTH = '#990838'
const TONGUE = '#ff7b86'
const TEARS = '#6fd0f7'
const CHEEK = '#ff8f8f'
const EYE_X = 21
const EYE_Y = 11

type Eyes = keyof typeof eyes
type Brows = keyof typeof brows
type Mouth = keyof typeof mouths
type Cheeks = 'soft' | 'warm' | 'hot' | 'none'

interface FaceParts {
  eyes: Eyes | readonly [left: Eyes, right: Eyes]
  brows: Brows | readonly [left: Brows, right: Brows]
  mouth: Mouth
  cheeks?: Cheeks
  /** Drops and marks beside the face. */
  extra?: string
}

const ball = (lookX = 0, lookY = 0) =>
  oval(0, 0, 6.6, 8.8, LINE) + dot(-2 + lookX, -3.2 + lookY, 2.7, '#fff') + dot(2 + lookX / 2, 4 + lookY / 3, 1.2, '#fff', 0.6)

const heart = 'M0,7 C-12,-1 -8,-10 -3.5,-9 C-1.5,-8.6 0,-7 0,-5.5 C0,-7 1.5,-8.6 3.5,-9 C8,-10 12,-1 0,7Z'
const star = 'M0,-10 L2.8,-3.6 9.5,-3 4.5,1.7 5.9,8.3 0,4.9 -5.9,8.3 -4.5,1.7 -9.5,-3 -2.8,-3.6Z'

/** Each is the right eye; the left one mirrors it except for the light in it. */
const eyes = {
  open: ball(),
  down: oval(0, 1, 6.6, 8.4, LINE) + dot(-1, 4.5, 2.6, '#fff'),
  away: oval(0, 0, 6.6, 8.8, LINE) + dot(3, 3, 2.6, '#fff'),
  up: oval(0, 0, 6.6, 8.8, LINE) + dot(2.2, -4, 2.7, '#fff'),
  half: area('M-6.6,0 H6.6 C6.6,11.5 -6.6,11.5 -6.6,0Z', LINE) + line('M-8,-0.5 H8', LINE, 3.2) + dot(-2, 3.5, 1.7, '#fff'),
  arc: line('M-7.5,2.5 C-5,-5.5 5,-5.5 7.5,2.5', LINE, 3.4),
  closed: line('M-7.5,-1 C-5,6 5,6 7.5,-1', LINE, 3.4),
  squeezed: line('M7,-5.5 L-6,0 L7,5', LINE, 3.4),
  wide: `<circle r="10.5" fill="#fff" stroke="${LINE}" stroke-width="2.6"/>${oval(0, 0, 4, 4.6, LINE)}${dot(-1.2, -1.5, 1.3, '#fff')}`,
  spiral: line('M0.5,0.5 C-1.5,2.5 -4,0 -2.5,-2.5 C0,-6 5.5,-3.5 5,1 C4.5,7 -3.5,9 -7,4 C-10,-1 -6.5,-8.5 0,-9', LINE, 2.6),
  heart: put(area(heart, '#f8315c'), 0, 0, { scale: 1.15 }),
  star: put(area(star, '#ffb81f'), 0, 0, { scale: 1.15 }),
  glitter: oval(0, 0, 8, 10, LINE) + dot(-2.5, -3.5, 3.5, '#fff') + dot(2.8, 3.8, 2, '#fff') + dot(-3, 5, 1.2, '#fff'),
  cross: line('M-5.5,-5.5 L5.5,5.5 M5.5,-5.5 L-5.5,5.5', LINE, 3.6),
  none: '',
} as const

/** Each is the right brow, its inner end on the left. */
const brows = {
  calm: 'M-7.5,-0.5 C-3,-4.5 4,-4 8,1',
  up: 'M-8,-3.5 C-3,-8 4,-7.5 8,-2',
  sad: 'M-8,-4 C-2,-4.5 4,-2 8,3',
  angry: 'M-9,4.5 C-4,-0.5 2,-4 8,-5',
  flat: 'M-8,0 H8',
} as const

const lips = (path: string) => line(path, LINE, 3.2)
const openMouth = (path: string, tongue: string, teeth = '') => area(path, MOUTH) + area(tongue, TONGUE) + teeth
const laughing = 'M-13.5,25 C-8,26.5 8,26.5 13.5,25 C14,35 9,42 0,42 C-9,42 -14,35 -13.5,25Z'

const mouths = {
  smile: lips('M-8,28 C-5,33.5 5,33.5 8,28'),
  happy: openMouth(
    'M-10,26.5 C-5,28 5,28 10,26.5 C11,34 7,40 0,40 C-7,40 -11,34 -10,26.5Z',
    'M-6.5,37.5 C-4,33.5 4,33.5 6.5,37.5 C4,41 -4,41 -6.5,37.5Z',
  ),
  laugh: openMouth(
    laughing,
    'M-8.5,38.8 C-5,34.5 5,34.5 8.5,38.8 C5,43 -5,43 -8.5,38.8Z',
    area('M-13.5,25 C-8,26.5 8,26.5 13.5,25 L13,29.5 C8,30.8 -8,30.8 -13,29.5Z', '#fff'),
  ),
  sing: openMouth(
    'M0,24.5 C7,24.5 9,29 9,33 C9,38.5 5,42 0,42 C-5,42 -9,38.5 -9,33 C-9,29 -7,24.5 0,24.5Z',
    'M-6,39 C-3,34.5 3,34.5 6,39 C3,42.5 -3,42.5 -6,39Z',
  ),
  small: oval(0, 31.5, 4, 5.3, MOUTH),
  gasp: oval(0, 32, 6.5, 8.5, MOUTH) + oval(0, 37, 4, 2.8, TONGUE),
  flat: lips('M-7,31 H7'),
  slant: lips('M-7,32 C-2,33 4,31 8,27.5'),
  wavy: lips('M-10,32 C-7.5,27 -5,28 -3.5,31 C-2,34 0,34 1.5,31 C3.5,27.5 6,27.5 9.5,32'),
  frown: lips('M-7.5,33.5 C-4.5,28 4.5,28 7.5,33.5'),
  wail: openMouth(
    'M0,23.5 C9,23.5 12.5,31 12,37.5 C5,40.5 -5,40.5 -12,37.5 C-12.5,31 -9,23.5 0,23.5Z',
    'M-9,38.4 C-6,33.5 6,33.5 9,38.4 C4,40 -4,40 -9,38.4Z',
  ),
  teeth:
    rimmed('M-11.5,26.5 C-5,25 5,25 11.5,26.5 C12,34 9,38.5 0,38.5 C-9,38.5 -12,34 -11.5,26.5Z', '#fff', LINE, 2.8) +
    line('M-11,31.5 H11 M-4,26.5 V38 M4,26.5 V38', LINE, 1.8),
  tongue: area('M-1,30 H8 V35.5 C8,40.5 -1,40.5 -1,35.5Z', TONGUE) + lips('M-9,27.5 C-5,32.5 5,32.5 9,27.5'),
  grin:
    rimmed('M-12,25.5 C-5,30 6,29 13,23 C13,34 6,38.5 -1,38 C-8,37.5 -12,32 -12,25.5Z', '#fff', LINE, 2.8) +
    line('M-9,32.5 C-2,34.5 6,33.5 11.5,29.5', LINE, 1.6),
  pout: lips('M-5,33 C-3,29 3,29 5,33') + line('M-3,37 H3', LINE, 2, 0.4),
  kiss: lips('M-1,26 C5,26.5 4,30.5 0,30.8 C5,31.2 4.5,35.8 -1,36'),
  cat: lips('M-9,28 C-8,33 -1,33 0,28.5 C1,33 8,33 9,28'),
  full: line('M-6,31 C-3,33 3,33 6,31', LINE, 3) + both(oval(17, 30, 10, 8.5, CHEEK, 0.35)),
  none: '',
} as const

const stream = both(
  area('M13,15 C17,13.5 25,13.5 29,15 C30,26 31,34 30.5,41 C26,44.5 18,44.5 14.5,42 C15,33 13.5,24 13,15Z', TEARS),
)
const drop = 'M0,-11 C4.5,-4.5 8,-0.5 8,4 A8,8 0 0 1 -8,4 C-8,-0.5 -4.5,-4.5 0,-11Z'
const sweat = put(area(drop, TEARS), 61, -14, { turn: 8 })
const tearDrop = put(area(drop, TEARS), 29, 26, { scale: 0.55 })
const vein = put(
  line('M-7,-2 C-3,-2 -2,-3 -2,-7 M2,-7 C2,-3 3,-2 7,-2 M7,2 C3,2 2,3 2,7 M-2,7 C-2,3 -3,2 -7,2', '#f4454f', 3.4),
  55,
  -38,
)

export const faces = {
  smile: { eyes: 'open', brows: 'calm', mouth: 'smile' },
  happy: { eyes: 'open', brows: 'up', mouth: 'happy' },
  laugh: { eyes: 'arc', brows: 'up', mouth: 'laugh', cheeks: 'warm' },
  wink: { eyes: ['open', 'squeezed'], brows: 'calm', mouth: 'tongue', cheeks: 'warm' },
  shy: { eyes: 'away', brows: 'sad', mouth: 'wavy', cheeks: 'hot' },
  sad: { eyes: 'open', brows: 'sad', mouth: 'frown' },
  cry: { eyes: 'arc', brows: 'sad', mouth: 'wail', extra: stream, cheeks: 'none' },
  angry: { eyes: 'open', brows: 'angry', mouth: 'teeth', cheeks: 'warm' },
  shock: { eyes: 'wide', brows: 'up', mouth: 'small', cheeks: 'none', extra: sweat },
  dizzy: { eyes: 'spiral', brows: 'sad', mouth: 'wavy' },
  neutral: { eyes: 'open', brows: 'flat', mouth: 'flat' },
  sleepy: { eyes: 'half', brows: 'calm', mouth: 'small' },
  asleep: { eyes: 'closed', brows: 'calm', mouth: 'small' },
  closed: { eyes: 'closed', brows: 'calm', mouth: 'smile' },
  blush: { eyes: 'arc', brows: 'sad', mouth: 'smile', cheeks: 'hot' },
  evil: { eyes: 'half', brows: 'angry', mouth: 'grin' },
  tongue: { eyes: 'squeezed', brows: 'up', mouth: 'tongue', cheeks: 'warm' },
  love: { eyes: 'heart', brows: 'up', mouth: 'happy', cheeks: 'warm' },
  stars: { eyes: 'star', brows: 'up', mouth: 'laugh', cheeks: 'warm' },
  surprised: { eyes: 'open', brows: 'up', mouth: 'gasp' },
  smirk: { eyes: 'half', brows: ['flat', 'up'], mouth: 'slant' },
  worried: { eyes: 'open', brows: 'sad', mouth: 'wavy', extra: sweat },
  think: { eyes: 'up', brows: ['calm', 'up'], mouth: 'flat' },
  bored: { eyes: 'half', brows: 'flat', mouth: 'flat' },
  furious: { eyes: 'open', brows: 'angry', mouth: 'wail', cheeks: 'hot', extra: vein },
  grumpy: { eyes: 'away', brows: 'angry', mouth: 'pout', cheeks: 'warm' },
  sing: { eyes: 'closed', brows: 'up', mouth: 'sing', cheeks: 'warm' },
  shout: { eyes: 'open', brows: 'angry', mouth: 'laugh' },
  pain: { eyes: 'squeezed', brows: 'sad', mouth: 'wavy', extra: tearDrop },
  teary: { eyes: 'glitter', brows: 'sad', mouth: 'wavy', extra: tearDrop },
  kiss: { eyes: 'closed', brows: 'up', mouth: 'kiss', cheeks: 'warm' },
  cat: { eyes: 'arc', brows: 'calm', mouth: 'cat', cheeks: 'warm' },
  full: { eyes: 'arc', brows: 'calm', mouth: 'full' },
  read: { eyes: 'down', brows: 'calm', mouth: 'smile' },
  out: { eyes: 'cross', brows: 'sad', mouth: 'tongue' },
  /** No features yet: a level lets the player put them on. */
  blank: { eyes: 'none', brows: 'flat', mouth: 'none', cheeks: 'none' },
} satisfies Record<string, FaceParts>

const cheekShape = {
  none: '',
  soft: both(oval(34, 25, 8.5, 5.5, CHEEK, 0.55)),
  warm: both(oval(34, 25, 9, 5.8, CHEEK, 0.85)),
  hot: both(oval(34, 25, 11, 6.5, CHEEK, 0.85)) + line('M-38,27 l3,-5 M-33,28 l3,-5 M31,28 l3,-5 M36,27 l3,-5', '#f2697c', 2),
}

/** Two short lashes on the outer side. */
const lashes = line('M6,-4.5 L11,-7 M7.2,0 L12,-1', LINE, 2.4)

export interface FaceLook {
  brow: string
  nose: string
  lashes: boolean
  /** Whether the person has a beard: it hides the red cheeks. */
  beard: boolean
  /** 1 for children; grown-ups have smaller eyes. */
  eyeSize: number
}

export function drawFace(face: keyof typeof faces, look: FaceLook): string {
  const { eyes: eyeNames, brows: browNames, mouth, cheeks = 'soft', extra = '' }: FaceParts = faces[face]
  const pair = <T extends string>(names: T | readonly T[], i: number) => (typeof names === 'string' ? names : names[i]!)
  const drawn = [-1, 1].map((side, i) => {
    const eye = pair(eyeNames, i)
    // These eyes are not mirrored: the light falls on both from the same side.
    const mirrored = side < 0 && !['open', 'down', 'away', 'up', 'glitter', 'wide', 'spiral'].includes(eye)
    const size = look.eyeSize
    if (eye === 'none') return ''
    const withLashes = look.lashes && ['open', 'down', 'away', 'up', 'half', 'glitter'].includes(eye)
    return (
      put(eyes[eye], side * EYE_X, EYE_Y, { scale: [mirrored ? -size : size, size] }) +
      (withLashes ? put(lashes, side * EYE_X, EYE_Y, { scale: [side * size, size] }) : '') +
      put(line(brows[pair(browNames, i)], look.brow, 3.4), side * (EYE_X + 1), -8, { scale: [side, 1] })
    )
  })
  return (look.beard ? '' : cheekShape[cheeks]) + oval(0, 20, 3.2, 2.2, look.nose) + drawn.join('') + mouths[mouth] + extra
}
