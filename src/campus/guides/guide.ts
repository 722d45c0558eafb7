/**
 * A tutorial for new players: the screen goes dark, one control stays lit, a hand points at it and the teacher explains it.
 * The lit control is a working copy that follows the original; a tap on it does what the original does.
 */
import { INK, PAPER } from '../../art/palette.ts'
import { area, box, group, person, pic, text } from '../../art/scene.ts'
import { dim } from '../../art/ui/index.ts'
import { MyConstans } from '../../data/index.ts'
import { forever, type Node, scaleTo } from '../../engine/index.ts'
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

export const guide = (name: string, { record, steps, before, elsewhere, opened, ended }: Guide) => ({
  ...view(
    name,
    {
      nodeMask: dim(0.7),
      nodeContainer: area(0, 0, 0, 0),
      nodeTeacher: group(
        0,
        -520,
        {
          '#teacher': person('lin', { pose: 'point' }, 232, 60, 330, { scaleX: -1 }),
          '#box': box(-86, 20, 500, 190, { fill: PAPER, line: INK, round: 36 }),
          labelText: text('', -86, 20, 36, { outlineWidth: 0, wrap: 460, lineHeight: 50, align: 'left' }),
        },
        { hidden: true },
      ),
      nodeHand: pic('guide-hand', 0, 0, HAND, { hidden: true }),
    },
    (v, n) => {
      let idx = before ? -1 : 0
      let model: Node | undefined
      let copy: Node | undefined
      n.nodeHand.run(press)

      /** While a step's control is not on the screen, the guide shows nothing and blocks nothing. */
      function rest() {
        model = undefined
        n.nodeContainer.removeChildren()
        n.nodeMask.active = n.nodeTeacher.active = n.nodeHand.active = false
      }
      function next() {
        steps[idx]?.done?.()
        idx++
        model = undefined
        if (idx < steps.length) return
        endGuide(record)
        v.close()
      }
      // These events only end a step while its control is on the screen.
      for (const event of [MyConstans.msg.nextGuide, MyConstans.msg.hideGuide]) v.listen(event, () => void (model && next()))
      v.click(n.nodeMask, () => elsewhere?.())

      /** Called every frame, since the control may move or be replaced. */
      function follow() {
        const step = steps[idx]
        if (!step) return
        const [owner, place] = step.control
        const control = uiManage.nodeOf(owner)?.find(place) ?? undefined
        if (!control) return rest()
        // The control may also be resized, as cards are on taller pages.
        if (control !== model || control.height !== copy?.height) {
          model = control
          n.nodeContainer.removeChildren()
          copy = n.nodeContainer.add(control.copy())
          copy.active = true
          if (step.pulses) copy.run(pulse(copy))
          n.labelText.text = step.words
        }
        copy!.pos = n.nodeContainer.fromWorld(control.toWorld())
        // The hand points at the control from the lower right, and stays on the screen.
        const { width, height } = v.node.stage!
        n.nodeHand.x = Math.min(copy!.x + copy!.width / 2 + 10, width / 2 - HAND * 0.6)
        n.nodeHand.y = Math.max(copy!.y - 70, HAND * 0.6 - height / 2)
        n.nodeMask.active = n.nodeTeacher.active = n.nodeHand.active = true
        // The teacher never covers the control.
        const lowest = -v.node.stage!.height / 2 + HALF_HEIGHT
        n.nodeTeacher.y = copy!.y < lowest + HALF_HEIGHT ? copy!.y + 2 * HALF_HEIGHT : lowest
      }

      common.isGuide = true
      opened?.(v, n.nodeTeacher)
      v.node.attach({
        onResize: follow,
        update: follow,
        onDestroy() {
          common.isGuide = false
          ended?.()
        },
      })
      before?.(v, next)
    },
  ),
  /** Stays open when the screen changes, as its steps lead across several screens. */
  stays: true,
})
