/** Figures from the Arabian nights and famous novels, dressed as the first editions tell and draw them. */
import * as c from '../../people/clothes/cloth.ts'
import { dress } from '../../people/clothes/patterns.ts'
import { hat } from '../../people/hats.ts'
import { area, both, box, dot, each, line, oval, put } from '../../svg.ts'
import { darker } from '../../ui/shade.ts'
import { actor, place, type Scenes } from './compose.ts'
import { bearded, behindHead, GOLD, horse, onFace, onSkin, pole, STEEL, WOOD } from './gear.ts'

const lamp =
  area('M-40,-6 C-64,-14 -72,-30 -86,-30 C-80,-14 -70,8 -34,14 Q0,26 30,12 C44,4 44,-8 30,-12 H-20Z', GOLD) +
  area('M-14,-12 C-12,-28 12,-28 16,-12Z', '#f0a422') +
  dot(1, -28, 5, GOLD) +
  line('M32,-8 C58,-22 62,10 30,12', '#f0a422', 6) +
  area('M-18,16 H18 L26,28 H-26Z', '#f0a422')

const WHITE_FUR = { light: '#ffffff', dark: '#d5d9ea' }
const rabbitHead = [
  behindHead(
    both(
      put(
        area('M-13,0 C-20,-40 -12,-84 0,-90 C12,-84 20,-40 13,0Z', '#ffffff') +
          area('M-6,-8 C-10,-40 -6,-70 0,-76 C6,-70 10,-40 6,-8Z', '#ffb9c4'),
        22,
        -34,
        { turn: 10 },
      ),
    ),
  ),
  onFace(
    area('M-6,17 H6 L0,24Z', '#f2697c') + line('M-24,24 L-46,20 M-24,30 L-46,33 M24,24 L46,20 M24,30 L46,33', '#b9bfd6', 2.2),
  ),
]

const cap = (colour: string) =>
  area('M-54,-20 C-58,-50 -34,-68 0,-68 C34,-68 58,-50 54,-20 Q0,-40 -54,-20Z', colour) +
  line('M0,-66 V-34 M-28,-62 C-36,-50 -38,-40 -38,-30 M28,-62 C36,-50 38,-40 38,-30 M-50,-44 Q0,-60 50,-44', darker(colour), 2.4)

export const novels: Scenes = {
  阿拉丁: picture => [
    place('cave', 120),
    area('M0,356 V330 Q60,280 130,310 Q180,290 220,340 V356Z', GOLD) +
      each(
        [
          [30, 332],
          [76, 314],
          [120, 330],
          [168, 326],
        ],
        ([x, y]) => dot(x, y, 9, '#f0a422'),
      ),
    picture('gem-stone', 92, 296, 46),
    picture('crown', 40, 302, 50),
    area('M452,238 C420,214 440,180 410,160 C380,130 400,70 452,70 C520,70 540,130 520,170 C500,210 482,200 470,240Z', '#a78be6'),
    actor(
      {
        skin: { light: '#c7b2f6', dark: '#957bd6' },
        face: 'laugh',
        hair: { style: 'topKnot', colour: '#4a3577', tie: GOLD },
        wear: ['goatee'],
        clothes: {
          torso: '#a78be6',
          front: c.neckline('#c7b2f6', -26, 14) + c.band(-12, -4, GOLD),
          sleeve: { colour: '#a78be6', length: 0, width: 14 },
          legs: { colour: '#a78be6', length: 0, shoe: 'tail' },
        },
        pose: 'hug',
      },
      { x: 450, y: 234, size: 1.16 },
    ),
    area(
      'M420,196 C470,180 500,200 488,224 C476,246 440,236 428,262 C420,280 410,286 396,288 C404,262 424,256 420,236 C416,222 410,208 420,196Z',
      '#a78be6',
    ),
    actor(
      {
        skin: { light: '#e9b48c', dark: '#c98a62' },
        face: 'surprised',
        hair: { style: 'buzz', colour: '#2f2735', tie: '' },
        wear: [
          hat(
            area('M-58,-28 C-64,-58 -30,-72 0,-72 C30,-72 64,-58 58,-28 C54,-8 -54,-8 -58,-28Z', '#f4f0ff') +
              line('M-54,-26 C-28,-34 10,-50 38,-64 M-44,-56 C-14,-58 30,-42 56,-24', '#cfc4ea', 4.5) +
              area('M0,-70 C-10,-84 -4,-98 6,-102 C12,-92 10,-78 4,-68Z', '#35aef0') +
              dot(0, -54, 7, '#e8453f'),
          ),
        ],
        clothes: {
          torso: '#e9b48c',
          front: both(area('M6,-51 L12,0 H22 Q27,0 27,-5 L25,-38 C25,-46 21,-50 13,-51Z', '#c9434f')) + c.band(-10, -2, GOLD),
          sleeve: c.short('#c9434f'),
          legs: { ...c.trousers('#fff6e6', '#c9434f'), width: 24 },
        },
        pose: 'point',
        hold: `<g>${put(lamp, 20, -10, { scale: [-0.62, 0.62] })}</g>`,
      },
      { x: 262 },
    ),
  ],
  爱丽丝: () => [
    place('forest', 128),
    put(
      area('M-22,0 C-16,-40 -18,-60 -14,-80 H14 C18,-60 16,-40 22,0Z', '#fff3dc') +
        area('M-76,-72 C-70,-130 70,-130 76,-72 Q0,-56 -76,-72Z', '#e8453f') +
        dot(-34, -92, 11, '#ffffff') +
        dot(10, -106, 13, '#ffffff') +
        dot(46, -86, 9, '#ffffff'),
      78,
      326,
      { scale: 1.15 },
    ),
    put(
      box(-17, -40, 34, 46, '#9fdcf5', 8) +
        box(-8, -56, 16, 18, '#9fdcf5', 3) +
        box(-9, -64, 18, 12, '#a9744f', 3) +
        area('M-17,-20 H17 V0 Q17,6 10,6 H-10 Q-17,6 -17,0Z', '#f58fb6'),
      186,
      330,
      { scale: 1.1 },
    ),
    actor(
      {
        skin: WHITE_FUR,
        face: 'worried',
        hair: { style: 'none', colour: '#b9bfd6', tie: '' },
        wear: rabbitHead,
        clothes: {
          torso: '#ffffff',
          front:
            both(area('M5,-51 L8,0 H22 Q27,0 27,-5 L25,-38 C25,-46 21,-50 13,-51Z', '#c9543f')) +
            c.buttons([-30, -20, -10], GOLD),
          sleeve: c.long('#8fa3d0'),
          legs: c.trousers('#ffffff', '#e4e7f4'),
        },
        pose: 'point',
        hold: `<g>${line('M0,2 V14', GOLD, 4)}${dot(0, 32, 21, '#d98f1c')}${dot(0, 32, 17, '#ffffff')}${line('M0,32 V21 M0,32 L8,36', '#3d2123', 3)}</g>`,
      },
      { x: 470, y: 336, size: 1.02 },
    ),
    actor(
      {
        who: 'girl',
        face: 'surprised',
        hair: { style: 'long', colour: '#f3b63c', tie: '#2f2735' },
        clothes: {
          ...dress('#ffd24a', '', 15),
          around: area('M-15,-40 H15 L17,0 H-17Z', '#ffffff'),
          skirt: () => c.skirt('#ffd24a', 17, -14)() + area('M-17,-14 H17 L22,12 Q0,15 -22,12Z', '#ffffff'),
          legs: c.socks('#ffffff', '#2f2735'),
        },
        pose: 'hug',
      },
      { x: 300 },
    ),
  ],
  鲁滨逊: picture => [
    place('beach', 120),
    picture('palm-tree', 84, 200, 230),
    put(
      area('M-11,0 C-14,-22 -10,-34 0,-34 C12,-34 12,-18 8,-8 C6,0 10,10 6,16 C0,22 -10,14 -11,0Z', '#d2a662') +
        each([-9, -2, 5, 11], (x, i) => dot(x, -42 + i * 3.4, 4.6 - i * 0.6, '#d2a662')),
      214,
      316,
      { turn: 30, scale: 1.2 },
    ),
    actor(
      {
        skin: { light: '#f0b98c', dark: '#c98a5c' },
        face: 'happy',
        hair: { style: 'messy', colour: '#8a4b2b', tie: '' },
        wear: [
          bearded(
            area(
              'M-50,6 C-44,18 -32,20 -20,20 C-10,19 -6,24 0,24 C6,24 10,19 20,20 C32,20 44,18 50,6 L54,30 L42,38 L42,56 L28,54 L18,70 L4,62 L-8,72 L-18,60 L-32,62 L-36,46 L-50,40Z',
              '#8a4b2b',
            ) + oval(0, 32, 14, 9.5, '#f0b98c'),
          ),
          hat(
            area('M-44,-28 L-14,-104 Q0,-112 12,-104 L44,-28Z', '#c99a5e') +
              line('M-22,-50 l-4,10 M-6,-70 l-4,10 M8,-50 l-3,10 M20,-58 l-2,10 M-10,-92 l-3,9', '#8f6636', 3.4) +
              area(
                'M-58,-30 L-50,-42 L-38,-36 L-26,-46 L-12,-38 L0,-48 L12,-38 L26,-46 L38,-36 L50,-42 L58,-30 L56,-12 Q0,-34 -56,-12Z',
                '#a9783f',
              ),
          ),
        ],
        clothes: {
          torso: '#c99a5e',
          around: c.belt('#6b4a30', GOLD, -12) + line('M-14,-40 l-3,9 M4,-34 l-3,9 M16,-42 l-2,9 M-6,-26 l-3,8', '#8f6636', 3),
          sleeve: c.short('#bb8c50'),
          legs: c.shorts('#a9783f', 'none'),
          skirt: () => area('M-27,-6 H27 L31,8 L24,4 L18,13 L9,5 L0,14 L-9,5 L-18,13 L-24,4 L-31,8Z', '#c99a5e'),
        },
        pose: 'point',
        hold: `<g>${line('M0,74 V-70', WOOD, 6)}${area('M-88,-42 Q-58,-96 0,-104 Q58,-96 88,-42 L72,-34 L60,-46 L46,-32 L30,-46 L14,-32 L0,-46 L-14,-32 L-30,-46 L-46,-32 L-60,-46 L-72,-34Z', '#b58a52')}${line('M-40,-72 l-4,12 M-14,-84 l-3,12 M14,-78 l2,12 M42,-70 l5,12', '#8f6636', 4)}</g>`,
      },
      { x: 338, size: 1.3 },
    ),
    picture('parrot', 236, 214, 78),
  ],
  福尔摩斯: () => [
    place('street', 118),
    area('M0,0 H580 V356 H0Z', '#dfe3ee', 0.35),
    ...(
      [
        [60, 322, 70],
        [126, 300, 66],
        [192, 326, 74],
      ] as const
    ).map(([x, y, turn]) =>
      put(area('M-9,16 C-13,0 -10,-24 0,-24 C10,-24 13,0 9,16Z', '#6b6f86') + box(-8, 20, 16, 12, '#6b6f86', 5), x, y, {
        turn,
      }),
    ),
    actor(
      {
        face: 'smirk',
        hair: { style: 'buzz', colour: '#4a2f2a', tie: '' },
        wear: [
          hat(
            cap('#b98a5a') +
              area('M-54,-24 C-74,-22 -80,-8 -70,-4 C-58,-12 -48,-14 -40,-18Z', '#8f6636') +
              area('M54,-24 C74,-22 80,-8 70,-4 C58,-12 48,-14 40,-18Z', '#8f6636') +
              area('M-38,-58 Q-42,-34 -30,-24 L30,-24 Q42,-34 38,-58 Q0,-72 -38,-58Z', '#c99a68') +
              line('M-20,-62 V-28 M0,-66 V-28 M20,-62 V-28 M-38,-46 Q0,-56 38,-46', '#a9783f', 2.2) +
              line('M0,-66 C-14,-82 -18,-66 0,-66 C14,-82 18,-66 0,-66', '#6b4a30', 4.5),
          ),
        ],
        clothes: {
          torso: '#8f6d4a',
          front:
            c.neckline('#ffffff', -36) +
            c.buttons([-16, -6], GOLD) +
            area('M-13,-51 C-30,-46 -34,-30 -34,-18 Q0,-8 34,-18 C34,-30 30,-46 13,-51 L0,-34Z', '#a9835a') +
            line('M-22,-44 L-26,-18 M22,-44 L26,-18 M-10,-38 L-11,-14 M10,-38 L11,-14', '#8f6d4a', 2),
          sleeve: c.long('#8f6d4a'),
          legs: c.trousers('#5a5672', '#2f2735'),
          skirt: c.skirt('#8f6d4a', 16, -10),
          cape: '#7a5a3a',
        },
        pose: 'point',
        hold: `<g>${line('M0,14 L8,-24', '#6b4a30', 9)}${dot(18, -60, 40, '#d98f1c')}${dot(18, -60, 32, '#dff3fb')}${oval(18, -58, 15, 20, '#3d2123')}${dot(12, -67, 7, '#ffffff')}${line('M-2,-92 Q18,-104 40,-90', '#4a2f2a', 5)}</g>`,
      },
      { x: 360 },
    ),
    // The detective's pipe blows soap bubbles.
    put(line('M0,0 C-14,4 -22,10 -30,10', '#6b4a30', 6) + area('M-48,-6 H-26 L-28,14 Q-37,22 -46,14Z', '#8a4b2b'), 352, 212),
    ...[
      [308, 184, 12],
      [286, 152, 17],
      [252, 116, 22],
    ].map(
      ([x, y, size]) =>
        `<circle cx="${x}" cy="${y}" r="${size}" fill="#e6f7ff" fill-opacity="0.7" stroke="#8fc6e6" stroke-width="3"/>`,
    ),
  ],
  堂吉诃德: picture => [
    place('field', 118),
    picture('windmill', 96, 176, 210),
    picture('windmill', 206, 214, 110),
    put(horse('#d9c3a0', '#a98a62', '#c9543f'), 330, 372, { scale: 0.98 }),
    actor(
      {
        face: 'shout',
        hair: { style: 'buzz', colour: '#8a8290', tie: '' },
        wear: [
          onSkin(area('M0,25 C-10,18 -24,24 -36,12 C-32,32 -10,36 0,30 C10,36 32,32 36,12 C24,24 10,18 0,25Z', '#8a8290')),
          onSkin(area('M-8,40 Q0,44 8,40 C8,58 4,72 0,80 C-4,72 -8,58 -8,40Z', '#8a8290')),
          hat(
            area('M-46,-30 C-50,-66 -24,-84 0,-84 C24,-84 50,-66 46,-30Z', '#c3cfe0') +
              area('M-6,-82 C-4,-104 4,-104 6,-82 L5,-34 H-5Z', '#95a4bb') +
              area('M-78,-44 Q-40,-28 0,-42 Q40,-28 78,-44 Q62,-12 46,-16 Q0,-34 -46,-16 Q-62,-12 -78,-44Z', '#95a4bb') +
              line('M-30,-50 Q-26,-66 -16,-72', '#ffffff', 5.5),
          ),
        ],
        clothes: {
          torso: STEEL,
          around: c.stripes('#97a5bb', [-40, -31, -22], 2.2) + c.band(-10, -4, '#8a5a34'),
          front: '',
          sleeve: { colour: '#a9b6ca', length: 0.8, width: 16 },
          legs: c.trousers('#a9b6ca', '#6b7488'),
        },
        pose: 'point',
        hold: pole(-106, area('M0,-34 L9,0 H-9Z', STEEL) + area('M0,8 L46,18 L0,34Z', '#e8453f'), WOOD, 7),
      },
      { x: 436, size: 1.34 },
    ),
  ],
}
