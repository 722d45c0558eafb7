/** Overlaps without forces: colliders on nodes tell once a step what they meet, keep meeting and leave. */
import { type Area, areasMeet, ownArea, type Placed, placeArea } from './areas.ts'
import type { Vec } from './geometry.ts'
import type { Component, Node } from './node.ts'
import type { Stage } from './stage.ts'

type Hear = (other: Collider, own: Collider) => void

export interface ColliderRules {
  /** The node's own box if left out, whatever its size becomes. */
  area?: Area
  /** Moves the area, in the node's own space. */
  offset?: Vec
  tag?: number
  group?: string
  enter?: Hear
  /** Every step from the second one on. */
  stay?: Hear
  /** Also when one of them is hidden or switched off. */
  exit?: Hear
}

export class Collider implements Component {
  area: Area | null
  offset: Vec
  tag: number
  group: string
  enter?: Hear
  stay?: Hear
  exit?: Hear
  readonly touching = new Set<Collider>()
  placed!: Placed
  private isOn = true
  private meetings: Meetings | null = null

  constructor(
    readonly node: Node,
    { area, offset = { x: 0, y: 0 }, tag = 0, group = '', enter, stay, exit }: ColliderRules = {},
  ) {
    this.area = area ?? null
    this.offset = offset
    this.tag = tag
    this.group = group
    Object.assign(this, { enter, stay, exit })
  }

  get enabled() {
    return this.isOn
  }
  set enabled(on: boolean) {
    this.isOn = on
    if (on && this.node.lives) this.join()
    else this.leave()
  }

  onEnable() {
    if (this.isOn) this.join()
  }

  onDisable() {
    this.leave()
  }

  copy(node: Node) {
    const { area, offset, tag, group, enter, stay, exit } = this
    const copy = new Collider(node, { area: area ?? undefined, offset, tag, group, enter, stay, exit })
    copy.isOn = this.isOn
    return copy
  }

  get listens() {
    return !!(this.enter || this.stay || this.exit)
  }

  place() {
    this.placed = placeArea(this.area ?? ownArea(this.node), this.node, this.offset)
  }

  private join() {
    this.meetings = meetingsOf(this.node.stage!)
    this.meetings.colliders.add(this)
  }

  private leave() {
    this.meetings?.remove(this)
    this.meetings = null
  }
}

const all = new WeakMap<Stage, Meetings>()

function meetingsOf(stage: Stage) {
  let meetings = all.get(stage)
  if (!meetings) {
    meetings = new Meetings(stage)
    all.set(stage, meetings)
    // Before physics, which may have come first.
    stage.systems.unshift(meetings)
  }
  return meetings
}

class Meetings {
  readonly colliders = new Set<Collider>()

  constructor(private stage: Stage) {}

  /** First finds out about all, then tells: what a listener moves or hides counts from the next step on. */
  step() {
    const list = [...this.colliders]
    for (const collider of list) collider.place()
    const told: [Collider, Collider, 'enter' | 'stay' | 'exit'][] = []
    for (let i = 0; i < list.length; i++) {
      for (let j = i + 1; j < list.length; j++) {
        const [a, b] = [list[i]!, list[j]!]
        if (!a.listens && !b.listens) continue
        const before = a.touching.has(b)
        const now = a.node !== b.node && areasMeet(a.placed, b.placed)
        if (before || now) told.push([a, b, !now ? 'exit' : before ? 'stay' : 'enter'])
      }
    }
    for (const [a, b, what] of told) {
      // Hidden by a listener meanwhile: its contacts have ended already.
      if (!this.colliders.has(a) || !this.colliders.has(b)) continue
      this.keep(a, b, what !== 'exit')
      this.tell(a, b, what)
    }
  }

  remove(collider: Collider) {
    this.colliders.delete(collider)
    for (const other of [...collider.touching]) {
      this.keep(collider, other, false)
      this.tell(collider, other, 'exit')
    }
  }

  private keep(a: Collider, b: Collider, touching: boolean) {
    const change = touching ? 'add' : 'delete'
    a.touching[change](b)
    b.touching[change](a)
  }

  private tell(a: Collider, b: Collider, what: 'enter' | 'stay' | 'exit') {
    this.stage.guard(a.node, () => a[what]?.(b, a))
    this.stage.guard(b.node, () => b[what]?.(a, b))
  }
}

export const collide = (node: Node, rules?: ColliderRules) => node.attach(new Collider(node, rules))
