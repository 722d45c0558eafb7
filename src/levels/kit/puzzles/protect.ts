/** A figure must not be hit by what falls or is shot at it: one line is its shield. A level is one data record. */
import { pic, picture } from '../../../art/scene.ts'
import type { Node } from '../../../engine/index.ts'
import { backInOut, fadeOut, scaleTo } from '../../../engine/index.ts'
import { lineTip } from '../../tips/drawLine.ts'
import { generatedLevel } from '../file.ts'
import { type Drawing, DrawLine, drawingScene, gestures, type Nodes, type Thing } from './drawLine.ts'

export interface Protect extends Drawing {
  /** Where the figure's feet stand, and its height. */
  figure: readonly [x: number, y: number, height: number]
  /** Things that fall as soon as the line is drawn. */
  stones?: readonly Thing[]
  /** In place of falling things: a cannon on the right that fires. */
  cannon?: readonly [x: number, y: number, size: number]
  /** The line falls as well: it must stand on something. */
  falls?: boolean
}

interface Guarded extends Nodes {
  protectedObj: Node
  stones: Node[]
  bombAnim: Node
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
        bombAnim: pic('burst', x, y + height / 2, height * 1.3, { hidden: true, z: 2 }),
      }),
    },
    (l, n) => guard(l, n, data),
  )
}

function guard(l: DrawLine, n: Guarded, data: Protect) {
  const { protectedObj, stones, shell, effect, bombAnim } = n
  l.prepare(n, data, {
    tag: SAFE,
    falls: data.falls,
    drawn() {
      l.pen.canDraw = false
      protectedObj.frame(1)
      for (const stone of bodies) stone.type = 'dynamic'
      if (shell && effect) fire(shell, effect)
      const { x, y } = protectedObj
      l.countDown(() => {
        protectedObj.frame(2)
        l.win(x >= 125 ? { x: 0, y: -200 } : { x: x + 120, y }, 0.5)
      })
    },
  })
  const danger = { tag: DANGER, density: 2, restitution: 0.1, begin: () => l.sound('stone') }
  const bodies = stones.map(stone =>
    l.world.body(stone, { ...danger, type: 'static', area: { circle: [0, 0, stone.width * 0.45] } }),
  )
  const { width, height } = protectedObj
  l.world.body(protectedObj, {
    type: 'static',
    tag: SAFE,
    // The hit area is narrower and lower than the picture: a line drawn through the hair still covers the head.
    area: { box: [-width * 0.25, -height / 2, width * 0.5, height * 0.92] },
    begin(other, own) {
      if (other.tag !== own.tag) hit()
    },
  })

  function fire(ball: Node, flash: Node) {
    l.sound('bullet')
    flash.run(scaleTo(1, 0.1, 1, backInOut))
    l.after(0.1, () => {
      ball.active = true
      l.world.body(ball, { ...danger, area: { circle: [0, 0, ball.width / 2] } }).velocity = { x: -1300, y: 150 }
      flash.run(fadeOut(0.3))
    })
  }

  function hit() {
    if (l.ignoresTouches) return
    protectedObj.active = false
    bombAnim.active = true
    l.sound('boom')
    l.lose()
  }
}
