/** What gestures and verdicts need to know of a level: whether it still listens, who is held, and what belongs together. */
import type { Node, Touch } from '../../engine/index.ts'
import { Acting } from './acting.ts'
import { Grasp } from './judge/grasp.ts'
import { isPlace } from './judge/sight.ts'
import { Tries } from './judge/tries.ts'
import { type Drop, type Hold, isTap, SLIP, slipOn } from './touch/finger.ts'

/** A thing that can be dragged. */
export interface Draggable extends Hold {
  /** It can be carried; others only take taps. */
  readonly moves: boolean
  /** A finger could take it and move it now. */
  readonly canMove: boolean
  move?(touch: Touch): void
  drop?(drop: Drop): void
}

/** A thing and where it belongs. */
export interface Pair {
  thing: Node
  goal: Node
  /** What happens when the thing is brought to the goal. */
  joined: (drop: Drop) => unknown
  when?: () => boolean
}

export class Ground extends Acting {
  /** Solved: nothing is judged, charged or shown as wrong any more. */
  isEnd = false
  /** An animation runs; touches are not judged meanwhile. */
  isPlaying = false
  /** Strokes choose among several things as taps do: see `chosen`. */
  takesStrokes = false
  private everyStep: ((seconds: number) => void)[] = []
  protected tries: Tries
  private grasp: Grasp
  /** What can be dragged, and whether a finger holds it. */
  readonly draggables = new Map<Node, Draggable>()
  /** Where the goal of a thing can be moved itself, it may as well be brought to the thing. */
  readonly pairs: Pair[] = []
  /** The targets of props that are `oneWay`: a test's hand does not bring these to the prop. */
  readonly oneWay = new Set<Node>()

  constructor(root: Node) {
    super(root)
    root.attach({ update: seconds => this.update(seconds) })
    this.grasp = new Grasp(root)
    this.tries = new Tries(root, this.grasp, () => this.isPlaying)
  }

  /** Solved, as far as touches are concerned; a closing scene may still run. */
  get closed() {
    return this.isEnd
  }
  /** Touches are not judged: it is solved, or an animation runs. */
  get deaf() {
    return this.closed || this.isPlaying
  }

  /** Runs in every step of 1/60 s. */
  each(action: (seconds: number) => void) {
    this.everyStep.push(action)
  }

  private update(seconds: number) {
    for (const action of this.everyStep) action(seconds)
  }

  protected wrongEars: (() => void)[] = []
  /** Runs with every wrong answer. */
  onWrong(action: () => void) {
    this.wrongEars.push(action)
  }

  /** Told before a drop is judged: a right thing handled clumsily costs nothing, whoever judges it. */
  forgive(isClumsy: boolean) {
    this.tries.isClumsy = isClumsy
  }
  /** Whether a finger holds it. */
  isHeld(node: Node) {
    return !!this.draggables.get(node)?.isHeld
  }
  /** Takes things out of the hand that drags them: they do not follow it any more, and no drop is judged. */
  letGo(...nodes: Node[]) {
    for (const node of nodes) this.draggables.get(node)?.letGo()
  }

  /** The finger came down on nothing but ground. */
  isBare(touch: Touch) {
    return this.grasp.isBare(touch)
  }
  /** Whether a stroke can mean one of these: it began there or on bare ground, and not on somebody or something else. */
  means(touch: Touch, ...nodes: Node[]) {
    return this.grasp.means(touch, nodes)
  }

  /** A tap on these is never wrong, whatever else listens to it. */
  spare(...nodes: Node[]) {
    this.tries.spare(...nodes)
  }
  /** Something belongs onto these, which spares them; but whoever taps one guesses, and that can be wrong. */
  charge(...nodes: Node[]) {
    this.tries.charge(...nodes)
  }

  /** A tap on the node, as long as touches count. */
  tap(node: Node, action: (touch: Touch) => void) {
    node.on('up', touch => {
      if (isTap(touch, this.slip(node)) && !this.deaf) action(touch)
    })
  }
  /** What can be dragged is moved by what would still press a button. */
  protected slip = (node: Node) => (this.draggables.has(node) ? SLIP : slipOn(node))

  /** Whether a stroke on one of several things chooses it: not if it moved a thing or spared somebody, nor over bare ground. */
  isChosen(touch: Touch, node: Node) {
    const isMeant = isPlace(node) ? !this.isBare(touch) : this.means(touch, node)
    return !this.deaf && isMeant && !this.draggables.get(node)?.canMove && !this.tries.spares(node)
  }
}
