/** Searching with a see-through glass: what a person carries shows only under the lens. A level is one data record. */
import type { Art } from '../../../art/index.ts'
import type { PersonLook, Who } from '../../../art/people/names.ts'
import { area, box, drawing, group, person, pic } from '../../../art/scene.ts'
import type { Box, Node, Scene, Shape, Vec } from '../../../engine/index.ts'
import {
  distance,
  easeIn,
  expoOut,
  fadeOut,
  fadeTo,
  forever,
  moveBy,
  moveTo,
  par,
  scaleTo,
  turnTo,
  v,
} from '../../../engine/index.ts'
import { searchTip } from '../../tips/search.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { leadsTo, wiggle } from '../judge/clues.ts'
import { Level } from '../level.ts'
import { waterSprite } from '../scene/waterSprite.ts'
import type { Finger } from '../test/finger.ts'
import { rim, UNDER_RIM } from './magnifier.ts'

export type Hidden = readonly [art: Art, x: number, y: number, size: number, angle?: number]

export interface Search extends LevelTexts {
  title: string
  scene: Scene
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
const RIM = 16

export function search(id: number, data: Search) {
  const { title, scene, who, look, weapons = [], wound, glasses = 1, lens = 165, ...texts } = data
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
  const seek = (f: Finger, n: Nodes) => {
    for (const weapon of [...n.weapons]) {
      const { x, y, width, height } = weapon
      const apart = glasses === 1 ? 0 : Math.max(width, height) / 4
      const [dx, dy] = width > height ? [apart, 0] : [0, apart]
      const [low, high] = [v(x - dx, y - dy), v(x + dx, y + dy)]
      // The upper glass is moved first, and never onto the other one.
      const [under, upper] = n.glass as [Node, Node?]
      const isHigh = !!upper && distance(under, high) < distance(under, low)
      for (const [glass, to] of [
        [upper, isHigh ? low : high],
        [under, isHigh ? high : low],
      ] as const)
        if (glass) f.drag(glass, [to.x, to.y])
      f.wait(0.7)
    }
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
        scan: box(0, -305, 702, 1290, { fill: '#123a5a' }, { '#still': group(0, 305, still) }),
        boxNodes: slots.map(({ x, y }) => drawing(slot, x, y, [SLOT, SLOT])),
        ticks: slots.map(({ x, y }) => pic('check-mark-button', x + 44, y - 40, 52, { hidden: true, z: 3 })),
        ...(wound && { redCirle: drawing([ring(wound[3] * 0.75)], wound[1], wound[2], [0, 0], { hidden: true }) }),
        glass: Array.from({ length: glasses }, (_, i) => glassAt(lens, 245, (glasses === 2 ? 35 : -20) - i * (lens + 45))),
      },
      checks: { alsoSolves: n => [n.person] },
      solve: seek,
      fail: 'none',
    },
    (l, n) => find(l, n, slots),
  )
}

function find(l: Level, n: Nodes, slots: Vec[]) {
  const { glass, weapons, ticks, redCirle } = n
  const rest = new Set(weapons)
  /** For how many seconds the lens has shown each thing in this drag. */
  const shown = new Map<Node, number>()
  let popped = 0

  leadsTo(l, n.person, glass[0]!)
  drawLenses()
  n.scan.attach(new waterSprite())
  n.beam.run(forever(moveBy(0, -500, 2.4), moveBy(0, 500, 0)))
  const look = {
    move: drawLenses,
    drop() {
      l.clickMusic()
      for (const weapon of rest) if (isShown(weapon) || (shown.get(weapon) ?? 0) >= LOOK) collect(weapon)
      shown.clear()
      if (glass.length > 1) for (const weapon of rest) isCovered(weapon) ? collect(weapon) : asksForMore(weapon)
    },
  }
  l.drag(glass, look)
  // In one drag a glass can be led over several things, and finds them all.
  l.each(seconds => {
    if (!glass.some(lens => l.isHeld(lens))) return
    for (const weapon of rest) if (isShown(weapon)) shown.set(weapon, (shown.get(weapon) ?? 0) + seconds)
  })
  // The person can be pulled to the glass instead: it then shows the place where the finger took him.
  if (glass.length === 1) {
    const [lens] = glass as [Node]
    l.bothWays(lens, n.person, ({ from }) => {
      l.halt(lens)
      lens.pos = l.root.fromWorld(from)
      look.move()
      look.drop()
    })
  }

  function drawLenses() {
    const shapes = glass.map(({ x, y, width }): Shape => ({ circle: [x, y - n.scan.y, width * UNDER_RIM] }))
    n.scan.mask = { ...n.scan.mask, shapes }
  }

  function isShown(weapon: Node) {
    return glass.some(lens => isUnder(weapon.box, lensBox(lens), redCirle ? HURT : SEEN))
  }

  /** Whether the lenses together show enough of the thing's outline, each of them a part. */
  function isCovered({ x, y, width, height }: Node) {
    const outline = Array.from({ length: 20 }, (_, i) => {
      const turn = (i / 20) * 2 * Math.PI
      return { x: x + (Math.cos(turn) * width) / 2, y: y + (Math.sin(turn) * height) / 2 }
    })
    const shows = (lens: Node) => (p: Vec) => distance(p, lens) <= lens.width / 2 + RIM
    const seen = outline.filter(p => glass.some(lens => shows(lens)(p)))
    return seen.length / outline.length >= COVERED && glass.every(lens => outline.some(shows(lens)))
  }

  /** If one lens shows only a part of the thing, the other one wiggles: both are needed. */
  function asksForMore(thing: Node) {
    const isOn = (lens: Node) => distance(lens, thing) < lens.width / 3
    if (glass.some(isOn)) for (const lens of glass) if (!isOn(lens)) wiggle(lens)
  }

  function collect(thing: Node) {
    rest.delete(thing)
    if (redCirle) return circle(redCirle)
    const slot = weapons.length - rest.size - 1
    const { x, y } = slots[slot]!
    const size = (SLOT - 34) / Math.max(thing.width, thing.height)
    l.root.adopt(thing)
    thing.run(par(moveTo(x, y, 0.3), scaleTo(size, 0.3), turnTo(0, 0.3)))
    l.after(0.3, () => {
      l.sound('movra_dasp_right_ding')
      const tick = ticks[slot]!
      tick.active = true
      tick.scale = 0
      tick.run(scaleTo(1, 0.3, 1, expoOut))
      if (++popped === weapons.length) win()
    })
  }

  /** The ring drops onto the hurt place. */
  function circle(ring: Node) {
    l.isPlaying = true
    ring.set({ active: true, opacity: 50, scale: 2, y: ring.y - 30 })
    ring.run(par(scaleTo(1, 0.3, 1, easeIn(3)), fadeTo(255, 0.3), moveBy(0, 30, 0.3)))
    l.after(0.3, win)
  }

  function win() {
    l.isEnd = true
    n.person.frame(1)
    // The glasses fade, as they would hide the happy face. Over a hurt place they stay: it is seen only through them.
    if (!redCirle) for (const node of [n.scan, ...glass]) node.run(fadeOut(0.3))
    l.playRightAction(l.root, { x: 250, y: 50 })
  }
}

/** The glass with its rim, but without the handle: a thing whose edge lies under the rim is found, too. */
function lensBox(lens: Node): Box {
  const size = lens.width + 2 * RIM
  const { x, y } = lens.toWorld()
  return { x: x - size / 2, y: y - size / 2, width: size, height: size }
}

/** How much of a thing's box must lie under the lens or its rim: about half of the thing is seen then. */
const SEEN = 0.7
/** Seconds for which a thing must lie under the lens to be noticed. */
const LOOK = 0.2
/** How much of a thing's outline two lenses must show together. */
const COVERED = 0.85
/** How much of a hurt place must lie under the lens: less, as the right part of the body is enough. */
const HURT = 0.5

function isUnder(thing: Box, lens: Box, enough: number) {
  if (thing.width > lens.width || thing.height > lens.height) return false
  const shared = (at: 'x' | 'y', size: 'width' | 'height') =>
    Math.max(0, Math.min(thing[at] + thing[size], lens[at] + lens[size]) - Math.max(thing[at], lens[at])) / thing[size]
  return shared('x', 'width') * shared('y', 'height') >= enough
}

const ring = (radius: number): Shape => ({ circle: [0, 0, radius], stroke: '#f4454f', width: 12 })

/**
 * A glass: the node is the lens, with rim and handle as children. It can be taken by these three, but not beside them, where
 * another glass may lie.
 */
const glassAt = (lens: number, x: number, y: number) =>
  area(
    x,
    y,
    lens,
    lens,
    { z: 2, area: [lens + 2 * RIM, lens + 2 * RIM] },
    { '#rim': rim(lens), '#handle': area(lens * 0.66, lens * -0.8, 60, lens * 0.8, { angle: -40, blocks: true }) },
  )

const slot: Shape[] = [
  { box: [-SLOT / 2, -SLOT / 2, SLOT, SLOT], round: 26, fill: '#ffffff', opacity: 0.75, stroke: '#2a9fb0', width: 6 },
]
