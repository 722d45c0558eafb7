/** Places at school. */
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
  line,
  nightView,
  oval,
  pane,
  planks,
  plant,
  room,
  steps,
  tree,
} from './kit.ts'

/**
 * The three strokes start 6 units in from the left edge and run 13, 8 and 13 units. On a sheet 24
 * wide the longest ends 5 units before the right edge, so wider strokes need a wider sheet.
 */
const notice = (x: number, paper: string, ink: string) =>
  box(x, 92, 24, 34, paper, 3) + line(`M${x + 6} 102h13M${x + 6} 109h8M${x + 6} 116h13`, ink, 2)

/**
 * The slate is the frame drawn again, inset by 8 on each side, with a lighter band slanting across
 * it. The classroom's 232 by 122 board at 54, 76 puts the band's left side between y 151.64 and
 * 180, above the slate's lower edge at 190. The band's lower corner is a fixed 18 above the
 * frame's bottom while its upper one scales with the height, so a board under about 48 high would
 * fold it over.
 */
const chalkBoard = (x: number, y: number, width: number, height: number) =>
  box(x, y, width, height, '#cf9f6b', 7) +
  box(x + 8, y + 8, width - 16, height - 16, '#5f9f88', 3) +
  area(`M${x + 8} ${y + height * 0.62}L${x + width * 0.42} ${y + 8}H${x + width * 0.62}L${x + 8} ${y + height - 18}Z`, '#6aa590')

/**
 * Shared by both views of the classroom, front and back, so that the floor lines match when a
 * story turns round in the room.
 */
const tiles = '#bddacd'

/**
 * Later shapes cover earlier ones, so the order is also the depth. The ledge at y 196 overlaps the
 * foot of the board, which ends at 198, and the chalks and the wiper end at 197, one unit into the
 * ledge, so that nothing seems to float.
 */
const classroom = () =>
  ground('#fff3da') +
  notice(12, '#d3edfb', '#9cc9e6') +
  notice(304, '#ffd8df', '#f2a3b1') +
  chalkBoard(54, 76, 232, 122) +
  box(46, 196, 248, 9, '#b98757', 3) +
  box(96, 192, 20, 5, '#ffffff', 2) +
  box(122, 192, 13, 5, '#ffd75e', 2) +
  box(226, 188, 28, 9, '#8e9dbf', 3) +
  box(0, 210, 340, 52, '#f8dfb4') +
  box(0, 210, 340, 7, '#e9c58f') +
  box(0, 262, 340, 118, '#cfe6dc') +
  area('M58 262H150L116 380H0V366Z', '#d6eae1') +
  area('M196 262H226L206 380H170Z', '#d6eae1') +
  planks(tiles, 295, 335)

/** Seen from the teacher's desk: windows, the back door, the class's own notice board. */
const classroomBack = () =>
  ground('#fff3da') +
  box(0, 210, 340, 52, '#f8dfb4') +
  box(0, 210, 340, 7, '#e9c58f') +
  box(0, 262, 340, 118, '#cfe6dc') +
  planks(tiles, 295, 335) +
  box(24, 80, 156, 96, '#cf9f6b', 6) +
  box(31, 87, 142, 82, '#f4dcb0', 3) +
  each(
    [
      [42, 98, '#ffd8df'],
      [84, 94, '#d3edfb'],
      [128, 100, '#d9f0cc'],
      [62, 132, '#fff6c9'],
      [108, 134, '#e6dcf8'],
    ],
    ([x, y, colour]) => box(x, y, 32, 27, colour, 2) + line(`M${x + 6} ${y + 10}h20M${x + 6} ${y + 17}h13`, '#c9b08a', 1.6),
  ) +
  box(222, 84, 92, 178, '#c98f5d', 5) +
  box(230, 92, 76, 170, '#e8b98a', 3) +
  box(246, 106, 44, 46, '#cdeaf7', 4) +
  dot(241, 184, 4, '#b98757')

/** Homework under a lamp, with the night outside. */
const eveningClass = () =>
  room({ wall: '#fdf0cf', floor: '#efd3a7', skirting: '#e3bd88' }) +
  planks('#e3c293', 300, 340) +
  pane(174, 92, 98, 92, { ...nightView, extra: nightView.extra + area('M64 10A11 11 0 1 0 78 24A9 9 0 1 1 64 10Z', '#ffeaa7') })

/**
 * The side walls, floor and ceiling all run from the edges of the canvas to the corners of the far
 * wall, which spans x 106 to 238; move that wall and they must follow. The door is written once
 * for the left. For side -1 the group turns x into 344 - x, so 24 to 68 becomes 276 to 320. The
 * 344 is twice the far wall's middle, 172, and not the canvas width.
 */
const corridor = () =>
  ground('#d6efe6') +
  area('M0 0H340L234 75H106Z', '#fffaf0') +
  box(106, 75, 132, 152, '#fff6e6') +
  box(106, 183, 132, 44, '#c5e7db') +
  area('M0 290L106 183V227L0 376Z', '#b4dfd1') +
  area('M340 290L238 183V227L340 376Z', '#b4dfd1') +
  area('M106 227H238L340 376V380H0V376Z', '#f0d9b8') +
  area('M162 227H182L200 380H144Z', '#f8e8cd') +
  pane(136, 97, 72, 66) +
  each(
    [1, -1],
    side =>
      `<g transform="translate(${side > 0 ? 0 : 344} 0) scale(${side} 1)">${area('M24 95L68 115V270L24 333Z', '#e8b98a')}${area('M31 118L61 129V185L31 190Z', '#cdeaf7')}${oval(60, 213, 3, 5, '#b98757')}</g>`,
  )

/**
 * The band at y 148 is drawn after the upper windows, which start at 163, and cuts them off at
 * 168. The clock ends at 146, just clear of it. The grass at 225 then hides the foot of the
 * building at 228, and the track lines begin and end outside the canvas so that no line ends show.
 */
const playground = () =>
  ground('#d5f0fd') +
  cloud(62, 91) +
  cloud(276, 79, 0.84) +
  tree(36, 226, 1.02) +
  tree(304, 226, 1.1) +
  box(88, 168, 164, 60, '#fbe5c4') +
  area('M96 127H246L262 149H78Z', '#eeb59b') +
  dot(170, 138, 8, '#ffffff') +
  each([104, 134, 188, 218], x => box(x, 163, 18, 20, '#c8e8f8', 3) + box(x, 193, 18, 18, '#c8e8f8', 3)) +
  box(88, 148, 164, 20, '#fbe5c4') +
  box(158, 185, 24, 43, '#d8a97c', 3) +
  box(0, 225, 340, 155, '#cdeeb4') +
  area('M0 290C40 256 105 249 170 249S300 256 340 290V380H0Z', '#f3b49b') +
  line('M-4 350C30 285 105 267 170 267S310 285 344 350', '#fceee8', 2.6) +
  line('M28 390C44 312 110 286 170 286S296 312 312 390', '#fceee8', 2.6) +
  area('M60 380C72 326 120 305 170 305S268 326 280 380Z', '#c2e8a6')

/**
 * The grass begins at 196 and covers the foot of the trees at 202. The mown stripes are 24, 34 and
 * 44 high, growing towards the viewer to give depth. The net is one faded path of upright and
 * level threads, kept between the posts at 104 and 236.
 */
const footballField = () =>
  ground('#d5f0fd') +
  cloud(70, 84) +
  cloud(268, 96, 0.8) +
  each(steps(14, 340, 48), (x, i) => tree(x, 202, 0.72, i % 2 ? '#bfe3ae' : '#b3dfa2')) +
  box(0, 196, 340, 184, '#c2e8a6') +
  each([196, 250, 322], (y, i) => box(0, y, 340, 24 + i * 10, '#cdeeb4')) +
  line('M104 214V132H236V214', '#ffffff', 5) +
  faded(
    0.7,
    line(each(steps(118, 226, 13), x => `M${x} 134V212`) + each(steps(146, 206, 13), y => `M106 ${y}H234`), '#ffffff', 1.2),
  ) +
  line('M-4 236H344M52 236L24 300H316L288 236', '#ffffff', 3)

/**
 * The orange path repeats the outline of the white backboard, so a change to the board's box must
 * be made in the path as well. The net hangs from just under the rim and narrows from 26 units to
 * 18.
 */
const gym = () =>
  room({ wall: '#fff1d8', floor: '#f0cf9f', skirting: '#dcae7d' }) +
  box(0, 176, 340, 80, '#cfe8f6') +
  each([22, 234], x => pane(x, 76, 84, 62, { hill: '#d5f0fd' })) +
  area('M0 262H340V380H0Z', '#f2d3a6') +
  planks('#e6bf8c', 284, 314, 348) +
  line('M60 380C60 330 110 306 170 306S280 330 280 380', '#ffffff', 4) +
  box(134, 86, 72, 50, '#ffffff', 4) +
  line('M134 86h72v50h-72ZM156 102h28v22h-28Z', '#f3a08c', 3) +
  line('M154 138h32', '#f08a62', 4) +
  line('M157 141l4 22M183 141l-4 22M166 141l2 22M174 141l-2 22M159 151h22', '#ffffff', 1.8)

/**
 * Each step of 40 paints one tile in the left half, one in the right and one in the left again,
 * which gives a chequered floor in rows of 39, 39 and 40 from 262 to 380. The food colour is found
 * from x: (186 - 34) / 76 is 2, the third colour. The trays must therefore stay 76 apart, starting
 * at 34, or the index finds no colour.
 */
const canteen = () =>
  room({ wall: '#fff3da', floor: '#f3dcc0', skirting: '#e9c58f' }) +
  each(
    steps(0, 320, 40),
    x => box(x, 262, 20, 39, '#f8e8d0') + box(x + 20, 301, 20, 39, '#f8e8d0') + box(x, 340, 20, 40, '#f8e8d0'),
  ) +
  box(24, 92, 292, 104, '#e3f4f0', 4) +
  each([38, 132, 226], x => box(x, 106, 76, 36, '#fffaf0', 3) + line(`M${x + 10} 118h56M${x + 10} 129h36`, '#f2c6a0', 3)) +
  box(10, 190, 320, 14, '#d9a878', 4) +
  box(18, 204, 304, 58, '#bde6db') +
  each(
    [34, 110, 186, 262],
    x =>
      box(x, 180, 44, 10, '#cfd6e6', 3) + oval(x + 22, 180, 18, 6, ['#f8c89a', '#c9e6a8', '#f6e3a0', '#f4b6a8'][(x - 34) / 76]!),
  ) +
  each([94, 170, 246], x => box(x, 204, 2, 58, '#a8dccf'))

/**
 * A bunk is 104 wide from post to post, and x is its left edge. The rails reach 3 units over both
 * posts so that the beds look fastened to them, and the pillow comes last to lie on top of the
 * sheet.
 */
const bunk = (x: number, sheet: string) =>
  box(x, 112, 7, 156, '#a9b8d3', 2) +
  box(x + 97, 112, 7, 156, '#a9b8d3', 2) +
  each(
    [140, 212],
    y => box(x + 7, y, 90, 20, sheet, 3) + box(x + 4, y + 18, 96, 9, '#c3cde2', 2) + box(x + 12, y - 8, 28, 13, '#ffffff', 6),
  )

/**
 * With bunks 104 wide, 12 and 224 leave the same margin of 12 at both walls and a gap from 116 to
 * 224, which holds the window and the cabinet.
 */
const dormitory = () =>
  room({ wall: '#e8f1fb', floor: '#ecd9bf', skirting: '#c8d8ec' }) +
  planks('#dfc8a8', 300, 342) +
  pane(132, 84, 76, 84) +
  bunk(12, '#f9cbd4') +
  bunk(224, '#a9cdf3') +
  box(140, 214, 60, 48, '#dcae7d', 3) +
  box(134, 208, 72, 8, '#cf9f6b', 3)

/**
 * In the inner loop y is the board the books stand on, and the compartment rises 44 above it,
 * leaving 6 over books 38 high. The last argument, i * 3 + j * 2, differs for all nine
 * compartments, from 0 to 10.
 */
const library = () =>
  room({ wall: '#fbeed8', floor: '#e6cda9', skirting: '#cf9f6b' }) +
  planks('#d9bc92', 298, 340) +
  each(
    [10, 120, 230],
    (x, i) =>
      box(x, 74, 100, 188, '#cf9f6b', 4) +
      each([126, 176, 226], (y, j) => box(x + 7, y - 44, 86, 44, '#b98757', 2) + books(x + 9, y, 82, 38, i * 3 + j * 2)) +
      box(x + 7, 232, 86, 24, '#dcae7d', 2),
  ) +
  oval(170, 334, 120, 26, '#d6c0e6')

/**
 * The desk top lies at y 206, and the books and the plant get the same 206 to stand on it. Drawers
 * repeat every 52 with a height of 46, leaving gaps of 6.
 */
const office = () =>
  room({ wall: '#eef3e6', floor: '#e9d3b6', skirting: '#c9d9b8' }) +
  planks('#dcc3a0', 300, 342) +
  pane(118, 82, 104, 76) +
  box(14, 92, 78, 170, '#c9d3e2', 4) +
  each([100, 152, 204], y => box(20, y, 66, 46, '#dde4ef', 3) + box(44, y + 20, 18, 4, '#aab6d0', 2)) +
  box(250, 94, 70, 52, '#fffaf0', 4) +
  line('M260 108h50M260 119h34M260 130h44', '#d9c6a4', 3) +
  box(110, 206, 214, 12, '#cf9f6b', 4) +
  box(122, 218, 190, 44, '#dcae7d') +
  box(228, 226, 70, 28, '#e9bf90', 3) +
  books(136, 206, 52, 30) +
  plant(290, 206, 0.72)

/** A table seen from above, with a strip of room beyond it for someone who sits there. */
const deskTop = () =>
  ground('#e6f3fb') +
  box(0, 118, 340, 262, '#f2c892') +
  box(0, 118, 340, 7, '#dba568') +
  line('M0 186H126M178 186H340M0 262H58M110 262H340M0 336H220M272 336H340', '#eabb80', 2)

/**
 * The ground colour serves as the wooden frame, seen wherever the board leaves it bare. Chalks and
 * wiper differ in height but all end at 331, one unit into the ledge, and are drawn after it to
 * lie in front.
 */
const blackboard = () =>
  ground('#cf9f6b') +
  box(12, 12, 316, 318, '#5f9f88', 5) +
  area('M12 214L214 12H274L12 276Z', '#68a48f') +
  box(0, 330, 340, 14, '#b98757') +
  box(0, 344, 340, 36, '#f8dfb4') +
  box(40, 322, 34, 9, '#ffffff', 4) +
  box(82, 323, 22, 8, '#ffd75e', 4) +
  box(112, 323, 18, 8, '#f9a8b4', 4) +
  box(254, 316, 50, 15, '#8e9dbf', 4)

/**
 * The gate stands open: the railings fill only 80 to 110 and 230 to 260, next to the pillars, and
 * leave the path free between them. The lawn is drawn before the path and the pillars, which would
 * otherwise vanish under it.
 */
const schoolGate = () =>
  ground('#d5f0fd') +
  cloud(60, 84) +
  cloud(284, 70, 0.8) +
  tree(28, 236, 1.1) +
  tree(316, 236, 1.1) +
  box(96, 130, 148, 106, '#fbe5c4') +
  area('M106 106H234L250 132H90Z', '#eeb59b') +
  each([110, 140, 184, 214], x => box(x, 148, 17, 20, '#c8e8f8', 3)) +
  box(0, 236, 340, 144, '#cdeeb4') +
  area('M112 236H228L300 380H40Z', '#f5e6cc') +
  each(
    [48, 262],
    x => box(x, 150, 30, 112, '#e9a98a', 3) + box(x - 5, 142, 40, 12, '#d98f70', 3) + dot(x + 15, 134, 9, '#fff0b8'),
  ) +
  at(
    0,
    0,
    1,
    each(steps(84, 104, 10), x => box(x, 186, 4, 74, '#a9b8d3', 2)) +
      each(steps(232, 254, 10), x => box(x, 186, 4, 74, '#a9b8d3', 2)) +
      box(80, 200, 30, 4, '#a9b8d3') +
      box(230, 200, 30, 4, '#a9b8d3'),
  )

/**
 * The keys are the names by which a place is looked up, so renaming one changes what callers must
 * ask for. The values are functions without arguments; a picture is put together only when its
 * function is called.
 */
export const school = {
  classroom,
  'classroom-back': classroomBack,
  'evening-class': eveningClass,
  corridor,
  playground,
  'football-field': footballField,
  gym,
  canteen,
  dormitory,
  library,
  office,
  'desk-top': deskTop,
  blackboard,
  'school-gate': schoolGate,
}
