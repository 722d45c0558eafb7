/** Kinds of clothes, such as a tracksuit or a dress, of which outfits are made in several colours. */
import { area, both, box, dot, line } from '../../svg.ts'
import { darker, lighter } from '../../ui/shade.ts'
import type { Outfit } from './cloth.ts'
import * as c from './cloth.ts'

/**
 * Builds whole outfits from a few colours, so that one cut can be worn in many versions. Each
 * function returns a new `Outfit`, puts together its pieces from cloth.ts and derives the shades
 * of sleeves, legs or trimmings from the main colour where it can. What differs between wearers,
 * such as the legs or a sign on the chest, comes in as an argument.
 */
const { WHITE, WHITE_SLEEVE, DARK, GOLD } = c
export const SPORT_SHOE = '#f1f1f6'

export const track = (colour: string): Outfit => ({
  torso: colour,
  around: c.lower(-22, WHITE),
  front: c.neckline(GOLD, -41, 8) + both(area('M0,-40 L7,-51 H13 L3,-36Z', WHITE)) + line('M0,-38 V-1', '#c9c6d8', 2),
  sleeve: c.long(colour, WHITE),
  legs: c.trousers(darker(colour, 0.08), SPORT_SHOE, WHITE),
})
/**
 * `below` replaces the legs and the skirt together, so passing it gives a sailor top without a
 * skirt. The blue yoke sags to -28 in the middle, and the bow at -26 covers that lowest part.
 */
export const sailor = (colour: string, below?: Pick<Outfit, 'legs'>): Outfit => ({
  torso: WHITE,
  around:
    area('M-13,-51 C-21,-50 -25,-46 -25,-38 L-25.3,-32 Q0,-24 25.3,-32 L25,-38 C25,-46 21,-50 13,-51Z', colour) +
    line('M-25,-36.5 Q0,-29 25,-36.5', '#ffffff', 2),
  front: c.bow('#f8312f', -26),
  sleeve: c.long(WHITE_SLEEVE),
  ...(below ?? { legs: c.socks('#ffffff'), skirt: c.skirt(colour) }),
})
export const vest = (colour: string, options: Pick<Outfit, 'legs' | 'skirt'>): Outfit => ({
  torso: colour,
  around: c.band(-8, -4, lighter(colour, 0.35)),
  front: c.neckline(WHITE, -31, 12) + c.tie('#f8312f'),
  sleeve: c.long(WHITE_SLEEVE),
  ...options,
})
export const hoodie = (colour: string, legs: Outfit['legs']): Outfit => ({
  torso: colour,
  around: area('M-21,-47 Q0,-58 21,-47 Q16,-38 0,-38 Q-16,-38 -21,-47Z', darker(colour)),
  front: line('M-6,-36 V-27 M6,-36 V-27', '#ffffff', 2.6) + area('M-11,-17 H11 L17,-5 H-17Z', darker(colour, 0.13)),
  sleeve: c.long(darker(colour, 0.04)),
  legs,
})
export const cardigan = (colour: string, skirt: string, legs: Outfit['legs'], accent = GOLD): Outfit => ({
  torso: colour,
  front: c.jacketFront(colour, WHITE, accent),
  sleeve: c.long(darker(colour, 0.06)),
  legs,
  skirt: c.skirt(skirt, 13),
})
/**
 * The shorter tie of 14 ends at -23, just past the shirt's tip at -24, which leaves room for the
 * button at -17.
 */
export const suit = (colour: string, tie: string, shirt = WHITE): Outfit => ({
  torso: colour,
  front: c.lapels(colour, shirt) + c.tie(tie, 14) + c.buttons([-17], GOLD),
  sleeve: c.long(lighter(colour, 0.06)),
  legs: c.trousers(darker(colour, 0.12), '#5a3a32'),
})
export const polo = (colour: string, trousers: string, shoe = '#5a3a32'): Outfit => ({
  torso: colour,
  front: c.neckline(darker(colour), -38, 8) + c.collar(WHITE) + line('M0,-38 V-30', darker(colour), 1.8),
  sleeve: c.short(lighter(colour, 0.06)),
  legs: c.trousers(trousers, shoe),
})
/**
 * `sign` is finished markup, already placed in torso coordinates; the empty default adds nothing.
 */
export const shirt = (colour: string, legs: Outfit['legs'], sign = ''): Outfit => ({
  torso: colour,
  front: area('M-10,-51 Q0,-39 10,-51Z', darker(colour, 0.16)) + sign,
  sleeve: c.short(darker(colour, 0.05)),
  legs,
})
export const dress = (colour: string, sign = '', length = 13): Outfit => ({
  torso: colour,
  front: area('M-13,-51 Q0,-36 13,-51Z', WHITE) + sign,
  sleeve: c.short(lighter(colour, 0.2)),
  legs: c.socks('#ffffff', darker(colour, 0.1)),
  skirt: c.skirt(lighter(colour, 0.12), length, -14),
})
/**
 * `number` is bare path data, unlike the `sign` of a shirt, because it is stroked here in the
 * second colour.
 */
export const jersey = (colour: string, number: string, second = WHITE): Outfit => ({
  torso: colour,
  around: c.band(-7, -3, second),
  front: c.neckline(second, -40, 9) + line(number, second, 4),
  sleeve: { colour, length: 0.3, width: 15 },
  legs: c.shorts(colour, SPORT_SHOE, '#ffffff'),
})
/**
 * The sash is drawn twice: `around` puts it on the back as well, and `crossed` repeats it over the
 * end of the first collar, which reaches -14. Keep the heights of both at -17 to -8.
 */
export const robe = (colour: string, trim: string, sash: string): Outfit => ({
  torso: colour,
  around: c.band(-17, -8, sash),
  front: c.crossed(trim, sash),
  sleeve: c.wide(darker(colour, 0.06), trim),
  legs: c.socks(undefined, DARK),
  skirt: c.gown(colour, trim, -10),
})
/**
 * The bib ends at -20, below the trouser top at -24, so the two overlap and no shirt shows between
 * them.
 */
export const workwear = (colour: string, shirtColour: string): Outfit => ({
  torso: shirtColour,
  around: c.lower(-24, colour) + line('M-14,-49 V-24 M14,-49 V-24', colour, 5),
  front: area('M-14,-32 H14 V-20 H-14Z', colour) + both(dot(12, -28, 2.2, GOLD)) + box(-7, -20, 14, 9, darker(colour, 0.12), 2),
  sleeve: c.short(darker(shirtColour, 0.05)),
  legs: c.trousers(colour, SPORT_SHOE),
})
export const safety = (colour: string, bright: string, legs: string): Outfit => ({
  torso: colour,
  around: c.band(-14, -9, bright) + line('M-15,-50 V-14 M15,-50 V-14', bright, 4.5),
  front: line('M0,-48 V-1', darker(colour), 2),
  sleeve: c.long(colour, bright),
  legs: c.trousers(legs, DARK),
})
