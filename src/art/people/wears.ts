/** Everything to put on besides clothes: glasses, beards, ribbons, what hangs on the body. */

import { area, both, box, dot, each, line, oval, put, rimmed } from '../svg.ts'
import { hats, type WearShape } from './hats.ts'

/**
 * These helpers keep the drawing as it is and only tag it with a layer, so picking one means
 * picking the layer. For 'behindHead' there is no helper: veil, furHood and ghostRim write that
 * shape out themselves.
 */
const onHead = (svg: string): WearShape => ({ layer: 'head', svg })
/**
 * Besides the layer this sets covers to 'eyes', which glasses, goggles and the eyepatch share.
 * mask and gasMask go through onFace instead and therefore carry no covers.
 */
const onEyes = (svg: string): WearShape => ({ layer: 'face', covers: 'eyes', svg })
const onFace = (svg: string): WearShape => ({ layer: 'face', svg })
const onSkin = (svg: string): WearShape => ({ layer: 'skin', svg })
/**
 * Builds on onSkin, so a change of layer there moves the beards along. Only beard and whiteBeard
 * use it; longBeard, goatee and stubble stay with plain onSkin and leave covers unset.
 */
const onCheeks = (svg: string): WearShape => ({ ...onSkin(svg), covers: 'cheeks' })
const onTorso = (svg: string): WearShape => ({ layer: 'torso', svg })
const behind = (svg: string): WearShape => ({ layer: 'behind', svg })

const GOLD = '#ffc933'
/**
 * An attribute fragment to paste into a raw shape element. It holds no stroke colour, and SVG
 * paints no outline without one, so each lens adds its own stroke. The fill at a tenth opacity
 * lets what lies below show through.
 */
const glass = 'fill="#ffffff" fill-opacity="0.1" stroke-width="3.4"'
/**
 * The wire has to meet the lenses: its path holds the bridge and both arms, while the lens is
 * drawn for positive x only and both() makes the pair. The bridge ends at 9.5 and the arms start
 * at 34, slightly inside a lens from 8.5 to 35.5 (round) or from 9 to 36 (square). A narrower lens
 * would leave a gap. The lenses come last, so their rims paint over the wire's ends.
 */
const frame = (colour: string, lens: string) =>
  line('M-9.5,9 C-4,6 4,6 9.5,9 M-34,8 L-50,4 M34,8 L50,4', colour, 3.2) + both(lens)
const roundGlasses = (colour: string) => onEyes(frame(colour, `<circle cx="22" cy="11" r="13.5" ${glass} stroke="${colour}"/>`))
/**
 * The rectangle runs from 9 to 36 and from -1 to 23, so its middle is (22.5, 11), nearly that of
 * the round lens at (22, 11). That lets both kinds share one frame.
 */
const squareGlasses = (colour: string) =>
  onEyes(frame(colour, `<rect x="9" y="-1" width="27" height="24" rx="7" ${glass} stroke="${colour}"/>`))

/**
 * One wing, on the side of positive x; the wings entry doubles it with both(). The feather strokes
 * come after the white shape, since in SVG later elements paint over earlier ones.
 */
const wing =
  area('M14,-66 C40,-104 92,-100 86,-74 C92,-66 86,-56 78,-54 C80,-44 70,-38 62,-40 C58,-30 34,-34 14,-50Z', '#ffffff') +
  line('M40,-72 C54,-76 66,-74 76,-70 M38,-60 C50,-60 60,-58 68,-54', '#d6ddf2', 3)

/**
 * The hats are spread first, so an entry here with the same name replaces the hat. satisfies
 * checks each entry yet keeps the exact key names in the type. Two entries depend on geometry. In
 * sunburn the eye holes turn counterclockwise against the clockwise face outline, which is what
 * leaves them open under SVG's default nonzero fill rule. In furHood, 18 tufts at i / 2.865
 * radians close one full circle, as 18 / 2.865 is about 6.283; another number of tufts needs
 * another divisor.
 */
export const wears = {
  ...hats,
  sunglasses: onEyes(
    line('M-8,7 H8 M-36,5 L-50,2 M36,5 L50,2', '#3a2c50', 4) +
      both(area('M6,0 H38 C40,16 34,25 23,25 C12,25 5,16 6,0Z', '#3a2c50') + line('M13,6 L19,16', '#ffffff', 3.5, 0.35)),
  ),
  glasses: roundGlasses('#4a4a7a'),
  roundRed: roundGlasses('#d01e50'),
  roundBrown: roundGlasses('#9a6a55'),
  squareGlasses: squareGlasses('#45457c'),
  mask: onFace(
    line('M-34,22 L-50,10 M34,22 L50,10', '#d3e6f5', 2.5) +
      area('M-33,19 Q0,10 33,19 C34,36 22,46 0,46 C-22,46 -34,36 -33,19Z', '#bfe3f7') +
      line('M-22,27 Q0,22 22,27 M-20,35 Q0,31 20,35', '#8fc6e6', 2),
  ),
  gasMask: onFace(
    area('M-46,-8 Q0,-22 46,-8 C50,20 36,46 0,46 C-36,46 -50,20 -46,-8Z', '#5d6b5a') +
      both(dot(21, 9, 14, '#39443a') + dot(21, 9, 10.5, '#bfe3f7')) +
      dot(0, 36, 13, '#39443a') +
      dot(0, 36, 8, '#8a9a86'),
  ),
  headphones: onHead(line('M-53,6 C-62,-76 62,-76 53,6', '#3a3a50', 7) + both(box(47, -6, 17, 30, '#f4454f', 8))),
  scarf: onTorso(
    area('M-22,-56 Q0,-44 22,-56 C30,-50 28,-40 20,-38 Q0,-30 -20,-38 C-28,-40 -30,-50 -22,-56Z', '#f4454f') +
      area('M8,-38 L22,-40 L24,-10 H10Z', '#d9343f') +
      line('M11,-15 H23', '#ffd75e', 3),
  ),
  bandage: onHead(
    area('M-54,-10 C-56,-24 -50,-34 -44,-40 Q0,-58 44,-40 C50,-34 56,-24 54,-10 Q0,-34 -54,-10Z', '#f7f4ee') +
      line('M-50,-20 Q0,-42 50,-26 M-46,-30 Q0,-52 46,-36', '#dcd6ca', 2) +
      line('M14,-36 V-26 M9,-31 H19', '#f4454f', 3.5),
  ),
  eyepatch: onEyes(
    line('M-50,-14 L46,20', '#3a3350', 3.5) + area('M10,0 C18,-4 30,-2 35,4 C36,18 28,25 20,24 C11,22 8,12 10,0Z', '#3a3350'),
  ),
  blindfold: onEyes(
    area('M-52,2 Q0,-6 52,2 L52,20 Q0,14 -52,20Z', '#f4454f') + area('M50,6 L70,-4 L68,8 L74,20 L52,16Z', '#d9343f'),
  ),
  flower: onHead(
    put(
      each([0, 72, 144, 216, 288], turn => put(oval(0, -7, 5, 6.5, '#f782a8'), 0, 0, { turn })) + dot(0, 0, 4.5, '#ffd75e'),
      36,
      -38,
    ),
  ),
  bow: onHead(
    put(
      area('M0,0 C-8,-12 -22,-13 -21,-1 C-22,10 -8,9 0,0 C8,9 22,10 21,-1 C22,-13 8,-12 0,0Z', '#f4687d') +
        dot(0, -1, 5, '#d0405c'),
      30,
      -46,
      { turn: 24 },
    ),
  ),
  redBow: onTorso(
    put(
      area('M0,0 C-8,-12 -22,-13 -21,-1 C-22,10 -8,9 0,0 C8,9 22,10 21,-1 C22,-13 8,-12 0,0Z', '#f4454f') +
        dot(0, -1, 5, '#c42f3a'),
      0,
      -40,
    ),
  ),
  veil: {
    layer: 'behindHead',
    svg: area('M-52,-34 C-76,10 -80,70 -72,108 Q0,124 72,108 C80,70 76,10 52,-34 C30,-68 -30,-68 -52,-34Z', '#ffffff', 0.75),
  },
  halo: onHead(`<ellipse cx="0" cy="-78" rx="30" ry="8" fill="none" stroke="#ffd75e" stroke-width="5.5"/>`),
  wings: behind(both(wing)),
  goggles: onEyes(
    line('M-52,8 H52', '#3a3a50', 7) +
      both(dot(21, 10, 15, '#ff8a3d') + dot(21, 10, 11, '#bfe9f7') + line('M16,6 L21,2', '#ffffff', 3.5)),
  ),
  snorkel: onEyes(
    line('M-52,4 H52', '#24435e', 6) +
      rimmed('M-36,-6 Q0,-12 36,-6 C42,20 30,26 14,24 Q0,12 -14,24 C-30,26 -42,20 -36,-6Z', '#bfe9f755', '#ffb52e', 4.5) +
      line('M34,36 C60,38 62,20 60,-48', '#ffb52e', 6.5),
  ),
  bubble: onHead(
    `<circle cx="0" cy="-4" r="69" fill="#cfeaff" fill-opacity="0.1" stroke="#a9bfe2" stroke-width="7"/>${line('M-48,-30 C-42,-42 -32,-50 -20,-54', '#ffffff', 7, 0.8)}`,
  ),
  thiefMask: onSkin(
    area('M-48,-4 Q0,-12 48,-4 C50,14 44,25 30,25 C16,26 8,20 0,20 C-8,20 -16,26 -30,25 C-44,25 -50,14 -48,-4Z', '#3f3b66') +
      both(dot(21, 11, 11.5, '#ffd2b8')),
  ),
  headband: onHead(
    area('M-53,-14 Q0,-40 53,-14 L52,-3 Q0,-28 -52,-3Z', '#ffffff') + line('M-52,-8.5 Q0,-33 52,-8.5', '#2f9fe8', 3.5),
  ),
  redBand: onHead(area('M-53,-14 Q0,-38 53,-14 L52,-3 Q0,-27 -52,-3Z', '#f4454f')),
  catEars: onHead(both(area('M18,-54 L36,-84 L52,-38Z', '#3a3350') + area('M28,-56 L37,-72 L44,-47Z', '#f7a8b8'))),
  antlers: onHead(both(line('M18,-54 C22,-74 34,-84 40,-92 M26,-74 C34,-72 42,-74 48,-80', '#9a6a45', 6.5))),
  schoolbag: onTorso(both(line('M15,-49 C19,-38 19,-24 17,-14', '#184a8f', 5.5))),
  medal: onTorso(line('M-13,-50 L0,-22 L13,-50', '#3d7fe0', 4.5) + dot(0, -17, 9, GOLD) + dot(0, -17, 5.5, '#f0a422')),
  moustache: onSkin(area('M0,24 C-6,20 -14,22 -22,30 C-12,33 -4,32 0,28 C4,32 12,33 22,30 C14,22 6,20 0,24Z', '#4a2f2a')),
  whiteMoustache: onSkin(area('M0,23 C-8,18 -17,21 -25,31 C-14,35 -4,33 0,29 C4,33 14,35 25,31 C17,21 8,18 0,23Z', '#f1f1fb')),
  beard: onCheeks(
    area(
      'M-50,6 C-44,18 -32,20 -20,20 C-10,19 -6,24 0,24 C6,24 10,19 20,20 C32,20 44,18 50,6 C54,40 32,66 0,66 C-32,66 -54,40 -50,6Z',
      '#5a4038',
    ) + oval(0, 32, 14, 9.5, '#f5c49c'),
  ),
  whiteBeard: onCheeks(
    area(
      'M-50,6 C-44,18 -32,20 -20,20 C-10,19 -6,24 0,24 C6,24 10,19 20,20 C32,20 44,18 50,6 C54,40 32,68 0,68 C-32,68 -54,40 -50,6Z',
      '#f4f4fc',
    ),
  ),
  longBeard: onSkin(
    area('M-22,26 C-14,22 -6,25 0,26 C6,25 14,22 22,26 C30,46 16,84 0,100 C-16,84 -30,46 -22,26Z', '#f4f4fc') +
      both(area('M0,23 C8,18 18,22 28,44 C16,36 6,33 0,29Z', '#e4e4f2')),
  ),
  goatee: onSkin(
    area('M-8,40 Q0,44 8,40 C8,54 4,62 0,66 C-4,62 -8,54 -8,40Z', '#4a2f2a') +
      both(line('M4,25 C10,24 16,28 19,35', '#4a2f2a', 3.5)),
  ),
  stubble: onSkin(
    area('M-46,14 C-36,20 -22,20 0,21 C22,20 36,20 46,14 C44,36 26,45 0,45 C-26,45 -44,36 -46,14Z', '#7a5a50', 0.22),
  ),
  lips: onFace(
    area('M-11,31 C-7,26 -3,26 0,28 C3,26 7,26 11,31 C7,38 -7,38 -11,31Z', '#f0315c') +
      line('M-8,31 C-3,32 3,32 8,31', '#a81840', 1.8),
  ),
  rouge: onFace(oval(-35, 24, 13, 11, '#f0315c', 0.75) + oval(35, 24, 13, 11, '#f0315c', 0.75)),
  /** All red, but for where the sunglasses were. */
  sunburn: onSkin(
    area(
      'M0,-46 C29,-46 49,-27 50,0 C51.5,29 30,45 0,45 C-30,45 -51.5,29 -50,0 C-49,-27 -29,-46 0,-46Z M-4,10 A17,15 0 1 0 -38,10 A17,15 0 1 0 -4,10Z M38,10 A17,15 0 1 0 4,10 A17,15 0 1 0 38,10Z',
      '#ee4a35',
      0.5,
    ),
  ),
  dirt: onFace(oval(-30, 26, 9, 5, '#7a5a45', 0.55) + oval(28, -2, 7, 4, '#7a5a45', 0.5) + oval(12, 38, 6, 3, '#7a5a45', 0.5)),
  furHood: {
    layer: 'behindHead',
    svg:
      oval(0, -6, 62, 60, '#dcc096') +
      Array.from({ length: 18 }, (_, i) => dot(63 * Math.sin(i / 2.865), -6 - 61 * Math.cos(i / 2.865), 13, '#f3e2c4')).join(''),
  },
  bump: onHead(
    rimmed('M14,-50 C14,-76 40,-72 38,-42Z', '#ffb59d', '#f08a78', 2) + line('M20,-54 L32,-58 M26,-62 L28,-50', '#ffffff', 4),
  ),
  leaf: onHead(
    put(area('M0,0 C-14,-10 -10,-26 4,-30 C16,-20 14,-6 0,0Z', '#5bbf4a') + line('M0,4 L2,-20', '#3c9a35', 2.5), 8, -54, {
      turn: 16,
    }),
  ),
  armband: onTorso(put(box(-8, -4, 15, 10, '#f4454f', 2), -31, -30, { turn: 8 })),
  ghostRim: { layer: 'behindHead', svg: oval(0, 0, 55, 50, '#b9aee0') },
} satisfies Record<string, WearShape>
