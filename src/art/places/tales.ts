/** Places of old times and tales, and plain grounds for puzzles without a place. */
import { area, at, box, bush, cloud, dot, each, faded, ground, line, oval, pane, pine, planks, room, steps, tree } from './kit.ts'

/**
 * Base and capital are 38 wide against a shaft of 28, so they stick out by 5 on both sides. The
 * palace's columns at 30 and 282 therefore stand equally far from the edges.
 */
const column = (x: number, colour: string, cap: string) =>
  box(x, 40, 28, 222, colour) + box(x + 6, 40, 5, 222, cap) + box(x - 5, 252, 38, 14, cap, 3) + box(x - 5, 34, 38, 14, cap, 3)

/** The throne room. */
const palace = () =>
  room({ wall: '#fdeccb', floor: '#efcfa4', skirting: '#d9a878' }) +
  planks('#e2bc8c', 300, 342) +
  area('M96 262V120Q96 66 170 60Q244 66 244 120V262Z', '#f6dba8') +
  area('M136 262V150Q136 124 170 112Q204 124 204 150V262Z', '#e3897f') +
  box(130, 228, 80, 34, '#e9b95f', 4) +
  box(134, 214, 72, 18, '#f0a497', 7) +
  box(124, 190, 12, 72, '#e9b95f', 5) +
  box(204, 190, 12, 72, '#e9b95f', 5) +
  dot(170, 108, 8, '#ffe39a') +
  area('M126 262H214L262 380H78Z', '#e8968c') +
  line('M136 262L99 380M204 262L241 380', '#f6d58c', 4) +
  column(30, '#f0a497', '#d98a80') +
  column(282, '#f0a497', '#d98a80')

/**
 * For a tower, y is the top of its wall, and the height 262 - y brings all three down to one
 * level: 118 gives 144, 86 gives 176. The front wall covers their lower parts, and the battlements
 * dip 4 units into it to leave no seam. The hill comes after the walls and hides their foot.
 */
const castle = () =>
  ground('#dff4fe') +
  cloud(50, 84, 0.9) +
  cloud(300, 96, 0.8) +
  each(
    [
      [92, 118],
      [220, 118],
      [152, 86],
    ],
    ([x, y]) =>
      box(x, y, 36, 262 - y, '#e3dcee') +
      area(`M${x - 5} ${y}L${x + 18} ${y - 42}L${x + 41} ${y}Z`, '#f4a9b4') +
      box(x + 12, y + 18, 12, 20, '#b9b0d6', 6),
  ) +
  box(104, 178, 132, 84, '#ece6f4') +
  each(steps(104, 220, 22), x => box(x, 168, 13, 14, '#ece6f4')) +
  area('M150 262V222Q170 196 190 222V262Z', '#d9a878') +
  area('M0 234Q100 212 170 236T340 226V380H0Z', '#c8eaae') +
  area('M150 250H190Q196 300 250 380H90Q146 306 150 250Z', '#f3e2c2') +
  bush(46, 262) +
  bush(298, 260)

/** A pagoda far away; y is its foot. */
const pagoda = (x: number, y: number) =>
  each([0, 1, 2, 3, 4], i => {
    // Half the width of a storey: 27, 23.5, 20, 16.5 and 13 from the ground up. The roof ridge is
    // 6 shorter on each side, so it would shrink to nothing at a seventh storey.
    const half = 27 - i * 3.5
    // Storeys are 36 high and counted from the foot, so with y at 262 the tops lie at 226, 190,
    // 154, 118 and 82. Drawing upwards lets each storey cover the ridge of the roof below it. The
    // spire starts at y - 188, just inside the top ridge at y - 189, and fits five storeys only.
    const top = y - 36 * (i + 1)
    return (
      box(x - half, top, 2 * half, 36, '#f3e3d3') +
      box(x - 5, top + 14, 10, 22, '#e3c4ad', 5) +
      area(
        `M${x - half - 13} ${top}Q${x - half} ${top + 2} ${x - half + 6} ${top - 9}H${x + half - 6}Q${x + half} ${top + 2} ${x + half + 13} ${top}L${x + half} ${top + 7}H${x - half}Z`,
        '#b7c5cf',
      )
    )
  }) + line(`M${x} ${y - 188}V${y - 204}`, '#e3c98e', 4)

/**
 * The two houses run off the canvas at -46 and 386 and mirror each other about x 170, leaving a
 * lane through which the pagoda is seen.
 */
const oldTown = () => {
  // The roof reaches down to 168 and is drawn over the wall, which begins at 160, so the join
  // stays hidden. In the loop for the ribs, at is the x of a rib and hides the kit's function of
  // that name.
  const house = (x: number, width: number, wall: string) => {
    const right = x + width
    // The distance from one door panel to the next, not the width of a panel, which is 5 less. A
    // width of 190 gives 36.5, so panels are 31.5 wide.
    const door = (width - 44) / 4
    return (
      box(x + 12, 160, width - 24, 102, wall) +
      each([0, 1, 2, 3], i => box(x + 22 + i * door, 194, door - 5, 68, '#e0a886', 2)) +
      box(x + 12, 174, width - 24, 9, '#d98f78') +
      area(
        `M${x - 8} 150Q${x + 22} 152 ${x + 34} 112H${right - 34}Q${right - 22} 152 ${right + 8} 150L${right - 2} 168H${x + 2}Z`,
        '#9fb0bd',
      ) +
      each(steps(x + 48, right - 44, 17), at => line(`M${at} 120V160`, '#8fa1af', 2.5)) +
      line(`M${x + 30} 111H${right - 30}`, '#7f92a2', 7)
    )
  }
  // The pagoda comes before the houses to stand behind them, and the lanterns after, hanging from
  // the eaves at 168. The street covers all feet at 262. Its joints start at 20, 38 and 56 in the
  // three rows, so they don't line up.
  return (
    ground('#e9f3f0') +
    cloud(80, 76) +
    cloud(276, 66, 0.8) +
    pagoda(170, 262) +
    house(-46, 190, '#fbefdc') +
    house(196, 190, '#f8e6cf') +
    each(
      [26, 82, 258, 314],
      x => line(`M${x} 168V180`, '#d9a05a', 2) + oval(x, 189, 10, 9, '#ee8a7c') + box(x - 4, 197, 8, 3, '#f8cf7c'),
    ) +
    box(0, 258, 340, 122, '#ddd8cc') +
    each(
      [278, 312, 350],
      (y, i) => box(0, y, 340, 2, '#cbc5b6') + each(steps(20 + i * 18, 340, 66), x => box(x, y, 2, 34, '#cbc5b6')),
    )
  )
}

/** Huts of earth and bamboo, before there were towns. */
const stoneAge = () =>
  ground('#fbeed9') +
  dot(270, 96, 24, '#ffdf9a') +
  area('M0 214L70 140L130 196L190 150L270 214L340 176V262H0Z', '#e9d5bb') +
  area('M22 262Q18 170 90 158Q164 170 160 262Z', '#d3b294') +
  area('M62 262Q60 204 92 202Q124 204 122 262Z', '#9c7a63') +
  line('M40 206l18 8M128 196l14 12M80 176l18-2', '#c09c7d', 4) +
  tree(296, 262, 1.2, '#b9d79a', '#b98d68') +
  box(0, 252, 340, 128, '#ecd2a6') +
  area('M0 312Q120 286 220 310T340 300V380H0Z', '#e2c492') +
  each(
    [
      [300, 300],
      [316, 304],
      [308, 294],
    ],
    ([x, y]) => oval(x, y, 10, 7, '#bdaea2'),
  )

/**
 * The columns start at the eaves, y 166, and end on the upper step at 248. The lower step is 16
 * wider on both sides, and its last unit goes under the lawn.
 */
const temple = () =>
  ground('#e6f2ea') +
  each(
    [
      [30, 216, 0.9],
      [310, 216, 0.9],
    ],
    ([x, y, size]) => pine(x, y, size, '#c3dfbf'),
  ) +
  box(84, 158, 172, 90, '#fbe7c8') +
  area('M56 166Q84 156 104 112H236Q256 156 284 166Z', '#e2968a') +
  line('M104 112H236', '#cf7c72', 6) +
  each([92, 130, 200, 238], x => box(x, 166, 10, 82, '#d98a7e')) +
  box(146, 182, 48, 66, '#c98f6c', 2) +
  box(68, 248, 204, 8, '#d9d3c6', 2) +
  box(52, 256, 236, 9, '#cbc4b4', 2) +
  box(0, 264, 340, 116, '#d5e6c0') +
  area('M120 264H220L262 380H78Z', '#e6e0d2')

/**
 * The middle row of spectators is shifted by 14, half their distance, so heads show between heads.
 * Adding row to the colour index keeps the same colour from standing in one line. The ropes run
 * between the middles of the posts, 26 and 314.
 */
const arena = () =>
  ground('#e6e3f6') +
  each([100, 128, 156], (y, row) =>
    each(steps(row % 2 ? 0 : -14, 340, 28), (x, i) =>
      dot(x + 14, y, 10, ['#d5cdec', '#f3d0d0', '#cfe3f2', '#f4e2bd'][(i + row) % 4]!),
    ),
  ) +
  box(0, 166, 340, 214, '#c7cfe6') +
  area('M30 236H310L340 300V380H0V300Z', '#eef3fb') +
  area('M30 236H310L320 256H20Z', '#ffffff') +
  each(
    [
      [20, 178],
      [308, 178],
    ],
    ([x, y]) => box(x, y, 12, 100, '#e8836a', 4),
  ) +
  each([190, 212, 234], (y, i) => line(`M26 ${y}H314`, ['#f4a9a2', '#ffffff', '#a9cdf3'][i]!, 5)) +
  box(0, 340, 340, 40, '#a9cdf3')

/** Where heroes meet monsters: harmless ruins of toy blocks. */
const battlefield = () =>
  ground('#fbe2d3') +
  dot(170, 150, 60, '#fdf0d8') +
  each(
    [
      [10, 170, 46],
      [64, 190, 34],
      [246, 176, 40],
      [292, 156, 50],
    ],
    ([x, y, width]) =>
      box(x, y, width, 100, '#e6c1b8', 3) +
      each([0, 1], i => each([0, 1, 2], j => box(x + 8 + i * (width / 2 - 3), y + 12 + j * 22, 9, 12, '#f4d9cf', 2))),
  ) +
  area('M0 246Q110 222 200 244T340 236V380H0Z', '#ecd0b4') +
  area('M0 312Q120 286 220 310T340 300V380H0Z', '#e2c0a0') +
  each(
    [
      [50, 300, 16],
      [280, 292, 20],
      [200, 340, 14],
    ],
    ([x, y, size]) => at(x, y, 1, area(`M${-size} 0L${-size * 0.6} ${-size * 0.8}L${size * 0.3} ${-size}L${size} 0Z`, '#cfab8c')),
  )

/**
 * Takes the colours first and returns the drawing function, so the result can be used like any
 * other place. Every second column of dots starts 25 lower, half a step: 20, 70 and so on beside
 * 45, 95.
 */
const plain = (colour: string, spots: string) => () =>
  ground(colour) + each(steps(20, 340, 50), (x, i) => each(steps(i % 2 ? 45 : 20, 380, 50), y => dot(x, y, 5, spots)))

/**
 * The stars look scattered but are computed: i * 53 modulo 110 gives 0, 53, 106, 49, so the
 * heights are 72, 125, 178, 121. They stay between 72 and 181 and come out the same at every call.
 */
const arcade = () =>
  ground('#4a5396') +
  faded(
    0.5,
    each(steps(0, 340, 34), x => box(x, 0, 1.6, 380, '#6a75ba')) + each(steps(0, 380, 34), y => box(0, y, 340, 1.6, '#6a75ba')),
  ) +
  each(steps(20, 330, 44), (x, i) => dot(x, 72 + ((i * 53) % 110), 2.4, '#ffe9a8'))

/**
 * The rules begin at 76, leaving a blank head to the page, and the red margin is drawn last to
 * cross them.
 */
const paper = () =>
  ground('#fffaf0') + each(steps(76, 370, 32), y => box(0, y, 340, 1.8, '#d8e6f3')) + box(30, 0, 1.8, 380, '#f6c3c3')

/**
 * The bars have the colour of the window frame and divide its 80 units into four equal parts; a
 * wider window needs other bars.
 */
const lockup = () =>
  room({ wall: '#e6ddcf', floor: '#d0c3b0', skirting: '#bdae98' }) +
  planks('#c1b39e', 300, 342) +
  pane(130, 92, 80, 60, { frame: '#b8a994' }) +
  line('M150 96v52M170 96v52M190 96v52', '#b8a994', 5) +
  oval(170, 334, 110, 22, '#dcd1bf')

export const tales = {
  palace,
  castle,
  'old-town': oldTown,
  'stone-age': stoneAge,
  temple,
  arena,
  battlefield,
  'lock-up': lockup,
}

/**
 * Here plain runs once for each entry when the module loads and leaves a function behind, while
 * paper and arcade are such functions already. So all values are called in the same way, without
 * arguments.
 */
export const plains = {
  paper,
  arcade,
  'plain-yellow': plain('#fff1cc', '#ffe9b5'),
  'plain-blue': plain('#dcf0fc', '#cfe8f8'),
  'plain-green': plain('#def3d8', '#d1ecc9'),
  'plain-pink': plain('#fde3e8', '#fbd7df'),
  'plain-purple': plain('#ebe3fa', '#e1d7f5'),
  'plain-orange': plain('#ffe6cf', '#ffdcbe'),
  'plain-white': plain('#fbf7ef', '#f4eee2'),
}
