/** Levels with props to drop: rules say on which target, when, and what follows. */
import type { Node, Touch } from '../../../engine/index.ts'
import { isNearMiss, reached } from '../judge/aim.ts'
import { Level } from '../level.ts'
import { isAnswerButton } from '../touch/anyGesture.ts'
import { type DragRules, drag } from '../touch/drag.ts'

export interface DropRule {
  on: Node
  when?: () => boolean
  run: () => void
}

export interface Touching extends Omit<DragRules, 'drop'> {
  /**
   * What happens to a prop that meets no rule: `wrong` also marks it, 0.2 s after the release. Default: `wrong` if the prop's own
   * button gives an answer, else `home`.
   */
  miss?: 'home' | 'wrong' | 'stay'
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
    target.run(this.pulse(1.2, 1, grow))
    this.after(grow + stay + shrink, judge)
  }

  touchBtn(touch: Touch, code: string) {
    if (this.isEnd) return
    this.clickMusic()
    this.onBtn(touch, code)
  }

  /** A prop that goes home unless it is dropped where a rule waits for it; the first rule that fits runs. */
  setTouch(nodes: Node | readonly Node[], rules: readonly DropRule[] = [], how: Touching = {}) {
    const { after, ...more } = how
    for (const node of [nodes].flat() as Node[]) {
      const miss = how.miss ?? (isAnswerButton(node) ? 'wrong' : 'home')
      for (const { on, run, when } of more.carrier || more.axis ? [] : rules) this.bothWays(node, on, run, when)
      drag(this, node, {
        ...more,
        judgesNearMisses: true,
        drop: drop => {
          const rule = rules.filter(({ when }) => when?.() ?? true)
          const aim = reached(
            node,
            rule.map(({ on }) => on),
            drop.to,
          )
          if (aim && !drop.nudged) return rule.find(({ on }) => on === aim)!.run()
          // A near miss costs no heart, at the prop's own targets or at things whose target is the prop.
          const fellows = this.pairs.filter(({ goal, thing }) => goal === node && thing.activeInTree)
          const aims = [...rules.map(({ on }) => on), ...fellows.map(({ thing }) => thing)]
          const isFree = !!reached(node, aims, drop.to) || isNearMiss(this, node, aims, drop)
          if (miss !== 'stay') this.miss(node, miss === 'wrong' && !isFree)
          after?.(drop.touch)
        },
      })
    }
  }
}
