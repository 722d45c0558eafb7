/** Generals, judges and clever heads of old China and its neighbours. */
import * as c from '../../people/clothes/cloth.ts'
import { robe } from '../../people/clothes/patterns.ts'
import { hat } from '../../people/hats.ts'
import { area, both, box, dot, each, line, oval, put } from '../../svg.ts'
import { actor, hills, place, type Scenes } from './compose.ts'
import { bearded, boat, GOLD, horse, onHead, onSkin, pole, STEEL, WOOD } from './gear.ts'

/**
 * Hair and beards that should match take this colour from one place, as on the red-faced general
 * and the rider of the donkey. The same value also stands as a plain string in a few clothes here,
 * and those do not change with it.
 */
const RAVEN = '#2f2735'

/**
 * The tip lies on the origin and the feathers 38 to 54 units behind it, so x and y say where the
 * tip goes, whatever the turn. A turn of 142 degrees swings the tail up and to the right: the
 * shaft's end at 44 left lands about 35 right of the tip and 27 above it.
 */
const arrow = (x: number, y: number) =>
  put(line('M0,0 H-44', '#7a4a35', 4.5) + area('M-38,0 L-54,-9 L-50,0 L-54,9Z', '#e8453f'), x, y, { turn: 142 })

/**
 * The foot of the trunk is the origin, so y is the ground and the size grows the tree upwards from
 * there. The crown reaches 182 units up; at size 1.05 that is about 191, which puts the top near y
 * 99 when the foot stands at 290. The crown is painted over the end of the trunk, and the small
 * blossoms last, because they would vanish beneath the three big circles.
 */
const plumTree = (x: number, y: number, size: number) =>
  put(
    line('M0,0 C4,-40 -6,-70 0,-110 M0,-60 L26,-92', '#a5694a', 13) +
      each(
        [
          [0, -140, 42],
          [-40, -116, 30],
          [40, -116, 32],
        ],
        ([cx, cy, r]) => dot(cx, cy, r, '#ffb9cd'),
      ) +
      each(
        [
          [-8, -154],
          [24, -132],
          [-40, -120],
          [46, -112],
          [4, -122],
        ],
        ([cx, cy]) => dot(cx, cy, 6, '#fb8fb0'),
      ),
    x,
    y,
    { scale: size },
  )

/**
 * From rim to foot a bowl measures 26 units, from -20 to 6. Whoever stacks bowls must step by less
 * than that, or gaps show between them.
 */
const bowl = area('M-34,-20 H34 C32,2 18,6 12,6 H-12 C-18,6 -32,2 -34,-20Z', '#f4ece2') + line('M-33,-20 H33', '#b98a5a', 5)
/**
 * The jar stands on y 0 and its lid reaches up to -116. The paper label is a square drawn around
 * its own origin, so that the turn of 45 degrees makes a diamond around the middle of the belly,
 * from about -86 to -10. The character comes last because it has to lie on the paper, and its
 * baseline at -33 centres it there by eye, so the two must move together.
 */
const wineJar =
  area('M-30,-104 C-70,-88 -72,-16 -38,0 H38 C72,-16 70,-88 30,-104Z', '#8a4b2b') +
  box(-36, -116, 72, 18, '#e8453f', 8) +
  put(box(-30, -30, 60, 60, '#fff1c9', 4), 0, -48, { turn: 45, scale: 0.9 }) +
  `<text x="0" y="-33" font-size="42" text-anchor="middle" fill="#3d2123">酒</text>`

/** A donkey that walks to the left; its back lies 100 above the ground. */
const donkey =
  line('M92,-84 C118,-84 118,-54 112,-40', '#8f8a99', 7) +
  area('M104,-44 L120,-44 L114,-18Z', '#4a4456') +
  each([-66, -32, 44, 76], (x, i) => box(x, -54, 20, 54, i % 2 ? '#a39eac' : '#8f8a99', 6) + box(x, -10, 20, 10, '#4a4456', 3)) +
  area('M-80,-60 C-84,-100 -60,-104 -20,-102 H70 C100,-102 106,-60 92,-40 H-66 C-78,-42 -80,-50 -80,-60Z', '#a39eac') +
  area('M-84,-56 C-96,-90 -118,-108 -104,-138 L-64,-134 C-50,-110 -46,-80 -48,-60Z', '#a39eac') +
  line('M-66,-140 C-50,-120 -46,-104 -44,-98', '#4a4456', 9) +
  area('M-92,-138 C-102,-168 -98,-186 -90,-196 C-78,-184 -74,-160 -76,-138Z', '#a39eac') +
  area('M-88,-140 C-94,-162 -92,-176 -89,-184 C-82,-174 -80,-158 -81,-140Z', '#f4c9c4') +
  area('M-72,-136 C-74,-166 -64,-182 -54,-188 C-46,-174 -50,-150 -58,-132Z', '#8f8a99') +
  area(
    'M-58,-136 C-74,-152 -100,-150 -112,-138 C-128,-128 -150,-112 -152,-96 C-152,-80 -128,-76 -112,-86 C-92,-92 -66,-94 -58,-110Z',
    '#a39eac',
  ) +
  area('M-128,-122 C-142,-112 -152,-104 -152,-96 C-152,-80 -132,-78 -120,-83 C-112,-96 -116,-112 -128,-122Z', '#e9e4ee') +
  dot(-140, -102, 3, '#4a4456') +
  line('M-146,-90 C-138,-86 -132,-88 -128,-92', '#4a4456', 3) +
  oval(-100, -122, 5, 7, '#3d2123') +
  dot(-102, -125, 2.2, '#ffffff') +
  area('M-10,-104 H56 L62,-62 H-16Z', '#e8453f') +
  line('M-14,-66 H60', '#ffd75e', 6)

/**
 * Each entry is a function that returns pieces of SVG from back to front: whatever stands later in
 * the list covers what stands earlier, so the order is part of the drawing. Coordinates count from
 * the top left of a scene about 580 wide and 356 high. The functions run only when their figure is
 * asked for, and those that need a ready-made drawing take it from the picture function they are
 * handed. The keys are what callers look up, so a changed key is a changed name for them too.
 */
export const heroes: Scenes = {
  // The straw men and the boat share one group, with the hull last: it begins at -34 while the
  // bodies end at -28, so it hides their lower ends. The arrows are placed in the scene and not in
  // that group, so they have to be moved by hand when the boat moves. The const assertion keeps
  // each pair a tuple of two numbers. In the fan, seven feathers turn from -54 to 54 degrees in
  // steps of 18 around one point, and the dot painted afterwards covers the spot where they meet.
  诸葛亮: () => [
    place('river', 140),
    put(
      each(
        [-56, 0, 56],
        x =>
          box(x - 17, -104, 34, 76, '#f0cd78', 8) +
          dot(x, -112, 17, '#f6dc97') +
          line(`M${x - 17},-78 H${x + 17} M${x - 17},-52 H${x + 17}`, '#c9973f', 5),
      ) + boat(240),
      144,
      300,
    ),
    ...(
      [
        [108, 196],
        [164, 188],
        [222, 194],
        [118, 240],
        [176, 236],
        [232, 238],
      ] as const
    ).map(([x, y]) => arrow(x, y)),
    line('M10,316 q16,-10 32,0 t32,0 t32,0 t32,0 t32,0 t32,0 t32,0 t32,0', '#ffffff', 6),
    actor(
      {
        face: 'smile',
        wear: [
          'goatee',
          'moustache',
          hat(
            area('M-45,-24 L-50,-92 Q0,-106 50,-92 L45,-24 Q0,-42 -45,-24Z', '#a9bce0') +
              line('M-28,-34 L-31,-96 M-9,-38 L-10,-99 M9,-38 L10,-99 M28,-34 L31,-96', '#7f97c9', 5) +
              area('M-56,-26 Q0,-46 56,-26 L55,-12 Q0,-32 -55,-12Z', '#5f7fb8') +
              box(-6, -44, 12, 14, '#7fd3b5', 3) +
              both(area('M46,-22 H58 L62,50 H48Z', '#7f97c9')),
          ),
        ],
        hair: { style: 'buzz', colour: RAVEN, tie: '' },
        clothes: robe('#f4f6ff', '#3d518f', '#5f7fb8'),
        pose: 'point',
        hold: `<g>${line('M0,12 V-14', WOOD, 7)}${each([-54, -36, -18, 0, 18, 36, 54], turn => put(area('M0,0 C-12,-24 -10,-50 0,-62 C10,-50 12,-24 0,0Z', '#ffffff') + line('M0,-6 V-52', '#b9c8e6', 2.4), 0, -10, { turn }))}${dot(0, -12, 7, '#3d518f')}</g>`,
      },
      { x: 400, size: 1.32 },
    ),
  ],
  // The horse comes before the man, so he stands in front of it. At a scale of 1.24 it is about
  // 278 high, and with its chest ending at 356 its ears reach up to about y 78. The lips are part
  // of the beard's drawing and come after the hair, which would cover them otherwise. The blade is
  // drawn from the top of the pole upwards: with the top at -78 and the blade 76 high, the weapon
  // reaches 154 above the hand.
  关羽: () => [
    place('meadow', 120),
    plumTree(250, 290, 1.05),
    plumTree(540, 300, 1.2),
    put(horse('#d9492f', '#5a2a26', '#ffc933'), 118, 356, { scale: 1.24 }),
    actor(
      {
        skin: { light: '#e2634a', dark: '#b9432f' },
        face: 'neutral',
        hair: { style: 'buzz', colour: RAVEN, tie: '' },
        wear: [
          bearded(
            area('M-36,26 C-20,22 -8,24 0,27 C8,24 20,22 36,26 C36,60 16,90 0,112 C-16,90 -36,60 -36,26Z', RAVEN) +
              line('M-14,44 C-12,66 -6,84 0,98 M14,44 C12,66 6,84 0,98', '#544a60', 2.6) +
              oval(0, 33, 9, 4.4, '#c9452f'),
          ),
          hat(
            area('M-50,-30 C-50,-78 -26,-92 0,-92 C26,-92 50,-78 50,-30Z', '#2f9a5f') +
              area('M-56,-24 Q0,-46 56,-24 L55,-10 Q0,-32 -55,-10Z', GOLD) +
              dot(0, -32, 7, '#e8453f') +
              line('M-30,-70 Q0,-84 30,-70', '#237a49', 4) +
              both(area('M48,-18 H62 L66,44 H50Z', '#237a49')),
          ),
        ],
        clothes: { ...robe('#2f9a5f', GOLD, '#c9452f') },
        pose: 'point',
        hold: pole(
          -78,
          area('M-7,2 C-10,-22 -34,-34 -28,-76 C-8,-64 10,-44 9,2Z', STEEL) +
            line('M-26,-72 C-10,-58 2,-40 4,0', '#ffffff', 3) +
            box(-11, -4, 22, 13, '#2f9a5f', 4) +
            line('M0,10 C12,16 8,30 14,36', '#e8453f', 5),
          '#a5392f',
        ),
      },
      { x: 356 },
    ),
  ],
  // The desk is painted after the judge, so it hides his lower half from y 278 on, and the things
  // that lie on it have to follow the desk. Board, lettering, drums and judge are all centred on x
  // 290: the drums stand 202 to either side, and four characters of 46 fill about 184 of the
  // panel's 232. In the clothes, the front comes after the spread robe, because the later key
  // replaces the robe's own.
  包青天: () => [
    place('palace', 134),
    box(166, 18, 248, 66, '#5b3a2c', 8),
    box(174, 26, 232, 50, '#2f4f86', 5),
    `<text x="290" y="67" font-size="46" text-anchor="middle" fill="${GOLD}">明镜高悬</text>`,
    ...[88, 492].map(x =>
      put(line('M-26,54 L0,0 L26,54', WOOD, 8) + dot(0, -10, 52, '#e2483f') + dot(0, -10, 41, '#f8e6c8'), x, 268),
    ),
    actor(
      {
        face: 'neutral',
        hair: { style: 'buzz', colour: '#1f1a24', tie: '' },
        wear: [
          // The judge's face is painted as on the stage: black, with white brows and eyes.
          onSkin(
            area('M0,-46 C28,-46 45,-27 45,0 C46,26 28,41 0,41 C-28,41 -46,26 -45,0 C-45,-27 -28,-46 0,-46Z', '#3d3550') +
              both(
                area('M7,0 C14,-10 28,-12 43,-18 C42,-6 34,0 24,-1 C17,-2 12,-1 7,0Z', '#ffffff') +
                  area('M8,14 C12,2 30,0 36,8 C36,20 28,24 21,24 C14,24 9,20 8,14Z', '#ffffff'),
              ),
          ),
          bearded(
            area('M-34,28 C-18,24 -8,26 0,29 C8,26 18,24 34,28 C34,54 16,74 0,86 C-16,74 -34,54 -34,28Z', '#1f1a24') +
              oval(0, 34, 9, 4.2, '#d98a7a'),
          ),
          'officialHat',
          onHead(put(area('M4,-11 C-10,-9 -10,9 4,11 C-3,6 -3,-6 4,-11Z', '#ffe9a8'), 1, -10, { scale: 0.95 })),
        ],
        clothes: {
          ...robe('#4b4468', GOLD, '#2f2735'),
          front: c.neckline('#ffffff', -40, 9) + dot(0, -27, 10, GOLD) + dot(0, -27, 6, '#e8453f'),
        },
        pose: 'stand',
      },
      { x: 290, y: 334, size: 1.2 },
    ),
    area('M148,284 H432 L446,302 V356 H134 V302Z', '#a5392f'),
    area('M140,278 H440 L450,302 H130Z', '#c9543f'),
    put(box(-26, -17, 52, 20, '#5b3a2c', 5) + line('M-18,-11 H14', '#8a5f48', 3), 370, 286),
    put(box(-15, -30, 30, 32, '#2f4f86', 4) + line('M-7,-28 L-12,-54 M0,-28 V-58 M7,-28 L13,-52', '#e8453f', 5), 208, 288),
  ],
  // The clipping circle repeats the middle and the radius of the mirror's glass, 160, 184 and 108,
  // so all three have to change together. The clip sits on a group around the reflection, which
  // keeps it in the coordinates of the scene, untouched by the actor's own place and size. The
  // reflection stands at y 372, far below the glass, whose lower edge is at 292, so only her upper
  // part shows. The id holds for the whole page, so no other drawing may use it for a different
  // shape.
  花木兰: () => [
    area('M0,0 H580 V230 H0Z', '#fdebd8'),
    area('M0,230 H580 V356 H0Z', '#e9bf93'),
    area('M0,226 H580 V236 H0Z', '#d9a878'),
    put(
      box(-7, 96, 14, 44, '#8a5a34') +
        box(-58, 134, 116, 17, '#8a5a34', 8) +
        dot(0, 0, 130, '#d99a2b') +
        dot(0, 0, 119, GOLD) +
        dot(0, 0, 108, '#cfeaf7') +
        line('M-84,-30 Q-70,-70 -34,-86', '#ffffff', 14, 0.8),
      160,
      184,
    ),
    `<clipPath id="mirror"><circle cx="160" cy="184" r="108"/></clipPath><g clip-path="url(#mirror)">${actor(
      { who: 'goddess', build: 'child', face: 'happy', wear: ['flower'], hair: { style: 'loops', colour: RAVEN, tie: GOLD } },
      { x: 160, y: 372, size: 1.42 },
    )}</g>`,
    actor(
      {
        girl: true,
        face: 'smile',
        hair: { style: 'topKnot', colour: RAVEN, tie: '#e8453f' },
        clothes: {
          torso: '#cf3f52',
          around: c.stripes('#a92f44', [-42, -34, -26], 2.4) + c.band(-14, -7, GOLD),
          front: dot(0, -31, 8, GOLD) + dot(0, -31, 4.5, '#ffffff'),
          sleeve: { colour: '#c2384b', length: 0.8, width: 16, cuff: GOLD },
          legs: c.trousers('#f4ece2', '#8a4b2b'),
          // The gold line runs through the same seven hem points as the shape, only from left to
          // right; whoever changes one must change the other. The hem ends at 12 at the lowest,
          // whatever the height of the ground, so the trousers stay in view.
          skirt: () =>
            area('M-27,-8 H27 L31,10 L21,6 L11,12 L0,6 L-11,12 L-21,6 L-31,10Z', '#cf3f52') +
            line('M-31,10 L-21,6 L-11,12 L0,6 L11,12 L21,6 L31,10', GOLD, 2.6),
          cape: '#fff6e6',
        },
        pose: 'point',
        hold: `<g transform="rotate(12)">${area('M-7,-12 L-6,-78 L0,-92 L6,-78 L7,-12Z', STEEL)}${line('M0,-14 V-80', '#ffffff', 3)}${line('M-15,-10 H15', GOLD, 7)}${line('M0,-8 V14', '#8a4b2b', 7)}</g>`,
      },
      { x: 408 },
    ),
  ],
  // The friend is put between two layers of water: the stream lies behind him, and the second,
  // smaller piece covers him from about y 254 down, so he seems to sit in it. The dark hole has to
  // come after the jar and before the water. Only the jar has its own origin; hole, stream and
  // friend are placed in the scene, so they must be shifted along with it. The rock is lifted 18
  // units so that it rests above the hand.
  司马光: picture => [
    place('park', 128),
    put(
      // Water gushes out of the jar, and with it the friend who had fallen in.
      area('M-78,112 C-116,60 -112,-36 -78,-62 H78 C112,-36 116,60 78,112 Q0,124 -78,112Z', '#a8683f') +
        area('M-78,112 C-116,60 -112,-36 -78,-62 H-50 C-84,-30 -84,60 -48,116Z', '#8d5431') +
        box(-92, -78, 184, 22, '#c07d4f', 11) +
        line('M-56,-30 q14,-16 28,0 t28,0 t28,0 t28,0', '#8d5431', 5),
      394,
      226,
    ),
    area(
      'M318,220 L344,206 L352,224 L384,204 L396,228 L432,222 L426,262 L448,286 L420,340 H330 L340,300 L312,284 L326,254Z',
      '#5a3a2c',
    ),
    area('M330,250 Q378,226 424,252 C428,300 446,322 470,334 Q380,372 262,346 C310,330 334,300 330,250Z', '#6cc4ee'),
    line('M346,262 C346,300 330,322 304,336 M400,262 C402,300 414,322 434,336', '#c5ebfb', 6),
    actor(
      { who: 'kid', pose: 'peek', face: 'happy', hair: { style: 'topKnot', colour: RAVEN, tie: '#ffb02e' } },
      { x: 378, y: 272, size: 0.86 },
    ),
    area('M330,262 Q378,246 424,262 L430,290 Q378,276 326,290Z', '#6cc4ee'),
    line('M338,266 q10,-8 20,0 t20,0 t20,0 t20,0', '#ffffff', 4.5),
    put(area('M-12,-4 L4,-14 L14,2 L-4,12Z', '#a8683f'), 268, 300, { turn: 20, scale: 1.3 }) +
      put(area('M-12,-4 L4,-14 L14,2 L-4,12Z', '#c07d4f'), 470, 306, { turn: 80, scale: 1.2 }),
    actor(
      {
        face: 'shout',
        hair: { style: 'buns', colour: RAVEN, tie: '#e8453f' },
        clothes: {
          torso: '#f7b733',
          front: c.crossed('#e8453f', '#e8453f'),
          sleeve: c.long('#f0ab28', '#e8453f'),
          legs: c.trousers('#3f6fa5', '#2f2735'),
          skirt: c.skirt('#f7b733', 7, -9),
        },
        pose: 'throw',
        hold: `<g transform="translate(0 -18)">${picture('rock', 0, 0, 58)}</g>`,
      },
      { x: 132 },
    ),
  ],
  // The tiger comes after the man and covers his legs, which makes him appear to sit on its back.
  // He holds nothing, so the raised hand is bare. The bowls rise by 21 each, to y 340, 319 and
  // 298: the foot of the second reaches 325, 5 units below the rim of the first at 320, so they
  // sit inside each other. They come after the jar because the upper ones overlap its left side.
  武松: picture => [
    hills({ sky: '#e8eefc', far: '#c5cfe6', middle: '#bcd7b6', near: '#a6cd96', front: '#8fbf7c' }),
    dot(70, 64, 34, '#fff6cf'),
    actor(
      {
        skin: { light: '#f0b98c', dark: '#c98a5c' },
        face: 'shout',
        hair: { style: 'topKnot', colour: RAVEN, tie: '#3f6fa5' },
        wear: ['stubble', 'redBand'],
        clothes: {
          torso: '#3f6fa5',
          front: c.crossed('#f4ece2', '#2f2735'),
          sleeve: c.short('#39659a'),
          legs: c.trousers('#5b5470', '#2f2735'),
          skirt: c.skirt('#3f6fa5', 6, -9),
        },
        pose: 'throw',
      },
      { x: 232, y: 268, size: 1.25 },
    ),
    picture('tiger', 214, 256, 250),
    picture('dizzy', 72, 160, 46),
    put(wineJar, 466, 342, { scale: 1.1 }),
    ...[0, 1, 2].map(i => put(bowl, 372 + i * 3, 340 - i * 21)),
  ],
  // The rider is painted before the donkey, so its body and saddle hide his legs. The saddle's top
  // is 104 units above the hooves; at a scale of 1.16 and with the hooves at 344 it lies near y
  // 223, and his own y of 270 has to be changed along with it. The turban's white roll covers the
  // lower edge of the red cap, and the folds come last.
  阿凡提: () => [
    place('desert', 122),
    actor(
      {
        skin: { light: '#f3c098', dark: '#cf9468' },
        face: 'laugh',
        hair: { style: 'buzz', colour: RAVEN, tie: '' },
        wear: [
          onSkin(
            area('M0,25 C-10,18 -24,24 -32,16 C-30,32 -10,36 0,30 C10,36 30,32 32,16 C24,24 10,18 0,25Z', RAVEN) +
              area('M-9,42 Q0,46 9,42 C12,58 8,70 0,78 C-8,70 -12,58 -9,42Z', RAVEN),
          ),
          hat(
            area('M-26,-52 C-24,-84 24,-84 26,-52Z', '#e8453f') +
              area('M-60,-30 C-66,-58 -30,-70 0,-70 C30,-70 66,-58 60,-30 C56,-8 -56,-8 -60,-30Z', '#fffaf0') +
              line(
                'M-56,-26 C-30,-34 10,-50 40,-62 M-46,-54 C-16,-56 30,-40 58,-24 M-30,-16 C0,-22 30,-30 56,-42',
                '#dccfb8',
                4.5,
              ),
          ),
        ],
        clothes: {
          torso: '#3fae8f',
          around: line('M-19,-46 V-2 M-9,-50 V-2 M9,-50 V-2 M19,-46 V-2', '#ffd75e', 4),
          front: c.neckline('#fffaf0', -28, 10) + c.band(-13, -5, '#e8453f'),
          sleeve: c.long('#37a083', '#ffd75e'),
          legs: c.trousers('#5b5470', '#8a4b2b'),
        },
        pose: 'point',
      },
      { x: 316, y: 270, size: 1.25 },
    ),
    put(donkey, 300, 344, { scale: 1.16 }),
  ],
  // The fish is drawn around 0, 0 and then placed, so that it turns around its own middle; given
  // its place first, it would swing around the corner of the scene. The ripples lie 48 below it to
  // mark where it left the water. The line drops from the tip of the rod at -92 to -36, and the
  // hook goes on from exactly there to -14, so a longer line needs a lower hook.
  姜太公: picture => [
    place('river', 92),
    area('M0,356 V286 Q40,262 120,268 Q206,274 236,318 L240,356Z', '#a9b3bf') +
      area('M0,356 V312 Q60,290 130,300 Q190,308 206,356Z', '#bfc8d2'),
    put(picture('fish', 0, 0, 78), 452, 258, { turn: 40 }),
    oval(456, 306, 62, 9, '#ffffff', 0.8),
    oval(456, 306, 34, 5, '#8fd3ef'),
    actor(
      {
        who: 'sage',
        build: 'child',
        face: 'closed',
        hair: { style: 'buzz', colour: '#d6d1e6', tie: '' },
        wear: ['longBeard', 'bamboo'],
        clothes: robe('#8fb6a4', '#f4f6ff', '#5f8f7c'),
        pose: 'sit',
        // The sage's hook is straight and hangs above the water: a fish that wants to be caught must jump.
        hold: `<g>${line('M-14,8 L150,-92', '#b98a3a', 5)}${line('M150,-92 V-36', '#ffffff', 2.4)}${line('M150,-36 V-14', '#5b6478', 4)}</g>`,
      },
      { x: 136, y: 312, size: 1.4 },
    ),
  ],
}
