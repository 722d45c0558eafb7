/** One-stroke drawing: a dotted figure is drawn without lifting the pen, and no line of it twice. */
import { area, box, group, pic } from '../../../art/scene.ts'
import {
  type Action,
  forever,
  moveBy,
  type Node,
  type Outline,
  putAt,
  type Scene,
  type Shape,
  spec,
  v,
  wait,
} from '../../../engine/index.ts'
import type { Clip } from '../../../sound/index.ts'
import { oneStrokeTip } from '../../tips/oneStroke.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { starBurst } from '../scene/effects.ts'
import { anywhere, guideHand } from '../scene/places.ts'
import { Sketch, type SketchNodes } from './sketch.ts'
import type { Line } from './trail.ts'

export interface OneStroke extends LevelTexts {
  title: string
  /** What lies under the figure. Without a `sheet` of its own it gets the usual paper. */
  scene: Scene
  /** A picture shown while drawing, and the one that replaces it when the figure is complete. */
  before?: Scene
  after: Scene
  /** What is heard when the drawn thing comes to life. */
  sound?: Clip
  /** How things of `after` move then; the others swell, and people hop. */
  moves?: Readonly<Record<string, Action>>
  /** One way to draw the figure, point by point; where lines meet, the same point is listed again. */
  path: Outline
  /** Points that the pen must not come near. */
  wrong?: Outline
  ink?: string
  /** A hand goes along the way while nothing is drawn. */
  guided?: boolean
  /** Where the pencil lies and the right mark appears: below the sheet, if left out. */
  markAt?: readonly [x: number, y: number]
}

/** Figures are drawn around its middle. */
const SHEET = box(105, 0, 440, 400, { fill: '#fffdf5', line: '#efcfa6', round: 20 })

export function oneStroke(id: number, data: OneStroke) {
  const {
    title,
    scene,
    before = {},
    after,
    sound = 'movra_dasp_star',
    moves = {},
    path,
    wrong = [],
    ink = '#ff7a59',
    markAt = [105, -300],
    guided = false,
    ...texts
  } = data
  const figure = figureOf(path)
  const [startX, startY] = path[0]!

  return generatedLevel<SketchNodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      tip: () => oneStrokeTip(path),
      nodes: {
        ...scene,
        sheet: scene.sheet ?? SHEET,
        pic1: group(0, 0, { children: before }),
        pic2: group(0, 0, { hidden: true, children: after }),
        figure: spec({ kind: 'shapes', shapes: dotted(figure) }, 0, 0, [0, 0]),
        stroke: area(0, 0, 0, 0),
        // The pencil lies on free ground: on the figure it would give the start away.
        icon_qianbi: pic('pencil', ...markAt, 90),
        paper: anywhere(),
        star: starBurst(105, 0),
        ...(guided && { tip: guideHand(startX + 25, startY - 45, 110, { hidden: true }) }),
      },
      solve: (f, n) => f.draw(n.paper, path),
      fail: (f, n) => f.draw(n.paper, path.slice(0, -1)),
    },
    (l, n) => {
      if (n.tip) showPath(l, n.tip, path)
      const dots = figure.points.map(([x, y]) => v(x, y))
      new Sketch(l, n, { dots, lines: figure.lines, wrong, ink, markAt: v(...markAt), sound, moves }).start()
    },
  )
}

interface Figure {
  points: Outline
  /** The lines between the points; each must be drawn once. */
  lines: readonly Line[]
}

function figureOf(path: Outline): Figure {
  const names = [...new Set(path.map(String))]
  const numbers = path.map(point => names.indexOf(String(point)))
  return {
    points: names.map(name => path.find(point => String(point) === name)!),
    lines: numbers.slice(1).map((to, i) => [numbers[i]!, to] as const),
  }
}

function showPath(l: Level, hand: Node, path: Outline) {
  const moves = path.slice(1).map(([x, y], i) => {
    const [fromX, fromY] = path[i]!
    return moveBy(x - fromX, y - fromY, Math.hypot(x - fromX, y - fromY) / 400)
  })
  l.after(2, () => {
    if (hand.removed) return
    hand.active = true
    hand.run(forever(...moves, wait(0.8), putAt(hand.x, hand.y)))
  })
}

/** Dashes between the points, and the points themselves. */
function dotted({ points, lines }: Figure): Shape[] {
  const dashes = lines.flatMap(([a, b]) => {
    const [ax, ay] = points[a]!
    const [bx, by] = points[b]!
    const count = Math.max(2, Math.round(Math.hypot(bx - ax, by - ay) / 26))
    return Array.from({ length: count }, (_, i): Shape => {
      const at = (fraction: number) => [ax + (bx - ax) * fraction, ay + (by - ay) * fraction] as const
      return { line: [at((i + 0.2) / count), at((i + 0.8) / count)], stroke: '#4a3426', width: 7, alpha: 0.45 }
    })
  })
  return [...dashes, ...points.map(([x, y]): Shape => ({ circle: [x, y, 13], fill: '#ffffff', stroke: '#4a3426', width: 5 }))]
}
