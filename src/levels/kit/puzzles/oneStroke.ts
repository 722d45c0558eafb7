/** One-stroke drawing: a dotted figure is drawn without lifting the pen, and no line of it twice. */
import { area, box, group, pic } from '../../../art/scene.ts'
import { GameData } from '../../../data/index.ts'
import type { Node, Outline, Scene, Shape, Touch, Vec } from '../../../engine/index.ts'
import { distance, fadeIn, fadeOut, forever, moveBy, putAt, spec, wait } from '../../../engine/index.ts'
import { shapeContains } from '../../../engine/shapes.ts'
import { oneStrokeTip } from '../../tips/oneStroke.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { starBurst } from '../scene/effects.ts'
import { anywhere, guideHand } from '../scene/places.ts'
import { isCancelledByPhone, isTap, oneFinger } from '../touch/finger.ts'
import { type Line, Trail } from './trail.ts'

export interface OneStroke extends LevelTexts {
  title: string
  /** What lies under the figure. Without a `sheet` of its own it gets the usual paper. */
  scene: Scene
  /** A picture shown while drawing, and the one that replaces it when the figure is complete. */
  before?: Scene
  after: Scene
  /** One way to draw the figure, point by point; where lines meet, the same point is listed again. */
  path: Outline
  /** Points that the pen must not come near. */
  wrong?: Outline
  ink?: string
  /** A hand goes along the way until the first stroke. */
  guided?: boolean
  /** Where the pencil lies and the right mark appears: below the sheet, if left out. */
  markAt?: readonly [x: number, y: number]
}

interface Nodes {
  pic1: Node
  pic2: Node
  figure: Node
  stroke: Node
  icon_qianbi: Node
  paper: Node
  star: Node
  tip?: Node
}

/** Figures are drawn around its middle. */
const SHEET = box(105, 0, 440, 400, { fill: '#fffdf5', line: '#efcfa6', round: 20 })
/** How near the pen may come to a wrong point. */
const NEAR = 42
/** A slip of the finger does not end the stroke: a touch that follows at once near its end continues it. */
const SLIPPED = { seconds: 0.9, way: 70 }
/** Distance from the pencil's tip to its middle, in x and in y. */
const PENCIL = 38

interface Figure {
  points: Outline
  /** The lines between the points; each must be drawn once. */
  lines: readonly Line[]
}

function figureOf(way: Outline): Figure {
  const names = [...new Set(way.map(String))]
  const numbers = way.map(point => names.indexOf(String(point)))
  return {
    points: names.map(name => way.find(point => String(point) === name)!),
    lines: numbers.slice(1).map((to, i) => [numbers[i]!, to] as const),
  }
}

export function oneStroke(id: number, data: OneStroke) {
  const {
    title,
    scene,
    before = {},
    after,
    path,
    wrong = [],
    ink = '#ff7a59',
    markAt = [105, -300],
    guided = false,
    ...texts
  } = data
  const figure = figureOf(path)
  const [startX, startY] = path[0]!

  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      tip: () => oneStrokeTip(path),
      nodes: {
        ...scene,
        sheet: scene.sheet ?? SHEET,
        pic1: group(0, 0, before),
        pic2: group(0, 0, after, { opacity: 0 }),
        figure: spec({ kind: 'shapes', shapes: dotted(figure) }, 0, 0, [0, 0]),
        stroke: area(0, 0, 0, 0),
        // The pencil lies on free ground: on the figure it would give the start away.
        icon_qianbi: pic('pencil', ...markAt, 90),
        paper: anywhere(),
        star: starBurst(markAt[0], markAt[1]),
        ...(guided && { tip: guideHand(startX + 25, startY - 45, 110, { hidden: true }) }),
      },
      solve: (f, n) => f.draw(n.paper, path),
      fail: (f, n) => f.draw(n.paper, path.slice(0, -1)),
    },
    (l, n) => {
      if (n.tip) showWay(l, n.tip, path)
      draw(l, n, { ...figure, wrong, ink, markAt: { x: markAt[0], y: markAt[1] } })
    },
  )
}

function showWay(l: Level, hand: Node, way: Outline) {
  const moves = way.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = way[i]!
    return moveBy(x - fromX, y - fromY, Math.hypot(x - fromX, y - fromY) / 400)
  })
  l.after(2, () => {
    if (hand.gone) return
    hand.active = true
    hand.run(forever(...moves, wait(0.8), putAt(hand.x, hand.y)))
  })
}

interface Rules extends Figure {
  wrong: Outline
  ink: string
  markAt: Vec
}

interface Lift {
  /** Breaking off this stroke costs nothing: a heart was just lost, or the phone cancelled the touch. */
  isFree: boolean
}

function draw(l: Level, n: Nodes, { points, lines, wrong, ink, markAt }: Rules) {
  const places = points.map(([x, y]) => ({ x, y }))
  const pencil = n.icon_qianbi
  let trail: Trail | undefined
  let last: Vec = { x: 0, y: 0 }
  /** The finger was just lifted, and the figure is not whole. */
  let lifted: Lift | undefined
  /** A touch may continue the last stroke or begin a new one: until that is clear, both are tracked, the new one here. */
  let other: { trail: Trail; broken: Lift } | undefined
  let isNew = false
  /** The last stroke cost a heart just as this one began: this one costs none, even if it fails. */
  let isPaid = false

  const pen = oneFinger(n.paper, {
    yields: true,
    start(touch) {
      if (l.isEnd) return false
      n.tip?.remove()
      const at = l.root.fromWorld(touch)
      const isNear = distance(at, last) <= SLIPPED.way
      other = undefined
      if (lifted && isNear && !trail?.isStuck) {
        other = { trail: new Trail(places, lines, at), broken: lifted }
        lifted = undefined
        isNew = false
        return follow(touch)
      }
      isPaid = !!lifted && breakOff(lifted)
      // The broken stroke has cost the last heart: nothing can be drawn any more.
      if (isPaid && GameData.GetInstance().getLoveCount() <= 0) return false
      const before = isNear ? trail : undefined
      last = at
      isNew = true
      trail = new Trail(places, lines, last, before)
      if (trail.points.length > 0) l.clickMusic()
      follow(touch)
    },
    move(touch) {
      if (!l.isEnd) follow(touch)
    },
    up(touch) {
      if (l.isEnd || !trail) return
      // A finger that has drawn nothing yet, or only tapped, may look for a better start.
      if (trail.drawn === 0 || (isNew && isTap(touch))) return isPaid ? drop() : n.stroke.show(null)
      const lift = { isFree: isPaid || isCancelledByPhone(touch) }
      lifted = lift
      l.after(SLIPPED.seconds, () => {
        if (lifted === lift && !l.isEnd) breakOff(lift)
      })
    },
  })

  function fail() {
    l.playWrongAction(l.root, trail?.points.at(-1))
    drop()
  }

  function drop() {
    pen.release()
    n.stroke.show(null)
    pencil.at(markAt.x, markAt.y)
    trail = undefined
  }

  /** Ends a stroke that was not continued; returns whether that costs a heart. */
  function breakOff({ isFree }: Lift) {
    lifted = undefined
    if (isFree) drop()
    else fail()
    return !isFree
  }

  function follow(touch: Touch) {
    if (!trail) return
    const tip = l.root.fromWorld(touch)
    // A quick pen jumps from point to point: all that lies between counts as well.
    const way: Shape = {
      line: [
        [last.x, last.y],
        [tip.x, tip.y],
      ],
      width: 2 * NEAR,
    }
    last = tip
    pencil.at(tip.x + PENCIL, tip.y + PENCIL)
    if (trail.points.length > 0 && wrong.some(([x, y]) => shapeContains(way, { x, y }))) return isPaid ? drop() : fail()
    const before = trail.points.length
    trail.go(tip)
    if (trail.points.length > before) l.clickMusic()
    other?.trail.go(tip)
    const whole = [trail, other?.trail].find(one => one?.isWhole)
    if (!whole) return n.stroke.show(inked([...trail.points, tip], ink))
    // The new stroke drew the figure, so the one before was broken off and costs a heart, but never the last one.
    if (other && whole !== trail && GameData.GetInstance().getLoveCount() > 1) breakOff(other.broken)
    n.stroke.show(inked(whole.points, ink))
    l.solve()
  }

  l.onRight = () => {
    n.icon_qianbi.active = false
    for (const node of [n.pic1, n.figure, n.stroke]) node.run(fadeOut(0.5))
    n.pic2.run(fadeIn(0.5))
    l.at({
      0.8() {
        n.star.active = true
        l.sound('movra_dasp_star')
      },
      1.3: () => l.playRightAction(l.root, markAt),
    })
  }
}

const inked = (path: readonly Vec[], stroke: string) => ({
  kind: 'shapes' as const,
  shapes: path.length > 1 ? [{ line: path.map(({ x, y }) => [x, y] as const), stroke, width: 16 }] : [],
})

/** Dashes between the points, and the points themselves. */
function dotted({ points, lines }: Figure): Shape[] {
  const dashes = lines.flatMap(([a, b]) => {
    const [ax, ay] = points[a]!
    const [bx, by] = points[b]!
    const count = Math.max(2, Math.round(Math.hypot(bx - ax, by - ay) / 26))
    return Array.from({ length: count }, (_, i): Shape => {
      const at = (fraction: number) => [ax + (bx - ax) * fraction, ay + (by - ay) * fraction] as const
      return { line: [at((i + 0.2) / count), at((i + 0.8) / count)], stroke: '#4a3426', width: 7, opacity: 0.45 }
    })
  })
  return [...dashes, ...points.map(([x, y]): Shape => ({ circle: [x, y, 13], fill: '#ffffff', stroke: '#4a3426', width: 5 }))]
}
