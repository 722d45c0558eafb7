/** Choosing cards: each tapped card shows its number, and a button has the choice judged. Their order does not matter. */
import type { Art } from '../../../art/index.ts'
import { drawing, pic, text } from '../../../art/scene.ts'
import { fadeOut, type Node } from '../../../engine/index.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { gridPositions, pushButton, tile, wordsOf } from '../scene/tiles.ts'
import { onAnyGesture } from '../touch/anyGesture.ts'
import { disagree, type PuzzleScene, rejoice, withDismay } from './onlookers.ts'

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
        ...withDismay(scene),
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
    (l, n) => new Choice(l, n, isRight).start(),
  )
}

class Choice {
  /** The numbers of the chosen cards, in the order in which they were tapped. */
  private chosen = new Set<number>()
  /** The card just tapped: a quick second tap on it is ignored. */
  private settling?: number

  constructor(
    private l: Level,
    private n: Nodes,
    /** For each card whether it is to be chosen. */
    private solution: readonly boolean[],
  ) {}

  start() {
    const { l, n } = this
    for (const [i, card] of n.cards.entries()) onAnyGesture(l, card, () => this.settling === i || this.turn(i))
    l.tap(n.sureBtn, () => this.judge())
    disagree(l, n)
  }

  /** Chooses a card, or takes it back. */
  private turn(i: number) {
    const { l, n, chosen } = this
    this.settling = i
    l.after(0.35, () => {
      if (this.settling === i) this.settling = undefined
    })
    if (!chosen.delete(i)) chosen.add(i)
    l.clickMusic()
    n.cards[i]!.run(l.pulse(1.05, { seconds: 0.2 }))
    this.showNumbers()
  }

  private showNumbers() {
    const order = [...this.chosen]
    this.n.badges.forEach((badge, i) => {
      badge.active = order.includes(i)
      wordsOf(badge).text = String(order.indexOf(i) + 1)
    })
  }

  private judge() {
    const { l, n, chosen } = this
    l.clickMusic()
    if (this.solution.every((isRight, i) => isRight === chosen.has(i))) return this.win()
    l.isPlaying = true
    l.playWrongAction(l.root, n.sureBtn.pos, () => {
      l.isPlaying = false
      chosen.clear()
      this.showNumbers()
    })
  }

  private win() {
    const { l, n } = this
    l.isEnd = true
    rejoice(l, n, 30)
    l.sound('yeah')
    for (const badge of n.badges) badge.active = false
    n.cards.forEach((card, i) => {
      card.run(this.solution[i] ? l.hop(1, { seconds: 0.3, height: 24, silent: true }) : fadeOut(0.3))
    })
    l.after(0.6, () => l.playRightAction(l.root, { x: 25, y: -190 }))
  }
}
