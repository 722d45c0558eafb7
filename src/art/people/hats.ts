/** Hats, crowns and helmets, around the middle of the head. */
import { area, both, box, dot, each, line, oval, put } from '../svg.ts'
import { darker } from '../ui/shade.ts'

/**
 * The fields work independently: layer decides where the thing is painted, hat what happens to the
 * hair, and covers which usual wear gives way. A crown, for instance, covers the top without being
 * a hat in the sense of the hair.
 */
export interface WearShape {
  /** Where it is drawn: over the hair, on the face, on the skin under the hair, on the torso, or behind the body or the head. */
  layer: 'head' | 'face' | 'skin' | 'torso' | 'behind' | 'behindHead'
  /** Hides tufts and ribbons of the hair. */
  hat?: true
  /** The part of the head that this thing covers; what the person usually wears there is then left out. */
  covers?: 'top' | 'eyes' | 'cheeks'
  /**
   * Finished SVG with its colours already in it, so it looks the same on everybody who wears it.
   */
  svg: string
}

/**
 * Like the helpers below, this must stand above hats, because that object is built as soon as the
 * module loads and a const cannot be read before its line has run.
 */
const GOLD = '#ffc933'
/**
 * For things that enclose the skull. Tufts, buns and ribbons would poke through them, so the hat
 * mark has these left out. Use onTop for something that hair may stand out around.
 */
export const hat = (svg: string): WearShape => ({ layer: 'head', covers: 'top', hat: true, svg })
/**
 * Replaces other headwear like hat does, but without the hat mark, so the hairstyle keeps its
 * tufts and ribbons. That suits crowns, the tiara, the party hat and the nurse's cap, which sit on
 * the hair and leave much of it in view.
 */
const onTop = (svg: string): WearShape => ({ layer: 'head', covers: 'top', svg })

/** Covers the skull down to the given height. */
export const dome = (colour: string, low = -22, high = 66): string =>
  area(`M-56,${low} C-60,${-high * 0.75} -34,${-high} 0,${-high} C34,${-high} 60,${-high * 0.75} 56,${low}Z`, colour)
/** Around the whole face, ears and all. */
export const hood = (colour: string) => {
  // The opening for the face, from the lower right at 44,40 over the forehead to the lower left at
  // -44,40. It has no starting point of its own, since it is used twice: whatever comes before it
  // must end at 44,40. Over the forehead it rises to about y -36.5 in the middle.
  const edge = 'C53,10 47,-26 30,-32 C12,-38 -12,-38 -30,-32 C-47,-26 -53,10 -44,40'
  // The outer contour runs from the lower left over the top to the lower right, and the edge leads
  // back along the face, so the filled shape is a ring open at the chin and the face stays free.
  // The darker line follows the same edge and is painted second, otherwise the fill would cover
  // its outer half.
  return hat(
    area(`M-44,40 C-76,16 -72,-70 0,-71 C72,-70 76,16 44,40 ${edge}Z`, colour) + line(`M44,40 ${edge}`, darker(colour), 4),
  )
}
/**
 * Width and height are measured from the middle, as oval takes them: the top hat's 62 gives a brim
 * 124 wide around a crown that is 72 wide at its foot. Where it stands in the sum matters. The
 * straw hat paints it first, so that the crown sits on it; the top hat, witch hat, wizard hat and
 * feather hat paint it last, to hide the lower edge of the crown.
 */
const brim = (colour: string, y = -24, width = 78, height = 11): string => oval(0, y, width, height, colour)
/**
 * The size is a radius, so the crown's middle stone of 5.5 is 11 across and its neighbours, with
 * the usual 4, are 8 across.
 */
const gem = (x: number, y: number, colour: string, size = 4) => dot(x, y, size, colour)
/**
 * Outline of the crown with three tips, the middle one 8 higher than the others. Its lower edge
 * bends up to y -51 in the middle, and the band of the crown repeats exactly this curve from
 * -38,-46 to 38,-46, so the two must be changed together or gold will show below the band.
 */
const points = 'M-38,-46 L-42,-88 L-19,-70 L0,-96 L19,-70 L42,-88 L38,-46 Q0,-56 -38,-46Z'

/**
 * Within an entry the pieces are joined in painting order, so bands, peaks and badges come after
 * the dome they lie on. A dome must rise above the skull hair, which ends at y -58: the usual
 * height of 66 leaves 8 units, and the lowest used here, 62, still leaves 4. Its lower edge is
 * given as y, so -14 comes further down over the forehead than -28. As with the hairstyles,
 * satisfies checks the entries but keeps their exact names.
 */
export const hats = {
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
      put(area('M0,-7 L2,-2 7,-2 3,1.5 4.5,7 0,4 -4.5,7 -3,1.5 -7,-2 -2,-2Z', GOLD), 0, -46, { scale: 1.2 }),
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
  ninjaHood: hat(
    dome('#3c4163', -14, 64) +
      area('M-55,-18 Q0,-30 55,-18 L54,0 Q0,-8 -54,0Z', '#c9343f') +
      area('M-51,23 Q0,18 51,23 C48,41 30,48 0,48 C-30,48 -48,41 -51,23Z', '#3c4163'),
  ),
  officialHat: hat(
    both(area('M36,-44 C56,-58 96,-54 94,-44 C96,-34 60,-34 36,-38Z', '#2c2447')) +
      dome('#3a3350', -24) +
      area('M-57,-28 Q0,-44 57,-28 L56,-16 Q0,-32 -56,-16Z', '#2c2447') +
      dot(0, -36, 5.5, '#7fd3b5'),
  ),
  emperorHat: hat(
    dome('#3a3350', -20, 68) +
      area('M-57,-26 Q0,-44 57,-26 L56,-14 Q0,-32 -56,-14Z', '#f7b733') +
      area('M-62,-78 H62 L70,-66 H-70Z', '#2c2447') +
      line('M-66,-67 H66', '#f7b733', 3.5) +
      both(
        each([13, 29, 45, 61], x => line(`M${x},-65 V-42`, '#ffe9a8', 2) + dot(x, -53, 3, '#7fd3b5') + gem(x, -41, '#f4454f')),
      ),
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
  rainHood: hood('#ffd33d'),
  nurseCap: onTop(
    area('M-28,-48 L-32,-72 Q0,-82 32,-72 L28,-48 Q0,-58 -28,-48Z', '#ffffff') + line('M0,-72 V-60 M-6,-66 H6', '#f4454f', 4),
  ),
  hood: hood('#6a5f8f'),
  headCloth: hat(
    dome('#c9834a', -20, 62) +
      area('M-57,-24 Q0,-42 57,-24 L56,-12 Q0,-32 -56,-12Z', darker('#c9834a')) +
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
  dwarfHat: hat(
    area('M-56,-22 C-50,-60 -10,-72 34,-112 C30,-80 54,-60 56,-22 Q0,-40 -56,-22Z', '#e9604f') +
      area('M-57,-28 Q0,-46 57,-28 L56,-14 Q0,-34 -56,-14Z', '#c94a3b'),
  ),
} satisfies Record<string, WearShape>
