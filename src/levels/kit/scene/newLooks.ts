/** In the closing scene people duck and rise into new looks and bubbles swell with new words: a mere cut is easily missed. */
import { type Node, tween, type Vec } from '../../../engine/index.ts'
import { isPerson, pictureName } from './looks.ts'
import { isSeen } from './people.ts'
import { isBubble } from './speech.ts'

export class NewLooks {
  private people?: readonly Node[]
  private seen = new Set<string>()
  private calm = new Set<Node>()
  /** The words of each bubble, while it is open. */
  private words?: Map<Node, string | undefined>

  constructor(
    private root: Node,
    private nodes: readonly Node[],
  ) {}

  /** Compares the scene with the step before; `isClosing`: whether what is new moves. */
  update(isClosing: boolean) {
    // Not before the first step, for the level's rules may change the scene.
    this.people ??= this.nodes.filter(isPerson)
    this.words ??= new Map(this.nodes.filter(isBubble).map(bubble => [bubble, wordsIn(bubble)]))
    for (const [bubble, before] of this.words) {
      const words = wordsIn(bubble)
      if (words === before) continue
      this.words.set(bubble, words)
      if (isClosing && words) this.swell(bubble)
    }
    for (const person of this.people) if (this.isNew(person) && isClosing && !this.calm.has(person)) this.duck(person)
  }

  keepCalm(people: readonly Node[]) {
    for (const person of people) this.calm.add(person)
  }

  /** Whether the player sees the person's look for the first time. */
  private isNew(person: Node) {
    const art = pictureName(person)
    if (!art || this.seen.has(art) || !person.activeInTree) return false
    this.seen.add(art)
    return true
  }

  /** A wrong answer startles whoever is in the picture. */
  startle() {
    for (const person of this.people ?? []) {
      if (person.activeInTree && !this.calm.has(person) && !/\/sleep\b/.test(pictureName(person))) this.duck(person)
    }
  }

  /** Whoever has his face at a point of the world. */
  faceAt(point: Vec) {
    return this.people?.findLast(person => {
      const { x, y } = person.fromWorld(point)
      const { height } = person
      return person.activeInTree && Math.abs(x) < height * 0.3 && y > height * -0.17 && y < height * 0.45
    })
  }

  private duck(person: Node) {
    // Who falls or lies is not squeezed.
    if (/\/(fall|lie)\b/.test(pictureName(person)) || this.hasOnHead(person)) return
    this.root.run(tween({ from: 0, to: 1 }, 0.45, t => (person.visualStretch = 0.16 * Math.sin(3 * Math.PI * t) * (t - 1))))
  }

  /** A hat, a wig or a mask that merely lies on a head would hang in the air. */
  private hasOnHead(person: Node) {
    const { height } = person
    return this.nodes.slice(this.nodes.indexOf(person) + 1).some(thing => {
      if (!pictureName(thing) || isPerson(thing) || !isSeen(thing) || thing.width > height * 0.8) return false
      const { x, y } = person.fromWorld(thing.toWorld())
      return Math.abs(x) < height * 0.2 && y > 0 && y < height * 0.6
    })
  }

  private swell(bubble: Node) {
    this.root.run(tween({ from: 1.12, to: 1 }, 0.25, size => (bubble.visualScale = size)))
  }
}

const wordsIn = (bubble: Node) => (bubble.active ? bubble.children[0]?.text : undefined)
