/** What children and families wear from neck to shoe. */
import { area, both, dot, each, line } from '../../svg.ts'
import { darker } from '../../ui/shade.ts'
import type { Outfit } from './cloth.ts'
import * as c from './cloth.ts'
import { cardigan, dress, hoodie, jersey, polo, SPORT_SHOE, sailor, shirt, track, vest, workwear } from './patterns.ts'

/**
 * Lists everyday outfits under the names by which they are picked. Many entries only pass colours
 * to a function from patterns.ts; the rest are written out from the pieces in cloth.ts, or spread
 * a pattern and replace some of its fields. The markup for `around` and `front` is built once,
 * when the module loads, while skirts are kept as functions that draw when called with the ground
 * height.
 */
const { NAVY, DARK, BROWN, GOLD } = c
/**
 * Path data for `jersey` to stroke, not finished markup. Both digits span y -29 to -14, so they
 * sit alike on the chest. In the eight, a loop of radius 3.5 rises from -22 to -29 and one of
 * radius 4 falls to -14. Its arcs end 0.1 to the side of where they start, because SVG leaves out
 * an arc whose two ends coincide.
 */
const SEVEN = 'M-6,-29 H6 L-1,-14'
// It reads the same on players who face left.
const EIGHT = 'M0,-22 a3.5,3.5 0 1 1 0.1,0 a4,4 0 1 1 -0.1,0'
/**
 * Shared by both `tang` outfits, which add it after the centre line so that the bars cross over
 * that line.
 */
const frogs = each([-38, -27, -16], y => line(`M-7,${y} H7`, GOLD, 3))

/**
 * A field written after a spread replaces the pattern's field whole. `overalls` keeps the bib,
 * sleeves and legs of `workwear`, but its own `around` has to draw the trouser top and straps
 * again, after the stripes so that they lie over them. `satisfies` checks each entry against
 * `Outfit` yet keeps the exact keys for the merged `clothes`, where a name that is used again in a
 * later table would replace the one here.
 */
export const dailyClothes = {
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
  poloGreen: polo('#4fb47a', '#a56f4c'),
  poloBlue: polo('#4a90d9', '#5a5672'),
  tang: {
    torso: '#9466c4',
    front: line('M0,-49 V-1', darker('#9466c4'), 2) + frogs,
    sleeve: c.long('#8d5fbf'),
    legs: c.trousers('#5e5672', DARK),
  },
  tangRed: {
    torso: '#e2384a',
    front: line('M0,-49 V-1', darker('#e2384a'), 2) + frogs,
    sleeve: c.long('#d8324a', GOLD),
    legs: c.trousers('#8a2436', DARK),
  },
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
  graduate: {
    torso: '#3f3768',
    front: area('M-13,-51 L0,-26 L13,-51 L18,-48 L0,-16 L-18,-48Z', GOLD),
    sleeve: c.wide('#39325f', GOLD),
    legs: c.trousers('#5a5672', DARK),
    skirt: c.gown('#3f3768', GOLD, -10),
  },
  basketball: jersey('#ff7a2e', SEVEN),
  football: jersey('#2fae5f', EIGHT),
  jerseyWhite: jersey('#f5f5fc', SEVEN, '#f4454f'),
  jerseyBlue: jersey('#3d7fe0', EIGHT),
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
      each(
        [
          [-14, -30],
          [13, -24],
          [-10, -10],
          [15, -8],
        ],
        ([x, y]) => c.star(x, y, 0.35, '#fff3b0'),
      ) +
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
    // Continues the coat below the torso: it starts at -5, where the torso is 27 wide to each
    // side, and its curved edge reaches 11 in the middle. The colour repeats `torso`, so change
    // both together. The ground height is not needed for so short a piece.
    skirt: () => area('M-27,-5 H27 L32,9 Q0,13 -32,9Z', '#ffd33d'),
  },
  romper: {
    torso: '#a8dcf5',
    around: c.lower(-14, '#8bcbe9'),
    front: c.heart(0, -30, 0.7, '#ffffff'),
    sleeve: c.long('#9cd3ee'),
    legs: { ...c.trousers('#8bcbe9', '#ffffff'), width: 20 },
  },
} satisfies Record<string, Outfit>
