/** The button beside the board that offers the next pupil who can be won with videos. */
import { newcomer, newcomerButton } from '../../popups/newcomerButton.ts'
import { part } from '../part.ts'

export const newStudentBtnNode = part({ btnNewStudent: newcomerButton(0, 0, { width: 196, height: 92 }) }, (v, n) =>
  newcomer(v, n.btnNewStudent, { event: 'btn136', kinds: ['student'], mayAskFirst: true }),
)
