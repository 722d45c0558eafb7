/** What the first Chinese characters were written on: shoulder blades, tortoise shells, slips of bamboo. */
import { area, box, dot, each, line, oval, put } from '../../svg.ts'

interface Writing {
  drawing: string
  ink: string
  /** Colour of the light on the lower edge of a carved stroke. */
  edge?: string
  /** The space for one Chinese character: middle x and y, width, height. */
  room: readonly [x: number, y: number, width: number, height: number]
}

const crumbs = (colour: string, ...places: (readonly [number, number, number])[]) =>
  each(places, ([x, y, size]) => oval(x, y, size, size * 0.7, colour))

const blade =
  'M4 178C4 150 24 132 52 134C120 138 176 104 226 58C262 26 330 6 420 4C480 3 530 12 562 22C572 60 574 110 572 178C574 240 570 300 560 340C520 350 470 356 420 354C340 352 280 336 234 306C176 266 120 222 60 224C24 226 4 206 4 178Z'

const bone =
  box(0, 0, 580, 356, '#a9794f') +
  crumbs(
    '#93663f',
    [38, 40, 7],
    [120, 24, 9],
    [96, 78, 5],
    [170, 52, 6],
    [30, 300, 8],
    [92, 330, 6],
    [150, 292, 9],
    [206, 338, 6],
  ) +
  crumbs('#bd9068', [70, 56, 4], [150, 86, 4], [60, 268, 5], [120, 312, 4], [184, 318, 3]) +
  put(area(blade, '#7d5433', 0.45), 2, 7) +
  area(blade, '#f5e7c6') +
  area(
    'M4 178C6 194 30 206 62 202C130 200 190 244 244 280C300 314 380 326 450 320C500 318 540 312 568 300L560 340C520 350 470 356 420 354C340 352 280 336 234 306C176 266 120 222 60 224C24 226 4 206 4 178Z',
    '#e4ce9f',
  ) +
  line('M24 156C34 146 48 146 62 148', '#fffaf0', 7) +
  line('M290 38C330 24 370 18 410 18', '#fffaf0', 7) +
  line('M208 150L222 162L216 178M540 60L528 96L544 118M528 96L512 88', '#cdb27e', 4) +
  crumbs('#d8c08d', [104, 176, 10], [538, 246, 8], [548, 214, 6])

const plate =
  'M134 14Q290 24 446 14C450 44 462 60 486 66C526 74 560 104 562 136C562 152 556 164 544 172L532 178L544 184C556 192 562 204 562 220C560 252 526 282 486 290C462 296 450 312 446 342Q290 332 134 342C130 312 118 296 94 290C54 282 20 252 18 220C18 204 22 190 28 178C22 166 18 152 18 136C20 104 54 74 94 66C118 60 130 44 134 14Z'

const shell =
  box(0, 0, 580, 356, '#80ae9f') +
  crumbs(
    '#71a091',
    [40, 36, 7],
    [98, 20, 5],
    [522, 30, 8],
    [470, 46, 5],
    [36, 318, 7],
    [110, 332, 8],
    [500, 326, 9],
    [552, 296, 5],
  ) +
  put(area(plate, '#4f7f72', 0.5), 4, 8) +
  area(plate, '#f4d9a6') +
  line(plate, '#d9ab66', 8) +
  line(
    'M24 178H534M290 20V336M182 22C206 74 206 120 198 178C206 236 206 282 182 334M398 22C374 74 374 120 382 178C374 236 374 282 398 334M96 70C118 104 122 142 120 178C122 214 118 252 96 286M484 70C462 104 458 142 460 178C458 214 462 252 484 286',
    '#e3bc7d',
    4,
  ) +
  line('M40 116C48 100 64 88 84 84M158 32C200 36 230 37 262 37', '#fff3d6', 7)

const SLIP = 58
const slips = Array.from({ length: 10 }, (_, i) => {
  const x = i * SLIP
  const top = 10 + ((i * 7) % 9)
  const colour = ['#ecd494', '#e4c87f', '#e9cf8b'][(i * 2) % 3]!
  const knot = 60 + ((i * 97) % 230)
  return (
    box(x, top, SLIP, 342 - ((i * 5) % 8) - top, colour, 5) +
    line(`M${x + 0.5} ${top + 4}V338`, '#c79f4f', 2.5) +
    line(`M${x + 7} ${top + 9}V330`, '#f6e5b4', 3) +
    line(`M${x + 6} ${knot}Q${x + 29} ${knot + 8} ${x + 52} ${knot}`, '#cfa95c', 3)
  )
})
const string = (y: number) => line(`M0 ${y}H580`, '#9c3b31', 7) + each(slips, (_, i) => dot(i * SLIP, y, 7, '#b94a3c'))
const bamboo = box(0, 0, 580, 356, '#a8823f') + slips.join('') + string(32) + string(324)

export type Ground = 'bone' | 'shell' | 'bamboo'

export const grounds: Record<Ground, Writing> = {
  bone: { drawing: bone, ink: '#3a2620', edge: '#fffaf0', room: [386, 176, 300, 292] },
  shell: { drawing: shell, ink: '#a5301f', edge: '#fff3d6', room: [290, 178, 360, 288] },
  bamboo: { drawing: bamboo, ink: '#241a1c', room: [290, 178, 420, 282] },
}
