/**
 * Leads a new player by the hand: the screen goes dark, one control stays lit, a hand points at it and the teacher says why.
 * The lit control is a living copy that follows its model; a tap on it does what the control does.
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
  /** The view that holds the control, and its place there. */
  control: readonly [view: ViewPath, place: string]
  words: string
  pulses?: boolean
  /** Called when the step is done. */
  done?: () => void
}

export interface Guide {
  /** Under this name it is remembered, once all its steps were seen. */
  record: string
  steps: readonly Step[]
  /** Runs before the first step, and starts it. */
  before?: (v: baseComponent, start: () => void) => void
  /** A tap anywhere else. */
  elsewhere?: () => void
  opened?: () => void
  ended?: () => void
}

const uiManage = UIManage.GetInstance()
/** Room that the teacher and her words need. */
const BESIDE = 140
const HAND = 120
/** It swells by this much, however large it is: its neighbours and the screen's edge are near. */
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

      /** Until its control is there, a step neither shows anything nor keeps the player from anything. */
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
      // What the player does elsewhere meanwhile is not this step.
      for (const event of [MyConstans.msg.nextGuide, MyConstans.msg.hideGuide]) v.hear(event, () => void (model && next()))
      v.click(n.nodeMask, () => elsewhere?.())

      /** The control may still move, or be built anew. */
      function follow() {
        const step = steps[idx]
        if (!step) return
        const [owner, place] = step.control
        const found = uiManage.nodeOf(owner)?.find(place) ?? undefined
        if (!found) return rest()
        // Higher pages have higher cards.
        if (found !== model || found.height !== copy?.height) {
          model = found
          n.nodeContainer.removeChildren()
          copy = n.nodeContainer.add(found.copy())
          copy.active = true
          if (step.pulses) copy.run(pulse(copy))
          n.labelText.text = step.words
        }
        copy!.pos = n.nodeContainer.fromWorld(found.toWorld())
        // At its lower right corner, and whole on the screen.
        const { width, height } = v.node.stage!
        n.nodeHand.x = Math.min(copy!.x + copy!.width / 2 + 10, width / 2 - HAND * 0.6)
        n.nodeHand.y = Math.max(copy!.y - 70, HAND * 0.6 - height / 2)
        n.nodeMask.active = n.nodeTeacher.active = n.nodeHand.active = true
        // Never over the control itself.
        const low = -v.node.stage!.height / 2 + BESIDE
        n.nodeTeacher.y = copy!.y < low + BESIDE ? copy!.y + 2 * BESIDE : low
      }

      common.isGuide = true
      opened?.()
      v.node.attach({
        update: follow,
        onDestroy() {
          common.isGuide = false
          ended?.()
        },
      })
      before?.(v, next)
    },
  ),
  /** Its steps lead from screen to screen. */
  stays: true,
})
