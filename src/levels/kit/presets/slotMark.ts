/** Levels in which things, here called marks, are sorted into slots until each slot holds one that it asks for. */
import type { Node, Vec } from '../../../engine/index.ts'
import { boxMiddle, distance } from '../../../engine/index.ts'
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
  /** Where the right mark shows. */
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

  board({ slots, marks, around = slots, states, answer, point: at, placed = false, patient = placed, solved }: Board) {
    /** Which mark lies in which slot. */
    const held: (Node | null)[] = slots.map((_, i) => (placed ? (marks[i] ?? null) : null))
    for (const mark of marks) this.setHome(mark)
    const countRight = () => slots.filter((_, i) => states[marks.indexOf(held[i]!)] === answer[i]).length

    /**
     * The slot over which a mark was let go, the nearest of several; -1 for none and for its own. One whose `around` holds the
     * middle of the mark counts before a nearer one.
     */
    const slotUnder = (mark: Node) => {
      const here = mark.toWorld()
      const met = slots.filter((slot, i) => mark.meets(slot) || mark.meets(around[i]!))
      const under = met.filter(slot => around[slots.indexOf(slot)]!.contains(here))
      const [nearest] = (under.length > 0 ? under : met).sort(
        (a, b) => distance(boxMiddle(a.box), here) - distance(boxMiddle(b.box), here),
      )
      const slot = nearest ? slots.indexOf(nearest) : -1
      return held[slot] === mark ? -1 : slot
    }
    const settle = (mark: Node, place: Vec) => {
      this.setHome(mark, place)
      mark.stop()
      mark.pos = place
    }
    /** Puts the mark into the slot; what lay there takes the mark's old place. */
    const put = (mark: Node, slot: number) => {
      const old = held.indexOf(mark)
      const other = held[slot]
      const from = this.home(mark)
      settle(mark, other ? this.home(other) : slots[slot]!.pos)
      if (other) settle(other, from)
      if (old >= 0) held[old] = other ?? null
      held[slot] = mark
    }

    const judge = (mark: Node, { tapped }: Drop) => {
      this.clickMusic()
      const slot = tapped ? -1 : slotUnder(mark)
      if (slot < 0) {
        this.goHome(mark)
        if (placed && !tapped && takerOf(this, mark)) this.after(0.2, () => this.wrongOn(mark))
        return
      }
      const before = { full: held.every(Boolean), right: countRight() }
      put(mark, slot)
      const isBetter = before.full && countRight() > before.right
      if (countRight() === slots.length) {
        this.isEnd = true
        if (solved) solved()
        else this.after(0.3, () => this.playRightAction(this.root, at))
      } else if (!patient && !isBetter && held.every(Boolean)) this.after(0.2, () => this.playWrongAction())
    }

    for (const mark of marks) {
      // The mark may still be flying back when it is grabbed.
      drag(this, mark, { top: true, judgesNearMisses: true, grab: () => mark.stop(), drop: drop => judge(mark, drop) })
      if (!placed) for (const goal of new Set([...slots, ...around])) this.bothWays(mark, goal, drop => judge(mark, drop))
    }
  }
}
