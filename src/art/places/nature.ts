/** Places out of doors. */
import { area, at, box, bush, cloud, dot, each, faded, flower, ground, line, oval, pine, steps, tree, tuft } from './kit.ts'

/**
 * Painted from back to front. The hills end flat at 260 and 270, and the strip from 260 to 290
 * closes the space between them and the front meadow, whose wavy edge dips to nearly 290. A
 * shorter strip would let the sky show through there.
 */
const meadow = () =>
  ground('#dff4fe') +
  cloud(76, 82, 1.1) +
  cloud(264, 104, 0.88) +
  area('M0 194Q60 180 130 198L200 260H0Z', '#d3efbd') +
  area('M98 262C106 196 210 164 340 178V270H98Z', '#c8eaae') +
  tree(292, 236, 1.08, '#a3d48d') +
  box(0, 260, 340, 30, '#bfe6a2') +
  area('M0 282C120 252 180 314 340 278V380H0Z', '#b3df93') +
  tuft(96, 318) +
  tuft(236, 308) +
  each(
    [
      [30, 330, '#fff'],
      [66, 358, '#ffd8df'],
      [120, 336, '#fff3b0'],
      [206, 362, '#fff'],
      [262, 328, '#ffd8df'],
      [310, 352, '#fff3b0'],
    ],
    ([x, y, colour]) => flower(x, y, colour),
  )

/**
 * The far pines get one colour for leaves and trunk, so they read as pale silhouettes, and the
 * strip from 196 hides their feet. For the two middle pines undefined keeps pine's own leaf colour
 * while still passing the trunk. The path widens from 18 at its far end to 114 at the lower edge,
 * which gives the depth.
 */
const forest = (path = '#efdcb4', trunk = '#caa987') =>
  ground('#e6f6df') +
  each(
    [
      [40, 216, 1.1],
      [92, 214, 0.86],
      [150, 216, 1],
      [204, 214, 0.8],
      [252, 216, 1.16],
    ],
    ([x, y, size]) => pine(x, y, size, '#cdeac6', '#cdeac6'),
  ) +
  box(0, 196, 340, 30, '#cdeac6') +
  area('M0 224Q170 200 340 222V270H0Z', '#c4e6ae') +
  pine(8, 250, 1.5, '#a6d3a0', trunk) +
  pine(334, 250, 1.58, '#a6d3a0', trunk) +
  pine(64, 244, 0.98, undefined, trunk) +
  pine(280, 244, 0.94, undefined, trunk) +
  area('M0 252Q90 236 180 250T340 244V380H0Z', '#b6dc9c') +
  area('M178 246Q190 242 196 248Q180 272 200 296Q214 320 218 380H104Q140 344 164 312Q184 286 172 262Q172 250 178 246Z', path) +
  oval(38, 312, 26, 11, '#a3cf8b') +
  oval(302, 326, 30, 12, '#a3cf8b')

/**
 * Reuses the day picture with another path and trunk colour, then lays a blue sheet over it that
 * lets 40 percent of the colours through. Moon and stars must come after the sheet, or they would
 * be dimmed too.
 */
const forestNight = () =>
  forest('#dcecc8', '#9cc796') +
  faded(0.6, box(0, 0, 340, 380, '#33458f')) +
  dot(270, 92, 22, '#ffeaa7') +
  each(
    [
      [60, 90],
      [110, 76],
      [190, 98],
      [150, 82],
    ],
    ([x, y]) => dot(x, y, 2, '#fff3c4'),
  )

/**
 * The pale band along the far bank shares the water's upper edge and is 8 deep, so the two curves
 * must change together. The near bank is painted last and starts a little above the water's lower
 * edge: in the middle about 320 against 323, which leaves no gap.
 */
const river = () =>
  ground('#dff4fe') +
  cloud(70, 84) +
  cloud(262, 72, 0.9) +
  area('M0 200Q90 164 190 190T340 176V262H0Z', '#d3efbd') +
  tree(44, 216, 0.9) +
  tree(304, 210, 1) +
  box(0, 212, 340, 30, '#c8eaae') +
  area('M0 232Q170 220 340 232V316Q170 330 0 316Z', '#a5dff0') +
  area('M0 232Q170 220 340 232V240Q170 228 0 240Z', '#c9eef8') +
  line('M40 262q12-7 24 0t24 0M190 276q12-7 24 0t24 0M262 254q10-6 20 0t20 0M96 296q12-7 24 0t24 0', '#dff5fb', 4) +
  area('M0 312Q170 330 340 310V380H0Z', '#b3df93') +
  tuft(60, 352) +
  tuft(282, 344)

/**
 * The foam is a pale copy of the sand's edge, 10 to 12 higher; the sand painted over it leaves
 * only a narrow rim along the shore. The sea reaches down to 258, past the foam's lowest point at
 * about 254, so no sky shows between them.
 */
const beach = () =>
  ground('#dbf3fe') +
  cloud(82, 92) +
  cloud(268, 78, 0.8) +
  area('M252 172Q290 140 340 150V172Z', '#bfe3b4') +
  box(0, 168, 340, 90, '#96d9ee') +
  box(0, 168, 340, 20, '#b2e4f3') +
  line('M30 204q10-7 20 0t20 0M206 198q10-7 20 0t20 0M130 222q10-7 20 0t20 0M276 226q10-7 20 0t20 0', '#c9eef8', 4) +
  area('M0 246C60 224 100 258 170 254S280 228 340 242V380H0Z', '#e8fafd') +
  area('M0 256C60 236 100 268 170 264S280 240 340 252V380H0Z', '#fbe9c0') +
  area('M0 326C90 304 150 322 220 334S310 340 340 326V380H0Z', '#f5dca8') +
  oval(248, 300, 8, 4, '#edd096') +
  oval(60, 350, 10, 4, '#edd096')

/** Open water without land. */
const sea = () =>
  ground('#dbf3fe') +
  cloud(76, 88) +
  cloud(250, 74, 0.9) +
  cloud(170, 134, 0.6) +
  box(0, 190, 340, 190, '#96d9ee') +
  box(0, 190, 340, 16, '#b2e4f3') +
  line('M26 222q12-8 24 0t24 0M196 214q12-8 24 0t24 0M112 246q12-8 24 0t24 0M268 252q12-8 24 0t24 0', '#c9eef8', 4) +
  area('M0 290q28-18 57 0t57 0t57 0t57 0t57 0t57 0V380H0Z', '#83cde8') +
  area('M-28 336q28-18 57 0t57 0t57 0t57 0t57 0t57 0t57 0V380H-28Z', '#72c0e0')

/**
 * Three blues, starting at 0, 130 and 240, darken the water with depth. The light shafts fade as
 * one group and lie beneath bubbles and sand. Weeds and corals come last and start below the
 * sand's edge, so they seem rooted in it.
 */
const underwater = () =>
  ground('#a9e2f2') +
  box(0, 130, 340, 250, '#97d7ec') +
  box(0, 240, 340, 140, '#85cbe5') +
  faded(0.32, area('M60 0H120L70 330H-30ZM190 0H230L220 330H140ZM290 0H330L350 300H290Z', '#e6fbff')) +
  each(
    [
      [40, 120, 6],
      [52, 98, 4],
      [290, 150, 7],
      [302, 124, 4],
      [282, 106, 3],
    ],
    ([x, y, r]) => dot(x, y, r, '#d3f3fb'),
  ) +
  area('M0 318Q90 296 180 314T340 304V380H0Z', '#f6e2b6') +
  area('M0 348Q110 330 220 348T340 340V380H0Z', '#eed3a0') +
  line('M24 322Q12 296 26 274T24 232M42 326Q54 300 42 280T46 250', '#8fd0a8', 8) +
  line('M318 316Q332 288 316 266T322 222M300 322Q290 304 300 286', '#8fd0a8', 8) +
  line('M268 326V296M268 312L254 300M268 308L284 294', '#f6aea0', 7) +
  line('M78 334V312M78 326L68 316M78 322L90 312', '#f4bcd0', 6)

/**
 * Each darker shape repeats the peak and right foot of its pyramid, so a pyramid can only be moved
 * together with its shaded side. The cactus is a single stroke 10 wide: a trunk from 262 up to
 * 214, with one arm branching off at 244 and the other at 238.
 */
const desert = () =>
  ground('#e6f5fb') +
  dot(276, 96, 24, '#ffe9a8') +
  area('M0 206L60 160L120 206ZM96 206L140 174L184 206Z', '#f2d9a8') +
  area('M60 160L120 206H72Z', '#e9c993') +
  area('M140 174L184 206H148Z', '#e9c993') +
  area('M0 212Q90 186 190 208T340 196V380H0Z', '#fae6b8') +
  area('M0 276Q120 240 220 272T340 258V380H0Z', '#f5dba2') +
  area('M0 336Q150 306 340 338V380H0Z', '#efd08f') +
  line('M300 262V214M300 244H286V226M300 238H314V222', '#a3d0a0', 10)

/**
 * The snow on a pine is placed with the same x, y and size as the tree, because its path reuses
 * pine's own outline: the tip at -118 and the shoulders at -83. If pine changes shape, this path
 * must follow. The white caps repeat the three summits in the same way. Snowflakes come last, so
 * they fall in front of everything.
 */
const winter = () =>
  ground('#e3f1fb') +
  cloud(74, 84, 1, '#f9fdff') +
  cloud(266, 74, 0.8, '#f9fdff') +
  area('M0 220L70 132L140 220ZM110 220L196 120L290 220ZM240 220L310 150L360 220Z', '#cbdff0') +
  area(
    'M70 132L96 165L80 160L70 172L58 160L44 165ZM196 120L228 156L210 152L196 166L182 152L162 158ZM310 150L332 176L318 172L308 182L298 172L288 174Z',
    '#ffffff',
  ) +
  each(
    [
      [34, 250, 0.9],
      [306, 250, 1],
    ],
    ([x, y, size]) =>
      pine(x, y, size, '#b9dbd2') +
      at(
        x,
        y,
        size,
        area(
          'M0-118Q3-118 5-114L15-98 6-100 0-94-6-100-15-98-5-114Q-3-118 0-118ZM15-83L24-70 12-72 0-64-12-72-24-70-15-83Z',
          '#ffffff',
        ),
      ),
  ) +
  area('M0 226Q90 206 190 224T340 214V380H0Z', '#f4fafe') +
  area('M0 288Q120 262 220 286T340 274V380H0Z', '#e6f2fb') +
  area('M0 344Q150 320 340 346V380H0Z', '#d9eaf7') +
  each(
    [
      [50, 110],
      [130, 96],
      [210, 84],
      [302, 116],
      [92, 150],
      [250, 140],
      [164, 70],
      [24, 176],
      [318, 180],
    ],
    ([x, y]) => dot(x, y, 3.4, '#ffffff'),
  )

/**
 * The snow cap starts with the same summit curve as the right mountain, from 226, 92 to 246, 94,
 * and has to move with it. Both mountains stand on 262, and the grass, which begins higher, hides
 * that flat base.
 */
const mountain = () =>
  ground('#dff4fe') +
  cloud(60, 96, 0.9) +
  cloud(286, 84, 0.8) +
  area('M-30 262L80 120Q90 110 100 122L210 262Z', '#c5dcd0') +
  area('M110 262L226 92Q236 82 246 94L370 262Z', '#b3d2c0') +
  area('M226 92Q236 82 246 94L270 127L252 122L238 138L222 122L203 126Z', '#ffffff') +
  area('M0 244Q110 214 200 240T340 230V380H0Z', '#c8eaae') +
  area('M0 300Q120 270 220 298T340 286V380H0Z', '#b3df93') +
  bush(40, 300, 0.8) +
  bush(310, 290, 0.9)

/** Bare rock in front, the way down lies behind it. */
const cliff = () =>
  ground('#dff4fe') +
  cloud(250, 90) +
  cloud(300, 200, 0.8) +
  cloud(214, 300, 1.1) +
  area('M0 236H150Q172 238 168 256L150 292L160 320L140 380H0Z', '#d9b995') +
  area('M0 236H150Q172 238 168 256Q100 246 0 262Z', '#b3df93') +
  line('M40 300l26 8M90 340l30-6M20 350l24 6M110 284l22 6', '#c9a57f', 4)

/**
 * The barn stands down to 224 and the grass starts at 220, so its base sinks in by 4. Posts stand
 * every 38 from -6 to 336, and the rails are painted across them. The furrows run from -4 to 344,
 * which keeps their ends out of sight.
 */
const farm = () =>
  ground('#dff4fe') +
  cloud(64, 84) +
  cloud(200, 70, 0.7) +
  area('M0 206Q120 170 340 196V262H0Z', '#d3efbd') +
  box(226, 142, 90, 82, '#f0a497', 3) +
  area('M214 146L238 106H304L328 146Z', '#d98a80') +
  box(254, 176, 34, 48, '#fbe9e2', 2) +
  line('M256 178L286 222M286 178L256 222', '#f0a497', 3) +
  box(0, 220, 340, 160, '#c8eaae') +
  each(steps(-6, 340, 38), x => box(x, 214, 9, 44, '#f3e2c6', 4)) +
  box(0, 224, 340, 7, '#f3e2c6') +
  box(0, 240, 340, 7, '#f3e2c6') +
  area('M0 276H340V380H0Z', '#b3df93') +
  each([296, 326, 356], y => line(`M-4 ${y}Q90 ${y - 10} 170 ${y}T344 ${y}`, '#a3d283', 5))

/**
 * Depth comes from growth towards the viewer: furrows are 9, 12, 15 and 18 high, and the sprouts
 * grow by 0.25 per row while their spacing goes 36, 42, 48. With the 6 added, the rows stand at
 * 232, 261 and 296, on or just above the upper edges of the first three furrows; the fourth stays
 * bare.
 */
const field = () =>
  ground('#dff4fe') +
  cloud(70, 90) +
  cloud(262, 76, 0.9) +
  area('M0 196Q90 172 200 192T340 182V230H0Z', '#d3efbd') +
  box(0, 216, 340, 164, '#eed0a4') +
  each([232, 262, 298, 340], (y, i) => box(0, y, 340, 9 + i * 3, '#dfb986', 6)) +
  each([226, 255, 290], (y, i) =>
    each(steps(18 + i * 6, 340, 36 + i * 6), x =>
      at(x, y + 6, 0.8 + i * 0.25, line('M0 0V-9M0-4Q-7-6-8-12M0-4Q7-6 8-12', '#8fcb7c', 3)),
    ),
  )

/**
 * Nothing is clipped here: the view outside is painted onto the light opening and has to fit it by
 * its coordinates. The grass runs from 88 to 260, two units past the opening's foot on either
 * side, onto the paler rim. The floor, painted later, covers the flat lower ends of both.
 */
const cave = () =>
  ground('#bfb2ab') +
  area('M72 262C58 150 104 82 178 80S290 150 274 262Z', '#cfc3ba') +
  area('M90 262C78 156 114 96 180 94S272 156 258 262Z', '#dff4fe') +
  cloud(186, 142, 0.8) +
  area('M88 236Q160 212 260 234V262H90Z', '#c8eaae') +
  area('M30 0L46 62L62 0ZM90 0L102 40L116 0ZM226 0L240 48L254 0ZM280 0L298 74L314 0Z', '#ab9d97') +
  area('M0 256Q170 246 340 256V380H0Z', '#cfc3ba') +
  area(
    'M26 336Q30 322 42 324T56 336ZM52 336Q56 328 62 329T70 336ZM286 350Q292 334 304 337T318 350ZM314 350Q318 342 324 343T332 350Z',
    '#b8aaa3',
  ) +
  area('M0 300Q10 250 40 262T70 300ZM290 290Q300 240 340 250V290Z', '#ab9d97')

/**
 * The points are chosen for the picture in night: the lowest star ends at 189, just above the
 * highest roof at 192, and none touches the moon.
 */
const stars = (colour: string) =>
  each(
    [
      [38, 86, 3],
      [18, 132, 2],
      [96, 120, 2],
      [148, 92, 2],
      [214, 132, 3],
      [118, 158, 2],
      [304, 164, 3],
      [58, 174, 2],
      [184, 176, 2],
      [250, 186, 3],
    ],
    ([x, y, r]) => dot(x, y, r, colour),
  )

/**
 * The crescent is two arcs between the same two points, out with radius 31 and back with 25.5. The
 * points are about 48.4 apart, so a radius below 24.2 would be enlarged by SVG and change the
 * shape. Windows have coordinates of their own: those at 42 and 56 belong to the house from 32 to
 * 72 and must be moved with it.
 */
const night = () =>
  ground('#46538f') +
  area('M0 130Q170 90 340 130V380H0Z', '#5563a2') +
  area('M0 190Q170 148 340 188V380H0Z', '#6876b5') +
  stars('#eee1c6') +
  area('M272 78A31 31 0 1 0 302 116A25.5 25.5 0 1 1 272 78Z', '#ffeaa7') +
  each(
    [
      [-4, 220, 36],
      [32, 194, 40],
      [72, 234, 26],
      [98, 216, 38],
      [194, 222, 34],
      [228, 192, 36],
      [264, 238, 28],
      [292, 212, 60],
    ],
    ([x, y, width]) => box(x, y, width, 60, '#505d9a'),
  ) +
  each(
    [
      [42, 204],
      [56, 204],
      [42, 220],
      [110, 230],
      [236, 202],
      [250, 202],
      [236, 218],
      [304, 224],
      [320, 224],
    ],
    ([x, y]) => box(x, y, 7, 8, '#ffe08a', 1.5),
  ) +
  area('M0 256Q60 240 140 252T340 250V380H0Z', '#4d6f8f') +
  area('M0 306Q70 290 170 306T340 304V380H0Z', '#456585')

/**
 * The bank of cloud along the lower edge stands in place of ground. It has the same colour as
 * cloud's default, so clouds touching it merge with it.
 */
const sky = () =>
  ground('#d3effd') +
  area('M0 196Q90 170 180 194T340 184V380H0Z', '#dff4fe') +
  dot(284, 90, 22, '#ffeaa7') +
  cloud(70, 104, 1.1) +
  cloud(214, 160, 0.8) +
  cloud(44, 226, 0.8) +
  cloud(300, 256, 1.2) +
  cloud(130, 306, 1.5) +
  area('M0 366Q40 340 84 356Q120 330 170 352Q220 328 264 354Q306 336 340 358V380H0Z', '#f7fcff')

/**
 * The stars look scattered but come out the same each time: multiplying the index by 67 modulo 210
 * gives heights 66, 133, 200, 267, 124 and so on, and radii cycle through 1.4, 2.2 and 3. The
 * large planet is centred at x 14 with radius 26, so the left edge cuts it.
 */
const space = () =>
  ground('#3b4380') +
  area('M0 90Q120 40 340 120V260Q180 200 0 250Z', '#475092') +
  each(steps(14, 330, 31), (x, i) => dot(x, 66 + ((i * 67) % 210), 1.4 + (i % 3) * 0.8, '#fff3c4')) +
  dot(14, 128, 26, '#f4b79a') +
  area('M-11 122Q14 132 39 120V128Q14 142 -12 130Z', '#e89f80') +
  `<ellipse cx="14" cy="128" rx="42" ry="9" fill="none" stroke="#ffe3a8" stroke-width="4" transform="rotate(-16 14 128)"/>` +
  dot(286, 100, 14, '#a9dcf3') +
  area('M0 290Q170 236 340 290V380H0Z', '#9aa3c9') +
  each(
    [
      [60, 316, 22],
      [200, 300, 16],
      [274, 336, 28],
      [140, 350, 20],
    ],
    ([x, y, r]) => oval(x, y, r, r * 0.36, '#858fba'),
  )

/**
 * The lava begins with the very curve that forms the cone's top, so cone and lava must be changed
 * together; the oval then covers that shared edge as the crater. The ground from 250 hides the
 * foot of the cone at 262.
 */
const volcano = () =>
  ground('#fbe6d8') +
  cloud(60, 90, 0.9, '#fff6ef') +
  cloud(286, 104, 0.8, '#fff6ef') +
  area('M20 262L126 122Q170 134 214 122L320 262Z', '#cfae9f') +
  area('M126 122Q170 134 214 122L228 142Q206 170 194 150T168 168T142 150T112 142Z', '#f6a07c') +
  oval(170, 123, 44, 7, '#e8836a') +
  box(0, 250, 340, 130, '#dcc3ae') +
  area('M0 300Q120 276 220 298T340 290V380H0Z', '#cfb39c') +
  each(
    [
      [40, 330],
      [250, 320],
      [140, 352],
    ],
    ([x, y]) => oval(x, y, 20, 7, '#bfa18b'),
  )

/**
 * index.ts spreads these after school, home and town and before tales and plains, so a name used
 * twice goes to the later group. The values are functions, and a picture is built only when
 * drawPlace calls one.
 */
export const nature = {
  meadow,
  forest,
  'forest-night': forestNight,
  river,
  beach,
  sea,
  underwater,
  desert,
  winter,
  mountain,
  cliff,
  farm,
  field,
  cave,
  night,
  sky,
  space,
  volcano,
}
