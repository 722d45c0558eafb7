/**
 * A hand with the right idea that does too little: a nudge, a drop on the way or beside the goal, or too early. It must cost no
 * heart.
 */
import { distance, type Node, type Stage, type Vec } from '../../../engine/index.ts'
import type { LevelFile } from '../file.ts'
import { TAP_SLOP } from '../touch/finger.ts'
import { written } from './byPlace.ts'
import { centre, Finger, type Spot } from './finger.ts'
import { play } from './play.ts'
import { opaqueThingsAt } from './seen.ts'

const slips = ['nudged', 'let go on its way', 'let go beside its goal', 'too early'] as const
type Slip = (typeof slips)[number] | 'none'

/** How far a nudge goes, and how far beside its goal a thing is dropped. */
const NUDGE = 45
const MISS_DISTANCE = 25
/** Seconds after which the level has judged a gesture. */
const JUDGED = 3

/** Thrown to end the game as soon as the slip has happened. */
class Slipped extends Error {}

/** Complaints about slips that cost a heart. */
export function clumsy(file: LevelFile): string[] {
  const complaints = new Set<string>()
  // Where the level's own wrong answer is to do something too early, that slip may cost a heart.
  const mistake = file.fail !== 'none' && slipOnce(file, 0, 'none', file.fail).did
  for (let gesture = 0; gesture < 20; gesture++) {
    // Some games are lost by mere waiting: hearts lost that way are not put down to a slip.
    const { node, did, hearts: lostAnyway } = slipOnce(file, gesture, 'none')
    if (!node) break
    for (const slip of slips) {
      if (slip === 'too early' && did === mistake) continue
      const { hearts, reproduction } = slipOnce(file, gesture, slip)
      if (hearts > lostAnyway) complaints.add(`"${node.name}" ${slip} costs a heart${reproduction}`)
    }
  }
  return [...complaints]
}

function slipOnce(file: LevelFile, gesture: number, slip: Slip, gestures = file.solve) {
  const game = play(file, { finger: (stage, root) => new Clumsy(stage, root, gesture, slip) })
  const finger = game.finger as Clumsy
  try {
    gestures(game.finger, game.nodes)
  } catch {
    // Either the hand has slipped, or the solution has no such gesture.
  }
  game.stage.skip(JUDGED)
  const hearts = finger.slipped ? game.count('wrong') : 0
  game.close()
  return { node: finger.slipped, did: finger.did, hearts, reproduction: finger.reproduction }
}

class Clumsy extends Finger {
  slipped?: Node
  /** Names of the touched node and of its target, without numbers: of several alike it does not matter which. */
  did = ''
  /** The slip written as gestures for `--try`, where it can be tried by itself. */
  reproduction = ''
  private count = 0

  constructor(
    stage: Stage,
    root: Node,
    private gesture: number,
    private slip: Slip,
  ) {
    super(stage, root)
  }

  override drag(node: Node, ...spots: Spot[]) {
    this.perform(
      node,
      () => super.drag(node, ...spots),
      () => {
        const goal = this.aim(spots.at(-1)!)
        const reach = spots.length === 1 && 'x' in spots[0]! ? Math.max(spots[0].box.width, spots[0].box.height) / 2 : 0
        this.slipTo(node, goal, reach)
      },
      { to: spots.at(-1) },
    )
  }

  override tap(node: Node, times = 1) {
    this.perform(
      node,
      () => super.tap(node, times),
      () => this.slip === 'nudged' && this.pull(node, { x: NUDGE, y: 0 }),
      { isAnswer: true },
    )
  }

  override swipe(node: Node, dx: number, dy: number) {
    const fraction = NUDGE / Math.max(NUDGE, Math.hypot(dx, dy))
    this.perform(
      node,
      () => super.swipe(node, dx, dy),
      () => this.slip === 'nudged' && this.pull(node, { x: dx * fraction, y: dy * fraction }),
    )
  }

  override hold(node: Node, seconds: number) {
    this.perform(
      node,
      () => super.hold(node, seconds),
      () => this.slip === 'nudged' && super.hold(node, 0.15),
    )
  }

  override rub(node: Node, times = 10, distance = 60) {
    this.perform(
      node,
      () => super.rub(node, times, distance),
      () => this.slip === 'nudged' && super.rub(node, 1, distance),
    )
  }

  /**
   * Called for each gesture of the solution. The chosen one is replaced by its slip, and the game ends there. Those before it are
   * played as they are, or left out if the slip is to come too early.
   */
  private perform(
    node: Node,
    play: () => void,
    slip: () => void,
    { to, isAnswer = false }: { to?: Spot; isAnswer?: boolean } = {},
  ) {
    const isChosen = this.count++ === this.gesture
    if (!isChosen) {
      if (this.slip !== 'too early') play()
      return
    }
    this.slipped = node
    this.did = [node, to].map(touched => (touched && 'x' in touched ? touched.name.replace(/\d+$/, '') : '')).join(' ')
    if (this.slip === 'none') throw new Slipped()
    if (this.slip !== 'too early') slip()
    // An early tap is not tried: it may be a wrong answer.
    else if (this.gesture > 0 && !isAnswer) play()
    throw new Slipped()
  }

  private slipTo(node: Node, goal: Vec, reach: number) {
    const middle = centre(node)
    const length = distance(middle, goal)
    if (length < 1) return
    const along = (far: number) => ({ x: ((goal.x - middle.x) * far) / length, y: ((goal.y - middle.y) * far) / length })
    // Half of a very short way would be a mere tap.
    if (this.slip === 'nudged') return length / 2 > TAP_SLOP && this.pull(node, along(Math.min(NUDGE, length / 2)))
    const far =
      this.slip === 'let go on its way'
        ? length / 2
        : length - reach - Math.max(node.box.width, node.box.height) / 2 - MISS_DISTANCE
    const to = along(far)
    if (far > NUDGE && this.isBare(node, to)) this.pull(node, to)
  }

  /** Whether the node's middle part would lie over nothing if the node were moved so far. */
  private isBare(node: Node, offset: Vec) {
    const middle = centre(node)
    const { width, height } = node.box
    const sides = [-0.25, 0, 0.25]
    const points = sides.flatMap(x =>
      sides.map(y => ({ x: middle.x + offset.x + x * width, y: middle.y + offset.y + y * height })),
    )
    return points.every(point => opaqueThingsAt(this.root, point).every(thing => thing.isIn(node)))
  }

  private pull(node: Node, { x, y }: Vec) {
    const from = this.grip(node)
    const to = { x: from.x + x, y: from.y + y }
    this.reproduction = `: --try '${written(this.root, from)} ${written(this.root, to)}'${this.gesture > 0 ? `, after ${this.gesture} gestures of the solution` : ''}`
    this.stroke(node, [to], from)
  }
}
