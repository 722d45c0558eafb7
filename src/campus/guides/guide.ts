/**
 * A tutorial for new players: the screen goes dark, one control stays lit, a hand points at it and the teacher explains it.
 * The lit control is a working copy that follows the original; a tap on it does what the original does.
 */
import { area, group, person, pic } from '../../art/scene.ts'
import { dim, fallSoftly, speech, speechBubble } from '../../art/ui/index.ts'
import { MyConstans } from '../../data/index.ts'
import { forever, type Node, type NodesOf, scaleTo } from '../../engine/index.ts'
import { common } from '../../framework/index.ts'
import { endGuide } from '../../popups/guides.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { UIManage } from '../../shell/UIManage.ts'
import type { ViewPath } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'

export interface Step {
  /** The view that holds the control, and the control's path in it. */
  control: readonly [view: ViewPath, place: string]
  words: string
  pulses?: boolean
  /** Called when the step is done. */
  done?: () => void
}

export interface Guide {
  /** The name under which the guide is saved as seen, once all its steps are done. */
  record: string
  steps: readonly Step[]
  /** Runs before the first step, which begins when it calls `start`. */
  before?: (v: baseComponent, start: () => void) => void
  /** Called for a tap outside the lit control. */
  elsewhere?: () => void
  /** `teacher`: the node with the teacher and her words, for buttons beside them. */
  opened?: (v: baseComponent, teacher: Node) => void
  ended?: () => void
}

const uiManage = UIManage.GetInstance()
/** Half the height of the teacher with her text. */
const HALF_HEIGHT = 140
const HAND = 120
/** The control grows by this many units whatever its size, so that it covers no neighbour and stays on the screen. */
const SWELL = 18
const pulse = ({ width, height }: Node) => forever(scaleTo(1 + SWELL / Math.max(width, height), 0.3), scaleTo(1, 0.3))
const press = forever(scaleTo(0.8, 0.3), scaleTo(1, 0.3))

const scene = {
  // It goes at once, as the lit control does: else that would go dark for a moment.
  nodeMask: dim(0.7, { setUp: fallSoftly }),
  nodeContainer: area(0, 0, 0, 0),
  nodeTeacher: group(0, -520, {
    hidden: true,
    children: {
      '#teacher': person('lin', { pose: 'point' }, 232, 60, 330, { scaleX: -1 }),
      bubble: speechBubble(150, 96),
    },
  }),
  nodeHand: pic('guide-hand', 0, 0, HAND, { hidden: true }),
}

class GuideRun {
  private step: number
  /** The step's control, while it is on the screen, and its lit copy. */
  private control?: Node
  private copy?: Node
  private mouth

  constructor(
    private v: baseComponent,
    private n: NodesOf<typeof scene>,
    private guide: Guide,
  ) {
    this.step = guide.before ? -1 : 0
    this.mouth = speech(n.bubble, { size: 36, wrap: 460, beside: 'right' })
    n.nodeHand.run(press)
    // These events only end a step while its control is on the screen.
    for (const event of [MyConstans.msg.nextGuide, MyConstans.msg.hideGuide])
      v.listen(event, () => {
        if (this.control) this.next()
      })
    v.click(n.nodeMask, () => guide.elsewhere?.())
  }

  start() {
    const { v, guide } = this
    const follow = () => this.follow()
    common.isGuide = true
    guide.opened?.(v, this.n.nodeTeacher)
    v.node.attach({
      onResize: follow,
      update: follow,
      onDestroy() {
        common.isGuide = false
        guide.ended?.()
      },
    })
    guide.before?.(v, () => this.next())
  }

  private next() {
    const { steps, record } = this.guide
    steps[this.step]?.done?.()
    this.step++
    this.control = undefined
    this.mouth.hide()
    if (this.step < steps.length) return
    endGuide(record)
    this.v.close()
  }

  /** Called every frame, since the control may move or be replaced. */
  private follow() {
    const step = this.guide.steps[this.step]
    if (!step) return
    const [owner, place] = step.control
    const control = uiManage.nodeOf(owner)?.find(place)
    if (!control) return this.rest()
    // The control may also be resized, as cards are on taller pages.
    const isLit = control === this.control && control.height === this.copy?.height
    const copy = isLit ? this.copy! : this.light(control, step)
    copy.pos = this.n.nodeContainer.fromWorld(control.toWorld())
    this.pointAt(copy)
  }

  /** While a step's control is not on the screen, the guide shows nothing and blocks nothing. */
  private rest() {
    const { nodeContainer, nodeMask, nodeTeacher, nodeHand } = this.n
    this.control = undefined
    this.mouth.hide()
    nodeContainer.removeChildren()
    nodeMask.active = nodeTeacher.active = nodeHand.active = false
  }

  private light(control: Node, { pulses, words }: Step) {
    const { nodeContainer, bubble } = this.n
    nodeContainer.removeChildren()
    const copy = nodeContainer.add(control.copy())
    copy.active = true
    if (pulses) copy.run(pulse(copy))
    if (!bubble.active) this.mouth.say(words)
    this.control = control
    this.copy = copy
    return copy
  }

  private pointAt({ x, y, width }: Node) {
    const { nodeMask, nodeTeacher, nodeHand } = this.n
    const stage = this.v.node.stage!
    // The hand points at the control from the lower right, and stays on the screen.
    nodeHand.x = Math.min(x + width / 2 + 10, stage.width / 2 - HAND * 0.6)
    nodeHand.y = Math.max(y - 70, HAND * 0.6 - stage.height / 2)
    // The teacher never covers the control.
    const lowest = HALF_HEIGHT - stage.height / 2
    nodeTeacher.y = y < lowest + HALF_HEIGHT ? y + 2 * HALF_HEIGHT : lowest
    nodeMask.active = nodeTeacher.active = nodeHand.active = true
  }
}

export const guide = (name: `guide_${string}`, rules: Guide) => ({
  ...view(name, scene, (v, n) => new GuideRun(v, n, rules).start()),
  /** Stays open when the screen changes, as its steps lead across several screens. */
  stays: true,
})
