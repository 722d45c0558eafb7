/** Spelling: characters are tapped from tiles into a row of blanks, and a full row is judged. A level is one data record. */
import { box, group } from '../../../art/scene.ts'
import type { Node, Scene } from '../../../engine/index.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { starBurst } from '../scene/effects.ts'
import { liftGround } from '../scene/places.ts'
import { gridPositions, pushButton, tile } from '../scene/tiles.ts'
import type { Finger } from '../test/finger.ts'
import { type PuzzleScene, withDismay } from './onlookers.ts'
import { withRandomLetters } from './randomLetters.ts'
import { Typing, type TypingNodes } from './typing.ts'

export interface Spelling extends LevelTexts {
  title: string
  scene: PuzzleScene
  /** The picture of what is to be named, drawn around its own middle; about 220 high. */
  picture: Scene
  /** For a riddle of several pictures: what they mean together, shown with the finished word. */
  reveal?: Scene
  word: string
  /** The characters of the other tiles. Without them: random letters, ten tiles in all. */
  spare?: string
  /** Letters left out of the random ones, as they would allow another name for the picture. */
  without?: string
  /** A riddle: a wrong word does not deal the tiles anew, and the right word is marked at once, without a celebration. */
  riddle?: boolean
}

/** How many tiles there are with random letters. */
const TILES = 10
/** Distance between the blanks. */
const BLANK_GAP = 108
/** The same for words of more than four letters. */
const CLOSE_GAP = 102
/** Margin around a picture on its card. */
const RIM = 16
/** Height of the row of blanks: just above the tiles, so that it does not hide people's legs. */
const ROW = -130

export function speller(
  id: number,
  { word, spare, without = '', riddle = false, scene, picture, reveal, title, ...texts }: Spelling,
) {
  const letters = [...word]
  const count = spare ? letters.length + [...spare].length : TILES
  const columns = Math.ceil(count / 2)
  const positions = gridPositions(count, columns, [columns > 5 ? 112 : 122, 118], [0, -312])
  const gap = letters.length > 4 ? CLOSE_GAP : BLANK_GAP
  const blanks = gridPositions(letters.length, letters.length, [gap, 0], [-62, 0])
  // The picture makes room for the bubble, one of several things for the friend's hand.
  const roomForHand = reveal ? 15 : 0
  const aside = scene.says ? 48 : roomForHand
  const deal = () => (spare ? [...letters, ...spare] : withRandomLetters(letters, TILES, without))

  return generatedLevel<TypingNodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      word,
      nodes: {
        ...liftGround(withDismay(scene), -45),
        picture: group(aside, 100, { children: riddle ? picture : onCard(picture) }),
        ...(reveal ? { reveal: group(0, 100, { hidden: true, children: onCard(reveal) }) } : {}),
        row: group(0, ROW, { z: 1, children: { blanks: blanks.map(({ x }) => tile('', x, 0, [98, 98], { rim: true })) } }),
        deleteBtn: pushButton('删除', (letters.length * gap) / 2 + 12, ROW, 118, {
          face: '#f2697c',
          foot: '#c9485b',
          letter: 38,
        }),
        items: positions.map(({ x, y }) => tile('', x, y, [100, 100])),
        shine: starBurst(0, -60),
      },
      solve: (f, n) => type(f, n, [...letters.keys()]),
      fail: (f, n) => type(f, n, [letters.length, ...letters.keys()].slice(0, letters.length)),
    },
    (l, n) => new Typing(l, n, { letters, deal, riddle }).start(),
  )
}

/** For tests: empties the row and taps these tiles. */
function type(f: Finger, n: TypingNodes, tiles: readonly number[]) {
  const isFilled = (blank: Node) => blank.children.length > 1
  f.tap(n.deleteBtn, n.blanks.filter(isFilled).length)
  for (const i of tiles) f.tap(n.items[i]!)
}

/** Puts a picture on a card: without one its things would seem to hang in the air. */
function onCard(picture: Scene): Scene {
  const things = Object.values(picture).flat()
  const reach = (axis: 'x' | 'y', size: 'width' | 'height') => {
    const ends = things.flatMap(thing => [-1, 1].map(side => thing[axis] + (side * (thing[size] ?? 0)) / 2))
    return [Math.min(...ends) - RIM, Math.max(...ends) + RIM] as const
  }
  const [left, right] = reach('x', 'width')
  const [low, high] = reach('y', 'height')
  const look = { fill: '#fffdf4', line: '#e6c48a', lineWidth: 5, round: 26 }
  return { '#card': box((left + right) / 2, (low + high) / 2, right - left, high - low, look), ...picture }
}
