/** Levels of actors and decoys: actors are dragged into a box around their target, decoys pulse at a touch and are wrong. */
import { type Node, scaleTo, type Vec } from '../../../engine/index.ts'
import { isNearMiss } from '../judge/aim.ts'
import { Level } from '../level.ts'
import { swing } from '../scene/swing.ts'
import { type DragRules, drag } from '../touch/drag.ts'
import { type Drop, TAP_SLOP } from '../touch/finger.ts'
import { knocks } from '../touch/knocks.ts'

export interface Decoy {
  /** Seconds of each step of the decoy's pulse; 0 for no pulse. */
  pulse?: number
  click?: boolean
  /** False: touching a decoy only makes it pulse, and is no wrong answer. */
  mark?: boolean
  when?: () => boolean
  then?: (decoy: Node) => void
}

export interface Dragger extends Omit<DragRules, 'drop'> {
  /** The target where the actor belongs: let go on the way there, he goes home without a wrong mark. */
  toward?: Node | readonly Node[]
  /** The target cannot be dragged to the actor instead. */
  oneWay?: boolean
  /** A mere tap sends the actor home without a wrong mark. */
  tapFree?: boolean
  /** Handles a drop and returns whether it was accepted. If not, it is a wrong answer, and the actor goes home. */
  drop: (actor: Node) => boolean
  /** Seconds that the actor takes to go home. */
  back?: number
  missed?: (actor: Node) => void
}

export class ControlNode extends Level {
  /** Counts the calls of `rattle`. */
  private moves = 0

  decoys(nodes: readonly Node[], { pulse = 0.2, click = false, mark = true, when, then }: Decoy = {}) {
    for (const node of nodes) {
      let isOpen = false
      node.on('start', () => {
        isOpen = !this.isEnd && when?.() !== false
        if (!isOpen) return
        if (pulse) this.wobble(node, pulse)
        if (click) this.clickMusic()
      })
      // A stroke that leads away from a decoy is no answer, except in levels where strokes give answers.
      node.on('up', touch => {
        if (!isOpen || this.isEnd || (touch.maxDistance > TAP_SLOP && !node.isUnder(touch) && !this.takesStrokes)) return
        if (mark) this.wrongOn(node)
        then?.(node)
      })
    }
  }

  /** Feedback to a touch: the node grows a little, shrinks, and returns to its size. */
  wobble(node: Node, step = 0.2) {
    node.run(swing([1.1, 0.9, 1], step))
  }

  /** An actor that can be dragged: a drop anywhere but in the right place is wrong, and so is a mere tap. */
  dragger(actor: Node, { drop, toward = [], oneWay, tapFree, back = 0.3, missed, ...rules }: Dragger) {
    const goals = [toward].flat()
    const judge = (dropped: Drop) => {
      if (!dropped.nudged && drop(actor)) return
      if (dropped.tapped ? tapFree : isNearMiss(this, actor, goals, dropped)) return this.goHome(actor, back)
      this.wrongOn(actor)
      this.goHome(actor, back)
      missed?.(actor)
    }
    for (const goal of goals) {
      if (oneWay) this.oneWay.add(goal)
      else this.bothWays(actor, goal, judge)
    }
    drag(this, actor, { ...rules, judgesNearMisses: true, drop: judge })
  }

  /** Runs `done` after so many taps on an actor, who pulses at each; after 3 s without a tap the count begins anew. */
  knock(actor: Node, times: number, done: () => void, sizes = [1.2, 0.9, 1]) {
    const each = () => {
      actor.stop()
      actor.run(...sizes.map(size => scaleTo(size, 0.2)))
      this.clickMusic()
    }
    knocks(this, actor, { times, idle: 3, each, done })
  }

  /** Plays the click sound at every sixth call: to be called from the `move` of a long drag. */
  rattle() {
    if (++this.moves % 6 === 0) this.clickMusic()
  }

  /** Whether a node's middle lies in a box around a target. */
  inBox(node: Node, target: Vec & { parent?: Node | null }, { width, height }: { width: number; height: number }) {
    const point = (target.parent ?? this.root).fromWorld(node.toWorld())
    return Math.abs(point.x - target.x) < width / 2 && Math.abs(point.y - target.y) < height / 2
  }
}
