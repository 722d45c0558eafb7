/** A blackboard full of scribbles: once most of it is wiped and the finger is lifted, the lesson begins. */
import { area, drawing, pic, text } from '../../art/scene.ts'
import { MyConstans } from '../../data/index.ts'
import { anyOf, forever, moveBy, type NodesOf, type Shape, type Shapes, scaleTo, type Vec } from '../../engine/index.ts'
import { AudioManager, gameEvents } from '../../framework/index.ts'
import { openAlong } from '../../levels/kit/puzzles/scratch.ts'
import { oneFinger } from '../../levels/kit/touch/finger.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { part } from '../part.ts'

const BOARD = { width: 654, height: 386 }
const RADIUS = 52
/** How near the rag must come to each of the board's probes, and how many of them are enough. */
const PROBE_RADIUS = 50
const PROBES_NEEDED = 7
const RAG_BOUNDS = { x: 360, low: -420, high: 400 }

const chalk = (path: string): Shape => ({ path, stroke: '#e9f2ea', width: 9, alpha: 0.75 })
const rows = (height: number, path: (y: number) => string) =>
  Array.from({ length: Math.floor(330 / height) }, (_, i) => chalk(path(150 - i * height)))
const noughtsAndCrosses = (x: number, y: number) =>
  `M${x},${y} h70 v-70 h-70 v70 M${x + 100},${y} l60,-70 M${x + 160},${y} l-60,-70 M${x + 230},${y} l-35,-70 h70 l-35,70`
/** Scribbles of the last class, of which one set is drawn at random. */
const scribbles: Shape[][] = [
  rows(37, y => `M-280,${y}${' l40,28 l40,-28'.repeat(7)}`),
  rows(66, y => `M-290,${y}${' c60,-70 -20,-70 20,0 q10,16 38,0'.repeat(10)}`),
  rows(110, y => [-280, 20].map(x => noughtsAndCrosses(x, y)).join(' ')),
]
const dust: Shape = { box: [-327, -193, 654, 386], round: 10, fill: '#6fa797' }
const boards = scribbles.map((drawn): Shapes => ({ kind: 'shapes', shapes: [dust, ...drawn] }))

/** Nine points of the board, which tell how much of it is clean. */
const probes = [-1, 0, 1].flatMap(row =>
  [-1, 0, 1].map((column): Vec => ({ x: (column * BOARD.width) / 3.6, y: (row * BOARD.height) / 3.6 })),
)

const scene = {
  '#board': pic('blackboard', 0, 8, 740),
  '#clean': text('今天也要加油！', 0, 40, 66, { colour: '#fdfcf0', outlineWidth: 0 }),
  nodeMask: drawing([dust], 0, 25, [BOARD.width, BOARD.height]),
  '#caption': text('擦黑板上课', 0, -316, 40),
  nodeContainer: area(0, 30, 750, 900),
  nodeRag: pic('chalk-eraser', 200, -120, 130),
  nodeGuide: pic('guide-hand', 236, -190, 110),
  nodeFinish: pic('right-mark', 0, -80, 170, { hidden: true }),
}

class Wiping {
  private uncover
  private clean = new Set<Vec>()
  /** Where the finger was last, while it is on the board. */
  private last?: Vec
  private isFinished = false

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
  ) {
    this.uncover = openAlong(n.nodeMask, RADIUS, true)
    oneFinger(n.nodeContainer, {
      start: touch => {
        if (!this.isFinished) this.last = n.nodeRag.pos = this.pointOf(touch)
      },
      move: touch => this.wipe(touch),
      up: () => this.rest(),
      yields: true,
    })
  }

  private pointOf(touch: Vec): Vec {
    const { x, y } = this.v.node.fromWorld(touch)
    return { x: Math.max(-RAG_BOUNDS.x, Math.min(RAG_BOUNDS.x, x)), y: Math.max(RAG_BOUNDS.low, Math.min(RAG_BOUNDS.high, y)) }
  }

  private wipe(touch: Vec) {
    if (this.isFinished || !this.last) return
    const { nodeMask, nodeRag, nodeGuide } = this.n
    const onBoard = ({ x, y }: Vec) => ({ x: x - nodeMask.x, y: y - nodeMask.y })
    const point = this.pointOf(touch)
    // Wipes all the way between two touch moves, however far apart they are.
    for (const wipedPoint of this.uncover(onBoard(this.last), onBoard(point)))
      for (const probe of probes) if (isNear(probe, wipedPoint)) this.clean.add(probe)
    this.last = nodeRag.pos = point
    nodeGuide.active = false
  }

  private rest() {
    this.last = undefined
    if (!this.isFinished && this.clean.size >= PROBES_NEEDED) this.finish()
  }

  private finish() {
    const { nodeMask, nodeFinish } = this.n
    this.isFinished = true
    AudioManager.PlayEffect('a_cright')
    nodeMask.active = false
    nodeFinish.set({ active: true, scale: 0 }).run(scaleTo(1, 0.2))
    this.v.node.after(1.2, () => gameEvents.emit(MyConstans.msg.beginShowClassroomView))
  }
}

const isNear = (a: Vec, b: Vec) => Math.abs(a.x - b.x) < PROBE_RADIUS && Math.abs(a.y - b.y) < PROBE_RADIUS

export const cleanBlackBoard = part(scene, (v, n) => {
  n.nodeMask.show(anyOf(boards))
  n.nodeGuide.run(forever(moveBy(-130, 90, 0.7), moveBy(130, -90, 0.7)))
  new Wiping(v, n)
})
