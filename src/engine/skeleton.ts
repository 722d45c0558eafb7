/** Figures made of parts that turn around their joints, moved by named animations. */
import type { Component } from './components.ts'
import type { Picture } from './look.ts'
import { Node } from './node.ts'

export interface Part {
  name: string
  /** The part on which this one hangs, and with which it moves. */
  parent?: string
  art?: string
  /** Where the joint lies in the parent's space; y runs up. */
  x: number
  y: number
  angle?: number
  /** Drawn over parts with a smaller `z`, even over the part on which it hangs. */
  z?: number
  width?: number
  height?: number
  /** The joint's place in the part's own picture, as fractions from its lower left corner; the middle if left out. */
  anchor?: readonly [x: number, y: number]
  extent?: Picture['extent']
}

type Keys<V = number> = readonly (readonly [time: number, value: V])[]

/** Changes of a part's rest pose: angles and positions are added, scales multiplied. */
export interface Track {
  angle?: Keys
  x?: Keys
  y?: Keys
  scaleX?: Keys
  scaleY?: Keys
  opacity?: Keys
  art?: Keys<string>
}

export interface Animation {
  duration: number
  /** How often the animation plays unless told otherwise; for ever if left out. */
  times?: number
  tracks: { readonly [part: string]: Track }
}

export interface SkeletonData {
  /** The figure's height in its own units. If given, the figure is scaled to the node's box, feet on the lower edge. */
  height?: number
  parts: readonly Part[]
  animations: { readonly [name: string]: Animation }
}

/** Seconds in which one animation turns into the next. */
const CROSSFADE = 0.15

const rest = { angle: 0, x: 0, y: 0, scaleX: 1, scaleY: 1, opacity: 255 }
type Pose = typeof rest
const measures = Object.keys(rest) as (keyof Pose)[]

interface Limb {
  part: Part
  node: Node
  pose: Pose
  /** The limb's pose when the present animation began. */
  from: Pose
}

export class Skeleton implements Component {
  /** Speed of the animations; 0 stops them. */
  timeScale = 1
  private limbs = new Map<string, Limb>()
  private playing: { animation: Animation; times: number; then?: () => void } | null = null
  private time = 0
  private crossfaded = CROSSFADE

  constructor(
    readonly node: Node,
    readonly data: SkeletonData,
  ) {
    node.child('figure')?.remove()
    const figure = node.add(new Node('figure'))
    if (data.height) {
      figure.scale = node.height / data.height || 1
      figure.at((0.5 - node.anchorX) * node.width, -node.anchorY * node.height)
    }
    for (const part of inOrder(data.parts)) this.addPart(part, figure)
    this.pose()
  }

  /** Replaces what plays. `then` runs at the end, unless another animation has begun meanwhile. */
  play(name: string, times?: number, then?: () => void) {
    const animation = this.animation(name)
    this.crossfaded = this.playing || this.time > 0 ? 0 : CROSSFADE
    for (const limb of this.limbs.values()) limb.from = { ...limb.pose }
    this.playing = { animation, times: times ?? animation.times ?? Infinity, then }
    this.time = 0
    this.move()
  }

  /** Seconds that the animation takes once. */
  duration(name: string) {
    return this.animation(name).duration
  }

  /** The node of a part, to give it something to hold. */
  part(name: string) {
    return this.limbs.get(name)?.node
  }

  update(seconds: number) {
    if (!this.playing || this.timeScale === 0) return
    this.time += seconds * this.timeScale
    this.crossfaded += seconds
    if (!this.move()) return
    const { then } = this.playing
    this.playing = null
    then?.()
  }

  copy(node: Node) {
    return new Skeleton(node, this.data)
  }

  private animation(name: string) {
    const animation = this.data.animations[name]
    if (!animation) throw new Error(`"${this.node.name}" has no animation "${name}", only ${Object.keys(this.data.animations)}`)
    return animation
  }

  private addPart(part: Part, figure: Node) {
    const { name, art, width = 0, height = 0, anchor = [0.5, 0.5], extent, z = 0 } = part
    const node = figure.add(new Node(name, art ? { kind: 'picture', art, extent } : null))
    node.set({ width, height, anchorX: anchor[0], anchorY: anchor[1], z })
    this.limbs.set(name, { part, node, pose: { ...rest }, from: { ...rest } })
  }

  /** Shows the present moment of the animation, and tells whether it is the last. */
  private move() {
    const { animation, times } = this.playing!
    const { duration, tracks } = animation
    const isOver = this.time >= duration * times - 1e-9
    const time = isOver ? duration : this.time % duration
    const fraction = Math.min(1, this.crossfaded / CROSSFADE)
    for (const [name, limb] of this.limbs) {
      const track = tracks[name]
      for (const measure of measures) {
        const keys = track?.[measure]
        const value = keys ? valueAt(keys, time) : rest[measure]
        limb.pose[measure] = limb.from[measure] + (value - limb.from[measure]) * fraction
      }
      const art = track?.art?.findLast(([from]) => from <= time + 1e-9)?.[1] ?? limb.part.art
      const { look } = limb.node
      if (look?.kind === 'picture' && art && look.art !== art) limb.node.look = { ...look, art }
    }
    this.pose()
    return isOver
  }

  /** The nodes of all parts are siblings, so that a far arm can be drawn behind the body it hangs on. */
  private pose() {
    for (const { part, node, pose } of this.limbs.values()) {
      const parent = part.parent ? this.limbs.get(part.parent)!.node : null
      const joint = { x: part.x + pose.x, y: part.y + pose.y }
      node.pos = parent ? parent.toParent(joint) : joint
      node.angle = (parent?.angle ?? 0) + (part.angle ?? 0) + pose.angle
      node.scaleX = (parent?.scaleX ?? 1) * pose.scaleX
      node.scaleY = (parent?.scaleY ?? 1) * pose.scaleY
      node.opacity = pose.opacity
    }
  }
}

function inOrder(parts: readonly Part[]) {
  const sorted: Part[] = []
  const take = (part: Part, below: readonly Part[] = []) => {
    if (below.includes(part)) throw new Error(`The part "${part.name}" hangs on itself`)
    if (sorted.includes(part)) return
    const parent = parts.find(other => other.name === part.parent)
    if (part.parent && !parent) throw new Error(`The part "${part.name}" hangs on "${part.parent}", which is not there`)
    if (parent) take(parent, [...below, part])
    sorted.push(part)
  }
  for (const part of parts) take(part)
  return sorted
}

/** A smooth curve through the keys (cubic Hermite), which never overshoots them. */
function valueAt(keys: Keys, time: number) {
  const next = keys.findIndex(([keyTime]) => keyTime > time)
  if (next === 0) return keys[0]![1]
  if (next < 0) return keys.at(-1)![1]
  const [startTime, start] = keys[next - 1]!
  const [endTime, end] = keys[next]!
  const span = endTime - startTime
  const t = (time - startTime) / span
  const startSlope = slopeAt(keys, next - 1) * span
  const endSlope = slopeAt(keys, next) * span
  const bend = 3 * (end - start) - 2 * startSlope - endSlope + t * (2 * (start - end) + startSlope + endSlope)
  return start + t * (startSlope + t * bend)
}

/** The mean of the slopes on both sides of a key; 0 where the curve turns back. */
function slopeAt(keys: Keys, index: number) {
  const slopeAfter = (i: number) => (keys[i + 1]![1] - keys[i]![1]) / (keys[i + 1]![0] - keys[i]![0])
  const last = keys.length - 1
  // A track that ends as it begins goes on from its other end, so that it repeats smoothly.
  const isLoop = keys[0]![1] === keys[last]![1]
  const [beforeFirst, afterLast] = isLoop ? [last - 1, 0] : [0, last - 1]
  const before = slopeAfter(index > 0 ? index - 1 : beforeFirst)
  const after = slopeAfter(index < last ? index : afterLast)
  return before * after <= 0 ? 0 : (2 * before * after) / (before + after)
}

export const skeleton = (node: Node, data: SkeletonData) => node.attach(new Skeleton(node, data))
