/** The medals of this lesson. */
import { pill, setLabel } from '../../art/ui/index.ts'
import { ClassroomData, MyConstans } from '../../data/index.ts'
import { part } from '../part.ts'

export const medalNode = part({ lbMedal: pill('sports-medal', 0, 0, { width: 170 }) }, (v, n) => {
  const show = () => setLabel(n.lbMedal, ClassroomData.GetInstance().getCurGetMedal())
  v.hear(MyConstans.msg.updateCurMedal, show)
  show()
})
