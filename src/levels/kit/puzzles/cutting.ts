/** Cutting a picture with two swipes into pieces of equal size. A level is one data record. */
import { area, group, text } from '../../../art/scene.ts'
import { build, moveBy, Node, type Outline, type Scene, type Touch, tween, type Vec, v } from '../../../engine/index.ts'
import { cutTip } from '../../tips/cut.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { minds } from '../judge/denies.ts'
import { Level } from '../level.ts'
import { anywhere } from '../scene/places.ts'
import { outlineOf } from '../scene/points.ts'
import type { Finger } from '../test/finger.ts'
import { isCancelledByPhone, oneFinger } from '../touch/finger.ts'
import { areaOf, cutOutline, middleOf } from './cutOutline.ts'

export interface Cutting extends LevelTexts {
  title: string
  /** What stands around the picture. `friends` show their second looks once all pieces are equal; `says` disappears then. */
  scene: Scene & { friends?: Scene[string]; says?: Scene[string] }
  /** The picture that is cut, drawn around its own middle, and its outline. */
  picture: Scene
  outline: Outline
  at: readonly [x: number, y: number]
  /** The allowed share of every piece, bounds included. */
  winRange: readonly [least: number, most: number]
  /** The two cuts that solve it, each from and to a point of the level. */
  cuts: readonly [Outline, Outline]
  wrongCuts: readonly [Outline, Outline]
  /** What the first of the friends says when the pieces are not equal. */
  wrong: string
}

interface Nodes {
  friends?: Node[]
  says?: Node
  touchNode: Node
  plate: Node
  splitLine: Node
}

const CUTS = 2
/** How far pieces drift from each cut, and for how long. */
const DRIFT = { distance: 30, seconds: 1 }
/** Where the right and the wrong mark appear. */
const MARK = v(0, 160)

class SplitGame extends Level {
  /** Cuts made so far. */
  lineNum = 0
}

export function cutting(id: number, data: Cutting) {
  const { title, scene, picture, outline, at, winRange, cuts, wrongCuts, wrong, ...texts } = data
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
        // Each piece is made of the picture anew; this one has the level wait for it.
        '#picture': group(0, 0, { hidden: true, children: picture }),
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
    (l, n) => new Cutter(l, n, { picture, outline, winRange, wrong }).start(),
  )
}

type Line = readonly [from: Vec, to: Vec]

interface Piece {
  node: Node
  outline: Outline
}

class Cutter {
  private pieces: readonly Piece[] = []
  private lines: readonly Line[] = []
  /** One of the cuts ended as the phone cancelled the touch: a wrong result costs no heart then. */
  private isTaken = false

  constructor(
    private l: SplitGame,
    private n: Nodes,
    private whole: Pick<Cutting, 'picture' | 'outline' | 'winRange' | 'wrong'>,
  ) {}

  start() {
    const { l, n } = this
    this.begin()
    const [friend] = n.friends ?? []
    if (friend) minds(l, friend, this.whole.wrong)
    oneFinger(n.touchNode, {
      yields: true,
      start: () => !l.ignoresTouches,
      move: touch => l.isPlaying || this.drawLines([...this.lines, this.lineOf(touch)]),
      up: touch => l.ignoresTouches || this.cut(touch),
    })
  }

  private begin() {
    for (const { node } of this.pieces) node.remove()
    this.pieces = [this.makePiece(this.whole.outline)]
    this.isTaken = false
    this.keepLines([])
  }

  private makePiece(outline: Outline): Piece {
    const node = this.n.plate.add(new Node('piece'))
    const masked = node.add(new Node('cut'))
    masked.mask = { shapes: [{ outline }] }
    build(this.whole.picture, masked)
    return { node, outline }
  }

  // Cutting

  private cut(touch: Touch) {
    const line = this.lineOf(touch)
    if (this.split(line)) {
      this.l.sound('swish')
      if (isCancelledByPhone(touch)) this.isTaken = true
      this.keepLines([...this.lines, line])
    } else {
      this.drawLines(this.lines)
    }
    if (this.lines.length >= CUTS) this.judge()
  }

  /** Cuts every piece that the line meets; returns whether there was one. */
  private split(line: Line) {
    const { plate } = this.n
    const [from, to] = line.map(({ x, y }) => v(x - plate.x, y - plate.y)) as [Vec, Vec]
    const pieces = this.pieces.flatMap(piece => {
      const parts = cutOutline(piece.outline, from, to)
      if (parts.length === 0) return [piece]
      piece.node.remove()
      return parts.map(part => this.makePiece(part))
    })
    const isCut = pieces.length > this.pieces.length
    this.pieces = pieces
    return isCut
  }

  private lineOf(touch: Touch): Line {
    const { root } = this.l
    return [root.fromWorld({ x: touch.startX, y: touch.startY }), root.fromWorld(touch)]
  }

  private keepLines(lines: readonly Line[]) {
    this.lines = lines
    this.l.lineNum = lines.length
    this.drawLines(lines)
  }

  private drawLines(lines: readonly Line[]) {
    const shapes = lines.map(line => ({ line: outlineOf(line), stroke: '#ffffff', width: 7 }))
    this.n.splitLine.show({ kind: 'shapes', shapes })
  }

  // Judging

  private judge() {
    const { l, n, whole } = this
    const [min, max] = whole.winRange
    const shares = this.pieces.map(({ outline }) => areaOf(outline) / areaOf(whole.outline))
    const isRight = shares.every(share => share >= min && share <= max)
    l.isPlaying = true
    for (const [i, piece] of this.pieces.entries()) this.showShare(piece, shares[i]!)
    n.splitLine.show(null)
    l.after(DRIFT.seconds, () => (isRight ? this.win() : this.tryAgain()))
  }

  /** The piece drifts away from both cuts and counts up its share. */
  private showShare({ node, outline }: Piece, share: number) {
    const { plate } = this.n
    const { x, y } = middleOf(outline)
    const offsets = this.lines.map(line => drift(line, v(x + plate.x, y + plate.y)))
    const { label } = build({ label: text('0%', ...centreOf(outline), 44) }, node)
    node.run(moveBy(sum(offsets, 'x'), sum(offsets, 'y'), DRIFT.seconds))
    label.run(tween({ from: 0, to: share * 100 }, 1.5, percent => (label.text = `${Math.round(percent)}%`)))
  }

  private win() {
    const { l, n } = this
    l.isEnd = true
    l.sound('yeah')
    n.says?.remove()
    for (const friend of n.friends ?? []) friend.frame(1)
    l.after(0.4, () => l.playRightAction(l.root, MARK))
  }

  private tryAgain() {
    const { l } = this
    const again = () => {
      this.begin()
      l.isPlaying = false
    }
    l.after(1, () => (this.isTaken ? again() : l.playWrongAction(l.root, MARK, again)))
  }
}

/** The middle of the box around a piece, in which its share is written. */
const centreOf = (outline: Outline) => [centre(outline.map(([x]) => x)), centre(outline.map(([, y]) => y))] as const
const centre = (values: readonly number[]) => (Math.min(...values) + Math.max(...values)) / 2

const sum = (offsets: readonly Vec[], axis: 'x' | 'y') => offsets.reduce((total, offset) => total + offset[axis], 0)

/** How a piece drifts: straight away from the line. */
function drift([a, b]: Line, middle: Vec): Vec {
  const fraction = ((middle.x - a.x) * (b.x - a.x) + (middle.y - a.y) * (b.y - a.y)) / ((b.x - a.x) ** 2 + (b.y - a.y) ** 2)
  const [x, y] = [middle.x - a.x - (b.x - a.x) * fraction, middle.y - a.y - (b.y - a.y) * fraction]
  const length = Math.hypot(x, y) || 1
  return v((x / length) * DRIFT.distance, (y / length) * DRIFT.distance)
}
