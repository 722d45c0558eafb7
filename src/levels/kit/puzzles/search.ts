/** Searching with a see-through glass: what a person carries shows only under the lens. A level is one data record. */
import type { Art } from '../../../art/index.ts'
import type { PersonLook, Who } from '../../../art/people/names.ts'
import { area, box, drawing, group, person, pic } from '../../../art/scene.ts'
import {
  distance,
  easeIn,
  expoOut,
  fadeOut,
  fadeTo,
  forever,
  moveBy,
  moveTo,
  type Node,
  par,
  type Scene,
  type Shape,
  scaleTo,
  turnTo,
  type Vec,
  v,
} from '../../../engine/index.ts'
import { searchTip } from '../../tips/search.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { leadsTo, wiggle } from '../judge/clues.ts'
import { Level } from '../level.ts'
import { wordsOf } from '../scene/tiles.ts'
import { waterSprite } from '../scene/waterSprite.ts'
import type { Finger } from '../test/finger.ts'
import { HURT, isCovered, isUnderLens, RIM, SEEN } from './lens.ts'
import { UNDER_RIM } from './magnifier.ts'

export type Hidden = readonly [art: Art, x: number, y: number, size: number, angle?: number]

export interface Search extends LevelTexts {
  title: string
  /** Once all is found, the `watcher` shows a second look and hops, and who denied it in the bubble `says` gives in. */
  scene: Scene & { watcher?: Scene[string]; says?: Scene[string] }
  /** What he says in the end, where he denied nothing. */
  admits?: string
  who: Who
  look: PersonLook
  /** Things to find, which are collected in the slots below. */
  weapons?: readonly Hidden[]
  /** In place of things: a hurt place that is circled when it is found. */
  wound?: Hidden
  /** With two glasses a thing may be larger than one lens: both together find it. */
  glasses?: 1 | 2
  lens?: number
}

interface Nodes {
  person: Node
  watcher?: Node
  says?: Node
  scan: Node
  beam: Node
  glass: Node[]
  weapons: Node[]
  boxNodes: Node[]
  ticks: Node[]
  redCirle?: Node
}

const PERSON = { x: 0, y: -70, height: 430 }
const SLOT = 130
/** Seconds for which a thing must lie under the lens to be noticed on the way. */
const NOTICED = 0.2

export function search(id: number, data: Search) {
  const { title, scene, who, look, weapons = [], wound, glasses = 1, lens = 165, admits = '好吧……', ...texts } = data
  const hidden = wound ? [wound] : weapons
  const slots = wound ? [] : weapons.map((_, i) => ({ x: (i - (weapons.length - 1) / 2) * 160, y: -372 }))
  const show = (tint?: string) =>
    person(who, look, PERSON.x, PERSON.y, PERSON.height, { breathes: false, tint, frames: [wound ? {} : { face: 'shy' }] })
  /** What the lens shows; it stands still while the lens slides over it. */
  const still = {
    '#bones': show('#7fe3ff'),
    beam: box(0, 200, 702, 10, { fill: '#c8f6ff', opacity: 110 }),
    weapons: hidden.map(([art, x, y, size, angle = 0]) => pic(art, x, y, size, { angle })),
  }

  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      tip: nodes =>
        searchTip(
          nodes,
          hidden.map(([, x, y, size]) => [x, y, Math.max(62, size * 0.66)]),
        ),
      nodes: {
        ...scene,
        person: show(),
        scan: box(0, -305, 702, 1290, { fill: '#123a5a', children: { '#still': group(0, 305, { children: still }) } }),
        boxNodes: slots.map(({ x, y }) => drawing(slot, x, y, [SLOT, SLOT])),
        ticks: slots.map(({ x, y }) => pic('check-mark-button', x + 44, y - 40, 52, { hidden: true, z: 3 })),
        ...(wound && { redCirle: drawing([ring(wound[3] * 0.75)], wound[1], wound[2], [0, 0], { hidden: true }) }),
        glass: Array.from({ length: glasses }, (_, i) => glassAt(lens, 245, (glasses === 2 ? 35 : -20) - i * (lens + 45))),
      },
      checks: { alsoSolves: n => [n.person] },
      solve,
      fail: 'none',
    },
    (l, n) => new Finder(l, n, slots, admits).start(),
  )
}

/** Brings the glasses over each thing; two of them show one half of it each. */
function solve(f: Finger, n: Nodes) {
  const [under, upper] = n.glass as [Node, Node?]
  for (const { x, y, width, height } of [...n.weapons]) {
    const apart = upper ? Math.max(width, height) / 4 : 0
    const [dx, dy] = width > height ? [apart, 0] : [0, apart]
    const [low, high] = [v(x - dx, y - dy), v(x + dx, y + dy)]
    // The upper glass is moved first, and never onto the other one.
    const isHigh = !!upper && distance(under, high) < distance(under, low)
    const [first, second] = isHigh ? [low, high] : [high, low]
    if (upper) f.drag(upper, [first.x, first.y])
    f.drag(under, [second.x, second.y])
    f.wait(0.7)
  }
}

class Finder {
  /** What is still hidden. */
  private rest: Set<Node>
  /** For how many seconds the lens has shown each thing in this drag. */
  private shown = new Map<Node, number>()
  private ticked = 0

  constructor(
    private l: Level,
    private n: Nodes,
    /** Where the things are collected. */
    private slots: readonly Vec[],
    private admits: string,
  ) {
    this.rest = new Set(n.weapons)
  }

  start() {
    const { l, n } = this
    leadsTo(l, n.person, n.glass[0]!)
    this.drawLenses()
    n.scan.attach(new waterSprite())
    n.beam.run(forever(moveBy(0, -500, 2.4), moveBy(0, 500, 0)))
    l.drag(n.glass, { move: () => this.drawLenses(), drop: () => this.look() })
    l.each(seconds => this.countShown(seconds))
    if (n.glass.length === 1) this.letPersonCome(n.glass[0]!)
  }

  /** The person can be pulled to the glass instead: it then shows the place where the finger took him. */
  private letPersonCome(lens: Node) {
    const { l, n } = this
    l.bothWays(lens, n.person, ({ from }) => {
      l.halt(lens)
      lens.pos = l.root.fromWorld(from)
      this.drawLenses()
      this.look()
    })
  }

  // Under the lens

  private drawLenses() {
    const { scan, glass } = this.n
    const shapes = glass.map(({ x, y, width }): Shape => ({ circle: [x, y - scan.y, width * UNDER_RIM] }))
    scan.mask = { ...scan.mask, shapes }
  }

  private isShown(thing: Node) {
    const { glass, redCirle } = this.n
    return glass.some(lens => isUnderLens(thing, lens, redCirle ? HURT : SEEN))
  }

  /** In one drag a glass can be led over several things, and finds them all. */
  private countShown(seconds: number) {
    const { l, n, rest, shown } = this
    if (!n.glass.some(lens => l.isHeld(lens))) return
    for (const thing of rest) if (this.isShown(thing)) shown.set(thing, (shown.get(thing) ?? 0) + seconds)
  }

  /** The glass was put down: what it shows, or has shown on its way, is found. */
  private look() {
    const { rest, shown } = this
    this.l.clickMusic()
    for (const thing of rest) if (this.isShown(thing) || (shown.get(thing) ?? 0) >= NOTICED) this.find(thing)
    shown.clear()
    if (this.n.glass.length > 1) this.lookTogether()
  }

  private lookTogether() {
    for (const thing of this.rest) {
      if (isCovered(thing, this.n.glass)) this.find(thing)
      else this.askForMore(thing)
    }
  }

  /** If one lens shows only a part of the thing, the other one wiggles: both are needed. */
  private askForMore(thing: Node) {
    const { glass } = this.n
    const isOn = (lens: Node) => distance(lens, thing) < lens.width / 3
    if (glass.some(isOn)) for (const lens of glass) if (!isOn(lens)) wiggle(lens)
  }

  // What was found

  private find(thing: Node) {
    const { redCirle } = this.n
    this.rest.delete(thing)
    this.l.sound('swish')
    if (redCirle) this.circle(redCirle)
    else this.collect(thing)
  }

  private collect(thing: Node) {
    const { l, n } = this
    const slot = n.weapons.length - this.rest.size - 1
    const { x, y } = this.slots[slot]!
    const size = (SLOT - 34) / Math.max(thing.width, thing.height)
    l.root.adopt(thing)
    thing.run(par(moveTo(x, y, 0.3), scaleTo(size, 0.3), turnTo(0, 0.3)))
    l.after(0.3, () => this.tick(n.ticks[slot]!))
  }

  private tick(mark: Node) {
    this.l.sound('movra_dasp_right_ding')
    mark.active = true
    mark.scale = 0
    mark.run(scaleTo(1, 0.3, expoOut))
    if (++this.ticked === this.n.weapons.length) this.win()
  }

  /** The ring drops onto the hurt place. */
  private circle(ring: Node) {
    this.l.isPlaying = true
    ring.set({ active: true, opacity: 50, scale: 2, y: ring.y - 30 })
    ring.run(par(scaleTo(1, 0.3, easeIn(3)), fadeTo(255, 0.3), moveBy(0, 30, 0.3)))
    this.l.after(0.3, () => this.win())
  }

  private win() {
    const { l, n } = this
    l.isEnd = true
    n.person.frame(1)
    n.watcher?.frame(1)
    if (n.says) wordsOf(n.says).text = this.admits
    n.watcher?.run(l.hop(2, { height: 30, silent: true }))
    // The glasses fade, as they would hide the happy face. Over a hurt place they stay: it is seen only through them.
    if (!n.redCirle) for (const node of [n.scan, ...n.glass]) node.run(fadeOut(0.3))
    l.playRightAction(l.root, { x: 250, y: 50 })
  }
}

const ring = (radius: number): Shape => ({ circle: [0, 0, radius], stroke: '#f4454f', width: 12 })

/**
 * A glass: the node is the lens, with rim and handle as children. It can be taken by these three, but not beside them, where
 * another glass may lie.
 */
const glassAt = (lens: number, x: number, y: number) => {
  // In the drawing, the lens is 104 units wide, and its middle lies 18 to the left of the drawing's and 27 above it.
  const unit = lens / 104
  return area(x, y, lens, lens, {
    z: 2,
    area: [lens + 2 * RIM, lens + 2 * RIM],
    children: {
      '#rim': pic('magnifier-upright', 18 * unit, -27 * unit, 199 * unit),
      '#handle': area(0, -lens, 60, lens * 0.7, { blocks: true }),
    },
  })
}

const slot: Shape[] = [
  { box: [-SLOT / 2, -SLOT / 2, SLOT, SLOT], round: 26, fill: '#ffffff', alpha: 0.75, stroke: '#2a9fb0', width: 6 },
]
