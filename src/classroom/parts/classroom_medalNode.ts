/** The medals of this lesson. Those of a right answer fly here from the pupil; the count follows when they arrive. */
import { SOFT_INK } from '../../art/palette.ts'
import { text } from '../../art/scene.ts'
import { pill, setLabel } from '../../art/ui/index.ts'
import { ClassroomData, MyConstans } from '../../data/index.ts'
import type { Node } from '../../engine/index.ts'
import { flyRewards } from '../../popups/flyRewards.ts'
import { part } from '../part.ts'

const { msg } = MyConstans
/** Seconds until the first medal arrives. */
export const FLIGHT = 0.55

let counter: Node | undefined
export const flyMedals = (from: Node, medals: number) => flyRewards(from, 'medals', medals, { counter })

export const medalNode = part(
  {
    lbMedal: pill('sports-medal', 0, 0, { width: 158 }),
    '#whose': text('本节', -4, 0, 26, { colour: SOFT_INK, outlineWidth: 0 }),
  },
  (v, n) => {
    const medals = () => ClassroomData.GetInstance().getCurGetMedal()
    let shown = 0
    const show = () => {
      shown = medals()
      setLabel(n.lbMedal, shown)
    }
    n.lbMedal.part('#label').x = 46
    v.listen(msg.updateCurMedal, () => {
      if (medals() > shown) v.node.after(FLIGHT, show)
      else show()
    })
    v.listen(msg.classroomDoNextLesson, show)
    show()
    v.onShow(() => {
      counter = n.lbMedal
    })
    v.onHide(() => {
      if (counter === n.lbMedal) counter = undefined
    })
  },
)
