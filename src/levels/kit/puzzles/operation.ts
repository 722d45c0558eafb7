/** The rules of a surgery: scissors open the patient, a tool takes out what is inside, a zip closes the cut. */
import {
  fadeIn,
  fadeOut,
  forever,
  moveBy,
  moveTo,
  type Node,
  par,
  putAt,
  randomInt,
  scaleTo,
  seq,
  type Touch,
  turnTo,
  v,
  wait,
} from '../../../engine/index.ts'
import type { FinishFlag } from '../presets/finishFlag.ts'
import { shower } from '../scene/effects.ts'
import { pickUp } from '../touch/pickUp.ts'
import { CUT, crossesLine, Opening, TOUCH_MARGIN } from './opening.ts'

export interface OperationNodes {
  friend: Node
  says: Node
  patient: Node
  face: Node
  /** Shows through the cut, and holds the things that are to be taken out. */
  inside: Node
  things: Node[]
  line: Node[]
  arrow: Node
  knife: Node
  tool: Node
  /** Where the tool lays the things. Without it the tool is a straw, which swallows them. */
  bed?: Node
  marker: Node
  hand: Node
  heart: Node
}

/** How far below its end a cut may be continued, and how short a remainder is cut automatically. */
const [SKIP, REMAINDER] = [100, 30]
/** A cut from below upwards is complete after so many px. */
const UPWARDS = 0.6 * CUT.length
/** How far a thing rises in the straw. */
const SUCKED = 168
/** The looks of the patient's face. */
const [SAD, GIGGLING, HAPPY] = [0, 1, 2]

/** Distance from a tool's middle to its lower end, with which it works. */
export const tipOf = (tool: Node) => tool.height / 2 - 12

export class Operation {
  private opening: Opening
  /** How far the scissors went upwards in this drag. */
  private upwards = 0
  private carried?: Node
  private takenOut = 0

  constructor(
    private l: FinishFlag,
    private n: OperationNodes,
  ) {
    this.opening = new Opening(n.inside, n.line)
  }

  start(thanks: string) {
    this.prepareScissors()
    this.prepareTool()
    this.prepareZip()
    this.l.onRight = () => this.celebrate(thanks)
  }

  // Cutting open

  private prepareScissors() {
    const { arrow, knife, patient } = this.n
    arrow.run(forever(moveBy(0, -110, 1), putAt(arrow.x, arrow.y)))
    this.l.drag(knife, {
      gate: () => knife.active,
      grab: () => {
        this.upwards = 0
        this.tickle()
      },
      move: ({ dy }) => this.cut(dy),
      drop: () => {
        this.calmDown()
        if (this.opening.bottom <= CUT.bottom + REMAINDER) this.finishCut()
      },
    })
    pickUp(this.l, knife, patient)
  }

  private cut(dy: number) {
    const { opening, n } = this
    const tip = this.tip(n.knife)
    if (opening.bottom === CUT.bottom || !crossesLine(tip, dy)) return
    if (dy >= 0) return this.cutUpwards(dy)
    // Scissors that are put down a little below the cut also cut what lies between.
    const isContinued = opening.bottom - tip.y < SKIP
    opening.reach(isContinued ? Math.min(opening.bottom + dy, tip.y) : opening.bottom + dy)
    n.arrow.active = false
  }

  private cutUpwards(dy: number) {
    this.upwards += dy
    if (this.upwards > UPWARDS) this.opening.reach(CUT.bottom)
  }

  private finishCut() {
    const { knife, tool } = this.n
    this.opening.reach(CUT.bottom)
    this.putAway(knife, () => {
      this.l.pop(tool)
      tool.run(wait(0.3), turnTo(12, 0.15), turnTo(-12, 0.3), turnTo(0, 0.15))
    })
  }

  // Taking out what is inside

  private prepareTool() {
    const { tool, things, bed } = this.n
    this.l.drag(tool, {
      grab: () => this.tickle(),
      move: touch => this.moveTool(touch),
      drop: () => {
        this.calmDown()
        this.closeIfEmpty()
      },
    })
    for (const thing of things) {
      if (bed) this.allowByHand(thing, bed)
      else this.allowToStraw(thing)
    }
  }

  private moveTool(touch: Touch) {
    const { things, bed } = this.n
    for (const thing of things) if (this.isInside(thing) && !this.carried && this.isToolAt(thing, touch)) this.take(thing)
    if (this.carried && bed && this.isToolAt(bed, touch)) this.layDown(this.carried, bed)
  }

  /** Some players aim with the end of the tool, others with the finger; a straw sucks wherever it touches. */
  private isToolAt(target: Node, touch: Touch) {
    return this.isTipAt(target) || target.isUnder(touch) || (!this.n.bed && this.isUnderTool(target))
  }

  private isTipAt(target: Node) {
    const { l, n } = this
    const [tip, { x, y }] = [this.tip(n.tool), l.root.fromWorld(target.toWorld())]
    return Math.abs(tip.x - x) < target.width / 2 + TOUCH_MARGIN && Math.abs(tip.y - y) < target.height / 2 + TOUCH_MARGIN
  }

  private isUnderTool(target: Node) {
    const { tool } = this.n
    const { x, y } = tool.fromWorld(target.toWorld())
    return Math.abs(x) < target.width / 2 && Math.abs(y) < tipOf(tool) * 0.6
  }

  private take(thing: Node) {
    if (this.n.bed) this.hold(thing)
    else this.swallow(thing)
  }

  private hold(thing: Node) {
    const { tool } = this.n
    this.l.sound('pop')
    this.carried = tool.adopt(thing)
    // From now on a touch on the thing that was taken out moves the tool that holds it.
    thing.area = [0, 0]
    thing.run(moveTo(0, 20 - tipOf(tool), 0.1))
  }

  private swallow(thing: Node) {
    this.l.sound('slurp')
    this.takenOut++
    this.l.root.adopt(thing)
    thing.run(par(moveBy(0, SUCKED, 0.4), scaleTo(0, 0.4)))
  }

  private layDown(thing: Node, bed: Node) {
    this.l.sound('yeah')
    this.carried = undefined
    this.takenOut++
    this.l.root.adopt(thing)
    thing.z = 1
    thing.run(moveTo(bed.x, bed.y + 62, 0.3))
  }

  /** Lets the player bring a thing to the straw. */
  private allowToStraw(thing: Node) {
    const { tool } = this.n
    const suck = () => {
      this.swallow(thing)
      this.closeIfEmpty()
    }
    this.l.bothWays(tool, thing, suck, () => tool.active && this.isInside(thing))
  }

  /** Lets the player take a thing out of the patient without the tool, or bring the bed to the thing. */
  private allowByHand(thing: Node, bed: Node) {
    const { l, n } = this
    const gate = () => n.tool.active && !this.isEmpty && !this.carried
    const putToBed = () => {
      this.layDown(thing, bed)
      this.closeIfEmpty()
    }
    l.bothWays(thing, bed, putToBed, gate)
    l.drag(thing, {
      gate,
      grab: () => {
        l.root.adopt(thing)
        thing.z = 1
        this.tickle()
      },
      drop: () => {
        n.face.frame(SAD)
        if (thing.meets(bed)) return putToBed()
        n.inside.adopt(thing)
        l.goHome(thing)
      },
    })
  }

  private isInside(thing: Node) {
    return thing.parent === this.n.inside
  }

  private get isEmpty() {
    return this.takenOut === this.n.things.length
  }

  private closeIfEmpty() {
    if (!this.isEmpty) return
    // What he complained of is gone.
    this.n.says.active = false
    this.putAway(this.n.tool, () => this.bringZip())
  }

  // Zipping up

  private prepareZip() {
    const { marker, face } = this.n
    this.l.drag(marker, {
      moves: false,
      grab: () => this.tickle(),
      move: ({ dy }) => this.zip(dy),
      drop: () => face.frame(SAD),
    })
  }

  private bringZip() {
    const { line, marker, hand } = this.n
    for (const dash of line) dash.frame(1)
    this.l.pop(marker)
    hand.active = true
    hand.run(forever(moveBy(0, 100, 1), wait(0.3), putAt(hand.x, hand.y)))
  }

  private zip(dy: number) {
    if (dy <= 0) return
    this.opening.reach(this.opening.bottom + dy)
    this.n.marker.y = this.opening.bottom
    if (this.opening.bottom < CUT.top - REMAINDER) return
    this.opening.reach(CUT.top)
    this.l.solve()
  }

  private celebrate(thanks: string) {
    const { l, n } = this
    l.sound('zipper')
    n.hand.active = false
    n.face.frame(HAPPY)
    n.friend.frame(1)
    l.say(n.says, undefined, thanks)
    // Above the hearts that rise.
    n.says.z = 1
    for (const node of [n.patient, n.face, n.marker, ...n.line]) node.run(l.hop(4, { seconds: 0.4, height: 24, silent: true }))
    shower(l, n.heart, { count: 20, gap: 0.2, flight: flyingHeart })
    l.after(2, () => l.playRightAction(l.root, v(225, -130)))
  }

  // The patient and the instruments

  private tickle() {
    this.n.face.frame(GIGGLING)
    this.n.patient.run(this.l.shake(2, { distance: 4, seconds: 0.1 }))
  }

  private calmDown() {
    this.l.clickMusic()
    this.n.face.frame(SAD)
  }

  private tip(tool: Node) {
    return this.l.root.fromWorld(tool.toWorld(v(0, -tipOf(tool))))
  }

  private putAway(tool: Node, then: () => void) {
    const { l } = this
    l.isPlaying = true
    tool.run(par(scaleTo(0, 0.4), fadeOut(0.4)))
    l.after(0.5, () => {
      tool.active = false
      l.isPlaying = false
      then()
    })
  }
}

const flyingHeart = () =>
  seq(
    par(
      moveBy((randomInt(0, 1) * 2 - 1) * randomInt(150, 260), randomInt(20, 230), 1),
      scaleTo(randomInt(4, 12) / 10, 0.5),
      fadeIn(0.4),
    ),
    fadeOut(0.2),
  )
