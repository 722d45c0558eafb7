/** Things to put on: hats, glasses, beards and what hangs on the body. */
import { area, both, box, dot, line, oval, put, rimmed, shade } from './svg.ts'

export interface WearShape {
  /** Around the middle of the head: over the hair, or under it on the skin. Or on the torso, or behind everything. */
  place: 'head' | 'face' | 'skin' | 'torso' | 'behind' | 'behindHead'
  /** Hides tufts and ribbons of the hair. */
  hat?: true
  /** Nobody wears two things in one place. */
  covers?: 'top' | 'eyes'
  svg: string
}

const GOLD = '#ffc933'
const hat = (svg: string): WearShape => ({ place: 'head', covers: 'top', hat: true, svg })
const onTop = (svg: string): WearShape => ({ place: 'head', covers: 'top', svg })
const onHead = (svg: string): WearShape => ({ place: 'head', svg })
const onEyes = (svg: string): WearShape => ({ place: 'face', covers: 'eyes', svg })
const onFace = (svg: string): WearShape => ({ place: 'face', svg })
const onSkin = (svg: string): WearShape => ({ place: 'skin', svg })
const onTorso = (svg: string): WearShape => ({ place: 'torso', svg })
const behind = (svg: string): WearShape => ({ place: 'behind', svg })

/** Covers the skull down to the given height. */
const dome = (colour: string, low = -22, high = 66): string =>
  area(`M-56,${low} C-60,${-high * 0.75} -34,${-high} 0,${-high} C34,${-high} 60,${-high * 0.75} 56,${low}Z`, colour)
const brim = (colour: string, y = -24, width = 78, height = 11): string => oval(0, y, width, height, colour)
const gem = (x: number, y: number, colour: string, size = 4) => dot(x, y, size, colour)

const frame = (colour: string, lens: string) =>
  line('M-9.5,9 C-4,6 4,6 9.5,9 M-34,8 L-50,4 M34,8 L50,4', colour, 3.2) + both(lens)
const ring = (colour: string) =>
  `<circle cx="22" cy="11" r="13.5" fill="#ffffff" fill-opacity="0.1" stroke="${colour}" stroke-width="3.4"/>`
const square = (colour: string) =>
  `<rect x="9" y="-1" width="27" height="24" rx="7" fill="#ffffff" fill-opacity="0.1" stroke="${colour}" stroke-width="3.4"/>`
export const roundGlasses = (colour: string): string => frame(colour, ring(colour))
export const squareGlasses = (colour: string): string => frame(colour, square(colour))

const points = 'M-38,-46 L-42,-88 L-19,-70 L0,-96 L19,-70 L42,-88 L38,-46 Q0,-56 -38,-46Z'
const wing =
  area('M14,-66 C40,-104 92,-100 86,-74 C92,-66 86,-56 78,-54 C80,-44 70,-38 62,-40 C58,-30 34,-34 14,-50Z', '#ffffff') +
  line('M40,-72 C54,-76 66,-74 76,-70 M38,-60 C50,-60 60,-58 68,-54', '#d6ddf2', 3)

export const wears = {
  sunglasses: onEyes(
    line('M-8,7 H8 M-36,5 L-50,2 M36,5 L50,2', '#3a2c50', 4) +
      both(area('M6,0 H38 C40,16 34,25 23,25 C12,25 5,16 6,0Z', '#3a2c50') + line('M13,6 L19,16', '#ffffff', 3.5, 0.35)),
  ),
  glasses: onEyes(roundGlasses('#4a4a7a')),
  roundRed: onEyes(roundGlasses('#d01e50')),
  roundBrown: onEyes(roundGlasses('#9a6a55')),
  squareGlasses: onEyes(squareGlasses('#45457c')),
  cap: hat(
    dome('#3d7fe0') +
      area('M-57,-26 Q0,-42 57,-26 C74,-20 72,-10 58,-11 Q0,-28 -57,-16Z', '#2c61b5') +
      dot(0, -65, 4.5, '#2c61b5'),
  ),
  yellowCap: hat(dome('#ffd33d') + area('M-57,-26 Q0,-42 57,-26 C74,-20 72,-10 58,-11 Q0,-28 -57,-16Z', '#eab31a')),
  policeCap: hat(
    area('M-60,-40 C-66,-66 -34,-74 0,-74 C34,-74 66,-66 60,-40 C50,-32 -50,-32 -60,-40Z', '#2f62b3') +
      area('M-52,-42 Q0,-56 52,-42 L52,-22 Q0,-36 -52,-22Z', '#274b86') +
      area('M-50,-26 Q0,-40 50,-26 C42,-12 -42,-12 -50,-26Z', '#2c2447') +
      area('M-8,-64 L0,-67 L8,-64 V-54 Q0,-46 -8,-54Z', GOLD),
  ),
  guardCap: hat(
    dome('#5f6b85') +
      area('M-50,-26 Q0,-40 50,-26 C42,-12 -42,-12 -50,-26Z', '#3a3a50') +
      area('M-7,-52 H7 V-44 Q0,-38 -7,-44Z', '#d3d8e4'),
  ),
  pilotCap: hat(
    area('M-58,-42 C-64,-68 -34,-76 0,-76 C34,-76 64,-68 58,-42 C48,-34 -48,-34 -58,-42Z', '#f4f5fb') +
      area('M-51,-43 Q0,-56 51,-43 L51,-25 Q0,-38 -51,-25Z', '#33406b') +
      area('M-50,-27 Q0,-40 50,-27 C42,-13 -42,-13 -50,-27Z', '#23253c') +
      line('M-16,-50 Q0,-44 16,-50', GOLD, 5),
  ),
  soldierCap: hat(
    dome('#6f8f5c', -24) +
      area('M-58,-28 Q0,-42 58,-28 L60,-18 Q0,-34 -60,-18Z', '#557044') +
      put(area('M0,-7 L2,-2 7,-2 3,1.5 4.5,7 0,4 -4.5,7 -3,1.5 -7,-2 -2,-2Z', GOLD), 0, -46, 0, 1.2),
  ),
  crown: onTop(
    area(points, GOLD) +
      area('M-38,-46 Q0,-56 38,-46 L39,-54 Q0,-65 -39,-54Z', '#f0a422') +
      gem(0, -70, '#f4454f', 5.5) +
      gem(-24, -64, '#35aef0') +
      gem(24, -64, '#35aef0'),
  ),
  tiara: onTop(
    area('M-27,-47 L-30,-73 L-14,-63 L0,-80 L14,-63 L30,-73 L27,-47 Q0,-55 -27,-47Z', '#ffd75e') + gem(0, -62, '#f4687d', 4.5),
  ),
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
  chefHat: hat(
    area(
      'M-40,-34 L-44,-62 C-66,-66 -62,-98 -38,-94 C-30,-112 30,-112 38,-94 C62,-98 66,-66 44,-62 L40,-34 Q0,-46 -40,-34Z',
      '#ffffff',
    ) + area('M-41,-42 Q0,-54 41,-42 L40,-30 Q0,-42 -40,-30Z', '#e3e3f0'),
  ),
  partyHat: onTop(
    area('M-24,-48 L4,-104 L28,-46 Q2,-56 -24,-48Z', '#8f7bea') +
      line('M-15,-62 L22,-60 M-7,-78 L15,-76', '#ffd75e', 5) +
      dot(4, -104, 7, '#f4687d'),
  ),
  helmet: hat(
    dome('#ffc52e', -20, 70) +
      area('M-62,-24 Q0,-40 62,-24 C68,-16 64,-12 58,-13 Q0,-28 -58,-13 C-64,-12 -68,-16 -62,-24Z', '#e8a51c') +
      line('M0,-68 V-36', '#e8a51c', 9),
  ),
  redHelmet: hat(
    dome('#e9402f', -20, 72) +
      area('M-64,-22 Q0,-40 64,-22 C70,-12 64,-9 58,-11 Q0,-28 -58,-11 C-64,-9 -70,-12 -64,-22Z', '#c42f22') +
      area('M-11,-62 L0,-68 L11,-62 V-48 Q0,-38 -11,-48Z', GOLD),
  ),
  bandage: onHead(
    area('M-54,-10 C-56,-24 -50,-34 -44,-40 Q0,-58 44,-40 C50,-34 56,-24 54,-10 Q0,-34 -54,-10Z', '#f7f4ee') +
      line('M-50,-20 Q0,-42 50,-26 M-46,-30 Q0,-52 46,-36', '#dcd6ca', 2) +
      line('M14,-36 V-26 M9,-31 H19', '#f4454f', 3.5),
  ),
  straw: hat(
    brim('#e9bd62', -26, 84, 14) +
      area('M-42,-28 C-46,-70 -24,-76 0,-76 C24,-76 46,-70 42,-28 Q0,-18 -42,-28Z', '#f4cf7a') +
      area('M-43,-38 Q0,-28 43,-38 L42,-27 Q0,-17 -42,-27Z', '#c9563f'),
  ),
  bamboo: hat(
    area('M0,-86 L86,-22 Q0,-2 -86,-22Z', '#e2b765') + line('M0,-84 L-40,-16 M0,-84 L40,-16 M0,-84 V-12', '#c4953f', 2.2),
  ),
  beanie: hat(dome('#5b5676', -18) + area('M-57,-22 Q0,-40 57,-22 L56,-8 Q0,-28 -56,-8Z', '#403a68')),
  woolHat: hat(
    dome('#f4687d', -20, 68) + area('M-57,-26 Q0,-44 57,-26 L57,-10 Q0,-30 -57,-10Z', '#ffe3e8') + dot(0, -72, 12, '#ffe3e8'),
  ),
  topHat: hat(
    area('M-36,-36 L-40,-98 Q0,-106 40,-98 L36,-36Z', '#3a3350') +
      area('M-37,-54 Q0,-46 37,-54 L36,-36 H-36Z', '#e2384a') +
      brim('#3a3350', -36, 62, 9),
  ),
  witchHat: hat(
    area('M-42,-34 C-30,-62 -14,-92 22,-112 C14,-92 34,-60 42,-34Z', '#4a3577') +
      area('M-41,-40 Q0,-52 41,-40 L43,-30 H-43Z', '#8fd14f') +
      brim('#4a3577', -31, 78, 10),
  ),
  wizardHat: hat(
    area('M-46,-30 L6,-118 L46,-30 Q0,-44 -46,-30Z', '#4658b8') +
      put(area('M0,-10 L2.8,-3.6 9.5,-3 4.5,1.7 5.9,8.3 0,4.9 -5.9,8.3 -4.5,1.7 -9.5,-3 -2.8,-3.6Z', GOLD), 2, -66) +
      brim('#3a4a9e', -31, 66, 9),
  ),
  winterHat: hat(
    area('M-50,-32 C-46,-74 20,-96 62,-62 C70,-54 72,-40 68,-30 C56,-48 50,-46 46,-32Z', '#e2383f') +
      dot(67, -25, 11, '#ffffff') +
      area('M-55,-40 Q0,-60 55,-40 C64,-34 62,-20 53,-20 Q0,-38 -53,-20 C-62,-20 -64,-34 -55,-40Z', '#ffffff'),
  ),
  graduateCap: hat(
    area('M-44,-50 H44 V-24 Q0,-38 -44,-24Z', '#2f2852') +
      area('M0,-82 L72,-58 L0,-36 L-72,-58Z', '#3f3768') +
      line('M0,-59 L50,-52 V-28', GOLD, 3.5) +
      dot(50, -24, 5, GOLD),
  ),
  pirateHat: hat(
    area('M-66,-28 C-62,-60 -40,-60 -30,-70 C-14,-84 14,-84 30,-70 C40,-60 62,-60 66,-28 Q0,-52 -66,-28Z', '#3a3350') +
      line('M-60,-32 Q0,-56 60,-32', GOLD, 3.5) +
      dot(0, -64, 7, '#ffffff') +
      box(-4, -60, 8, 7, '#ffffff', 2) +
      line('M-11,-50 L11,-56 M11,-50 L-11,-56', '#ffffff', 3),
  ),
  eyepatch: onEyes(
    line('M-50,-14 L46,20', '#3a3350', 3.5) + area('M10,0 C18,-4 30,-2 35,4 C36,18 28,25 20,24 C11,22 8,12 10,0Z', '#3a3350'),
  ),
  blindfold: onEyes(
    area('M-52,2 Q0,-6 52,2 L52,20 Q0,14 -52,20Z', '#f4454f') + area('M50,6 L70,-4 L68,8 L74,20 L52,16Z', '#d9343f'),
  ),
  flower: onHead(
    put(
      [0, 72, 144, 216, 288].map(turn => put(oval(0, -7, 5, 6.5, '#f782a8'), 0, 0, turn)).join('') + dot(0, 0, 4.5, '#ffd75e'),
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
      24,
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
    place: 'behindHead',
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
  ninjaHood: hat(
    dome('#3c4163', -14, 64) +
      area('M-54,-18 Q0,-30 54,-18 L54,-4 Q0,-12 -54,-4Z', '#c9343f') +
      area('M-50,20 Q0,12 50,20 C48,40 30,47 0,47 C-30,47 -48,40 -50,20Z', '#3c4163'),
  ),
  headband: onHead(
    area('M-53,-14 Q0,-40 53,-14 L52,-3 Q0,-28 -52,-3Z', '#ffffff') + line('M-52,-8.5 Q0,-33 52,-8.5', '#2f9fe8', 3.5),
  ),
  redBand: onHead(area('M-53,-14 Q0,-38 53,-14 L52,-3 Q0,-27 -52,-3Z', '#f4454f')),
  officialHat: hat(
    both(area('M36,-44 C56,-58 96,-54 94,-44 C96,-34 60,-34 36,-38Z', '#2c2447')) +
      dome('#3a3350', -24) +
      area('M-57,-28 Q0,-44 57,-28 L56,-16 Q0,-32 -56,-16Z', '#2c2447') +
      dot(0, -36, 5.5, '#7fd3b5'),
  ),
  emperorHat: hat(
    area('M-38,-34 L-36,-74 H36 L38,-34 Q0,-46 -38,-34Z', '#f7b733') +
      box(-66, -84, 132, 12, '#3a3350', 3) +
      both([22, 42, 60].map(x => line(`M${x},-71 V-50`, '#ffe9a8', 2) + dot(x, -50, 3.5, '#f4454f')).join('')),
  ),
  generalHelmet: hat(
    line('M0,-76 V-96', '#b98a3a', 4) +
      area('M0,-110 C16,-104 12,-90 0,-86 C-12,-90 -16,-104 0,-110Z', '#f4454f') +
      dome('#9fb0c6', -16, 74) +
      area('M-58,-24 Q0,-42 58,-24 L57,-10 Q0,-30 -57,-10Z', '#b98a3a') +
      dot(0, -38, 6, '#f4454f'),
  ),
  knightHelmet: hat(
    area('M4,-70 C26,-104 58,-92 52,-70 C44,-80 26,-76 14,-66Z', '#f4454f') +
      dome('#b9c4d6', -14, 70) +
      area('M-58,-20 Q0,-36 58,-20 L57,-8 Q0,-24 -57,-8Z', '#94a2b8'),
  ),
  catEars: onHead(both(area('M18,-54 L36,-84 L52,-38Z', '#3a3350') + area('M28,-56 L37,-72 L44,-47Z', '#f7a8b8'))),
  antlers: onHead(both(line('M18,-54 C22,-74 34,-84 40,-92 M26,-74 C34,-72 42,-74 48,-80', '#9a6a45', 6.5))),
  schoolbag: onTorso(both(line('M15,-49 C19,-38 19,-24 17,-14', '#f4454f', 5.5))),
  medal: onTorso(line('M-13,-50 L0,-22 L13,-50', '#3d7fe0', 4.5) + dot(0, -17, 9, GOLD) + dot(0, -17, 5.5, '#f0a422')),
  moustache: onSkin(area('M0,24 C-6,20 -14,22 -22,30 C-12,33 -4,32 0,28 C4,32 12,33 22,30 C14,22 6,20 0,24Z', '#4a2f2a')),
  whiteMoustache: onSkin(area('M0,23 C-8,18 -17,21 -25,31 C-14,35 -4,33 0,29 C4,33 14,35 25,31 C17,21 8,18 0,23Z', '#f1f1fb')),
  beard: onSkin(
    area(
      'M-50,6 C-44,18 -32,20 -20,20 C-10,19 -6,24 0,24 C6,24 10,19 20,20 C32,20 44,18 50,6 C54,40 32,66 0,66 C-32,66 -54,40 -50,6Z',
      '#5a4038',
    ) + oval(0, 32, 14, 9.5, '#f5c49c'),
  ),
  whiteBeard: onSkin(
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
  dirt: onFace(oval(-30, 26, 9, 5, '#7a5a45', 0.55) + oval(28, -2, 7, 4, '#7a5a45', 0.5) + oval(12, 38, 6, 3, '#7a5a45', 0.5)),
  rainHood: hat(
    area(
      'M-46,34 C-66,10 -66,-66 0,-68 C66,-66 66,10 46,34 C52,6 46,-26 30,-32 C12,-38 -12,-38 -30,-32 C-46,-26 -52,6 -46,34Z',
      '#ffd33d',
    ),
  ),
  furHood: {
    place: 'behindHead',
    svg: area('M0,-72 C46,-72 72,-36 68,0 C66,34 40,54 0,54 C-40,54 -66,34 -68,0 C-72,-36 -46,-72 0,-72Z', '#e9d3b0'),
  },
  nurseCap: onTop(
    area('M-28,-48 L-32,-72 Q0,-82 32,-72 L28,-48 Q0,-58 -28,-48Z', '#ffffff') + line('M0,-72 V-60 M-6,-66 H6', '#f4454f', 4),
  ),
  bump: onHead(
    rimmed('M14,-50 C14,-76 40,-72 38,-42Z', '#ffb59d', '#f08a78', 2) + line('M20,-54 L32,-58 M26,-62 L28,-50', '#ffffff', 4),
  ),
  leaf: onHead(
    put(area('M0,0 C-14,-10 -10,-26 4,-30 C16,-20 14,-6 0,0Z', '#5bbf4a') + line('M0,4 L2,-20', '#3c9a35', 2.5), 8, -54, 16),
  ),
  armband: onTorso(put(box(-8, -4, 15, 10, '#f4454f', 2), -31, -30, 8)),
  hood: hat(
    dome('#4b4468', -6, 66) +
      area('M-56,-10 C-60,20 -56,40 -42,44 C-46,20 -46,4 -40,-10Z M56,-10 C60,20 56,40 42,44 C46,20 46,4 40,-10Z', '#4b4468'),
  ),
  headCloth: hat(
    dome('#c9834a', -20, 62) +
      area('M-57,-24 Q0,-42 57,-24 L56,-12 Q0,-32 -56,-12Z', shade('#c9834a')) +
      area('M48,-24 L70,-34 L66,-22 L72,-10 L50,-14Z', '#c9834a'),
  ),
  flatCap: hat(
    dome('#a9744f', -24, 62) +
      area('M-58,-30 Q0,-46 58,-30 C72,-22 68,-12 56,-13 Q0,-30 -56,-13 C-68,-12 -72,-22 -58,-30Z', '#8a5b3c'),
  ),
  featherHat: hat(
    area('M26,-66 C36,-98 56,-102 60,-98 C58,-80 44,-64 34,-56Z', '#f4454f') +
      dome('#4f9a5a', -28, 72) +
      brim('#3f8049', -27, 68, 9),
  ),
  ghostRim: { place: 'behindHead', svg: oval(0, 0, 55, 50, '#b9aee0') },
  dwarfHat: hat(
    area('M-56,-22 C-50,-60 -10,-72 34,-112 C30,-80 54,-60 56,-22 Q0,-40 -56,-22Z', '#e9604f') +
      area('M-57,-28 Q0,-46 57,-28 L56,-14 Q0,-34 -56,-14Z', '#c94a3b'),
  ),
} satisfies Record<string, WearShape>
