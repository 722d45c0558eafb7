/** A blackboard full of scribbles: once most of it is wiped and the finger is lifted, the lesson begins. */
import { area, drawing, pic, text } from '../../art/scene.ts'
import { MyConstans } from '../../data/index.ts'
import { anyOf, forever, moveBy, type Shape, type Shapes, scaleTo, type Vec } from '../../engine/index.ts'
import { AudioManager, gameEvents } from '../../framework/index.ts'
import { openAlong } from '../../levels/kit/puzzles/scratch.ts'
import { oneFinger } from '../../levels/kit/touch/finger.ts'
import { part } from '../part.ts'

const BOARD = { width: 654, height: 386 }
const RADIUS = 52
/** How near the rag must come to each of nine points, and how many of them are enough. */
const NEAR = 50
const ENOUGH = 7
const RAG_BOUNDS = { x: 360, low: -420, high: 400 }

const chalk = (path: string): Shape => ({ path, stroke: '#e9f2ea', width: 9, opacity: 0.75 })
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

export const cleanBlackBoard = part(
  {
    '#board': pic('blackboard', 0, 8, 740),
    '#clean': text('今天也要加油！', 0, 40, 66, { colour: '#fdfcf0', outlineWidth: 0 }),
    nodeMask: drawing([dust], 0, 25, [BOARD.width, BOARD.height]),
    '#caption': text('擦黑板上课', 0, -316, 40),
    nodeContainer: area(0, 30, 750, 900),
    nodeRag: pic('chalk-eraser', 200, -120, 130),
    nodeGuide: pic('guide-hand', 236, -190, 110),
    nodeFinish: pic('right-mark', 0, -80, 170, { hidden: true }),
  },
  (v, n) => {
    n.nodeMask.show(anyOf(boards))
    const [dx, dy] = [BOARD.width / 3.6, BOARD.height / 3.6]
    const probes = [-1, 0, 1].flatMap(row => [-1, 0, 1].map(column => ({ x: column * dx, y: row * dy })))
    const wiped = new Set<Vec>()
    const open = openAlong(n.nodeMask, RADIUS, true)
    let isFinish = false
    let last: Vec | undefined
    n.nodeGuide.run(forever(moveBy(-130, 90, 0.7), moveBy(130, -90, 0.7)))

    const at = (touch: Vec) => {
      const { x, y } = v.node.fromWorld(touch)
      return { x: Math.max(-RAG_BOUNDS.x, Math.min(RAG_BOUNDS.x, x)), y: Math.max(RAG_BOUNDS.low, Math.min(RAG_BOUNDS.high, y)) }
    }
    const onBoard = (p: Vec) => ({ x: p.x - n.nodeMask.x, y: p.y - n.nodeMask.y })
    function wipe(touch: Vec) {
      if (isFinish || !last) return
      const point = at(touch)
      // Wipes all the way between two touch moves, however far apart they are.
      for (const place of open(onBoard(last), onBoard(point)))
        for (const probe of probes) if (Math.abs(probe.x - place.x) < NEAR && Math.abs(probe.y - place.y) < NEAR) wiped.add(probe)
      last = n.nodeRag.pos = point
      n.nodeGuide.active = false
    }
    function rest() {
      last = undefined
      if (isFinish || wiped.size < ENOUGH) return
      isFinish = true
      AudioManager.PlayEffect('a_cright')
      n.nodeMask.active = false
      n.nodeFinish.active = true
      n.nodeFinish.scale = 0
      n.nodeFinish.run(scaleTo(1, 0.2))
      v.node.after(1.2, () => gameEvents.emit(MyConstans.msg.beginShowClassroomView))
    }
    oneFinger(n.nodeContainer, {
      start(touch) {
        if (!isFinish) last = n.nodeRag.pos = at(touch)
      },
      move: wipe,
      up: rest,
      yields: true,
    })
  },
)
