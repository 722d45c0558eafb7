/** A figure must not be hit by what falls or is shot at it: one line is its shield. A level is one data record. */
import { area, pic, picture } from '../../../art/scene.ts'
import { backInOut, fadeOut, type Node, scaleTo, v } from '../../../engine/index.ts'
import type { Body } from '../../../engine/physics/index.ts'
import { lineTip } from '../../tips/drawLine.ts'
import { generatedLevel } from '../file.ts'
import { minds } from '../judge/denies.ts'
import { type Drawing, DrawLine, drawingScene, gestures, type Nodes, type Thing } from './drawLine.ts'

export interface Protect extends Drawing {
  /** Where the figure's feet stand, and its height. */
  figure: readonly [x: number, y: number, height: number]
  /** Things that fall as soon as the line is drawn. */
  stones?: readonly Thing[]
  /** In place of falling things: a cannon on the right that fires. */
  cannon?: readonly [x: number, y: number, size: number]
  /** Where the right mark appears, if not beside the figure. */
  markAt?: readonly [x: number, y: number]
  /** The line falls as well: it must stand on something. */
  falls?: boolean
  /** What he says out of the smoke when he is hit. */
  wrong?: string
}

interface Guarded extends Nodes {
  protectedObj: Node
  stones: Node[]
  bombAnim: Node
  /** The figure after it was hit. */
  fallen: Node
  shell?: Node
  effect?: Node
}

/** The tag that the figure and the drawn line share: what hits the figure does harm only if its tag is another one. */
const SAFE = 2
const DANGER = 3

export function protect(id: number, data: Protect) {
  const { figure, stones = [], platforms = [], cannon, title, hint, answer, caption, line } = data
  const [x, y, height] = figure
  const fired = cannon && {
    effect: pic('hit-flash', cannon[0] - cannon[2] * 0.62, cannon[1] + 30, 110, { scale: 0 }),
    shell: pic('cannonball', cannon[0] - cannon[2] * 0.4, cannon[1] + 25, 62, { hidden: true }),
    '#cannon': pic('cannon', cannon[0], cannon[1], cannon[2], { scaleX: -1 }),
  }
  return generatedLevel<Guarded, DrawLine>(
    id,
    DrawLine,
    {
      title,
      hint,
      answer,
      caption,
      ...gestures(data),
      tip: nodes => lineTip(nodes, { line, falling: stones, platforms }),
      nodes: drawingScene(data, {
        protectedObj: pic('stick-figure', x, y + height / 2, height, {
          frames: [picture('stick-figure-shocked', height), picture('stick-figure-cheering', height)],
        }),
        stones: stones.map(([art, left, high, size]) => pic(art, left, high, size)),
        ...fired,
        // His head, from which he speaks; he lies on his back, not on his arms.
        fallen: area(x + height * 0.3, y + height * 0.2, height * 0.4, height * 0.56, {
          hidden: true,
          z: 2,
          children: { '#lying': pic('stick-figure-shocked', -height * 0.3, 0, height, { angle: 90 }) },
        }),
        bombAnim: pic('burst', x, y + height / 2, height * 1.3, { hidden: true, z: 2 }),
      }),
    },
    (l, n) => new Guard(l, n, data).start(),
  )
}

class Guard {
  private stones: readonly Body[] = []

  constructor(
    private l: DrawLine,
    private n: Guarded,
    private data: Protect,
  ) {}

  start() {
    const { l, n, data } = this
    l.prepare(n, data, { tag: SAFE, falls: data.falls, drawn: () => this.attack() })
    this.stones = n.stones.map(stone => this.makeDangerous(stone, 'static', stone.width * 0.45))
    this.guardFigure(n.protectedObj)
    if (data.wrong) minds(l, n.fallen, data.wrong)
  }

  private makeDangerous(thing: Node, type: 'static' | 'dynamic', radius: number) {
    const { l } = this
    return l.world.body(thing, {
      type,
      tag: DANGER,
      density: 2,
      restitution: 0.1,
      area: { circle: [0, 0, radius] },
      touched: () => l.sound('stone'),
    })
  }

  private guardFigure(figure: Node) {
    const { width, height } = figure
    this.l.world.body(figure, {
      type: 'static',
      tag: SAFE,
      // The hit area is narrower and lower than the picture: a line drawn through the hair still covers the head.
      area: { box: [-width * 0.25, -height / 2, width * 0.5, height * 0.92] },
      touched: (other, own) => {
        if (other.tag !== own.tag) this.hit()
      },
    })
  }

  /** The line is drawn: things fall or are fired, and the figure must outlast the countdown. */
  private attack() {
    const { l, n } = this
    l.pen.canDraw = false
    n.protectedObj.frame(1)
    for (const stone of this.stones) stone.type = 'dynamic'
    if (n.shell && n.effect) this.fire(n.shell, n.effect)
    l.countDown(() => this.win())
  }

  private fire(ball: Node, flash: Node) {
    const { l } = this
    l.sound('bullet')
    flash.run(scaleTo(1, 0.1, backInOut))
    l.after(0.1, () => {
      ball.active = true
      this.makeDangerous(ball, 'dynamic', ball.width / 2).velocity = { x: -1300, y: 150 }
      flash.run(fadeOut(0.3))
    })
  }

  private hit() {
    const { l, n } = this
    if (l.ignoresTouches) return
    n.protectedObj.active = false
    n.fallen.active = true
    n.bombAnim.active = true
    l.sound('boom')
    const { x, y, height } = n.protectedObj
    // At his feet: over his head he tells what hit him.
    l.lose(v(x, y - height / 2))
    l.after(0.6, () => {
      n.bombAnim.active = false
    })
  }

  private win() {
    const { l, n, data } = this
    const { x, y } = n.protectedObj
    const beside = x >= 125 ? v(0, -200) : v(x + 120, y)
    n.protectedObj.frame(2)
    l.sound('yeah')
    l.win(data.markAt ? v(...data.markAt) : beside, 0.5)
  }
}
