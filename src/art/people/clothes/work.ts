/** Clothes that tell what somebody does for a living. */
import { area, both, box, dot, each, line } from '../../svg.ts'
import type { Outfit } from './cloth.ts'
import * as c from './cloth.ts'
import { cardigan, dress, hoodie, polo, SPORT_SHOE, safety, sailor, suit, workwear } from './patterns.ts'

const { WHITE, WHITE_SLEEVE, NAVY, DARK, GOLD } = c

export const workClothes = {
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
  prisoner: {
    torso: WHITE,
    around: c.stripes('#3f3b66', [-46, -36, -26, -16, -6], 5),
    sleeve: c.long('#5b5676'),
    legs: c.trousers('#403a68', '#2c2447'),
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
  seaman: sailor('#2f6fd3', { legs: c.trousers('#2f6fd3', DARK) }),
  fisherman: {
    torso: '#e8dcc0',
    around: c.lower(-26, '#5c8f7d') + line('M-14,-49 V-26 M14,-49 V-26', '#5c8f7d', 5),
    sleeve: c.long('#ded0b0'),
    legs: c.trousers('#4f7f6e', '#3d6558'),
  },
  soldier: {
    torso: '#6f8f5c',
    around: c.belt('#5a4a38', GOLD),
    front: c.collar('#5f7d4d') + both(box(7, -34, 11, 9, '#5f7d4d', 1.5)),
    sleeve: c.long('#688755'),
    legs: c.trousers('#5f7d4d', '#4e3b30'),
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
  driver: {
    torso: '#dbe8f7',
    front: c.collar('#ffffff') + c.tie('#3f5aa6') + box(9, -32, 9, 7, '#b9cde6', 1),
    sleeve: c.short('#cfdff2'),
    legs: c.trousers('#3f4a78', DARK),
  },
  trench: {
    torso: '#d9b382',
    around: c.belt('#a9744f', GOLD),
    front: c.lapels('#d9b382', WHITE) + c.buttons([-22, -14], '#8a5b3c', 8),
    sleeve: c.long('#d1aa78'),
    legs: c.trousers('#6b5a56', DARK),
    skirt: () => area('M-27,-5 H27 L31,12 H2 L0,0 L-2,12 H-31Z', '#cfa877'),
  },
  judge: {
    torso: '#3b3550',
    front: area('M-8,-51 H8 L6,-30 H-6Z', WHITE) + box(-2, -42, 4, 26, '#c9343f', 1),
    sleeve: c.wide('#352f49', '#c9343f'),
    legs: c.socks(undefined, DARK),
    skirt: c.gown('#3b3550', '#c9343f', -10),
  },
  magician: { ...suit('#2f2a45', '#f8312f'), cape: '#c9343f' },
  stage: {
    torso: '#b04fd0',
    around: c.belt('#ffe36b', '#ffffff'),
    front:
      c.neckline('#ffd2b8', -34, 9) +
      each(
        [
          [-15, -36],
          [14, -30],
          [-12, -20],
          [17, -15],
          [4, -18],
        ],
        ([x, y]) => c.star(x, y, 0.28, '#ffe9a8'),
      ),
    sleeve: c.long('#a544c5', '#ffe36b'),
    legs: c.trousers('#f5f1ff', '#b04fd0'),
  },
  stageDress: {
    ...dress(
      '#c04fd0',
      each(
        [
          [-14, -30],
          [0, -24],
          [14, -30],
        ],
        ([x, y]) => c.star(x, y, 0.35, '#ffe9a8'),
      ),
    ),
    legs: c.socks(undefined, '#8d3fb0'),
  },
  rapper: {
    ...hoodie('#3b3550', c.trousers('#5a70c4', '#f8312f')),
    front: line('M-13,-48 Q0,-16 13,-48', GOLD, 4) + c.star(0, -25, 0.8, GOLD),
  },
  artist: {
    ...cardigan('#f7b04a', '#7a4a8c', c.socks(undefined, '#7a4a35')),
    front:
      area('M-16,-44 H16 L18,-2 H-18Z', '#fff6dc') +
      dot(-8, -28, 3.5, '#f4687d') +
      dot(5, -19, 4, '#4aa9ee') +
      dot(-5, -11, 3, '#3fb970') +
      dot(9, -33, 2.5, GOLD),
  },
  apron: {
    torso: '#f29aae',
    front: area('M-15,-49 H-11 L-9,-38 H9 L11,-49 H15 L18,-8 H-18Z', '#fff6dc') + c.heart(0, -19, 0.95, '#f4687d'),
    sleeve: c.long('#f29aae'),
    legs: c.socks(undefined, '#8a5a4a'),
    skirt: c.skirt('#c4566f', 13),
  },
} satisfies Record<string, Outfit>
