/** What all levels share: whether touches are judged, the tick and the cross, and the gestures. */
import { call, distance, expoOut, fadeIn, fadeOut, type Node, scaleTo, type Touch, type Vec, wait } from '../../engine/index.ts'
import { common } from '../../framework/common.ts'
import { gameEvents } from '../../framework/events.ts'
import type { DeviceGesture } from '../../framework/resultControl.ts'
import { WRONG_ANSWER } from '../../sound/index.ts'
import { Acting } from './acting.ts'
import { wiggle } from './judge/clues.ts'
import { Grasp } from './judge/grasp.ts'
import { Tries } from './judge/tries.ts'
import { belowFace, isBackdrop, isPerson } from './scene/looks.ts'
import { addMark } from './scene/mark.ts'
import { type Draggable, type DragRules, drag } from './touch/drag.ts'
import { fallbackButton } from './touch/fallbackButton.ts'
import { type Drop, isTap, NUDGE, slipOn, TAP_SLOP } from './touch/finger.ts'
import type { Pair } from './touch/pairs.ts'
import { pressFeedback } from './touch/pressFeedback.ts'
import { reverseDrag } from './touch/reverseDrag.ts'

/** Seconds for which a wrong mark shows. */
const MARKED = 0.6
/** People this high fill the card. */
const CLOSE_UP = 400

export class Level extends Acting {
  /** Solved: nothing is judged, charged or shown as wrong any more. Its closing scene may still run. */
  isEnd = false
  /** An animation runs; touches are not judged meanwhile. */
  isPlaying = false
  /** Strokes give answers, too, as taps do: see `onAnswerGesture`. */
  takesStrokes = false
  protected tries: Tries
  private grasp: Grasp
  /** What can be dragged, and whether a finger holds it. */
  readonly draggables = new Map<Node, Draggable>()
  /** Things and the goals they belong to: either may be brought to the other. */
  readonly pairs: Pair[] = []
  /** Targets that cannot be dragged to their prop: the simulated player does not try it. */
  readonly oneWay = new Set<Node>()
  /** Seconds between the right mark and "game_success2". */
  rightPause = 1
  /** The closing scene, which ends in `playRightAction`. It gets the node that `solve` was given. */
  onRight: (node: Node) => void = node => this.playRightAction(node, { x: 0, y: 0 })
  private isMarked = false
  private everyStep: ((seconds: number) => void)[] = []
  private wrongListeners: (() => unknown)[] = []
  /** What `tapWrong` was given. */
  private wrong = new Set<Node>()

  constructor(root: Node) {
    super(root)
    root.attach({ update: seconds => this.update(seconds) })
    this.grasp = new Grasp(root)
    this.tries = new Tries(root, this.grasp, this.pairs, () => this.isPlaying)
    pressFeedback(this)
    root.on('up', touch => reverseDrag(this, touch), 'capture')
    // Beyond the tap slop a touch is a stroke and presses no button.
    root.on('move', touch => touch.maxDistance > this.slip(touch.target) && touch.unpress(), 'capture')
  }

  /** Touches are not judged: the level is solved, or an animation runs. */
  get ignoresTouches() {
    return this.isEnd || this.isPlaying
  }

  /** Runs `action` in every step of 1/60 s. */
  each(action: (seconds: number) => void) {
    this.everyStep.push(action)
  }
  private update(seconds: number) {
    for (const action of this.everyStep) action(seconds)
    this.newLooks.update(this.ignoresTouches)
  }

  // Marks

  /** Solves the level, once: shows the right mark, and emits "game_success1" when it appears and "game_success2" at its end. */
  playRightAction(parent = this.root, pos: Vec = { x: 25, y: -150 }) {
    if (this.isMarked) return
    this.isMarked = true
    this.isEnd = true
    this.sound('movra_dasp_right')
    const mark = addMark(this.root, 'right', parent.toWorld(pos))
    mark.run(
      call(() => this.notifyGameSuccess1()),
      fadeIn(0.1),
      scaleTo(1, 0.3, expoOut),
      wait(this.rightPause),
      call(() => this.notifyGameSuccess2()),
    )
  }

  /** A right answer: nothing is judged any more, and the closing scene begins. Without one the right mark shows on the node. */
  solve(node = this.root) {
    if (this.isEnd) return
    this.isEnd = true
    this.onRight(node)
  }

  /** A wrong answer: the host hears its sound and takes a heart. Where the tap was about another thing, that only wiggles. */
  playWrongAction(parent = this.root, pos: Vec = { x: 0, y: 0 }, then?: () => void) {
    if (this.isEnd || this.tries.isUnheard) return
    const { meant } = this.tries
    if (meant) wiggle(meant)
    else if (!this.tries.isFree && this.tries.charge(MARKED)) this.takeHeart(parent.toWorld(pos))
    if (then) this.after(MARKED, () => this.isEnd || this.putBack(then))
  }

  private takeHeart(point: Vec) {
    this.sound(WRONG_ANSWER)
    this.newLooks.startle()
    for (const action of this.wrongListeners) action()
    const mark = addMark(this.root, 'wrong', point)
    mark.run(fadeIn(0.1), scaleTo(1, MARKED - 0.3, expoOut), scaleTo(0.3, 0.1), fadeOut(0.1))
    this.after(MARKED, () => {
      mark.remove()
      this.notifyGameQuakeScreen()
    })
  }

  /** Puts the level back after a wrong answer, with nothing left in the player's hand. */
  private putBack(action: () => void) {
    for (const draggable of this.draggables.values()) draggable.putBack()
    action()
  }

  /** Runs `action` at every wrong answer. */
  onWrong(action: () => unknown) {
    this.wrongListeners.push(action)
  }

  /** A wrong answer, with its mark on the node; on people, and on what was put on their faces, it leaves the face free. */
  wrongOn(node = this.root, then?: () => void) {
    const isPut = this.draggables.has(node) && distance(node.pos, this.home(node)) > NUDGE
    const marked = (isPut && this.newLooks.faceAt(node.toWorld())) || node
    this.playWrongAction(marked, isPerson(marked) ? belowFace(marked) : undefined, then)
  }

  /** A wrong answer, with its mark at the finger; a whole person is wrong, not the face that was tapped: the mark leaves it free. */
  protected wrongAt(touch: Touch, node: Node) {
    // In a close-up the spot matters.
    const person = this.newLooks.faceAt(touch)
    const who = person?.parent === node ? person : node
    if (person && isPerson(who) && node.height < CLOSE_UP) this.wrongOn(who)
    else this.playWrongAction(this.root, this.root.fromWorld(touch))
  }

  /**
   * For a thing dropped where it does not belong: it goes home and gets the wrong mark, `pause` seconds after the drop. `wrong`:
   * false if this drop costs nothing.
   */
  miss(node: Node, { wrong = true, pause = 0.2 }: { wrong?: boolean; pause?: number } = {}) {
    this.goHome(node)
    if (wrong) this.after(pause, () => this.isEnd || this.wrongOn(node))
  }

  notifyGameSuccess1() {
    gameEvents.emit('game_success1')
  }
  notifyGameSuccess2() {
    gameEvents.emit('game_success2')
  }
  notifyGameQuakeScreen() {
    gameEvents.emit('game_quake')
  }

  // Touches

  /** Lets fingers drag things; `DragRules` lists the options. */
  drag(nodes: Node | readonly Node[], rules: DragRules = {}) {
    for (const node of [nodes].flat()) drag(this, node, rules)
  }

  /**
   * Lets the goal be dragged to the thing as well. `joined` runs then, as if the thing had been brought to the goal; without it
   * the thing's own `drop` judges. Presets call this by themselves.
   */
  bothWays(
    thing: Node,
    goal: Node,
    joined = (drop: Drop): unknown => this.draggables.get(thing)?.drop(drop),
    when?: () => boolean,
  ) {
    this.pairs.push({ thing, goal, joined, when })
    if (!isBackdrop(goal)) this.tapFree(goal)
  }
  /** Only tells what taps mean: one on the thing and then one on the goal is "bring it there", and no guess. */
  belongsTo(thing: Node, goal: Node) {
    this.pairs.push({ thing, goal, joined: () => {}, when: () => false })
  }

  /** To be called before a drop is judged: a near miss with the right thing then costs nothing, whatever code judges it. */
  forgive(isNearMiss: boolean) {
    this.tries.isNearMiss = isNearMiss
  }
  /** Whether a finger holds the node. */
  isHeld(node: Node) {
    return !!this.draggables.get(node)?.isHeld
  }
  /** What the player has taken again before it went home stays in the hand. */
  override goHome(node: Node, seconds?: number) {
    const thing = this.draggables.get(node)
    if (thing?.isHeld && thing.moves && !this.ignoresTouches) thing.isCaught = true
    else super.goHome(node, seconds)
  }
  /** Cancels the drag of these things: they no longer follow the finger, and no drop is judged. */
  release(...nodes: Node[]) {
    for (const node of nodes) this.draggables.get(node)?.release()
  }

  /** Whether the finger came down on nothing but ground. */
  startedOnGround(touch: Touch) {
    return this.grasp.startedOnGround(touch)
  }
  /** Whether a stroke can mean one of these nodes: it began on one, or on bare ground, and not on somebody or something else. */
  isMeantFor(touch: Touch, ...nodes: Node[]) {
    return this.grasp.isMeantFor(touch, nodes)
  }

  /** A tap on these is never wrong, whatever else listens to it. */
  tapFree(...nodes: Node[]) {
    this.tries.tapFree(...nodes)
  }
  /**
   * A tap on these is a guess and can be wrong, although they are drop targets, on which taps are free by default. It stays free
   * after a touch of the thing that belongs there.
   */
  tapCounts(...nodes: Node[]) {
    this.tries.tapCounts(...nodes)
  }
  /** The same for those to whom nothing belongs, such as wrong suspects: it is never free. */
  tapAlwaysCounts(...nodes: Node[]) {
    this.tries.tapAlwaysCounts(...nodes)
  }

  /** Runs `action` at a tap on the node, unless touches are ignored. */
  tap(node: Node, action: (touch: Touch) => void) {
    node.on('up', touch => {
      if (isTap(touch, this.slip(node)) && !this.ignoresTouches) action(touch)
    })
  }
  /** Tap slop: larger on a button with words, but not on a draggable node, where a longer slip is already a drag. */
  protected slip = (node: Node) => (this.draggables.has(node) ? TAP_SLOP : slipOn(node))

  /** Whether a stroke chooses the node as an answer: not if the node can be dragged or taps on it are free, nor over bare ground. */
  isChosen(touch: Touch, node: Node) {
    const isMeant = isBackdrop(node) ? !this.startedOnGround(touch) : this.isMeantFor(touch, node)
    return !this.ignoresTouches && isMeant && !this.draggables.get(node)?.canMove && !this.tries.isTapFree(node)
  }

  /** A tap on these is a wrong answer; so is a stroke, in levels where strokes give answers. */
  tapWrong(...nodes: Node[]) {
    for (const node of nodes) {
      this.wrong.add(node)
      node.on('up', touch => {
        const isJudged = isTap(touch, this.slip(node)) || (this.takesStrokes && this.isChosen(touch, node))
        if (isJudged && !this.ignoresTouches) this.wrongAt(touch, node)
      })
    }
  }
  /** Nodes for which `tapWrong` has no effect now, as taps on them are free. */
  get wrongInVain() {
    return [...this.wrong].filter(node => this.tries.isTapFree(node))
  }

  /**
   * Fallback for a gesture that the device lacks, such as two fingers without a touch screen, or tilting: an on-screen button.
   * `pause`: seconds until it shows.
   */
  createResult(solve: () => void, gesture?: DeviceGesture, pause?: number) {
    fallbackButton(this, solve, { gesture, pause })
  }

  /** Asks the host for a rewarded video; it runs `watched` only after a whole one, and only while the level is unsolved. */
  lookVideo(watched?: () => void) {
    common.gameScene?.lookVideo(watched)
  }

  /**
   * A prop whose use asks for a video, as its child `videoIcon` shows; where videos are switched off, it is a wrong answer.
   * Give the returned function to a button, or to a prop's `after`.
   */
  video(prop: Node, watched?: () => void) {
    const icon = prop.child('videoIcon')
    if (icon) icon.active = common.getConditionByTag('levelVideoIcon')
    return () => {
      if (this.isEnd) return
      this.clickMusic()
      if (common.getConditionByTag('levelVideoIcon')) this.lookVideo(watched)
      else this.wrongOn(prop)
    }
  }
}
