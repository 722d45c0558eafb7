/** Places at home. */
import {
  area,
  at,
  books,
  box,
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
  type View,
} from './kit.ts'

/**
 * Position and size are those of the window. The rod reaches 12 beyond each side, and its lower
 * edge, y - 5, is where the cloth begins. Each half tapers from the rod to a lower corner: at 112,
 * 84, 114, 94 the left one runs from 106 to about 151 along the rod and ends in a point at 112,
 * 178.
 */
const curtains = (x: number, y: number, width: number, height: number, colour: string) =>
  box(x - 12, y - 13, width + 24, 8, '#cf9f6b', 4) +
  area(`M${x - 6} ${y - 5}H${x + width * 0.34}Q${x + width * 0.3} ${y + height * 0.6} ${x} ${y + height}Z`, colour) +
  area(
    `M${x + width + 6} ${y - 5}H${x + width * 0.66}Q${x + width * 0.7} ${y + height * 0.6} ${x + width} ${y + height}Z`,
    colour,
  )

/**
 * Staggered columns: x goes 20, 79, 138, 197, 256, 315, where even indexes get three dots and odd
 * ones two, set halfway between. Subtracting 3 centres each 6-wide dot on its point.
 */
const dots = (colour: string) =>
  each(steps(20, 320, 59), (x, i) => each(i % 2 ? [124, 204] : [84, 164, 244], y => box(x - 3, y - 3, 6, 6, colour, 2.4)))

function bedRoom(view?: View) {
  // Later shapes lie on top, so the curtains must follow the pane and the pillow the blanket. The
  // bed runs to 350 and is cut off by the picture's right edge.
  return (
    ground('#efe6fb') +
    dots('#e1d3f6') +
    box(0, 250, 340, 8, '#d6c5ee') +
    box(0, 258, 340, 122, '#f3d7b6') +
    planks('#e8c69f', 297, 339) +
    pane(115, 84, 108, 92, view) +
    curtains(112, 84, 114, 94, '#f9bfcb') +
    box(22, 210, 52, 50, '#dcae7d', 4) +
    box(28, 218, 40, 15, '#eec495', 3) +
    box(28, 238, 40, 15, '#eec495', 3) +
    box(45, 200, 6, 10, '#cf9f6b') +
    area('M36 186H58L66 204H30Z', '#ffe39a') +
    box(250, 244, 100, 47, '#dcae7d') +
    box(250, 222, 100, 50, '#8fbcea', 8) +
    box(250, 222, 100, 24, '#a9cdf3', 8) +
    box(244, 190, 12, 112, '#cf9f6b', 6) +
    box(262, 208, 44, 22, '#ffffff', 10) +
    oval(140, 330, 96, 26, '#f9cbd4') +
    oval(140, 330, 72, 18, '#fbdde3')
  )
}

const bedroom = () => bedRoom()
/**
 * The dark sheet covers the whole room, window included, so pane and curtains are painted again on
 * top to stay bright. Their position and size must equal those in bedRoom, or the dimmed first
 * pair shows beside them.
 */
const bedroomNight = () =>
  bedRoom(nightView) +
  faded(0.64, box(0, 0, 340, 380, '#3f4a9a')) +
  pane(115, 84, 108, 92, { ...nightView, frame: '#b9b4e0' }) +
  curtains(112, 84, 114, 94, '#a878a8')

/**
 * The floor's columns start at -12 and repeat every 62, twice the tile width of 31; the second row
 * is shifted by one tile to make a chequer. Row heights 45 and 47 add up to the 92 between 288 and
 * 380.
 */
const kitchen = () =>
  ground('#fff2dc') +
  box(0, 137, 340, 70, '#e6f5f2') +
  each(steps(18, 340, 40), x => box(x, 137, 2, 70, '#d2ebe6')) +
  planks('#d2ebe6', 160, 184) +
  each([-10, 226], x => box(x, 68, 120, 66, '#a8dccf', 5)) +
  each([54, 280], x => box(x, 70, 3, 62, '#8fcabb')) +
  each([43, 63, 270, 290], x => box(x, 106, 4, 14, '#ffffff', 2)) +
  box(156, 64, 24, 36, '#dfe4ef') +
  area('M150 96H186L200 132H138Z', '#cfd6e6') +
  box(134, 130, 68, 9, '#b9c2d8', 2) +
  box(0, 216, 340, 72, '#bde6db') +
  each([68, 268], x => box(x, 220, 3, 66, '#9ed3c5')) +
  box(0, 204, 340, 14, '#d9a878') +
  box(142, 200, 52, 6, '#8e9dbf', 2) +
  box(132, 220, 72, 68, '#dfe4ef', 3) +
  each([146, 158, 178, 190], x => dot(x, 229, 3, '#8e9dbf')) +
  box(142, 238, 52, 34, '#aab6d0', 5) +
  box(0, 288, 340, 92, '#f8e3c0') +
  each(steps(-12, 330, 62), x => box(x, 288, 31, 45, '#f2d5a8') + box(x + 31, 333, 31, 47, '#f2d5a8'))

/**
 * The tub is painted after the shower curtain, so the curtain's hem, which hangs down to about
 * 232, vanishes behind it.
 */
const bathroom = () =>
  ground('#e4f5fa') +
  each(steps(0, 340, 34), x => box(x, 100, 1.8, 162, '#d0ebf3')) +
  planks('#d0ebf3', 100, 134, 168, 202, 236) +
  box(0, 94, 340, 7, '#a9dbe8') +
  box(0, 262, 340, 118, '#d6e4ea') +
  each(
    steps(0, 330, 40),
    x => box(x, 262, 20, 39, '#e2eef2') + box(x + 20, 301, 20, 39, '#e2eef2') + box(x, 340, 20, 40, '#e2eef2'),
  ) +
  box(30, 112, 74, 84, '#b9dfe9', 12) +
  box(36, 118, 62, 72, '#f4fcff', 8) +
  area('M42 176L80 122H92L42 188Z', '#ffffff') +
  box(24, 216, 86, 14, '#ffffff', 6) +
  area('M36 230H98L92 262H42Z', '#f3f8fb') +
  line('M67 214V204H78', '#a9b8d3', 4) +
  line('M206 116H316', '#a9b8d3', 4) +
  area('M262 116H316V226Q300 232 288 226T262 228Z', '#ffdfe6') +
  line('M276 120V222M300 120V224', '#f9c4cf', 2) +
  box(176, 214, 156, 12, '#ffffff', 6) +
  area('M182 226H326Q324 262 306 264H202Q184 262 182 226Z', '#f3f8fb') +
  box(204, 262, 14, 8, '#c3cde2', 3) +
  box(290, 262, 14, 8, '#c3cde2', 3) +
  oval(120, 338, 74, 18, '#bfe3f0')

/**
 * festive goes in after the window and before the sofa, so wall decorations hang behind the
 * furniture. livingRoom passes an empty object as view to get pane's daylight defaults.
 */
function lounge(wall: string, view: View, festive = '') {
  return (
    room({ wall, floor: '#efd2ae', skirting: '#e2b98c' }) +
    planks('#e3c096', 300, 342) +
    pane(20, 84, 92, 84, view) +
    festive +
    box(146, 196, 168, 66, '#a9d3c8', 14) +
    box(132, 214, 30, 50, '#93c4b8', 10) +
    box(298, 214, 30, 50, '#93c4b8', 10) +
    box(160, 228, 140, 26, '#bfe2d8', 8) +
    box(172, 202, 30, 28, '#ffe39a', 7) +
    box(142, 262, 10, 8, '#b98757') +
    box(308, 262, 10, 8, '#b98757') +
    plant(44, 264, 1) +
    oval(186, 332, 116, 28, '#f9dfc0') +
    oval(186, 332, 88, 19, '#fdeed9')
  )
}

const picture = (x: number, y: number) =>
  box(x, y, 84, 60, '#cf9f6b', 4) +
  box(x + 6, y + 6, 72, 48, '#d5f0fd', 2) +
  area(`M${x + 6} ${y + 54}L${x + 30} ${y + 24}L${x + 46} ${y + 42}L${x + 58} ${y + 32}L${x + 78} ${y + 54}Z`, '#b3dfa2') +
  dot(x + 62, y + 18, 6, '#ffe39a')

const livingRoom = () => lounge('#fdf0dd', {}, picture(186, 98))

const lantern = (x: number, y: number, size = 1) =>
  at(
    x,
    y,
    size,
    line('M0-34V-18M0 18V32M-4 32V40M0 32V42M4 32V40', '#f6c860', 2) +
      oval(0, 0, 22, 17, '#ee7468') +
      oval(0, 0, 12, 17, '#f38d80') +
      box(-9, -20, 18, 5, '#f6c860', 2) +
      box(-9, 15, 18, 5, '#f6c860', 2),
  )

/**
 * The turn by 45 degrees applies to the two squares only; the character stands outside that group
 * and stays upright. x 230 is the middle of the sofa, which runs from 146 to 314.
 */
const newYear = () =>
  lounge(
    '#fde4d3',
    nightView,
    each([150, 310], x => lantern(x, 92, 0.9)) +
      at(
        230,
        116,
        1,
        `<g transform="rotate(45)">${box(-26, -26, 52, 52, '#ee7468', 3)}${box(-22, -22, 44, 44, '#f38d80', 2)}</g><text x="0" y="13" font-size="36" text-anchor="middle" fill="#ffe08a">福</text>`,
      ),
  )

const diningRoom = () =>
  room({ wall: '#fdf3d9', floor: '#efd2ae', skirting: '#e2b98c' }) +
  planks('#e3c096', 300, 342) +
  pane(24, 100, 84, 84) +
  box(234, 104, 84, 158, '#dcae7d', 4) +
  each([112, 162], y => box(241, y, 70, 42, '#fbe9cd', 3)) +
  each([254, 276, 298], x => dot(x, 143, 9, '#cfe8f6') + dot(x, 143, 5, '#e6f4fb')) +
  books(246, 203, 60, 32) +
  box(241, 212, 70, 44, '#eec495', 3) +
  dot(276, 234, 3, '#b98757')

/** What one sees of a dining table from the chair. */
const tableTop = () =>
  ground('#fdf3d9') +
  pane(120, 72, 100, 90) +
  box(0, 138, 340, 242, '#eec08a') +
  box(0, 138, 340, 8, '#d9a066') +
  each(steps(22, 330, 74), (x, i) => faded(0.5, box(x, 168 + (i % 2) * 90, 46, 2.4, '#dba86e', 1)))

/**
 * Each ring is 10 narrower and starts 5 further right than the one below, so the stack stays
 * centred on 253. The ball reaches down to 200, just onto the top ring, whose upper edge is 199.
 */
const toyRoom = () =>
  room({ wall: '#e6f4ea', floor: '#f6dcc0', skirting: '#b9dfc4' }) +
  planks('#e9c8a4', 300, 342) +
  pane(124, 80, 92, 80) +
  box(16, 186, 88, 76, '#f8d48c', 5) +
  each([196, 230], y => box(22, y, 76, 26, '#fbe9c0', 3)) +
  dot(40, 211, 10, '#f4b6b0') +
  box(62, 202, 20, 20, '#a9cdf3', 3) +
  box(220, 255, 66, 7, '#e0b98c', 3) +
  each(['#f4b6b0', '#f8d48c', '#b4dfc4', '#a9cdf3'], (colour, i) => box(225 + i * 5, 241 - i * 14, 56 - i * 10, 14, colour, 7)) +
  dot(253, 191, 9, '#d0c2ec') +
  each(
    [0, 1],
    i => box(298 - i * 4, 234 - i * 28, 28, 28, i ? '#f8d48c' : '#d0c2ec', 4) + dot(312 - i * 4, 248 - i * 28, 6, '#fdf6e6'),
  ) +
  oval(170, 334, 120, 26, '#d3ecfa') +
  oval(170, 334, 88, 18, '#e4f4fc')

/**
 * The keys are the names that isPlace accepts and drawPlace looks up. groundBelow also needs an
 * entry for a name in grounds or vanishing, as it reads grounds without a check.
 */
export const home = {
  bedroom,
  'bedroom-night': bedroomNight,
  kitchen,
  bathroom,
  'living-room': livingRoom,
  'new-year': newYear,
  'dining-room': diningRoom,
  'table-top': tableTop,
  'toy-room': toyRoom,
}
