/** Cutting a picture with two swipes into pieces of equal size. A level is one data record. */
import { area, text } from '../../../art/scene.ts'
import type { Node, Outline, Scene, Shape, Touch, Vec } from '../../../engine/index.ts'
import { build, moveBy, Node as SceneNode, tween, v } from '../../../engine/index.ts'
import { cutTip } from '../../tips/cut.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { Level } from '../level.ts'
import { anywhere } from '../scene/places.ts'
import type { Finger } from '../test/finger.ts'
import { isCancelledByPhone, oneFinger } from '../touch/finger.ts'
import { areaOf, cutOutline, middleOf } from './cutOutline.ts'

export interface Cutting extends LevelTexts {
  title: string
  /** What stands around the picture. `friends` show their second looks once all pieces are equal. */
  scene: Scene & { friends?: Scene[string] }
  /** The picture that is cut, drawn around its own middle, and its outline. */
  picture: Scene
  outline: Outline
  at: readonly [x: number, y: number]
  /** The allowed share of every piece, bounds included. */
  winRange: readonly [least: number, most: number]
  /** The two cuts that solve it, each from and to a point of the level. */
  cuts: readonly [Outline, Outline]
  wrongCuts: readonly [Outline, Outline]
}

interface Nodes {
  friends?: Node[]
  touchNode: Node
  plate: Node
  splitLine: Node
}

const CUTS = 2
/** How far pieces drift from each cut, and for how long. */
const DRIFT = { distance: 30, seconds: 1 }

class SplitGame extends Level {
  /** Cuts made so far. */
  lineNum = 0
}

export function cutting(id: number, data: Cutting) {
  const { title, scene, picture, outline, at, winRange, cuts, wrongCuts, ...texts } = data
  const swipe = (f: Finger, n: Nodes, lines: readonly Outline[]) => {
    for (const line of lines) f.draw(n.touchNode, line)
  }
  return generatedLevel<Nodes, SplitGame>(
    id,
    SplitGame,
    {
      ...texts,
      title,
      tip: () => cutTip(picture, at, cuts),
      nodes: {
        ...scene,
        plate: area(at[0], at[1], 0, 0),
        splitLine: area(0, 0, 0, 0),
        touchNode: anywhere(),
      },
      solve(f, n) {
        // A cut cannot be taken back, but a wrong answer makes the picture whole again.
        if ((n.plate.parent!.script as SplitGame).lineNum > 0) {
          swipe(f, n, wrongCuts.slice(0, 1))
          f.wait(4)
        }
        swipe(f, n, cuts)
      },
      fail: (f, n) => swipe(f, n, wrongCuts),
    },
    (l, n) => cut(l, n, { picture, outline, winRange }),
  )
}

type Line = readonly [from: Vec, to: Vec]

interface Piece {
  node: Node
  outline: Outline
}

function cut(l: SplitGame, n: Nodes, { picture, outline, winRange }: Pick<Cutting, 'picture' | 'outline' | 'winRange'>) {
  const whole = areaOf(outline)
  let pieces: Piece[] = []
  let lines: Line[] = []
  /** One of the cuts ended as the phone cancelled the touch: a wrong result costs no heart then. */
  let isTaken = false

  start()
  oneFinger(n.touchNode, {
    yields: true,
    start: () => !l.ignoresTouches,
    move(touch) {
      if (!l.isPlaying) drawLines([...lines, swiped(touch)])
    },
    up(touch) {
      if (l.ignoresTouches) return
      if (split(swiped(touch)) && isCancelledByPhone(touch)) isTaken = true
      drawLines(lines)
      if (lines.length >= CUTS) share()
    },
  })

  function start() {
    for (const { node } of pieces) node.remove()
    lines = []
    isTaken = false
    l.lineNum = 0
    pieces = [makePiece(outline)]
    drawLines(lines)
  }

  const swiped = (touch: Touch): Line => [l.root.fromWorld({ x: touch.startX, y: touch.startY }), l.root.fromWorld(touch)]

  function drawLines(drawn: readonly Line[]) {
    const shapes = drawn.map(
      ([a, b]): Shape => ({
        line: [
          [a.x, a.y],
          [b.x, b.y],
        ],
        stroke: '#ffffff',
        width: 7,
      }),
    )
    n.splitLine.show({ kind: 'shapes', shapes })
  }

  /** Cuts every piece that the swipe meets; all that counts as one cut. */
  function split(line: Line) {
    const [from, to] = line.map(({ x, y }) => v(x - n.plate.x, y - n.plate.y)) as [Vec, Vec]
    const after = pieces.flatMap(piece => {
      const parts = cutOutline(piece.outline, from, to)
      if (parts.length === 0) return [piece]
      piece.node.remove()
      return parts.map(makePiece)
    })
    if (after.length === pieces.length) return false
    l.sound('swish')
    pieces = after
    l.lineNum = lines.push(line)
    return true
  }

  function makePiece(own: Outline): Piece {
    const node = n.plate.add(new SceneNode('piece'))
    const masked = node.add(new SceneNode('cut'))
    masked.mask = { shapes: [{ outline: own }] }
    build(picture, masked)
    return { node, outline: own }
  }

  /** The pieces drift apart, and each shows its share. */
  function share() {
    l.isPlaying = true
    const shares = pieces.map(piece => areaOf(piece.outline) / whole)
    const right = shares.every(share => share >= winRange[0] && share <= winRange[1])
    pieces.forEach(({ node, outline: own }, i) => {
      const middle = middleOf(own)
      const { label } = build({ label: text('0%', middle.x, middle.y, 44) }, node)
      const offsets = lines.map(line => drift(line, v(middle.x + n.plate.x, middle.y + n.plate.y)))
      node.run(moveBy(sum(offsets, 'x'), sum(offsets, 'y'), DRIFT.seconds))
      label.run(tween(0, shares[i]! * 100, 1.5, percent => (label.text = `${Math.round(percent)}%`)))
    })
    n.splitLine.show(null)
    l.after(DRIFT.seconds, () => {
      if (right) {
        l.isEnd = true
        for (const friend of n.friends ?? []) friend.frame(1)
        l.after(0.4, () => l.playRightAction(l.root, v(0, 160)))
      } else {
        const again = () => {
          start()
          l.isPlaying = false
        }
        l.after(1, () => (isTaken ? again() : l.playWrongAction(l.root, v(0, 160), again)))
      }
    })
  }
}

const sum = (offsets: readonly Vec[], axis: 'x' | 'y') => offsets.reduce((total, offset) => total + offset[axis], 0)

/** How a piece drifts: straight away from the line. */
function drift([a, b]: Line, middle: Vec): Vec {
  const fraction = ((middle.x - a.x) * (b.x - a.x) + (middle.y - a.y) * (b.y - a.y)) / ((b.x - a.x) ** 2 + (b.y - a.y) ** 2)
  const [x, y] = [middle.x - a.x - (b.x - a.x) * fraction, middle.y - a.y - (b.y - a.y) * fraction]
  const length = Math.hypot(x, y) || 1
  return v((x / length) * DRIFT.distance, (y / length) * DRIFT.distance)
}
