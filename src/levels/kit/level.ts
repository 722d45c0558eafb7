/** What every level is made of: marks, touches, and the one question whether it still listens. */
import { picture } from '../../art/scene.ts'
import type { Node, Touch, Vec } from '../../engine/index.ts'
import { call, expoOut, fadeIn, fadeOut, Node as SceneNode, scaleTo, wait } from '../../engine/index.ts'
import { common } from '../../framework/common.ts'
import { gameEvents } from '../../framework/events.ts'
import type { DeviceGesture } from '../../framework/resultControl.ts'
import { WRONG_ANSWER } from '../../sound/index.ts'
import { Ground } from './ground.ts'
import { budge } from './judge/clues.ts'
import { isPlace } from './judge/sight.ts'
import { type DragRules, drag } from './touch/drag.ts'
import { feels } from './touch/feels.ts'
import { fetch } from './touch/fetch.ts'
import { type Drop, isTap } from './touch/finger.ts'
import { standIn } from './touch/standIn.ts'

/** Where marks can stand: on the card, clear of the question and the edges. */
const markPlace = { left: -265, right: 265, low: -365, high: 175 }
const MARK = 130
/** Seconds for which a wrong one shows. */
const MARKED = 0.6
const marks = { right: picture('right-mark', MARK), wrong: picture('wrong-mark', MARK) }

/** What a judge is told: the node that was tapped, dropped or pressed. */
export type Judged = { target: Node } | Touch

export class Level extends Ground {
  /** Seconds between the right mark and "game_success2". */
  rightPause = 1
  constructor(root: Node) {
    super(root)
    feels(this)
    root.on('up', touch => fetch(this, touch), 'capture')
    // Who strokes a figure does not press it.
    root.on('move', touch => touch.far > this.slip(touch.target) && touch.unpress(), 'capture')
  }

  // Marks

  /** Solves the level, once: the mark, "game_success1" at its start, "game_success2" at its end. */
  playRightAction(parent = this.root, pos: Vec = { x: 25, y: -150 }) {
    if (this.solvedAlready) return
    this.solvedAlready = true
    this.isEnd = true
    this.sound('movra_dasp_right')
    const mark = this.mark('right', parent, pos)
    mark.run(
      call(() => this.notifyGameSuccess1()),
      fadeIn(0.1),
      scaleTo(1, 0.3, 1, expoOut),
      wait(this.rightPause),
      call(() => this.notifyGameSuccess2()),
    )
  }
  private solvedAlready = false

  /** A wrong answer: the host hears its sound and takes a heart. Where something else lay over the tapped thing, only that gives way. */
  playWrongAction(parent = this.root, pos: Vec = { x: 0, y: 0 }, then?: () => void) {
    if (this.isEnd || this.tries.isUnheard) return
    const { cover } = this.tries
    if (cover) budge(cover)
    else if (!this.tries.isFree && this.tries.costs(MARKED)) {
      this.sound(WRONG_ANSWER)
      for (const action of this.wrongEars) action()
      const mark = this.mark('wrong', parent, pos)
      mark.run(fadeIn(0.1), scaleTo(1, MARKED - 0.3, 1, expoOut), scaleTo(0.3, 0.1), fadeOut(0.1))
      this.after(MARKED, () => {
        mark.remove()
        this.notifyGameQuakeScreen()
      })
    }
    if (then) this.after(MARKED, () => this.isEnd || this.again(then))
  }

  /** What begins anew is in nobody's hand. */
  private again(begin: () => void) {
    this.letGo(...this.draggables.keys())
    begin()
  }

  /** A wrong mark on a node, whatever it lies in. */
  wrongOn(node: Node, then?: () => void) {
    this.playWrongAction(node, { x: 0, y: 0 }, then)
  }

  /** Let go where it does not belong: home in 0.1 s, and soon after the release the wrong mark on it. */
  miss(node: Node, wrong = true, pause = 0.2) {
    this.goHome(node)
    if (wrong) this.after(pause, () => this.closed || this.wrongOn(node))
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

  /** Marks lie on top of everything, at their full size, and never on the question or over the card's edge. */
  private mark(kind: keyof typeof marks, parent: Node, pos: Vec) {
    const { x, y } = this.root.fromWorld(parent.toWorld(pos))
    const mark = new SceneNode(`${kind}-mark`, marks[kind])
    mark.width = mark.height = MARK
    mark.at(Math.min(markPlace.right, Math.max(markPlace.left, x)), Math.min(markPlace.high, Math.max(markPlace.low, y)))
    mark.z = 9999
    mark.scale = 0.3
    mark.opacity = 0
    return this.root.add(mark)
  }

  // Touches

  /** Lets the finger move things; see `DragRules` for what can be settled. */
  drag(nodes: Node | readonly Node[], rules: DragRules = {}) {
    for (const node of [nodes].flat() as Node[]) drag(this, node, rules)
  }

  /**
   * `joined` runs when the goal is brought to the thing, as if the thing had been brought to the goal; without it the thing's own `drop`
   * judges. Presets see to that by themselves.
   */
  bothWays(
    thing: Node,
    goal: Node,
    joined = (drop: Drop): unknown => this.draggables.get(thing)?.drop?.(drop),
    when?: () => boolean,
  ) {
    this.pairs.push({ thing, goal, joined, when })
    if (!isPlace(goal)) this.spare(goal)
  }

  /** Tapping these is a wrong answer; the mark shows where the finger was. So is stroking them where the right one can be stroked. */
  tapWrong(...nodes: Node[]) {
    for (const node of nodes)
      node.on('up', touch => {
        const isJudged = isTap(touch, this.slip(node)) || (this.takesStrokes && this.isChosen(touch, node))
        if (isJudged && !this.deaf) this.playWrongAction(this.root, this.root.fromWorld(touch))
      })
  }

  /**
   * Another way to do what the device lacks, for its players only: two fingers without a touch screen, tilting.
   * `pause`: seconds until it shows.
   */
  createResult(solve: () => void, gesture?: DeviceGesture, pause?: number) {
    standIn(this, solve, gesture, pause)
  }

  /** Asks the host for a rewarded video; `watched` runs only after a whole one, and only while the level is unsolved. */
  lookVideo(watched?: () => void) {
    common.gameScene?.lookVideo(watched && (() => !this.closed && !this.root.gone && watched()))
  }

  /**
   * A prop whose use asks for a video: its child `videoIcon` shows while the switch is on; without it the prop is a wrong answer.
   * Give the result to a button, or to a prop's `after`.
   */
  video(prop: Node, watched?: () => void) {
    const icon = prop.child('videoIcon')
    if (icon) icon.active = common.getConditionByTag('levelVideoIcon')
    return () => {
      if (this.closed) return
      this.playBtnSound()
      if (common.getConditionByTag('levelVideoIcon')) this.lookVideo(watched)
      else this.wrongOn(prop)
    }
  }
}
