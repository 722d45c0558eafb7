/** Spelling: characters are tapped from tiles into a row of blanks, and a full row is judged. A level is one data record. */
import { box, group } from '../../../art/scene.ts'
import type { Node, Scene, Spec, Touch, Vec } from '../../../engine/index.ts'
import { fadeIn, moveTo, scaleTo, shuffled } from '../../../engine/index.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { starBurst } from '../scene/effects.ts'
import { liftGround } from '../scene/places.ts'
import { gridPositions, pushButton, tile, wordsOf } from '../scene/tiles.ts'
import type { Finger } from '../test/finger.ts'
import { TAP_SLOP } from '../touch/finger.ts'
import { type Onlookers, type PuzzleScene, rejoice } from './onlookers.ts'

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

interface Nodes extends Onlookers {
  picture: Node
  reveal?: Node
  row: Node
  blanks: Node[]
  deleteBtn: Node
  items: Node[]
  shine: Node
}

const ALPHABET = [...'abcdefghijklmnopqrstuvwxyz']
const TILES = 10
/** Swear words, each as its letters in alphabetical order. The random letters never complete one. */
export const RUDE = [
  'aco afg ajp bds bmn bno cfu cmn cmu dik dmt eho esx fku gin gow ksy mnr opw',
  'acpr adgo admn adrt aepr aers aghs agls ahst aikp ainz aknw ansu apsz bepu bglm bkno chpu cilt cips cksu cnoo cntu',
  'deky deop drtu eprv film foop ggin gimp gkoo gopy gory hist hmoo lmns lstu noop nopr',
  'bchit benor chikn cikpr eemns egnor einps hnory',
].flatMap(words => words.split(' '))
const NEXT = '#9fe8ae'
const USED = '#b9b4ac'
const WHITE = '#ffffff'
const BLANK_GAP = 108
/** Distance between the blanks for words of more than four letters. */
const CLOSE_GAP = 102
/** Margin around a picture on its card. */
const RIM = 16
/** Height of the row of blanks: just above the tiles, so that it does not hide people's legs. */
const ROW = -130
const CLOSED_GAP = 56
/** Where a character stands on its tile or blank. */
const SEAT: Vec = { x: 0, y: 4 }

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
  const type = (f: Finger, n: Nodes, tiles: readonly number[]) => {
    const isFilled = (blank: Node) => blank.children.length > 1
    f.tap(n.deleteBtn, n.blanks.filter(isFilled).length)
    for (const i of tiles) f.tap(n.items[i]!)
  }

  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      word,
      nodes: {
        ...liftGround(scene, -45),
        // The picture is moved aside to make room for the bubble.
        picture: group(scene.says ? 48 : 0, 100, riddle ? picture : onCard(picture)),
        ...(reveal ? { reveal: group(0, 100, onCard(reveal), { hidden: true }) } : {}),
        row: group(0, ROW, { blanks: blanks.map(({ x }) => tile('', x, 0, [98, 98])) }),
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
    (l, n) => spell(l, n, { letters, spare, without, riddle }),
  )
}

/** Puts a picture on a card: without one its things would seem to hang in the air. */
function onCard(picture: Scene): Scene {
  const things = Object.values(picture).flat() as Spec[]
  const reach = (axis: 'x' | 'y', size: 'width' | 'height') => {
    const ends = things.flatMap(thing => [-1, 1].map(side => thing[axis] + (side * (thing[size] ?? 0)) / 2))
    return [Math.min(...ends) - RIM, Math.max(...ends) + RIM] as const
  }
  const [left, right] = reach('x', 'width')
  const [low, high] = reach('y', 'height')
  const look = { fill: '#fffdf4', line: '#e6c48a', lineWidth: 5, round: 26 }
  return { '#card': box((left + right) / 2, (low + high) / 2, right - left, high - low, look), ...picture }
}

/** Fills up the tiles with random letters, none twice. */
function withRandomLetters(word: readonly string[], without: string) {
  const all = [...word]
  for (const letter of shuffled(ALPHABET.filter(one => ![...word, ...without].includes(one))))
    if (all.length < TILES && !completesRude(letter, all)) all.push(letter)
  return all
}

function completesRude(letter: string, others: readonly string[]) {
  const sorted = [...others, letter].sort().join('')
  return RUDE.some(word => word.includes(letter) && new RegExp([...word].join('.*')).test(sorted))
}

interface Rules extends Pick<Spelling, 'spare'> {
  letters: string[]
  without: string
  riddle: boolean
}

function spell(l: Level, n: Nodes, { letters, spare, without, riddle }: Rules) {
  const places = n.items.map(item => item.pos)
  const signs = n.items.map(wordsOf)
  /** For each blank the tile whose character lies there. */
  const typed: (number | undefined)[] = letters.map(() => undefined)
  /** Tiles touched since the last deal. A finger that was already down at the deal types nothing: it meant an old letter. */
  const touched = new Set<number>()

  deal()
  n.items.forEach((item, i) => {
    item.on('start', () => touched.add(i))
    // A character may be carried into the row as well.
    item.on('move', touch => {
      if (l.ignoresTouches || !touched.has(i) || typed.includes(i) || touch.far <= TAP_SLOP) return
      item.z = 1
      signs[i]!.pos = item.fromWorld(touch)
    })
    item.on('up', touch => {
      item.z = 0
      const isPutBack = touch.far > item.width && item.isUnder(touch)
      if (!l.ignoresTouches && touched.has(i) && !isPutBack) type(i, touch)
      else if (!typed.includes(i)) giveBack(i)
    })
  })
  n.blanks.forEach((blank, i) => {
    blank.on('up', touch => {
      if (l.ignoresTouches) return
      const other = n.blanks.findIndex(one => one.isUnder(touch))
      if (touch.far > TAP_SLOP && other >= 0 && other !== i) swap(i, other)
      else takeBack(i)
    })
  })
  l.tap(n.deleteBtn, () => takeBack(typed.findLastIndex(one => one !== undefined)))

  function swap(a: number, b: number) {
    l.clickMusic()
    ;[typed[a], typed[b]] = [typed[b], typed[a]]
    for (const at of [a, b]) if (typed[at] !== undefined) move(signs[typed[at]]!, n.blanks[at]!)
    showNext()
  }

  function takeBack(blank: number) {
    const tileIndex = typed[blank]
    if (tileIndex === undefined) return
    l.clickMusic()
    typed[blank] = undefined
    giveBack(tileIndex)
    showNext()
  }

  function deal() {
    const all = spare ? [...letters, ...spare] : withRandomLetters(letters, without)
    touched.clear()
    shuffled(places).forEach((place, i) => {
      n.items[i]!.pos = place
      signs[i]!.text = all[i]!
    })
    showNext()
  }

  function showNext() {
    const next = typed.indexOf(undefined)
    n.blanks.forEach((blank, i) => {
      blank.tint = i === next ? NEXT : WHITE
    })
  }

  function move(sign: Node, to: Node) {
    sign.stop()
    sign.scale = 1
    to.adopt(sign)
    sign.run(moveTo(SEAT.x, SEAT.y, 0.1))
  }

  function giveBack(i: number) {
    n.items[i]!.tint = WHITE
    move(signs[i]!, n.items[i]!)
  }

  function type(i: number, touch: Touch) {
    if (typed.includes(i)) return
    l.clickMusic()
    n.items[i]!.tint = USED
    // A character that was carried onto a blank stays there, even if earlier blanks are still free.
    const aimed = n.blanks.findIndex((blank, at) => typed[at] === undefined && blank.isUnder(touch))
    const next = aimed < 0 ? typed.indexOf(undefined) : aimed
    move(signs[i]!, n.blanks[next]!)
    typed[next] = i
    showNext()
    if (typed.includes(undefined)) return
    if (typed.every((one, at) => signs[one!]!.text === letters[at])) praise()
    else clear(touch)
  }

  function clear(touch: Touch) {
    l.isPlaying = true
    l.playWrongAction(l.root, l.root.fromWorld(touch))
    typed.forEach((tileIndex, i) => {
      l.after(0.03 * i, () => {
        giveBack(tileIndex!)
        signs[tileIndex!]!.scale = 0
        signs[tileIndex!]!.run(scaleTo(1, 0.3))
      })
    })
    const seconds = 0.03 * typed.length + (riddle ? 0.3 : 0.5)
    l.after(seconds, () => {
      typed.fill(undefined)
      l.isPlaying = false
      if (riddle) showNext()
      else deal()
    })
  }

  function praise() {
    l.isEnd = true
    if (riddle) {
      n.friend?.frame(1)
      n.deleteBtn.active = false
      l.after(0.5, () => l.playRightAction(l.root, n.deleteBtn.pos))
      return
    }
    const picture = n.reveal ?? n.picture
    const shown = [picture, n.row]
    l.at({
      0.6() {
        for (const node of [...n.items, n.deleteBtn, n.picture, ...shown]) node.active = false
        if (n.says) n.says.active = false
        for (const node of shown) {
          node.opacity = 0
          node.y -= 60
        }
        n.row.scale = 1.6
        n.blanks.forEach((blank, i) => {
          blank.show(null)
          blank.x = (i - (letters.length - 1) / 2) * CLOSED_GAP
          const sign = signs[typed[i]!]!
          if (sign.look?.kind === 'text') sign.show({ ...sign.look, outlineWidth: 8 })
        })
      },
      0.7() {
        for (const node of shown) {
          node.active = true
          node.run(fadeIn(0.3))
        }
      },
      1.2() {
        n.shine.active = true
        l.sound('flyin')
        rejoice(l, n)
      },
      3.2: () => l.playRightAction(l.root, { x: 190, y: n.row.y - 89 }),
    })
  }
}
