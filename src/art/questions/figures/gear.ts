/** What several of the figures wear, hold or ride. Heads are drawn around their middle, held things around the hand. */
import type { WearShape } from '../../people/hats.ts'
import { area, box, dot, line, oval, put } from '../../svg.ts'
import { darker } from '../../ui/shade.ts'

export const GOLD = '#ffc933'
export const STEEL = '#b9c6d8'
export const WOOD = '#a9683a'

/** Lies behind the whole head, ears included. */
export const behindHead = (svg: string): WearShape => ({ layer: 'behindHead', svg })
export const onSkin = (svg: string): WearShape => ({ layer: 'skin', svg })
/** Over eyes and mouth. */
export const onFace = (svg: string): WearShape => ({ layer: 'face', svg })
export const onHead = (svg: string): WearShape => ({ layer: 'head', svg })
export const onTorso = (svg: string): WearShape => ({ layer: 'torso', svg })
export const behind = (svg: string): WearShape => ({ layer: 'behind', svg })
/** Covers the cheeks, which would shine through a beard. */
export const bearded = (svg: string): WearShape => ({ layer: 'skin', covers: 'cheeks', svg })

/** A pole that stands on the ground beside the person who holds it; its top lies at `top`. */
export const pole = (top: number, head: string, colour = WOOD, width = 6.5): `<${string}` =>
  `<g>${line(`M0,78 V${top}`, colour, width)}${put(head, 0, top)}</g>`

export const prayerBeads = (colour: string, size = 5): WearShape =>
  onTorso(
    Array.from({ length: 11 }, (_, i) => {
      const angle = (i / 10) * Math.PI
      return dot(-20 * Math.cos(angle), -46 + 20 * Math.sin(angle), size, i % 2 ? colour : darker(colour, 0.15))
    }).join(''),
  )

/** A ribbon that floats from both hands and behind the shoulders. */
export const ribbon = (colour: string): string =>
  line('M-104,-92 C-84,-122 -66,-62 -34,-66 S34,-66 44,-74 S84,-122 104,-92', darker(colour, 0.15), 13) +
  line('M-104,-92 C-84,-122 -66,-62 -34,-66 S34,-66 44,-74 S84,-122 104,-92', colour, 9)

/** The front half of a horse that looks to the left, its chest ending at y 0; about 220 high. */
export const horse = (coat: string, mane: string, bridle: string): string =>
  area('M-52,0 C-56,-50 -46,-86 -30,-110 L26,-150 C58,-120 66,-50 60,0Z', coat) +
  area('M26,-196 C66,-190 82,-120 76,-70 C74,-50 66,-50 62,-66 C58,-104 44,-140 22,-168Z', mane) +
  area('M2,-186 L8,-224 L30,-190Z', coat) +
  area('M8,-192 L12,-212 L22,-192Z', '#f4a9a2') +
  area(
    'M-84,-118 C-92,-136 -84,-150 -66,-160 C-40,-196 -6,-208 22,-192 C50,-174 40,-130 16,-112 C-4,-98 -20,-110 -40,-104 C-60,-98 -78,-104 -84,-118Z',
    coat,
  ) +
  area('M-84,-118 C-92,-136 -84,-150 -68,-158 C-58,-140 -54,-120 -56,-101 C-68,-102 -80,-108 -84,-118Z', darker(coat, 0.12)) +
  dot(-74, -134, 3.5, '#3d2123') +
  line('M-80,-114 C-72,-110 -66,-112 -62,-116', '#3d2123', 3) +
  oval(-20, -158, 7, 10, '#3d2123') +
  dot(-23, -162, 3, '#ffffff') +
  line('M-56,-166 L-42,-104 M-50,-134 L-2,-136 L14,-194 M-42,-104 L-2,-136', bridle, 6) +
  dot(-41, -106, 6, GOLD)

/** A boat on the water, which begins at y 0; its front is on the left. */
export const boat = (width: number, colour = '#c9854f'): string =>
  area(
    `M${-width / 2},-34 H${width / 2} Q${width / 2 - 14},14 ${width / 2 - 44},14 H${-width / 2 + 44} Q${-width / 2 + 14},14 ${-width / 2},-34Z`,
    darker(colour, 0.12),
  ) + area(`M${-width / 2},-34 H${width / 2} L${width / 2 - 6},-16 H${-width / 2 + 6}Z`, colour)

/** Flames on the ground, with their left end at x 0. */
export const flames = (width: number, height: number): string => {
  const tongues = Math.round(width / 44)
  const tongue = (x: number, high: number, colour: string) =>
    area(
      `M${x - 28},0 C${x - 30},${-high * 0.4} ${x - 8},${-high * 0.5} ${x - 4},${-high} C${x + 16},${-high * 0.7} ${x + 32},${-high * 0.4} ${x + 28},0Z`,
      colour,
    )
  const row = (fraction: number, colour: string, shift: number) =>
    Array.from({ length: tongues }, (_, i) =>
      tongue((i + 0.5) * (width / tongues) + shift, height * fraction * (i % 2 ? 0.76 : 1), colour),
    ).join('')
  return row(1, '#ff8a3d', 0) + row(0.62, '#ffc233', 4)
}

export const cloudBank = (x: number, y: number, size: number, colour = '#ffffff'): string =>
  put(
    dot(-60, 0, 34, colour) +
      dot(-14, -16, 44, colour) +
      dot(42, -4, 38, colour) +
      dot(82, 8, 26, colour) +
      box(-90, 0, 190, 34, colour, 17),
    x,
    y,
    { scale: size },
  )
