/** The characters of "Journey to the West", as the old book describes them. */
import * as c from '../../people/clothes/cloth.ts'
import { robe } from '../../people/clothes/patterns.ts'
import { dome, hat } from '../../people/hats.ts'
import { area, both, box, dot, each, line, oval, put } from '../../svg.ts'
import { actor, mirrored, place, type Scenes } from './compose.ts'
import {
  bearded,
  behindHead,
  cloudBank,
  flames,
  GOLD,
  horse,
  onFace,
  onHead,
  onSkin,
  pole,
  prayerBeads,
  STEEL,
  WOOD,
} from './gear.ts'

/**
 * The light tone also colours the ears, the ruff and the tuft, so that they merge with the skin of
 * the head.
 */
const FUR = { light: '#c98445', dark: '#9c5f2c' }
/**
 * Ears and bare belly take the light tone from here as well, so they keep matching the skin.
 */
const PINK = { light: '#ffc2c7', dark: '#ef909c' }

/**
 * The head needs two layers, hence a list that is spread into what he wears. Ears and ragged fur
 * lie behind the head and stick out to about 64 at the sides. The pale, heart-shaped face lies on
 * the skin, below the eyes and mouth, and ends near 42, which leaves a rim of fur around it.
 */
const monkeyHead = [
  behindHead(
    both(dot(54, 10, 17, FUR.light) + dot(56, 11, 10.5, '#ffb9a0')) +
      area('M-50,4 L-64,26 L-51,28 L-57,45 L-39,42 L-28,55 H28 L39,42 L57,45 L51,28 L64,26 L50,4Z', FUR.light),
  ),
  onSkin(
    area('M0,-18 C10,-30 38,-30 42,-2 C44,22 38,42 0,42 C-38,42 -44,22 -42,-2 C-38,-30 -10,-30 0,-18Z', '#ffdcb8') +
      both(oval(34, 25, 8.5, 5.5, '#ff8f8f', 0.55)),
  ),
]
/** Two pheasant's feathers above a golden band. */
const feathers = both(
  line('M14,-48 C22,-92 54,-106 96,-92', '#a8472c', 8) +
    `<path d="M14,-48 C22,-92 54,-106 96,-92" fill="none" stroke="${GOLD}" stroke-width="8" stroke-dasharray="7 9"/>`,
)
/**
 * The order matters: the fur comes first, the feathers stand on it, and the band runs along the
 * fur's lower edge and hides it. In the middle that edge lies at -29 and the band at -30, so a
 * change to one curve needs the same change to the other.
 */
const fillet = onHead(
  area('M-50,-12 C-48,-44 -30,-54 -16,-55 L-10,-68 L-2,-58 L6,-74 L12,-56 C32,-52 48,-42 50,-12 Q0,-46 -50,-12Z', FUR.light) +
    feathers +
    line('M-49,-16 Q0,-44 49,-16', GOLD, 8) +
    line('M-2,-34 C-14,-48 -20,-34 -10,-32 M2,-34 C14,-48 20,-34 10,-32', '#f0a422', 4.5),
)

/**
 * It lies in the face layer because it has to cover the middle of the mouth, which would be
 * painted over it in the skin layer. One nostril is drawn, and the other is its mirror image.
 */
const snout = onFace(oval(0, 25, 17, 12, '#f58f9c') + both(oval(6, 25, 3.2, 5, '#b8485c')))

/**
 * Animal and demon heads are built on the ordinary actor by layers: ears, horns and manes go
 * behind the head, muzzles over the face, crowns and tufts on top. A shape in the wrong layer is
 * hidden or hides the eyes. As with the other groups, the pieces of a scene are listed from back
 * to front.
 */
export const journey: Scenes = {
  // The five petals of the crown spread out like a fan: for x 40 the petal stands at 42, 30 above
  // the middle of the head, and leans 22 degrees outwards. The list of lifts needs one number for
  // each petal, for a missing one would put NaN into the drawing. The golden band comes last and
  // covers the petals' feet. The big ring of the staff consists of two half arcs, because a single
  // SVG arc cannot close a full circle.
  唐僧: () => [
    place('desert', 122),
    put(horse('#ffffff', '#c9d3ea', '#e8453f'), 132, 356, { scale: 1.22 }),
    actor(
      {
        face: 'closed',
        hair: { style: 'none', colour: '#2f2735', tie: '' },
        wear: [
          behindHead(both(area('M40,-24 H56 L58,40 H44Z', '#c42f3a'))),
          hat(
            each([-40, -20, 0, 20, 40], (x, i) =>
              put(
                area('M-13,0 C-16,-20 -8,-34 0,-44 C8,-34 16,-20 13,0Z', '#e8453f') +
                  line('M-13,0 C-16,-20 -8,-34 0,-44 C8,-34 16,-20 13,0', GOLD, 3.5) +
                  dot(0, -16, 4.5, GOLD),
                x * 1.05,
                -30 - [0, 6, 8, 6, 0][i]!,
                { turn: x * 0.55 },
              ),
            ) + area('M-55,-26 Q0,-48 55,-26 L54,-14 Q0,-36 -54,-14Z', GOLD),
          ),
          prayerBeads('#8a4b2b', 4.4),
        ],
        clothes: {
          ...robe('#e2383f', GOLD, GOLD),
          // The gown is made for the given ground, and the golden seams must follow it. With a
          // ground of 40, the lower seam lies at 22 and the upright one ends at 36, just short of
          // the hem. This key stands after the spread robe and so replaces its skirt.
          skirt: ground =>
            c.gown('#e2383f', GOLD, -10)(ground) + line(`M-22,4 H22 M-26,${ground * 0.55} H26 M0,-8 V${ground - 4}`, GOLD, 2.4),
        },
        pose: 'point',
        hold: pole(
          -92,
          line('M0,-10 m-13,0 a13,13 0 1 0 26,0 a13,13 0 1 0 -26,0', GOLD, 5) +
            line('M0,-36 V8', GOLD, 5) +
            both(line('M14,0 m-5,0 a5,5 0 1 0 10,0 a5,5 0 1 0 -10,0', GOLD, 3)),
        ),
      },
      { x: 380 },
    ),
  ],
  // The whole melons come before him and the cut one after him, so only that one can lie in front.
  // The ear is placed inside the mirrored part, so one set of numbers serves both sides. The
  // rake's teeth hang from its bar: they run from 7 to 24 below the top of the pole, which is 89
  // to 72 above the hand.
  猪八戒: picture => [
    mirrored(place('farm', 126)),
    picture('whole-watermelon', 92, 284, 108),
    picture('whole-watermelon', 182, 300, 86),
    actor(
      {
        skin: PINK,
        face: 'laugh',
        girth: 1.25,
        hair: { style: 'none', colour: '#3f3768', tie: '' },
        wear: [
          behindHead(
            both(
              put(
                area('M0,0 C-8,-30 24,-44 40,-22 C48,-2 30,16 8,14Z', PINK.light) +
                  area('M8,-4 C6,-22 24,-30 32,-16 C36,-4 24,6 12,6Z', '#f58f9c'),
                38,
                -14,
              ),
            ),
          ),
          snout,
          hat(
            dome('#3f4a86', -22, 64) +
              area('M-57,-26 Q0,-44 57,-26 L56,-13 Q0,-32 -56,-13Z', GOLD) +
              area('M0,-58 L9,-46 0,-34 -9,-46Z', '#e8453f'),
          ),
          prayerBeads('#a5612f', 5.4),
        ],
        clothes: {
          torso: '#3f4a86',
          front:
            area('M-12,-51 C-18,-30 -16,-14 0,-12 C16,-14 18,-30 12,-51Z', PINK.light) +
            dot(0, -18, 1.8, '#d9707f') +
            c.band(-11, -5, '#a5612f'),
          sleeve: c.wide('#3a447c'),
          legs: c.trousers('#6a6f96', '#3a2a3a'),
          skirt: c.skirt('#4a569a', 12, -6),
        },
        pose: 'point',
        hold: pole(
          -96,
          box(-34, -8, 68, 13, '#f0a422', 4) + each([-29, -20, -12, -4, 4, 12, 20, 29], x => line(`M${x},7 V24`, STEEL, 5)),
        ),
      },
      { x: 342 },
    ),
    picture('watermelon', 520, 312, 66),
  ],
  // The right-hand monkey is drawn at 0, 0 and flipped inside a group that carries its place;
  // flipping a picture already placed at 506 would throw it out of the scene. The staff's gold
  // ends are 13 wide against 11 for the red, so no red shows at their sides.
  孙悟空: picture => [
    place('mountain', 96),
    cloudBank(284, 322, 1.6, '#fff3c9'),
    picture('monkey', 70, 274, 94),
    picture('peach', 148, 230, 48),
    `<g transform="translate(506 274) scale(-1 1)">${picture('monkey', 0, 0, 94)}</g>`,
    actor(
      {
        skin: FUR,
        face: 'happy',
        hair: { style: 'none', colour: FUR.light, tie: '' },
        wear: [...monkeyHead, fillet],
        clothes: {
          torso: '#ffc233',
          front: c.crossed('#e8453f', '#e8453f'),
          sleeve: c.long('#f7b529', '#e8453f'),
          legs: c.trousers('#e8453f', '#2f2735'),
          // A short, jagged skirt that ignores the ground. The stripes end at 6 at the lowest,
          // above the hem at each of those places, so they do not stick out over the trousers.
          skirt: () =>
            area('M-27,-10 H27 L32,10 L22,6 L12,13 L0,7 L-12,13 L-22,6 L-32,10Z', '#ff9a3d') +
            line('M-18,-6 L-20,4 M-8,-7 L-8,6 M4,-7 L6,6 M16,-6 L20,5', '#5a3320', 3.6),
        },
        pose: 'point',
        hold: `<g>${line('M0,84 V-94', '#e2383f', 11)}${line('M0,84 V62 M0,-94 V-72', GOLD, 13)}${line('M-6,66 H6 M-6,-76 H6', '#d98f1c', 3)}</g>`,
      },
      { x: 284, y: 326 },
    ),
  ],
  // The loops of the bundles reach 66 above their middle, which from 298 is exactly the height of
  // the rail at 232; move one and they no longer hang from it. The oval in the beard has the light
  // skin tone, so it looks like an opening around the mouth and must change with the skin. The
  // pole helper has a head only at its top, so this staff with a blade at both ends is put
  // together here.
  沙和尚: () => [
    place('river', 140),
    line('M60,232 H228', '#8a5a34', 9),
    ...[84, 204].map(x =>
      put(
        line('M-16,-48 L0,-66 L16,-48', '#b58a5a', 4) +
          area('M-34,22 C-42,-20 -30,-44 0,-46 C30,-44 42,-20 34,22 Q0,30 -34,22Z', '#8d65c5') +
          area('M-12,-40 C-22,-56 -8,-58 0,-46 C8,-58 22,-56 12,-40Z', '#7450ab') +
          line('M-20,-26 Q-24,0 -20,14 M16,-28 Q22,-2 18,12', '#7450ab', 3),
        x,
        298,
      ),
    ),
    actor(
      {
        skin: { light: '#dfc0a0', dark: '#b98f6c' },
        hair: { style: 'bald', colour: '#d9552f', tie: '' },
        wear: [
          behindHead(both(area('M30,-46 L50,-54 L50,-38 L66,-34 L58,-20 L72,-8 L60,2 L68,18 L52,26 L30,20Z', '#e8603c'))),
          bearded(
            area(
              'M-50,8 C-44,20 -32,20 -20,21 C-10,20 -6,25 0,25 C6,25 10,20 20,21 C32,20 44,20 50,8 L50,34 L42,40 L42,56 L26,54 L18,68 L4,60 L0,72 L-4,60 L-18,68 L-26,54 L-42,56 L-42,40 L-50,34Z',
              '#e8603c',
            ) + oval(0, 32, 13, 9, '#dfc0a0'),
          ),
          onHead(line('M-49,-14 Q0,-42 49,-14', GOLD, 7) + line('M-10,-30 a10,10 0 0 1 20,0', GOLD, 5)),
          prayerBeads('#f4ead6', 6.4),
        ],
        clothes: { ...robe('#7d6a9c', '#4b3f66', '#4b3f66') },
        pose: 'point',
        hold: `<g>${line('M0,66 V-92', WOOD, 7)}${put(area('M-30,-26 C-30,6 30,6 30,-26 C20,-8 -20,-8 -30,-26Z', STEEL), 0, -88)}${area('M-15,62 H15 L18,84 Q0,92 -18,84Z', STEEL)}</g>`,
      },
      { x: 366 },
    ),
  ],
  // The flames burn behind him across the whole width: 580 gives 13 tongues about 45 apart, in
  // turn 96 and 73 high, with a lower yellow row in front. His muzzle covers the mouth of the face
  // below it, so it brings a mouth of its own, and the ring comes last to hang over that.
  牛魔王: () => [
    place('volcano', 104),
    put(flames(580, 96), 0, 362),
    actor(
      {
        skin: { light: '#a9704c', dark: '#7d4c30' },
        face: 'angry',
        girth: 1.35,
        hair: { style: 'none', colour: '#3a2a30', tie: '' },
        wear: [
          behindHead(
            both(
              area('M34,-30 C60,-30 74,-48 66,-82 C96,-60 92,-14 46,-6Z', '#5a5068') +
                area('M66,-82 C78,-74 84,-62 85,-50 L72,-56Z', '#f3e6cf') +
                area('M44,2 C58,-8 78,-6 84,6 C74,20 56,22 44,16Z', '#a9704c') +
                area('M54,4 C62,0 72,0 76,6 C70,12 62,14 54,12Z', '#e2a48c'),
            ),
          ),
          onFace(
            oval(0, 29, 27, 18, '#e2b394') +
              both(oval(10, 22, 4, 3.4, '#7d4c30')) +
              line('M-12,36 Q0,42 12,36', '#3d2123', 3.2) +
              line('M-7,25 C-10,38 10,38 7,25', GOLD, 4),
          ),
          onHead(
            area('M-28,-44 C-20,-66 -6,-56 0,-70 C6,-56 20,-66 28,-44 C18,-30 10,-36 0,-24 C-10,-36 -18,-30 -28,-44Z', '#3a2a30'),
          ),
        ],
        clothes: {
          torso: '#5a5470',
          around: c.band(-14, -6, GOLD) + c.stripes('#4a4460', [-42, -34, -26], 2.4),
          front: dot(0, -30, 9, GOLD) + dot(0, -30, 5, '#e8453f'),
          sleeve: { colour: '#524c68', length: 0.6, width: 18, cuff: GOLD },
          legs: c.trousers('#7b3f3a', '#2f2735'),
          // The jagged hem stays between 8 and 14 whatever the ground, so the trousers show
          // beneath it.
          skirt: () => area('M-28,-8 H28 L32,12 L20,8 L10,14 L0,8 L-10,14 L-20,8 L-32,12Z', '#4a4460'),
          cape: '#d9412f',
        },
        pose: 'point',
        hold: `<g>${line('M0,82 V-92', '#4a4a5e', 13)}${line('M0,82 V58 M0,-92 V-68 M0,-20 V-12 M0,12 V20', GOLD, 14)}</g>`,
      },
      { x: 268, y: 334, size: 1.36 },
    ),
  ],
  // A width of 190 gives four tongues, 150 and 114 high in turn, which stay at the left edge. Each
  // gust starts 70 to the right of its x and runs left towards the fire, ending in a curl, so x
  // marks the end of the wind and not its start. The leaf of the fan is painted over the top of
  // the handle, and the veins over the leaf.
  铁扇公主: () => [
    place('volcano', 104),
    put(flames(190, 150), 0, 362),
    ...(
      [
        [196, 150],
        [176, 206],
        [204, 262],
      ] as const
    ).map(([x, y]) =>
      line(`M${x + 70},${y} C${x + 40},${y - 18} ${x + 20},${y + 14} ${x},${y - 2} c-14,-8 -16,-26 0,-24`, '#ffffff', 7),
    ),
    actor(
      {
        who: 'goddess',
        build: 'child',
        face: 'smirk',
        hair: { style: 'bun', colour: '#2f2735', tie: GOLD },
        wear: [
          behindHead(area('M-52,-12 C-62,20 -58,44 -52,62 H52 C58,44 62,20 52,-12Z', '#2f2735')),
          onHead(
            both(line('M12,-62 L44,-78', GOLD, 4) + dot(46, -79, 5, '#e8453f')) +
              area('M-18,-52 L-20,-64 L-8,-58 L0,-70 L8,-58 L20,-64 L18,-52 Q0,-58 -18,-52Z', GOLD),
          ),
        ],
        clothes: { ...robe('#c0426a', '#ffd1a6', '#6d2f5a'), cape: '#8c3468' },
        pose: 'point',
        hold: `<g>${line('M0,26 V-20', '#8a5a34', 7)}${area('M0,-14 C-46,-22 -62,-78 -34,-128 C-20,-150 20,-150 34,-128 C62,-78 46,-22 0,-14Z', '#43b45c')}${line('M0,-16 V-136 M0,-36 L-34,-62 M0,-36 L34,-62 M0,-64 L-38,-92 M0,-64 L38,-92 M0,-92 L-28,-118 M0,-92 L28,-118', '#2c8f45', 4.5)}</g>`,
      },
      { x: 356 },
    ),
  ],
  // The beard's upper edge follows the lower edge of the muzzle: both lie at 42 in the middle and
  // near 36 at 22 to the side. If the muzzle changes its size or place, the beard has to follow or
  // a gap opens. The mouth is drawn on the muzzle because the one of the face lies beneath it.
  东海龙王: picture => [
    place('underwater', 126),
    picture('crab', 92, 292, 104),
    picture('shrimp', 504, 282, 96),
    line('M136,236 V350 M128,244 L136,220 L144,244', '#f0a422', 6),
    line('M452,236 V350 M444,244 L452,220 L460,244', '#f0a422', 6),
    actor(
      {
        skin: { light: '#5fc7a4', dark: '#37937a' },
        face: 'smile',
        hair: { style: 'none', colour: '#1f6f5c', tie: '' },
        wear: [
          behindHead(
            both(
              line('M26,-40 C30,-66 44,-74 52,-92 M38,-70 C50,-70 60,-72 66,-80', '#f0b63c', 8) +
                area('M44,-14 L72,-24 L60,-6 L78,2 L60,10 L72,26 L44,24Z', '#f2815b'),
            ),
          ),
          onFace(
            oval(0, 26, 28, 16, '#a7e3c6') +
              both(dot(10, 20, 3.4, '#1f6f5c')) +
              line('M-18,31 Q0,41 18,31', '#1f4f47', 3.2) +
              both(line('M22,24 C44,22 46,44 64,40 C72,38 72,28 66,28', '#f0b63c', 4.5)),
          ),
          bearded(area('M-22,36 C-20,62 -8,66 0,84 C8,66 20,62 22,36 Q0,48 -22,36Z', '#f4f4fc')),
          onHead(
            area('M-34,-38 L-36,-62 L-18,-52 L0,-70 L18,-52 L36,-62 L34,-38 Q0,-50 -34,-38Z', GOLD) + dot(0, -52, 5, '#e8453f'),
          ),
        ],
        clothes: { ...robe('#5a62c4', GOLD, GOLD), cape: '#8a4bb0' },
        pose: 'hips',
      },
      { x: 292 },
    ),
  ],
  // The layers hide the joints. The roof reaches down to y 112 and comes after the pillars, whose
  // tops begin at 94; the two side clouds cover the pillars' feet at 320. The last cloud must stay
  // behind the emperor in the list: it rises to about 294 and swallows his feet at 334, so he
  // seems to stand in it.
  玉皇大帝: () => [
    place('sky', 120),
    ...[110, 470].map(x =>
      put(
        box(-19, -190, 38, 220, '#e2624f', 4) +
          box(-27, -196, 54, 16, GOLD, 4) +
          line('M-19,-120 C-4,-132 4,-92 19,-104 M-19,-60 C-4,-72 4,-32 19,-44', GOLD, 7),
        x,
        290,
      ),
    ),
    area('M44,96 Q70,84 84,52 H496 Q510,84 536,96 L528,112 H52Z', '#3fae8f'),
    line('M84,50 H496', '#2c8f74', 10),
    cloudBank(90, 322, 1.15),
    cloudBank(500, 326, 1.1),
    actor(
      {
        who: 'emperor',
        build: 'child',
        face: 'smile',
        wear: ['emperorHat', 'moustache', onSkin(area('M-8,39 Q0,44 8,39 C9,54 5,64 0,70 C-5,64 -9,54 -8,39Z', '#4a2f2a'))],
        pose: 'hold',
        hold: `<g>${area('M-8,30 V-10 Q0,-20 8,-10 V30Z', '#d8f7ea')}${line('M0,26 V-6', '#7fd3b5', 3)}</g>`,
      },
      { x: 290, y: 334, size: 1.36 },
    ),
    cloudBank(290, 372, 1.3),
  ],
}
