/** Levels of taps and drops: a right prop belongs onto its target; whatever else is dropped goes home and is wrong. */
import { fadeOut, moveTo, type Node, par, scaleTo, turnBy } from '../../../engine/index.ts'
import { isNearMiss, reached } from '../judge/aim.ts'
import { distanceFromHome, liesOn } from '../judge/liesOn.ts'
import { Level } from '../level.ts'
import { type DragRules, drag } from '../touch/drag.ts'
import type { Drop } from '../touch/finger.ts'
import { thingsFor } from '../touch/pairs.ts'

/** Seconds that a thing takes to fly into its target. */
const FLIGHT = 0.35

export interface PropRules extends Omit<DragRules, 'drop' | 'carrier' | 'axis'> {
  /** The target where the prop belongs. Without one every release is wrong. */
  onto?: Node | readonly Node[]
  when?: () => boolean
  /** The target cannot be dragged to the prop instead. */
  oneWay?: boolean
  /** Runs at a drop on the target while `when` is false, where that is a wrong answer. Without it the prop only goes home. */
  early?: () => void
  /** Runs when the prop is dropped on its target. */
  done?: (onto: Node, drop: Drop) => void
  /** A mere tap sends the prop home without a wrong mark. By itself that holds for props that have something to do. */
  tapFree?: boolean
  /** The target lies so near that a nudge brings the prop there. */
  isNear?: boolean
  /** A drop in a wrong place costs nothing, nor does a tap: the prop goes home without a wrong mark. */
  missFree?: boolean
  /** It is enough that the prop passes over its target, wherever the finger stops. */
  pierces?: boolean
  /** A tap is marked wrong at once; without this the mark comes only when the prop is back in its place. */
  tapNow?: boolean
  grabSound?: boolean
  dropSound?: boolean
}

export class ClickEvent extends Level {
  /** Only one prop can be dragged at a time; false lets every finger drag one. */
  oneAtATime = true
  /** Props now flying into their target; a quick player goes on with the others meanwhile. */
  readonly flights = new Set<Node>()

  prop(node: Node, rules: PropRules = {}) {
    const judge = new PropJudge(this, node, rules)
    judge.letTargetsCome()
    drag(this, node, {
      ...rules,
      judgesNearMisses: true,
      gate: () => this.canTake(node) && (rules.gate?.() ?? true),
      grab: touch => {
        if (rules.grabSound) this.clickMusic()
        judge.grab()
        rules.grab?.(touch)
      },
      move: touch => {
        judge.move()
        rules.move?.(touch)
      },
      drop: drop => {
        if (rules.dropSound) this.clickMusic()
        judge.drop(drop)
      },
    })
  }

  private canTake(node: Node) {
    if (this.flights.has(node)) return false
    return !this.oneAtATime || ![...this.draggables].some(([other, { isHeld, rests }]) => isHeld && !rests && other !== node)
  }

  /** A cover fades away once pulled farther than `far` px from its home. Let go before that, it counts as tapped. */
  pullAway(node: Node, far: number, { taken, gone, ...rules }: PropRules & { taken?: () => void; gone?: () => void } = {}) {
    let off = false
    this.prop(node, {
      grabSound: true,
      ...rules,
      move: () => {
        if (off || distanceFromHome(this, node) <= far) return
        off = true
        this.release(node)
        taken?.()
        node.run(fadeOut(0.5))
        this.after(0.5, () => {
          node.active = false
          gone?.()
        })
      },
    })
  }

  /** A thing whirls into its target and vanishes. */
  flyInto(node: Node, target: Node, then: () => void) {
    const { x, y } = node.parent?.fromWorld(target.toWorld()) ?? node
    this.flights.add(node)
    this.clickMusic()
    node.run(par(moveTo(x, y, FLIGHT), turnBy(270, FLIGHT), scaleTo(0.2, FLIGHT), fadeOut(FLIGHT)))
    this.after(FLIGHT, () => {
      this.clickMusic()
      this.flights.delete(node)
      node.active = false
      then()
    })
  }
}

/** Click-event levels in which several fingers can drag props at the same time. */
export class ClickPlaces extends ClickEvent {
  override oneAtATime = false
}

/** Judges where a prop is let go. */
class PropJudge {
  private readonly targets: readonly Node[]
  /** The target that the prop has passed over, where that is enough. */
  private pierced?: Node

  constructor(
    private l: ClickEvent,
    private node: Node,
    private rules: PropRules,
  ) {
    this.targets = [rules.onto ?? []].flat()
  }

  /** Lets the targets be dragged to the prop instead. */
  letTargetsCome() {
    const { l, node, rules } = this
    const { done, when, oneWay } = rules
    for (const target of this.targets) {
      if (oneWay) l.oneWay.add(target)
      else if (done) l.bothWays(node, target, drop => done(target, drop), when)
    }
  }

  grab() {
    this.pierced = undefined
  }

  move() {
    if (this.rules.pierces) this.pierced ??= this.targets.find(target => liesOn(this.node, target))
  }

  drop(drop: Drop) {
    const { l, node, rules } = this
    if (rules.tapNow && drop.tapped) return l.wrongOn(node)
    const target = reached(node, this.targets, drop.to) ?? this.pierced
    const isOpen = rules.when?.() ?? true
    const isBarelyMoved = rules.isNear && isOpen ? drop.tapped : drop.nudged
    if (!target || isBarelyMoved) return l.miss(node, { wrong: !this.isFree(drop) })
    if (isOpen) rules.done?.(target, drop)
    else if (rules.early) rules.early()
    else l.goHome(node)
  }

  /** Whether a drop that did not bring the prop to its target costs nothing. */
  private isFree(drop: Drop) {
    const { l, node, targets } = this
    const { done, missFree = false, tapFree = missFree || !!done } = this.rules
    if (drop.tapped) return tapFree
    // A near miss in reverse: the prop is itself the target of another thing, and now touches that thing.
    const isBesideThing = thingsFor(l, node).some(({ thing }) => node.meets(thing))
    return missFree || isBesideThing || isNearMiss(l, node, targets, drop)
  }
}
