/**
 * Characters of the game's font that fall apart along a straight line without touching ink.
 * Each cut divides what the one before has left: '|' from its place at the top to that at the bottom, '-' from left to right,
 * in shares of the character's square, counted from its upper left corner.
 */
export type Cut = readonly [way: '|' | '-', from: number, to: number]

export const characterCuts = {
  村: [['|', 0.5, 0.5]],
  时: [['|', 0.49, 0.47]],
  记: [['|', 0.37, 0.37]],
  语: [['|', 0.33, 0.41]],
  词: [['|', 0.34, 0.4]],
  吃: [['|', 0.41, 0.41]],
  叫: [['|', 0.47, 0.47]],
  们: [['|', 0.35, 0.35]],
  把: [['|', 0.41, 0.41]],
  江: [['|', 0.37, 0.31]],
  昨: [['|', 0.42, 0.42]],
  晴: [['|', 0.4, 0.38]],
  话: [['|', 0.35, 0.37]],
  请: [['|', 0.33, 0.39]],
  针: [['|', 0.41, 0.41]],
  钱: [['|', 0.36, 0.44]],
  吧: [['|', 0.4, 0.4]],
  呢: [['|', 0.43, 0.37]],
  种: [['|', 0.46, 0.48]],
  思: [['-', 0.58, 0.58]],
  忘: [['-', 0.58, 0.52]],
  音: [['-', 0.52, 0.48]],
  笑: [['-', 0.41, 0.37]],
  苗: [['-', 0.36, 0.36]],
  认: [['|', 0.41, 0.35]],
  听: [['|', 0.47, 0.37]],
  纪: [['|', 0.38, 0.42]],
  品: [
    ['-', 0.51, 0.45],
    ['|', 0.51, 0.51],
  ],
  晶: [
    ['-', 0.48, 0.5],
    ['|', 0.48, 0.48],
  ],
  森: [
    ['-', 0.52, 0.46],
    ['|', 0.53, 0.49],
  ],
  哪: [
    ['|', 0.32, 0.3],
    ['|', 0.64, 0.64],
  ],
} as const satisfies { [character: string]: readonly Cut[] }
