/** Choosing cards: each tapped card shows its number, and a button has the choice judged. Their order does not matter. */
import type { Art } from '../../../art/index.ts'
import { drawing, pic, text } from '../../../art/scene.ts'
import type { Node } from '../../../engine/index.ts'
import { fadeOut } from '../../../engine/index.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { gridPositions, pushButton, tile, wordsOf } from '../scene/tiles.ts'
import { onAnyGesture } from '../touch/anyGesture.ts'
import { type PuzzleScene, rejoice } from './onlookers.ts'

export interface PickCards extends LevelTexts {
  title: string
  /** What stands below the cards. */
  scene: PuzzleScene
  /** Six cards in reading order. */
  cards: readonly (readonly [picture: Art, name: string])[]
  /** Names of the cards that do not belong to the choice. */
  wrong: readonly string[]
  /** A backdrop for the picture of each card. */
  ground?: Art
}

interface Nodes {
  cards: Node[]
  badges: Node[]
  sureBtn: Node
  friend?: Node
  says?: Node
}

const [WIDTH, HEIGHT] = [196, 154]

export function pickCards(id: number, { title, scene, cards, wrong, ground, ...texts }: PickCards) {
  const positions = gridPositions(cards.length, 3, [WIDTH + 24, HEIGHT + 18], [0, 42])
  const isRight = cards.map(([, name]) => !wrong.includes(name))
  const card = ([picture, name]: PickCards['cards'][number], i: number) => {
    const plain = tile(name, positions[i]!.x, positions[i]!.y, [WIDTH, HEIGHT], { letter: 36 })
    const { '#words': words } = plain.children!
    const pictures = {
      ...(ground ? { '#ground': pic(ground, 0, 22, 104) } : {}),
      '#picture': pic(picture, 0, 24, ground ? 58 : 92),
    }
    return { ...plain, children: { '#words': { ...words, y: -48 }, ...pictures } }
  }
  const badge = drawing([{ circle: [0, 0, 26], fill: '#f2625a', stroke: '#ffffff', width: 5 }], 0, 0, [52, 52], { hidden: true })

  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      nodes: {
        ...scene,
        sureBtn: pushButton('确定', 222, -335, 190),
        cards: cards.map(card),
        badges: positions.map(({ x, y }) => ({
          ...badge,
          x: x + WIDTH / 2 - 24,
          y: y + HEIGHT / 2 - 22,
          children: { '#words': text('', 0, 0, 36, { colour: '#ffffff' }) },
        })),
      },
      solve(f, n) {
        n.cards.forEach((node, i) => {
          if (isRight[i] !== n.badges[i]!.active) f.tap(node)
        })
        f.tap(n.sureBtn)
      },
      fail: (f, n) => f.tap(n.sureBtn),
    },
    (l, n) => pick(l, n, isRight),
  )
}

function pick(l: Level, n: Nodes, isRight: readonly boolean[]) {
  const chosen = new Set<number>()
  const rightOnes = isRight.filter(Boolean).length

  /** The card just tapped: a quick second tap on it is ignored. */
  let settling: number | undefined

  n.cards.forEach((card, i) => {
    onAnyGesture(l, card, () => {
      if (settling === i) return
      settling = i
      l.after(0.35, () => {
        if (settling === i) settling = undefined
      })
      if (!chosen.delete(i)) chosen.add(i)
      l.clickMusic()
      card.run(l.pulse(1.05, 1, 0.1))
      number()
    })
  })

  function number() {
    const order = [...chosen]
    n.badges.forEach((badge, i) => {
      badge.active = chosen.has(i)
      wordsOf(badge).text = String(order.indexOf(i) + 1)
    })
  }
  l.tap(n.sureBtn, () => {
    l.clickMusic()
    if (chosen.size === rightOnes && [...chosen].every(i => isRight[i])) return win()
    l.isPlaying = true
    l.playWrongAction(l.root, n.sureBtn.pos, () => {
      l.isPlaying = false
      chosen.clear()
      number()
    })
  })

  function win() {
    l.isEnd = true
    rejoice(l, n, 30)
    for (const badge of n.badges) badge.active = false
    n.cards.forEach((card, i) => {
      card.run(isRight[i] ? l.hop(1, 0.15, 24, false) : fadeOut(0.3))
    })
    l.after(0.6, () => l.playRightAction(l.root, { x: 25, y: -190 }))
  }
}
