/** Gods, fairies and scholars of old Chinese tales. */
import * as c from '../../people/clothes/cloth.ts'
import { robe } from '../../people/clothes/patterns.ts'
import { hat } from '../../people/hats.ts'
import { area, both, box, dot, each, line, oval, put } from '../../svg.ts'
import { actor, dyed, hills, place, type Scenes } from './compose.ts'
import { cloudBank, GOLD, onHead, onTorso, ribbon, STEEL, WOOD } from './gear.ts'

const RAVEN = '#2f2735'
const stars = (...places: readonly (readonly [x: number, y: number])[]) =>
  each(places, ([x, y], i) => dot(x, y, 2.5 + (i % 3), '#fff3c4'))

const wheel = (x: number) =>
  put(
    area(
      'M-30,8 C-46,-14 -30,-30 -34,-44 C-22,-38 -18,-32 -14,-26 C-12,-40 -2,-44 2,-52 C10,-42 12,-34 14,-26 C20,-34 28,-36 32,-44 C32,-28 46,-12 30,8 C18,26 -18,26 -30,8Z',
      '#ff8a2e',
    ) +
      dot(0, -2, 22, '#ffd23f') +
      dot(0, -2, 16, '#e8453f') +
      line('M0,-15 V11 M-13,-2 H13 M-9,-11 L9,7 M9,-11 L-9,7', '#ffd23f', 3.4) +
      dot(0, -2, 5, '#ffd23f'),
    x,
    0,
  )

const sun = (x: number, y: number, size: number) =>
  put(
    Array.from({ length: 10 }, (_, i) => put(area('M-6,-24 L0,-37 L6,-24Z', '#ff9430'), 0, 0, { turn: i * 36 })).join('') +
      dot(0, 0, 26, '#ffb52e') +
      dot(0, 0, 21, '#ffd84a') +
      both(oval(8, -3, 3, 4, '#3d2123') + oval(13, 5, 4, 2.6, '#ff8f5e')) +
      oval(0, 9, 4, 5, '#990838'),
    x,
    y,
    { scale: size },
  )

export const myths: Scenes = {
  哪吒: picture => [
    place('sea', 118),
    picture('dragon-face', 84, 268, 128),
    put(ribbon('#f4455f'), 316, 306, { scale: [1.7, 1.4] }),
    put(wheel(-26) + wheel(28), 316, 320, { scale: 1.06 }),
    actor(
      {
        who: 'yuanyuan',
        girl: false,
        face: 'happy',
        hair: { style: 'buns', colour: RAVEN, tie: '#e8453f' },
        wear: [
          onHead(area('M0,-18 C5,-11 5,-5 0,-1 C-5,-5 -5,-11 0,-18Z', '#e8453f')),
          onTorso(
            `<ellipse cx="0" cy="-26" rx="34" ry="17" fill="none" stroke="#d98f1c" stroke-width="8" transform="rotate(-18 0 -26)"/><ellipse cx="0" cy="-26" rx="34" ry="17" fill="none" stroke="${GOLD}" stroke-width="5" transform="rotate(-18 0 -26)"/>`,
          ),
        ],
        clothes: {
          torso: '#ffd2b8',
          around: area('M-16,-51 H16 L24,-12 Q0,2 -24,-12Z', '#e8453f') + c.lower(-11, '#4fb47a'),
          front: line('M-16,-50 Q0,-38 16,-50', GOLD, 3),
          sleeve: c.bareArms,
          legs: c.shorts('#fff6e6', 'none'),
          skirt: () =>
            each([-20, -7, 7, 20], (x, i) =>
              put(area('M-10,-6 H10 C10,8 4,14 0,18 C-4,14 -10,8 -10,-6Z', i % 2 ? '#4fb47a' : '#6fc98c'), x, -4),
            ),
        },
        pose: 'point',
        hold: `<g>${line('M0,66 V-66', '#c9452f', 6.5)}${area('M0,-112 C12,-92 10,-78 5,-66 H-5 C-10,-78 -12,-92 0,-112Z', STEEL)}${area('M-12,-66 H12 C14,-52 6,-54 8,-42 C0,-50 0,-44 -6,-40 C-4,-52 -14,-52 -12,-66Z', '#ff8a2e')}</g>`,
      },
      { x: 316, y: 302, size: 1.3 },
    ),
  ],
  嫦娥: picture => [
    area('M0,0 H580 V356 H0Z', '#3d4a8c') + area('M0,190 Q150,130 300,190 T580,170 V356 H0Z', '#465397'),
    stars([60, 60], [130, 130], [44, 190], [508, 56], [470, 150], [548, 210], [180, 40]),
    dot(296, 172, 166, '#ffe08a') +
      dot(296, 172, 152, '#fff0b8') +
      dot(222, 96, 20, '#ffe69c') +
      dot(386, 130, 15, '#ffe69c') +
      dot(208, 214, 14, '#ffe69c') +
      dot(376, 236, 22, '#ffe69c'),
    cloudBank(80, 322, 1.1, '#aab4ea'),
    cloudBank(504, 326, 1.15, '#aab4ea'),
    put(ribbon('#f79ac0'), 296, 332, { scale: [1.8, 1.4] }),
    actor(
      {
        who: 'moongoddess',
        build: 'child',
        hair: { style: 'loops', colour: RAVEN, tie: GOLD },
        pose: 'hold',
        hold: '<g/>',
      },
      { x: 296, y: 334 },
    ),
    picture('rabbit', 296, 246, 82),
    ...[262, 326].map(x => dot(x, 272, 11, '#efb091') + dot(x, 272, 9, '#ffd2b8')),
    cloudBank(330, 378, 1.2, '#c3cbf5'),
  ],
  后羿: () => [
    hills({ sky: '#ffe2b0', far: '#fbc98a', middle: '#f6b876', near: '#eda766', front: '#dd9153' }),
    line('M40,330 l24,-10 l20,12 l26,-8 M380,322 l26,10 l22,-12 l30,8', '#b9703a', 5),
    ...(
      [
        [258, 52],
        [340, 40],
        [424, 44],
        [510, 56],
        [296, 122],
        [462, 118],
        [540, 136],
        [360, 190],
        [452, 198],
      ] as const
    ).map(([x, y]) => sun(x, y, 0.96)),
    put(
      area(
        'M0,-46 L10,-18 L36,-32 L20,-6 L48,4 L20,12 L32,38 L8,22 L-2,50 L-12,22 L-38,34 L-22,10 L-48,0 L-20,-8 L-32,-34 L-10,-20Z',
        '#ff8a2e',
      ) + dot(0, 2, 19, '#fff3b0'),
      378,
      112,
    ),
    put(
      line('M-52,0 H14', '#7a4a35', 5) + area('M14,-9 L32,0 L14,9Z', STEEL) + area('M-46,0 L-58,-9 L-52,0 L-58,9Z', '#e8453f'),
      366,
      122,
      { turn: -34 },
    ),
    actor(
      {
        skin: { light: '#f0b98c', dark: '#c98a5c' },
        face: 'shout',
        hair: { style: 'topKnot', colour: RAVEN, tie: '#e8453f' },
        wear: ['redBand'],
        clothes: {
          torso: '#d9622f',
          front: c.crossed('#ffd9a0', '#5a3a2c') + c.band(-15, -8, '#5a3a2c'),
          sleeve: c.short('#cc5a2a'),
          legs: c.trousers('#7a4a35', '#3a2a30'),
          skirt: c.skirt('#d9622f', 8, -9),
        },
        pose: 'fight',
        hold: `<g transform="rotate(-24)">${line('M-8,-62 C34,-40 34,40 -8,62', '#8a3f2a', 8)}${line('M-8,-62 L-46,4 L-8,62', '#fff6e0', 2.6)}${line('M-46,4 L34,0', '#7a4a35', 4)}${area('M32,-7 L46,0 L32,7Z', STEEL)}</g>`,
      },
      { x: 130 },
    ),
  ],
  牛郎织女: picture => [
    area('M0,0 H580 V356 H0Z', '#3a4787') + area('M-20,250 C160,120 380,180 600,20 V120 C400,260 200,220 -20,340Z', '#5765ad'),
    stars([50, 50], [120, 100], [210, 46], [300, 80], [520, 170], [460, 90], [90, 190], [500, 230]),
    put(area('M4,-34 C-34,-28 -34,28 4,34 C-16,18 -16,-18 4,-34Z', '#ffe9a0'), 300, 54, { turn: -20, scale: 0.9 }),
    picture('ox', 78, 222, 128),
    ...Array.from({ length: 9 }, (_, i) =>
      dyed(
        picture('blackbird', 36 + i * 64, 352 - 56 * Math.sin(((i + 0.5) / 9) * Math.PI), 74),
        '#503581 #2f2b4a #7969b0 #ffffff #9787cd #7fb2e6',
      ),
    ),
    actor(
      {
        face: 'happy',
        skin: { light: '#f5c49c', dark: '#dc9c73' },
        hair: { style: 'topKnot', colour: '#4a2f2a', tie: '#3f8fd0' },
        clothes: 'villager',
        pose: 'hug',
      },
      { x: 208, y: 296, size: 1.22 },
    ),
    actor(
      {
        who: 'goddess',
        build: 'child',
        face: 'happy',
        hair: { style: 'loops', colour: RAVEN, tie: '#f4687d' },
        wear: [],
        pose: 'hug',
      },
      { x: 376, y: 296, size: 1.22 },
    ),
    picture('red-heart', 292, 130, 40),
  ],
  白娘子: picture => [
    place('river', 150),
    put(
      each(
        [0, 1, 2, 3, 4],
        i =>
          box(-38 + i * 5, -44 * (i + 1), 76 - i * 10, 44, '#f6dcb4') +
          box(-8, -44 * (i + 1) + 14, 16, 24, '#b9805a', 8) +
          area(
            `M${-56 + i * 5},${-44 * i - 40} L${-34 + i * 5},${-44 * i - 56} H${34 - i * 5} L${56 - i * 5},${-44 * i - 40}Z`,
            '#b5573f',
          ),
      ) + line('M0,-230 V-258', GOLD, 7),
      98,
      250,
      { scale: 0.94 },
    ),
    dyed(picture('snake', 196, 290, 118), '#00d26a #ffffff #fcd53f #dbe3f4 #1c1c1c #3d2123'),
    actor(
      {
        who: 'goddess',
        build: 'child',
        hair: { style: 'halfUp', colour: RAVEN, tie: '#ffffff' },
        wear: [
          onHead(
            area('M-20,-50 L-22,-64 L-9,-58 L0,-72 L9,-58 L22,-64 L20,-50 Q0,-57 -20,-50Z', '#dfe8fb') +
              dot(0, -60, 4, '#7fb2e6'),
          ),
        ],
        clothes: robe('#ffffff', '#a9c4ee', '#a9c4ee'),
        pose: 'point',
        hold: `<g>${line('M0,20 V-104', WOOD, 6)}${area('M-96,-66 Q-60,-126 0,-132 Q60,-126 96,-66 Q72,-78 48,-66 Q24,-78 0,-66 Q-24,-78 -48,-66 Q-72,-78 -96,-66Z', '#f2a24a')}${line('M0,-130 Q-44,-104 -48,-68 M0,-130 Q44,-104 48,-68 M0,-130 V-68', '#c9742a', 3)}</g>`,
      },
      { x: 372 },
    ),
  ],
  东郭先生: picture => [
    place('forest', 128),
    picture('wolf-angry', 178, 196, 190),
    area('M92,356 C60,300 84,244 120,234 H236 C272,244 296,300 264,356Z', '#c99a5e') +
      area('M110,250 C96,236 100,222 116,226 Q178,244 240,226 C256,222 260,236 246,250 Q178,270 110,250Z', '#a97a42') +
      line('M116,282 C106,306 108,330 114,350 M240,284 C250,306 248,330 242,350', '#a97a42', 4) +
      put(box(-24, -24, 48, 48, '#8fb0d0', 5) + line('M-24,-24 H24 V24 H-24Z', '#fff6e6', 2.4), 178, 316, { turn: 8 }),
    actor(
      {
        face: 'shock',
        hair: { style: 'buzz', colour: '#5a4a4a', tie: '' },
        wear: [
          'goatee',
          hat(
            area('M-38,-30 L-42,-86 H42 L38,-30 Q0,-44 -38,-30Z', '#3f4a66') +
              area('M-56,-26 Q0,-46 56,-26 L55,-13 Q0,-33 -55,-13Z', '#2f3750') +
              line('M-14,-40 V-84 M14,-40 V-84', '#5a6788', 4),
          ),
        ],
        clothes: robe('#a9b98a', '#f4f0e2', '#6f7f52'),
        pose: 'shrug',
      },
      { x: 416 },
    ),
  ],
}
