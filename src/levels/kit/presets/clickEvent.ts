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

export interface Prop extends Omit<DragRules, 'drop'> {
  /** The target where the prop belongs. Without one every release is wrong. */
  onto?: Node | readonly Node[]
  when?: () => boolean
  /** The target cannot be dragged to the prop instead. */
  oneWay?: boolean
  /** Runs at a drop on the target while `when` is false, where that is a wrong answer. Without it the prop only goes home. */
  early?: () => void
  /** Runs when the prop is dropped on its target. */
  done?: (onto: Node, drop: Drop) => void
  /** A mere tap sends the prop home without a wrong mark. */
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

  prop(node: Node, how: Prop = {}) {
    const { done, when, oneWay, carrier, axis } = how
    const targets = [how.onto ?? []].flat() as Node[]
    if (oneWay) for (const target of targets) this.oneWay.add(target)
    else if (done && !carrier && !axis)
      for (const target of targets) this.bothWays(node, target, drop => done(target, drop), when)
    let pierced: Node | undefined
    drag(this, node, {
      ...how,
      judgesNearMisses: true,
      gate: () => this.canTake(node) && (how.gate?.() ?? true),
      grab: touch => {
        if (how.grabSound) this.clickMusic()
        pierced = undefined
        how.grab?.(touch)
      },
      move: touch => {
        if (how.pierces) pierced ??= targets.find(target => liesOn(node, target))
        how.move?.(touch)
      },
      drop: drop => {
        if (how.dropSound) this.clickMusic()
        if (how.tapNow && drop.tapped) return this.wrongOn(node)
        const target = reached(node, targets, drop.to) ?? pierced
        const isOpen = when?.() ?? true
        if (target && isOpen && !(how.isNear ? drop.tapped : drop.nudged)) return done?.(target, drop)
        if (target && !isOpen && !drop.nudged) return how.early ? how.early() : this.goHome(node)
        this.miss(node, { wrong: !this.isFree(node, targets, how, drop) })
      },
    })
  }

  private canTake(node: Node) {
    if (this.flights.has(node)) return false
    return !this.oneAtATime || ![...this.draggables].some(([other, { isHeld, rests }]) => isHeld && !rests && other !== node)
  }

  /** Whether a drop that did not bring the prop to its target costs nothing. */
  private isFree(node: Node, targets: readonly Node[], { done, missFree, tapFree = missFree || !!done }: Prop, drop: Drop) {
    if (drop.tapped) return tapFree
    // A near miss in reverse: the prop is itself the target of another thing, and now touches that thing.
    const isBesideThing = thingsFor(this, node).some(({ thing }) => node.meets(thing))
    return missFree || isBesideThing || isNearMiss(this, node, targets, drop)
  }

  /** A cover fades away once pulled farther than `far` px from its home. Let go before that, it counts as tapped. */
  pullAway(node: Node, far: number, { taken, gone, tapFree, ...options }: Prop & { taken?: () => void; gone?: () => void } = {}) {
    let off = false
    this.prop(node, {
      missFree: tapFree,
      grabSound: true,
      ...options,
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
