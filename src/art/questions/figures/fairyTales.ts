/** Fairy tales, as the old books tell them: a paper coat, a hat of bread, a wreath of lilies. */
import * as c from '../../people/clothes/cloth.ts'
import { dress, robe } from '../../people/clothes/patterns.ts'
import { hat, hood } from '../../people/hats.ts'
import { area, both, box, dot, each, line, oval, put } from '../../svg.ts'
import { darker } from '../../ui/shade.ts'
import { pointsAlong } from '../penPath.ts'
import { actor, dyed, hills, place, type Scenes } from './compose.ts'
import { behindHead, GOLD, onFace, onHead, onSkin, WOOD } from './gear.ts'

/**
 * The pairs serve as `skin` and also paint loose parts such as ears or the frog's face, so that
 * these match the body.
 */
const PINK = { light: '#ffc2c7', dark: '#ef909c' }
const GREEN = { light: '#8fd16a', dark: '#5fa544' }
const CAT = { light: '#f2a24a', dark: '#c9772a' }

/**
 * Built once and shared by the three pigs; `actor` passes such shapes on as they are. Ear and
 * nostril are given for one side and `both` adds the other. The nostrils must follow the snout,
 * which would cover them.
 */
const pigHead = [
  behindHead(
    both(
      put(
        area('M0,0 C-8,-30 24,-44 40,-22 C48,-2 30,16 8,14Z', PINK.light) +
          area('M8,-4 C6,-22 24,-30 32,-16 C36,-4 24,6 12,6Z', '#f58f9c'),
        28,
        -26,
        { turn: -28 },
      ),
    ),
  ),
  onFace(oval(0, 25, 17, 12, '#f58f9c') + both(oval(6, 25, 3.2, 5, '#b8485c'))),
]

/**
 * The index makes the pile uneven in a fixed way: `(i * 7) % 5` runs 0, 2, 4, 1, 3, 0 for six
 * mattresses, so the widths are 260, 270, 280, 265, 275 and 260. The seam gets the same addition
 * and stays 14 short of both ends.
 */
const mattress = (colour: string, i: number) => (x: number, y: number) =>
  box(x, y, 260 + ((i * 7) % 5) * 5, 23, colour, 11) +
  line(`M${x + 14},${y + 12} H${x + 246 + ((i * 7) % 5) * 5}`, darker(colour, 0.12), 3)

/**
 * The order counts: the scene of the seven takes the first three for its back row and the rest for
 * the front, and pairs them with faces by position.
 */
const dwarfColours = ['#e8453f', '#f39a2b', '#f2c230', '#54b265', '#3fa6d9', '#4a6fd0', '#9466c4'] as const

/** A braid along a path of points; its strands overlap from left and right. */
function braid(path: string) {
  // Half of the points are dropped to give the strands room, as one is 36 long; the spacing itself
  // comes from `pointsAlong`.
  const points = pointsAlong(path).filter((_, i) => i % 2 === 0)
  return each(points, ({ x, y }, i) => {
    // The last point has no successor and gets one straight below: its angle is 90 - 90 = 0, so
    // the last strand hangs down.
    const next = points[i + 1] ?? { x, y: y + 1 }
    // `atan2` counts from the right, but a strand is drawn along the y axis, hence the - 90. A
    // step to the right gives 0 - 90 = -90, which swings the strand's lower end to the right.
    const turn = (Math.atan2(next.y - y, next.x - x) * 180) / Math.PI - 90
    const strand = area('M0,-16 C12,-12 12,8 0,20 C-12,8 -12,-12 0,-16Z', i % 2 ? '#f6bf4c' : '#dd9c22')
    // The inner move shifts and tilts the strand as if the path ran straight down; the outer one
    // then turns it into the path's direction. An even strand sits 8 to the left and, tilted by
    // -40, has its lower end near +5, across the middle. The odd ones mirror this, which makes the
    // plait.
    return put(put(strand, i % 2 ? 8 : -8, 0, { turn: i % 2 ? 40 : -40 }), x, y, { turn })
  })
}

/** A duckling that swims to the left; the water line lies at y 0. */
const duckling = (colour: string, bill: string) =>
  area('M-46,-4 C-50,-34 -20,-44 10,-38 C30,-36 44,-46 56,-52 C60,-30 56,2 28,14 H-22 C-38,10 -44,4 -46,-4Z', colour) +
  area('M-10,-20 C4,-32 26,-28 34,-22 C30,-4 2,2 -10,-20Z', darker(colour, 0.14)) +
  dot(-28, -58, 29, colour) +
  line('M-28,-84 C-32,-94 -24,-98 -20,-96 M-22,-84 C-22,-92 -14,-94 -10,-90', colour, 5) +
  area('M-48,-62 C-62,-66 -76,-62 -78,-54 C-74,-46 -58,-46 -46,-50Z', bill) +
  line('M-74,-54 Q-62,-52 -50,-56', darker(bill), 2.6) +
  oval(-38, -66, 4.6, 6.4, '#3d2123') +
  dot(-40, -69, 2, '#ffffff')

/**
 * Zero is the middle of the threshold. `lines` is a path in the house's own units, drawn before
 * roof and door, so a line may start at -62, hidden under the eaves. The roof is 120 wide, at
 * scale 1.56 about 187, which just fits the 194 from one little pig's house to the next.
 */
const house = (x: number, y: number, size: number, wall: string, roof: string, lines: string) =>
  put(
    box(-44, -66, 88, 66, wall) +
      line(lines, darker(wall, 0.2), 3.4) +
      area('M-60,-60 L0,-116 L60,-60Z', roof) +
      box(-14, -42, 28, 42, '#7a4a35', 4) +
      dot(7, -20, 3, GOLD),
    x,
    y,
    { scale: size },
  )

export const fairyTales: Scenes = {
  // Night is a see-through sheet over the castle, so whatever must stay bright comes after it.
  // Both clock hands run straight up: it is twelve. `wear: []` takes off what the cast gives the
  // princess; leaving it out would bring that back. `sleeve` and `skirt` must follow the spread to
  // replace those of `dress`.
  灰姑娘: picture => [
    place('castle', 100),
    area('M0,0 H580 V356 H0Z', '#5a4a9c', 0.42),
    dot(506, 74, 58, GOLD) +
      dot(506, 74, 47, '#fffdf4') +
      line('M506,74 V38 M506,74 V46', '#3d2123', 6) +
      each([0, 90, 180, 270], turn => put(dot(0, -39, 4, '#3d2123'), 506, 74, { turn })),
    picture('pumpkin-carriage', 112, 256, 190),
    put(
      area(
        'M-52,-6 C-30,-2 -10,10 4,22 C20,32 44,28 56,24 C60,34 56,40 50,40 H-6 C-20,38 -30,24 -38,16 L-42,40 H-50Z',
        '#bfeafc',
      ) +
        line('M-44,4 C-24,10 -8,24 6,32', '#ffffff', 5) +
        area('M30,-26 L35,-12 L49,-7 L35,-2 L30,12 L25,-2 L11,-7 L25,-12Z', '#ffffff'),
      486,
      290,
      { scale: 1.1 },
    ),
    actor(
      {
        who: 'princess',
        face: 'worried',
        hair: { style: 'sideBun', colour: '#a8653a', tie: '#ffd75e' },
        wear: [],
        clothes: {
          ...dress('#a88bea', c.heart(0, -26, 0.7, GOLD)),
          sleeve: c.short('#f4f0ff'),
          skirt: c.gown('#b79cf2', '#ffffff', -14),
        },
        pose: 'run',
      },
      { x: 316, y: 334, size: 1.36 },
    ),
  ],
  // The tower is built in layers: wall, dark window, girl, then the sill and the wall below it.
  // Her feet are at 306, but the sill covers her from 256 down, so she seems to stand inside. The
  // braid follows the sill in order to hang over it. Window, girl, sill and the braid's start have
  // to be moved together.
  长发公主: () => [
    place('meadow', 120),
    box(56, -10, 214, 370, '#cbb9a6') +
      each([16, 64, 112, 280, 328], (y, i) =>
        [0, 1, 2].map(j => box(66 + j * 72 - (i % 2) * 24, y, 54, 30, '#bda88f', 6)).join(''),
      ),
    area('M86,290 V104 Q86,26 163,26 Q240,26 240,104 V290Z', '#6b4f5a'),
    actor(
      {
        who: 'girl',
        face: 'happy',
        hair: { style: 'wavy', colour: '#f3b63c', tie: '#f4687d' },
        wear: ['flower'],
        clothes: robe('#f58fb6', '#ffffff', '#d9608f'),
        pose: 'hug',
      },
      { x: 163, y: 306, size: 1.26 },
    ),
    box(66, 256, 194, 26, '#a9917a', 8) + box(66, 280, 194, 80, '#cbb9a6'),
    braid('214,150 232,190 236,250 250,306 300,334 360,314 424,278'),
    line('M420,268 L428,286', '#e8453f', 11),
    actor(
      { who: 'prince', build: 'child', face: 'love', wear: ['tiara'], pose: 'point' },
      { x: 482, y: 342, size: 0.98, flip: true },
    ),
  ],
  // The boat comes before the pale sheet above the waves, so it looks veiled by it. The wreath
  // reads two lists by position: the middle lily sits at -30 - 19 = -49, the outer ones at -30.
  // Another x without its own lift would give NaN, as the `!` silences the compiler.
  美人鱼: picture => [
    place('underwater', 120),
    put(
      area('M-60,0 H60 L44,34 H-44Z', '#a5694a') +
        line('M0,0 V-74', '#7a4a35', 6) +
        area('M6,-70 C44,-60 46,-24 40,-10 H6Z', '#fff6e6') +
        area('M-6,-58 C-34,-46 -38,-20 -34,-10 H-6Z', '#f4e6cf'),
      470,
      40,
      { turn: -8, scale: 0.9 },
    ),
    area('M0,76 q24,-14 48,0 t48,0 t48,0 t48,0 t48,0 t48,0 t48,0 t48,0 t48,0 t48,0 t48,0 t48,0 V0 H0Z', '#ffffff', 0.28),
    picture('tropical-fish', 100, 170, 76),
    picture('coral', 520, 286, 104),
    area('M190,356 C186,320 240,300 300,302 C366,300 410,322 408,356Z', '#a9a3b8'),
    actor(
      {
        who: 'mermaid',
        build: 'adult',
        face: 'smile',
        hair: { style: 'wavy', colour: '#f3b63c', tie: '' },
        wear: [
          onHead(
            each([-40, -22, 0, 22, 40], (x, i) =>
              put(
                [0, 72, 144, 216, 288].map(turn => put(oval(0, -6, 4.4, 6.4, '#ffffff'), 0, 0, { turn })).join('') +
                  dot(0, 0, 3.6, GOLD),
                x,
                -30 - [0, 14, 19, 14, 0][i]!,
              ),
            ),
          ),
        ],
        pose: 'hug',
      },
      { x: 296, y: 330, size: 1.42 },
    ),
    put(
      area('M0,0 C-40,-4 -46,-36 -34,-46 C-20,-58 20,-58 34,-46 C46,-36 40,-4 0,0Z', '#ffb9c9') +
        line('M0,-2 L-24,-46 M0,-2 L-9,-52 M0,-2 L9,-52 M0,-2 L24,-46', '#f58fa9', 3.4) +
        dot(0, -12, 9, '#ffffff'),
      96,
      330,
      { turn: -10 },
    ),
  ],
  // The rows for the dwarfs mix numbers and texts, so TypeScript takes both items for either type,
  // hence the casts. Their colours repeat two of `dwarfColours` and need the same change if those
  // change. With feet at 342 against the princess's 338 they are drawn last, as the nearest.
  白雪公主: picture => [
    place('forest', 128),
    picture('magic-mirror', 92, 190, 200),
    actor(
      {
        who: 'princess',
        face: 'happy',
        hair: { style: 'wavy', colour: '#2a2230', tie: '' },
        skin: { light: '#fff0ea', dark: '#eec4b6' },
        wear: ['tiara'],
        clothes: {
          torso: '#d9344a',
          around: area('M-25,-42 Q0,-30 25,-42 C24,-48 20,-51 13,-51 H-13 C-20,-51 -24,-48 -25,-42Z', '#ffffff'),
          front: line('M-6,-30 L6,-22 M6,-30 L-6,-22 M-6,-20 L6,-12 M6,-20 L-6,-12', '#ffffff', 2.4),
          sleeve: { colour: '#ffffff', length: 0.45, width: 18 },
          legs: c.socks(undefined, '#d9344a'),
          skirt: c.gown('#ffffff', '#d9344a', -10),
        },
        pose: 'point',
        hold: `<g>${picture('red-apple', 0, -16, 42)}</g>`,
      },
      { x: 272 },
    ),
    ...[
      [426, '#3fa6d9'],
      [512, '#f2c230'],
    ].map(([x, colour], i) => dwarf(x as number, 342, 0.8, colour as string, i ? 'laugh' : 'happy')),
  ],
  // The back row at 254 comes first so that the front row at 344 may overlap it. The front starts
  // 72 further left, half the step of 144, and so fills the gaps: 74, 218, 362, 506 before 146,
  // 290, 434. The face lists must stay as long as their slices, three and four.
  七个小矮人: () => [
    hills({ sky: '#e6f4fb', far: '#c9dfe6', middle: '#bfe0b8', near: '#a8d398', front: '#8fc67c' }),
    ...dwarfColours
      .slice(0, 3)
      .map((colour, i) => dwarf(146 + i * 144, 254, 0.86, colour, (['happy', 'asleep', 'laugh'] as const)[i]!)),
    ...dwarfColours
      .slice(3)
      .map((colour, i) => dwarf(74 + i * 144, 344, 0.92, colour, (['shy', 'smile', 'grumpy', 'closed'] as const)[i]!)),
  ],
  // Houses and pigs share the centres 96, 290 and 484; the pigs get them from 96 + i * 194.
  // Without `who`, `actor` starts from xiaoming, so skin, hair and `wear` are set here to keep his
  // looks from showing.
  三只小猪: () => [
    hills({ sky: '#e3f3fd', far: '#cfe4ee', middle: '#c3e4b4', near: '#addb98', front: '#98cf80' }),
    house(96, 236, 1.56, '#f2cf74', '#e3b64c', 'M-30,-62 V-4 M-16,-62 V-44 M0,-62 V-44 M16,-62 V-44 M30,-62 V-4'),
    house(
      290,
      236,
      1.56,
      '#c98f5c',
      '#a5694a',
      'M-42,-54 H42 M-42,-40 H-16 M16,-40 H42 M-42,-24 H-16 M16,-24 H42 M-42,-9 H-16 M16,-9 H42',
    ),
    house(
      484,
      236,
      1.56,
      '#d9705a',
      '#8a95b5',
      'M-42,-54 H42 M-42,-36 H-16 M16,-36 H42 M-42,-18 H-16 M16,-18 H42 M-26,-66 V-54 M4,-66 V-54 M30,-54 V-36 M-30,-54 V-36 M30,-18 V0 M-30,-18 V0',
    ),
    ...(['hoodieOrange', 'overalls', 'hoodieTeal'] as const).map((clothes, i) =>
      actor(
        {
          skin: PINK,
          face: (['laugh', 'happy', 'smile'] as const)[i]!,
          hair: { style: 'none', colour: '#b8485c', tie: '' },
          wear: pigHead,
          clothes,
          girth: 1.15,
          pose: i === 1 ? 'cheer' : 'hips',
        },
        { x: 96 + i * 194, y: 346, size: 0.9 },
      ),
    ),
  ],
  // Trunk and bush follow the wolf in order to hide part of him. The basket's handle peaks at
  // about -2.5, next to the zero point, so it runs through the hand; the cloth comes last and lies
  // over the rim.
  小红帽: picture => [
    place('forest', 128),
    picture('wolf-standing', 446, 232, 196),
    area('M462,0 H548 V356 H450 Q466,300 462,0Z', '#b07a52') +
      area('M520,0 H548 V356 H526Z', '#96633f') +
      line('M486,60 V110 M496,180 V236', '#96633f', 5),
    area(
      'M380,356 C366,322 392,306 412,312 C424,290 462,288 476,306 C500,290 532,300 536,320 C560,318 574,336 568,356Z',
      '#57b568',
    ),
    actor(
      {
        who: 'girl',
        face: 'happy',
        hair: { style: 'bob', colour: '#8a4b2b', tie: '#8a4b2b' },
        wear: [hood('#e2384a')],
        clothes: {
          torso: '#ffffff',
          front: line('M-7,-40 L7,-32 M7,-40 L-7,-32 M-7,-30 L7,-22 M7,-30 L-7,-22', '#b9703a', 2.4) + c.bow('#e2384a', -46),
          sleeve: c.long('#f1f1fa'),
          legs: c.socks('#ffffff', '#7a4a35'),
          skirt: c.skirt('#f2a632', 12, -16),
          cape: '#e2384a',
        },
        pose: 'point',
        hold: `<g>${line('M-20,26 C-20,-12 20,-12 20,26', '#a5612f', 5)}${area('M-30,22 H30 L24,58 Q0,64 -24,58Z', '#e0a050')}${line('M-27,34 H27 M-25,46 H25 M-14,24 L-11,58 M0,24 V60 M14,24 L11,58', '#b9763a', 2.6)}${area('M-30,22 H30 L26,12 Q0,4 -26,12Z', '#ffffff')}</g>`,
      },
      { x: 208 },
    ),
  ],
  // The strip from 256 to 266 is painted last in the room to cover the joint of wall and floor at
  // 262. The strings hang 50 to either side of the puppet's x and come before him. The nose is one
  // line drawn twice, 17 wide in dark and 13 in light, which leaves an outline of 2.
  匹诺曹: picture => [
    area('M0,0 H580 V356 H0Z', '#f8e3c4') + area('M0,262 H580 V356 H0Z', '#d9a46c') + area('M0,256 H580 V266 H0Z', '#c08a55'),
    line('M40,80 H226', WOOD, 12),
    picture('hammer', 76, 122, 66),
    picture('carpentry-saw', 172, 126, 84),
    picture('tree-stump', 98, 292, 116),
    line('M246,0 V190 M346,0 V190', '#ffffff', 3.4),
    actor(
      {
        skin: { light: '#eab982', dark: '#bd8650' },
        face: 'surprised',
        hair: { style: 'buzz', colour: '#5a3a26', tie: '' },
        wear: [
          hat(
            area('M-52,-26 C-40,-60 -14,-96 4,-104 C18,-92 44,-60 52,-26Z', '#f6e8cf') +
              area('M-62,-24 Q0,-50 62,-24 L58,-8 Q0,-32 -58,-8Z', '#e3cda6') +
              line('M-18,-58 l12,-5 M8,-72 l10,4 M-4,-44 l12,-2', '#d0b284', 4),
          ),
          onSkin(line('M-42,-6 C-40,8 -40,20 -36,32 M40,-4 C42,8 40,20 38,30', '#cf9a62', 2.6)),
          onFace(
            line('M4,19 L98,2', '#bd8650', 17) +
              line('M4,19 L98,2', '#e3ad70', 13) +
              line('M30,11 L52,8 M66,10 L84,6', '#bd8650', 2.4) +
              area('M70,-3 C66,-20 76,-28 88,-28 C90,-16 84,-6 74,-3Z', '#5bbf4a'),
          ),
        ],
        clothes: {
          torso: '#4fae78',
          around: each(
            [
              [-14, -38],
              [10, -40],
              [-4, -26],
              [16, -20],
              [-16, -14],
              [4, -8],
            ],
            ([x, y]) => dot(x, y, 3.6, '#ffd75e') + dot(x, y, 1.5, '#e8453f'),
          ),
          front: area('M-15,-51 Q0,-38 15,-51 L18,-44 L10,-38 L0,-42 L-10,-38 L-18,-44Z', '#ffffff'),
          sleeve: c.short('#46a06d'),
          legs: c.shorts('#3b8d5f', '#7a4a35'),
        },
        pose: 'hug',
      },
      { x: 296, size: 1.34 },
    ),
    picture('bird', 424, 138, 58),
  ],
  // The transform maps y to 478 - y, so the swan placed at 226 lands upside down at 252. The strip
  // of water and the waves follow the grey duckling to cover the seam between it and the
  // reflection. The yellow ones get a negative x scale because `duckling` faces left and they swim
  // right.
  丑小鸭: picture => [
    place('river', 96),
    area('M0,190 H580 V356 H0Z', '#9fdcf2') +
      line(
        'M30,224 q14,-9 28,0 t28,0 M470,214 q14,-9 28,0 t28,0 M40,330 q14,-9 28,0 t28,0 M486,330 q14,-9 28,0 t28,0',
        '#ffffff',
        5,
      ),
    ...(
      [
        [86, 196, 0.62],
        [176, 236, 0.66],
      ] as const
    ).map(([x, y, size]) => put(duckling('#ffd23f', '#ff8a2e'), x, y, { scale: [-size, size] })),
    // In the water the duckling sees the swan that he will be.
    `<g opacity="0.7" transform="translate(0 478) scale(1 -1)">${picture('swan', 366, 226, 196)}</g>`,
    put(duckling('#a5a2b4', '#d98a4a'), 366, 206, { scale: 1.42 }),
    put(area('M0,-11 C4.5,-4.5 8,-0.5 8,4 A8,8 0 0 1 -8,4 C-8,-0.5 -4.5,-4.5 0,-11Z', '#3fb4ec'), 330, 138, { scale: 1.2 }),
    area('M286,216 Q366,206 450,216 L446,232 H290Z', '#9fdcf2'),
    line('M278,220 q16,-10 32,0 t32,0 t32,0 t32,0 t32,0', '#ffffff', 6),
    picture('reeds', 532, 214, 116),
  ],
  // `dyed` reads pairs and swaps six-digit colours that occur in the picture; a colour that is not
  // there changes nothing. The blossom has a dark half before the girl and a light half after her.
  // Her feet at 254 lie below the front petals' edge, which is at 232 in the middle, so she stands
  // in the flower.
  拇指姑娘: picture => [
    hills({ sky: '#e6f6e4', far: '#d3ecca', middle: '#c2e3b4', near: '#b1da9f', front: '#9fd08b' }),
    // A thumb as tall as Thumbelina.
    dyed(picture('thumbs-up', 122, 214, 300), '#ffc83d #ffd2b8 #d67d00 #e59f80'),
    line('M356,356 C350,330 352,320 352,300', '#5bb04e', 16) +
      area('M352,350 C390,300 440,310 462,322 C440,346 392,360 352,350Z', '#6cc25c'),
    area(
      'M274,196 C250,250 296,312 352,312 C408,312 454,250 430,196 C412,212 400,220 388,234 C378,214 366,200 352,190 C338,200 326,214 316,234 C304,220 292,212 274,196Z',
      '#d9477a',
    ),
    actor(
      {
        who: 'girl',
        face: 'happy',
        hair: { style: 'twoCurls', colour: '#c2703a', tie: '' },
        wear: ['leaf'],
        clothes: dress('#ffd75e', ''),
        pose: 'hug',
      },
      { x: 352, y: 254, size: 0.94 },
    ),
    area(
      'M274,196 C262,250 300,300 352,300 C404,300 442,250 430,196 C418,226 404,240 390,250 C378,240 366,236 352,232 C338,236 326,240 314,250 C300,240 286,226 274,196Z',
      '#f4689a',
    ),
    line('M352,236 V294 M314,252 C320,272 330,286 342,294 M390,252 C384,272 374,286 362,294', '#d9477a', 3.4),
    picture('walnut-cracked', 506, 314, 92),
    picture('honeybee', 508, 92, 66),
  ],
  // The face starts with a green patch over the human one; eyes, nostrils and mouth must follow
  // it. The ball is a dark disc of radius 24 under a lighter one of 21, shifted by 2 up and left,
  // so its rim is nearly 6 thick at the lower right and almost gone at the upper left.
  青蛙王子: () => [
    place('meadow', 116),
    put(
      box(-66, -78, 132, 84, '#b9b3c4', 10) +
        each([0, 1, 2], i => line(`M${-60 + (i % 2) * 10},${-54 + i * 26} H60`, '#9b94aa', 3.4)) +
        line('M-28,-78 V-54 M16,-54 V-28 M-20,-28 V-2 M34,-78 V-54', '#9b94aa', 3.4) +
        box(-76, -92, 152, 20, '#cfc9d8', 8) +
        line('M-56,-92 V-176 M56,-92 V-176', WOOD, 10) +
        area('M-90,-166 L0,-226 L90,-166Z', '#d9604a') +
        line('M-56,-146 H56', WOOD, 8) +
        line('M0,-146 V-116', '#f4ead6', 4) +
        area('M-14,-118 H14 L10,-96 H-10Z', '#a5694a'),
      116,
      326,
    ),
    actor(
      {
        skin: GREEN,
        face: 'blank',
        hair: { style: 'none', colour: '#3f7d2c', tie: '' },
        wear: [
          onSkin(area('M-46,14 Q0,26 46,14 C44,36 26,44 0,44 C-26,44 -44,36 -46,14Z', '#d9f0a8')),
          onFace(
            area('M-50,-6 C-52,-50 52,-50 50,-6 Q0,14 -50,-6Z', GREEN.light) +
              both(
                dot(28, -38, 22, GREEN.light) +
                  dot(28, -38, 16, '#ffffff') +
                  oval(26, -36, 8, 10, '#3d2123') +
                  dot(23, -41, 3.2, '#ffffff'),
              ) +
              both(dot(5, 6, 2, GREEN.dark)) +
              area('M-26,18 H26 Q28,34 0,38 Q-28,34 -26,18Z', '#d9f0a8') +
              line('M-30,20 Q0,38 30,20', '#3d2123', 3.6) +
              both(oval(38, 16, 8, 5, '#ff8f8f', 0.7)),
          ),
          onHead(area('M-16,-54 L-20,-82 L-8,-72 L0,-88 L8,-72 L20,-82 L16,-54Z', GOLD) + dot(0, -66, 4, '#e8453f')),
        ],
        clothes: 'prince',
        pose: 'point',
        hold: `<g>${dot(4, -26, 24, '#f0a422')}${dot(2, -28, 21, GOLD)}${dot(-6, -36, 6, '#fff6cf')}</g>`,
      },
      { x: 346 },
    ),
  ],
  // The feather comes before the hat's crown, which hides its lower end. The sword turns by 14
  // degrees around the hand: its blade reaches up to -96 and its grip down to 12, so zero falls on
  // the grip. The rabbit follows the sack so that it shows in front of the opening.
  穿靴子的猫: picture => [
    place('castle', 116),
    actor(
      {
        skin: CAT,
        face: 'smirk',
        hair: { style: 'none', colour: '#a85a1c', tie: '' },
        wear: [
          behindHead(both(area('M14,-44 L44,-84 L56,-24Z', CAT.light) + area('M28,-46 L43,-68 L49,-34Z', '#ffb9a0'))),
          onSkin(
            area('M-30,42 C-34,18 -12,14 0,20 C12,14 34,18 30,42 C18,46 -18,46 -30,42Z', '#fff1dc') +
              line('M-48,-2 L-34,0 M-50,10 L-38,10 M48,-2 L34,0 M50,10 L38,10', '#c9772a', 4),
          ),
          onFace(
            area('M-6,17 H6 L0,24Z', '#e2687a') +
              line('M-22,26 L-58,20 M-22,32 L-58,36 M22,26 L58,20 M22,32 L58,36', '#ffffff', 2.6),
          ),
          {
            ...hat(
              area('M20,-62 C48,-108 84,-96 92,-78 C76,-82 56,-66 44,-50Z', '#ffffff') +
                area('M-40,-28 C-42,-66 -20,-72 0,-72 C20,-72 42,-66 40,-28Z', '#3a5fa8') +
                area('M-82,-34 Q0,-56 82,-34 Q86,-18 70,-18 Q0,-38 -70,-18 Q-86,-18 -82,-34Z', '#2f4f8f') +
                line('M-40,-42 Q0,-54 40,-42', GOLD, 6),
            ),
          },
        ],
        clothes: {
          torso: CAT.light,
          around: c.belt('#5a3a2c', GOLD, -12),
          front: area('M-9,-51 Q0,-34 9,-51 L14,-16 H-14Z', '#fff1dc'),
          sleeve: c.bareArms,
          legs: c.trousers(CAT.light, '#a82532'),
          // The boots take the place of a skirt. One is drawn on the positive side and `both` adds
          // the other; cuff and sole follow the leather to cover its edges.
          skirt: () =>
            both(
              area('M2,6 C8,2 24,2 30,6 L25,20 C40,20 42,34 40,34 H4Z', '#e2384a') +
                area('M0,4 H32 L30,13 H3Z', '#ff6f72') +
                area('M4,30 H40 V34 H4Z', '#8f2430'),
            ),
          cape: '#2f4f8f',
        },
        pose: 'point',
        hold: `<g transform="rotate(14)">${line('M0,-10 V-96', '#c3cfe0', 5)}${line('M-13,-8 H13', GOLD, 6)}${line('M0,-8 V12', '#5a3a2c', 7)}</g>`,
      },
      { x: 300, size: 1.46 },
    ),
    put(
      box(-36, -46, 72, 6, '#a97a42', 3) + area('M-34,0 C-50,-24 -40,-44 -24,-52 H24 C40,-44 50,-24 34,0Z', '#c99a5e'),
      120,
      342,
      { scale: 1.2 },
    ),
    picture('rabbit-face', 120, 262, 66),
  ],
  // `(i * 3) % 4` staggers the left edges: 96, 84, 88, 92, 96, 84. Mattresses are 23 high but 22
  // apart, so no gap shows. The ladder's rungs widen with the rails: at y 176 one runs from 446 to
  // 486, at y 340 from 425.5 to about 474. Changing the rails means changing the divisors 8 and 14
  // too.
  豌豆上的公主: () => [
    area('M0,0 H580 V356 H0Z', '#4d4f95') + area('M0,310 H580 V356 H0Z', '#3f3f7e'),
    box(420, 30, 116, 128, '#f4ead6', 8) +
      box(430, 40, 96, 108, '#2f3a78') +
      put(area('M4,-26 C-26,-20 -26,20 4,26 C-12,14 -12,-14 4,-26Z', '#ffe9a0'), 482, 84, { turn: -20 }) +
      line('M478,40 V148 M430,94 H526', '#f4ead6', 6),
    ...['#f58fb6', '#7fc3f2', '#ffd75e', '#8fd3a2', '#c3a3f0', '#ff9f7a'].map((colour, i) =>
      mattress(colour, i)(96 - ((i * 3) % 4) * 4, 188 + i * 22),
    ),
    box(60, 316, 340, 18, '#a5694a', 8) +
      box(66, 330, 18, 26, '#8a4b2b') +
      box(374, 330, 18, 26, '#8a4b2b') +
      box(56, 156, 22, 176, '#a5694a', 8) +
      dot(67, 150, 17, GOLD),
    // The pea shines through everything.
    dot(236, 312, 26, '#d9f59a', 0.5) + dot(236, 312, 12, '#6fbf3a') + dot(232, 308, 3.6, '#e3f9b8'),
    line('M424,352 L452,140 M474,352 L490,140', WOOD, 8) +
      each([176, 218, 260, 302, 340], y => line(`M${446 - (y - 176) / 8},${y} H${486 - (y - 176) / 14}`, WOOD, 7)),
    actor(
      {
        who: 'princess',
        face: 'bored',
        hair: { style: 'wavy', colour: '#c2703a', tie: '' },
        wear: ['tiara'],
        clothes: 'pyjamas',
        pose: 'sit',
      },
      { x: 216, y: 207, size: 1.1 },
    ),
  ],
}

/**
 * Two scenes share this, so a change shows in both. There is no `who`, so what is left out here,
 * such as the skin, comes from xiaoming.
 */
function dwarf(
  x: number,
  y: number,
  size: number,
  colour: string,
  face: 'happy' | 'laugh' | 'asleep' | 'shy' | 'smile' | 'grumpy' | 'closed',
) {
  // `wear` mixes a name, which `actor` looks up, with a hat made on the spot because it needs the
  // dwarf's colour. Brim and sleeves are darker shades of that colour, so they stand out from hat
  // and coat.
  return actor(
    {
      build: 'baby',
      face,
      hair: { style: 'buzz', colour: '#f4f4fc', tie: '' },
      wear: [
        'whiteBeard',
        hat(
          area('M-56,-22 C-50,-60 -10,-72 34,-112 C30,-80 54,-60 56,-22 Q0,-40 -56,-22Z', colour) +
            area('M-57,-28 Q0,-46 57,-28 L56,-14 Q0,-34 -56,-14Z', darker(colour, 0.14)),
        ),
      ],
      clothes: {
        torso: colour,
        around: c.belt('#5a3a2c', GOLD, -16),
        sleeve: c.long(darker(colour, 0.06)),
        legs: c.trousers('#6b5a50', '#4e3b30'),
      },
    },
    { x, y, size },
  )
}
