/** Places in town. */
import {
  area,
  at,
  books,
  box,
  cloud,
  dot,
  each,
  faded,
  ground,
  lamp,
  line,
  oval,
  pane,
  planks,
  plant,
  room,
  steps,
  tree,
} from './kit.ts'

/**
 * Draws a window at each crossing of xs and ys, so two of each make four. They are 2 units taller
 * than wide, and all coordinates mean the upper left corner.
 */
const panes = (xs: readonly number[], ys: readonly number[], colour: string, size = 20) =>
  each(ys, y => each(xs, x => box(x, y, size, size + 2, colour, 4)))

/**
 * Stripes are 12 wide and 14 long, with a half circle of radius 6 below, so the awning hangs 20
 * deep. Only whole stripes are drawn: a width of 76 gives six, starting at 0 to 60 and ending at
 * 72.
 */
const awning = (x: number, y: number, width: number, colour = '#f4a9a2') =>
  each(steps(0, width - 12, 12), (dx, i) => area(`M${x + dx} ${y}h12v14a6 6 0 0 1-12 0Z`, i % 2 ? '#ffffff' : colour))

/**
 * Only the row of houses, without sky or ground, so that the streets can fade it or move it as a
 * whole. All four houses end at y 260, and the pavement drawn afterwards must begin a little above
 * that. The outer two reach past the canvas to leave no gap at its edges.
 */
const houses = () =>
  box(-6, 128, 82, 132, '#f9d3c4', 4) +
  panes([8, 40], [146, 178], '#fef4f0') +
  box(8, 216, 52, 44, '#c9e6f5', 2) +
  box(76, 104, 76, 156, '#fbe6b9', 4) +
  panes([90, 122], [122, 154], '#fffaf0') +
  box(90, 204, 48, 56, '#e8b98a', 3) +
  box(152, 140, 88, 120, '#cfe6c9', 4) +
  box(164, 170, 64, 90, '#fff8ea') +
  awning(158, 160, 76) +
  box(240, 112, 110, 148, '#d9d3f0', 4) +
  panes([256, 294], [130, 164], '#f6f4fb') +
  box(260, 206, 64, 54, '#c9e6f5', 2)

/**
 * Shared by the dry streets and the bus stop; the rainy street has a greyer tone of its own.
 */
const pavement = '#efe6da'

/**
 * The pavement covers the last 4 units of the houses. Lane marks are 46 long and repeat every 80,
 * which leaves gaps of 34.
 */
const street = () =>
  ground('#dcf2fc') +
  cloud(68, 85, 0.68) +
  cloud(248, 76, 0.9) +
  houses() +
  box(0, 256, 340, 30, pavement) +
  box(0, 284, 340, 6, '#d9cdbd') +
  box(0, 290, 340, 90, '#c3c9d6') +
  each(steps(10, 340, 80), x => box(x, 332, 46, 8, '#f7f7fb', 4))

/**
 * The houses are faded together, so the grey sky shines through them. The rain is a single path
 * drawn over everything: columns 37 apart with four drops each, 62 below one another. The
 * remainders shift the drops without chance, so the picture never changes: for column 1, drop 0
 * starts at 47 + 13, 120 + 29, which is 60, 149.
 */
const rainStreet = () =>
  ground('#ccd9e6') +
  cloud(64, 82, 1.2, '#b4c3d6') +
  cloud(170, 70, 1.4, '#c0cddd') +
  cloud(286, 86, 1.2, '#b4c3d6') +
  faded(0.7, houses()) +
  box(0, 256, 340, 30, '#dcd9d6') +
  box(0, 284, 340, 6, '#c2bdb8') +
  box(0, 290, 340, 90, '#aab4c6') +
  oval(90, 340, 54, 9, '#c6d5e6') +
  oval(262, 322, 36, 6, '#c6d5e6') +
  line(
    each(steps(10, 340, 37), (x, i) =>
      each([0, 1, 2, 3], j => `M${x + ((i * 13 + j * 17) % 20)} ${120 + ((i * 29) % 40) + j * 62}l-4 17`),
    ),
    '#eaf4fc',
    2.4,
  )

/** The zebra crossing runs away from the viewer. */
const crossing = () =>
  ground('#dcf2fc') +
  cloud(58, 78, 0.7) +
  cloud(252, 70, 0.9) +
  at(0, -36, 1, houses()) +
  box(0, 222, 340, 18, pavement) +
  box(0, 238, 340, 5, '#d9cdbd') +
  box(0, 243, 340, 102, '#c3c9d6') +
  each([0, 1, 2, 3, 4, 5], i => area(`M${112 + i * 21} 247H${125 + i * 21}L${108 + i * 27} 341H${91 + i * 27}Z`, '#f7f7fb')) +
  each([8, 54, 258, 304], x => box(x, 290, 30, 6, '#e6e9f1', 3)) +
  box(0, 343, 340, 5, '#d9cdbd') +
  box(0, 348, 340, 32, pavement)

/**
 * The grass at 222 is drawn after the trees and hides the foot of their trunks. The legs of the
 * bench come last and pass in front of its boards.
 */
const park = () =>
  ground('#dff4fe') +
  cloud(74, 84) +
  cloud(262, 96, 0.8) +
  tree(40, 232, 1.2) +
  tree(300, 236, 1.3, '#a9d796') +
  tree(104, 224, 0.8, '#c3e5b4') +
  box(0, 222, 340, 158, '#c8eaae') +
  area('M0 318C90 296 160 330 340 288V334C190 366 100 336 0 362Z', '#f3e2c2') +
  box(146, 200, 92, 9, '#d9a878', 4) +
  box(146, 214, 92, 9, '#d9a878', 4) +
  box(140, 232, 104, 10, '#cf9f6b', 4) +
  each([152, 224], x => box(x, 198, 6, 62, '#a9b8d3', 3))

/**
 * The cross is one outline with arms 16 wide, from 230 to 274 and from 94 to 138, so its middle,
 * 252, 116, is also that of the white plate. The bed runs past the right edge of the canvas and
 * only its head end is seen.
 */
const hospital = () =>
  room({ wall: '#eaf6f6', floor: '#dbe9ee', skirting: '#b5dcdc' }) +
  planks('#cadde4', 300, 342) +
  box(0, 186, 340, 69, '#d3eeea') +
  pane(30, 84, 92, 82) +
  box(218, 82, 68, 68, '#ffffff', 14) +
  area('M244 94h16v14h14v16h-14v14h-16v-14h-14v-16h14Z', '#f58f8f') +
  line('M170 96H202M176 96V262', '#a9b8d3', 4) +
  box(194, 98, 18, 30, '#cfe8f6', 5) +
  box(210, 214, 140, 34, '#ffffff', 8) +
  box(204, 240, 140, 12, '#c3cde2', 4) +
  box(212, 176, 8, 88, '#c3cde2', 4) +
  box(226, 200, 42, 20, '#d8ecf8', 9) +
  box(268, 210, 80, 32, '#a8dccf', 7)

/**
 * For a shelf, y is the board on which the goods stand, and the space rises 42 above it. The
 * awning is 348 wide so that its stripes reach the right edge at 340.
 */
const shop = () =>
  room({ wall: '#fff2dc', floor: '#f0dcc0', skirting: '#e9c58f' }) +
  planks('#e2caa6', 300, 342) +
  awning(0, 70, 348) +
  each(
    [14, 178],
    (x, i) =>
      box(x, 98, 148, 108, '#d9a878', 4) +
      each(
        [146, 194],
        (y, j) =>
          box(x + 6, y - 42, 136, 42, '#f7e3c4', 2) +
          each([0, 1, 2, 3, 4, 5], n => {
            // The start in the list moves by 2 for the second unit and by 3 for the lower shelf,
            // so neighbouring shelves begin with different colours. The remainder keeps the index
            // within the five colours, and the sixth item repeats the first.
            const colour = ['#f4b6b0', '#b4dfc4', '#a9cdf3', '#f8dc9a', '#d0c2ec'][(n + i * 2 + j * 3) % 5]!
            // Tall boxes and low, rounder ones take turns, and j swaps the turn on the lower
            // shelf. Height and offset are equal in both, 30 or 22, so all stand on the board at
            // y.
            return (n + j) % 2 ? box(x + 12 + n * 21, y - 30, 16, 30, colour, 3) : box(x + 12 + n * 21, y - 22, 17, 22, colour, 7)
          }),
      ),
  ) +
  box(0, 212, 340, 12, '#cf9f6b', 3) +
  box(8, 224, 324, 48, '#bde6db') +
  each([86, 166, 246], x => box(x, 224, 2.4, 48, '#a8dccf'))

/**
 * The panels are 42 wide and repeat every 54, leaving 12 between them; the last of the six starts
 * at 282.
 */
const restaurant = () =>
  room({ wall: '#fdead6', floor: '#e9c8a4', skirting: '#cf9f6b' }) +
  planks('#dcb88f', 300, 342) +
  each([70, 270], x => lamp(x, 60, '#f4a08a')) +
  box(0, 190, 340, 65, '#dcae7d') +
  each(steps(12, 320, 54), x => box(x, 198, 42, 48, '#e6bd8e', 3)) +
  pane(34, 106, 82, 70) +
  box(150, 108, 60, 66, '#5f9f88', 4) +
  line('M160 122h40M160 134h28M160 146h34M160 158h22', '#e3f2ea', 2.4) +
  plant(298, 262, 1.4)

/** Inside, looking along the windows. */
const bus = () =>
  ground('#f2f5e9') +
  box(0, 88, 340, 110, '#ffffff') +
  each(
    [10, 120, 230],
    x =>
      box(x, 96, 100, 92, '#cdeaf7', 8) +
      at(x + 50, 146, 0.7, cloud(0, -14, 0.9)) +
      area(`M${x} 168Q${x + 30} 152 ${x + 56} 166T${x + 100} 162V180a8 8 0 0 1-8 8H${x + 8}a8 8 0 0 1-8-8Z`, '#cdebb8'),
  ) +
  box(0, 76, 340, 6, '#f6b95c', 3) +
  each(
    [46, 106, 166, 226, 286],
    x => `${line(`M${x} 82v10`, '#c3cde2', 3)}<circle cx="${x}" cy="99" r="7" fill="none" stroke="#f6b95c" stroke-width="4"/>`,
  ) +
  box(0, 198, 340, 92, '#f8dc9a') +
  box(0, 198, 340, 6, '#eec878') +
  each(
    [18, 122, 226],
    x => box(x, 176, 70, 84, '#8fbcea', 14) + box(x + 6, 182, 58, 20, '#ffffff', 8) + box(x - 6, 244, 82, 26, '#a9cdf3', 10),
  ) +
  box(0, 282, 340, 98, '#d5dae6') +
  each(steps(8, 340, 24), x => box(x, 282, 2, 98, '#c6ccdb'))

/**
 * The judge's bench is drawn last because it must cover the near end of the wall and the top of
 * the carpet at 258. The scales belong together: the strings leave the beam near its ends, 154 and
 * 186, and spread by 6 to land inside pans 16 wide.
 */
const courtRoom = () =>
  ground('#f6ead6') +
  box(0, 258, 340, 122, '#e9d3b6') +
  each(
    [17, 297],
    x =>
      box(x - 4, 80, 34, 180, '#f7eedb') +
      box(x, 80, 26, 180, '#fffaf0') +
      line(`M${x + 8} 88V250M${x + 18} 88V250`, '#eee1c6', 3) +
      box(x - 7, 68, 40, 12, '#e9d6b4', 3) +
      box(x - 7, 244, 40, 14, '#e9d6b4', 3),
  ) +
  box(60, 72, 220, 186, '#e2bd90', 6) +
  each([70, 139, 208], x => box(x, 82, 62, 166, '#dab280', 3)) +
  dot(170, 114, 25, '#f9e6bd') +
  line('M170 100V128M162 128h16M153 106Q170 100 187 106', '#b98757', 3) +
  line('M154 107l-6 13M154 107l6 13M186 107l-6 13M186 107l6 13', '#b98757', 1.4) +
  area('M146 120h16a8 6 0 0 1-16 0ZM178 120h16a8 6 0 0 1-16 0Z', '#b98757') +
  area('M126 258H214L238 380H102Z', '#e3a39a') +
  box(76, 196, 188, 68, '#b98a62', 3) +
  each([88, 132, 176, 220], x => box(x, 210, 32, 44, '#c99b72', 3)) +
  box(68, 186, 204, 15, '#a67750', 6)

/**
 * Wall, backdrop and spotlight are colours, but decoration is finished SVG in the coordinates of
 * the whole canvas. It goes into the picture unchanged.
 */
interface Theatre {
  wall: string
  /**
   * Fills a shape that widens downwards, from 100 units at the top to 218 at the stage floor; the
   * wall's colour shows beside it.
   */
  backdrop: string
  /** The light on the floor. */
  spotlight: string
  /** What hangs in front of the backdrop. */
  decoration?: string
}

/**
 * Decoration defaults to an empty string because a missing value would be joined into the picture
 * as the word undefined.
 */
function theatre({ wall, backdrop, spotlight, decoration = '' }: Theatre) {
  // The left curtain, built once and used twice. It is two pieces, ending at 206 and starting at
  // 212, and the gold band from 205 to 217 comes last to hide the gap.
  const side =
    area('M0 40H72Q70 150 36 206H0Z', '#e88a8a') +
    line('M22 60Q24 140 10 196M50 60Q50 140 26 194', '#d87676', 4) +
    area('M0 212H38Q48 240 48 282H0Z', '#e88a8a') +
    line('M20 226Q34 250 30 280', '#d87676', 4) +
    box(-6, 205, 46, 12, '#ffd98a', 5)
  // The decoration lies between backdrop and floor, so whatever it has below y 260 disappears
  // behind the stage. The right curtain is the left one with x turned into 340 - x. The valance
  // comes last: it reaches at least to 46 and so covers the tops of the curtains at 40.
  return (
    ground(wall) +
    area('M120 58H220L278 262H60Z', backdrop) +
    decoration +
    box(0, 262, 340, 118, '#e3b27e') +
    box(0, 260, 340, 10, '#cf9760') +
    line('M60 272L30 380M101 272L88 380M170 272V380M239 272L252 380M280 272L310 380', '#d7a36d', 2) +
    oval(170, 320, 118, 30, spotlight) +
    side +
    `<g transform="translate(340 0) scale(-1 1)">${side}</g>` +
    area('M0 0H340V46Q314 70 284 46Q256 70 227 46Q199 70 170 46Q142 70 113 46Q85 70 56 46Q28 70 0 46Z', '#de7c7c') +
    line('M0 46Q28 70 56 46Q85 70 113 46Q142 70 170 46Q199 70 227 46Q256 70 284 46Q314 70 340 46', '#ffd98a', 4)
  )
}
const stage = () => theatre({ wall: '#fbe3c9', backdrop: '#fff4dc', spotlight: '#f4d0a0' })

/**
 * The beams of light run to 262 and are cut off by the stage floor. Size and colour of the dots
 * both follow i % 3, so radius 5 goes with yellow, 7 with pink and 9 with blue. The rod ends at
 * 68, inside the ball that starts at 65 and is drawn over it.
 */
const party = () =>
  theatre({
    wall: '#5a4a8f',
    backdrop: '#7a66b5',
    spotlight: '#f6c6dc',
    decoration:
      area('M60 40L130 262H40Z', '#8f6fc4') +
      area('M280 40L210 262H300Z', '#5f80c9') +
      each(
        [
          [96, 110],
          [240, 92],
          [130, 170],
          [206, 186],
          [170, 128],
          [256, 160],
        ],
        ([x, y], i) => dot(x, y, 5 + (i % 3) * 2, ['#ffd98a', '#f9a8c4', '#9fe0f0'][i % 3]!),
      ) +
      box(169, 44, 2.5, 24, '#d9d3f0') +
      dot(170, 84, 19, '#d9e3f6') +
      line('M152 78h36M152 90h36M163 67Q156 84 163 101M177 67Q184 84 177 101', '#a9b8dd', 2),
  })

/**
 * Screen, foot and desk share the middle x + 46. The foot fills the space from the screen at 212
 * to the desk at 220, so raising one means moving the others.
 */
const computerRoom = () =>
  room({ wall: '#e6eaf8', floor: '#d9dcea', skirting: '#b9c2de' }) +
  planks('#c8cde0', 300, 342) +
  box(0, 76, 340, 6, '#a9cdf3') +
  pane(126, 96, 88, 70) +
  each(
    [14, 124, 234],
    x =>
      box(x + 14, 170, 64, 42, '#7a86ab', 5) +
      box(x + 19, 175, 54, 32, '#a9dcf3', 2) +
      box(x + 40, 212, 12, 8, '#7a86ab') +
      box(x, 220, 92, 9, '#dcae7d', 3) +
      box(x + 6, 229, 6, 40, '#c98f5d') +
      box(x + 80, 229, 6, 40, '#c98f5d'),
  )

/**
 * The pane fits exactly between the posts, from 90 to 250, and is faded to let the background
 * through. The timetable and the bench follow it to stay clear in front. Posts and bench legs end
 * at 258, and the pavement hides their last 2 units.
 */
const busStop = () =>
  ground('#dcf2fc') +
  cloud(80, 80, 0.9) +
  cloud(276, 66, 0.7) +
  tree(26, 246, 1.1) +
  tree(318, 246, 1.2) +
  box(70, 110, 200, 12, '#f08a62', 6) +
  box(84, 122, 6, 136, '#a9b8d3') +
  box(250, 122, 6, 136, '#a9b8d3') +
  faded(0.7, box(90, 128, 160, 92, '#f2fbff')) +
  box(104, 136, 46, 60, '#fff6d6', 4) +
  line('M112 148h30M112 160h30M112 172h20', '#e8b96e', 3) +
  box(112, 222, 126, 9, '#d9a878', 4) +
  box(124, 231, 6, 27, '#a9b8d3') +
  box(220, 231, 6, 27, '#a9b8d3') +
  box(0, 256, 340, 40, pavement) +
  box(0, 294, 340, 6, '#d9cdbd') +
  box(0, 300, 340, 80, '#c3c9d6') +
  each(steps(10, 340, 80), x => box(x, 336, 46, 8, '#f7f7fb', 4))

/**
 * The lines on the walls draw together towards the far end: on the left, 88 and 254 at the edge
 * become 126 and 212. The right wall repeats the same heights with x as 340 - x, so a change on
 * one side needs its twin.
 */
const alley = () =>
  ground('#dcf2fc') +
  cloud(170, 70, 0.8) +
  area('M0 30L112 96V236L0 300Z', '#f3d3bd') +
  area('M340 30L228 96V236L340 300Z', '#ead9c4') +
  box(112, 116, 116, 122, '#f8e6cb') +
  line(
    'M0 88L112 126M0 146L112 154M0 204L112 184M0 254L112 212M340 88L228 126M340 146L228 154M340 204L228 184M340 254L228 212',
    '#e6c4ab',
    2,
  ) +
  pane(144, 138, 52, 46) +
  area('M112 236H228L340 300V380H0V300Z', '#d9d6dc') +
  area('M150 236H190L230 380H110Z', '#e4e2e8')

/**
 * The light falls from a point above the middle of each picture, x + 44, and widens to 40 units at
 * the frame. The posts stand where the pieces of the rope meet and are drawn over it, so both must
 * move together.
 */
const museum = () =>
  room({ wall: '#f3eee6', floor: '#dcc9ae', skirting: '#cdb997' }) +
  planks('#ceb898', 300, 342) +
  each(
    [20, 126, 232],
    x =>
      box(x, 96, 88, 100, '#d9b46f', 4) +
      box(x + 8, 104, 72, 84, '#fffaf0', 2) +
      faded(0.6, area(`M${x + 24} 96L${x + 44} 62L${x + 64} 96Z`, '#fff3c4')),
  ) +
  line('M20 262V228Q70 252 120 228T220 228T320 228V262', '#d98a8a', 4) +
  each([20, 120, 220, 320], x => box(x - 3, 222, 6, 46, '#d9b46f', 3) + dot(x, 221, 5, '#e6c88a'))

/**
 * As in the library, y is the board under the books. Compartments are 46 high and repeat every 54,
 * which leaves 8 units of wood between them, and books 40 high keep 6 free above.
 */
const bookShop = () =>
  room({ wall: '#f9eedb', floor: '#e6cda9', skirting: '#cf9f6b' }) +
  box(14, 78, 312, 170, '#cf9f6b', 4) +
  each([130, 184, 238], (y, i) => box(20, y - 46, 300, 46, '#b98757', 2) + books(24, y, 292, 40, i * 3)) +
  planks('#d9bc92', 300, 342)

/**
 * The keys are what callers use, and they need not match the functions: court stands for
 * courtRoom. The helpers houses, awning, panes and theatre are left out because they are parts and
 * not whole places.
 */
export const town = {
  street,
  'rain-street': rainStreet,
  crossing,
  park,
  alley,
  hospital,
  shop,
  'book-shop': bookShop,
  restaurant,
  museum,
  'computer-room': computerRoom,
  bus,
  'bus-stop': busStop,
  court: courtRoom,
  stage,
  party,
}
