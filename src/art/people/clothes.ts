/** What people wear from neck to shoe: one line an outfit. */

import type { Outfit } from './cloth.ts'
import * as c from './cloth.ts'
import { area, both, box, dot, line, put, shade, tint } from './svg.ts'

/**
 * Taken out of the namespace so that rows can write them without `c.`. White garments use two of
 * them: WHITE for the torso or the part that shows at the neck, WHITE_SLEEVE for the arms, as in
 * sailor, vest, labCoat and chef.
 */
const { WHITE, WHITE_SLEEVE, NAVY, DARK, BROWN, GOLD } = c
/**
 * Nearly white, yet the sole still shows, because drawShoe paints it 0.18 darker than the shoe.
 * Where an outfit gives 'none' in place of a shoe colour, drawLeg draws a bare foot in the
 * wearer's skin.
 */
const SPORT_SHOE = '#f1f1f6'

/**
 * The outfits draw in a measure of their own: x is 0 in the middle, y runs down from about -51 at
 * the neck to 0 at the torso's lower edge, and skirts go on below 0. Pieces are joined as SVG
 * markup, where later ones paint over earlier ones, so the zip comes last. It spans -38 to -1 and
 * stops just short of the hem.
 */
const track = (colour: string): Outfit => ({
  torso: colour,
  around: c.lower(-22, WHITE),
  front: c.neckline(GOLD, -41, 8) + both(area('M0,-40 L7,-51 H13 L3,-36Z', WHITE)) + line('M0,-38 V-1', '#c9c6d8', 2),
  sleeve: c.long(colour, WHITE),
  legs: c.trousers(shade(colour, 0.08), SPORT_SHOE, WHITE),
})
/**
 * The collar's lower edge and its white trim are parallel curves. A Q curve passes only halfway
 * towards its control point: the edge runs from -32 at the sides to -28 in the middle, the trim
 * from -36.5 to -32.75. Moving one means moving the other. The bow at -26 then sits just under the
 * collar's lowest point.
 */
const sailor = (colour: string): Outfit => ({
  torso: WHITE,
  around:
    area('M-13,-51 C-21,-50 -25,-46 -25,-38 L-25.3,-32 Q0,-24 25.3,-32 L25,-38 C25,-46 21,-50 13,-51Z', colour) +
    line('M-25,-36.5 Q0,-29 25,-36.5', '#ffffff', 2),
  front: c.bow('#f8312f', -26),
  sleeve: c.long(WHITE_SLEEVE),
  legs: c.socks('#ffffff'),
  skirt: c.skirt(colour),
})
/**
 * The body is the same with trousers or with a skirt, so the caller hands in what comes below it:
 * vestPurple passes legs alone, vestRed legs and a skirt. Pick keeps callers from replacing the
 * torso or sleeves through `more`. White neckline and white sleeves together read as one shirt
 * under the vest.
 */
const vest = (colour: string, more: Pick<Outfit, 'legs' | 'skirt'>): Outfit => ({
  torso: colour,
  around: c.band(-8, -4, tint(colour, 0.35)),
  front: c.neckline(WHITE, -31, 12) + c.tie('#f8312f'),
  sleeve: c.long(WHITE_SLEEVE),
  ...more,
})
/**
 * The hood's upper curve peaks at -52.5, a little above the neck line at -51, so it shows behind
 * the collar. The strings start at -36, just under the hood's lower edge at -38. Hood, pocket and
 * sleeves take different amounts of shade from one colour; with equal amounts they would merge
 * into one patch.
 */
const hoodie = (colour: string, legs: Outfit['legs']): Outfit => ({
  torso: colour,
  around: area('M-21,-47 Q0,-58 21,-47 Q16,-38 0,-38 Q-16,-38 -21,-47Z', shade(colour)),
  front: line('M-6,-36 V-27 M6,-36 V-27', '#ffffff', 2.6) + area('M-11,-17 H11 L17,-5 H-17Z', shade(colour, 0.13)),
  sleeve: c.long(shade(colour, 0.04)),
  legs,
})
/**
 * `accent` goes to the jacket front and is gold unless given, as in cardiganBlue. The artist
 * spreads this outfit and then sets a front of her own, which replaces the jacket front
 * altogether, while torso, sleeves, legs and skirt stay.
 */
const cardigan = (colour: string, skirt: string, legs: Outfit['legs'], accent = GOLD): Outfit => ({
  torso: colour,
  front: c.jacketFront(colour, WHITE, accent),
  sleeve: c.long(shade(colour, 0.06)),
  legs,
  skirt: c.skirt(skirt, 13),
})
/**
 * Sleeves are tinted and trousers shaded, so that arms and legs stand out from a torso of the same
 * colour. The tie is drawn after the lapels and lies over the shirt. Groom replaces the whole
 * front, so the tie colour it passes has no effect there; the magician merely adds a cape.
 */
const suit = (colour: string, tie: string, shirt = WHITE): Outfit => ({
  torso: colour,
  front: c.lapels(colour, shirt) + c.tie(tie, 14) + c.buttons([-17], GOLD),
  sleeve: c.long(tint(colour, 0.06)),
  legs: c.trousers(shade(colour, 0.12), '#5a3a32'),
})
/**
 * The order in front matters: neckline, then the white collar over it, then the button strip from
 * -38 to -30 on top. Shopkeeper reuses torso, sleeves and legs, but its own front with the green
 * apron takes the place of all three, so it has to bring a collar again.
 */
const polo = (colour: string, trousers: string, shoe = '#5a3a32'): Outfit => ({
  torso: colour,
  front: c.neckline(shade(colour), -38, 8) + c.collar(WHITE) + line('M0,-38 V-30', shade(colour), 1.8),
  sleeve: c.short(tint(colour, 0.06)),
  legs: c.trousers(trousers, shoe),
})
/**
 * `sign` is finished SVG markup, such as a heart or a star, and is appended after the neck opening
 * so that it lies on top. The opening is a curve with its control point at -39, which brings its
 * lowest point to -45, well above signs placed at -24.
 */
const shirt = (colour: string, legs: Outfit['legs'], sign = ''): Outfit => ({
  torso: colour,
  front: area('M-10,-51 Q0,-39 10,-51Z', shade(colour, 0.16)) + sign,
  sleeve: c.short(shade(colour, 0.05)),
  legs,
})
/**
 * One colour gives four tones: the torso as it is, lighter sleeves and skirt, darker shoes. The
 * neck opening dips to -43.5, so a sign around -26 to -34 stays clear of it. dressRed passes a
 * length of 18 in place of 13. stageDress keeps everything but the legs.
 */
const dress = (colour: string, sign = '', length = 13): Outfit => ({
  torso: colour,
  front: area('M-13,-51 Q0,-36 13,-51Z', WHITE) + sign,
  sleeve: c.short(tint(colour, 0.2)),
  legs: c.socks('#ffffff', shade(colour, 0.1)),
  skirt: c.skirt(tint(colour, 0.12), length, -14),
})
/**
 * `number` is path data such as SEVEN, not a digit, and is stroked 4 wide in the second colour.
 * That colour must therefore contrast with the shirt: jerseyWhite passes red, since the default
 * white would vanish on it. The sleeve covers the first 0.3 of the arm's curve and is 15 wide,
 * against the 14 that drawArm uses when no width is given.
 */
const jersey = (colour: string, number: string, second = WHITE): Outfit => ({
  torso: colour,
  around: c.band(-7, -3, second),
  front: c.neckline(second, -40, 9) + line(number, second, 4),
  sleeve: { colour, length: 0.3, width: 15 },
  legs: c.shorts(colour, SPORT_SHOE, '#ffffff'),
})
/**
 * The sash colour is used twice, for the band from -17 to -8 and for the crossed front, so the two
 * look like one piece of cloth. The emperor's extra dot at -12.5 is the exact middle of that band
 * and has to move with it. Official and wizard replace the front but keep the band, because it
 * belongs to `around`.
 */
const robe = (colour: string, trim: string, sash: string): Outfit => ({
  torso: colour,
  around: c.band(-17, -8, sash),
  front: c.crossed(trim, sash),
  sleeve: c.wide(shade(colour, 0.06), trim),
  legs: c.socks(undefined, DARK),
  skirt: c.gown(colour, trim, -10),
})
/**
 * The torso is the shirt and the dungarees are painted over it. The straps end at -24, the same
 * level that is handed to c.lower, so they meet the trousers without a gap. The bib reaches from
 * -32 to -20 and the pocket begins exactly there. Overalls and farmer put stripes under the straps
 * and replace `around`, so they must repeat trousers and straps themselves, with the two levels
 * equal again.
 */
const workwear = (colour: string, shirtColour: string): Outfit => ({
  torso: shirtColour,
  around: c.lower(-24, colour) + line('M-14,-49 V-24 M14,-49 V-24', colour, 5),
  front: area('M-14,-32 H14 V-20 H-14Z', colour) + both(dot(12, -28, 2.2, GOLD)) + box(-7, -20, 14, 9, shade(colour, 0.12), 2),
  sleeve: c.short(shade(shirtColour, 0.05)),
  legs: c.trousers(colour, SPORT_SHOE),
})
/**
 * Here `legs` is a plain colour, unlike in hoodie or shirt, where it is a finished description of
 * the legs. The bright colour appears as belt, braces and cuffs; the braces run down to -14, the
 * belt's upper edge, so that they join it.
 */
const safety = (colour: string, bright: string, legs: string): Outfit => ({
  torso: colour,
  around: c.band(-14, -9, bright) + line('M-15,-50 V-14 M15,-50 V-14', bright, 4.5),
  front: line('M0,-48 V-1', shade(colour), 2),
  sleeve: c.long(colour, bright),
  legs: c.trousers(legs, DARK),
})

/**
 * Path data without colour or width, which jersey adds. Both numbers stand between -29 and -14;
 * with half the stroke of 4 they reach down to -12 and stay clear of the band that starts at -7.
 */
const SEVEN = 'M-6,-29 H6 L-1,-14'
/**
 * A short upstroke from the left, then a stem at x = 1; it shares the top and bottom of SEVEN, so
 * either fits any jersey.
 */
const ONE = 'M-4,-26 L1,-29 V-14'
/**
 * Three bars, each 14 wide and 11 apart, shared by tang and tangRed. Both outfits add them after
 * the centre line, so the bars cross over it. Without join('') the array would turn into text with
 * commas between the pieces of markup.
 */
const frogs = [-38, -27, -16].map(y => line(`M-7,${y} H7`, GOLD, 3)).join('')

/**
 * `satisfies` checks each row as an Outfit and keeps the exact keys, from which cast takes the
 * names a person may wear. In a row that spreads a helper, a key written afterwards replaces the
 * helper's value whole; nothing is merged. Sleeves written out as objects follow drawArm: with a
 * cuff the main colour stops at 0.72 of the length. For winter that is 0.88 * 0.72, about 0.63 of
 * the arm, and the cuff shows from there to 0.88.
 */
export const clothes = {
  trackBlue: track('#2f8be6'),
  trackGreen: track('#2fae7a'),
  trackRed: track('#f4687d'),
  sailorBlue: sailor('#2f6fd3'),
  sailorRed: sailor('#d94f6d'),
  vestPurple: vest('#8d65c5', { legs: c.trousers(NAVY, BROWN) }),
  vestRed: vest('#f4687d', { legs: c.socks('#ffffff', NAVY), skirt: c.skirt('#b53a5c') }),
  overalls: {
    ...workwear('#3d7fdb', '#f7d25e'),
    around:
      c.stripes('#b8b4a6', [-43, -36, -29], 2.4) + c.lower(-22, '#3d7fdb') + line('M-14,-49 V-22 M14,-49 V-22', '#3d7fdb', 5),
  },
  pinafore: {
    torso: '#ffffff',
    around: c.stripes('#ffd58a', [-42, -35, -28], 3) + line('M-14,-49 V-20 M14,-49 V-20', '#f7a928', 5) + c.lower(-22, '#f7a928'),
    front: both(dot(14, -20, 2.6, GOLD)),
    sleeve: { colour: '#fff1d6', length: 0.36, width: 15 },
    legs: c.socks('#ffffff', '#f8312f'),
    skirt: c.skirt('#f7a928', 12, -15),
  },
  hoodieOrange: hoodie('#ff8a3d', c.trousers('#4a72bd', SPORT_SHOE)),
  hoodieTeal: hoodie('#56c0b0', c.trousers('#f3f3fb', SPORT_SHOE)),
  hoodieGrey: hoodie('#8b93ad', c.trousers(NAVY, SPORT_SHOE)),
  cardiganBlue: cardigan('#8ec5f0', '#5a70c4', c.socks('#ffffff', NAVY), '#f4687d'),
  cardiganTeal: cardigan('#57bfb0', NAVY, c.socks(undefined, '#c9104a')),
  cardiganLilac: cardigan('#c08fd0', '#6d5797', c.socks(undefined, '#5a3a32')),
  cardiganRose: cardigan('#f290ac', '#8d65c5', c.socks(undefined, '#6d4aa0')),
  gardener: workwear('#3fa66a', '#fff0c2'),
  dressPink: dress('#f782a8', c.bow('#ffffff', -34)),
  dressYellow: dress('#f7b733', c.heart(0, -26, 0.8, '#f4687d')),
  dressBlue: dress('#5aa9ee', c.star(0, -26, 0.7, GOLD)),
  dressRed: dress('#ea4257', '', 18),
  artist: {
    ...cardigan('#f7b04a', '#7a4a8c', c.socks(undefined, '#7a4a35')),
    front:
      area('M-16,-44 H16 L18,-2 H-18Z', '#fff6dc') +
      dot(-8, -28, 3.5, '#f4687d') +
      dot(5, -19, 4, '#4aa9ee') +
      dot(-5, -11, 3, '#3fb970') +
      dot(9, -33, 2.5, GOLD),
  },
  suit: suit('#3f5aa6', '#f8312f'),
  suitBlack: suit('#3b3550', '#8d65c5'),
  groom: {
    ...suit('#3b3550', '#3b3550'),
    front: c.lapels('#3b3550', WHITE) + c.bow('#f8315c', -41) + dot(15, -30, 3.5, '#f4687d'),
  },
  coach: {
    torso: '#f8312f',
    front:
      c.neckline(WHITE, -38, 10) +
      line('M-10,-50 L0,-27 L10,-50', NAVY, 2) +
      box(-6, -29, 11, 7, GOLD, 2) +
      dot(-2, -22, 4.5, GOLD),
    sleeve: c.short('#f8312f'),
    legs: c.trousers(NAVY, SPORT_SHOE, '#ffffff'),
  },
  apron: {
    torso: '#f29aae',
    front: area('M-15,-49 H-11 L-9,-38 H9 L11,-49 H15 L18,-8 H-18Z', '#fff6dc') + c.heart(0, -19, 0.95, '#f4687d'),
    sleeve: c.long('#f29aae'),
    legs: c.socks(undefined, '#8a5a4a'),
    skirt: c.skirt('#c4566f', 13),
  },
  poloGreen: polo('#4fb47a', '#a56f4c'),
  poloBlue: polo('#4a90d9', '#5a5672'),
  tang: {
    torso: '#9466c4',
    front: line('M0,-49 V-1', shade('#9466c4'), 2) + frogs,
    sleeve: c.long('#8d5fbf'),
    legs: c.trousers('#5e5672', DARK),
  },
  tangRed: {
    torso: '#e2384a',
    front: line('M0,-49 V-1', shade('#e2384a'), 2) + frogs,
    sleeve: c.long('#d8324a', GOLD),
    legs: c.trousers('#8a2436', DARK),
  },
  labCoat: {
    torso: WHITE,
    front:
      c.neckline('#6fc3e8', -28, 12) +
      both(area('M10,-51 L0,-28 L12,-36 L17,-49Z', '#dedeea')) +
      box(7, -20, 11, 8, '#d3d3e2', 1.5) +
      line('M0,-27 V-1', '#d3d3e2', 2),
    sleeve: c.long(WHITE_SLEEVE),
    legs: c.trousers('#6fc3e8', SPORT_SHOE),
  },
  nurse: {
    torso: '#ffc4d3',
    front: c.collar(WHITE) + line('M12,-33 V-23 M7,-28 H17', '#f4454f', 3.4) + c.buttons([-34, -24, -14]),
    sleeve: c.short('#f7b5c6'),
    legs: c.socks('#ffffff', '#ffffff'),
    skirt: c.skirt('#ffc4d3', 14, -10),
  },
  uniform: {
    torso: '#3d7bd0',
    around: c.belt(NAVY, GOLD),
    front: c.collar('#2f62b3') + c.tie('#2c2447') + area('M11,-37 H19 V-30 Q15,-24 11,-30Z', GOLD),
    sleeve: c.short('#3d7bd0'),
    legs: c.trousers('#2d5394', '#2c2447'),
  },
  guard: {
    torso: '#5f6b85',
    around: c.belt(DARK, '#c9ccd8'),
    front: c.collar('#4a546b') + c.buttons([-30, -20]),
    sleeve: c.long('#5a657e'),
    legs: c.trousers('#4a546b', DARK),
  },
  royal: {
    torso: '#dc3450',
    front: area('M-9,-51 H9 V0 H-9Z', '#ffffff') + box(-6, -51, 12, 51, GOLD),
    sleeve: c.wide('#cf2f4b', WHITE),
    legs: c.socks(undefined, DARK),
    skirt: c.gown('#dc3450', '#ff9fb0', -14),
    cape: '#b32445',
  },
  ballGown: {
    torso: '#f59abb',
    around: area('M-25,-42 Q0,-30 25,-42 C24,-48 20,-51 13,-51 H-13 C-20,-51 -24,-48 -25,-42Z', '#fff0f5'),
    front: c.star(0, -28, 0.65, GOLD),
    sleeve: c.long('#f08bb0'),
    legs: c.socks(undefined, '#f4687d'),
    skirt: c.gown('#ff9fc2', '#ffd3e2'),
  },
  ballGownBlue: {
    torso: '#7cc0f5',
    around: area('M-25,-42 Q0,-30 25,-42 C24,-48 20,-51 13,-51 H-13 C-20,-51 -24,-48 -25,-42Z', '#f0f8ff'),
    front: c.star(0, -28, 0.65, GOLD),
    sleeve: c.long('#66b0ea'),
    legs: c.socks(undefined, '#4a90d9'),
    skirt: c.gown('#8fcbf8', '#d6ecff'),
  },
  bride: {
    torso: '#ffffff',
    around: c.band(-19, -15, '#f6d7e2'),
    front: area('M-13,-51 Q0,-34 13,-51Z', '#f6e6ee') + c.heart(0, -27, 0.5, '#f4a3b8'),
    sleeve: c.short('#f1eef8'),
    legs: c.socks(undefined, '#ffffff'),
    skirt: c.gown('#fbf9ff', '#f6d7e2'),
  },
  prisoner: {
    torso: WHITE,
    around: c.stripes('#3f3b66', [-46, -36, -26, -16, -6], 5),
    sleeve: c.long('#5b5676'),
    legs: c.trousers('#403a68', '#2c2447'),
  },
  prince: {
    torso: '#4468c9',
    around: c.belt('#ffffff', GOLD),
    front: line('M-8,-40 H8 M-8,-30 H8 M-8,-20 H8', GOLD, 2.6) + both(area('M15,-49 H24 L26,-41 H16Z', GOLD)),
    sleeve: c.long('#3f60bd', GOLD),
    legs: c.trousers('#f1f1fa', '#5a3a32'),
    cape: '#e2485c',
  },
  hero: {
    torso: '#17a08f',
    around: c.belt('#ffffff', GOLD, -10),
    front: dot(0, -28, 11, '#ffffff') + c.star(0, -28, 0.9, '#ff8a3d'),
    sleeve: c.long('#17a08f', '#ffffff'),
    legs: c.trousers('#138a7c', '#ff8a3d'),
    cape: '#ff8a3d',
  },
  heroine: {
    torso: '#d94fa0',
    around: c.belt(GOLD, '#ffffff', -12),
    front: c.star(0, -30, 0.95, GOLD),
    sleeve: c.long('#ffffff', '#d94fa0'),
    legs: c.socks('#ffffff', '#b5327f'),
    skirt: c.skirt('#b93f8a', 9),
    cape: '#8d65c5',
  },
  chef: {
    torso: WHITE,
    front: both(c.buttons([-34, -24, -14], '#b9b6cc', 6)) + area('M-12,-51 H12 L5,-42 H-5Z', '#3d7bd0'),
    sleeve: c.long(WHITE_SLEEVE),
    legs: c.trousers('#6a6683', DARK),
  },
  waiter: {
    torso: '#3b3550',
    front: c.neckline(WHITE, -20, 13) + c.bow('#f8312f', -43) + c.buttons([-14, -7], GOLD),
    sleeve: c.long(WHITE_SLEEVE),
    legs: c.trousers('#3b3550', DARK),
  },
  shopkeeper: {
    ...polo('#e9eef8', '#5a5672'),
    front: c.collar('#cfd8ea') + area('M-16,-34 H16 L19,-1 H-19Z', '#3fa66a') + box(-8, -18, 16, 9, '#338a57', 2),
  },
  farmer: {
    ...workwear('#4a76b8', '#e9604f'),
    around: c.stripes('#d14c3f', [-44, -36], 2.5) + c.lower(-24, '#4a76b8') + line('M-14,-49 V-24 M14,-49 V-24', '#4a76b8', 5),
  },
  fisherman: {
    torso: '#e8dcc0',
    around: c.lower(-26, '#5c8f7d') + line('M-14,-49 V-26 M14,-49 V-26', '#5c8f7d', 5),
    sleeve: c.long('#ded0b0'),
    legs: c.trousers('#4f7f6e', '#3d6558'),
  },
  villager: {
    torso: '#b98a5a',
    front: c.crossed('#8a6038', '#6b4a30'),
    sleeve: c.long('#ad7f50'),
    legs: c.trousers('#7c6a58', '#4e3b30'),
  },
  beggar: {
    torso: '#a39a8a',
    front: c.crossed('#857b6b', '#6f665a') + box(8, -30, 9, 8, '#c9b78f', 1) + box(-17, -8, 10, 7, '#7f9a8a', 1),
    sleeve: c.short('#968d7d'),
    legs: c.shorts('#7f766a', 'none'),
  },
  sage: robe('#e9e6f2', '#8aa4c8', '#6d89b5'),
  monk: robe('#f2b43c', '#c9702c', '#c9702c'),
  scholar: robe('#7fb2d9', '#ffffff', '#3f6fa5'),
  fairy: robe('#fbdfe9', '#f29ab8', '#d97aa6'),
  fairyBlue: robe('#d5ecfb', '#8cc3ec', '#5f9fd6'),
  emperor: { ...robe('#f7c331', '#d9412f', '#d9412f'), front: c.crossed('#d9412f', '#d9412f') + dot(0, -12.5, 5, '#3fb98f') },
  official: {
    ...robe('#c93a4d', '#3b3550', '#3b3550'),
    front:
      area('M-10,-51 Q0,-40 10,-51Z', WHITE) +
      box(-11, -38, 22, 18, '#3f6fa5', 2) +
      c.star(0, -29, 0.6, GOLD) +
      c.belt('#3b3550', '#7fd3b5', -14),
  },
  armour: {
    torso: '#9fb0c6',
    around: c.band(-12, -6, '#a5693c') + c.stripes('#8294ad', [-40, -31, -22], 2),
    front: dot(0, -30, 7, '#d6dfea') + dot(0, -30, 4, '#e2485c'),
    sleeve: { colour: '#8fa1b9', length: 0.6, width: 17 },
    legs: c.trousers('#7b5a48', '#4e3b30'),
    // Ignores the ground that a skirt is called with, so the plates keep their length on any
    // build. They start at -7, overlapping the torso so that no gap opens at the waist, and end in
    // points between 7 and 12.
    skirt: () => area('M-26,-7 H26 L30,10 L18,7 L10,12 L0,7 L-10,12 L-18,7 L-30,10Z', '#8294ad'),
    cape: '#d9412f',
  },
  soldier: {
    torso: '#6f8f5c',
    around: c.belt('#5a4a38', GOLD),
    front: c.collar('#5f7d4d') + both(box(7, -34, 11, 9, '#5f7d4d', 1.5)),
    sleeve: c.long('#688755'),
    legs: c.trousers('#5f7d4d', '#4e3b30'),
  },
  knight: {
    torso: '#b9c4d6',
    around: c.lower(-20, '#3f6fd0'),
    front: c.star(0, -10, 0.6, GOLD) + line('M0,-49 V-22', '#94a2b8', 2),
    sleeve: c.long('#a8b5c9'),
    legs: c.trousers('#a8b5c9', '#8494ac'),
  },
  pirate: {
    torso: '#f5f1e6',
    around: c.belt(BROWN, GOLD),
    front: both(area('M10,-51 L8,0 H22 Q27,0 27,-5 L25,-38 C25,-46 21,-50 13,-51Z', '#b9373f')) + c.neckline('#ffd2b8', -40, 8),
    sleeve: c.long('#ad3039', GOLD),
    legs: c.trousers('#4b4468', DARK),
  },
  space: {
    torso: '#f3f5fb',
    around: c.band(-8, -4, '#ff8a3d'),
    front:
      area('M-16,-51 Q0,-40 16,-51 L18,-46 Q0,-34 -18,-46Z', '#b6c0d6') +
      box(-11, -32, 22, 15, '#c7d0e2', 3) +
      dot(-5, -25, 2.6, '#f4454f') +
      dot(2, -25, 2.6, '#3fb970') +
      line('M6.5,-28 V-21', '#4a90d9', 2.5),
    sleeve: { colour: '#e6eaf4', length: 0.86, width: 18, cuff: '#ff8a3d' },
    legs: { ...c.trousers('#e6eaf4', '#8a94ad'), width: 21 },
  },
  witch: {
    torso: '#5e4591',
    around: c.belt('#2c2447', GOLD, -14),
    front: c.neckline('#7f62b8', -36),
    sleeve: c.wide('#553e85', '#8fd14f'),
    legs: c.socks(undefined, '#2c2447'),
    skirt: c.gown('#5e4591', '#8fd14f', -9),
    cape: '#2c2447',
  },
  wizard: { ...robe('#4658b8', GOLD, GOLD), front: c.star(-9, -32, 0.5, GOLD) + c.star(10, -24, 0.4, GOLD) },
  firefighter: safety('#e9582f', '#ffe36b', '#3b3550'),
  worker: safety('#ff9a2e', '#fff3a3', '#4a6aa8'),
  cleaner: safety('#5bbf6a', '#f4ffb0', '#4d6b8a'),
  courier: {
    torso: '#ffc52e',
    around: c.band(-22, -16, '#2f8be6'),
    front: c.collar('#2f8be6') + line('M0,-40 V-1', '#e0a31a', 2),
    sleeve: c.short('#ffc52e'),
    legs: c.trousers('#3f4a78', SPORT_SHOE),
  },
  diver: {
    torso: '#2f3f5e',
    around: c.stripes('#35c3d6', [-20], 5),
    front: line('M0,-48 V-22', '#4a5d82', 2.5),
    sleeve: c.long('#2f3f5e', '#35c3d6'),
    legs: c.trousers('#2f3f5e', '#f7b733'),
  },
  fur: {
    torso: '#d99a4e',
    around: [
      [-14, -38],
      [8, -30],
      [-6, -20],
      [16, -14],
      [-18, -10],
      [4, -8],
    ]
      .map(([x, y]) => dot(x, y, 3, '#8a5528'))
      .join(''),
    front: area('M25,-38 C25,-46 21,-50 13,-51 H-6 L25,-26Z', '#ffd2b8'),
    sleeve: c.bareArms,
    legs: c.socks(undefined, 'none'),
    // Begins at -8, above the torso's lower edge, and hangs in uneven tips down to 12. The two
    // spots carry on the pattern of `around`; with a radius of 3 they stay inside the hem, which
    // is at about 7 and 10 where they sit.
    skirt: () =>
      area('M-27,-8 H27 L30,8 L20,3 L12,12 L2,4 L-8,12 L-18,4 L-30,9Z', '#d99a4e') +
      dot(-14, 0, 3, '#8a5528') +
      dot(14, -1, 3, '#8a5528'),
  },
  ninja: {
    torso: '#3c4163',
    around: c.band(-14, -7, '#c9343f'),
    front: c.crossed('#2c2f4a', '#c9343f'),
    sleeve: c.long('#363b5a', '#8b93ad'),
    legs: c.trousers('#363b5a', '#23253c'),
  },
  winter: {
    torso: '#e2383f',
    around: c.belt(DARK, GOLD, -14) + c.band(-5, 0, '#ffffff'),
    front: box(-4.5, -50, 9, 36, '#ffffff'),
    sleeve: { colour: '#d8323a', length: 0.88, width: 17, cuff: '#ffffff' },
    legs: c.trousers('#d8323a', DARK),
  },
  driver: {
    torso: '#dbe8f7',
    front: c.collar('#ffffff') + c.tie('#3f5aa6') + box(9, -32, 9, 7, '#b9cde6', 1),
    sleeve: c.short('#cfdff2'),
    legs: c.trousers('#3f4a78', DARK),
  },
  rapper: {
    ...hoodie('#3b3550', c.trousers('#5a70c4', '#f8312f')),
    front: line('M-13,-48 Q0,-16 13,-48', GOLD, 4) + c.star(0, -25, 0.8, GOLD),
  },
  stage: {
    torso: '#b04fd0',
    around: c.belt('#ffe36b', '#ffffff'),
    front:
      c.neckline('#ffd2b8', -34, 9) +
      [
        [-15, -36],
        [14, -30],
        [-12, -20],
        [17, -15],
        [4, -18],
      ]
        .map(([x, y]) => c.star(x, y, 0.28, '#ffe9a8'))
        .join(''),
    sleeve: c.long('#a544c5', '#ffe36b'),
    legs: c.trousers('#f5f1ff', '#b04fd0'),
  },
  stageDress: {
    ...dress(
      '#c04fd0',
      [
        [-14, -30],
        [0, -24],
        [14, -30],
      ]
        .map(([x, y]) => c.star(x, y, 0.35, '#ffe9a8'))
        .join(''),
    ),
    legs: c.socks(undefined, '#8d3fb0'),
  },
  magician: { ...suit('#2f2a45', '#f8312f'), cape: '#c9343f' },
  leather: {
    torso: '#4a4258',
    front:
      c.neckline('#e9e4f0', -22, 11) +
      c.lapels('#4a4258', '#e9e4f0') +
      line('M8,-22 L8,-2', '#c9ccd8', 2) +
      c.star(-15, -30, 0.35, '#c9ccd8'),
    sleeve: c.long('#443c52'),
    legs: c.trousers('#56628f', DARK),
  },
  trench: {
    torso: '#d9b382',
    around: c.belt('#a9744f', GOLD),
    front: c.lapels('#d9b382', WHITE) + c.buttons([-22, -14], '#8a5b3c', 8),
    sleeve: c.long('#d1aa78'),
    legs: c.trousers('#6b5a56', DARK),
    // The hem runs at 12 but climbs to 0,0 in the middle, which leaves a slit 4 wide at the bottom
    // that closes at the waist. The trousers show through it, so the shape has to stay one outline
    // with that notch.
    skirt: () => area('M-27,-5 H27 L31,12 H2 L0,0 L-2,12 H-31Z', '#cfa877'),
  },
  judge: {
    torso: '#3b3550',
    front: area('M-8,-51 H8 L6,-30 H-6Z', WHITE) + box(-2, -42, 4, 26, '#c9343f', 1),
    sleeve: c.wide('#352f49', '#c9343f'),
    legs: c.socks(undefined, DARK),
    skirt: c.gown('#3b3550', '#c9343f', -10),
  },
  graduate: {
    torso: '#3f3768',
    front: area('M-13,-51 L0,-26 L13,-51 L18,-48 L0,-16 L-18,-48Z', GOLD),
    sleeve: c.wide('#39325f', GOLD),
    legs: c.trousers('#5a5672', DARK),
    skirt: c.gown('#3f3768', GOLD, -10),
  },
  basketball: jersey('#ff7a2e', SEVEN),
  football: jersey('#2fae5f', ONE),
  jerseyWhite: jersey('#f5f5fc', SEVEN, '#f4454f'),
  jerseyBlue: jersey('#3d7fe0', ONE),
  boxer: {
    torso: '#ffffff',
    around: c.lower(-10, '#e2383f') + c.band(-10, -6, '#ffffff'),
    front: '',
    sleeve: c.bareArms,
    legs: c.shorts('#e2383f', DARK, '#ffffff'),
  },
  tShirt: shirt('#ffffff', c.shorts('#4a76b8'), c.heart(0, -24, 0.8, '#ff7a59')),
  tShirtGreen: shirt('#7fc95a', c.shorts('#a56f4c'), c.star(0, -24, 0.8, '#ffffff')),
  swim: {
    torso: '#2fb3c9',
    around: c.stripes('#ffffff', [-38, -28, -18], 4),
    sleeve: c.short('#2fb3c9'),
    legs: c.shorts('#258fa3', 'none'),
  },
  pyjamas: {
    torso: '#a9c8f5',
    around: '',
    front:
      c.collar('#ffffff') +
      [
        [-14, -30],
        [13, -24],
        [-10, -10],
        [15, -8],
      ]
        .map(([x, y]) => c.star(x, y, 0.35, '#fff3b0'))
        .join('') +
      c.buttons([-32, -22, -12]),
    sleeve: c.long('#9dbdee', '#ffffff'),
    legs: c.trousers('#a9c8f5', '#f4a3b8'),
  },
  downJacket: {
    torso: '#f2604d',
    around: line('M-25,-36 Q0,-32 25,-36 M-26,-24 Q0,-20 26,-24 M-26,-12 Q0,-8 26,-12', '#cf4736', 2.5),
    front: line('M0,-46 V-1', '#ffd75e', 2.5) + area('M-20,-49 Q0,-60 20,-49 Q0,-36 -20,-49Z', '#fff3e0'),
    sleeve: { colour: '#ea5845', length: 0.88, width: 20 },
    legs: { ...c.trousers('#4a5a8a', BROWN), width: 21 },
  },
  raincoat: {
    torso: '#ffd33d',
    around: c.band(-5, 0, '#f2bd1c'),
    front: line('M0,-48 V-6', '#e0ab12', 2) + c.buttons([-34, -22, -11], '#ffffff', 5),
    sleeve: { colour: '#f7c92f', length: 0.88, width: 18 },
    legs: c.trousers('#5a8fd0', '#3d7fdb'),
    // Widens from 27 to 32 on either side, and the hem sags from 9 at the edges to 11 in the
    // middle. Its top at -5 is also the upper edge of the band in `around`, so the two must move
    // together.
    skirt: () => area('M-27,-5 H27 L32,9 Q0,13 -32,9Z', '#ffd33d'),
  },
  romper: {
    torso: '#a8dcf5',
    around: c.lower(-14, '#8bcbe9'),
    front: c.heart(0, -30, 0.7, '#ffffff'),
    sleeve: c.long('#9cd3ee'),
    legs: { ...c.trousers('#8bcbe9', '#ffffff'), width: 20 },
  },
  mermaid: {
    torso: '#a878d8',
    front:
      area('M-13,-51 C-20,-50 -24,-46 -25,-41 Q-12,-30 0,-37 Q12,-30 25,-41 C24,-46 20,-50 13,-51Z', '#ffd2b8') +
      c.star(0, -31, 0.6, GOLD),
    sleeve: c.bareArms,
    legs: { colour: WHITE, length: 0, shoe: 'tail' },
    // `ground` is the floor's y in the torso's measure, and the tail stretches to it while its
    // hips stay fixed. For a ground of 33 the tail narrows to 18 wide at y 24, spreads into fins
    // 84 wide at 29 and has its notch at 30. The left side repeats the right with x negated, so
    // edit both. The scales hang at fixed heights, -3 and 7, and do not stretch along.
    skirt: ground =>
      area(
        `M-27,-14 Q0,-7 27,-14 C32,4 20,${ground - 14} 9,${ground - 9} C22,${ground - 12} 38,${ground - 14} 42,${ground - 4} C30,${ground + 2} 12,${ground + 3} 0,${ground - 3} C-12,${ground + 3} -30,${ground + 2} -42,${ground - 4} C-38,${ground - 14} -22,${ground - 12} -9,${ground - 9} C-20,${ground - 14} -32,4 -27,-14Z`,
        '#35c3b0',
      ) + line('M-16,-3 q5,5 10,0 q5,5 10,0 q5,5 10,0 M-11,7 q5,5 10,0 q5,5 10,0', '#23a393', 2.2),
  },
  sheet: {
    torso: '#fdfcff',
    sleeve: { colour: '#e9e4fa', length: 0.95, width: 17 },
    legs: { colour: WHITE, length: 0, shoe: 'tail' },
    // The hem's control points lie on the ground, but a Q curve goes only halfway towards them, so
    // the scallops end 4.5 above it. The path is left open on purpose of its outline: SVG fills an
    // open path as if it were closed but strokes no line across the missing side, so no seam
    // appears at -20, where the sheet passes into the torso of the same colour.
    skirt: ground =>
      `<path d="M-27,-20 L-33,${ground - 12} Q-26,${ground} -20,${ground - 9} Q-13,${ground} -6,${ground - 9} Q0,${ground} 7,${ground - 9} Q14,${ground} 20,${ground - 9} Q27,${ground} 33,${ground - 12} L27,-20" fill="#fdfcff" stroke="#b9aee0" stroke-width="2.4" stroke-linejoin="round"/>`,
  },
  zombie: {
    torso: '#6d8aa8',
    around: area('M-27,-5 L-18,-10 L-10,-3 L0,-9 L10,-2 L19,-9 L27,-5 V0 H-27Z', '#4f6782'),
    front: box(4, -34, 11, 9, '#b0a06a', 1) + line('M-14,-30 L-6,-22 M-14,-22 L-6,-30', '#4f6782', 2),
    sleeve: c.short('#65819e'),
    legs: c.shorts('#5b5470', DARK),
  },
  vampire: {
    torso: '#f1eef8',
    front: both(area('M12,-51 L7,0 H22 Q27,0 27,-5 L25,-38 C25,-46 21,-50 13,-51Z', '#8a2440')) + c.bow('#c9343f', -42),
    sleeve: c.long('#352f49', '#f1eef8'),
    legs: c.trousers('#352f49', DARK),
    cape: '#2c2447',
  },
} satisfies Record<string, Outfit>
