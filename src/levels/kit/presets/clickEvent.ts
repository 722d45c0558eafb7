/** Levels of taps and drops: a right prop belongs onto its target; whatever else is dropped goes home and is wrong. */
import { fadeOut, moveTo, type Node, par, scaleTo, turnBy } from '../../../engine/index.ts'
import { isNearMiss, reached } from '../judge/aim.ts'
import { distanceFromHome, liesOn } from '../judge/liesOn.ts'
import { Level } from '../level.ts'
import { type DragRules, drag } from '../touch/drag.ts'
import type { Drop } from '../touch/finger.ts'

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
    const {
      onto,
      isNear,
      when,
      oneWay,
      early,
      done,
      pierces,
      missFree,
      tapFree = missFree || (!!how.done && !how.tapNow),
      tapNow,
      grabSound,
      dropSound,
      ...more
    } = how
    const targets = onto ? ([onto].flat() as Node[]) : []
    if (oneWay) for (const target of targets) this.oneWay.add(target)
    for (const target of done && !oneWay && !more.carrier && !more.axis ? targets : [])
      this.bothWays(node, target, drop => done?.(target, drop), when)
    const others = () => [...this.draggables].some(([other, { isHeld, rests }]) => isHeld && !rests && other !== node)
    let pierced: Node | undefined
    drag(this, node, {
      ...more,
      judgesNearMisses: true,
      gate: () => !this.flights.has(node) && !(this.oneAtATime && others()) && (more.gate?.() ?? true),
      grab: touch => {
        if (grabSound) this.clickMusic()
        pierced = undefined
        more.grab?.(touch)
      },
      move: touch => {
        if (pierces) pierced ??= targets.find(target => liesOn(node, target))
        more.move?.(touch)
      },
      drop: drop => {
        if (dropSound) this.clickMusic()
        if (tapNow && drop.tapped) return this.wrongOn(node)
        const isOpen = when?.() ?? true
        const target = reached(node, targets, drop.to) ?? pierced
        if (target && isOpen && !(isNear ? drop.tapped : drop.nudged)) return done?.(target, drop)
        const isEarly = !!target && !isOpen && !drop.nudged
        if (isEarly && early) return early()
        // A near miss in reverse: the prop is itself the target of another thing, and now touches that thing.
        const isBeside = this.pairs.some(({ thing, goal }) => goal === node && thing.activeInTree && node.meets(thing))
        const isFree = drop.tapped ? tapFree : missFree || isEarly || isBeside || isNearMiss(this, node, targets, drop)
        this.miss(node, !isFree)
      },
    })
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
