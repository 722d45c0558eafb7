/** Levels in which things, here called marks, are sorted into slots until each slot holds one that it asks for. */
import { boxMiddle, distance, type Node, type Vec } from '../../../engine/index.ts'
import { takerOf } from '../judge/aim.ts'
import { Level } from '../level.ts'
import { drag } from '../touch/drag.ts'
import type { Drop } from '../touch/finger.ts'

export interface Board {
  slots: readonly Node[]
  marks: readonly Node[]
  /** Nodes drawn around the slots: a mark dropped on one lands in its slot. */
  around?: readonly Node[]
  /** What each mark stands for, and what each slot asks for; several marks may stand for the same. */
  states: readonly (number | boolean)[]
  answer: readonly (number | boolean)[]
  /** Where the mark shows that judges the whole board. */
  point: Vec
  /** Marks begin in the slots and change places; one that is dropped on a person is a wrong answer. */
  placed?: boolean
  /** A full board that is not right yet is no wrong answer. If false, it is one, unless the last swap improved it. */
  patient?: boolean
  /** The closing scene; without it the right mark comes after 0.3 s. */
  solved?: () => void
}

export class SlotMark extends Level {
  /** The people who are sorted: a tap on one only plays the click sound. */
  figures(nodes: readonly Node[]) {
    for (const node of nodes) this.tap(node, () => this.clickMusic())
  }

  board(board: Board) {
    new Sorting(this, board)
  }
}

/** Moves marks between slots and judges the board after each move. */
class Sorting {
  /** Which mark lies in which slot. */
  private held: (Node | null)[]
  private around: readonly Node[]
  private isPatient: boolean

  constructor(
    private l: Level,
    private board: Board,
  ) {
    const { slots, marks, around = slots, placed = false, patient = placed } = board
    this.held = slots.map((_, i) => (placed ? (marks[i] ?? null) : null))
    this.around = around
    this.isPatient = patient
    for (const mark of marks) {
      l.setHome(mark)
      const judge = (drop: Drop) => this.judge(mark, drop)
      // The mark may still be flying back when it is grabbed.
      drag(l, mark, { top: true, judgesNearMisses: true, grab: () => mark.stop(), drop: judge })
      if (!placed) for (const goal of new Set([...slots, ...around])) l.bothWays(mark, goal, judge)
    }
  }

  private judge(mark: Node, { tapped }: Drop) {
    const { l } = this
    l.clickMusic()
    const slot = tapped ? -1 : this.slotUnder(mark)
    if (slot < 0) {
      l.goHome(mark)
      if (this.board.placed && !tapped && takerOf(l, mark)) l.after(0.2, () => l.wrongOn(mark))
      return
    }
    const [wasFull, rightBefore] = [this.isFull, this.countRight()]
    this.put(mark, slot)
    if (this.countRight() === this.held.length) return this.finish()
    const isBetter = wasFull && this.countRight() > rightBefore
    if (!this.isPatient && this.isFull && !isBetter) l.after(0.2, () => l.playWrongAction(l.root, this.board.point))
  }

  private finish() {
    const { l, board } = this
    l.isEnd = true
    if (board.solved) board.solved()
    else l.after(0.3, () => l.playRightAction(l.root, board.point))
  }

  private get isFull() {
    return this.held.every(Boolean)
  }
  private countRight() {
    const { marks, states, answer } = this.board
    return this.held.filter((mark, i) => states[marks.indexOf(mark!)] === answer[i]).length
  }

  /**
   * The slot over which a mark was let go, the nearest of several; -1 for none and for its own. One whose `around` holds the
   * middle of the mark counts before a nearer one.
   */
  private slotUnder(mark: Node) {
    const { slots } = this.board
    const here = mark.toWorld()
    const met = slots.filter((slot, i) => mark.meets(slot) || mark.meets(this.around[i]!))
    const under = met.filter(slot => this.around[slots.indexOf(slot)]!.contains(here))
    const [nearest] = (under.length > 0 ? under : met).sort(
      (a, b) => distance(boxMiddle(a.box), here) - distance(boxMiddle(b.box), here),
    )
    const slot = nearest ? slots.indexOf(nearest) : -1
    return this.held[slot] === mark ? -1 : slot
  }

  /** Puts the mark into the slot; what lay there takes the mark's old place. */
  private put(mark: Node, slot: number) {
    const { l, held, board } = this
    const old = held.indexOf(mark)
    const other = held[slot]
    const from = l.home(mark)
    this.settle(mark, other ? l.home(other) : board.slots[slot]!.pos)
    if (other) this.settle(other, from)
    if (old >= 0) held[old] = other ?? null
    held[slot] = mark
  }

  private settle(mark: Node, position: Vec) {
    this.l.setHome(mark, position)
    mark.stop()
    mark.pos = position
  }
}
