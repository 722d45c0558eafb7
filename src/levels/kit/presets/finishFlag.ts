/** Levels with a precondition: a button with the right code solves them once `isFinsh` is true; all others are wrong. */
import type { Node, Touch } from '../../../engine/index.ts'
import { common } from '../../../framework/common.ts'
import { isGivenTo, isNearMiss } from '../judge/aim.ts'
import { isPutOn, liesOn, thingsUnder } from '../judge/liesOn.ts'
import { type DragRules, drag } from '../touch/drag.ts'
import type { Drop } from '../touch/finger.ts'
import { Counter } from './counter.ts'

export interface Items {
  /** What can be dragged; the list may change during the game. */
  moves: readonly Node[]
  /** Things that take taps, but cannot be dragged. */
  fixed?: readonly Node[]
  /** The things on which a drop is an answer: the fixed ones, if left out. */
  onto?: readonly Node[]
  /** The only thing that solves the level: dropped on its goal, or let go once the level's condition is met. */
  right?: Node | readonly Node[]
  goal?: Node
  /** In place of a goal: whether this release meets the level's condition. `on`: what the thing lies on, most covered first. */
  finish?: (one: Node, on: readonly Node[], drop: Drop) => boolean
  /** It is enough that the right thing passes over its goal, wherever the finger stops. */
  pierces?: boolean
  /** Things that are not judged until the level's condition is met. */
  unjudged?: readonly Node[]
  /** A mere tap is no answer. */
  tapFree?: boolean
  top?: boolean
  /** Things stay where they are dropped instead of going home. */
  stays?: boolean
  moved?: (one: Node) => void
  /** Axis or bounds of a drag, for things that differ from the others. */
  ways?: (one: Node) => Pick<DragRules, 'axis' | 'bounds'>
  /**
   * Using this item plays a rewarded video, unless videos are switched off; its child `videoIcon` shows that. Without `watched`
   * the player gets a hint for watching.
   */
  video?: { item: Node; watched?: () => void }
}

export class FinishFlag extends Counter {
  /** The precondition of the answer is met. (The name is spelled so everywhere.) */
  isFinsh = false
  rightCode = 2
  /** False: the right code solves the level without `isFinsh`. */
  needsFlag = true
  /** Puts the level back after a wrong answer, in levels that need it. */
  init?: () => void

  onBtn({ target }: Touch, code: string) {
    if (Number(code) === this.rightCode && (this.isFinsh || !this.needsFlag)) this.solve(target)
    else this.wrongOn(target)
  }

  override wrongOn(node = this.root, then = this.init) {
    super.wrongOn(node, then)
  }

  /** Things to drag and tap, judged when they are let go. */
  items({ moves, fixed = [], onto = fixed, unjudged = [], tapFree, top = true, stays, video, ...how }: Items) {
    const solvers = [how.right ?? []].flat() as Node[]
    const piercing = new Set<Node>()
    const reaches = (one: Node, on: readonly Node[]) =>
      !!how.goal && solvers.includes(one) && (on.includes(how.goal) || piercing.has(one))
    const { finish = reaches } = how
    const asks = !!video && common.getConditionByTag('levelVideoIcon')
    const icon = video?.item.child('videoIcon')
    if (icon) icon.active = asks

    const judge = (one: Node, drop: Drop) => {
      // Things that cannot be dragged are judged here as well: they were only tapped.
      const isDropped = !drop.nudged && moves.includes(one)
      const under = isDropped ? thingsUnder(one, onto) : []
      const isHandedOver =
        isDropped && under.length === 0 && !!how.goal && solvers.includes(one) && isPutOn(one, how.goal, drop.to)
      const on = isHandedOver ? [how.goal!] : under
      if (finish(one, on, drop)) this.isFinsh = true
      const isGiven = on.some(other => isGivenTo(this, one, other))
      const isMeant = !!how.goal && solvers.includes(one) && isNearMiss(this, one, [how.goal], drop, isGiven)
      // A tap on the right thing, when it can be dragged, only tries whether it moves: no answer.
      const isTried = drop.tapped && moves.includes(one) && solvers.includes(one)
      const isAnswer = (drop.tapped && !tapFree && !isTried) || (on.length > 0 && !isMeant) || this.isFinsh
      if (!isAnswer) this.clickMusic()
      else if (this.isFinsh && solvers.includes(one)) this.solve(one)
      else if (this.isFinsh || !unjudged.includes(one)) this.wrongOn(one)
      if (stays) return
      if (!isAnswer) this.goHome(one, 0.2)
      else this.after(drop.travelled > 1 ? 0.5 : 0, () => this.isEnd || this.isFinsh || this.goHome(one, 0))
    }
    for (const one of how.goal ? solvers : []) this.bothWays(one, how.goal!, drop => judge(one, drop))
    for (const one of new Set([...moves, ...fixed])) {
      drag(this, one, {
        top,
        grow: true,
        judgesNearMisses: true,
        moves: () => moves.includes(one),
        ...how.ways?.(one),
        move: () => {
          if (how.pierces && how.goal && solvers.includes(one) && liesOn(one, how.goal)) piercing.add(one)
          how.moved?.(one)
        },
        drop: drop => {
          if (!asks || one !== video.item) return judge(one, drop)
          this.clickMusic()
          this.lookVideo(video.watched)
          this.goHome(one, 0.2)
        },
      })
    }
  }

  /** Puts the right mark under the box around the number, where there is room for it. */
  override counter(label: Node, answer: number) {
    super.counter(label, answer)
    this.onRight = answerBox => this.playRightAction(answerBox, { x: 50, y: -80 })
  }
}
