/** Things to drag and tap, judged when they are let go: the right one solves the level, the others are wrong answers. */
import type { Node } from '../../../engine/index.ts'
import { common } from '../../../framework/common.ts'
import { isGivenTo, isOnItsWay } from '../judge/aim.ts'
import { isPutOn, liesOn, thingsUnder } from '../judge/liesOn.ts'
import { type DragRules, drag } from '../touch/drag.ts'
import type { Drop } from '../touch/finger.ts'
import type { FinishFlag } from './finishFlag.ts'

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
  finish?: (node: Node, on: readonly Node[], drop: Drop) => boolean
  /** It is enough that the right thing passes over its goal, wherever the finger stops. */
  pierces?: boolean
  /** Things that are not judged until the level's condition is met. */
  unjudged?: readonly Node[]
  /** A mere tap is no answer. */
  tapFree?: boolean
  top?: boolean
  /** Things stay where they are dropped instead of going home. */
  stays?: boolean
  moved?: (node: Node) => void
  /** Axis or bounds of a drag, for things that differ from the others. */
  limits?: (node: Node) => Pick<DragRules, 'axis' | 'bounds'>
  /**
   * Using this item plays a rewarded video, unless videos are switched off; its child `videoIcon` shows that. Without `watched`
   * the player gets a hint for watching.
   */
  video?: { item: Node; watched?: () => void }
}

/** `none`: the player gave no answer. `unjudged`: he did, but with a thing that is not judged yet. */
type Verdict = 'right' | 'wrong' | 'unjudged' | 'none'

export function addItems(l: FinishFlag, items: Items) {
  const { moves, fixed = [], goal, top = true, video } = items
  const judge = new ItemJudge(l, items)
  const asksForVideo = !!video && common.getConditionByTag('levelVideoIcon')
  const icon = video?.item.child('videoIcon')
  if (icon) icon.active = asksForVideo
  const playVideo = (item: Node) => {
    l.clickMusic()
    l.lookVideo(video?.watched)
    l.goHome(item, 0.2)
  }
  if (goal) for (const node of judge.solvers) l.bothWays(node, goal, drop => judge.drop(node, drop))
  for (const node of new Set([...moves, ...fixed])) {
    drag(l, node, {
      top,
      grow: true,
      judgesNearMisses: true,
      moves: () => moves.includes(node),
      ...items.limits?.(node),
      move: () => {
        judge.move(node)
        items.moved?.(node)
      },
      drop: drop => (asksForVideo && node === video?.item ? playVideo(node) : judge.drop(node, drop)),
    })
  }
}

class ItemJudge {
  readonly solvers: readonly Node[]
  /** The right things that have passed over the goal. */
  private pierced = new Set<Node>()

  constructor(
    private l: FinishFlag,
    private items: Items,
  ) {
    this.solvers = [items.right ?? []].flat()
  }

  move(node: Node) {
    const { pierces, goal } = this.items
    if (pierces && goal && this.isRight(node) && liesOn(node, goal)) this.pierced.add(node)
  }

  drop(node: Node, drop: Drop) {
    const { l } = this
    const on = this.targetsOf(node, drop)
    if (this.isFinished(node, on, drop)) l.isFinsh = true
    const verdict = this.verdictOn(node, on, drop)
    if (verdict === 'right') l.solve(node)
    if (verdict === 'wrong') l.wrongOn(node)
    if (verdict === 'none') l.clickMusic()
    if (this.items.stays) return
    if (verdict === 'none') return l.goHome(node, 0.2)
    // An answer lies for a moment where it was put, and for good once the level's condition is met.
    l.after(drop.travelled > 1 ? 0.5 : 0, () => l.isEnd || l.isFinsh || l.goHome(node, 0))
  }

  private verdictOn(node: Node, on: readonly Node[], drop: Drop): Verdict {
    if (this.l.isFinsh) return this.isRight(node) ? 'right' : 'wrong'
    if (!this.isAnswer(node, on, drop)) return 'none'
    return this.items.unjudged?.includes(node) ? 'unjudged' : 'wrong'
  }

  private isAnswer(node: Node, on: readonly Node[], drop: Drop) {
    const { moves, goal, tapFree } = this.items
    // A tap on the right thing, when it can be dragged, only tries whether it moves.
    if (drop.tapped) return !tapFree && !(this.isRight(node) && moves.includes(node))
    if (on.length === 0) return false
    if (!goal || !this.isRight(node)) return true
    // The right thing is wrong only where it was given to somebody else, and not on its way to the goal.
    return on.some(other => isGivenTo(this.l, node, other)) && !isOnItsWay(this.l, node, goal)
  }

  /** Whether this release meets the level's condition. */
  private isFinished(node: Node, on: readonly Node[], drop: Drop) {
    const { goal, finish } = this.items
    if (finish) return finish(node, on, drop)
    return !!goal && this.isRight(node) && (on.includes(goal) || this.pierced.has(node))
  }

  /** What a thing was dropped on, most covered first. */
  private targetsOf(node: Node, drop: Drop): readonly Node[] {
    const { moves, fixed = [], onto = fixed, goal } = this.items
    if (drop.nudged || !moves.includes(node)) return []
    const under = thingsUnder(node, onto)
    if (under.length > 0) return under
    return goal && this.isRight(node) && isPutOn(node, goal, drop.to) ? [goal] : []
  }

  private isRight(node: Node) {
    return this.solvers.includes(node)
  }
}
