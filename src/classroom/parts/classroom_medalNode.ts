/** The medals of this lesson. */
import { SOFT_INK } from '../../art/palette.ts'
import { text } from '../../art/scene.ts'
import { pill, setLabel } from '../../art/ui/index.ts'
import { ClassroomData, MyConstans } from '../../data/index.ts'
import { part } from '../part.ts'

const { msg } = MyConstans

export const medalNode = part(
  {
    lbMedal: pill('sports-medal', 0, 0, { width: 158 }),
    '#whose': text('本节', -4, 0, 26, { colour: SOFT_INK, outlineWidth: 0 }),
  },
  (v, n) => {
    const show = () => setLabel(n.lbMedal, ClassroomData.GetInstance().getCurGetMedal())
    n.lbMedal.child('#label')!.x = 46
    v.listen(msg.updateCurMedal, show)
    v.listen(msg.classroomDoNextLesson, show)
    show()
  },
)
