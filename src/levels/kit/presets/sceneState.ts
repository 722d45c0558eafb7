/** Levels with props to drop: rules say on which target, when, and what follows. */
import type { Node, Touch } from '../../../engine/index.ts'
import { isNearMiss, reached } from '../judge/aim.ts'
import { Level } from '../level.ts'
import { isAnswerButton } from '../touch/anyGesture.ts'
import { type DragRules, drag } from '../touch/drag.ts'
import type { Drop } from '../touch/finger.ts'
import { thingsFor } from '../touch/pairs.ts'

export interface DropRule {
  on: Node
  when?: () => boolean
  run: () => void
}

export interface Touching extends Omit<DragRules, 'drop' | 'carrier'> {
  /**
   * What happens to a prop that meets no rule: `wrong` also marks it, 0.2 s after the release. Default: `wrong` if the prop's own
   * button gives an answer, else `home`.
   */
  miss?: 'home' | 'wrong' | 'stay'
  dropSound?: boolean
  /** Runs when no rule was met, after the way home has begun. */
  after?: (touch: Touch) => void
}

export class SceneState extends Level {
  /** The codes of buttons: which are right, and which do nothing. All others are wrong. */
  right?: number
  neutral?: number = 2
  /** A pressed answer pulses first: seconds to grow, to stay and to shrink. */
  pulsed?: readonly [number, number, number]

  /** The mark lies where the scene has a node called `rightNode`, else in the middle. */
  override playRightAction(parent = this.root, pos = { x: 0, y: 0 }) {
    const spot = this.root.child('rightNode')
    super.playRightAction(parent, parent === this.root && spot ? spot.pos : pos)
  }

  onBtn({ target }: Touch, code: string | number = 1) {
    if (this.ignoresTouches || Number(code) === this.neutral) return
    const judge = () => {
      if (this.isEnd) return
      if (Number(code) === this.right) this.solve()
      else this.wrongOn(target)
    }
    if (!this.pulsed) return judge()
    const [grow, stay, shrink] = this.pulsed
    target.run(this.pulse(1.2, { seconds: 2 * grow }))
    this.after(grow + stay + shrink, judge)
  }

  touchBtn(touch: Touch, code: string) {
    if (this.isEnd) return
    this.clickMusic()
    this.onBtn(touch, code)
  }

  /** A prop that goes home unless it is dropped where a rule waits for it; the first rule that fits runs. */
  setTouch(nodes: Node | readonly Node[], rules: readonly DropRule[] = [], how: Touching = {}) {
    for (const node of [nodes].flat()) {
      const miss = how.miss ?? (isAnswerButton(node) ? 'wrong' : 'home')
      // A target that is dragged to its prop fetches it on a straight way, off any axis.
      for (const { on, run, when } of how.axis ? [] : rules) this.bothWays(node, on, run, when)
      drag(this, node, {
        ...how,
        judgesNearMisses: true,
        drop: drop => {
          if (how.dropSound) this.clickMusic()
          const rule = drop.nudged ? undefined : ruleFor(node, rules, drop)
          if (rule) return rule.run()
          if (miss !== 'stay') this.miss(node, { wrong: miss === 'wrong' && !this.isFree(node, rules, drop) })
          how.after?.(drop.touch)
        },
      })
    }
  }

  /** A near miss costs no heart, at the prop's own targets or at things whose target is the prop. */
  private isFree(node: Node, rules: readonly DropRule[], drop: Drop) {
    const aims = [...rules.map(({ on }) => on), ...thingsFor(this, node).map(({ thing }) => thing)]
    return !!reached(node, aims, drop.to) || isNearMiss(this, node, aims, drop)
  }
}

function ruleFor(node: Node, rules: readonly DropRule[], { to }: Drop) {
  const open = rules.filter(({ when }) => when?.() ?? true)
  const targets = open.map(({ on }) => on)
  const target = reached(node, targets, to)
  return open.find(({ on }) => on === target)
}
