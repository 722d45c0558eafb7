/** Clothes from old tales and picture books. */
import { area, both, box, dot, each, line } from '../../svg.ts'
import type { Outfit } from './cloth.ts'
import * as c from './cloth.ts'
import { robe } from './patterns.ts'

/**
 * Lists costumes from stories in the same form as the everyday outfits. Long robes come from
 * `robe`, sometimes with a new front, and the others are put together from the pieces in cloth.ts.
 * Skirts matter more here: some are fixed shapes that ignore the ground, while gowns, the
 * mermaid's tail and the sheet stretch to the ground height they are given. Where a skirt
 * continues the torso, the two colours have to be kept in step by hand.
 */
const { WHITE, DARK, BROWN, GOLD } = c

/**
 * Entries that spread `robe` and then set `front` lose its crossed collars but keep the sash in
 * `around`. `emperor` therefore draws the collars again and adds a jewel at -12.5, the middle of
 * the sash from -17 to -8. `official` lays a belt from -14 to -8 over the same sash in the same
 * colour, so that only the buckle stands out. `pirate` and `vampire` end their coat fronts on the
 * torso's own side and hem points, so the coat follows the body's edge.
 */
export const taleClothes = {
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
  sage: robe('#cfd6f0', '#8aa4c8', '#6d89b5'),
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
    // Starts at -7, one unit above the lower edge of the belt band at -6, so no gap opens between
    // them. The points of the hem hang at 10 and 12 with notches at 7, whatever the ground height
    // is.
    skirt: () => area('M-26,-7 H26 L30,10 L18,7 L10,12 L0,7 L-10,12 L-18,7 L-30,10Z', '#8294ad'),
    cape: '#d9412f',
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
  fur: {
    torso: '#d99a4e',
    around: each(
      [
        [-14, -38],
        [8, -30],
        [-6, -20],
        [16, -14],
        [-18, -10],
        [4, -8],
      ],
      ([x, y]) => dot(x, y, 3, '#8a5528'),
    ),
    front: area('M25,-38 C25,-46 21,-50 13,-51 H-6 L25,-26Z', '#ffd2b8'),
    sleeve: c.bareArms,
    legs: c.socks(undefined, 'none'),
    // Carries on the torso's colour from -8 and ends in an uneven, torn edge between 3 and 12. The
    // two spots repeat the size and colour of those in `around`, so the fur looks like one piece
    // across the hem.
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
  mermaid: {
    torso: '#a878d8',
    front:
      area('M-13,-51 C-20,-50 -24,-46 -25,-41 Q-12,-30 0,-37 Q12,-30 25,-41 C24,-46 20,-50 13,-51Z', '#ffd2b8') +
      c.star(0, -31, 0.6, GOLD),
    sleeve: c.bareArms,
    legs: { colour: WHITE, length: 0, shoe: 'tail' },
    // The tail takes the place of legs, which is why `legs` has length 0 and the shoe is 'tail'.
    // From the waist at -14 it narrows to 9 on each side at `ground - 9`, then spreads into fins
    // with tips at 42. With the ground at 40, the narrow part lies at 31, the tips at 36 and the
    // notch between the fins at 37. The two rows of scales stay near the waist and do not move
    // with the ground.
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
    // The path is left open on purpose of its outline: a fill closes itself but a stroke does not,
    // so no line crosses the top at -20, where the sheet meets a torso of the same colour. Adding
    // a Z would draw that seam. The control points lie on the ground but the curves only go
    // halfway to them: with the ground at 40, the inner folds hang to 35.5 and rise to 31 between.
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
  bride: {
    torso: '#ffffff',
    around: c.band(-19, -15, '#f6d7e2'),
    front: area('M-13,-51 Q0,-34 13,-51Z', '#f6e6ee') + c.heart(0, -27, 0.5, '#f4a3b8'),
    sleeve: c.short('#f1eef8'),
    legs: c.socks(undefined, '#ffffff'),
    skirt: c.gown('#fbf9ff', '#f6d7e2'),
  },
} satisfies Record<string, Outfit>
