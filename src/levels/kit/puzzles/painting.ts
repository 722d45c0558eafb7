/** Putting a painting's colours right with a dropper: it lifts colours out of areas and drops them into empty ones. */
import { area, box, drawing, group } from '../../../art/scene.ts'
import type { Node, Shape, Touch, Vec } from '../../../engine/index.ts'
import {
  distance,
  easeIn,
  easeOut,
  fadeOut,
  moveBy,
  moveTo,
  par,
  removeSelf,
  Node as SceneNode,
  scaleTo,
  seq,
  smooth,
  v,
} from '../../../engine/index.ts'
import { shapeContains } from '../../../engine/shapes.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { wiggle } from '../judge/clues.ts'
import { Level } from '../level.ts'
import { starBurst } from '../scene/effects.ts'
import { guideHand } from '../scene/places.ts'
import type { Finger } from '../test/finger.ts'
import { TAP_SLOP } from '../touch/finger.ts'
import { type Onlookers, type PuzzleScene, rejoice } from './onlookers.ts'
import { leastTaps, tapped } from './paintWay.ts'

export interface Painting extends LevelTexts {
  scene: PuzzleScene
  /** The right colour of each area, and which colour it begins with. */
  colours: readonly string[]
  order: readonly number[]
  /** The shapes of each area; points count from the middle of a sheet of 600 x 380. */
  areas: readonly (readonly Shape[])[]
  /** The numbers of the areas from back to front; later ones lie above earlier ones if left out. */
  layers?: readonly number[]
  /** Two areas whose colours may be exchanged: the painting is right either way. */
  alike?: readonly [number, number]
  /** Drawn over all areas; takes no paint. */
  details?: readonly Shape[]
  /** A hand shows the next move. */
  guided?: boolean
}

interface Nodes extends Onlookers {
  board: Node
  areas: Node[]
  needle: Node
  grip: Node
  bulb: Node
  blocks: Node
  star: Node
  hand?: Node
}

/** Areas less deep than `NARROW` also take taps beside them: the narrower the area, the farther, up to `BESIDE` px. */
const NARROW = 45
const BESIDE = 26
const SHEET = { x: 0, y: -25, width: 600, height: 380 }
/** How long paint takes to fill or leave an area; taps elsewhere wait meanwhile. */
const FLOW = 0.4
/** A dropper that is dragged comes closer to the finger: after so many px its tip is at the finger. */
const REACHED = 80
/** Half the dropper's width for touches. */
const GLASS = 35
const INK = '#6b5142'
const sheet: Shape = { box: [10 - SHEET.width / 2, 10 - SHEET.height / 2, SHEET.width - 20, SHEET.height - 20] }

class DropPaint extends Level {
  /** The colour that each area holds, -1 for none, and those in the dropper, the last one on top. */
  fillTable: readonly number[] = []
  fillStack: readonly number[] = []
}

/** White paper, the colour that flows over it, and the line around both. */
const areaOf = (shapes: readonly Shape[], z: number) =>
  drawing(
    shapes.map(shape => ({ ...shape, fill: '#fffdf4' })),
    0,
    0,
    [0, 0],
    { z },
    {
      '#cut': group(0, 0, { '#water': area(0, 0, 0, 0) }, { mask: { shapes } }),
      '#frame': drawing(
        shapes.map(shape => ({ ...shape, stroke: INK, width: 5 })),
        0,
        0,
        [0, 0],
      ),
    },
  )

export function painting(id: number, data: Painting) {
  const { colours, order, areas, layers = [...areas.keys()], details = [], alike, guided = false, scene, ...texts } = data
  // The friend stands in front of the painting: his hat overlaps the frame.
  const { friend, says, ...ground } = scene
  const inFront = { ...(friend && { friend }), ...(says && { says }) }
  const shownAt = (p: Vec) =>
    shapeContains(sheet, p) ? (layers.findLast(area => areas[area]!.some(shape => shapeContains(shape, p))) ?? -1) : -1
  let spots: Spot[] | undefined
  const spotOf = (area: number) => {
    spots ??= spotsOf(areas.length, shownAt)
    return spots[area]!
  }
  const areaAt = (p: Vec) => {
    const area = shownAt(p)
    const lacks = (one: number) => (one < 0 ? 0 : Math.min(BESIDE, (NARROW - spotOf(one).depth) / 2))
    const isNear = (one: number) => lacks(one) > 0 && around(p, lacks(one)).some(q => shownAt(q) === one)
    return lacks(area) > 0 ? area : ([...areas.keys()].find(isNear) ?? area)
  }
  const tapAll = (f: Finger, n: Nodes, taps: readonly number[]) => {
    for (const area of taps) {
      f.draw(n.board, [[SHEET.x + spotOf(area).x, SHEET.y + spotOf(area).y]])
      f.wait(FLOW + 0.1)
    }
  }

  return generatedLevel<Nodes, DropPaint>(
    id,
    DropPaint,
    {
      ...texts,
      title: '用滴管调整画作，\n使颜色正确。',
      nodes: {
        ...ground,
        board: box(
          SHEET.x,
          SHEET.y,
          SHEET.width,
          SHEET.height,
          { fill: '#fffdf4', line: '#d9a066', lineWidth: 14, round: 10 },
          {
            '#sheet': group(
              0,
              0,
              { areas: areas.map((shapes, i) => areaOf(shapes, layers.indexOf(i))) },
              { mask: { shapes: [sheet] } },
            ),
            '#details': drawing(details, 0, 0, [0, 0]),
          },
        ),
        ...inFront,
        star: starBurst(0, 0),
        needle: drawing(
          dropper,
          -250,
          -420,
          [0, 0],
          { scale: 0.8, angle: 12, z: 3 },
          { bulb: drawing(rubber, 0, 160, [0, 0]), blocks: area(0, 0, 0, 0), grip: area(0, 105, 130, 220) },
        ),
        ...(guided ? { hand: guideHand(0, 0, 110, { hidden: true }) } : {}),
      },
      solve(f, n) {
        const { fillTable, fillStack } = n.board.parent!.script as DropPaint
        tapAll(f, n, leastTaps(fillTable, fillStack))
      },
      fail: 'none',
    },
    (l, n) => paint(l, n, { colours, order, alike, areaAt, spotOf }),
  )
}

interface Rules extends Pick<Painting, 'colours' | 'order' | 'alike'> {
  areaAt: (p: Vec) => number
  /** The place in an area to which the tutorial hand points. */
  spotOf: (area: number) => Vec
}

function paint(l: DropPaint, n: Nodes, { colours, order, alike = [-1, -1], areaAt, spotOf }: Rules) {
  const layers = n.areas
  const waters = layers.map(layer => layer.find('#cut/#water')!)
  const wide = distance(v(0, 0), v(SHEET.width, SHEET.height))
  let quiet = 0

  l.fillTable = order
  order.forEach((colour, i) => {
    waters[i]!.show({ kind: 'shapes', shapes: [{ circle: [0, 0, wide], fill: colours[colour] }] })
  })
  n.board.on('end', touch => {
    if (l.isEnd || isCarried) return
    n.needle.stop()
    n.needle.pos = l.root.fromWorld(touch)
    n.needle.angle = n.board.fromWorld(touch).x > 0 ? -40 : 40
    // A stroke from a colour to an empty area carries the colour there.
    const start = v(touch.startX, touch.startY)
    const [from, to] = [start, touch].map(at => areaAt(n.board.fromWorld(at)))
    const table = ahead()
    const carries = touch.far > TAP_SLOP && from !== to && table[from!]! >= 0 && table[to!] === -1
    if (carries) dip(start)
    dip(touch)
  })
  // A stroke that begins on the dropper carries it; a tap on it is meant for what lies beneath.
  let isGripped = false
  let isCarried = false
  let hold = v(0, 0)
  let latest = -1
  const waiting: Vec[] = []
  n.grip.on('start', touch => start(touch), 'through')
  n.grip.on('move', touch => carry(touch), 'through')
  n.grip.on('up', () => void (isCarried && drop()), 'through')
  if (n.hand) {
    checkGuide()
    l.each(seconds => {
      quiet += seconds
      if (quiet > 2) checkGuide()
    })
  }

  /** What each area will hold once the waiting taps are done. */
  function ahead() {
    const now = { table: l.fillTable, stack: l.fillStack }
    return waiting.reduce((state, at) => tapped(state.table, state.stack, areaAt(n.board.fromWorld(at))) ?? state, now).table
  }

  function start(touch: Touch) {
    const at = l.root.fromWorld(touch)
    hold = v(n.needle.x - at.x, n.needle.y - at.y)
    // A stroke that begins right beside the dropper, on paint, is meant for the paint.
    isGripped = Math.abs(n.needle.fromWorld(touch).x) < GLASS || areaAt(n.board.fromWorld(touch)) < 0
  }

  function carry(touch: Touch) {
    if (l.isEnd || !isGripped || touch.far <= TAP_SLOP) return
    const at = l.root.fromWorld(touch)
    isCarried = true
    // The hand would hide the dropper's tip, so the tip moves to the finger.
    const rest = Math.max(0, 1 - touch.far / REACHED)
    n.needle.pos = v(at.x + hold.x * rest, at.y + hold.y * rest)
  }

  function drop() {
    isCarried = false
    if (!l.isEnd) dip(n.needle.toWorld())
  }

  /** Dips the dropper's tip into this point of the screen. */
  function dip(at: Vec) {
    l.clickMusic()
    const area = areaAt(n.board.fromWorld(at))
    if (area < 0) return
    if (!l.isPlaying) use(area, at)
    // A repeated tap on the same area is ignored.
    else if (area !== latest) waiting.push(at)
    latest = area
  }

  function use(area: number, at: Vec) {
    const p = n.board.fromWorld(at)
    const next = tapped(l.fillTable, l.fillStack, area)
    if (!next) {
      // The dropper is full, or empty: that is no mistake, so it only wiggles.
      waiting.length = 0
      return wiggle(n.needle)
    }
    const fills = next.table[area]! >= 0
    l.fillTable = next.table
    l.fillStack = next.stack
    l.isPlaying = true
    l.after(FLOW, () => {
      l.isPlaying = false
      const then = waiting.shift()
      if (then && !l.isEnd) use(areaAt(n.board.fromWorld(then)), then)
    })
    showNeedleAnim(n.bulb)
    flow(waters[area]!, p, fills ? colours[next.table[area]!]! : null)
    showBlocks()
    quiet = 0
    if (n.hand) n.hand.active = false
    if (next.table[area] === area) shine(area, p)
    if (next.table.every((colour, i) => colour === i || (alike.includes(i) && alike.includes(colour)))) {
      l.isEnd = true
      n.needle.run(fadeOut(0.3))
      rejoice(l, n)
      l.after(0.6, () => l.playRightAction(l.root, { x: -190, y: -320 }))
    }
  }

  /** The colour spreads from the dropper's tip, or runs back into it. */
  function flow(water: Node, p: Vec, colour: string | null) {
    water.stop()
    water.pos = p
    if (colour) {
      water.scale = 0
      water.show({ kind: 'shapes', shapes: [{ circle: [0, 0, wide], fill: colour }] })
    }
    water.run(colour ? scaleTo(1, FLOW, 1, easeIn(2)) : scaleTo(0, FLOW, 0, easeOut(2)))
  }

  function showBlocks() {
    n.blocks.removeChildren()
    l.fillStack.forEach((colour, i) => {
      const newest = i === l.fillStack.length - 1
      const y = 58 + 34 * (l.fillStack.length - 1 - i)
      const shape: Shape = { box: [-15, -16, 30, 32], round: 4, fill: colours[colour] }
      const block = n.blocks.add(new SceneNode('block', { kind: 'shapes', shapes: [shape] })).at(0, newest ? y : y - 34)
      if (newest) block.scale = 0
      block.run(newest ? scaleTo(1, 0.3) : moveTo(0, y, 0.3))
    })
  }

  function shine(area: number, p: Vec) {
    const frame = layers[area]!.child('#frame')!
    const ghost = layers[area]!.add(frame.copy())
    ghost.run(seq(par(moveBy(0, 50, 0.5), fadeOut(0.5)), removeSelf))
    n.star.pos = l.root.fromWorld(n.board.toWorld(p))
    n.star.active = false
    n.star.active = true
    l.after(0.1, () => l.sound('movra_dasp_star'))
  }

  /** Points the hand at the first area with a foreign colour, else where the dropper's top colour belongs. */
  function checkGuide() {
    quiet = 0
    const foreign = l.fillTable.findIndex((colour, i) => colour >= 0 && colour !== i)
    const area = foreign >= 0 ? foreign : l.fillStack.at(-1)
    if (area === undefined || !n.hand || l.isEnd) return
    n.hand.active = true
    n.hand.at(SHEET.x + spotOf(area).x + 25, SHEET.y + spotOf(area).y - 45)
  }
}

interface Spot extends Vec {
  /** Distance from this place to the nearest other area. */
  depth: number
}

const around = ({ x, y }: Vec, far: number): Vec[] =>
  Array.from({ length: 8 }, (_, i) => v(x + far * Math.cos((i * Math.PI) / 4), y + far * Math.sin((i * Math.PI) / 4)))

/** The rubber bulb is squeezed, and is round again when the paint has flowed. */
function showNeedleAnim(bulb: Node) {
  bulb.stop()
  bulb.run(scaleTo(0.55, 0.08, 1.12, easeOut(2)), scaleTo(1.16, 0.16, 0.94, smooth), scaleTo(1, 0.14))
}

/** For each area the visible place that lies deepest inside it. */
function spotsOf(count: number, areaAt: (p: Vec) => number): Spot[] {
  const places: { p: Vec; area: number }[] = []
  for (let x = -310; x <= 310; x += 20) for (let y = -210; y <= 210; y += 20) places.push({ p: v(x, y), area: areaAt(v(x, y)) })
  const depth = (p: Vec, area: number) => Math.min(...places.filter(one => one.area !== area).map(one => distance(one.p, p)))
  return Array.from({ length: count }, (_, area) => {
    const own = places.filter(one => one.area === area).map(({ p }) => ({ ...p, depth: depth(p, area) }))
    return own.sort((a, b) => b.depth - a.depth)[0]!
  })
}

/** The drawing of the dropper. Its tip is at 0, 0; three colours fit into its glass. */
const dropper: Shape[] = [
  {
    outline: [
      [-4, 2],
      [4, 2],
      [13, 38],
      [-13, 38],
    ],
    fill: '#d9f3fa',
    stroke: '#6fa9bb',
    width: 4,
  },
  { box: [-20, 36, 40, 112], round: 8, fill: '#eefafd', stroke: '#6fa9bb', width: 5 },
  { box: [-28, 144, 56, 18], round: 8, fill: '#c9485b' },
]
/** Its rubber bulb, which is squeezed: 0, 0 is where it sits on the glass. */
const rubber: Shape[] = [
  { oval: [0, 28, 26, 36], fill: '#f2697c' },
  { oval: [-9, 36, 6, 14], fill: '#ffffff', opacity: 0.5 },
]
