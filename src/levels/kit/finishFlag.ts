/** Levels with a precondition: the right code solves once `isFinsh` holds; everything else that is judged is wrong. */
import type { Node } from '../../engine/index.ts'
import { common } from '../../framework/common.ts'
import { Counter } from './counter.ts'
import { type DragRules, type Drop, drag } from './drag.ts'
import type { Judged } from './level.ts'
import { thingsUnder } from './liesOn.ts'

export interface Items {
  /** Which follow the finger, now; the others take taps only. All but the last if left out. */
  moves?: readonly number[] | 'all'
  /** On which others a drop counts. The last if left out. */
  targets?: readonly number[]
  /** A mere tap is no answer. */
  tapFree?: boolean
  top?: boolean
  /** Whether this release meets the level's condition. */
  finish?: (item: number, hits: readonly number[], drop: Drop) => boolean
  /** Items whose tap or drop is never judged as long as the condition is not met. */
  spared?: readonly number[]
  /** Items that stay where they are dropped instead of going home. */
  stays?: boolean
  /** Lies inside another node: that one moves and grows in its place. */
  carriers?: { [item: number]: Node }
  moved?: (item: number) => void
  /** How single ones move, where it differs. */
  ways?: { [item: number]: Pick<DragRules, 'axis' | 'bounds'> }
  /** Asks for a video where there are any, and shows its child `videoIcon` then. Nothing to run when watched: the host helps. */
  video?: { item: number; watched?: () => void }
}

export class FinishFlag extends Counter {
  /** The precondition of the answer is met. (The name is spelled so everywhere.) */
  isFinsh = false
  rightCode = 2
  /** False: the right code alone decides. */
  needsFlag = true
  /** The closing scene; it ends in `playRightAction`. */
  onRight: (target: Node) => void = target => this.playRightAction(target, { x: 0, y: 0 })
  /** Puts the level back after a wrong mark, where it does so. */
  init?: () => void

  onBtn(event: Judged | null, code: number | string = this.rightCode) {
    if (this.isEnd) return
    const target = event?.target ?? this.root
    if (Number(code) === this.rightCode && (this.isFinsh || !this.needsFlag)) {
      this.isEnd = true
      this.onRight(target)
    } else this.wrongOn(target, this.init)
  }

  /** Things to drag and tap, judged when they are let go. Codes are their places in the list. */
  items(nodes: readonly Node[], how: Items = {}) {
    const last = nodes.length - 1
    const { targets = [last], tapFree = false, top = true, spared = [], stays = false, carriers = {} } = how
    const moving = how.moves === 'all' ? nodes.map((_, i) => i) : (how.moves ?? nodes.map((_, i) => i).slice(0, last))
    const home = (i: number, seconds: number) => this.goHome(carriers[i] ?? nodes[i]!, seconds)
    const asks = how.video && common.getConditionByTag('levelVideoIcon') ? how.video.item : -1
    const icon = nodes[how.video?.item ?? -1]?.child('videoIcon')
    if (icon) icon.active = asks >= 0
    nodes.forEach((node, i) => {
      const carrier = carriers[i] ?? node
      drag(this, node, {
        ...{ top, carrier, grow: carrier, moves: () => moving.includes(i) },
        ...how.ways?.[i],
        move: () => how.moved?.(i),
        drop: drop => {
          if (i === asks) {
            this.clickMusic()
            this.lookVideo(how.video?.watched)
            return home(i, 0.2)
          }
          const under = drop.nudged
            ? []
            : thingsUnder(
                node,
                targets.map(t => nodes[t]!),
              )
          const hits = under.map(one => nodes.indexOf(one))
          if (how.finish?.(i, hits, drop)) this.isFinsh = true
          if ((drop.tapped && !tapFree) || hits.length > 0 || this.isFinsh) {
            if (this.isFinsh || !spared.includes(i)) this.onBtn({ target: carrier }, i)
            if (!stays) this.after(drop.way > 1 ? 0.5 : 0, () => this.isFinsh || home(i, 0))
          } else {
            this.clickMusic()
            if (!stays) home(i, 0.2)
          }
        },
      })
    })
  }

  /** The right mark finds room under the box around the number. */
  override counter(label: Node, answer: number) {
    super.counter(label, answer)
    this.onRight = answerBox => this.playRightAction(answerBox, { x: 50, y: -80 })
  }
  protected override counted(isRight: boolean, answerBox: Node) {
    this.isFinsh = isRight
    this.onBtn({ target: answerBox })
  }
}
