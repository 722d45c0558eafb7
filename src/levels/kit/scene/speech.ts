/** What is said in a level: bubbles point at the speaker, go along with him, and are gone when he is. */
import { type BubbleOptions, bubble as bubbleAt, bubbleShapes, tailPoint } from '../../../art/scene.ts'
import { type Component, distance, type Look, Node, textSize, type Vec, v } from '../../../engine/index.ts'
import { LEVEL_CARD } from '../../levelCard.ts'
import { isBackdrop, isPerson } from './looks.ts'
import { faceOf, isSeen, mouthOf, nameOf, nearest, rootOf, seenAround } from './people.ts'
import { QUESTION } from './question.ts'

export type SpeechOptions = BubbleOptions & {
  /** The name of the node that speaks. Left out, it is the person to whom the tail points; '' for a voice from elsewhere. */
  by?: string
  /** What is said instead for a moment at a wrong answer; it must fit into the bubble. */
  wrong?: string
}

/** How far from the tail's tip the speaker's face is looked for. */
const SPEAKER_RADIUS = 260
/** When a level swaps the speaker for another node no farther away than this, the bubble goes over to that. */
const SAME_PLACE = 130
/** Half the height of a head. */
const HEAD = 50

export function bubble(words: string, x: number, y: number, { by, wrong, ...options }: SpeechOptions = {}) {
  const made = bubbleAt(words, x, y, options)
  const { tail = 0 } = options
  const { width = 0, height = 0 } = made
  const tip = typeof tail === 'string' ? v((tail === 'left' ? -1 : 1) * (width / 2 + 30), 0) : v(tail * 30, -height / 2 - 30)
  const setUp = (node: Node) => {
    const speech = new Speech(node, tip, tailPoint(tail, width, height), by, wrong)
    bubbles.set(node, speech)
    node.attach(speech)
  }
  return { ...made, options: { ...made.options, setUp } }
}

const bubbles = new WeakMap<Node, Speech>()
/** Whether a node is a speech bubble, also one whose speaker is not in the scene. */
export const isBubble = (node: Node) => bubbles.has(node)
/** The bubbles below a node that have words for a wrong answer, with these words. */
export function remarksIn(node: Node): (readonly [says: Node, remark: string])[] {
  const remark = bubbles.get(node)?.remark
  return [...(remark ? [[node, remark] as const] : []), ...node.children.flatMap(remarksIn)]
}
export const isSaidBy = (node: Node, who: Node) => bubbles.get(node)?.isBy(who) ?? false

export class Speech implements Component {
  private speaker: Node | undefined
  /** Where the speaker stood last, as a world point. */
  private speakerPoint: Vec = v(0, 0)
  /** From the speaker to the bubble. */
  private offset: Vec = v(0, 0)
  /** Where the bubble was put then: if it lies elsewhere now, the level has moved it. */
  private position: Vec = v(0, 0)
  private tailPoint: Vec | undefined
  /** The words for which the bubble was drawn. */
  private drawnFor: Look | null | undefined
  /** `Node.changes` when people were looked for last. */
  private changesSeen = -1
  /** The figures that were seen together with the speaker: a new figure that replaces him is none of these. */
  private others: readonly Node[] = []

  constructor(
    private node: Node,
    private tip: Vec,
    /** Where the tail points if nobody in the scene speaks. */
    private aside: Vec,
    private by?: string,
    readonly remark?: string,
  ) {}

  onEnable() {
    if (this.by === '') return
    const { node } = this
    const named = this.by === undefined ? undefined : seenAround(node, node => node.name === this.by)[0]
    this.take(named ?? nearest(seenAround(node, isPerson), node.toWorld(this.tip), SPEAKER_RADIUS))
    this.turn()
  }

  isBy(who: Node) {
    return this.speaker === who
  }

  update() {
    if (!this.speaker) return this.turn()
    if (!isSeen(this.speaker)) return this.leave()
    this.node.visible = !(isKeptOnCard(this.node) && hasLeft(this.speaker))
    if (this.changesSeen !== Node.changes) this.others = seenAround(this.node, kindOf(this.speaker))
    this.changesSeen = Node.changes
    this.follow(this.speaker)
    this.turn()
  }

  private take(speaker: Node | undefined) {
    this.speaker = speaker
    if (!speaker) return
    this.speakerPoint = speaker.toWorld()
    this.anchor()
  }

  private anchor() {
    const { node } = this
    const point = node.parent!.fromWorld(this.speakerPoint)
    this.offset = v(node.x - point.x, node.y - point.y)
    this.position = node.pos
  }

  /** Moves the bubble along with the speaker, as far from him as the level has put it. */
  private follow(speaker: Node) {
    const { node } = this
    const stands = speaker.toWorld()
    const hasMoved = stands.x !== this.speakerPoint.x || stands.y !== this.speakerPoint.y
    this.speakerPoint = stands
    if (node.x !== this.position.x || node.y !== this.position.y) return this.anchor()
    if (!hasMoved) return
    const point = node.parent!.fromWorld(stands)
    node.pos = onCard(node, v(point.x + this.offset.x, point.y + this.offset.y), node.parent!.fromWorld(faceOf(speaker)))
    this.position = node.pos
  }

  private leave() {
    if (this.changesSeen === Node.changes) return
    this.changesSeen = Node.changes
    const { node } = this
    const who = nameOf(this.speaker!)
    const people = seenAround(node, kindOf(this.speaker!))
    const himself = people.find(node => !!who && nameOf(node) === who)
    const next =
      himself ??
      nearest(
        people.filter(node => !this.others.includes(node)),
        faceOf(this.speaker!),
        SAME_PLACE,
      )
    node.visible = !!next
    if (!next) return
    // The same person stands elsewhere now, in another node: the bubble follows him.
    if (himself) this.follow(himself)
    this.take(next)
    this.turn()
  }

  private turn() {
    const { node, speaker } = this
    if (Math.abs(node.scaleX) < 0.1) return
    const to = speaker ? node.fromWorld(mouthOf(speaker)) : this.aside
    const words = node.children[0]
    if (this.tailPoint && distance(to, this.tailPoint) < 5 && words?.look === this.drawnFor) return
    this.tailPoint = to
    this.drawnFor = words?.look
    const { width, height } = sizeFor(node, words)
    // Around fewer words the bubble shrinks towards the speaker.
    const within = (value: number, room: number) => Math.max(-room, Math.min(room, value))
    const middle = v(within(to.x, (node.width - width) / 2), within(to.y, (node.height - height) / 2))
    if (words) words.pos = middle
    node.show({ kind: 'shapes', shapes: bubbleShapes(width, height, v(to.x - middle.x, to.y - middle.y), middle) })
  }
}

/** A bubble keeps the size of its longest words for touches, and is drawn as large as its present ones. */
function sizeFor({ width, height }: Node, words?: Node) {
  if (words?.look?.kind !== 'text' || !words.text) return { width, height }
  const size = textSize(words.look)
  return {
    width: Math.min(width, Math.max(110, size.width * words.scaleX + 48)),
    height: Math.min(height, size.height * words.scaleY + 30),
  }
}

const isFigure = (node: Node) => node.look?.kind === 'picture' && !isBackdrop(node)
/** What can replace a speaker: a person is replaced only by a person, a creature or thing by any picture. */
const kindOf = (speaker: Node) => (isPerson(speaker) ? isPerson : isFigure)

const onRoot = (node: Node, p: Vec) => rootOf(node).fromWorld(p)

function hasLeft(node: Node) {
  const { x, y } = onRoot(node, faceOf(node))
  return (
    x < LEVEL_CARD.x || x > LEVEL_CARD.x + LEVEL_CARD.width || y < LEVEL_CARD.y - 60 || y > LEVEL_CARD.y + LEVEL_CARD.height + 60
  )
}

/** Bubbles directly in the level stay on the card; in a scene that scrolls they leave it with the speaker. */
const isKeptOnCard = ({ parent }: Node) => !!parent?.script

/** Keeps a bubble clear of the card's edges and of the question; without room above a face, the bubble goes beside the face. */
function onCard(node: Node, { x, y }: Vec, face: Vec): Vec {
  const { width, height } = node
  const room = LEVEL_CARD.width / 2 - width / 2 - 8
  if (!isKeptOnCard(node) || room <= 0) return v(x, y)
  const top = QUESTION - height / 2
  const covers = y > top && top - height / 2 < face.y + HEAD && Math.abs(x - face.x) < width / 2 + HEAD
  const beside = face.x + (face.x > 0 ? -1 : 1) * (width / 2 + HEAD + 20)
  return v(Math.max(-room, Math.min(room, covers ? beside : x)), Math.min(top, y))
}
